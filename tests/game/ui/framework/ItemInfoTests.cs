using System.Numerics;
using Engine.Rendering;
using Engine.UI;
using Game.Tests.Data;
using Mewkin2.Net;
using UI.TweenAnimation;

namespace Game.Tests.Ui;

public sealed class ItemInfoTests : IDisposable
{
    readonly GameData game = new();
    readonly UIItemInfoAttach icon;

    static FrontUIManager Front => GameUI.I.FrontUI;

    public ItemInfoTests()
    {
        game.Manager.Item.Save([
            new Item { ItemId = 1, AssetPrefixId = 10100002, Name = "bread" },
            new Item { ItemId = 2, AssetPrefixId = 123, Name = "secret" },
        ]);
        game.Manager.Deco.Save([new Deco { DecoId = 1, AssetPrefixId = 12, Name = "bench" }]);
        game.Manager.Facility.Save([new Facility { FacilityId = 1, AssetPrefixId = 31, Name = "bakery" }]);
        game.Manager.CharaModel.Save([new CharaModel { CharaModelId = 1, AssetPrefixId = 2001, Name = "sailor" }]);
        game.Manager.UserItem.Save([new UserItem { ItemId = 1, Amount = 5 }]);

        var draft = SceneObject.DraftRect("game");
        var ui = draft.Add<GameUI>();
        ui.m_Stacker = Box(draft, "stacker").Add<GameUIStacker>();
        ui.m_FrontUI = Box(draft, "front").Add<FrontUIManager>();
        (ui.FrontUI.rentRootTrans, ui.FrontUI.poolRootTrans) = (Box(draft, "open").RectTransform, Box(draft, "pool").RectTransform);
        ui.FrontUI.uiDatas =
        [
            new() { Type = FrontUIType.ItemInfo, Template = MakeInfo() },
            new() { Type = FrontUIType.HintWindow, Template = MakeHint() },
        ];
        Template.From(draft).Instantiate();

        var thing = SceneObject.Rect("icon", GameUI.I.Transform);
        thing.Add<Image>().Sprite = new Sprite(Texture.White);
        icon = thing.Add<UIItemInfoAttach>();
        Step();
    }

    public void Dispose() => game.Dispose();

    void Step(int frames = 1)
    {
        for (var i = 0; i < frames; i++)
            game.World.Step(1 / 30f);
    }

    static SceneObject Box(SceneObject parent, string name) => SceneObject.Rect(name, parent.Transform);

    static Template MakeInfo()
    {
        var info = SceneObject.DraftRect("info").Add<UIItemInfo>();
        (info.normal, info.amount, info.time) = (Form("normal"), Form("amount"), Form("time"));
        return Template.From(info.Owner);

        UIItemInfo.Form Form(string name)
        {
            var root = Box(info.Owner, name);
            return new UIItemInfo.Form { root = root, bg = root.Add<Image>(), nameText = Box(root, "name").Add<Label>() };
        }
    }

    static Template MakeHint()
    {
        var hint = SceneObject.DraftRect("hint").Add<UIHintWindow>();
        (hint.text, hint.bg) = (Box(hint.Owner, "text").Add<Label>(), Box(hint.Owner, "bg").Add<Image>());
        hint.transition = hint.Owner.Add<SimpleTweenSequencePlayer>();
        hint.transition.list = [new TweenDataSequence { Tweens = [new TweenDataFade { Curve = Curve.Linear(0, 0, 9, 1) }] }];
        return Template.From(hint.Owner);
    }

    string? Touch(string sprite)
    {
        icon.Get<Image>()!.Sprite!.Name = sprite;
        icon.OnClick();
        return (Front.GetRented(FrontUIType.ItemInfo).SingleOrDefault() as UIItemInfo)?.Param!.Name;
    }

    [Theory]
    [InlineData("icn_itm_10100002", "bread")]
    [InlineData("icn_itm_00000123", "secret")]
    [InlineData("icn_dec_000012", "bench")]
    [InlineData("icn_fct_003102", "bakery")]
    [InlineData("icn_chr_10002001", "sailor")]
    [InlineData("icn_itm_99", null)]
    [InlineData("icn_itm_bg_ticket", null)]
    [InlineData("ui_leaf", null)]
    public void An_icon_tells_its_name_by_that_of_its_picture(string sprite, string? name) => Assert.Equal(name, Touch(sprite));

    [Fact]
    public void The_next_touch_closes_the_balloon_and_the_icon_takes_it_along()
    {
        Touch("icn_itm_10100002");
        Front.OnTapScreenEnd(default);
        Step(2);
        Assert.Equal("bread", Touch("icn_itm_10100002"));
        Front.OnTapScreenEnd(default);
        Step(2);
        Assert.False(Front.IsRented(FrontUIType.ItemInfo));

        Touch("icn_itm_10100002");
        icon.Owner.Destroy();
        Step(3);
        Assert.False(Front.IsRented(FrontUIType.ItemInfo));
    }

    [Fact]
    public void A_balloon_that_went_before_its_icon_when_the_game_ended_leaves_nothing_in_the_log()
    {
        using var log = new Hearing();
        Touch("icn_itm_10100002");
        Front.GetRented(FrontUIType.ItemInfo).Single().Owner.DestroyNow();
        icon.Owner.DestroyNow();
        Assert.Empty(log);
    }

    [Fact]
    public void A_hint_takes_the_place_of_the_last_one()
    {
        foreach (var text in (string[])["first", "second"])
        {
            Front.Open(FrontUIType.HintWindow, new UIHintWindow.HintParam(text, default));
            Step(3);
        }
        Assert.Equal("second", ((UIHintWindow)Assert.Single(Front.GetRented(FrontUIType.HintWindow))).Param!.Text);
    }

    [Fact]
    public void A_balloon_that_still_grows_finds_room_for_its_full_size()
    {
        icon.Transform.Position = new Vector3(10, 500, 0);
        Touch("icn_itm_10100002");
        var balloon = (UIItemInfo)Front.GetRented(FrontUIType.ItemInfo).Single();
        balloon.normal.root.Transform.LocalScale = new Vector3(0.1f);
        Step(2);
        var box = balloon.normal.bg.Rect;
        Assert.Equal(box.Size.X / 2, balloon.Transform.Position.X + box.LocalPosition.X, 1f);
    }

    [Fact]
    public void What_was_never_obtained_stays_a_secret()
    {
        icon.ChangeNeedUnknown(true);
        Assert.Null(Touch("icn_itm_00000123"));
        Touch("icn_itm_00000123");
        Assert.Single(Front.GetRented(FrontUIType.HintWindow));
        Assert.Equal("bread", Touch("icn_itm_10100002"));
        icon.Owner.Destroy();
        Step(4);
        Assert.False(Front.IsRented(FrontUIType.HintWindow));
    }
}
