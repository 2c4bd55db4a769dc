using System.Numerics;
using Engine.UI;
using Game.Tests.Characters;
using Game.Tests.Island;
using Vorneth;

namespace Game.Tests.Hud;

public sealed class BalloonTests : IDisposable
{
    readonly Village village = new();

    /// <summary>Balloons look at the edge of the screen, which is as large as the last test has left it.</summary>
    public BalloonTests() => Display.Set(540, 960);

    public void Dispose() => village.Dispose();

    static UITextBalloon Draft()
    {
        var balloon = SceneObject.DraftRect("balloon").Add<UITextBalloon>();
        balloon.paper = SceneObject.Rect("paper", balloon.Transform).RectTransform;
        balloon.paper.Size = new(200, 100);
        balloon.label = balloon.paper.Owner.Add<Label>();
        return balloon;
    }

    /// <summary>There is no camera here: it stays where it is put.</summary>
    static UITextBalloon Speak(Doll speaker, float x)
    {
        var balloon = (UITextBalloon)GameUI.I.WorldSpaceUI.Open(WorldSpaceUIType.TextBalloon, new UITextBalloon.Data(speaker, "ニャ!", null));
        balloon.Transform.Position = new(x, 200, 0);
        return balloon;
    }

    [Theory]
    [InlineData(120, 370, false, 1, 1)]
    [InlineData(120, 220, false, 0, 1)]
    [InlineData(120, 220, true, 1, 0)]
    [InlineData(20, 370, false, 0, 1)] // its first letters would lie outside
    public void Balloons_show_no_half_words_and_the_newer_one_wins_unless_the_older_answers_the_player(
        float x, float newerX, bool isAnswer, float older, float newer)
    {
        MarkerCanvas.Open((WorldSpaceUIType.TextBalloon, Draft()));
        var (first, second) = (village.Settle(), village.Settle(2, 2));
        if (isAnswer)
        {
            village.Resource.TapActionData = new TapActionData
            {
                DataList = [new() { MainSequence = Village.Act(3), StateType = TapActionData.StateType.Idle }],
            };
            Village.Tap(first);
        }
        var balloons = (Speak(first, x), Speak(second, newerX));
        village.Meadow.Step(0.5f);
        Assert.Equal((isAnswer, older, newer), (first.IsTapState, balloons.Item1.Alpha, balloons.Item2.Alpha));
        // Whoever touches the place of one that can't be seen means the island.
        Assert.Equal((older == 1, newer == 1), (TakesTouches(balloons.Item1), TakesTouches(balloons.Item2)));

        static bool TakesTouches(UITextBalloon balloon) => balloon.Get<CanvasGroup>()!.BlocksTouches;
    }

    [Fact]
    public void Last_words_are_gone_as_soon_as_the_next_ones_are_there()
    {
        MarkerCanvas.Open((WorldSpaceUIType.TextBalloon, Draft()));
        var speaker = village.Settle();
        var last = Speak(speaker, 200);
        village.Meadow.Step(0.5f);
        last.Close();
        village.Meadow.Step(0.05f);
        Assert.InRange(last.Alpha, 0.1f, 0.9f);
        var next = Speak(speaker, 200);
        village.Meadow.Step(0.05f);
        Assert.Equal((0, 1), (last.Alpha, next.Alpha));
    }

    [Theory]
    [InlineData(2, 4, true)]
    [InlineData(4, 4, false)]
    [InlineData(2, 1, false)]
    public void A_remark_waits_while_it_would_cover_somebody_s_face(int x, int z, bool isCovering)
    {
        MarkerCanvas.Open((WorldSpaceUIType.TextBalloon, Draft()));
        LookFromAbove();
        var speaker = village.Settle(2, 2);
        village.Settle(x, z);
        Assert.Equal(isCovering, TextBalloonControl.CoversFace(speaker, "ニャ!"));
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(4, false)]
    public void Nobody_speaks_out_of_the_roof_of_a_house(float z, bool isBehind)
    {
        LookFromAbove();
        ServiceLocator<IFacilityManager>.Bind(new FieldFacilities
        {
            Houses = [village.Meadow.Build(new Vector3(2, 0, z), new Vector3(1, 2, 1))],
        });
        Assert.Equal(isBehind, TextBalloonControl.IsBehindHouse(village.Settle(2, 2)));
    }

