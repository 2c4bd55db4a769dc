/*
 * Plays tween sequences on small scenes and checks the values they leave on their targets and the
 * callbacks and tasks that report their ends. Tests assign sequence data to a player, call Init,
 * then Play, and let time pass with Run in steps of a hundredth of a second. The log gathers
 * callbacks in the order they arrive. Besides plain players, the tests cover triggers that start
 * other players, button animations and show and hide transitions, which start their sequences
 * themselves.
 */
using System.Numerics;
using Engine.UI;
using UI.TweenAnimation;
using Vorneth.CanvasUIExtension;

namespace Game.Tests.Ui;

public class TweenAnimationTests
{
    readonly World world = new();
    readonly List<string> log = [];

    /// <summary>Players that are put together here get their sequence only after they were made.</summary>
    public TweenAnimationTests() => Reports.Expect("SequenceDataがnull");

    void Run(float seconds)
    {
        // The product is rounded because a float such as 0.6 times 100 need not be a whole number,
        // and a frame more or less would shift the expected values.
        for (var i = 0; i < MathF.Round(seconds * 100); i++)
            world.Step(0.01f);
    }

    static Curve Line(float startTime, float startValue, float endTime, float endValue)
        => Curve.Linear(startTime, startValue, endTime, endValue);

    /// <summary>
    /// Builds an object with a player of the wanted kind, ready to play. A TweenAnimationPlayer
    /// takes only the first sequence, the other two kinds take them all. Playing on enable is
    /// switched off for a list, so that it starts only when a test asks for it.
    /// </summary>
    static T Player<T>(string name, Transform? parent, params TweenDataSequence[] data) where T : Component, ITweenAnimationPlayer
    {
        var player = SceneObject.Rect(name, parent).Add<T>();
        switch (player)
        {
            case TweenAnimationPlayer one: one.sequenceData = data[0]; break;
            case SimpleTweenSequencePlayer several: (several.list, several.isPlayOnEnable) = (data, false); break;
            case ButtonAnimation button: button.Data = data; break;
        }
        // Init has to come after the assignment, since the component had no sequence when it was
        // added.
        player.Init();
        return player;
    }

    static TweenDataSequence Sequence(params AbstractTweenData[] tweens) => new() { Tweens = tweens };

    [Theory]
    [InlineData(true, 20, 70, 120)]
    [InlineData(false, 0, 50, 100)]
    public void A_move_follows_its_curve_after_its_delay(bool isRelative, float start, float middle, float end)
    {
        // The curve starts at 0.5, which serves as the delay. After one second it is halfway at
        // 50; a relative move adds the 20 the object started from and gives 70.
        var move = new TweenDataMove { TargetAxis = Axis.Y, IsRelative = isRelative, Curve = Line(0.5f, 0, 1.5f, 100) };
        var rect = SceneObject.Rect("leaf").RectTransform;
        rect.AnchoredPosition = new Vector2(7, 20);
        var player = rect.Owner.Add<SimpleTweenSequencePlayer>();
        (player.list, player.isPlayOnEnable) = ([Sequence(move)], false);
        player.Init();
        player.Play(0);
        // The first value holds from the call of Play on, even during the delay: the absolute move
        // jumps from 20 to 0 before any frame has run.
        Assert.Equal(start, rect.AnchoredPosition.Y);
        Run(1);
        Assert.Equal(middle, rect.AnchoredPosition.Y, 1.1f);
        // X is changed in the middle of the play and must survive it, since the tween writes only
        // its own axis. Reset, in contrast, brings back both coordinates from before the play.
        rect.AnchoredPosition += new Vector2(3, 0);
        Run(0.6f);
        Assert.Equal(new Vector2(10, end), rect.AnchoredPosition);
        player.Reset();
        Assert.Equal(new Vector2(7, 20), rect.AnchoredPosition);
    }

