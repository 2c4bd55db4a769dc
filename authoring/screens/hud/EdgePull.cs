using Authoring.Art;
using Engine.Rendering;
using Engine.UI;
using UI.TweenAnimation;

namespace Authoring.Screens;

/// <summary>The neighbouring island at the display's edge, in a ring that fills while the view is pulled towards it.</summary>
sealed class EdgePull : IContent
{
    const string RingPath = "ui/pull/ring", GlowPath = "ui/pull/glow";
    const int Steps = 12, Size = 240;

    /// <summary>In the order of the anchors; above, the counters come first.</summary>
    static readonly (Place Place, float Turn)[] edges =
    [
        (Place.At(0.5f, 1, 0, -250, Size, Size), 0), (Place.At(0.5f, 0, 0, 190, Size, Size), 180),
        (Place.At(0, 0.5f, 90, 0, Size, Size), 90), (Place.At(1, 0.5f, -90, 0, Size, Size), -90),
    ];

    public void Declare(ContentList list)
    {
        foreach (var step in Enumerable.Range(0, Steps + 1))
            list.BuiltIn($"{RingPath}{step}", () => PaintRing((float)step / Steps));
        list.BuiltIn(GlowPath, static () => Ramps.OverTime(Color.White, Style.Coin));
    }

    static Sprite PaintRing(float share) => Painter.Draw(Size / 2, Size / 2, canvas =>
    {
        const float middle = Size / 4f, radius = middle - 9;
        canvas.Stroke(Arc(1), Style.Paper, 16);
        if (share > 0)
            canvas.Stroke(Arc(share), share < 1 ? Style.Go.Top : Style.Mark, 10);

        static string Arc(float share)
        {
            var (sin, cos) = MathF.SinCos(Math.Min(share, 0.999f) * MathF.Tau);
            return FormattableString.Invariant(
                $"M{middle} {middle - radius} A{radius} {radius} 0 {(share > 0.5f ? 1 : 0)} 1 {middle + radius * sin} {middle - radius * cos}");
        }
    });

    public static UIScreenPull Make(SceneObject top)
    {
        var pull = top.Add<UIScreenPull>();
        var parts = edges.Select((edge, i) => MakeEdge(top.Box($"{(EdgeLineSegment.Anchor)i}", edge.Place), edge.Turn, pull)).ToArray();
        pull.icons = [.. parts.Select(static part => part.Icon)];
        pull.gauges = [.. parts.Select(static part => part.Gauge)];
        pull.tweenSequencePlayers = [.. parts.Select(static part => part.Player)];
        return pull;
    }

    static (Image Icon, FrameSpriteChanger Gauge, SimpleTweenSequencePlayer Player) MakeEdge(
        SceneObject owner, float turn, UIScreenPull pull)
    {
        owner.Add<CanvasGroup>().Alpha = 0;
        var way = owner.Box("Way", Place.Fill());
        way.Transform.LocalEuler = new Vector3(0, 0, turn);
        way.Picture("Arrow", Place.Center(0, Size / 2 + 36, 84, 84), Icons.Get("up"));
        var ring = owner.Picture("Gauge", Place.Fill(), null);
        ring.Enabled = false;
        var gauge = ring.Owner.Add<FrameSpriteChanger>();
        gauge.sprites = [.. Enumerable.Range(0, Steps + 1).Select(static step => ContentBuild.Get<Sprite>($"{RingPath}{step}"))];
        var icon = owner.Picture("Island", Place.Fill(36, 36, 36, 36), null);
        (icon.Enabled, icon.TouchTarget) = (false, true);
        icon.Owner.Tag("island");
        icon.Owner.Add<Button>().Heard().Calls(pull.OnClick);
        // An island before an island needs an edge.
        var outline = icon.Owner.Add<SDFOutline>();
        outline.m_SDFConfig = new(SDFOutlineBase.SDFConfig.POT._128, 1.5f);
        outline.m_Distance = 0.22f;
        outline.m_RampTex = ContentBuild.Get<Texture>(GlowPath);
        var player = owner.Add<SimpleTweenSequencePlayer>();
        (player.list, player.isPlayOnEnable) = ([Pulled, CommonMoves.Get(CommonMoves.PopIn), CommonMoves.Get(CommonMoves.PopOut)], false);
        return (icon, gauge, player);
    }

    /// <summary>It swells, and its edge turns golden.</summary>
    static TweenDataSequence Pulled => Moves.Of("pulled",
        new TweenDataScale { Curve = Moves.Through((0, 1), (0.15f, 1.3f), (0.5f, 1.2f)) },
        new TweenDataFloat
        {
            TargetTag = "island",
            m_ComponentName = nameof(SDFOutline),
            m_PropertyName = nameof(SDFOutline.RampTime),
            Curve = Curve.Linear(0, 0, 0.2f, 1),
        });
}
