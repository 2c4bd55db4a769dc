/*
 * Builds the inside of a boat house round three places, Bench, Pot and Tank, which are public so
 * that other code can find them. The fixed things go into one part. Fish, bucket and tools are
 * parts of their own, each with a pivot where it stands or lies. Spoon makes every spoon, both
 * those that stay on the bench and the one that is a tool.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;
using static Authoring.Models.Houses.Insides.Furniture;

namespace Authoring.Models.Houses.Insides;

/// <summary>A workbench for spoons that shine, a pot of something that only fish like, and a tank in which a fish tries it all.</summary>
public sealed record BoatHouseInside : ClayModel
{
    static readonly Color Water = Color.Hex("#8FD6E4"), Silver = Color.Hex("#DDE9F2"), Paint = Color.Hex("#CBE9EE");

    public static readonly Vector3 Bench = new(-0.6f, Floor, 0.44f);
    public static readonly Vector3 Pot = new(0.55f, Floor, 0.42f);
    public static readonly Vector3 Tank = new(0.72f, Floor, -0.72f);

    /// <summary>
    /// The pot is not hollowed out: its content is a disc that ends at 0.31, just over the pot's
    /// rim at 0.3, and would be hidden if it were lower. The ladle's place is absolute apart from
    /// its foot, so it does not follow Pot.
    /// </summary>
    public override IEnumerable<Part> Parts() =>
    [
        .. SideWalls(Vector3.Zero, 2.5f, 2f, Paint),
        new("room_in", [
            .. Room(Vector3.Zero, 2.5f, 2f, Paint, Color.Hex("#D3A874")),
            .. Furniture.Window(new(-0.1f, 0.94f, -0.92f), 0.4f, 0.36f),
        ])
        {
            Triangles = 1900, Shade = 0.4f,
        },
        new("things_in",
        [
            .. Table(Bench, 0.86f, 0.42f, 0.3f, Palette.Wood),
            Spoon(Bench + new Vector3(-0.28f, 0.32f, 0.05f), 20),
            Spoon(Bench + new Vector3(-0.12f, 0.32f, -0.05f), -35),
            Drum(Pot, 0.3f, 0.22f, 0.27f, 0.05f).In(Palette.Plum),
            Drum(Pot + new Vector3(0, 0.27f, 0), 0.04f, 0.23f, 0.23f, 0.01f).In(Color.Hex("#F6A58C")),
            Block(Tank + new Vector3(0, 0.08f, 0), new(0.72f, 0.16f, 0.36f), 0.03f).In(Palette.Wood),
            Block(Tank + new Vector3(0, 0.34f, 0), new(0.66f, 0.36f, 0.3f), 0.04f).In(Water)
                .Paint(Beyond(Tank + new Vector3(0, 0.47f, 0), Vector3.UnitY), Color.White, 0.01f),
            Shelf(new(-0.72f, 0.6f, -0.86f), 0.9f),
            .. Jars(new(-1.02f, 0.62f, -0.86f), 0.2f, Palette.Berry, Palette.Sun, Palette.Mint, Palette.Sea),
        ]) { Triangles = 2700 },
        new("bucket_in", [.. Barrel(new(0, Floor, 0.7f), 0.2f, 0.13f, Water)]) { Pivot = new(0, Floor, 0.7f), Triangles = 300 },
        new("fish_in", Taster()) { Pivot = Tank + new Vector3(0, 0.34f, 0.17f), Triangles = 200 },
        new("tool_spoon", Spoon(Bench + new Vector3(0.14f, 0.32f, 0.04f), 80))
        {
            Pivot = Bench + new Vector3(0.14f, 0.33f, 0.04f),
            Triangles = 110,
        },
        new(
            "tool_ladle",
            Limb(new(0.93f, Floor, 0.15f), new(0.93f, 0.46f, 0.1f), 0.02f)
                .Join(Egg(0.93f, 0.5f, 0.1f, 0.06f, 0.03f, 0.06f), 0.02f).In(Palette.Wood))
            {
                Pivot = new(0.93f, 0.28f, 0.12f), Triangles = 110,
            },
    ];

    /// <summary>
    /// Made with the bowl towards +z and the handle towards -z, then turned about y, so at is the
    /// point where both meet and not the spoon's middle. The spoons lie 0.32 above the bench's
    /// foot, just over its top at 0.3.
    /// </summary>
    static Shape Spoon(Vector3 at, float turn) => Egg(0, 0, 0.05f, 0.045f, 0.018f, 0.07f)
        .Join(Limb(new(0, 0.005f, 0), new(0, 0.01f, -0.12f), 0.014f), 0.015f)
        .In(Silver)
        .Placed(at, new(0, turn, 0));

    static Shape Taster()
    {
        // The tank's front is 0.15 from its middle, so at 0.17 the fish pokes out through the
        // solid water and can be seen. The part's pivot repeats this sum and has to change with
        // it.
        var at = Tank + new Vector3(0, 0.34f, 0.17f);
        // Body and tail are joined before they are coloured, and the eye is painted last, or the
        // red would cover it. The tail starts inside the body, at 0.09 of 0.11.
        return Egg(at, new(0.11f, 0.065f, 0.03f))
            .Join(Slab(0, 0.02f, 0.01f, new(0, 0), new(0.08f, 0.06f), new(0.08f, -0.06f)).Moved(at + new Vector3(0.09f, 0, 0)), 0.02f)
            .In(Palette.Roof)
            .Paint(Ball(at + new Vector3(-0.06f, 0.015f, 0.03f), 0.016f), Palette.Ink, 0.004f);
    }
}
