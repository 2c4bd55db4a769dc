/*
 * Ties numbers and paths of assets to the functions that draw their pictures. The tables hold
 * drawings by number, small path methods turn a number into the path it is asked for by, and
 * Declare walks the tables and hands each pair to the content list. Items go through the public
 * Declare, which registers two paths for one drawing. OtherPaths builds its paths with the same
 * methods as Declare, so that both agree on the names.
 */
using Authoring.Art;
using Mewkin2.Net;
using SkiaSharp;
using static Authoring.Art.Brush;

namespace Authoring;

/// <summary>The pictures of all that the game's tables name, by the numbers of their assets.</summary>
sealed class RecordIcons : IContent
{
    public const string ItemIcons = "item/icn_itm_";

    /// <summary>
    /// What is found, grown or given; what a house makes has its picture there, in its <see cref="Behaviours.Work.Craft"/>.
    /// </summary>
    static readonly Dictionary<int, Action<SKCanvas>> Items = new()
    {
        [10100024] = Foods.Strawberry,
        [10100025] = Foods.PumpkinGhost,
        [10100026] = Goods.Nails,
        [10100028] = Goods.Rope,
        [10100030] = SeaThings.Shell,
        [Unknown] = Goods.Parcel,
    };

    /// <summary>What icons fall back to.</summary>
    const int Unknown = 99999900, UnknownCostume = 9999999, UnknownPuzzle = 2012400, UnknownArea = 9001, UnknownSeries = 1001;

    /// <summary>What stands in for houses; those themselves declare theirs.</summary>
    static readonly Dictionary<int, Action<SKCanvas>> Facilities = new()
    {
        [9991] = House(Style.Roof, Cream, Signs.Paw),
        [9992] = House(Leaf, Cream, Signs.Paw),
        [9993] = House(Violet, Cream, Signs.Paw),
    };

    /// <summary>
    /// Entries are set by index, so a number written twice does not fail: the later drawing
    /// silently replaces the earlier one.
    /// </summary>
    static readonly Dictionary<int, Action<SKCanvas>> Costumes = new()
    {
        [1100] = Cats.Plain,
        [1200] = Signs.Paw,
        [UnknownCostume] = Clothes.Raincoat,
    };

    /// <summary>
    /// Several visitors share the drawing of the clerk and differ in the two colours passed to it,
    /// so a change to Cats.Clerk shows in all of those.
    /// </summary>
    static readonly Dictionary<int, Action<SKCanvas>> Visitors = new()
    {
        [1] = Cats.Keeper,
        [3] = canvas => Cats.Clerk(canvas, Color.Hex("#F6A648"), Color.Hex("#EE5F52")),
        [5] = Cats.TreasureHunter,
        [7] = canvas => Cats.Clerk(canvas, Color.Hex("#F7EBDD"), Color.Hex("#FFC93C")),
        [8] = canvas => Cats.Clerk(canvas, Color.Hex("#F3DDBE"), Color.Hex("#4E9A8E")),
        [9] = Cats.Carpenter,
        [11] = canvas => Cats.Clerk(canvas, Color.Hex("#FFF4E2"), Color.Hex("#E58BA6")),
        [15] = Cats.Captain,
        [17] = canvas => Cats.Clerk(canvas, Color.Hex("#A9AEBD"), Style.Roof),
        [18] = Cats.Mayor,
        [19] = canvas => Cats.Clerk(canvas, Color.Hex("#FFE8CB"), Color.Hex("#5DB5AC")),
    };

    /// <summary>Portraits for the player's card: a cat on ground of its own colour.</summary>
    static readonly Dictionary<int, Action<SKCanvas>> Portraits = new()
    {
        [1] = canvas => Cats.Portrait(canvas, Color.Hex("#F6A648"), Color.Hex("#BFE8F5")),
        [2] = canvas => Cats.Portrait(canvas, Color.Hex("#8E97A8"), Color.Hex("#FFE3B0")),
        [3] = canvas => Cats.Portrait(canvas, Color.Hex("#F7EBDD"), Color.Hex("#FFC6D3")),
        [4] = canvas => Cats.Portrait(canvas, Color.Hex("#B98354"), Color.Hex("#CDEBB0")),
        [5] = canvas => Cats.Portrait(canvas, Color.Hex("#5F5A72"), Color.Hex("#D9CFF2")),
    };

    /// <summary>
    /// Gives back a drawing that remembers its colours and sign. The tables hold functions that
    /// take nothing but a canvas, so whatever else a picture needs must be bound beforehand like
    /// this.
    /// </summary>
    static Action<SKCanvas> House(Color roof, Color wall, Action<SKCanvas> sign) => canvas => Houses.House(canvas, roof, wall, sign);

    /// <summary>What Mewkins are good at.</summary>
    static readonly Dictionary<int, Action<SKCanvas>> Abilities = new()
    {
        [1] = Goods.Pan,
        [2] = Goods.CounterBell,
        [3] = Goods.Dumbbell,
        [4] = MenuThings.Gear,
        [5] = Goods.YarnBall,
        [6] = MenuThings.Pencil,
    };

