/*
 * Builds the templates of puzzle effects whose particles or images carry a picture of the piece
 * concerned. Each factory starts an Effect, directly or through Glow, chains emitters and images
 * onto it and ends with Done, except Helping, which ends with InPlace on a given slot. Small gives
 * the piece emitters their common look, while Leaving and Breathing supply the motions of images.
 * The game finds its parts by name, so those names are a contract: Checked compares a finished
 * template with PuzzleEffectManager.PartsOf, but only where a caller passes it through.
 */
using Authoring.Screens;
using Engine.Particles;
using Engine.UI;
using Mewkin2.Puzzle;
using UI.TweenAnimation;
using static Authoring.Effects.Effect;
using static Authoring.Effects.FeatureEffects;

namespace Authoring.Effects;

/// <summary>Effects of the puzzle that show the very piece they are about. The game puts its picture in.</summary>
static class PieceEffects
{
    /// <summary>
    /// Icon names the emitters that show the piece, and in Remembered an image; Mask names the
    /// image that comes off it. Checked compares such names exactly, so a new spelling here has to
    /// agree with PartsOf. Night is both the name of an image and the tag by which its motions find
    /// it.
    /// </summary>
    const string Icon = "icon", Mask = "mask", Night = "night";

    /// <summary>A picture of the size that it has on the board.</summary>
    static readonly Vector2 OnBoard = new(104);

    /// <summary>It comes off the piece, larger and larger, and is gone.</summary>
    static TweenDataSequence Leaving(float growth) => Moves.Of(
        "leaving", new TweenDataScale { Curve = Moves.Through((0, 1), (0.5f, growth)) },
        new TweenDataFade { Curve = Moves.Through((0, 0.85f), (0.5f, 0)) });

    /// <summary>
    /// A new sequence on each read, since the getter goes on to change the one that it made.
    /// </summary>
    static TweenDataSequence Breathing
    {
        get
        {
            // The first and last keys agree, 1.08 in scale and 0.3 in alpha, so the loop closes
            // without a jump. The scale keys stay above 1, which keeps the image a little larger
            // than its size on the board.
            var breathing = Moves.Of(
                "breathing", new TweenDataScale { Curve = Moves.Through((0, 1.08f), (0.5f, 1.24f), (1, 1.08f)) },
                new TweenDataFade { Curve = Moves.Through((0, 0.3f), (0.5f, 0.6f), (1, 0.3f)) });
            breathing.IsLoop = true;
            return breathing;
        }
    }

    /// <summary>
    /// The single flash behind Burst, Behind, Notice and Praise. It returns the Effect before Done
    /// so that they can add to it, and the emitters they add take Over = 1 or more. Those callers
    /// pass colors[^1], the last of their colours, so an empty array throws before anything is
    /// built.
    /// </summary>
    static Effect Glow(string name, float size, Color color) => new Effect(name, size)
        .Add(new Emitter
        {
            Sprites = Paper("glow"), Bursts = [new(1)], Colors = [color.WithAlpha(0.7f)], Lifetime = 0.45f, Size = 1.7f,
            SizeOverLife = Over.Grow, AlphaOverLife = Over.Fade,
        }, new() { Seconds = 0.1f });

    /// <summary>Small pictures of the piece, with a little light between them.</summary>
    public static Template Trail(float size, Color[] colors) => new Effect("trail", size)
        .Add(new Emitter
        {
            Sprites = Paper("glow"), RateOverWay = 7, Rate = 8, Colors = [colors[^1].WithAlpha(0.45f)], Lifetime = (0.3f, 0.45f),
            Size = (0.5f, 0.7f), SizeOverLife = Over.Shrink, AlphaOverLife = Over.Fade,
        }, new() { Loop = true, LeavesBehind = true })
        .Add(new Emitter
        {
            Sprites = Paper("twinkle"), RateOverWay = 2.4f, Rate = 3, Shape = EmitterShape.Ball(0.16f), Colors = colors,
            Lifetime = (0.45f, 0.8f), Speed = (0.1f, 0.4f), Size = (0.14f, 0.24f), SizeOverLife = Over.Twinkle,
        }, new() { Loop = true, LeavesBehind = true, Over = 1 })
        .Add(Small(
            new() { RateOverWay = 1.1f, Rate = 2, Shape = EmitterShape.Ball(0.2f), Speed = (0.1f, 0.5f), Gravity = 1.2f },
            larger: 2.2f), new() { Name = Icon, Loop = true, LeavesBehind = true, Over = 2 })
        .Done();

    /// <summary>Pictures of the piece spring out of it.</summary>
    public static Template Burst(float size, Color[] colors, int count, float growth = 1.8f) => Glow("burst", size, colors[^1])
        .Add(
            Small(new() { Bursts = [new(count)], Shape = EmitterShape.Ball(0.3f, 0), Speed = (1.3f, 2.4f), Drag = 2.4f, Gravity = 1.6f }),
            new() { Name = Icon, Seconds = 0.1f, Over = 1 })
        .Add(new Emitter
        {
            Sprites = Paper("twinkle"), Bursts = [new(count)], Shape = EmitterShape.Ball(0.4f, 0), Colors = colors,
            Lifetime = (0.4f, 0.7f), Speed = (1, 2), Drag = 2.4f, Size = (0.16f, 0.3f), SizeOverLife = Over.Pop,
        }, new() { Seconds = 0.1f, Over = 2 })
        .AddImage(Mask, OnBoard, Leaving(growth))
        .Done();

