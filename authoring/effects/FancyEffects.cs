/*
 * Builds small looping or one-time particle effects and lists them by number. Each maker starts a
 * new Effect, adds one system or more, each an Emitter with a Playing, and ends with Done, which
 * turns the finished tree into a Template. The sprites come from the shared sheet through Paper,
 * which asks the content build for it, so a maker can only run where the build can answer. No
 * effect is given a size, so positions count in heights of a Mewkin. In the loops of a single
 * particle, Lifetime is no longer than Seconds, so that one is gone when the next appears.
 */
using Engine.Particles;
using static Authoring.Effects.Effect;

namespace Authoring.Effects;

/// <summary>What floats about a Mewkin that follows a fancy; its behaviours ask for them by these numbers.</summary>
static class FancyEffects
{
    /// <summary>
    /// These are constants, so their values are copied into the code that uses them: after a
    /// change, that code has to be compiled again. A new number also needs its row in All.
    /// </summary>
    public const int ThoughtOfFish = 9001,
        FishInTheSky = 9002,
        Butterfly = 9003,
        Bubbles = 9004,
        Dizzy = 9005,
        LeafAhead = 9006,
        Achoo = 9007;

    /// <summary>
    /// Holds the makers and not their templates, so that loading this class doesn't yet ask the
    /// build for the sheet. Each call makes a new tree.
    /// </summary>
    public static readonly (int Id, Func<Template> Make)[] All =
    [
        (ThoughtOfFish, MakeThought),
        (FishInTheSky, MakeSkyFish),
        (Butterfly, MakeButterfly),
        (Bubbles, MakeBubbles),
        (Dizzy, MakeDizzy),
        (LeafAhead, MakeLeafAhead),
        (Achoo, MakeAchoo),
    ];

    /// <summary>Two small clouds lead up to a big one, as long as it dreams.</summary>
    static Template MakeThought()
    {
        var thought = new Effect("thought");
        // The delays let the clouds appear from the smallest to the biggest. Each lives 4.6
        // seconds in a round of 5, which leaves a gap of 0.4 before it pops up again. The cast is
        // needed because a collection expression has no type of its own to loop over.
        foreach (var (sprite, size, delay, x, y) in ((string, float, float, float, float)[])[
            ("thought", 0.13f, 0, 0.42f, 1.12f),
            ("thought", 0.22f, 0.15f, 0.56f, 1.34f),
            ("thought-fish", 1.05f, 0.35f, 0.72f, 1.9f),
        ])
            thought.Add(new Emitter
            {
                Sprites = Paper(sprite), Bursts = [new(1)], Lifetime = 4.6f, Size = size, Nearer = 0.6f, Breeze = new(0.03f),
                SizeOverLife = Over.Pop,
            },
                new() { Seconds = 5, Delay = delay, Loop = true, At = new(x, y, 0), Over = 1 });
        return thought.Done();
    }

    /// <summary>
    /// It stays in the sky where it appeared even if the Mewkin walks on, and the next one appears
    /// over the new place. With 7 seconds of life in a round of 7.5, the sky is empty for half a
    /// second between them.
    /// </summary>
    static Template MakeSkyFish() => new Effect("fish in the sky")
        .Add(new Emitter
        {
            Sprites = Paper("cloud-fish"), Bursts = [new(1)], Lifetime = 7, Size = 1.05f, Force = new(0.02f, 0, 0),
            Breeze = new(0.03f), Nearer = 0.5f, SizeOverLife = Over.Arrive, AlphaOverLife = Over.Breathe,
        },
            new() { Seconds = 7.5f, Loop = true, LeavesBehind = true, At = new(0.2f, 1.95f, 0) })
        .Done();

    /// <summary>Once around the head in the time in which the nose follows it, and it begins before the nose.</summary>
    static Template MakeButterfly() => new Effect("butterfly")
        .Add(new Emitter
        {
            Sprites = [.. Enumerable.Repeat(Paper("butterfly", "butterfly-shut"), 30).SelectMany(static flap => flap)],
            Frames = FrameRule.OverLife, Bursts = [new(1)], Shape = EmitterShape.At(new(0, 0, 0.62f)),
            Lifetime = 6.7f, Size = 0.34f, Swirl = 360 / 3.4f, Breeze = new(0.4f, 0.8f, 0.9f), Nearer = 0.3f, SizeOverLife = Over.Pop,
        }, new() { Seconds = 6.8f, Loop = true, At = new(0, 1.25f, 0), Over = 1 })
        .Done();

