/*
 * Builds a mill whose body, door and sails are separate parts, so that the sails can turn about
 * Hub. MillHouse places it as a house and passes a function that makes a new Milling at each call.
 */
using Authoring.Behaviours.Work;
using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Decorations;

/// <summary>A stout mill whose four sails turn.</summary>
public sealed record Windmill : ClayModel
{
    /// <summary>
    /// Axle end, sail centre and pivot in one. Its z keeps the sails clear of the roof ring below:
    /// their cloth begins at 0.78 - 0.025 = 0.755, the ring ends at 0.74.
    /// </summary>
    static readonly Vector3 Hub = new(0, 2.35f, 0.78f);

    /// <summary>
    /// Doorway and FrontDoor get the same place and size; change them together, or the door no
    /// longer fits its frame.
    /// </summary>
    public override IEnumerable<Part> Parts() =>
    [
        new("mill",
        [
            Drum(0, 0, 0, 0.3f, 0.95f, 0.08f).In(Palette.Stone),
            Drum(new(0, 0.2f, 0), 2.0f, 0.86f, 0.6f, 0.08f).In(Palette.Cream),
            Drum(new(0, 1.28f, 0), 0.12f, 0.74f, 0.73f, 0.04f).In(Palette.Roof),
            Drum(new(0, 2.1f, 0), 0.85f, 0.78f, 0.14f, 0.1f).In(Palette.Roof),
            Ball(0, 2.98f, 0, 0.12f).In(Palette.Sun),
            Limb(new(0, 2.35f, 0.3f), Hub, 0.08f).In(Palette.Ink),
            .. Houses.Carpentry.Doorway(new(0, 0.22f, 0.8f), 0.5f, 0.8f),
            .. Houses.Carpentry.Window(new(0, 1.62f, 0.68f), 0.26f, 0.26f),
        ]) { Triangles = 3000 },
        Houses.Carpentry.FrontDoor(new(0, 0.22f, 0.8f), Palette.Teal, 0.5f, 0.8f),
        new("sails", [.. Sails()]) { Pivot = Hub, Triangles = 600 },
    ];

    static IEnumerable<Shape> Sails()
    {
        yield return Egg(Hub + new Vector3(0, 0, 0.05f), new(0.14f, 0.14f, 0.1f)).In(Palette.Sun);
        // The arms stand at 20, 110, 200 and 290 degrees. Arm and cloth are made about the origin
        // and share one placing, so they turn together; the cloth lies on one side of its arm,
        // from x = 0.02 to 0.38.
        for (var i = 0; i < 4; i++)
        {
            yield return Limb(new(0, 0, 0), new(0, 1.25f, 0), 0.035f).In(Palette.Wood).Placed(Hub, new(0, 0, i * 90f + 20f));
            yield return Block(0.2f, 0.8f, 0, 0.36f, 0.85f, 0.05f, 0.02f).In(i % 2 == 0 ? Palette.Cream : Color.Hex("#FFD9C7"))
                .Placed(Hub, new(0, 0, i * 90f + 20f));
        }
    }
}

sealed class MillHouse() : PlacedHouse(1007, new Windmill(), static () => new Milling(), Art.Houses.WindmillHouse);