    /// <summary>Pictures of the piece well up behind it, without an image over it.</summary>
    public static Template Behind(float size, Color[] colors, int count) => Glow("behind", size, colors[^1])
        .Add(
            Small(new() { Bursts = [new(count)], Shape = EmitterShape.Ball(0.3f, 0), Speed = (1, 2), Drag = 2.4f }),
            new() { Name = Icon, Seconds = 0.1f, Over = 1 })
        .Done();

    /// <summary>For pieces that wait to be taken: now and then one of them lets its picture rise.</summary>
    public static Template Idle(float size) => new Effect("idle", size)
        .Add(new Emitter
        {
            Sprites = Paper("twinkle"), Rate = 2, Shape = EmitterShape.Ball(0.5f), Colors = Gold, Lifetime = (0.6f, 1),
            Size = (0.16f, 0.3f), SizeOverLife = Over.Twinkle,
        }, new() { Loop = true })
        .Add(
            Small(new() { Rate = 0.5f, Shape = EmitterShape.Ball(0.4f), Force = new(0, 1.2f, 0) }),
            new() { Name = Icon, Loop = true, Over = 1 })
        .Done();

    /// <summary>The piece's picture comes off it, with some sparks.</summary>
    public static Template Notice(float size, Color[] colors) => Glow("notice", size, colors[^1])
        .Add(new Emitter
        {
            Sprites = Paper("star"), Bursts = [new(7)], Shape = EmitterShape.Ball(0.4f, 0), Lifetime = (0.4f, 0.7f),
            Speed = (1.2f, 2.2f), Drag = 2.4f, Size = (0.16f, 0.28f), Angle = (-40, 40), SizeOverLife = Over.Pop,
        }, new() { Seconds = 0.1f, Over = 1 })
        .AddImage(Mask, OnBoard, Leaving(1.7f))
        .Done();

    /// <summary>A piece that a move would bring back is there and not there.</summary>
    public static Template Remembered(float size) => new Effect("remembered", size)
        .Add(new Emitter
        {
            Sprites = Paper("twinkle"), Rate = 3, Shape = EmitterShape.Ball(0.5f), Colors = Blue, Lifetime = (0.6f, 1),
            Size = (0.16f, 0.3f), SizeOverLife = Over.Twinkle,
        }, new() { Loop = true })
        .AddImage(Icon, OnBoard, Breathing)
        .Done();

    /// <summary>Pieces fly in over all edges of the screen, towards the board.</summary>
    public static Template FromOutside(float size)
    {
        // Two layers, many small pieces and a few large ones: 14 at sizes 0.35 to 0.5, and 6 at
        // 0.63 to 0.9. They need different names because the game's pictures are assigned by name.
        // The quarter turn about x tips the ring so that it stands around the screen.
        return new Effect("from-outside", size)
            .Add(Coming(14, 0.5f), new() { Name = Icon, Loop = true, Turned = new(90, 0, 0) })
            .Add(Coming(6, 0.9f), new() { Name = "icon_2", Loop = true, Turned = new(90, 0, 0), Over = 1 })
            .Done();

        // Negative speed sends pieces inwards from a radius of 8. The slowest and shortest-lived
        // covers 6 × 0.9 = 5.4 and ends 2.6 from the middle; the fastest could cover 9.9 and
        // passes it. The burst equals the rate, so the stream does not begin with a trickle; the
        // cast drops fractions, and a rate below 1 would give a burst of 0.
        static Emitter Coming(float rate, float extent) => new()
        {
            Sprites = Paper("star"), Rate = rate, Bursts = [new((int)rate)], Shape = EmitterShape.Ring(8), Speed = (-9, -6),
            Lifetime = (0.9f, 1.1f), Size = (extent * 0.7f, extent), Angle = (0, 360), Spin = (-160, 160),
            SizeOverLife = Over.Shrink,
        };
    }

    /// <summary>Behind the button of the helper that is at work. It comes with the program, and so do its pictures.</summary>
    public static ParticleEffect Helping(SceneObject slot) => new Effect("Light", 100, slot)
        .Add(new Emitter
        {
            Sprites = [PuzzlePictures.Get(PuzzlePictures.Light)],
            Rate = 2,
            Colors = [Color.Hex("#FFC93C").WithAlpha(0.8f)],
            Lifetime = 1.6f,
            Size = 2.9f,
            AlphaOverLife = Over.Breathe,
        }, new() { Loop = true, StartsFull = true })
        .Add(new Emitter
        {
            Sprites = [Icons.Get("star")], Rate = 7, Shape = EmitterShape.Ball(0.95f, 0.2f), Lifetime = (0.6f, 1),
            Speed = (0.1f, 0.4f), Size = (0.2f, 0.36f), Angle = (-40, 40), Spin = (-60, 60), SizeOverLife = Over.Twinkle,
        }, new() { Loop = true, StartsFull = true })
        .InPlace();

