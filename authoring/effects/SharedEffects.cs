/*
 * Registers fourteen general effects and holds the recipes for them. Declare files a factory for
 * each under effect/shared/, at size 1; the methods are public and take the size, so other code
 * can build the same effect larger or smaller. A recipe chains one to three emitters onto an
 * Effect and closes it with Done. White paper shapes such as "dot", "puff" and "ray" get their
 * tint from Colors, for which the palette fields serve, while pieces cut in their own colours
 * mostly go without it.
 */
using Engine.Particles;
using static Authoring.Effects.Effect;

namespace Authoring.Effects;

/// <summary>The effects that many features use; others are made from them with other colours, shapes and numbers.</summary>
sealed class SharedEffects : IContent
{
    /// <summary>
    /// Hands over lambdas rather than finished templates, so registering builds nothing by itself.
    /// The key is what other content refers to, and it need not match the name inside the Effect.
    /// </summary>
    public void Declare(ContentList list)
    {
        // Two rings, at 0 and 0.12, each living 0.5, so the last is gone at 0.62. Emission lasts
        // 0.3 and has to outlast 0.12, or the second ring would never open.
        list.Add("effect/shared/tap", () => Tap(1));
        // Loops without end. At 10 a second and lives of 0.8 to 1.2, some 8 to 12 twinkles are in
        // the air at once, over about four soft glows. A sprite named twice in a list is there to
        // get a larger share, here two in three.
        list.Add("effect/shared/sparkle", () => Sparkle(1));
        // 9 to 11 coins at once and 4 more at 0.12 make 13 to 15. They start just above the
        // ground, at 0.05, and gravity of 11 brings them back down within their lives, so that the
        // bounce is seen.
        list.Add("effect/shared/coins", () => Coins(1));
        // A burst reads as count, start, repeats and interval: 3 stars at once, then 2 each at
        // 0.08, 0.16 and 0.24, nine in all. The speed curve brakes them to a quarter at 0.3 of
        // their life and drives them to 3.2 times at its end, which turns the hop into a flight.
        list.Add("effect/shared/experience", () => Experience(1));
        list.Add("effect/shared/hearts", () => Hearts(1));
        // 1.7 tufts a second, living 2.6 to 3.2, keep about five in the air. StartsFull is there
        // so that a chimney that comes into view is already smoking.
        list.Add("effect/shared/smoke", () => Smoke(1));
        // The only recipe here with a mesh: each call has Planks.Mesh fire a new one. Planks leave
        // in pairs, six times from 0.05 to 1.3, twelve in all, which fits within the 1.6 that dust
        // and stars also last. All three emitters share that figure, so change it in each.
        list.Add("effect/shared/building", () => Building(1));
        list.Add("effect/shared/confetti", () => Confetti(1));
        // Rays and glow sit behind the figure by a negative Nearer, the stars in front by a
        // positive one. The rays fan out from their narrow ends, up to 82 degrees to either side.
        // The stars are 10 at once and 3 in each of four bursts up to 0.65, 22 in all.
        list.Add("effect/shared/levelup", () => LevelUp(1));
        // Leaves start 2.6 to one side and 2.1 up, and a steady force of 1.5 carries them across
        // while drag holds their speed down. With 4 a second living 3.4 to 4.4, about 14 to 17 are
        // on their way.
        list.Add("effect/shared/leaves", () => Leaves(1));
        // Four rings start 0.2 apart, the last at 0.6, and each lives 1.1, so the water is calm
        // after 1.7. The drops are over sooner: the later five start at 0.1 and live 0.8 at most.
        list.Add("effect/shared/splash", () => Splash(1));
        list.Add("effect/shared/sleep", () => Sleep(1));
        list.Add("effect/shared/music", () => Music(1));
        list.Add("effect/shared/petals", () => Petals(1));
    }

    /// <summary>
    /// Tints for white shapes, with WithAlpha where they should be fainter. This Cream is a shade
    /// deeper than the one in Scissors, which is used for edges, so the two are not
    /// interchangeable.
    /// </summary>
    public static readonly Color Cream = Color.Hex("#FFF6E0"), Sun = Color.Hex("#FFE08A"), Sea = Color.Hex("#D8F4F5");
    /// <summary>
    /// Confetti passes this array itself on to its emitter, without a copy, so treat the entries as
    /// fixed. The last one repeats the value of Cream.
    /// </summary>
    public static readonly Color[] Party =
    [
        .. new[] { "#FF8FA8", "#FFC93C", "#7CCBC0", "#8FD982", "#B5A6E0", "#FF9A4D", "#FFF6E0" }.Select(Color.Hex),
    ];

