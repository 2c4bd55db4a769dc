/*
 * Builds a heap of leaves and makes it something to jump into. Parts shapes a mound and lays
 * leaves over it, while Complete adds the places and the shower of leaves that the game needs.
 */
using Authoring.Areas;
using Authoring.Behaviours.Playing;
using Authoring.Clay;
using static Authoring.Behaviours.Playing.Game;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Plants;

/// <summary>Swept together with much care, and not for long.</summary>
public sealed record LeafHeap(string Light = RoundTree.Autumn, string Dark = "#E08A4A") : ClayModel, IPlaything
{
    const int Leaves = 46;

    static readonly Vector3 Size = new(0.62f, 0.36f, 0.56f);

    IEnumerable<Spot> IPlaything.Spots => [new(0, 0, 1.15f, JumpIntoLeaves, 180)];

    void IPlaything.Complete(DecoPlayable playable)
    {
        // The second place is 1.15 in front, the same distance as in Spots; change both together.
        playable.ActionTransforms.AddRange([Place(playable.Transform, 0, 0), Place(playable.Transform, 1.15f, 0)]);
        var shower = playable.Owner.Add<PlayableLoopEffect>();
        shower.Effect = Foliage.Shed(playable.Transform, Foliage.SpritesOf(this), Size.Y, 0.4f).Add<ParticleEffect>();
        shower.isBootFromAI = true;
        playable.PlayableObjects.Add(shower);
    }

    static Transform Place(Transform heap, float z, float yaw)
    {
        // Being a child of the heap, the place moves and turns with it.
        var place = new SceneObject("place", heap).Transform;
        (place.LocalPosition, place.LocalEuler) = (new Vector3(0, 0, z), new Vector3(0, yaw, 0));
        return place;
    }

    public override IEnumerable<Part> Parts()
    {
        var colors = (Color[])[Color.Hex(Light), Color.Hex(Dark), Color.Lerp(Color.Hex(Light), Color.White, 0.3f)];
        var lumps = new List<Shape> { Egg(Vector3.Zero, Size).In(colors[1]) };
        // A fixed seed gives the same heap each time. Another draw inside the loop would shift all
        // the leaves after it.
        var chance = new Random(7);
        for (var i = 0; i < Leaves; i++)
        {
            // Evenly over the dome, from the top down.
            var (height, turn) = (1 - (i + 0.5f) / Leaves, i * 2.4f);
            // The root gives the dome's width at this height: about 0.15 for the first leaf,
            // nearly 1 for the last. The factor then lifts leaves 2 to 12 percent outwards, so
            // they don't sink into the mound.
            var spread = MathF.Sqrt(1 - height * height) * (1.02f + 0.1f * (float)chance.NextDouble());
            var at = new Vector3(MathF.Cos(turn) * spread, height, MathF.Sin(turn) * spread) * Size;
            // Tilt grows with spread, so leaves lie flat on top and slope at the rim.
            lumps.Add(Egg(0, 0, 0, 0.13f, 0.026f, 0.085f).In(colors[i % colors.Length])
                .Placed(
                    at + new Vector3(0, 0.02f, 0),
                    new(40 * MathF.Sin(turn) * spread, chance.Next(360), -40 * MathF.Cos(turn) * spread)));
        }
        return [new("heap", [.. lumps]) { Triangles = 1600, Shade = 0.15f }];
    }
}
