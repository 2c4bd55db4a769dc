using System.Collections;
using System.Numerics;
using Engine.UI;
using UI.TweenAnimation;
using Vorneth.CanvasUIExtension;

namespace Game.Tests.Ui;

public class TransitionTests
{
    readonly World world;
    readonly List<string> log = [];

    public TransitionTests()
    {
        // A notch of 40 pixels at the top.
        Display.Set(1080, 1920, safeArea: new Rect(0, 0, 1080, 1880));
        world = new World();
    }

    void Step(int frames)
    {
        for (var i = 0; i < frames; i++)
            world.Step(1 / 30f);
    }

    static T Make<T>(Action<T> setUp) where T : UITransitionBase
    {
        var canvas = SceneObject.DraftRect("canvas");
        canvas.Add<Canvas>();
        setUp(SceneObject.Rect("transition", canvas.Transform).Add<T>());
        return Template.From(canvas).Instantiate<Canvas>().Owner.Find<T>()!;
    }

    static AnchorTarget Group(Component parent, Vector2 offset)
        => new() { Rect = SceneObject.Rect("group", parent.Transform).RectTransform, Offset = new Vector3(offset, 0) };

    [Fact]
    public void What_was_switched_off_halfway_can_be_shown_again()
    {
        var slide = Make<UITransitionSlide>(made => made.target = made.Owner.RectTransform);
        Step(1);
        slide.Show();
        Step(2);
        Assert.False(slide.CanShow);
        slide.Owner.SetActive(false);
        slide.Owner.SetActive(true);
        Assert.True(slide.CanShow);
        slide.Show();
        Assert.False(slide.CanShow);
        Step(20);
        Assert.Equal(UITransitionState.Show, slide.CurrentState);
        Assert.False(slide.CanShow);
    }

    [Fact]
    public void What_is_asked_for_before_the_first_frame_is_not_undone_by_it()
    {
        var fade = Make<UITransitionAlphaFade>(
            made => made.m_CanvasGroup = SceneObject.Rect("group", made.Transform.Parent).Add<CanvasGroup>());
        var scale = Make<UITransitionScale>(made => made.m_TargetRect = made.Owner.RectTransform);
        fade.Show();
        scale.Show();
        Step(6);
        Assert.True(fade.m_CanvasGroup.Owner.Active);
        Assert.False(fade.CanShow || scale.CanShow);
    }

    [Fact]
    public void Only_groups_that_change_sides_move()
    {
        var split = Make<UITransitionSplitMove>(made =>
        {
            made.m_IsInitialShow = true;
            (made.m_Left, made.m_Top, made.m_Right) = (Group(made, new(-200, 0)), Group(made, new(0, 300)), Group(made, new(200, 0)));
        });
        Step(1);
        Assert.Equal("0 0 0", Places());
        split.SetVisible(TransitionAnchor.Left);
        split.Show(() => log.Add("shown"));
        Step(4);
        Assert.Equal(0, split.m_Left.Rect!.AnchoredPosition.X);
        Assert.InRange(split.m_Right.Rect!.AnchoredPosition.X, 50, 150);
        Step(10);
        Assert.Equal("0 340 200", Places());
        split.SetVisible(TransitionAnchor.None);
        split.HideDuration = 0;
        split.Hide(() => log.Add("hidden"));
        Assert.Equal("-200 340 200", Places());
        Assert.Equal(["shown", "hidden"], log);
        Assert.Equal((UITransitionState.Hide, true), (split.CurrentState, split.CanShow));

        string Places()
            => $"{split.m_Left.Rect!.AnchoredPosition.X} {split.m_Top.Rect!.AnchoredPosition.Y} {split.m_Right.Rect!.AnchoredPosition.X}";
    }

    [Fact]
    public void A_slide_leaves_to_the_side_that_it_is_told()
    {
        var slide = Make<UITransitionSlide>(made => (made.target, made.hideOffset) = (made.Owner.RectTransform, 300));
        Step(1);
        Assert.Equal(-300, slide.target.AnchoredPosition.X);
        slide.Show();
        Step(20);
        Assert.Equal((0f, UITransitionState.Show), (slide.target.AnchoredPosition.X, slide.CurrentState));
        slide.ReverseDirection();
        slide.HideImmidiate(() => log.Add("hidden"));
        Assert.Equal((300f, "hidden"), (slide.target.AnchoredPosition.X, log.Single()));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(120)]
    public void A_part_that_moves_in_arrives_at_its_own_place(float place)
    {
        var move = Make<UITransitionMove>(made =>
        {
            made.Owner.RectTransform.AnchoredPosition = new Vector2(place, 0);
            made.m_TargetList = [new UITransitionMove.Target { m_Rect = made.Owner.RectTransform, m_Offset = new Vector3(-300, 0, 0) }];
        });
        Assert.Equal(place - 300, move.Owner.RectTransform.AnchoredPosition.X);
        Step(1);
        move.Show();
        Step(20);
        Assert.Equal(place, move.Owner.RectTransform.AnchoredPosition.X);
    }

