/*
 * Keeps one table from icon names to the drawings that paint them, and turns these into sprites.
 * Declare enters every drawing in the build under the folder and its name, and Get asks the build
 * for that same path, so users of an icon go through its name alone. Paint skips the build and
 * makes a new sprite from the drawing. Both ways end in Make, so an icon looks the same whichever
 * way it comes.
 */
using Authoring.Art;
using Engine.Rendering;
using SkiaSharp;
using static Authoring.Art.Brush;
using static Authoring.Art.Signs;

namespace Authoring;

/// <summary>
/// The small pictures of the interface: ./play --show icons. The same thing has the same icon everywhere. The names of
/// currencies are also what the game knows them by.
/// </summary>
public sealed class Icons : IContent
{
    /// <summary>
    /// Declare and Get both put this before the name; the names in the table and on the sprites go
    /// without it.
    /// </summary>
    const string Folder = "ui/icon/";

    /// <summary>
    /// Each entry paints on a square of 128 and runs only when its sprite is made. A name entered
    /// twice raises no error: the later drawing silently replaces the earlier one. Names are
    /// matched exactly, including case. IsSign looks at the object to which a drawing is bound, so
    /// the plain signs must stay direct results of Sign.Of; wrapped in a lambda, one would no
    /// longer count as a sign. Two names may share one drawing, as "island-springs" and
    /// "island-maple" do, and they still become two sprites.
    /// </summary>
    static readonly Dictionary<string, Action<SKCanvas>> Drawings = new()
    {
        ["coin"] = Treasures.Coin,
        ["coin-large"] = Treasures.Coins,
        ["coin-maple"] = SpringThings.Coin,
        ["coin-maple-large"] = SpringThings.Coins,
        ["ruby"] = Treasures.Ruby,
        ["ruby-free"] = Treasures.FreeRuby,
        ["ruby-both"] = Treasures.Rubies,
        ["exp"] = Treasures.Experience,
        ["exp-count"] = Treasures.ExperienceCount,
        ["elixir"] = canvas => Treasures.Ticket(canvas, Sea.Lit(0.2f), MenuThings.Ship),
        ["elixir-paid"] = canvas => Treasures.Ticket(canvas, Honey, MenuThings.Ship),
        ["ticket"] = canvas => Treasures.Ticket(canvas, Petal, c => Star(c, Lemon)),
        ["ticket-deco"] = canvas => Treasures.Ticket(canvas, Grass, c => Plants.TulipHead(c, Berry)),
        ["pass-token"] = canvas => Treasures.Pass(canvas, Sea.Lit(0.2f), MenuThings.Ship),
        ["pass-login"] = canvas => Treasures.Pass(canvas, Petal, Goods.Parcel),
        ["rarity-1"] = canvas => Treasures.Rarity(canvas, 1, Leaf),
        ["rarity-2"] = canvas => Treasures.Rarity(canvas, 2, Sea),
        ["rarity-3"] = canvas => Treasures.Rarity(canvas, 3, Violet),
        ["rarity-4"] = canvas => Treasures.Rarity(canvas, 4, Berry),

        ["build"] = MenuThings.Cottage,
        ["friends"] = Cats.Two,
        ["bag"] = MenuThings.Bag,
        ["wish"] = MenuThings.Wishes,
        ["profile"] = MenuThings.Passport,
        ["map"] = MenuThings.Map,
        ["shop"] = MenuThings.Stall,
        ["settings"] = MenuThings.Gear,
        ["photo"] = MenuThings.Camera,
        ["film"] = MenuThings.FilmCamera,
        ["mail"] = MenuThings.Letter,
        ["book"] = MenuThings.Book,
        ["lottery"] = MenuThings.Capsules,
        ["puzzle"] = MenuThings.PuzzlePiece,
        ["ship"] = MenuThings.Ship,
        ["ship-patched"] = MenuThings.PatchedShip,
        ["ship-festive"] = MenuThings.FestiveShip,
        ["journey"] = MenuThings.Compass,
        ["store"] = MenuThings.Customer,
        ["edit"] = MenuThings.Pencil,
        ["news"] = MenuThings.Bell,
        ["search"] = MenuThings.Magnifier,
        ["fishing"] = MenuThings.Rod,
        ["fish"] = canvas => SeaThings.Fish(canvas, Sea),
        ["ranking"] = MenuThings.Crown,
        ["throw-away"] = MenuThings.Bin,
        ["make"] = MenuThings.Hammer,
        ["present"] = Goods.Parcel,
        ["bread"] = Foods.Bun,
        ["night"] = Moon,
        ["island"] = Houses.Island,
        ["island-springs"] = SpringThings.Island,
        ["island-maple"] = SpringThings.Island,
        ["brook"] = Houses.Brook,
        ["music"] = Note,
        ["clothes"] = Clothes.SailorSuit,
        ["hanger"] = Clothes.Hanger,
        ["decorate"] = canvas => Plants.FlowerBed(canvas, Petal, Lemon.Lit(), Violet),
        ["floors"] = GardenThings.Slabs,
        ["hide"] = GardenThings.Hidden,
        ["paw"] = Paw,
        ["star"] = canvas => Star(canvas, Lemon),
        ["star-empty"] = canvas => Star(canvas, Color.Hex("#E3CDA4")),
        ["heart"] = Heart,
        ["clock"] = Clock,
        ["lock"] = Lock,
        ["cat"] = Cats.Plain,
        ["cat-asleep"] = Cats.Asleep,
        ["cat-happy"] = Cats.Happy,
        ["cat-sad"] = Cats.Sad,
        ["cat-surprised"] = Cats.Surprised,
        ["calico"] = Cats.Calico,
        ["clerk"] = Cats.Keeper,
        ["carpenter"] = Cats.Carpenter,
        ["mayor"] = Cats.Mayor,
        ["done"] = Done,
        ["warning"] = Warning,

        ["cross"] = Sign.Of("M40 40 L88 88 M88 40 L40 88", 20),
        ["check"] = Sign.Of("M32 68 L54 90 L98 40", 20),
        ["back"] = Sign.Of("M76 30 L42 64 L76 98", 20),
        ["next"] = Sign.Of("M52 30 L86 64 L52 98", 20),
        ["up"] = Sign.Of("M30 78 L64 44 L98 78", 20),
        ["down"] = Sign.Of("M30 50 L64 84 L98 50", 20),
        ["plus"] = Sign.Of("M64 32 V96 M32 64 H96", 20),
        ["minus"] = Sign.Of("M32 64 H96", 20),
        ["menu"] = Sign.Of("M34 38 H94 M34 64 H94 M34 90 H94", 16),
        ["sort"] = Sign.Of("M40 34 V94 M24 78 L40 94 L56 78 M88 94 V34 M72 50 L88 34 L104 50", 14),
        ["filter"] = Sign.Of("M28 38 H100 M42 64 H86 M56 90 H72", 16),
        ["info"] = Sign.Of("M64 60 V94 M64 35 V36"),
        ["help"] = Sign.Of("M44 46 Q46 30 64 30 Q84 30 84 48 Q84 60 64 68 V74 M64 97 V98", 17),
        ["turn"] = Sign.Of("M94 76 A34 34 0 1 1 90 44 M92 22 V46 H68", 16),
        ["undo"] = Sign.Of("M34 50 H80 Q100 50 100 70 Q100 92 78 92 H52 M52 30 L32 50 L52 70", 16),
        ["share"] = Sign.Of("M64 80 V28 M44 46 L64 26 L84 46 M34 72 V98 H94 V72", 15),
        ["drag"] = Sign.Of(
            "M64 24 V104 M24 64 H104 M52 36 L64 24 L76 36 M52 92 L64 104 L76 92 M36 52 L24 64 L36 76 M92 52 L104 64 L92 76", 12),
    };

