using System.Numerics;
using Engine.Input;
using Engine.UI;

namespace Game.Tests.Ui;

public class SmallWidgetTests
{
    [Flags]
    public enum Column { Name = 1, Price = 2, Both = 3 }

    readonly PlayerData player = new();

    static World World => World.Current;

    [Theory]
    [InlineData(25, "1 1 0.5")]
    [InlineData(10, "1 0 0")]
    [InlineData(-5, "0 0 0")]
    [InlineData(40, "1 1 1")]
    public void Icons_of_a_gauge_fill_one_after_the_other(float value, string fills)
    {
        var root = SceneObject.DraftRect("gauge");
        root.Add<UIMultiIconGauge>().gaugeIconRoot = root;
        for (var i = 0; i < 3; i++)
        {
            var icon = SceneObject.Rect($"icon{i}", root.Transform).Add<UIMultiIconGaugeIcon>();
            (icon.backGround, icon.fillImage) =
                (SceneObject.Rect("ground", icon.Transform).Add<Image>(), SceneObject.Rect("fill", icon.Transform).Add<Image>());
        }
        var gauge = Template.From(root).Instantiate<UIMultiIconGauge>();
        gauge.Setup(10, 3);
        gauge.UpdateGauge(value);
        Assert.Equal(fills, string.Join(" ", gauge.gaugeIconList.Select(static icon => icon.fillImage.FillAmount)));
    }

    [Fact]
    public void A_cell_is_found_by_all_of_its_kinds()
    {
        var table = new UIScrollViewTable.Table<Column>("name");
        table.AddRecord(new UIScrollViewTable.Table<Column>.Record(new(Column.Price, 3), new(Column.Both, "bread")));
        Assert.Equal(3, table.GetValue<int>(0, Column.Price));
        Assert.Equal("bread", table.GetValue<string>(0, Column.Name));
        Assert.Null(table.GetRecord(1));
        Assert.Throws<InvalidCastException>(() => table.GetValue<int>(0, Column.Both));
    }

    /// <summary>A house that was touched for long doesn't count as tapped when the finger leaves it.</summary>
    [Fact]
    public void The_end_of_a_long_touch_is_no_tap_unless_it_told_nothing()
    {
        var root = SceneObject.DraftRect("house");
        var cell = root.Add<UIThumbnailBuildingListItem>();
        cell.buttonHandler = root.Add<ButtonHandler>();
        (cell.buildingIcon, cell.buildingMarkIcon) = (Icon("icon"), Icon("mark"));
        cell.buildingMarkRoot = cell.buildingMarkIcon.Owner;
        cell.uiItemAmount = SceneObject.Rect("amount", root.Transform).Add<UIItemAmount>();
        var copy = Template.From(root).Instantiate<UIThumbnailBuildingListItem>();
        var heard = new List<string>();
        player.Build();
        var house = new Mewkin2.Net.UserFacilityPossession { FacilityId = 1001, PossessionCount = 1 };
        copy.UpdateData(new(house, _ => heard.Add("tap"), onLongPointerDown: _ => heard.Add("long")));
        Touch(seconds: 0.1f);
        Touch(seconds: 0.4f);
        Touch(seconds: 0.1f);
        copy.UpdateData(new(house, _ => heard.Add("taken")));
        Touch(seconds: 0.4f);
        Assert.Equal(["tap", "long", "tap", "taken"], heard);

        UIThumbnailBase Icon(string name)
        {
            var icon = SceneObject.Rect(name, root.Transform).Add<UIThumbnailBase>();
            icon.iconImage = icon.Owner.Add<Image>();
            return icon;
        }

        void Touch(float seconds)
        {
            copy.buttonHandler.OnPointerDown(null!);
            for (var time = 0f; time < seconds; time += 0.05f)
                World.Step(0.05f);
            copy.buttonHandler.OnPointerUp(null!);
            copy.OnClick();
            World.Step(0.05f);
            World.Step(0.05f);
        }
    }

    /// <summary>A finger that was told something and then left, or moves the list, taps nothing; the next one does.</summary>
    [Fact]
    public void A_finger_that_moves_the_list_taps_nobody_and_a_long_touch_spoils_no_later_one()
    {
        Display.Set(1000, 1000);
        var canvas = SceneObject.Rect("canvas").Add<Canvas>();
        canvas.Reference = new Vector2(1000);
        var list = SceneObject.Rect("list", canvas.Transform).Add<ScrollRect>();
        list.Owner.RectTransform.Pin(Vector2.Zero, Vector2.Zero, new Vector2(1000));
        list.Content = SceneObject.Rect("content", list.Transform).RectTransform;
        list.Content.Pin(Vector2.Zero, Vector2.Zero, new Vector2(1000, 3000));
        var cell = SceneObject.Rect("cell", list.Content);
        cell.RectTransform.Pin(Vector2.Zero, Vector2.Zero, new Vector2(1000, 500));
        cell.Add<Image>();
        var heard = new List<string>();
        var button = cell.Add<Button>();
        var press = cell.Add<ButtonLongTap>();
        button.Click.Add(() => heard.Add(press.IsAnswered ? "end" : "click"));
        press.clickedAction += () => heard.Add("tap");
        press.longTappedAction += () =>
        {
            press.IsAnswered = true;
            heard.Add("long");
        };
        Play(new Hand().Tap(cell));
        Play(new Hand().Drag(cell, new Vector2(0, 100)));
        Play(new Hand().Press(cell).Wait(40).Lift());
        Play(new Hand().Press(cell).Wait(40).Move(new Vector2(0, 100)).Lift());
        Play(new Hand().Tap(cell));
        Assert.Equal(["tap", "click", "long", "end", "long", "tap", "click"], heard);

        static void Play(Hand hand)
        {
            while (!hand.Done)
                World.Step(1 / 30f);
            World.Step(1 / 30f);
        }
    }
}
