using Engine.UI;

namespace Game.Tests.Ui;

public class UIShieldTests
{
    readonly World world = new();
    readonly UIShield shield;
    readonly List<(bool, int)> changes = [];

    public UIShieldTests()
    {
        var draft = SceneObject.DraftRect("shield");
        draft.Add<UIShield>().fillImage = SceneObject.Rect("image", draft.Transform).Add<Image>();
        shield = Template.From(draft).Instantiate<UIShield>();
        shield.OnUpdateFaderCount += (isFilled, count) => changes.Add((isFilled, count));
    }

    [Fact]
    public void It_stays_until_the_last_hold_is_gone()
    {
        Assert.False(shield.fillImage.Owner.ActiveSelf);
        var (first, second) = (shield.Keep(), shield.Keep());
        first.Dispose();
        first.Dispose();
        Assert.True(shield.fillImage.Owner.ActiveSelf);
        second.Dispose();
        Assert.False(shield.fillImage.Owner.ActiveSelf);
        Assert.Equal([(true, 1), (true, 2), (false, 1), (false, 0)], changes);
    }

    /// <summary>A child would end the program instead.</summary>
    [Fact]
    public void Who_forgets_to_give_it_back_is_named_and_loses_it()
    {
        var (told, sink) = (new List<string>(), Faults.Sink);
        Faults.Sink = told.Add;
        try
        {
            shield.Keep(member: "looks on").Lasting();
            shield.Keep(member: "forgets");
            PassTime(isAnswering: true);
            Assert.Empty(told);
            PassTime(isAnswering: false);
        }
        finally
        {
            Faults.Sink = sink;
        }
        Assert.Contains("forgets", Assert.Single(told));
        Assert.Equal(["UIShieldTests.looks on"], shield.Owners);

        void PassTime(bool isAnswering)
        {
            for (var i = 0; i < 110; i++)
            {
                world.Step(0.3f);
                shield.EndForgotten(isAnswering);
            }
        }
    }
}