    /// <summary>
    /// The keys here are whole paths, used as they are. Where a picture is asked for under two
    /// paths, as with the area icons and their _btn twins, both need an entry, since no other path
    /// is derived from a key.
    /// </summary>
    static readonly Dictionary<string, Action<SKCanvas>> Others = new()
    {
        ["ui/areaicon/ui_areaicon_0101"] = Houses.Island,
        ["ui/areaicon/ui_areaicon_0101_btn"] = Houses.Island,
        ["ui/areaicon/ui_areaicon_0102"] = SpringThings.Island,
        ["ui/areaicon/ui_areaicon_0102_btn"] = SpringThings.Island,
        [$"ui/areaicon/ui_areaicon_{UnknownArea:D4}"] = Houses.Island,
        [$"ui/areaicon/ui_areaicon_{UnknownArea:D4}_btn"] = Houses.Island,
        ["ui/mission/level"] = static canvas =>
        {
            // The island comes first because the star, at half its size, is laid over it.
            Houses.Island(canvas);
            canvas.At(98, 34, 0.5f, static c => Signs.Star(c, Style.Coin));
        },
        [$"puzzle/icn_pzl_{UnknownPuzzle:D8}"] = MenuThings.PuzzlePiece,
        [string.Format(PuzzlePiece.CoinIconNamePath, 101)] = Treasures.Coin,
        [string.Format(PuzzlePiece.CoinIconNamePath, 102)] = SpringThings.Coin,
        [PuzzlePiece.GetTokenIconPath(1)] = canvas => Treasures.Ticket(canvas, Sea.Lit(0.2f), MenuThings.Ship),
        [$"ui/shop/seriesthumbnail/shop_decoseries_{UnknownSeries:D4}"] = canvas => Plants.FlowerBed(canvas, Petal, Lemon.Lit(), Violet),
        [$"ui/shop/decoseriessetthumbnail/shop_decoseries_set_{UnknownSeries:D4}"] = Goods.Parcel,
    };

    /// <summary>
    /// Put together anew on each read. Items and Facilities are left out, so a caller who needs
    /// those paths has to get them elsewhere.
    /// </summary>
    public static IEnumerable<string> OtherPaths =>
    [
        .. Costumes.Keys.Select(CostumePath), .. Visitors.Keys.Select(VisitorPath), .. Abilities.Keys.Select(AbilityPath),
        .. Portraits.Keys.Select(PortraitPath), .. Others.Keys,
    ];

    /// <summary>
    /// The number is padded to four digits and followed by two fixed zeros: 9991 ends in 999100.
    /// </summary>
    static string FacilityPath(int number) => $"{PlacedHouse.Icons}{number:D4}00";
    /// <summary>
    /// The leading 1 is part of the name and seven digits follow, so costume 1100 becomes
    /// icn_chr_10001100.
    /// </summary>
    static string CostumePath(int number) => $"chara/icn_chr_1{number:D7}";
    /// <summary>
    /// Shares its folder and prefix with the costumes. The leading 2 and the shorter number keep
    /// them apart: visitor 1 becomes icn_chr_20001.
    /// </summary>
    static string VisitorPath(int number) => $"chara/icn_chr_2{number:D4}";
    static string PortraitPath(int number) => $"profileicon/icn_default_{number:D4}";
    static string AbilityPath(int number) => $"ui/param/mewkinparam_ability{number:D3}";

    /// <summary>An item's, which may also be asked for in the puzzle.</summary>
    public static void Declare(ContentList list, int item, Action<SKCanvas> drawing)
    {
        // Each path gets its own entry and its own call of Icons.Make, so the picture is named
        // after the path it was asked for by.
        Add(list, $"{ItemIcons}{item:D8}", drawing);
        Add(list, PuzzlePiece.GetIconPath(item), drawing);
    }

    /// <summary>
    /// Hands over a function instead of a finished picture, so painting waits until the list calls
    /// it. The name is taken from the path, not from the table.
    /// </summary>
    static void Add(ContentList list, string path, Action<SKCanvas> drawing)
        => list.Add(path, () => Icons.Make(ContentList.NameOf(path), drawing));

    public void Declare(ContentList list)
    {
        foreach (var (item, drawing) in Items)
            Declare(list, item, drawing);
        AddAll(Facilities, FacilityPath);
        AddAll(Costumes, CostumePath);
        AddAll(Visitors, VisitorPath);
        AddAll(Abilities, AbilityPath);
        AddAll(Portraits, PortraitPath);
        AddAll(Others, static path => path);

        // The type of the key is left open because the last table is keyed by paths and the others
        // by numbers; the caller says how a key becomes a path.
        void AddAll<T>(Dictionary<T, Action<SKCanvas>> drawings, Func<T, string> pathOf) where T : notnull
        {
            foreach (var (key, drawing) in drawings)
                Add(list, pathOf(key), drawing);
        }
    }
}
