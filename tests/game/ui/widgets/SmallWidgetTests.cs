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
    public void IconsOfAGaugeFillOneAfterTheOther(float value, string fills)
    {
        var root = SceneObject.DraftRect("gauge");
        root.Add<UIMultiIconGauge>().gaugeIconRoot = root;
        for (var i = 0; i < 3; i++)
        {
            var icon = SceneObject.Rect($"icon{i}", root.Transform).Add<UIMultiIconGaugeIcon>();
            (icon.backGround, icon.fillImage) = (SceneObject.Rect("ground", icon.Transform).Add<Image>(), SceneObject.Rect("fill", icon.Transform).Add<Image>());
        }
        var gauge = Template.From(root).Instantiate<UIMultiIconGauge>();
        gauge.Setup(10, 3);
        gauge.UpdateGauge(value);
        Assert.Equal(fills, string.Join(" ", gauge.gaugeIconList.Select(static icon => icon.fillImage.FillAmount)));
    }

    [Fact]
    public void ACellIsFoundByAllOfItsKinds()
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
    public void TheEndOfALongTouchIsNoTapUnlessItToldNothing()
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
}