    /// <summary>While time runs backwards, night lies behind the board.</summary>
    public static Template Rewinding(float size)
    {
        // The picture of the night is 3600 wide and both slides cover 3600, so it enters from one
        // side, stops at 0 and leaves by the other. Checked insists on exactly these two motions
        // for Puzzle_Undo_Background, and "in" stands before "out".
        var effect = new Effect("rewinding", size)
            .Add(new Emitter
            {
                Sprites = Paper("twinkle", "dot"), Rate = 9, Shape = EmitterShape.Box(7, 11, 0), Colors = Blue,
                Speed = (-0.6f, -0.2f), Lifetime = (1.2f, 2), Size = (0.14f, 0.34f), SizeOverLife = Over.Twinkle,
            }, new() { Loop = true, StartsFull = true, Over = 1 })
            .AddImage(Night, new(3600, 2600), Moves.Of("still"), out var night)
            .Moving(Slide("in", -3600, 0), Slide("out", 0, 3600));
        // The slides know the image only by this tag; without it they would have nothing to move.
        night.Owner.Tag(Night);
        (night.Enabled, night.KeepAspect, night.Color) = (true, false, Color.Hex("#4B5C9E").WithAlpha(0.62f));
        return effect.Done();

        // Positions are absolute, not relative, so "out" starts from 0 wherever "in" was broken
        // off. Either slide takes 0.3.
        static TweenDataSequence Slide(string name, float from, float to) => Moves.Of(name, new TweenDataMove
        {
            TargetTag = Night, TargetAxis = Axis.X, IsRelative = false, Curve = Moves.Through((0, from), (0.3f, to)),
        });
    }

    /// <summary>The highest praise. When it is for the whole board, the game makes its shadow as large as that.</summary>
    public static Template Praise(float size, Color[] colors, int count)
    {
        // The shadow starts with no size, fades in to 0.5 by 0.15, holds until 0.7 and is gone at
        // 0.9, while the longest-lived stars last until 1.1. The colours given tint only the glow;
        // the stars keep the colours they were cut in.
        var effect = Glow("praise", size, colors[^1])
            .AddImage(
                "Image_sdw", Vector2.Zero,
                Moves.Of("shade", new TweenDataFade { Curve = Moves.Through((0, 0), (0.15f, 0.5f), (0.7f, 0.5f), (0.9f, 0)) }),
                out var shade)
            .Add(new Emitter
            {
                Sprites = Paper("star"), Bursts = [new(count)], Shape = EmitterShape.Ball(0.3f, 0), Lifetime = (0.7f, 1.1f),
                Speed = (1.6f, 3.2f), Drag = 2, Gravity = 1.6f, Size = (0.2f, 0.4f), Angle = (-40, 40), Spin = (-160, 160),
                SizeOverLife = Over.Pop,
            }, new() { Seconds = 0.1f, Over = 1 });
        (shade.Enabled, shade.KeepAspect, shade.Color) = (true, false, Style.Shadow);
        return effect.Done();
    }

    /// <summary>
    /// Changes the emitter it is given and returns it. Sprites, lifetime, size, angle, spin and
    /// size over life are overwritten, so a caller's own values for these are lost; rate, bursts,
    /// shape, speed, drag and forces are left to the caller. Only the size heeds larger: 2.2 in
    /// Trail gives 0.528 to 0.88.
    /// </summary>
    static Emitter Small(Emitter emitter, float larger = 1)
    {
        emitter.Sprites = Paper("star");
        emitter.Lifetime = (0.5f, 0.8f);
        emitter.Size = (0.24f * larger, 0.4f * larger);
        emitter.Angle = (-40, 40);
        emitter.Spin = (-120, 120);
        emitter.SizeOverLife = Over.Pop;
        return emitter;
    }

    /// <summary>Refuses an effect without a part that the game will look for.</summary>
    public static Template Checked(int id, Template effect)
    {
        // An id without an entry has no named parts to look for and goes on to the next check.
        if (PuzzleEffectManager.PartsOf.TryGetValue(id, out var parts))
        {
            Need<ParticleSystem>(parts.Particles);
            Need<Image>(parts.Images);
        }
        // The pattern also fails on null, so a template with no player is refused just like one
        // with a single motion or three.
        if (id == EffectId.Puzzle_Undo_Background && effect.Root.Get<SimpleTweenSequencePlayer>() is not { list.Length: 2 })
            throw new InvalidOperationException(
                $"effect {id} comes and goes by two motions: give it a {nameof(SimpleTweenSequencePlayer)} with both");
        return effect;

        // Name and type must both fit: an image called "icon" does not satisfy a need for a
        // particle system called "icon". Inactive parts count as well, and the first name not
        // found throws.
        void Need<T>(string[] names) where T : Component
        {
            foreach (var name in names)
                if (!effect.Root.FindAll<T>(inactive: true).Any(part => part.Owner.Name == name))
                    throw new InvalidOperationException(
                        $"effect {id} needs a {typeof(T).Name} called '{name}', into which the game puts a picture");
        }
    }
}