    /// <summary>A ring opens on the ground where it was touched, with a few dots that hop away.</summary>
    public static Template Tap(float size) => new Effect("tap", size)
        .Add(new Emitter
        {
            Sprites = Paper("ring"), Facing = Facing.Ground, Nearer = 0.15f, Bursts = [new(1), new(1, 0.12f)], Colors = [Cream],
            Lifetime = 0.5f, Size = (1.1f, 1.3f), Angle = (0, 360), SizeOverLife = Over.Grow, AlphaOverLife = Over.Fade,
        }, new() { Seconds = 0.3f, At = new(0, 0.04f, 0) })
        .Add(new Emitter
        {
            Sprites = Paper("dot"), Bursts = [new(7)], Shape = EmitterShape.Ring(0.3f, 50), Colors = [Cream, Sun], Bounce = 0.3f,
            Lifetime = (0.35f, 0.5f), Speed = (1.5f, 2.1f), Gravity = 9, Size = (0.08f, 0.13f), SizeOverLife = Over.Shrink,
        }, new() { Seconds = 0.1f, Over = 1 })
        .Done();

    /// <summary>Something here is special.</summary>
    public static Template Sparkle(float size) => new Effect("sparkle", size)
        .Add(new Emitter
        {
            Sprites = Paper("glow"), Rate = 4, Shape = EmitterShape.Ball(0.35f), Colors = [Cream.WithAlpha(0.5f)],
            Lifetime = (0.9f, 1.3f), Size = (0.7f, 1.1f), AlphaOverLife = Over.Breathe,
        }, new() { Loop = true, At = new(0, 0.6f, 0) })
        .Add(new Emitter
        {
            Sprites = Paper("twinkle", "twinkle", "star"), Rate = 10, Shape = EmitterShape.Ball(0.75f), Colors = [Color.White, Cream],
            Lifetime = (0.8f, 1.2f), Size = (0.18f, 0.42f), Angle = (-12, 12), Spin = (-30, 30), Force = new(0, 0.3f, 0),
            SizeOverLife = Over.Twinkle,
        }, new() { Loop = true, At = new(0, 0.6f, 0), Over = 1 })
        .Done();

    /// <summary>Coins jump out, turn in the air, and bounce before they go.</summary>
    public static Template Coins(float size) => new Effect("coins", size)
        .Add(new Emitter
        {
            Sprites = Paper("coin"), Facing = Facing.Tumbling, Bursts = [new((9, 11)), new(4, 0.12f)],
            Shape = EmitterShape.Cone(15, 0.15f), Nearer = 0.2f,
            Lifetime = (1.1f, 1.5f), Speed = (3.6f, 5.4f), Gravity = 11, Bounce = 0.45f, Size = (0.3f, 0.4f), Angle = (0, 360),
            Spin = (260, 620), SizeOverLife = Over.Pop,
        }, new() { Seconds = 0.3f, At = new(0, 0.05f, 0) })
        .Add(new Emitter
        {
            Sprites = Paper("twinkle"), Bursts = [new(8, 0.1f)], Shape = EmitterShape.Dome(0.9f), Colors = [Cream],
            Lifetime = (0.4f, 0.8f), Speed = 0.5f, Size = (0.15f, 0.3f), SizeOverLife = Over.Twinkle,
        }, new() { Seconds = 0.3f, At = new(0, 0.4f, 0), Over = 1 })
        .Done();

    /// <summary>Green stars hop out and fly up to where experience is counted.</summary>
    public static Template Experience(float size) => new Effect("experience", size)
        .Add(new Emitter
        {
            Sprites = Paper("star-green"), Bursts = [new(3), new(2, 0.08f, 3, 0.08f)], Shape = EmitterShape.Cone(40, 0.2f),
            Ribbon = new(0.35f, 0.5f, 0.55f),
            Lifetime = (1.1f, 1.4f), Speed = (2.4f, 3.2f), SpeedOverLife = Over.Through((0, 1.3f), (0.3f, 0.25f), (0.5f, 0.3f), (1, 3.2f)),
            Size = (0.26f, 0.38f), Angle = (-30, 30), Spin = (-160, 160), SizeOverLife = Over.Pop,
        }, new() { Seconds = 0.4f, At = new(0, 0.85f, 0) })
        .Done();

