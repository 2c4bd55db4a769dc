using Engine.Particles;
using static Authoring.Effects.Effect;
using static Authoring.Effects.SharedEffects;

namespace Authoring.Effects;

/// <summary>Effects by the numbers under which the game asks for them: shared ones in the size of their place, and variations.</summary>
sealed partial class NumberedEffects : IContent
{
    /// <summary>On the field a Mewkin is one unit high; on the screen, so many.</summary>
    const float Island = 1, Screen = 170;

    /// <summary>Runs around the pieces of a group that the player has chosen. The puzzle's numbers name it.</summary>
    public const int ChosenPiece = 600;

    /// <summary>A ticket has become a better one.</summary>
    const int TicketBetterBehind = 393, TicketBetter = 387;

    /// <summary>What Mewkins show over their heads, at any moment.</summary>
    static readonly int[] Feelings = [7, 10, 11, 12, 46, 52, 56, 71, 77, 78];

    /// <summary>There from the start, so that a Mewkin can show them at once.</summary>
    static readonly int[] Resident =
    [
        EffectId.MewkinWarp, EffectId.ShopCoin, EffectId.DecoBuild, EffectId.FacilityBuild, EffectId.FarmlandCollectable,
        EffectId.CollectExpAppear, EffectId.Sleeping, 29, 400, .. Feelings,
        .. FancyEffects.All.Select(static effect => effect.Id),
    ];

    /// <summary>Refuses an effect that a Mewkin's behaviour could only show the second time.</summary>
    public static int AtHand(int id) => Resident.Contains(id)
        ? id
        : throw new KeyNotFoundException($"effect {id} isn't loaded from the start, so no behaviour can count on it");

    public void Declare(ContentList list)
    {
        Add(EffectId.MewkinWarp, () => Warp(Island));
        Add(EffectId.ShopCoin, () => Coins(Island));
        Add(EffectId.DecoBuild, () => Building(Island));
        Add(EffectId.FacilityBuild, () => Building(Island * 1.5f));
        Add(EffectId.FarmlandCollectable, () => Sparkle(Island));
        Add(29, () => Leaves(Island * 0.6f));
        Add(33, () => Rain(Screen));
        Add(EffectId.UnlockEffect, () => Sparkle(Screen));
        Add(EffectId.CollectExpAppear, () => Experience(Screen));
        Add(EffectId.Sleeping, () => Sleep(Island));
        Add(374, () => Glory(Screen));
        Add(375, () => Glory(Screen));
        Add(EffectId.MapView_TapAreaObject, () => Tap(Island));
        Add(EffectId.MapView_TapOcean, () => Splash(Island));
        foreach (var (id, make) in (IEnumerable<(int, Func<Template>)>)[.. Features(), .. FancyEffects.All])
            Add(id, make);
        // Coins look different in every area.
        foreach (var area in (int[])[101, 102])
            list.Add(
                $"effect/ef_{EffectId.Puzzle_CreateCoin:D8}_{area}",
                static () => FeatureEffects.Burst(Piece, FeatureEffects.Gold, 4, "coin"));
        list.Add("effect/set/residenteffect", static () => new EffectSet { effects = [.. Resident] });

        void Add(int id, Func<Template> make, [System.Runtime.CompilerServices.CallerLineNumber] int line = 0)
            => list.Add($"effect/ef_{id:D8}", () => PieceEffects.Checked(id, make()), line: line);
    }

    /// <summary>Somebody is gone in a tuft of felt, or comes out of it.</summary>
    static Template Warp(float size) => new Effect("warp", size)
        .Add(new Emitter
        {
            Sprites = Paper("puff"), Nearer = 0.7f, Bursts = [new(9)], Shape = EmitterShape.Ball(0.3f), Colors = [Color.White, Cream],
            Lifetime = (0.5f, 0.8f), Speed = (0.8f, 1.4f), Drag = 2.5f, Size = (0.5f, 0.8f), Angle = (0, 360), Spin = (-60, 60),
            SizeOverLife = Over.Grow, AlphaOverLife = Over.Fade,
        }, new() { Seconds = 0.1f, At = new(0, 0.5f, 0) })
        .Add(new Emitter
        {
            Sprites = Paper("star", "twinkle"), Nearer = 0.8f, Bursts = [new(7)], Shape = EmitterShape.Dome(0.3f, 0),
            Lifetime = (0.5f, 0.8f), Speed = (1.6f, 2.4f), Drag = 2, Size = (0.16f, 0.28f), Angle = (-30, 30), SizeOverLife = Over.Pop,
        }, new() { Seconds = 0.1f, At = new(0, 0.5f, 0), Over = 1 })
        .Done();

    /// <summary>Confetti out of something at the upper edge, which comes down over all that lies below.</summary>
    static Template Shower(float size) => new Effect("shower", size)
        .Add(new Emitter
        {
            Sprites = Paper("paper", "paper", "strip", "dot"), Facing = Facing.Tumbling, Bursts = [new(70), new(50, 0.2f)],
            Shape = EmitterShape.Cone(88, 0.2f), Colors = Party,
            Lifetime = (1.8f, 2.8f), Speed = (1.5f, 7), Drag = 1.9f, Gravity = 7, Breeze = new(0.9f, 0.7f),
            Size = (0.18f, 0.32f), Angle = (0, 360), Spin = (180, 560), SizeOverLife = Over.Pop,
        }, new() { Seconds = 0.4f })
        .Done();

    /// <summary>Confetti over the whole screen, for as long as there is something to celebrate.</summary>
    static Template Rain(float size) => new Effect("rain", size)
        .Add(new Emitter
        {
            Sprites = Paper("paper", "paper", "strip", "dot"), Facing = Facing.Tumbling, Rate = 22, Bursts = [new(12)],
            Shape = EmitterShape.Box(6.6f, 1, 0), Colors = Party,
            Lifetime = (4.2f, 5.4f), Gravity = 3.4f, Drag = 1.4f, Breeze = new(0.6f, 1.2f), Size = (0.12f, 0.24f),
            Angle = (0, 360), Spin = (160, 480), SizeOverLife = Over.Arrive,
        }, new() { Seconds = 2, Loop = true, StartsFull = true, At = new(0, 6.4f, 0) })
        .Done();

    /// <summary>Rays that turn slowly behind a window, with stars that drift out of them.</summary>
    static Template Glory(float size) => new Effect("glory", size)
        .Add(new Emitter
        {
            Sprites = Paper("ray"), Rate = 4.5f, Colors = [Cream.WithAlpha(0.5f), Color.Hex("#FFE08A").WithAlpha(0.5f)],
            Lifetime = (3, 4), Size = (4, 5.4f), Angle = (0, 360), Spin = 8, AlphaOverLife = Over.Breathe,
        }, new() { Loop = true, StartsFull = true })
        .Add(new Emitter
        {
            Sprites = Paper("star", "twinkle", "star-pink", "twinkle"), Rate = 6, Shape = EmitterShape.Ball(1.6f, 0.3f),
            Lifetime = (1.6f, 2.4f), Speed = (0.5f, 0.9f), Size = (0.2f, 0.42f), Angle = (-30, 30), Spin = (-40, 40),
            SizeOverLife = Over.Pop,
        }, new() { Loop = true, StartsFull = true, Over = 1 })
        .Done();
}