    [Fact]
    public void Every_object_with_the_tag_is_moved_and_the_kinds_suit_their_targets()
    {
        var root = SceneObject.Rect("root");
        var label = SceneObject.Rect("label", root.Transform).Add<Label>();
        var image = SceneObject.Rect("image", root.Transform).Add<Image>();
        label.Text = "ねこのしま";
        foreach (var target in new[] { label.Owner, image.Owner })
            target.Add<TweenTargetTag>().tagName = "both";
        // The tag must also be found on an inactive object, otherwise nothing could switch the
        // image on.
        image.Owner.SetActive(false);
        var player = root.Add<TweenAnimationPlayer>();
        // One tag leads to a label and an image, though a text tween suits only the label. The
        // colour curve overshoots to 1.5, yet the image has to end on plain black. The infinite
        // tangent keeps the last curve at 0 until its key at 0.3, so the objects appear in one
        // step.
        player.sequenceData = Sequence(
            new TweenDataScale { TargetTag = "both", Curve = Line(0, 0, 1, 2) },
            new TweenDataText { TargetTag = "both", Curve = Line(0, 0.4f, 1, 1) },
            new TweenDataColor { TargetTag = "both", ToColor = Color.Black, Curve = Line(0, 0, 1, 1.5f) },
            new TweenDataSetActive
            {
                TargetTag = "both",
                Curve = new Curve(new CurveKey(0, 0, 0, float.PositiveInfinity), new CurveKey(0.3f, 1), new CurveKey(1, 1)),
            });
        player.Init();
        player.Play(new TweenAnimationPlayParameter { onEnd = () => log.Add("end") });
        // The text has five characters, and 0.4 of them are two. At the end the count is -1 and
        // not 5.
        Assert.Equal(2, label.ShownCharacters);
        Assert.False(label.Owner.ActiveSelf);
        Run(0.5f);
        Assert.True(label.Owner.ActiveSelf && image.Owner.ActiveSelf);
        Assert.Equal(1, image.Transform.LocalScale.X, 0.05f);
        Run(0.6f);
        Assert.Equal(new Vector3(2), label.Transform.LocalScale);
        Assert.Equal(-1, label.ShownCharacters);
        Assert.Equal(Color.Black, image.Color);
        Assert.Equal(["end"], log);
    }

    [Fact]
    public void A_float_tween_finds_its_member_by_name()
    {
        var image = SceneObject.Rect("gauge").Add<Image>();
        var player = image.Owner.Add<TweenAnimationPlayer>();
        // Component and property are found by their names at run time, so renaming FillAmount
        // breaks this without a compiler error.
        player.sequenceData = Sequence(new TweenDataFloat
        {
            m_ComponentName = "Image", m_PropertyName = "FillAmount", Curve = Line(0, 0, 1, 1),
        });
        player.Init();
        player.Play();
        Run(0.5f);
        Assert.Equal(0.5f, image.FillAmount, 0.05f);
    }

    [Fact]
    public void Skipping_jumps_to_the_end_and_a_new_play_silences_the_old_one()
    {
        var player = Player<SimpleTweenSequencePlayer>(
            "door", null, Sequence(new TweenDataFade { Curve = Line(0, 0, 1, 1) }),
            Sequence(new TweenDataFade { Curve = Line(0, 1, 1, 0.25f) }));
        // The test adds no CanvasGroup, so the player with its fade has to provide one.
        var group = player.Owner.Get<CanvasGroup>()!;
        player.Play(new TweenAnimationPlayParameter { onEnd = () => log.Add("never") });
        Run(0.5f);
        // The second play replaces the first at half its time, and the callback of the first must
        // not come any more.
        player.Play(new TweenAnimationPlayParameter { targetDataIndex = 1, onEnd = () => log.Add("closed") });
        player.Skip();
        // Skip sets the end value at once, while the callback is looked for only after two more
        // frames.
        Assert.Equal(0.25f, group.Alpha);
        Run(0.02f);
        Assert.Equal(["closed"], log);
        player.Skip();
        Assert.Equal(1, group.Alpha);
    }