    /// <summary>
    /// Three hearts at once, then one at a time at 0.15, 0.28, 0.41, 0.54 and 0.67, eight in all.
    /// Emission has to last beyond 0.67, and 0.9 leaves some room. No Colors are given, because
    /// both hearts are cut in their own pinks.
    /// </summary>
    public static Template Hearts(float size) => new Effect("hearts", size)
        .Add(new Emitter
        {
            Sprites = Paper("heart", "heart", "heart-pale"), Bursts = [new(3), new(1, 0.15f, 5, 0.13f)],
            Shape = EmitterShape.Cone(28, 0.3f), Breeze = new(0.5f, 0.8f),
            Lifetime = (1.2f, 1.7f), Speed = (0.9f, 1.5f), Drag = 0.5f, Size = (0.2f, 0.42f), Angle = (-18, 18),
            Spin = (-25, 25), SizeOverLife = Over.Pop,
        }, new() { Seconds = 0.9f, At = new(0, 0.9f, 0) })
        .Done();

    /// <summary>Tufts of felt from a chimney, one after the other, as if a house breathed.</summary>
    public static Template Smoke(float size) => new Effect("smoke", size)
        .Add(new Emitter
        {
            Sprites = Paper("puff"), Rate = 1.7f, Shape = EmitterShape.Cone(8, 0.04f), Colors = [Color.White, Cream],
            Breeze = new(0.12f), Force = new(0.16f, 0, 0),
            Lifetime = (2.6f, 3.2f), Speed = (0.55f, 0.7f), Size = (0.55f, 0.75f), Angle = (-25, 25), Spin = (-14, 14),
            SizeOverLife = Over.Through((0, 0.15f), (0.15f, 0.5f), (0.8f, 1), (1, 0.9f)),
            AlphaOverLife = Over.Through((0, 0), (0.06f, 0.95f), (0.6f, 0.8f), (1, 0)),
        }, new() { Loop = true, StartsFull = true, LeavesBehind = true })
        .Done();

    /// <summary>Dust all around, and planks that fly out of it: somebody builds with zeal.</summary>
    public static Template Building(float size) => new Effect("building", size)
        .Add(new Emitter
        {
            Sprites = Paper("puff"), Rate = 15, Bursts = [new(7)], Shape = EmitterShape.Ring(0.8f, 18, 0.5f),
            Colors = [Cream, Color.Hex("#FBEBD0"), Color.White], Nearer = 0.6f,
            Lifetime = (0.7f, 1.1f), Speed = (0.9f, 1.5f), Drag = 1.6f, Size = (0.6f, 1), Angle = (0, 360), Spin = (-40, 40),
            SizeOverLife = Over.Grow, AlphaOverLife = Over.Fade,
        }, new() { Seconds = 1.6f, At = new(0, 0.25f, 0) })
        .Add(new Emitter
        {
            Mesh = Planks.Mesh(), Material = new("Toon"), Facing = Facing.Tumbling, Bursts = [new(2, 0.05f, 6, 0.25f)],
            Shape = EmitterShape.Cone(28, 0.4f),
            Colors = [Color.White, Color.Hex("#F2D9B8"), Color.Hex("#E8C09A")], Bounce = 0.35f,
            Lifetime = (0.9f, 1.2f), Speed = (3.2f, 4.6f), Gravity = 10, Size = (0.7f, 1), Angle = (0, 360), Spin = (200, 500),
            SizeOverLife = Over.Pop,
        }, new() { Seconds = 1.6f, At = new(0, 0.1f, 0) })
        .Add(new Emitter
        {
            Sprites = Paper("star"), Rate = 4, Shape = EmitterShape.Dome(0.8f, 0.2f), Lifetime = (0.4f, 0.55f), Speed = 1.2f,
            Size = (0.2f, 0.34f), Angle = (-30, 30), SizeOverLife = Over.Pop,
        }, new() { Seconds = 1.6f, At = new(0, 0.5f, 0), Over = 1 })
        .Done();

