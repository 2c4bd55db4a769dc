using Engine.Text;
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using UI.TweenAnimation;

namespace Authoring.Screens;

/// <summary>What star rubies buy, and where they come from.</summary>
sealed class RubyShops : IContent
{
    const int MostContents = 4;

    public void Declare(ContentList list)
    {
        list.Screen<RubyItemShop>(RubyItemShop.AssetPath, MakePackages);
        list.Screen<RIS_PaidConfirmDialog>(RIS_PaidConfirmDialog.AssetPath, static (top, dialog) => RubyQuestion.Make(top, dialog, panel =>
        {
            var row = panel.Line("Contents", 150).Add<HorizontalLayout>();
            (row.Align, row.Spacing) = (new Vector2(0.5f), 8);
            dialog.packIconImage = row.Owner.ThingIcon<UIThumbnailBase>("Picture", Place.Center(0, 0, 150, 150));
            dialog.packContents = MakeContents(row.Owner, default);
        }));
        list.Screen<UIRubyShopTop>(UIRubyShopTop.AssetPath, MakeRubies);
    }

    static void MakePackages(SceneObject top, RubyItemShop shop)
    {
        (shop.window, shop.transition) = top.Dialog(Style.LargeFrame, "");
        var panel = shop.window.Owner;
        shop.rubyAmountText = panel.CurrencyPill("Rubies", Place.At(1, 1, -172, -108, 280, 84), "ruby", "0");
        panel.IconButton("More", Place.At(1, 1, -52, -94, 112, 108), Style.Go, Icons.Get("plus")).Calls(shop.OnClickAddRuby);
        shop.tabRoot = panel.Tabs("Kinds", Place.Top(216, 104, 40), "", "", "", "");
        foreach (var text in shop.tabRoot.tabs.SelectMany(static tab => tab.texts))
            text.Style = text.Style with { Size = 32, Wrap = false };
        shop.passActivatableBadge = shop.tabRoot.tabs[^1].Owner.NewMark();
        var well = panel.Surface("Well", Place.Fill(28, 40, 28, 316), "well").Owner;
        well.Marked(MarkerName.RubyItemShop_ScrollView);
        shop.views =
        [
            MakeView<RIS_ValuePackView>(well, MakePackage<RIS_ValuePackCell>),
            MakeView<RIS_PuzzleSkillView>(well, MakePackage<RIS_PuzzleSkillCell>),
            MakeView<RIS_TokenView>(well, MakePackage<RIS_TokenCell>), MakeView<RIS_SubscriptionView>(well, MakePass),
        ];
    }

    static T MakeView<T>(SceneObject well, Func<SceneObject, SceneObject> makeCell) where T : RIS_ViewBase, new()
    {
        var owner = well.Box(typeof(T).Name, Place.Fill());
        var view = owner.Add<T>();
        view.scrollView = owner.List("List", Place.Fill(8, 8, 8, 8), spacing: 24, margin: 20);
        view.cellTemplate = makeCell(owner);
        view.EmptyObj = owner.EmptyNote("Empty", Place.Fill(), "いまは なにも ありません", "また あした 見に きてください。");
        return view;
    }

    static SceneObject MakePackage<T>(SceneObject holder) where T : RIS_PackCell, new()
    {
        var card = holder.Box("Package", Place.Center(0, 0, 860, 380));
        card.Surface("Card", Place.Fill(-8, -8, -8, -8), "card").TouchTarget = false;
        var cell = card.Add<T>();
        cell.icon = card.ThingIcon<UIThumbnailBase>("Picture", Place.At(0, 1, 20, -14, 160, 160));
        cell.titleText = card.Text("Name", Place.Fill(196, 300, 148, 18), "", Style.Body with { Size = 40, Weight = FontWeight.ExtraBold });
        cell.infoText = card.Text("Words", Place.Fill(196, 210, 148, 84), "", Style.Small, Style.Faint);
        AddInfo(card, cell);
        cell.contentsAmounts = MakeContents(card, new Vector2(28, 38));
        cell.remainingPurchasesText = card.Text("Left", Place.At(1, 0, -28, 152, 260, 40), "", Style.Small.Centered(), Style.Mark);
        cell.remainingTimeText = card.RemainingTime("Time", Place.At(1, 0, -24, 150, 236, 48));
        cell.purchasesBtn = card.Button("Buy", Place.At(1, 0, -24, 30, 236, 112), Style.Go, "", Icons.Get("ruby")).Calls(cell.OnClick);
        cell.priceText = cell.purchasesBtn.Owner.FindByName("Text")!.Get<Label>()!;
        card.SetActive(false);
        return card;
    }

