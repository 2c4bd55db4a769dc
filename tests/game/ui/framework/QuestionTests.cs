namespace Game.Tests.Ui;

public class QuestionTests : CommonUIFixture
{
    sealed class Snack : UIQuestion<AppUIStackerDefaultParam, string>
    {
        public void Choose(string snack) => Answer(snack);
    }

    static Task<string> Ask()
    {
        var top = SceneObject.DraftRect("Snack");
        top.Add<Snack>();
        Assets.Provide("Snack", Template.From(top));
        return CommonUI.I.Stacker.Ask<Snack, string>("Snack", new AppUIStackerDefaultParam());
    }

    [Theory]
    [InlineData("a double tap", "fish")]
    [InlineData("the back key", null)]
    public async Task The_first_answer_counts_and_closes_the_dialog(string way, string? expected)
    {
        var answer = Ask();
        var dialog = Opened<Snack>();
        if (way == "the back key")
            PressBack();
        else
        {
            dialog.Choose("fish");
            dialog.Choose("milk");
        }
        StepUntil(() => answer.IsCompleted && Common.Stacker.IsEmpty && !Common.Stacker.IsProcessing);
        Assert.Equal(expected, await answer);
    }

    [Fact]
    public void Whoever_asked_hears_of_it_when_something_else_closes_the_dialog()
    {
        var answer = Ask();
        Opened<Snack>();
        Common.Stacker.PopAll().Forget();
        StepUntil(() => answer.IsCompleted);
        Assert.True(answer.IsCanceled);
    }
}
