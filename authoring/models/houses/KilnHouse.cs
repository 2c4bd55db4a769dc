/*
 * Models a potter's hut with a kiln against it and registers it as a house with its craft and
 * sign. Door and window positions and sizes are each written twice, for the wall and for the leaf
 * or light, and have to stay equal.
 */
using Authoring.Behaviours.Work;
using Authoring.Clay;
using static Authoring.Clay.Forms;
using static Authoring.Models.Houses.Carpentry;

namespace Authoring.Models.Houses;

/// <summary>A potter's hut grown together with its kiln; what has cracked stands before the door and holds flowers.</summary>
public sealed record KilnHouse : ClayModel
{
    static readonly Color Brick = Color.Hex("#C97B5C"), Slate = Color.Hex("#5F6F86");
    /// <summary>
    /// Body, mouth, embers and chimney are all offsets from this point, so the kiln moves as one.
    /// </summary>
    static readonly Vector3 Kiln = new(-0.95f, 0, 0.1f);

    /// <summary>
    /// The kiln's egg alone would reach down to 0.35 - 1.05 = -0.7, so Within trims it to the
    /// block. Then a drum, laid on its side by the turn of 90, cuts the mouth in which the embers
    /// sit.
    /// </summary>
    public override IEnumerable<Part> Parts() =>
    [
        new("house",
        [
            .. GabledWalls(new(0.65f, 0, -0.2f), 1.9f, 1.35f, 0.75f, 2f, Color.Hex("#EBD7BE")),
            .. Roof(new(0.65f, 1.28f, -0.2f), 2.6f, 0.95f, 2.5f, Slate),
            .. Doorway(new(0.9f, 0.05f, 0.82f), 0.68f, 1.12f), .. Window(new(0.22f, 0.9f, 0.82f), 0.4f, 0.44f), .. Pots(),
        ]) { Triangles = 2300 },
        FrontDoor(new(0.9f, 0.05f, 0.82f), Color.Hex("#5F8F9C"), 0.68f, 1.12f),
        Lights((new(0.22f, 0.9f, 0.82f), 0.4f, 0.44f)),
        new("kiln",
            Egg(Kiln + new Vector3(0, 0.35f, 0), new(0.95f, 1.05f, 1f))
                .Within(Block(Kiln + new Vector3(0, 1f, 0), new(2.4f, 2f, 2.4f)), 0.04f)
                .Cut(Drum(Vector3.Zero, 0.7f, 0.34f, 0.34f).Placed(Kiln + new Vector3(0, 0.36f, 0.6f), new(90, 0, 0)), 0.05f)
                .In(Brick).Paint(Bands(Vector3.UnitY, 0.24f, 0.03f), Color.Hex("#E9B294"), 0.01f),
            Egg(Kiln + new Vector3(0, 0.3f, 0.5f), new(0.3f, 0.26f, 0.2f)).In(Color.Hex("#F7A23C")),
            Drum(Kiln + new Vector3(0, 1.25f, -0.3f), 1.15f, 0.24f, 0.2f, 0.05f).In(Brick),
            Drum(Kiln + new Vector3(0, 2.32f, -0.3f), 0.14f, 0.27f, 0.27f, 0.04f).In(Color.Hex("#A65D45"))) { Triangles = 1300 },
    ];

    /// <summary>
    /// Pot and flower are made at the origin and then placed with the same position and size, so
    /// the flower stays in its pot: at size 0.75 its height of 0.48 becomes 0.36.
    /// </summary>
    static IEnumerable<Shape> Pots()
    {
        foreach (var (x, z, size, color, flower) in ((float, float, float, string, string)[])[
            (1.72f, 1.1f, 1f, "#5F8F9C", "#F3BB3F"),
            (1.4f, 1.36f, 0.75f, "#D98C5F", "#E2553A"),
            (0.12f, 1.16f, 0.85f, "#8AA77F", "#FFF6E0"),
        ])
        {
            yield return Drum(Vector3.Zero, 0.34f, 0.12f, 0.2f, 0.04f)
                .Join(Drum(0, 0.32f, 0, 0.06f, 0.16f, 0.02f), 0.03f)
                .In(Color.Hex(color))
                .Placed(new(x, 0, z), default, size);
            yield return Ball(0, 0.48f, 0, 0.13f).In(Color.Hex(flower)).Placed(new(x, 0, z), default, size);
        }
    }
}

sealed class Pottery() : PlacedHouse(
    1103, new KilnHouse(), static () => new PotteryMaking(),
    Signed(Color.Hex("#5F6F86"), Art.Brush.Cream, Art.SpringThings.Bell));