    static void AddInfo(SceneObject card, RIS_CellBase cell)
        => cell.infoButton = card.IconButton("Info", Place.At(1, 1, -20, -18, 112, 104), Style.Calm, Icons.Get("info"))
            .Calls(cell.OnClickInfo);

    static RIS_ContentsAmount[] MakeContents(SceneObject holder, Vector2 corner) => [.. Enumerable.Range(0, MostContents).Select(i =>
    {
        var place = holder.Box($"Content{i}", Place.At(0, 0, corner.X + i * 138, corner.Y, 130, 132));
        var content = place.Add<RIS_ContentsAmount>();
        content.icon = place.Reward("Icon", Place.At(0, 0, 0, 6, 126, 126));
        content.icon.TellsItsName();
        content.amountText = place.Text(
            "Number", Place.At(0, 0, 0, 0, 130, 46), "", (Style.Number with { Size = 34 }).Outlined(Color.White));
        return content;
    })];

    static SceneObject MakePass(SceneObject holder)
    {
        var card = holder.Box("Pass", Place.Center(0, 0, 860, 400));
        card.Surface("Card", Place.Fill(-8, -8, -8, -8), "card").TouchTarget = false;
        var cell = card.Add<RIS_SubscriptionCell>();
        cell.icons = [.. new (string Icon, SubscriptionPassType Pass)[]
        {
            ("pass-token", SubscriptionPassType.TokenAmountUp),
            ("pass-login", SubscriptionPassType.LoginBonus),
        }
            .Select(kind => new UIGameTopMenu.SubscriptionIconSetting
            {
                root = card.Picture(kind.Icon, Place.At(0, 1, 28, -28, 190, 190), Icons.Get(kind.Icon)).Owner,
                PassType = kind.Pass,
            })];
        cell.titleText = card.Text("Name", Place.Fill(246, 316, 148, 24), "", Style.Body with { Size = 40, Weight = FontWeight.ExtraBold });
        cell.infoText = card.Text("Words", Place.Fill(246, 196, 148, 88), "", Style.Small with { Size = 32 });
        AddInfo(card, cell);
        cell.cautionText = card.Text("Caution", Place.Bottom(148, 44, 32), "", Style.Small, Style.Faint);
        cell.purchasesBtn = card.Button("Buy", Place.At(1, 0, -24, 24, 330, 112), Style.Go, "", Icons.Get("ruby")).Calls(cell.OnClick);
        cell.priceText = cell.purchasesBtn.Owner.FindByName("Text")!.Get<Label>()!;
        cell.useButtonObj = card.Button("Use", Place.At(1, 0, -24, 24, 330, 112), Style.Calm, "つかう", Icons.Get("check"))
            .Calls(cell.OnClick).Owner;
        cell.purchasedRemainingTimeText = card.Plate("InUse", Place.At(1, 0, -24, 44, 420, 72), "", Style.Leaf);
        cell.purchasedRemainingTimeObj = cell.purchasedRemainingTimeText.Transform.Parent!.Owner;
        cell.discountRoot = card.Box("Discount", Place.At(0, 0, 32, 40, 440, 72));
        cell.discountLabelTxt = cell.discountRoot.Plate("Label", Place.At(0, 0.5f, 0, 0, 250, 60), "", Style.Mark);
        cell.discountBeforeCostsTxt = cell.discountRoot.Text(
            "Before", Place.At(0, 0.5f, 270, 0, 150, 60), "", Style.Number with { Size = 34 }, Style.Faint);
        cell.discountRoot.Picture("Struck", Place.At(0, 0.5f, 340, 0, 84, 6), null, Style.Mark);
        var hint = card.Surface("Hint", Place.Center(0, 0, 760, 110), "balloon").Owner;
        cell.hintText = hint.Text("Text", Place.Fill(32, 12, 32, 12), "", Style.Small.Centered());
        cell.hintTweenPlayer = hint.Add<SimpleTweenSequencePlayer>();
        (cell.hintTweenPlayer.list, cell.hintTweenPlayer.isPlayOnEnable) = ([Moves.Hint(2.2f)], false);
        card.SetActive(false);
        return card;
    }