    /// <summary>
    /// 45 scraps at once and 25 more at 0.15, 70 in all, the last of them gone by 3.15. They shoot
    /// out at up to 8.5, but drag of 2.2 soon takes that speed away and they drift down under a
    /// light gravity. "paper" stands twice in the list, so that whole scraps outnumber strips and
    /// dots. These shapes are white and would stay so without Party.
    /// </summary>
    public static Template Confetti(float size) => new Effect("confetti", size)
        .Add(new Emitter
        {
            Sprites = Paper("paper", "paper", "strip", "dot"), Facing = Facing.Tumbling, Bursts = [new(45), new(25, 0.15f)],
            Shape = EmitterShape.Cone(38, 0.1f), Colors = Party,
            Lifetime = (2, 3), Speed = (4, 8.5f), Drag = 2.2f, Gravity = 3, Breeze = new(0.9f, 0.7f), Size = (0.13f, 0.24f),
            Angle = (0, 360), Spin = (180, 560), SizeOverLife = Over.Pop,
        }, new() { Seconds = 0.4f, At = new(0, 0.2f, 0) })
        .Done();

    /// <summary>Slow rays behind whoever has grown, and stars that spring out of them.</summary>
    public static Template LevelUp(float size) => new Effect("levelup", size)
        .Add(new Emitter
        {
            Sprites = Paper("ray"), Nearer = -0.7f, Bursts = [new(11)], Colors = [Cream.WithAlpha(0.5f), Sun.WithAlpha(0.55f)],
            Lifetime = (2, 2.3f), Size = (1.7f, 2.5f), Angle = (-82, 82), Spin = (-9, 9),
            SizeOverLife = Over.Through((0, 0.2f), (0.15f, 1), (1, 1.1f)), AlphaOverLife = Over.Breathe,
        }, new() { Seconds = 0.2f, At = new(0, 0.6f, 0) })
        .Add(new Emitter
        {
            Sprites = Paper("glow"), Nearer = -0.6f, Bursts = [new(1)], Colors = [Cream.WithAlpha(0.8f)], Lifetime = 2,
            Size = 2.4f, SizeOverLife = Over.Grow, AlphaOverLife = Over.Breathe,
        }, new() { Seconds = 0.2f, At = new(0, 0.75f, 0), Over = 1 })
        .Add(new Emitter
        {
            Sprites = Paper("star", "star", "star-pink", "star-green"), Bursts = [new(10), new(3, 0.2f, 4, 0.15f)],
            Shape = EmitterShape.Dome(0.4f, 0), Ribbon = new(0.25f, 0.45f, 0.4f), Nearer = 0.8f,
            Lifetime = (1.1f, 1.6f), Speed = (2, 3.4f), Drag = 1.7f, Gravity = 1, Size = (0.28f, 0.52f), Angle = (-40, 40),
            Spin = (-120, 120), SizeOverLife = Over.Pop,
        }, new() { Seconds = 0.9f, At = new(0, 0.9f, 0), Over = 2 })
        .Done();

    /// <summary>A few leaves, always on their way across.</summary>
    public static Template Leaves(float size) => new Effect("leaves", size)
        .Add(new Emitter
        {
            Sprites = Paper("leaf", "leaf-gold", "leaf-red", "leaf-gold"), Facing = Facing.Tumbling, Rate = 4,
            Shape = EmitterShape.Box(1, 1.4f, 2.4f),
            Lifetime = (3.4f, 4.4f), Force = new(1.5f, -0.35f, 0), Drag = 1, Breeze = new(0.5f, 1.1f, 0.3f),
            Size = (0.24f, 0.36f), Angle = (0, 360), Spin = (70, 190), SizeOverLife = Over.Pop,
        }, new() { Loop = true, StartsFull = true, LeavesBehind = true, At = new(-2.6f, 2.1f, 0) })
        .Done();

