using Authoring.Clay;
using Authoring.Models.Houses.Insides;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Stores;

/// <summary>What one sees from behind the counter: its top with what is sold, and the edge of the awning against the sky.</summary>
public sealed record StoreRoom(string Cloth = "#F2785C") : ClayModel
{
    static readonly Color Top = Color.Hex("#F1C48E");

    public override IEnumerable<Part> Parts() =>
    [
        new("counter",
        [
            Block(0, 0.27f, 0.55f, 3.4f, 0.54f, 0.5f, 0.04f).In(Color.Hex("#E9A66B")),
            Block(0, 0.56f, 0.52f, 3.5f, 0.07f, 0.66f, 0.03f).In(Top)
                .Paint(Bands(Vector3.UnitX, 0.5f, 0.015f), Color.Hex("#D9A569"), 0.01f),
            Block(0, 0.04f, -0.6f, 3.6f, 0.08f, 2.6f, 0.03f).In(Palette.Wood),
        ]) { Triangles = 700 },
        new("posts",
        [
            // Seen between the second and the third in the line.
            Limb(new(1.22f, 0f, 0.72f), new(1.22f, 3f, 0.72f), 0.055f).In(Palette.Cream).Twice(),
            .. Fringe(),
        ]) { Triangles = 3000 },
        // Their strings are thinner than the net of anything as wide as the awning.
        new("lanterns", [.. Lantern(new(0.72f, 1.56f, 0.7f))]) { Triangles = 700, Cell = 0.012f },
        new("goods",
        [
            Furniture.Basket(new(-0.62f, 0.595f, 0.52f), 0.15f, 0.12f),
            .. new (float X, float Z)[] { (-0.66f, 0.54f), (-0.57f, 0.55f), (-0.62f, 0.46f) }.Select(
                static at => Egg(at.X, 0.73f, at.Z, 0.08f, 0.05f, 0.06f).In(Color.Hex("#E2A05A"))),
            .. Furniture.Jars(new(0.5f, 0.595f, 0.5f), 0.15f, Palette.Berry, Palette.Sun),
        ]) { Triangles = 900 },
    ];

    /// <summary>
    /// The awning from below: a row of cloth tongues, which go on up and to the sides beyond what the widest window shows.
    /// </summary>
    IEnumerable<Shape> Fringe()
    {
        const int side = 10;
        for (var i = -side; i <= side; i++)
            yield return Block(i * 0.24f, 2.44f, 0.95f, 0.236f, 1.2f, 0.05f, 0.02f)
                .Join(Drum(0, 0, 0, 0.05f, 0.118f, 0.015f).Placed(new(i * 0.24f, 1.85f, 0.925f), new(90, 0, 0)), 0f)
                .In(i % 2 == 0 ? Color.Hex(Cloth) : Palette.Cream);
    }

    static IEnumerable<Shape> Lantern(Vector3 middle)
    {
        yield return Egg(middle, new(0.1f, 0.12f, 0.1f)).In(Color.Hex("#FFE08A")).Twice();
        yield return Limb(middle + new Vector3(0, 0.1f, 0), middle + new Vector3(0, 0.34f, 0), 0.012f).In(Palette.Ink).Twice();
    }
}
