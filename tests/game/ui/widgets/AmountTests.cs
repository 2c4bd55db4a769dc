using Engine.UI;

namespace Game.Tests.Ui;

public class AmountTests
{
    static readonly Color Plain = new(0.2f, 0.3f, 0.4f);
    readonly World world = new();

    UIItemAmount Make(bool hasComma = false, bool hasCap = false)
    {
        var label = SceneObject.Rect("amount").Add<Label>();
        label.Color = Plain;
        var amount = label.Owner.Add<UIItemAmount>();
        (amount.amountText, amount.isUseComma, amount.hasCountCap) = (label, hasComma, hasCap);
        return amount;
    }

    [Theory]
    [InlineData(1200, 0, false, true, "999+", false)]
    [InlineData(1200, 0, true, false, "1,200", false)]
    [InlineData(5, 10, false, false, "5", true)]
    [InlineData(10, 10, false, false, "10", false)]
    [InlineData(0, 0, false, false, "0", true)]
    public void An_amount_warns_when_it_is_not_enough_or_nothing(
        int held, int needed, bool hasComma, bool hasCap, string text, bool isWarning)
    {
        var amount = Make(hasComma, hasCap);
        amount.UpdateData(held, needed, 0);
        Assert.Equal(text, amount.amountText!.Text);
        Assert.Equal(isWarning ? amount.amountTextAlertColor : Plain, amount.amountText.Color);
    }

    [Fact]
    public void A_count_that_is_overtaken_goes_on_from_its_target_and_ends_exactly()
    {
        var amount = Make();
        amount.UpdateData(100, 0, 1);
        world.Step(0.1f);
        amount.UpdateData(int.MaxValue, 0, 1);
        world.Step(0.02f);
        world.Step(0.02f);
        Assert.True(int.Parse(amount.amountText!.Text) >= 100);
        for (var i = 0; i < 60; i++)
            world.Step(0.02f);
        Assert.Equal($"{int.MaxValue}", amount.amountText.Text);
    }

    [Fact]
    public void A_number_goes_on_while_its_button_is_held_and_stops_when_it_is_let_go()
    {
        var quantity = SceneObject.Rect("quantity").Add<UIQuantity>();
        quantity.countText = SceneObject.Rect("count").Add<Label>();
        quantity.minusButton = SceneObject.Rect("minus").Add<Button>();
        quantity.plusButton = SceneObject.Rect("plus").Add<Button>();
        quantity.plusButton.Click.Add(quantity.Plus);
        quantity.Setup(new UIQuantity.Param { MaxCount = 60 });
        int Hold(float seconds)
        {
            var finger = new PointerEvent(1, default);
            quantity.plusButton.OnPointerDown(finger);
            for (var time = 0f; time < seconds; time += 0.05f)
                world.Step(0.05f);
            quantity.plusButton.OnPointerUp(finger);
            quantity.plusButton.OnPointerClick(finger);
            world.Step(0.05f);
            return quantity.Count;
        }

        Assert.Equal(2, Hold(0.1f));
        Assert.InRange(Hold(1), 7, 10);
        Assert.Equal(60, Hold(5));
    }
}
