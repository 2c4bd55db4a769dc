using Mewkin2.Net;

namespace Game.Tests.Ui;

public class ApiErrorDialogTests : CommonUIFixture
{
    const string Notified = "notified";

    static string Outcome(Task<bool> answer)
        => answer.Exception?.InnerException is NetworkManager.NotifyException ? Notified : answer.Result.ToString();

    [Theory]
    [InlineData(ErrorType.Retryable, "Yes", "ErrorDialogTitle: ConnectionErrorMessage [Retry]", "True")]
    [InlineData(ErrorType.Retryable, "No", "ErrorDialogTitle: ConnectionErrorMessage [Retry]", "False")]
    [InlineData(ErrorType.Default, "Yes", "DefaultDialogTitle: rain [GoToTitle]", "False")]
    [InlineData(ErrorType.Expired, "Yes", "CheckDialogTitle: rain [GoToTitle]", "False")]
    [InlineData(ErrorType.OutdatedFixedData, "Yes", "ErrorDialogTitle: rain [GoToTitle]", "False")]
    [InlineData(ErrorType.Notification, "Ok", "DefaultDialogTitle: rain [built-in]", Notified)]
    public void The_player_answers_while_the_failed_call_still_keeps_the_interface(
        ErrorType type, string button, string words, string outcome)
    {
        Common.OnBeginAPIRequest(isIgnoreError: false, isShield: true);
        var answer = Common.OnAPIError(type, "rain", 1200);
        var dialog = Opened();
        Assert.Equal(words, $"{dialog.m_Title.Text}: {dialog.m_Body.Text} [{dialog.m_YESButtonText.Text}]");
        Tap(button);
        StepUntil(() => answer.IsCompleted);
        Assert.Equal(outcome, Outcome(answer));
        Assert.True(Common.Shield.IsFilled);
        Common.OnEndAPIRequest(isIgnoreError: false, isShield: true);
        StepUntil(() => Common.Stacker.IsEmpty && !Common.Shield.IsFilled);
    }

    [Fact]
    public void A_screen_tells_of_its_own_failures_and_leaves_the_others()
    {
        Common.OwnAPIErrors = static (_, code) => Task.FromResult(code == 5002);
        Assert.Equal(Notified, Outcome(Common.OnAPIError(ErrorType.Notification, "rain", 5002)));
        Assert.True(Common.Stacker.IsEmpty);
        Common.OnAPIError(ErrorType.Notification, "rain", 5003);
        Assert.Equal("rain", Opened().m_Body.Text);
        Tap("Ok");
    }

    [Fact]
    public void Failures_are_told_one_after_the_other()
    {
        var answers = new[] { Common.OnAPIError(ErrorType.Default, "first", 0), Common.OnAPIError(ErrorType.Default, "", 0) };
        Assert.Equal("first", Opened().m_Body.Text);
        Step(10);
        Assert.Equal(1, Common.Stacker.Count);
        Tap("Yes");
        StepUntil(() => answers[0].IsCompleted);
        Assert.Equal("UnreadableAnswer", Opened().m_Body.Text);
        Tap("Yes");
        StepUntil(() => answers[1].IsCompleted);
    }

    [Fact]
    public void What_can_not_be_told_does_not_keep_the_next_one_waiting()
    {
        var failed = Common.OnAPIError(ErrorType.IgnoreError, "", 0);
        Assert.IsType<NotImplementedException>(failed.Exception?.InnerException);
        var answer = Common.OnAPIError(ErrorType.Retryable, null, 0);
        Opened();
        PressBack();
        StepUntil(() => answer.IsCompleted);
        Assert.Equal("False", Outcome(answer));
    }

    [Fact]
    public void An_outdated_game_only_ever_leads_to_the_store()
    {
        var answer = Common.OnAPIError(ErrorType.OutdatedVersion, "new", 0);
        for (var i = 0; i < 2; i++)
        {
            Assert.Equal("GoToStore", Opened().m_YESButtonText.Text);
            Tap("Yes");
        }
        Assert.False(answer.IsCompleted);
    }

    [Fact]
    public void A_refused_name_is_explained_in_the_servers_readable_words()
    {
        var answer = Common.OnAPIError(ErrorType.Notification, "[Code 5] Code] too long", 1116);
        Assert.Equal("too long", Opened<UIUserNameAlertDialog>().direction.Text);
        Tap("Ok");
        StepUntil(() => answer.IsCompleted);
        Assert.Equal(Notified, Outcome(answer));
    }
}
