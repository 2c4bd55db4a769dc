using System.Numerics;
using Engine.Input;
using Engine.UI;
using Mewkin2.Net;
using Vorneth;
using Vorneth.CanvasUIExtension;

namespace Game.Tests.Ui;

public class CommonUITests : CommonUIFixture
{
    [Theory]
    [InlineData(UIDialog.Type.OK, "Ok", "YES")]
    [InlineData(UIDialog.Type.OK, "back", "YES")]
    [InlineData(UIDialog.Type.Yes, "Yes", "YES")]
    [InlineData(UIDialog.Type.OKNo, "No", "NO")]
    [InlineData(UIDialog.Type.YesNo, "back", "NO")]
    [InlineData(UIDialog.Type.YesNoNegative, "Negative", "YES")]
    public void A_dialog_tells_its_answer_once(UIDialog.Type type, string answer, string result)
    {
        var told = new List<string>();
        var param = UIDialog.Param.Create(type, "", "?", "yes", type == UIDialog.Type.OKNo ? "ignored" : null);
        (param.OnHide, param.OnClosed) = (r => told.Add($"hide {r}"), r => told.Add($"closed {r}"));
        Common.OpenDialog(param);
        var dialog = Opened();
        Assert.Equal((false, "built-in"), (dialog.m_Title.Owner.Active, dialog.m_NOButtonText.Text));
        if (answer == "back")
            PressBack();
        else
        {
            // A double tap in one and the same frame.
            var buttons = dialog.Owner.FindByName(answer)!.Get<Button>()!;
            buttons.Click.Invoke();
            buttons.Click.Invoke();
        }
        StepUntil(() => Common.Stacker.IsEmpty && !Common.Stacker.IsProcessing);
        Assert.Equal([$"hide {result}", $"closed {result}"], told);
    }

    sealed class RunningGame : IGameSession
    {
        public bool IsIgnoredEscape { get; set; } = true;
        public bool IsGameStart => true;
        public void OnLevelUp() { }
        public void ReloadMissionList() { }
        public void UpdatePresentButton() { }
        public void PlayLotteryTicketTutorial() { }
        public void StartConversation(Conversation conversation, string? userCharaId, bool shouldSendFinish) { }
    }

    [Fact]
    public void A_dialog_without_words_of_its_own_has_the_usual_ones_and_closes_once_it_may()
    {
        var game = new RunningGame();
        ServiceLocator<IGameSession>.Bind(game);
        Common.OpenDialog(UIDialog.Param.Create(UIDialog.Type.YesNo, "", "?"));
        Assert.Equal("built-in", Opened().m_YESButtonText.Text);
        PressBack();
        Assert.False(Common.Stacker.IsProcessing);
        game.IsIgnoredEscape = false;
        PressBack();
        StepUntil(() => Common.Stacker.IsEmpty);
    }

    [Fact]
    public void Content_that_a_dialog_showed_comes_back_to_its_owner()
    {
        var owner = Box(Common.Owner, "owner");
        var content = Box(owner, "content", 30, 40, 500, 300).RectTransform;
        Common.OpenDialog(UIDialog.Param.Create(UIDialog.Type.OK, "", content));
        Assert.Equal(new Vector2(500, 300), Opened().m_BodyRectRoot.Preferred);
        Assert.Equal("Content", content.Parent!.Owner.Name);
        Tap("Ok");
        StepUntil(() => Common.Stacker.IsEmpty);
        Assert.Equal((owner.Transform, Vector3.Zero, false), (content.Parent, content.LocalPosition, content.Owner.ActiveSelf));
    }

    [Fact]
    public void Questions_climb_above_what_covers_the_screen_and_awaited_ones_above_the_shield_too()
    {
        Common.OpenDialog(UIDialog.Param.Create(UIDialog.Type.OK, "", "?"));
        Opened();
        Assert.Equal("Clouds Stacker Front Loading Shield", Order());
        Tap("Ok");
        StepUntil(() => !Common.Stacker.IsProcessing);
        Assert.Equal("Stacker Clouds Front Loading Shield", Order());
        var answer = Common.OpenDialogAsync(UIDialog.Type.OK, "", "?", token: TestContext.Current.CancellationToken);
        Opened();
        Assert.Equal("Clouds Front Loading Shield Stacker", Order());
        Tap("Ok");
        StepUntil(() => answer.IsCompleted && !Common.Stacker.IsProcessing);
        Assert.Equal("Stacker Clouds Front Loading Shield", Order());

        string Order() => string.Join(' ', Common.Transform.Children.Select(child => child.Owner.Name));
    }

    [Fact]
    public void A_dialog_that_is_being_covered_can_not_be_answered()
    {
        var first = Ask();
        var place = Hand.CenterOf(Opened().m_OKButton.Owner);
        var second = Ask();
        new Hand().Tap(place);
        Step(20);
        Assert.Equal((false, false, 2), (first.IsCompleted, second.IsCompleted, Common.Stacker.Count));
        foreach (var answer in new[] { second, first })
        {
            new Hand().Tap(place);
            StepUntil(() => answer.IsCompleted && !Common.Stacker.IsProcessing);
        }

        Task<UIDialog.Result> Ask() => Common.OpenDialogAsync(UIDialog.Type.OK, "", "?", token: TestContext.Current.CancellationToken);
    }

