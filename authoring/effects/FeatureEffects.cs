/*
 * Builds particle effect templates from a few parameters, such as a size, a palette and a count,
 * worth or width that sets how full the effect is. A public method starts an Effect, chains
 * emitters with their timing onto it and closes with Done, which yields the Template. The size
 * goes only to the Effect, so the emitter figures are the same for the field and for the screen.
 * One-shot kinds fire Bursts within a set number of Seconds, lasting kinds pair Loop with a Rate,
 * and Rush is either, by its loop argument. The palettes are the only state the methods share, and
 * NumberedEffects chooses among them.
 */
using Engine.Particles;
using static Authoring.Effects.Effect;
using static Authoring.Effects.SharedEffects;

namespace Authoring.Effects;

/// <summary>Kinds of effects that features use in many sizes and colours.</summary>
static class FeatureEffects
{
    /// <summary>
    /// A palette's order matters, because methods read it by position. Burst tints its ring with
    /// the first colour, Behind and Flash tint their rays with the first two, and Trail, Here,
    /// Behind and Flash take the last one for glow or ring, so a palette handed to Behind or Flash
    /// needs two entries or more. Burst and Trail give the whole palette to their pieces only when
    /// the first piece name is dot or twinkle: Burst with Gold and star tints just the ring, in
    /// Cream. The arrays are shared, so writing to an element changes effects built later.
    /// </summary>
    public static readonly Color[] Gold = [Cream, Sun, Color.Hex("#FFC93C")],
        Silver = [Color.White, Color.Hex("#DDEBF5"), Color.Hex("#BFD6E8")],
        Green = [Cream, Color.Hex("#C4EDA2"), Color.Hex("#8FD982")], Pink = [Cream, Color.Hex("#FFC4D0"), Color.Hex("#FF8FA8")],
        Blue = [Cream, Sea, Color.Hex("#8FDDF0")], Violet = [Cream, Color.Hex("#D9CFF2"), Color.Hex("#B5A6E0")];

    /// <summary>A sign springs up over somebody's head, stays a moment and goes.</summary>
    public static Template Sign(float size, string sign) => new Effect(sign, size)
        .Add(new Emitter
        {
            Sprites = [PaperShapes.Sign(sign)], Bursts = [new(1)], Lifetime = 1.7f, Size = 0.62f, Angle = (-6, 6), Nearer = 0.6f,
            Speed = 0, Force = new(0, 0.08f, 0), Breeze = new(0.05f), SizeOverLife = Over.Pop,
        }, new() { Seconds = 1.7f, At = new(0, 1.45f, 0), Over = 1, Outline = PaperShapes.SignShade })
        .Done();

    /// <summary>Something is gone, and for a moment its place is full of life.</summary>
    public static Template Burst(float size, Color[] colors, int count, params string[] pieces) => new Effect("burst", size)
        .Add(new Emitter
        {
            Sprites = Paper("ring"), Facing = Facing.Object, Bursts = [new(1)], Colors = [colors[0].WithAlpha(0.9f)],
            Lifetime = 0.32f, Size = 1.25f, SizeOverLife = Over.Grow, AlphaOverLife = Over.Fade,
        }, new() { Seconds = 0.1f })
        .Add(new Emitter
        {
            Sprites = Paper(pieces), Bursts = [new(count)], Shape = EmitterShape.Ball(0.3f, 0),
            Colors = pieces[0] is "dot" or "twinkle" ? colors : [],
            Lifetime = (0.4f, 0.7f), Speed = (1.3f, 2.4f), Drag = 2.4f, Gravity = 1.6f, Size = (0.16f, 0.3f), Angle = (-40, 40),
            Spin = (-160, 160), SizeOverLife = Over.Pop,
        }, new() { Seconds = 0.1f, Over = 1 })
        .Done();

    /// <summary>What flies leaves a little light behind.</summary>
    public static Template Trail(float size, Color[] colors, params string[] pieces) => new Effect("trail", size)
        .Add(new Emitter
        {
            Sprites = Paper("glow"), RateOverWay = 7, Rate = 8, Colors = [colors[^1].WithAlpha(0.45f)], Lifetime = (0.3f, 0.45f),
            Size = (0.5f, 0.7f), SizeOverLife = Over.Shrink, AlphaOverLife = Over.Fade,
        }, new() { Loop = true, LeavesBehind = true })
        .Add(new Emitter
        {
            Sprites = Paper(pieces), RateOverWay = 3.4f, Rate = 5, Shape = EmitterShape.Ball(0.12f),
            Colors = pieces[0] is "dot" or "twinkle" ? colors : [],
            Lifetime = (0.45f, 0.8f), Speed = (0.1f, 0.4f), Gravity = 0.5f, Size = (0.12f, 0.24f), Angle = (-30, 30),
            Spin = (-90, 90), SizeOverLife = Over.Twinkle,
        }, new() { Loop = true, LeavesBehind = true, Over = 1 })
        .Done();

    /// <summary>Says "here": a soft light on the ground, and glints that rise from it.</summary>
    public static Template Here(float size, Color[] colors, float width = 1) => new Effect("here", size)
        .Add(new Emitter
        {
            Sprites = Paper("ring"), Facing = Facing.Ground, Nearer = 0.2f, Rate = 1.1f, Colors = [colors[^1].WithAlpha(0.8f)],
            Lifetime = 1.5f, Size = 2.2f * width, SizeOverLife = Over.Grow, AlphaOverLife = Over.Breathe,
        }, new() { Loop = true, StartsFull = true, At = new(0, 0.06f, 0) })
        .Add(new Emitter
        {
            Sprites = Paper("twinkle", "dot"), Rate = 6 * width, Shape = EmitterShape.Ring(0.9f * width), Colors = colors,
            Force = new(0, 0.7f, 0),
            Lifetime = (0.9f, 1.4f), Size = (0.12f, 0.26f), SizeOverLife = Over.Twinkle,
        }, new() { Loop = true, StartsFull = true, At = new(0, 0.1f, 0), Over = 1 })
        .Done();

