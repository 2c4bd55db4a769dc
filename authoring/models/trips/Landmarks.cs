/*
 * Builds small round dioramas of places, and declares a numbered picture for each destination. A
 * kind's name picks a recipe from a table; the recipe gives a ground colour, borrowed models with
 * their positions, and shapes made only for that place. Parts then puts them together as clay
 * parts on a round of land in the sea. The two public name arrays drive the pictures: their order
 * sets the number in each path, and every name in them has to be a key of the table as well.
 */
using Authoring.Art;
using Authoring.Clay;
using Authoring.Models.Decorations;
using Authoring.Models.Farm;
using Authoring.Models.Houses;
using Authoring.Models.Plants;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Trips;

/// <summary>A small piece of a faraway place, as one remembers it.</summary>
public sealed record Landmark(string Kind) : ClayModel
{
    /// <summary>
    /// Colours that several recipes or helpers may share; a tone used in a single place is written
    /// out there as hex.
    /// </summary>
    static readonly Color Sand = Palette.Sand, Grass = Palette.Grass, Snow = Color.Hex("#F1F8FD"), Dusk = Color.Hex("#8A7FB8");

    /// <summary>
    /// Five colours for the seven books of the library. The index wraps by the array's length, so
    /// book 5 is Roof again and book 6 is Teal; colours can be added or taken away, as long as one
    /// remains.
    /// </summary>
    static readonly Color[] Books = [Palette.Roof, Palette.Teal, Palette.Sun, Palette.Plum, Palette.Sky];

    /// <summary>What stands there, and where.</summary>
    sealed record Scene(Color Ground, (ClayModel Model, float X, float Z, float Yaw, float Size)[] Things, params Shape[] Own);