    /// <summary>Out of its mouth, in two long breaths, and up.</summary>
    static Template MakeBubbles() => new Effect("bubbles")
        .Add(new Emitter
        {
            Sprites = Paper("bubble"), Bursts = [new(1, 1.1f, 9, 0.17f), new(1, 4.3f, 9, 0.17f)], Shape = EmitterShape.Cone(16),
            Lifetime = (2, 3.2f), Speed = (0.9f, 1.5f), Drag = 1.5f, Force = new(0, 0.42f, 0), Breeze = new(0.3f, 0.8f, 0.4f),
            Size = (0.12f, 0.34f), Angle = (-20, 20), Nearer = 0.3f,
            SizeOverLife = Over.Through((0, 0.2f), (0.2f, 1), (0.96f, 1.05f), (0.98f, 1.4f), (1, 0)),
        }, new() { Seconds = 6.4f, LeavesBehind = true, At = new(0, 0.72f, 0.42f), Turned = new(64, 0, 0), Over = 1 })
        .Done();

    /// <summary>
    /// Seconds keeps its default of 1, less than a star's life of 1.3, so the rounds overlap and
    /// the ring has no gap. Four stars a second make about five at a time. At a swirl of 230
    /// degrees a second, each gets about 300 degrees around before it goes. StartsFull spares the
    /// ring its slow beginning.
    /// </summary>
    static Template MakeDizzy() => new Effect("dizzy")
        .Add(new Emitter
        {
            Sprites = Paper("star", "twinkle", "star-pink"), Rate = 4, Shape = EmitterShape.Ring(0.5f), Lifetime = 1.3f,
            Size = (0.18f, 0.26f), Spin = 120, Swirl = 230, SizeOverLife = Over.Pop,
        }, new() { Loop = true, StartsFull = true, At = new(0, 1.28f, 0), Over = 1 })
        .Done();

    /// <summary>Always a step ahead of whoever runs after it.</summary>
    static Template MakeLeafAhead() => new Effect("leaf ahead")
        .Add(new Emitter
        {
            Sprites = Paper("leaf-red"), Facing = Facing.Tumbling, Bursts = [new(1)], Lifetime = 7, Size = 0.42f,
            Angle = (0, 360), Spin = (120, 200), Breeze = new(0.5f, 0.9f, 0.8f), SizeOverLife = Over.Pop,
        }, new() { Seconds = 7, Loop = true, At = new(0, 0.95f, 1.05f), Over = 1 })
        .Done();

    /// <summary>
    /// Two systems at the same spot play once: soft puffs, and drops that lie over them and fall.
    /// Their cones are tilted ten degrees apart, 95 against 85, so that the two don't fly the same
    /// way. The longest lives, 0.6 and 0.5, fit into the 0.6 seconds that both systems last.
    /// </summary>
    static Template MakeAchoo() => new Effect("achoo")
        .Add(new Emitter
        {
            Sprites = Paper("puff"), Bursts = [new(5)], Shape = EmitterShape.Cone(22), Lifetime = (0.4f, 0.6f),
            Speed = (1.2f, 2), Drag = 3, Size = (0.2f, 0.34f), Angle = (0, 360), Nearer = 0.4f, SizeOverLife = Over.Grow,
            AlphaOverLife = Over.Fade,
        }, new() { Seconds = 0.6f, At = new(0, 0.68f, 0.4f), Turned = new(95, 0, 0) })
        .Add(new Emitter
        {
            Sprites = Paper("drop"), Facing = Facing.Flight, Bursts = [new(6)], Shape = EmitterShape.Cone(30),
            Lifetime = (0.35f, 0.5f), Speed = (1.8f, 2.8f), Gravity = 4, Size = (0.07f, 0.13f), Nearer = 0.4f,
            SizeOverLife = Over.Shrink,
        }, new() { Seconds = 0.6f, At = new(0, 0.68f, 0.4f), Turned = new(85, 0, 0), Over = 1 })
        .Done();
}
