using Engine.Text;
using Engine.UI;
using Multilingual;
using UI.TweenAnimation;

namespace Authoring.Screens;

/// <summary>The Mewkin stands in its room above; below is the wardrobe, or all the coats there are.</summary>
sealed class DressingScreen : IContent
{
    const string ClothesCell = "UI/WorkerDetail/MewkinDetail/MewkinDetailClothesCell",
        SkinCell = "UI/WorkerDetail/MewkinDetail/MewkinDetailSkinCell";
    const float Width = 1040, Height = 940;

    public void Declare(ContentList list)
    {
        list.Screen<UIMewkinDetail>(UIMewkinDetail.AssetPath, Make);
        list.BuiltIn(ClothesCell, static () => Template.From(WardrobeParts.MakeCell()));
        list.BuiltIn(SkinCell, static () => Template.From(MakeSkin()));
    }

    static void Make(SceneObject top, UIMewkinDetail screen)
    {
        screen.transition = MewkinLists.Arrive(top);
        MakeClothes(Page(top, "Clothes", screen, out screen.mewkinDetailClothes), screen.mewkinDetailClothes);
        MakeSkins(Page(top, "Skin", screen, out screen.mewkinDetailSkin), screen.mewkinDetailSkin);
        screen.headerFooter = DeliveryScreens.AddHeader(top, MarkerName.MewkinDetail_Clothes_Back);
        top.IconButton("Profile", Place.At(0, 1, Style.Margin, -196, 124, 120), Style.Calm, Icons.Get("info")).Calls(screen.OnClickProfile);
    }

    /// <summary>A drag anywhere above the panel turns the Mewkin.</summary>
    /// <returns>The panel.</returns>
    static SceneObject Page<T>(SceneObject top, string name, UIMewkinDetail screen, out T page) where T : UIMewkinDetailPage, new()
    {
        var owner = top.Box(name, Place.Fill());
        owner.Add<TouchArea>();
        page = owner.Add<T>();
        page.screen = screen;
        var life = owner.Box("Life", Place.At(0.5f, 0, 0, 0, Width, Height));
        life.Add<WideWindowPlace>().widePosition = -Style.Gap;
        var panel = life.Panel("Panel", Place.Fill(0, -60, 0, 0));
        panel.Tag("panel");
        page.transition = life.Add<SimpleTweenSequencePlayer>();
        (page.transition.list, page.transition.isPlayOnEnable) = ([Moves.RiseIn(Height, "panel"), Moves.SinkOut(Height, "panel")], false);
        return panel;
    }

    static void MakeClothes(SceneObject panel, UIMewkinDetailClothes clothes)
    {
        clothes.clothesList = WardrobeParts.AddList(panel, ClothesCell);
        clothes.buttonApply = panel.Button("Apply", Place.At(1, 0, -24, 80, 368, 120), Style.Go, "きせる", Icons.Get("clothes"))
            .Calls(clothes.OnClickApply);
        var side = MakeSide(panel);
        clothes.buttonMeet = Tile(side, 0, "heart", TextIdGame.ItemDetail_Button_Meet.Word()).Calls(clothes.OnClickMeet);
        Tile(side, 1, "paw", TextIdMewkinDetailUI.MewkinDetailSkinTitle.Word()).Calls(clothes.OnClickChangeSkin).Owner.Name = "ToSkin";
        clothes.buttonAllRemove = Tile(side, 2, "hanger", "ぜんぶ ぬぐ").Calls(clothes.OnClickAllRemove);
    }

    /// <summary>Above the panel; in wide windows there is no room, and it stands beside it.</summary>
    static SceneObject MakeSide(SceneObject panel)
    {
        var side = ParentOf(panel).Box("Side", Place.At(1, 1, -20, 124, 190, 640) with { Pivot = new Vector2(1, 0) });
        var wide = side.Add<WideWindowPlace>();
        (wide.wideAnchor, wide.widePosition, wide.wideRise) = (0, -210, -800);
        return side;
    }

    /// <summary>Beside the Mewkin, from below upwards.</summary>
    static Button Tile(SceneObject side, int index, string icon, string text)
        => side.MenuButton($"Tile{index}", Place.At(1, 0, 0, index * 214, 190, 196), Icons.Get(icon), text);

    static void MakeSkins(SceneObject panel, UIMewkinDetailSkin skins)
    {
        var list = skins.skinList = panel.Box("Skins", Place.Fill()).Add<UIMewkinDetailSkinList>();
        list.scrollView = list.Owner.GridList("List", Place.Fill(20, 220, 20, 28), columns: 4, left: 24, spacing: 14);
        list.listCell = ContentBuild.Get<Template>(SkinCell);
        var count = panel.Box("Count", Place.At(0, 0, 40, 96, 190, 96));
        count.Picture("Icon", Place.At(0, 0.5f, 0, 0, 80, 80), Icons.Get("paw"));
        list.countText = count.Text("Text", Place.Fill(92, 10, 0, 10), "", Style.Number with { Align = TextAlign.Left });
        var price = panel.Surface("Price", Place.At(0.5f, 0, -20, 96, 260, 96), "pill").Owner;
        skins.currencyIcon = price.Currency("Coin", Place.At(0, 0.5f, 4, 2, 76, 76));
        skins.costsText = price.Text("Text", Place.Fill(84, 10, 30, 6), "", Style.Number);
        skins.buttonApply = panel.Button("Apply", Place.At(1, 0, -28, 84, 360, 120), Style.Go, "かえる", Icons.Get("paw"))
            .Calls(skins.OnClickApply);
        var side = MakeSide(panel);
        skins.buttonClothesRemove = Tile(side, 0, "hanger", "ふくを ぬぐ").Calls(skins.OnClickClothesRemove);
        skins.buttonWearClothes = Tile(side, 0, "clothes", "ふくを きる").Calls(skins.OnClickWearClothes);
    }

    static SceneObject ParentOf(SceneObject thing) => thing.Transform.Parent!.Owner;

    static SceneObject MakeSkin()
    {
        var top = Kit.New("Skin", Place.Center(0, 0, 226, 252));
        var cell = top.Add<UIMewkinDetailSkinListCell>();
        var card = top.Surface("Card", Place.Fill(-8, -8, -8, -8), "card");
        cell.selectedObj = top.Surface("Chosen", Place.Fill(-8, -8, -8, -8), "card-chosen").Owner;
        cell.mewkinManekin = top.Mewkin("Mewkin", Place.Bottom(14, 214, 8) with
        {
            AnchorMin = new Vector2(0.5f, 0), AnchorMax = new Vector2(0.5f, 0), Size = new Vector2(200, 214),
        });
        cell.checkMarkObj = top.Picture("Own", Place.At(1, 1, 4, 4, 64, 64), Icons.Get("done")).Owner;
        var locked = top.Surface("Locked", Place.Fill(), "well");
        (locked.Color, locked.TouchTarget) = (new Color(1, 1, 1, 0.72f), false);
        locked.Owner.Picture("Lock", Place.Center(0, 0, 76, 76), Icons.Get("lock"));
        cell.lockObj = locked.Owner;
        cell.hintTrans = top.Box("Hint", Place.At(0.5f, 1, 0, 0, 0, 0)).RectTransform;
        var button = top.Add<Button>();
        button.Target = card;
        button.Calls(cell.OnPushCell).Heard();
        return top;
    }
}