    /// <summary>
    /// Each recipe is a function, so the models and shapes of a place are made only when that place
    /// is asked for, and anew each time. In a row of Things the numbers are x, z, turn in degrees
    /// and scale; height is left out because they stand on the ground at y = 0. Repeated shapes get
    /// their spot from the index: brick 4 has column 4 % 3 = 1 and row 4 / 3 = 1, which gives x = 0
    /// + 0.1 and y = 0.13 + 0.26 = 0.39, the middle row being shifted by 0.1.
    /// </summary>
    static readonly Dictionary<string, Func<Scene>> scenes = new()
    {
        // Where friends go.
        ["meadow"] = static () => new(Grass, [
            (new RoundTree(), -0.62f, -0.45f, 0, 0.62f),
            (new PicnicTable(), 0.35f, 0.1f, 20, 0.62f),
            (new Tulips(), -0.5f, 0.62f, 0, 0.7f),
        ]),
        ["beach"] = static () => new(Sand, [
            (new Palm(), -0.45f, -0.35f, 30, 0.6f),
            (new Rowboat(), 0.55f, 0.3f, 60, 0.7f),
            (new Pebbles(), -0.4f, 0.6f, 0, 0.9f),
        ]),
        ["forest"] = static () => new(Color.Hex("#7FB66A"), [
            (new Fir(), -0.6f, -0.3f, 0, 0.62f),
            (new Fir("#6DB583"), 0.05f, -0.6f, 40, 0.72f),
            (new Fir(), 0.68f, -0.2f, 80, 0.58f),
            (new Toadstools(), 0.1f, 0.5f, 0, 1.1f),
        ]),
        ["cave"] = static () => new(Color.Hex("#B9B4A6"), [(new Grass(), 0.85f, 0.6f, 0, 0.9f)],
            Egg(0, 0.35f, -0.2f, 1f, 0.95f, 0.75f).Cut(Egg(0, 0.12f, 0.55f, 0.42f, 0.55f, 0.5f), 0.06f).In(Color.Hex("#A29AA8")),
            Egg(0, 0.2f, 0.15f, 0.4f, 0.45f, 0.1f).In(Color.Hex("#4D4560")),
            Ball(-0.12f, 0.32f, 0.27f, 0.05f).In(Palette.Sun), Ball(0.12f, 0.32f, 0.27f, 0.05f).In(Palette.Sun)),
        ["clouds"] = static () => new(
            Color.White, [(new RoundTree(RoundTree.Blossom), 0.1f, -0.2f, 0, 0.7f), (new Bench(), -0.1f, 0.62f, 0, 0.62f)],
            [.. Enumerable.Range(0, 9).Select(static i => Ball(
                MathF.Cos(i * 0.7f) * 1.1f, -0.12f, MathF.Sin(i * 0.7f) * 1.1f, 0.32f + i % 3 * 0.06f).In(Color.White))]),
        ["desert"] = static () => new(Color.Hex("#F3CF86"), [(new Boulder(0.7f), 0.75f, -0.3f, 0, 0.8f)],
            Egg(-0.4f, 0, -0.35f, 0.8f, 0.42f, 0.5f).In(Color.Hex("#EDC070")),
            Egg(0.3f, 0, 0.25f, 0.7f, 0.26f, 0.45f).In(Color.Hex("#F7DA9B")),
            Star(-0.65f, 1.15f),
            Star(0.1f, 1.45f),
            Star(0.75f, 1.0f),
            Star(-0.2f, 0.85f)),
        ["lake"] = static () => new(Snow, [(new Fir("#BFD9E8"), -0.75f, -0.4f, 0, 0.55f), (new Fir("#D2E6F1"), 0.7f, -0.5f, 40, 0.62f)],
            Drum(0, -0.02f, 0.25f, 0.05f, 0.8f, 0.02f).In(Color.Hex("#A9DCEF"))
                .Paint(Bands(new(1, 0, 0.4f), 0.5f, 0.05f), Color.White, 0.02f),
            Ball(-0.1f, 0.16f, 0.25f, 0.15f).In(Color.White),
            Ball(-0.1f, 0.38f, 0.25f, 0.1f).In(Color.White),
            Limb(new(-0.1f, 0.38f, 0.34f), new(-0.1f, 0.37f, 0.44f), 0.03f, 0.012f).In(Color.Hex("#FF9248"))),
        ["library"] = static () => new(Dusk, [],
            [
                .. Enumerable.Range(0, 7)
                    .Select(static i => Block(0, 0, 0, 0.52f, 0.13f, 0.4f, 0.03f).In(Books[i % Books.Length])
                        .Placed(
                            new(MathF.Cos(i * 1.1f) * (0.25f + i * 0.09f), 0.15f + i * 0.24f, MathF.Sin(i * 1.1f) * (0.2f + i * 0.06f)),
                            new(i * 7, i * 50f, 12))),
            ]),

        // Where the ship goes.
        ["neighbours"] = static () => new(Grass, [
            (new Palm(), -0.6f, -0.3f, 0, 0.55f),
            (new Bush(), 0.5f, 0.4f, 0, 0.8f),
            (new Jetty(5), 0.55f, 0.1f, 180, 0.45f),
        ]),
        ["mills"] = static () => new(Color.Hex("#EBCF7A"), [
            (new Windmill(), 0, -0.2f, 20, 0.5f),
            (new GardenBed(), -0.1f, 0.85f, 0, 0.45f),
        ]),
        ["bricks"] = static () => new(Color.Hex("#D9A087"), [],
            [
                .. Enumerable.Range(0, 9).Select(static i => Block(
                    (i % 3 - 1) * 0.46f + (i / 3 % 2) * 0.1f, 0.13f + i / 3 * 0.26f, -0.2f, 0.43f, 0.24f, 0.4f,
                    0.04f).In(i % 2 == 0 ? Color.Hex("#D9694B") : Color.Hex("#E5825F"))),
                Drum(new(0.7f, 0.8f, -0.25f), 0.8f, 0.16f, 0.12f, 0.03f).In(Color.Hex("#B9563D")),
                Ball(0.74f, 1.78f, -0.25f, 0.18f).In(Color.White),
            ]),
        ["sheep"] = static () => new(Color.Hex("#97CF7B"), [
            (new FarmAnimal("sheep"), -0.35f, 0.2f, 30, 0.75f),
            (new FarmAnimal("sheep"), 0.55f, -0.2f, -40, 0.7f),
        ]),
        ["anglers"] = static () => new(
            Sand, [(new FishingHut(), 0, -0.25f, 0, 0.42f)],
            Limb(new(0.7f, 0, 0.55f), new(1.1f, 0.8f, 0.75f), 0.03f, 0.012f).In(Palette.Wood)),
        ["glass"] = static () => new(Color.Hex("#CFE3EA"), [],
            Bottle(-0.55f, -0.1f, Color.Hex("#9FE0C8"), 1f),
            Bottle(0f, -0.3f, Color.Hex("#9CCBF2"), 1.3f),
            Bottle(0.55f, 0f, Color.Hex("#F7B6CF"), 0.9f),
            Bottle(0.05f, 0.5f, Color.Hex("#FFE08A"), 0.7f)),
        ["lighthouse"] = static () => new(Color.Hex("#B9C3B0"), [(new Boulder(), 0.7f, 0.3f, 0, 0.6f)],
            Drum(new(0, 0, -0.1f), 1.25f, 0.42f, 0.27f, 0.04f).In(Color.White)
                .Paint(Bands(Vector3.UnitY, 0.5f, 0.24f, 0.35f), Palette.Roof, 0.01f),
            Drum(0, 1.25f, -0.1f, 0.26f, 0.22f, 0.03f).In(Palette.Sun),
            Drum(new(0, 1.5f, -0.1f), 0.24f, 0.3f, 0.04f, 0.02f).In(Palette.Roof)),
        ["market"] = static () => new(Dusk, [(new Lamp(), 0.85f, 0.2f, 0, 0.55f)],
            [.. Stall(-0.4f, -0.2f, Palette.Berry), .. Stall(0.42f, -0.45f, Palette.Teal), Star(0, 1.5f), Star(-0.7f, 1.25f)]),

        // Where the ship of the hot springs goes.
        ["persimmons"] = static () => new(
            Color.Hex("#D8BE63"),
            [(new Maple(Maple.Orange), -0.55f, -0.35f, 0, 0.6f), (new PampasGrass(), 0.75f, -0.35f, 0, 0.8f)],
            [.. Enumerable.Range(0, 6).Select(static i => Egg(
                0.3f + (i % 3 - 1) * 0.27f, 0.12f + i / 3 * 0.2f, 0.45f - i / 3 * 0.06f, 0.14f, 0.11f,
                0.14f).In(Color.Hex("#F28C3A")))]),
        ["snowhut"] = static () => new(Snow, [(new Fir("#BFD9E8"), -0.85f, -0.35f, 0, 0.55f), (new StoneLantern(), 0.85f, 0.35f, 0, 0.8f)],
            Egg(0.05f, 0, -0.1f, 0.72f, 0.85f, 0.7f).Cut(Egg(0.05f, 0.1f, 0.6f, 0.27f, 0.42f, 0.5f), 0.05f).In(Color.White),
            Egg(0.05f, 0.16f, 0.25f, 0.25f, 0.36f, 0.08f).In(Color.Hex("#FFC766"))),
        ["bamboo"] = static () => new(
            Color.Hex("#8FBF6A"),
            [(new Bamboo(), -0.5f, -0.45f, 0, 0.6f), (new Bamboo(), 0.35f, -0.55f, 130, 0.55f), (new Boulder(0.7f), 0.6f, 0.4f, 0, 0.7f)],
            Egg(-0.25f, 0.16f, 0.5f, 0.13f, 0.24f, 0.13f).In(Color.Hex("#B08A5A"))
                .Paint(Bands(Vector3.UnitY, 0.1f, 0.03f), Color.Hex("#8C6A42"), 0.01f)),
        ["moon"] = static () => new(
            Dusk, [(new PampasGrass("#FBEBD0"), -0.7f, 0.2f, 0, 0.8f), (new PampasGrass("#FBEBD0"), 0.75f, 0.1f, 90, 0.7f)],
            Ball(0.1f, 1.15f, -0.4f, 0.42f).In(Color.Hex("#FFE9A8")),
            Ball(-0.12f, 0.1f, 0.45f, 0.12f).In(Color.White),
            Ball(0.12f, 0.1f, 0.45f, 0.12f).In(Color.White),
            Ball(0, 0.29f, 0.45f, 0.12f).In(Color.White)),
    };