    /// <summary>Drops in a crown, and rings that run outwards.</summary>
    public static Template Splash(float size) => new Effect("splash", size)
        .Add(new Emitter
        {
            Sprites = Paper("ripple"), Facing = Facing.Ground, Nearer = 0.15f, Bursts = [new(1, 0, 4, 0.2f)], Colors = [Color.White, Sea],
            Lifetime = 1.1f, Size = (1.8f, 2.3f), Angle = (0, 360),
            SizeOverLife = Over.Through((0, 0.12f), (0.4f, 0.62f), (1, 1)),
            AlphaOverLife = Over.Through((0, 0.9f), (0.4f, 0.7f), (1, 0)),
        }, new() { Seconds = 0.9f, At = new(0, 0.04f, 0) })
        .Add(new Emitter
        {
            Sprites = Paper("drop"), Facing = Facing.Flight, Stretch = 0.05f, Nearer = 0.2f, Bursts = [new(12), new(5, 0.1f)],
            Shape = EmitterShape.Cone(30, 0.25f),
            Lifetime = (0.6f, 0.8f), Speed = (2.4f, 3.8f), Gravity = 10, Size = (0.14f, 0.26f), SizeOverLife = Over.Shrink,
        }, new() { Seconds = 0.3f, Over = 1 })
        .Done();

    /// <summary>
    /// No shape is set, so all the letters rise from one point beside the head. One comes about
    /// every 0.9 and lives 2.6, which keeps some three in sight. Each grows throughout, from
    /// nothing to 1.15 times its size, is fully visible after 0.26 and begins to fade at 1.95. Both
    /// curves start at 0 and alpha ends there, so no letter pops in or out.
    /// </summary>
    public static Template Sleep(float size) => new Effect("sleep", size)
        .Add(new Emitter
        {
            Sprites = Paper("zed"), Rate = 1.1f, Force = new(0.14f, 0, 0), Breeze = new(0.14f, 0.6f, 0.25f),
            Lifetime = 2.6f, Speed = 0.45f, Size = (0.34f, 0.38f), Angle = (4, 14), Spin = (-10, 4),
            SizeOverLife = Over.Through((0, 0), (0.15f, 0.5f), (0.8f, 1.1f), (1, 1.15f)),
            AlphaOverLife = Over.Through((0, 0), (0.1f, 1), (0.75f, 1), (1, 0)),
        }, new() { Loop = true, StartsFull = true, At = new(0.25f, 0.85f, 0) })
        .Done();

    /// <summary>
    /// About three or four notes are in the air: 2.2 a second, each living 1.5 to 1.9. Unlike Sleep
    /// and Petals it does not start full, so the first notes appear only once it plays. The single
    /// note is listed twice and the pair once.
    /// </summary>
    public static Template Music(float size) => new Effect("music", size)
        .Add(new Emitter
        {
            Sprites = Paper("note", "notes", "note"), Rate = 2.2f, Shape = EmitterShape.Cone(40, 0.25f), Breeze = new(0.4f, 0.7f, 0.6f),
            Lifetime = (1.5f, 1.9f), Speed = (0.7f, 1), Size = (0.27f, 0.37f), Angle = (-14, 14), Spin = (-20, 20), SizeOverLife = Over.Pop,
        }, new() { Loop = true, At = new(0, 0.9f, 0) })
        .Done();

    /// <summary>
    /// Falls from a flat box 3 wide and 2 deep, 2.2 above the origin. Drag works against the
    /// gravity of 0.8, so petals sink slowly enough for the breeze to sway them through lives of
    /// 3.4 to 4.2. At 7 a second that makes 24 to 29 at once, and StartsFull spares the wait until
    /// they have all come down from above.
    /// </summary>
    public static Template Petals(float size) => new Effect("petals", size)
        .Add(new Emitter
        {
            Sprites = Paper("petal", "petal", "petal-pale", "flower"), Facing = Facing.Tumbling, Rate = 7,
            Shape = EmitterShape.Box(3, 0.3f, 2),
            Lifetime = (3.4f, 4.2f), Gravity = 0.8f, Drag = 1, Force = new(0.2f, 0, 0), Breeze = new(0.45f, 0.9f, 0.35f),
            Size = (0.17f, 0.27f), Angle = (0, 360), Spin = (60, 200), SizeOverLife = Over.Pop,
        }, new() { Loop = true, StartsFull = true, At = new(0, 2.2f, 0) })
        .Done();
}