    /// <summary>Light behind something precious; the more it is worth, the fuller.</summary>
    public static Template Behind(float size, Color[] colors, int worth) => new Effect("behind", size)
        .Add(new Emitter
        {
            Sprites = Paper("glow"), Rate = 1.5f, Colors = [colors[^1].WithAlpha(0.55f)], Lifetime = 2.4f,
            Size = 2.1f + 0.25f * worth, AlphaOverLife = Over.Breathe,
        }, new() { Loop = true, StartsFull = true })
        .Add(new Emitter
        {
            Sprites = Paper("ray"), Rate = 1.5f + worth, Colors = [colors[0].WithAlpha(0.5f), colors[1].WithAlpha(0.5f)],
            Lifetime = (2.2f, 3), Size = (1.3f + 0.2f * worth, 1.7f + 0.3f * worth), Angle = (0, 360), Spin = 14,
            AlphaOverLife = Over.Breathe,
        }, new() { Loop = true, StartsFull = true, Over = 1 })
        .Add(new Emitter
        {
            Sprites = Paper("twinkle"), Rate = 1 + 1.4f * worth, Shape = EmitterShape.Ball(0.9f, 0.4f), Colors = colors,
            Lifetime = (0.7f, 1.1f), Size = (0.16f, 0.32f), SizeOverLife = Over.Twinkle,
        }, new() { Loop = true, StartsFull = true, Over = 2 })
        .Done();

    /// <summary>The same light for a moment: it goes out by itself.</summary>
    public static Template Flash(float size, Color[] colors, int worth) => new Effect("flash", size)
        .Add(new Emitter
        {
            Sprites = Paper("glow"), Bursts = [new(1)], Colors = [colors[^1].WithAlpha(0.7f)], Lifetime = 0.6f,
            Size = 1.8f + 0.25f * worth, SizeOverLife = Over.Grow, AlphaOverLife = Over.Fade,
        }, new() { Seconds = 0.1f })
        .Add(new Emitter
        {
            Sprites = Paper("ray"), Bursts = [new(4 + 2 * worth)],
            Colors = [colors[0].WithAlpha(0.6f), colors[1].WithAlpha(0.6f)], Lifetime = (0.5f, 0.8f),
            Size = (1.1f + 0.2f * worth, 1.5f + 0.3f * worth), Angle = (0, 360), Spin = 30, AlphaOverLife = Over.Breathe,
        }, new() { Seconds = 0.1f, Over = 1 })
        .Add(new Emitter
        {
            Sprites = Paper("twinkle"), Bursts = [new(3 + 2 * worth)], Shape = EmitterShape.Ball(0.9f, 0.4f), Colors = colors,
            Lifetime = (0.4f, 0.8f), Size = (0.16f, 0.32f), SizeOverLife = Over.Twinkle,
        }, new() { Seconds = 0.1f, Over = 2 })
        .Done();

    /// <summary>Glints run along the edges of a board or a card.</summary>
    public static Template Frame(float size, Color[] colors, float width, float height) => new Effect("frame", size)
        .Add(Edge(colors, width, 0.1f), new() { Loop = true, StartsFull = true, At = new(0, height / 2, 0) })
        .Add(Edge(colors, width, 0.1f), new() { Loop = true, StartsFull = true, At = new(0, -height / 2, 0) })
        .Add(Edge(colors, 0.1f, height), new() { Loop = true, StartsFull = true, At = new(-width / 2, 0, 0) })
        .Add(Edge(colors, 0.1f, height), new() { Loop = true, StartsFull = true, At = new(width / 2, 0, 0) })
        .Done();

    /// <summary>
    /// Makes one strip of glints for Frame, which calls it four times and sets where each strip
    /// lies: those of full width at plus and minus half the height, those of full height at plus
    /// and minus half the width. The short side is 0.1, so Math.Max picks the length whichever way
    /// the strip runs. The rate grows with that length but starts from 4, so a short edge still
    /// glints: a side of 1 gives 4 + 1.5 = 5.5, and a side of 7 gives 4 + 10.5 = 14.5. Each call
    /// returns a new emitter, so the strips share no settings object.
    /// </summary>
    static Emitter Edge(Color[] colors, float width, float height) => new()
    {
        Sprites = Paper("twinkle", "dot"), Rate = 4 + 1.5f * Math.Max(width, height), Shape = EmitterShape.Box(width, height, 0),
        Colors = colors,
        Lifetime = (0.5f, 0.9f), Size = (0.12f, 0.26f), SizeOverLife = Over.Twinkle,
    };

    /// <summary>Streaks that shoot out of the middle: faster, bigger, more.</summary>
    public static Template Rush(float size, Color[] colors, bool loop = true) => new Effect("rush", size)
        .Add(new Emitter
        {
            Sprites = Paper("streak"), Facing = Facing.Flight, Stretch = 0.06f, Rate = 26, Shape = EmitterShape.Ring(1.5f),
            Colors = [.. colors.Select(color => color.WithAlpha(0.7f))],
            Lifetime = (0.3f, 0.5f), Speed = (5, 8), Size = (0.3f, 0.6f), AlphaOverLife = Over.Breathe,
        }, new() { Seconds = 0.9f, Loop = loop, Turned = new(90, 0, 0) })
        .Done();
}
