using Authoring.Art;
using Mewkin2.Net;
using SkiaSharp;
using static Authoring.Art.Brush;

namespace Authoring;

/// <summary>The pictures of all that the game's tables name, by the numbers of their assets.</summary>
sealed class RecordIcons : IContent
{
    static readonly Dictionary<int, Action<SKCanvas>> Items = new()
    {
        [10100001] = Foods.Flour,
        [10100002] = Foods.Bun,
        [10100003] = Foods.MilkBread,
        [10100004] = Foods.JamBread,
        [10100005] = Foods.PumpkinPie,
        [10100006] = canvas => Foods.Jar(canvas, Berry, Cream, Foods.Strawberry),
        [10100007] = canvas => Foods.Jar(canvas, Honey, Leaf, Foods.LemonHalf),
        [10100008] = canvas => SeaThings.Fish(canvas, Color.Hex("#7FB9E0")),
        [10100009] = SeaThings.Shrimp,
        [10100010] = SeaThings.SeaBream,
        [10100011] = Goods.Bouquet,
        [10100012] = Goods.FlowerCrown,
        [10100013] = Goods.Planks,
        [10100014] = Goods.Bowl,
        [10100015] = Goods.CatTeaser,
        [10100016] = Foods.Cocoa,
        [10100017] = Foods.FishSandwich,
        [10100018] = Foods.Parfait,
        [10100019] = Foods.MilkBottle,
        [10100020] = Foods.Butter,
        [10100021] = Foods.Honeypot,
        [10100022] = Foods.Egg,
        [10100023] = Goods.YarnBall,
        [10100024] = Foods.Strawberry,
        [10100025] = Foods.PumpkinGhost,
        [10100026] = Goods.Nails,
        [10100027] = Goods.Bricks,
        [10100028] = Goods.Rope,
        [10100029] = Goods.GlassBottle,
        [10100030] = SeaThings.Shell,
        [10100031] = Dishes.Cracker,
        [10100032] = canvas => Foods.Sack(canvas, Lemon.Lit(0.45f), Leaf, static sack => sack.At(64, 80, 0.48f, Dishes.Corn)),
        [10100033] = Dishes.MelonBread,
        [10100034] = Dishes.CarrotCake,
        [10100035] = Dishes.CornBread,
        [10100036] = Dishes.BreadBasket,
        [10100037] = Dishes.FestivalCake,
        [10100038] = static canvas => Dishes.JarOf(canvas, isTomato: true),
        [10100039] = static canvas => Dishes.JarOf(canvas, isTomato: false),
        [10100040] = Dishes.JamSet,
        [10100041] = Dishes.DriedFish,
        [10100042] = Dishes.SeaPlatter,
        [10100043] = Crafts.DriedFlowers,
        [10100044] = Crafts.Wreath,
        [10100045] = Crafts.Perfume,
        [10100046] = Crafts.ToyBlocks,
        [10100047] = Crafts.MusicBox,
        [10100048] = Crafts.RockingChair,
        [10100049] = Dishes.TomatoSoup,
        [10100050] = Dishes.PumpkinPudding,
        [10100051] = Dishes.CabbageRoll,
        [10100052] = Dishes.HarbourFeast,
        [10100053] = Dishes.Cheese,
        [10100054] = Dishes.Yogurt,
        [10100055] = Crafts.Candle,
        [10100056] = Dishes.WarmEgg,
        [10100057] = Crafts.Scarf,
        [10100058] = Crafts.Blanket,
        [10200004] = SpringThings.Bun,
        [10200005] = SpringThings.SpringEgg,
        [10200006] = canvas => SpringThings.Cup(canvas, Color.Hex("#B9CC6B")),
        [10200007] = canvas => SpringThings.Cup(canvas, Lemon),
        [10200008] = SpringThings.EmptyCup,
        [10200009] = SpringThings.Bell,
        [10200031] = Evenings.MilkIce,
        [10200032] = Evenings.Sherbet,
        [10200033] = Evenings.IceBun,
        [10200041] = Evenings.Lantern,
        [10200042] = Evenings.NightLamp,
        [10200043] = Evenings.FestivalLantern,
        [10200051] = Evenings.Soap,
        [10200052] = Evenings.Bubbles,
        [10200053] = Evenings.BathBasket,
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

    static readonly Dictionary<int, Action<SKCanvas>> Costumes = new()
    {
        [1100] = Cats.Plain,
        [1200] = Signs.Paw,
        [UnknownCostume] = Clothes.Raincoat,
    };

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

    public static IEnumerable<string> ItemPaths => Items.Keys.Select(ItemPath);
    public static IEnumerable<string> OtherPaths => [.. Costumes.Keys.Select(CostumePath), .. Visitors.Keys.Select(VisitorPath), .. Abilities.Keys.Select(AbilityPath), .. Portraits.Keys.Select(PortraitPath), .. Others.Keys];

    static string ItemPath(int number) => $"item/icn_itm_{number:D8}";
    static string FacilityPath(int number) => $"{PlacedHouse.Icons}{number:D4}00";
    static string CostumePath(int number) => $"chara/icn_chr_1{number:D7}";
    static string VisitorPath(int number) => $"chara/icn_chr_2{number:D4}";
    static string PortraitPath(int number) => $"profileicon/icn_default_{number:D4}";
    static string AbilityPath(int number) => $"ui/param/mewkinparam_ability{number:D3}";

    public void Declare(ContentList list)
    {
        AddAll(Items, ItemPath);
        AddAll(Items, PuzzlePiece.GetIconPath);
        AddAll(Facilities, FacilityPath);
        AddAll(Costumes, CostumePath);
        AddAll(Visitors, VisitorPath);
        AddAll(Abilities, AbilityPath);
        AddAll(Portraits, PortraitPath);
        AddAll(Others, static path => path);

        void AddAll<T>(Dictionary<T, Action<SKCanvas>> drawings, Func<T, string> pathOf) where T : notnull
        {
            foreach (var (key, drawing) in drawings)
            {
                var path = pathOf(key);
                list.Add(path, () => Icons.Make(ContentList.NameOf(path), drawing));
            }
        }
    }
}
