/*
 * Builds a parking place with a sign and cones, and a small car as a second part that can leave
 * it. Both parts take their names from VehicleControl. ToyCars finds the car by that name, makes
 * it a VehicleObject with a speed and a riding point, and then puts a VehicleControl on the root
 * as the decoration's control.
 */
using Authoring.Behaviours.Playing;
using Authoring.Clay;
using static Authoring.Behaviours.Playing.Game;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Decorations;

/// <summary>A parking place with its own traffic sign. The car comes when somebody wants to drive.</summary>
public sealed record ToyCar : ClayModel, IPlaything
{
    /// <summary>Where one sits in the car.</summary>
    public static readonly Vector3 Seat = new(0, 0.22f, -0.08f);

    static readonly Color Mat = Color.Hex("#8FDDD8");

    IEnumerable<Spot> IPlaything.Spots => [new(0, 0, 0, DriveAround)];

    /// <summary>
    /// The white line on the mat is a block with a smaller one cut out: (1.5 - 1.36) / 2 leaves a
    /// border 0.07 wide. The wheels are turned and painted about the origin and moved afterwards,
    /// so that the hub paint stays centred on them; with radius 0.14 and the middle at y = 0.14
    /// they just touch the ground.
    /// </summary>
    public override IEnumerable<Part> Parts() =>
    [
        new(VehicleControl.FloorName,
        [
            Block(0, 0.02f, 0, 1.7f, 0.06f, 1.8f, 0.03f).In(Mat)
                .Paint(
                    Block(0, 0.05f, 0, 1.5f, 0.1f, 1.6f, 0.1f).Cut(Block(0, 0.05f, 0, 1.36f, 0.2f, 1.46f, 0.08f), 0f),
                    Color.White, 0.01f),
            Slab(0, 0.02f, 0.01f, Outlines.Cat(0.34f)).Turned(90, 0, 0).Moved(0, 0.055f, 0.1f).In(Color.White),
            Limb(new(0.72f, 0, -0.74f), new(0.72f, 1.2f, -0.74f), 0.04f).In(Palette.Cream),
            Slab(0, 0.05f, 0.02f, Outlines.Disc(0.26f, 28)).Moved(0.72f, 1.26f, -0.7f).In(Palette.Roof),
            Slab(0, 0.05f, 0.01f, Outlines.Cat(0.15f)).Moved(0.72f, 1.25f, -0.66f).In(Color.White),
            .. Cone(-0.7f, -0.72f), .. Cone(-0.7f, 0.74f),
        ]) { Triangles = 3000 },
        new(VehicleControl.VehicleName,
        [
            Block(0, 0.24f, 0, 0.62f, 0.26f, 1.02f, 0.12f)
                .Cut(Block(0, 0.4f, -0.08f, 0.44f, 0.28f, 0.46f, 0.1f), 0.03f)
                .In(Palette.Sun)
                .Paint(Block(0, 0.14f, 0, 1f, 0.08f, 2f, 0.01f), Palette.Cream, 0.01f),
            Limb(new(0, 0.34f, 0.26f), new(0, 0.48f, 0.16f), 0.025f).In(Palette.Ink),
            Ring(new(0, 0, 0), 0.1f, 0.025f).Placed(new(0, 0.5f, 0.14f), new(-52, 0, 0)).In(Palette.Roof),
            Egg(0.2f, 0.42f, 0.4f, 0.09f, 0.12f, 0.06f).In(Palette.Sun).Twice(),
            Ball(0.17f, 0.28f, 0.5f, 0.07f).In(Color.White).Twice(),
            Egg(0, 0.22f, 0.52f, 0.05f, 0.035f, 0.03f).In(Palette.Roof),
            Limb(new(0, 0.3f, -0.5f), new(0.04f, 0.62f, -0.62f), 0.045f).In(Palette.Sun),
            .. new[]
            {
                0.32f, -0.32f,
            }.Select(static z => Drum(new(0, -0.05f, 0), 0.1f, 0.14f, 0.14f, 0.03f)
                .Turned(0, 0, 90)
                .In(Palette.Ink)
                .Paint(Drum(new(0, -0.2f, 0), 0.4f, 0.07f, 0.07f, 0.01f).Turned(0, 0, 90), Palette.Cream, 0.01f)
                .Moved(0.31f, 0.14f, z).Twice()),
        ]) { Triangles = 3200 },
    ];

    /// <summary>
    /// The block used for the stripe is wider than the cone, so only its height counts: white runs
    /// from y = 0.165 to 0.235, all the way round.
    /// </summary>
    static IEnumerable<Shape> Cone(float x, float z) =>
    [
        Drum(new(x, 0.04f, z), 0.34f, 0.1f, 0.035f, 0.02f).In(Palette.Roof)
            .Paint(Block(x, 0.2f, z, 0.4f, 0.07f, 0.4f, 0.01f), Color.White, 0.01f),
        Block(x, 0.05f, z, 0.24f, 0.04f, 0.24f, 0.02f).In(Palette.Roof),
    ];
}

sealed class ToyCars() : PlacedDecorations((102801, new ToyCar()))
{
    protected override Func<SceneObject, DecoControl> Control => static root =>
    {
        // The name has to be that of the car part from Parts, as the component goes on that part
        // and not on the root.
        var car = root.FindByName(VehicleControl.VehicleName)!.Add<VehicleObject>();
        (car.Speed, car.ridingParent) = (2.2f, new SceneObject("seat", car.Transform).Transform);
        // The riding point is a child of the car, so this position is relative to the car and the
        // rider travels along. Its z of -0.08 is the middle of the hollow cut into the body.
        car.ridingParent.LocalPosition = ToyCar.Seat;
        return root.Add<VehicleControl>();
    };
}