    [Fact]
    public void Many_calls_show_one_indicator_and_keep_touches_off_once()
    {
        Common.OnBeginAPIRequest(isIgnoreError: true, isShield: true);
        Common.OnEndAPIRequest(isIgnoreError: true, isShield: true);
        Assert.Equal("0 False", Look());
        foreach (var isShield in new[] { true, false, true })
            Common.OnBeginAPIRequest(isIgnoreError: false, isShield);
        Assert.Equal("1 True", Look());
        Common.OnEndAPIRequest(isIgnoreError: false, isShield: true);
        Common.OnEndAPIRequest(isIgnoreError: false, isShield: true);
        Assert.Equal("0 True", Look());
        Common.OnEndAPIRequest(isIgnoreError: false, isShield: false);
        Assert.Equal("0 False", Look());

        string Look() => $"{Common.Shield.Owners.Count()} {Common.Loading.textImage.Owner.ActiveSelf}";
    }

    [Theory]
    [InlineData("add 3 sub 15", 0f)]
    [InlineData("add 9 ", 1f)]
    [InlineData("add 9 sub 1 add 9 ", 1f)]
    [InlineData("add 9 sub 6 ", 0f)]
    [InlineData("sub 1 add 9 ", 1f)]
    public void The_indicator_comes_for_long_waits_only_and_does_not_flicker(string steps, float alpha)
    {
        foreach (var (step, frames) in steps.Trim().Split(' ').Chunk(2).Select(s => (s[0], int.Parse(s[1]))))
        {
            if (step == "add")
                Common.Loading.AddShowCount();
            else
                Common.Loading.SubShowCount();
            Step(frames);
        }
        Assert.Equal(alpha, Common.Loading.canvasGroup.Alpha);
    }

    sealed class Page : AppStackableUIBase<AppUIStackerDefaultParam>
    {
        public readonly List<Action?> Escapes = [];
        public override void OnEscape(Action? onComplete) => Escapes.Add(onComplete);
    }

    [Fact]
    public void The_back_key_reaches_the_uppermost_screen_one_press_at_a_time()
    {
        var draft = SceneObject.DraftRect("page");
        draft.Add<Page>();
        Assets.Provide("page", Template.From(draft));
        var stackers = new[] { "below", "above" }.Select(name => Box(Common.Owner, name).Add<GameUIStacker>()).ToArray();
        foreach (var stacker in stackers)
            Common.AddEscapableStacker(stacker);
        stackers[0].Push<Page>("page");
        StepUntil(() => !stackers[0].IsProcessing);
        var page = (Page)stackers[0].Peek!;

        PressBack();
        PressBack();
        Assert.Single(page.Escapes);
        page.Escapes[0]!();
        using (Common.Shield.Keep())
            PressBack();
        Assert.Single(page.Escapes);

        var lesson = new Lesson();
        ServiceLocator<ITutorials>.Bind(lesson);
        PressBack();
        Assert.Single(page.Escapes);
        lesson.IsTutorial = false;
        PressBack();
        Assert.Equal(2, page.Escapes.Count);

        // It goes without ever having answered.
        stackers[0].Pop();
        StepUntil(() => !stackers[0].IsProcessing);
        Common.OpenDialog(UIDialog.Param.Create(UIDialog.Type.OK, "", "?"));
        Opened();
        PressBack();
        StepUntil(() => Common.Stacker.IsEmpty);
    }

    [Fact]
    public void How_much_of_the_island_is_made_stays_in_sight_from_one_download_to_the_next()
    {
        var card = SceneObject.DraftRect("Card");
        var downloading = card.Add<UIDataDownloading>();
        (downloading.canvasGroup, downloading.making) = (card.Add<CanvasGroup>(), Bar(Box(card, "Making")));
        Bar(card);
        downloading = Template.From(card).Instantiate<UIDataDownloading>(Common.Transform);
        var share = downloading.Get<UIDownloadProgress>()!.progressText;

        downloading.AddShowCount();
        downloading.ShowMaking(1, 4);
        StepUntil(() => downloading.canvasGroup.Alpha > 0f);
        downloading.SubShowCount();
        downloading.AddShowCount();
        Assert.Equal("25%", share.Text);

        downloading.SubShowCount();
        StepUntil(() => downloading.canvasGroup.Alpha == 0f);
        downloading.AddShowCount();
        Assert.Equal("0%", share.Text);

        static UIDownloadProgress Bar(SceneObject owner)
        {
            var bar = owner.Add<UIDownloadProgress>();
            (bar.progress, bar.progressText) = (Box(owner, "Gauge").Add<SlicedImageFillHorizon>(), Box(owner, "Text").Add<Label>());
            return bar;
        }
    }
}
