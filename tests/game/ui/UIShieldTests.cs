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
        draft.Find<Image>(inactive: true)!.Color = new Color(0, 0, 0, 0.5f);
        shield = Template.From(draft).Instantiate<UIShield>();
        shield.OnUpdateFaderCount += (isFilled, count) => changes.Add((isFilled, count));
    }

    (bool Active, float Alpha) Look => (shield.fillImage.Owner.ActiveSelf, shield.fillImage.Color.A);

    [Fact]
    public void It_stays_until_the_last_fill_is_gone_and_dims_while_one_asks_for_it()
    {
        Assert.Equal((false, 0.5f), Look);
        shield.AddFill();
        Assert.Equal((true, 0f), Look);
        shield.AddFill(isFade: true);
        Assert.Equal((true, 0.5f), Look);
        shield.SubFill();
        Assert.Equal((true, 0f), Look);
        shield.SubFill();
        shield.SubFill();
        Assert.Equal((false, 0f), Look);
        Assert.Equal([(true, 1), (true, 2), (false, 1), (false, 0)], changes);
    }

    [Fact]
    public void Nobody_takes_away_what_another_holds()
    {
        var hold = shield.Keep();
        shield.AddFill();
        shield.SubFill();
        shield.SubFill();
        Assert.Equal(["UIShieldTests.Nobody_takes_away_what_another_holds"], shield.Owners);
        hold.Dispose();
        hold.Dispose();
        Assert.False(shield.IsFilled);
    }

    /// <summary>A child would end the program instead.</summary>
    [Fact]
    public void Who_forgets_to_give_it_back_is_named_and_loses_it()
    {
        using var told = new Hearing();
        shield.Keep(member: "looks on").Lasting();
        shield.Keep(member: "forgets");
        PassTime(isAnswering: true);
        Assert.Empty(told);
        PassTime(isAnswering: false);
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