    /// <summary>
    /// A view of the table and not a copy, so a new entry shows up here by itself.
    /// </summary>
    public static IReadOnlyCollection<string> Names => Drawings.Keys;

    /// <summary>White, to stand on a coloured button.</summary>
    public static bool IsSign(string name) => Drawings.TryGetValue(name, out var drawing) && drawing.Target is Sign;

    /// <summary>
    /// The table is asked first, so that a misspelt name fails with a message that says where to
    /// look, before the build is asked for a path that Declare never entered. Paint fails on such a
    /// name as well, but with the dictionary's own message.
    /// </summary>
    public static Sprite Get(string name) => Drawings.ContainsKey(name)
        ? ContentBuild.Get<Sprite>(Folder + name)
        : throw new KeyNotFoundException($"there is no icon '{name}': ./play --show icons has them all");

    /// <summary>Painted anew, for things that need a texture of their own.</summary>
    public static Sprite Paint(string name) => Make(name, Drawings[name]);

    public void Declare(ContentList list)
    {
        // Only the recipe is entered here; Make runs when the build calls for the icon. Each
        // lambda keeps the name and drawing of its own turn of the loop.
        foreach (var (name, drawing) in Drawings)
            list.BuiltIn(Folder + name, () => Make(name, drawing));
    }

    internal static Sprite Make(string name, Action<SKCanvas> drawing)
    {
        // The size has to stay 128, because the drawings have their coordinates on that square and
        // Brush.At takes (64, 64) for the middle. On a larger canvas they would sit in the upper
        // left corner.
        var sprite = Painter.Draw(128, 128, drawing);
        // The bare name as in the table, so that a sprite can be matched with its entry and passed
        // back to Get or IsSign.
        sprite.Name = name;
        return sprite;
    }
}