    /// <summary>In the order of their numbers.</summary>
    public static readonly string[]
        Expeditions = ["meadow", "beach", "forest", "cave", "clouds", "desert", "lake", "library"],
        Ports =
        [
            "neighbours", "mills", "bricks", "sheep", "anglers", "glass", "lighthouse", "market", "persimmons", "snowhut",
            "bamboo", "moon",
        ];

    /// <summary>
    /// Two flat eggs cross, one 0.12 long sideways and one 0.12 long upwards, with a ball over the
    /// crossing. Depth is fixed at z = 0, so a recipe chooses only how far aside and how high it
    /// hangs.
    /// </summary>
    static Shape Star(float x, float y) => Merge(
        0.03f, Egg(x, y, 0, 0.12f, 0.035f, 0.03f), Egg(x, y, 0, 0.035f, 0.12f, 0.03f),
        Ball(x, y, 0, 0.05f)).In(Color.Hex("#FFE27A"));
    /// <summary>
    /// Made at the origin in full size, and only then moved and scaled as a whole. The cork is
    /// paint on the neck: the neck ends at 0.55 + 0.32 = 0.87, and the painting block spans 0.79 to
    /// 0.89. Whoever changes the neck's height has to move that block too.
    /// </summary>
    static Shape Bottle(float x, float z, Color color, float size) => Drum(0, 0, 0, 0.6f, 0.2f, 0.06f)
        .Join(Drum(0, 0.55f, 0, 0.32f, 0.08f, 0.03f), 0.12f)
        .In(color)
        .Paint(Block(0, 0.84f, 0, 0.3f, 0.1f, 0.3f), Palette.Wood, 0.01f)
        .Placed(new(x, 0, z), default, size);