    [Theory]
    [InlineData(TweenDataRectSize.ChangeType.RealSize, 0, 300, 150)]
    [InlineData(TweenDataRectSize.ChangeType.Rate, 1, 2, 600)]
    public void A_width_is_the_real_one_also_where_the_anchors_span_the_parent(
        TweenDataRectSize.ChangeType kind, float first, float last, float middle)
    {
        var parent = SceneObject.Rect("panel").RectTransform;
        parent.Size = new Vector2(500, 80);
        var bar = SceneObject.Rect("bar", parent).RectTransform;
        // Margins of 50 on both sides of a 500 wide parent leave 400, and 10 above and below leave
        // 60 of 80. Halfway, RealSize is at 150, and Rate at 1.5 times 400, which is 600.
        bar.Stretch(new Vector4(50, 10, 50, 10));
        var player = bar.Owner.Add<TweenAnimationPlayer>();
        player.sequenceData = Sequence(new TweenDataRectSize { TargetChangeType = kind, Curve = Line(0, first, 1, last) });
        player.Init();
        player.Play();
        Run(0.5f);
        Assert.Equal(middle, bar.Size.X, 8f);
        Assert.Equal(60, bar.Size.Y);
        player.Reset();
        Assert.Equal(400, bar.Size.X);
    }