    /// <summary>A panel at the right edge that comes in from there.</summary>
    static UITransitionBase Panel(string kind, out RectTransform panel)
    {
        var (offset, width) = (new Vector3(400, 0, 0), 333.3f);
        UITransitionBase made = kind switch
        {
            "move" => Make<UITransitionMove>(move => move.m_TargetList = [new() { m_Rect = AtTheEdge(move), m_Offset = offset }]),
            "slide" => Make<UITransitionSlide>(slide => (slide.target, slide.hideOffset, slide.slideDirection) =
                (AtTheEdge(slide), offset.X, UITransitionSlide.SlideDirection.Right)),
            "split" => Make<UITransitionSplitMove>(split => split.m_Right = new() { Rect = AtTheEdge(split), Offset = offset }),
            _ => Make<UITransitionMewkinCommon>(common => common.right = new() { Rect = AtTheEdge(common), Offset = offset }),
        };
        panel = made.Owner.FindByName("panel")!.RectTransform;
        return made;

        RectTransform AtTheEdge(UITransitionBase owner)
        {
            owner.Owner.RectTransform.Stretch();
            owner.Owner.FindInParents<Canvas>(inactive: true)!.Reference = new Vector2(777, 1333);
            var rect = SceneObject.Rect("panel", owner.Transform).RectTransform;
            rect.Pin(new Vector2(1, 0.5f), new Vector2(-20, 0), new Vector2(width, 200));
            rect.Pivot = new Vector2(1, 0.5f);
            return rect;
        }
    }

    public static TheoryData<string, int, int, bool> Windows()
    {
        var cases = new TheoryData<string, int, int, bool>();
        foreach (var kind in new[] { "move", "slide", "split", "common" })
            foreach (var (width, height) in new[] { (1280, 720), (1600, 900), (1920, 1080), (600, 1000), (321, 1999) })
                foreach (var isEarly in new[] { false, true })
                    cases.Add(kind, width, height, isEarly);
        return cases;
    }

    [Theory, MemberData(nameof(Windows))]
    public void Panels_come_in_from_out_of_sight_to_their_place_in_every_window(string kind, int width, int height, bool isEarly)
    {
        Display.Set(width, height);
        UITransitionBase[] both = [Panel(kind, out var first), Panel(kind, out var second)];
        Assert.True(IsOut(first) && IsOut(second));
        if (!isEarly)
            Step(2);
        Assert.True(IsOut(first) && IsOut(second));
        foreach (var transition in both)
            transition.Show(() => log.Add("shown"));
        Step(1);
        Display.Set(height, width);
        Step(20);
        Assert.Equal(["shown", "shown"], log);
        Assert.Equal((-20f, -20f), (MathF.Round(first.AnchoredPosition.X, 2), MathF.Round(second.AnchoredPosition.X, 2)));

        static bool IsOut(RectTransform panel) => panel.AnchoredPosition.X > 370;
    }

    static readonly Action<UITransitionBase> Nothing = _ => { };

    public static TheoryData<string> Kinds => ["dialog", "rising", "scale", "fade", "popup"];

    /// <summary>Screens wait for these answers; one that is replaced stays silent.</summary>
    [Theory]
    [MemberData(nameof(Kinds))]
    public void Every_kind_ends_where_it_says_and_answers_once(string kind)
    {
        UITransitionBase transition = kind switch
        {
            "dialog" => Make<UITransitionMewkinDialog>(made => made.Owner.Add<CanvasGroup>()),
            "rising" => Make<UITransitionMewkinCommonDialog>(
                made => (made.targetRect, made.canvasGroup) = (made.Owner.RectTransform, made.Owner.Add<CanvasGroup>())),
            "scale" => Make<UITransitionMewkinScale>(made => made.targetRect = made.Owner.RectTransform),
            "popup" => Make<UITransitionPopup>(Nothing),
            _ => Make<UIEffectTransition>(made => made.Owner.Add<CanvasGroup>()),
        };
        Assert.False(IsSeen());
        transition.Show(() => log.Add("first"));
        transition.Show(() => log.Add("shown"));
        Step(15);
        Assert.Equal(("shown", UITransitionState.Show, true), (log.Single(), transition.CurrentState, IsSeen()));
        transition.Hide(() => log.Add("hidden"));
        Step(15);
        Assert.Equal(("hidden", UITransitionState.Hide, false), (log[^1], transition.CurrentState, IsSeen()));

        bool IsSeen() => (transition.Get<CanvasGroup>()?.Alpha ?? 1) > 0 && transition.Transform.LocalScale.X > 0.01f;
    }

    /// <summary>Its picture takes two frames to come.</summary>
    public sealed class SlowFade : TweenDataActionBase<SlowFadeManeuver>;

    public sealed class SlowFadeManeuver : TweenActionManeuverFloat<SlowFade>
    {
        protected override bool IsRequireLoad => true;
        protected override float GetValue() => target.LocalScale.X;
        protected override void SetValue(float value) => target.LocalScale = new Vector3(value);

        protected override IEnumerator? OnLoad()
        {
            yield return null;
            yield return null;
        }
    }

    [Fact]
    public void A_way_out_that_still_loads_can_be_skipped()
    {
        var transition = Make<UITransitionTweenAnimation>(made =>
        {
            made.isInitialShow = true;
            made.showAnimation = new TweenDataSequence { Tweens = [new TweenDataFade { Curve = Curve.Linear(0, 0, 1, 1) }] };
            made.hideAnimation = new TweenDataSequence { Tweens = [new SlowFade { Curve = Curve.Linear(0, 1, 1, 0) }] };
        });
        Step(3);
        transition.Hide(() => log.Add("hidden"));
        transition.Skip();
        Step(8);
        Assert.Equal(
            ("hidden", UITransitionState.Hide, 0f),
            (log.SingleOrDefault(), transition.CurrentState, transition.Transform.LocalScale.X));
    }
}