    /// <summary>
    /// Gives four shapes for a recipe to spread among its own: a counter, two posts and a cloth.
    /// All are reckoned from x and z, so two stalls can stand in one scene.
    /// </summary>
    static IEnumerable<Shape> Stall(float x, float z, Color cloth)
    {
        yield return Block(x, 0.2f, z, 0.66f, 0.4f, 0.36f, 0.03f).In(Palette.Wood);
        yield return Limb(new(x - 0.3f, 0.3f, z + 0.1f), new(x - 0.3f, 0.9f, z + 0.1f), 0.03f).In(Palette.Cream);
        yield return Limb(new(x + 0.3f, 0.3f, z + 0.1f), new(x + 0.3f, 0.9f, z + 0.1f), 0.03f).In(Palette.Cream);
        // The cloth is striped while it still lies at the origin, so the stripes fall alike on
        // both stalls wherever they stand. At 0.94 it rests just over the posts, which end at 0.9,
        // and it tilts by 18 degrees.
        yield return Block(0, 0, 0, 0.8f, 0.07f, 0.6f, 0.03f)
            .In(cloth)
            .Paint(Bands(Vector3.UnitX, 0.2f, 0.1f), Color.White, 0.01f)
            .Placed(new(x, 0.94f, z + 0.08f), new(18, 0, 0));
    }

    /// <summary>
    /// Yields the ground first, then the place's own shapes, then one part for each borrowed model.
    /// As an iterator it does nothing until somebody enumerates it.
    /// </summary>
    public override IEnumerable<Part> Parts()
    {
        // A kind that is not in the table throws a KeyNotFoundException here, so at the first step
        // of the enumeration and not when the record is made.
        var scene = scenes[Kind]();
        // Sea below, land above. The land begins at -0.24 and is 0.24 high, so its top lies at y =
        // 0, where the things stand; the sea is wider, 1.62 against 1.36, and ends lower, at
        // -0.16, which leaves a rim of water.
        yield return new(
            "ground", Drum(0, -0.3f, 0, 0.14f, 1.62f, 0.05f).In(Palette.Sea),
            Drum(0, -0.24f, 0, 0.24f, 1.36f, 0.1f).In(scene.Ground)) { Triangles = 500 };
        // Places such as the meadow are made of borrowed models alone; they get no empty part.
        if (scene.Own.Length > 0)
            yield return new("own", scene.Own) { Triangles = 1500 };
        // All lumps of a borrowed model are flattened into one part, and each gets the same
        // position, turn and scale, so they stay together. The model's own part names, pivots and
        // triangle counts are dropped; 1500 counts for the whole thing. The index keeps names
        // apart where a model occurs twice: the two sheep become thing0 and thing1.
        foreach (var (i, thing) in scene.Things.Index())
            yield return new($"thing{i}", [.. thing.Model.Parts().SelectMany(static part => part.Lumps)
                .Select(lump => lump.Placed(new(thing.X, 0, thing.Z), new(0, thing.Yaw, 0), thing.Size))]) { Triangles = 1500 };
    }
}

/// <summary>The pictures by which one chooses where to go.</summary>
sealed class LandmarkPictures : IContent
{
    /// <summary>
    /// Numbers start at 1, so the meadow gets expedition/icn_lct_1 and the moon
    /// shipping/icn_dst_12. A new kind belongs at the end of its array: put in the middle, it would
    /// shift the number of every picture after it.
    /// </summary>
    public void Declare(ContentList list)
    {
        Picture(list, "expedition/icn_lct_", Landmark.Expeditions);
        Picture(list, "shipping/icn_dst_", Landmark.Ports);
    }

    static void Picture(ContentList list, string folder, string[] kinds)
    {
        for (var i = 0; i < kinds.Length; i++)
        {
            // Both are declared inside the loop, so each function below keeps its own pair. Had it
            // used i instead, all would share one variable and see its last value.
            var (path, model) = ($"{folder}{i + 1}", list.Model(new Landmark(kinds[i])));
            // Drawing sits in a function, and the template is fetched only when that function
            // draws; here the picture is merely announced under its path.
            list.Add(
                path,
                () => Icons.Make(ContentList.NameOf(path), canvas => ModelPicture.Draw(canvas, ContentBuild.Get<Template>(model))));
        }
    }
}