    [Theory]
    [InlineData("another play")]
    [InlineData("stopped")]
    [InlineData("hidden")]
    public void Who_awaits_a_play_goes_on_when_something_ends_it_early(string end)
    {
        // The fade lasts 100 seconds, so within this test it can end only through what the case
        // does to it.
        var player = Player<SimpleTweenSequencePlayer>("door", null, Sequence(new TweenDataFade { Curve = Line(0, 0, 100, 1) }));
        var play = player.PlayAsync(token: TestContext.Current.CancellationToken);
        Run(0.1f);
        Assert.False(play.IsCompleted);
        if (end == "another play")
            player.Play(0);
        else if (end == "stopped")
            player.Stop();
        else
            player.Owner.SetActive(false);
        Run(0.02f);
        // All three ways to end it early complete the task normally, without cancellation or an
        // exception.
        Assert.True(play.IsCompletedSuccessfully);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_awaits_a_play_that_is_destroyed_gives_it_up(bool isAwareOfIt)
    {
        var player = Player<SimpleTweenSequencePlayer>("door", null, Sequence(new TweenDataFade { Curve = Line(0, 0, 100, 1) }));
        // Leave runs up to its first await here and destroys the player only in a later frame,
        // when the play below has already begun.
        var leaving = Leave();
        // The play is cancelled with either token, so a caller who does not pass the player's own
        // token is not left waiting.
        var play = player.PlayAsync(token: isAwareOfIt ? player.DestroyToken : TestContext.Current.CancellationToken);
        Run(0.1f);
        Assert.True(leaving.IsCompleted && play.IsCanceled);

        async Task Leave()
        {
            await Wait.NextFrame(TestContext.Current.CancellationToken);
            player.Owner.Destroy();
        }
    }

    [Fact]
    public void A_whole_list_plays_in_a_row_whenever_it_appears()
    {
        var fade = Sequence(new TweenDataFade { Curve = Line(0, 0, 0.2f, 1) });
        // The empty entry in the middle is passed over but keeps its index, so the steps report 0
        // and 2.
        var player = Player<SimpleTweenSequencePlayer>("list", null, fade, null!, fade);
        player.OnStepCompleteEvent = index => log.Add($"{index}");
        player.CompletedEvent = () => log.Add("all");
        // The helper has switched this off, so it is set again before the object is hidden and
        // shown, which starts the list.
        player.isPlayOnEnable = true;
        player.Owner.SetActive(false);
        player.Owner.SetActive(true);
        Run(0.5f);
        Assert.Equal(["0", "2", "all"], log);
    }

    [Fact]
    public void A_loop_ends_only_when_it_is_killed()
    {
        var data = Sequence(new TweenDataRotateAxis { TargetAxis = Axis.Z, Curve = Line(0, 0, 0.5f, 90) });
        data.IsLoop = true;
        var player = Player<TweenAnimationPlayer>("wheel", null, data);
        player.Play(new TweenAnimationPlayParameter { onEnd = () => log.Add("end") });
        // A round takes 0.5 seconds, so 2.25 seconds are four rounds and a half, and the wheel
        // stands at half of 90 degrees.
        Run(2.25f);
        Assert.Empty(log);
        Assert.Equal(45, player.Transform.LocalEuler.Z, 3f);
        // Killing the sequence still calls onEnd, which the endless rounds before have not done.
        player.Plays.Sequence!.Kill();
        Run(0.02f);
        Assert.Equal(["end"], log);
    }

    [Fact]
    public void A_list_trigger_spreads_its_players_over_its_time()
    {
        var root = SceneObject.Rect("root");
        var list = SceneObject.Rect("list", root.Transform);
        list.Add<TweenTargetTag>().tagName = "list";
        var groups = Enumerable.Range(0, 3).Select(i => Player<TweenAnimationPlayer>(
            $"{i}", list.Transform,
            Sequence(new TweenDataFade { Curve = Line(0, 0, 1, 1) })).Owner.Get<CanvasGroup>()!).ToArray();
        var player = root.Add<TweenAnimationPlayer>();
        // The three fades of one second start at 0, 0.5 and 1 and so fill the two seconds of the
        // curve. Inverse order lets the last player begin: after one second it is done, the middle
        // one is at half and the first is about to start.
        player.sequenceData = Sequence(new TweenDataPlayerListTrigger { TargetTag = "list", IsInverse = true, Curve = Line(0, 0, 2, 1) });
        player.Init();
        player.Play();
        Run(1);
        Assert.Equal([0f, 0.5f, 1f], groups.Select(group => MathF.Round(group.Alpha, 1)));
        Run(1.05f);
        Assert.All(groups, group => Assert.Equal(1, group.Alpha));
    }

    [Fact]
    public void A_triggered_sequence_fills_the_time_of_its_trigger()
    {
        var root = SceneObject.Rect("root");
        var inner = Player<TweenAnimationPlayer>("inner", root.Transform, Sequence(new TweenDataFade { Curve = Line(0, 0, 0.5f, 1) }));
        inner.Owner.Add<TweenTargetTag>().tagName = "inner";
        var player = root.Add<TweenAnimationPlayer>();
        // The inner fade of 0.5 seconds is stretched to the two seconds of its trigger, so after
        // one second it is at half instead of long finished.
        player.sequenceData = Sequence(new TweenDataPlayerTrigger { TargetTag = "inner", Curve = Line(0, 0, 2, 1) });
        player.Init();
        player.Play();
        Run(1);
        Assert.Equal(0.5f, inner.Owner.Get<CanvasGroup>()!.Alpha, 0.03f);
    }

    [Fact]
    public void A_triggered_loop_runs_on_by_itself_until_its_player_is_stopped()
    {
        var root = SceneObject.Rect("root");
        var blink = Sequence(new TweenDataFade { Curve = Line(0, 0, 0.2f, 1) });
        blink.IsLoop = true;
        var inner = Player<TweenAnimationPlayer>("inner", root.Transform, blink);
        inner.Owner.Add<TweenTargetTag>().tagName = "inner";
        var player = root.Add<TweenAnimationPlayer>();
        // The curve begins at 0.3, so after 0.25 seconds nothing has happened yet. An endless loop
        // cannot be fitted into the trigger's time, so the outer play is over by 0.4 although the
        // curve runs to 1.3.
        player.sequenceData = Sequence(new TweenDataPlayerTrigger { TargetTag = "inner", Curve = Line(0.3f, 0, 1.3f, 1) });
        player.Init();
        player.Play(new TweenAnimationPlayParameter { onEnd = () => log.Add("begun") });
        var group = inner.Owner.Get<CanvasGroup>()!;
        Run(0.25f);
        Assert.Equal((0, 0), (log.Count, group.Alpha));
        Run(0.15f);
        Assert.Equal(["begun"], log);
        Assert.True(IsMoving());
        // The outer play has ended by now, so the loop is stopped at the inner player itself.
        inner.Stop();
        Assert.False(IsMoving());

        // Lets 0.05 seconds pass with each call. That is a quarter of the fade's round, so a
        // running fade cannot be back at the same value.
        bool IsMoving()
        {
            var before = group.Alpha;
            Run(0.05f);
            return group.Alpha != before;
        }
    }

    [Fact]
    public void A_button_answers_press_and_release_and_then_idles()
    {
        static TweenDataSequence To(float scale) => Sequence(new TweenDataScale { Curve = Line(0, 1, 0.1f, scale) });
        var button = SceneObject.Rect("button").Add<Button>();
        button.Owner.Add<UIButtonInteractableGroup>();
        var animation = button.Owner.Add<ButtonAnimation>();
        // The order counts: the first sequence answers the press, the second the release, and the
        // third is played while the button idles.
        animation.Data = [To(0.9f), To(1.1f), To(1.02f)];
        Run(0.2f);
        Assert.Equal(1.02f, Scale());
        animation.OnPointerDown(null!);
        Run(0.2f);
        Assert.Equal(0.9f, Scale());
        animation.OnPointerUp(null!);
        // The time covers both the release and the idling after it, each 0.1 seconds long, so 1.02
        // is seen again and not 1.1.
        Run(0.3f);
        Assert.Equal(1.02f, Scale());
        // A button that cannot be used goes back to its plain size and ignores the press; once it
        // is usable again it idles without any input.
        button.Interactable = false;
        animation.OnPointerDown(null!);
        Run(0.2f);
        Assert.Equal(1f, Scale());
        button.Interactable = true;
        Run(0.2f);
        Assert.Equal(1.02f, Scale());
        button.Owner.SetActive(false);
        // No frame runs between hiding and this check, so the size has to be restored at once.
        Assert.Equal(1f, Scale());

        float Scale() => MathF.Round(button.Transform.LocalScale.X, 3);
    }

    [Fact]
    public void A_transition_of_tweens_begins_hidden_and_reports_its_ends()
    {
        var owner = SceneObject.Rect("panel");
        var template = SceneObject.DraftRect("panel");
        var draft = template.Add<UITransitionTweenAnimation>();
        // Both sequences are set on the draft, so the instance made from it has them from its
        // start and needs no Init from here.
        draft.showAnimation = Sequence(new TweenDataFade { Curve = Line(0, 0, 0.2f, 1) });
        draft.hideAnimation = Sequence(new TweenDataFade { Curve = Line(0, 1, 0.1f, 0) });
        var transition = Template.From(template).Instantiate<UITransitionTweenAnimation>(owner.Transform);
        var group = transition.Get<CanvasGroup>()!;
        // The panel must be invisible before the first frame, or it would flash up on being made.
        Assert.Equal(0, group.Alpha);
        Run(0.03f);
        Assert.Equal(UITransitionState.Hide, transition.CurrentState);
        var show = transition.StartRoutine(transition.ShowAndWait());
        Run(0.1f);
        Assert.Equal(0.5f, group.Alpha, 0.1f);
        // Hiding begins while showing is only half done. The routine that waits for the show has
        // to end within two frames, and the hide, 0.1 seconds long, is still running then.
        var hide = transition.StartRoutine(transition.HideAndWait());
        Run(0.02f);
        Assert.True(show.Done && !hide.Done);
        Run(0.2f);
        Assert.True(hide.Done);
        Assert.Equal(UITransitionState.Hide, transition.CurrentState);
    }
}