    static void MakeRubies(SceneObject top, UIRubyShopTop shop)
    {
        top.Box("Behind", Place.Fill()).Add<TouchArea>();
        shop.window = top.Frame(new Vector2(Style.MediumFrame.X, 1180), "");
        var panel = shop.window.Owner;
        shop.transitionPopup = panel.PopTransition();
        shop.textRubyAmount = panel.CurrencyPill("Rubies", Place.At(0.5f, 1, 0, -112, 300, 88), "ruby", "0");
        panel.IconButton("Terms", Place.At(1, 1, -48, -104, 112, 104), Style.Calm, Icons.Get("info")).Calls(shop.OnClickTerms);
        shop.scrollView = panel.GridList("Products", Place.Fill(40, 48, 40, 232), columns: 3, left: 8);
        shop.cellTemplate = MakeProduct(panel);
        shop.waysRoot = panel.Box("Ways", Place.Fill(56, 48, 56, 232));
        shop.waysRoot.Text("Words", Place.Top(0, 110), "スタールビーは、島の くらしの\nなかで みつかります。", Style.Body.Centered() with { Size = 40 });
        foreach (var (i, (icon, words)) in new[]
        {
            ("star", "レベルが あがると もらえます"),
            ("wish", "おねがいを かなえると もらえます"),
            ("present", "プレゼントにも 入っています"),
        }.Index())
        {
            var line = shop.waysRoot.Box($"Way{i}", Place.Top(146 + i * 116, 100, 20));
            line.Picture("Icon", Place.At(0, 0.5f, 0, 0, 92, 92), Icons.Get(icon));
            line.Text("Words", Place.Fill(116, 0, 0, 0), words, Style.Body);
        }
        shop.waysRoot.Button("Packages", Place.At(0.5f, 0, 0, 148, 520, 120), Style.Calm, "もらえるものを 見る", Icons.Get("present"))
            .Calls(shop.OnClickPackages);
        shop.waysRoot.Button(
            "Missions", Place.At(0.5f, 0, 0, 8, 520, 120), Style.Go, TextIdMissionUI.HintButtonText_Mission.Word(),
            Icons.Get("wish")).Calls(shop.OnClickMission);
    }

    static SceneObject MakeProduct(SceneObject holder)
    {
        var card = holder.Box("Product", Place.Center(0, 0, 256, 340));
        card.Surface("Card", Place.Fill(-8, -8, -8, -8), "card");
        var cell = card.Add<UIRubyShopTopCell>();
        cell.textProductName = card.Text("Name", Place.Top(14, 44, 12), "", Style.Small.Centered());
        card.Picture("Ruby", Place.Center(0, 24, 140, 140), Icons.Get("ruby"));
        cell.textCount = card.Text("Count", Place.Bottom(74, 50, 12), "", (Style.Number with { Size = 38 }).Centered());
        cell.textPrice = card.Plate("Price", Place.Bottom(14, 54, 24), "", Style.Go.Top);
        card.Add<TouchArea>();
        card.Add<Button>().Heard().Calls(cell.OnClick);
        card.SetActive(false);
        return card;
    }
}