    static void LookFromAbove()
    {
        var eye = Lookout.AddCamera(new()).Control.CachedTransform;
        eye.Position = new Vector3(2, 4, -6);
        eye.LookAt(new Vector3(2, 0, 2));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_says_something_meanwhile_can_still_be_tapped_to_talk(bool isTouched)
    {
        var draft = SceneObject.DraftRect("chat").Add<UIChatIcon>();
        draft.paper = SceneObject.Rect("paper", draft.Transform).RectTransform;
        draft.button = draft.paper.Owner.Add<Button>();
        MarkerCanvas.Open((WorldSpaceUIType.TextBalloon, Draft()), (WorldSpaceUIType.ChatIcon, draft));
        var speaker = village.Settle();
        var call = (UIChatIcon)GameUI.I.WorldSpaceUI.Open(WorldSpaceUIType.ChatIcon, new UIChatIcon.Param(speaker, -1));
        call.Transform.Position = new(200, 200, 0);
        village.Meadow.Step(0.5f);
        Assert.Equal((true, 1), (call.IsVisible, call.Alpha));
        if (isTouched)
            call.button!.OnPointerDown(new PointerEvent(1, new(200, 200)));
        Speak(speaker, 200);
        village.Meadow.Step(0.1f);
        Assert.Equal((isTouched, isTouched), (call.IsVisible, call.Get<CanvasGroup>()!.BlocksTouches));
    }

    /// <summary>Waits at a house.</summary>
    sealed class Gift : WorldSpaceUIBase
    {
        public override bool GivesWay => true;
        public override Rect Room => new(100, 150, 200, 200);
    }

    [Theory]
    [InlineData(200, false, 0)]
    [InlineData(200, true, 1)]
    [InlineData(400, false, 1)]
    public void Words_under_a_gift_are_left_out_unless_they_answer_the_player(float x, bool isAnswer, float alpha)
    {
        MarkerCanvas.Open(
            (WorldSpaceUIType.TextBalloon, Draft()),
            (WorldSpaceUIType.MissionCompleteIconForObject, SceneObject.DraftRect("gift").Add<Gift>()));
        GameUI.I.WorldSpaceUI.Open(WorldSpaceUIType.MissionCompleteIconForObject, null);
        var speaker = village.Settle();
        if (isAnswer)
        {
            village.Resource.TapActionData = new TapActionData
            {
                DataList = [new() { MainSequence = Village.Act(3), StateType = TapActionData.StateType.Idle }],
            };
            Village.Tap(speaker);
        }
        var balloon = Speak(speaker, x);
        village.Meadow.Step(0.5f);
        Assert.Equal(alpha, balloon.Alpha);
    }

    /// <summary>
    /// Balloons are lent out for as long as the game runs: one that still knew
    /// somebody would keep a whole island in memory.
    /// </summary>
    [Fact]
    public void A_balloon_that_has_gone_back_knows_nobody()
    {
        var draft = SceneObject.DraftRect("reward").Add<UIMissionCompleteIcon>();
        draft.rootRect = draft.Owner.RectTransform;
        MarkerCanvas.Open((WorldSpaceUIType.MissionComplete, draft));
        var somebody = village.Settle();
        var balloon = (UIMissionCompleteIcon)GameUI.I.WorldSpaceUI.Open(
            WorldSpaceUIType.MissionComplete, new UIMissionCompleteIcon.Param(somebody, null));
        Assert.Same(somebody, balloon.Target);
        balloon.Close(isImmediate: true);
        Assert.Null(balloon.Target);
    }
}
