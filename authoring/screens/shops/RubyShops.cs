using System.Numerics;
using Engine;
using Engine.Text;
using Engine.UI;
using Mewkin2;
using Vorneth.CanvasUIExtension;

namespace Authoring.Screens;

/// <summary>What star rubies buy, and where they come from.</summary>
sealed class RubyShops : IContent
{
    const int MostContents = 4;

    public void Declare(ContentList list)
    {
        list.Screen<RubyItemShop>(RubyItemShop.AssetPath, MakePackages);
        list.Screen<UIRubyShopTop>(UIRubyShopTop.AssetPath, MakeRubies);
    }

    static void MakePackages(SceneObject top, RubyItemShop shop)
    {
        top.Box("Behind", Place.Fill()).Add<TouchArea>();
        shop.window = top.Frame(Style.LargeFrame, "");
        var panel = shop.window.Owner;
        shop.transition = panel.PopTransition();
        shop.rubyAmountText = panel.CurrencyPill("Rubies", Place.At(1, 1, -60, -108, 280, 84), "ruby", "0");
        panel.IconButton("More", Place.At(1, 1, -352, -94, 112, 108), Style.Calm, Icons.Get("plus")).Calls(shop.OnClickAddRuby);
        shop.tabRoot = panel.Tabs("Kinds", Place.Top(216, 104, 40), "", "", "");
        var well = panel.Surface("Well", Place.Fill(28, 40, 28, 316), "well").Owner;
        shop.scrollView = well.List("Packages", Place.Fill(8, 8, 8, 8), spacing: 24, margin: 20);
        shop.cellTemplate = MakePackage(well);
        shop.emptyObj = well.EmptyNote("Empty", Place.Fill(), "いまは なにも ありません", "また あした 見に きてください。");
    }

    static SceneObject MakePackage(SceneObject holder)
    {
        var card = holder.Box("Package", Place.Center(0, 0, 860, 344));
        card.Surface("Card", Place.Fill(-8, -8, -8, -8), "card").TouchTarget = false;
        var cell = card.Add<RIS_Cell>();
        cell.titleText = card.Text("Name", Place.Top(18, 56, 32), "", Style.Body with { Size = 40, Weight = FontWeight.ExtraBold });
        cell.infoText = card.Text("Words", Place.Top(76, 44, 32), "", Style.Small, Style.Faint);
        cell.contents = [.. Enumerable.Range(0, MostContents).Select(i => card.Reward($"Content{i}", Place.At(0, 0, 28 + i * 138, 44, 126, 126)))];
        cell.contentsAmounts = [.. Enumerable.Range(0, MostContents).Select(i => card.Text($"Number{i}", Place.At(0, 0, 28 + i * 138, 38, 130, 46), "", (Style.Number with { Size = 34 }).Outlined(Color.White)))];
        cell.remainingPurchasesText = card.Text("Left", Place.At(1, 0, -28, 152, 260, 40), "", Style.Small.Centered(), Style.Mark);
        cell.remainingTime = card.RemainingTime("Time", Place.At(1, 1, -28, -20, 250, 52));
        cell.buyButton = card.Button("Buy", Place.At(1, 0, -24, 30, 236, 112), Style.Go, "", Icons.Get("ruby")).Calls(cell.OnClick);
        cell.priceText = cell.buyButton.Owner.FindByName("Text")!.Get<Label>()!;
        card.SetActive(false);
        return card;
    }

    static void MakeRubies(SceneObject top, UIRubyShopTop shop)
    {
        top.Box("Behind", Place.Fill()).Add<TouchArea>();
        shop.window = top.Frame(new Vector2(Style.MediumFrame.X, 1040), "");
        var panel = shop.window.Owner;
        shop.transitionPopup = panel.PopTransition();
        shop.textRubyAmount = panel.CurrencyPill("Rubies", Place.At(0.5f, 1, 0, -112, 300, 88), "ruby", "0");
        shop.scrollView = panel.GridList("Products", Place.Fill(40, 48, 40, 232), columns: 3, left: 8);
        shop.cellTemplate = MakeProduct(panel);
        shop.waysRoot = panel.Box("Ways", Place.Fill(56, 48, 56, 232));
        shop.waysRoot.Text("Words", Place.Top(0, 110), "スタールビーは、島の くらしの\nなかで 見つかります。", Style.Body.Centered() with { Size = 40 });
        foreach (var (i, (icon, words)) in new[] { ("star", "レベルが 上がると もらえます"), ("wish", "ミッションを かなえると もらえます"), ("present", "プレゼントにも 入っています") }.Index())
        {
            var line = shop.waysRoot.Box($"Way{i}", Place.Top(146 + i * 116, 100, 20));
            line.Picture("Icon", Place.At(0, 0.5f, 0, 0, 92, 92), Icons.Get(icon));
            line.Text("Words", Place.Fill(116, 0, 0, 0), words, Style.Body);
        }
        shop.waysRoot.Button("Missions", Place.At(0.5f, 0, 0, 8, 520, 120), Style.Go, "ミッションを 見る", Icons.Get("wish")).Calls(shop.OnClickMission);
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
