/*
 * Builds the shop where new Mewkins are taken in: the counter with its clerk and a grid of
 * friends, a window for choosing among coats, and a notice with one Mewkin, its price and the
 * button to buy. Both grids get their cells as templates, looked up by the paths that Declare
 * registers. The coat cell and the notice share UIMewkinShopThumbnail, but each fills a different
 * set of its fields. Buttons only call handlers on the components, so the way from one screen to
 * the next is not decided here.
 */
using Engine.UI;

namespace Authoring.Screens;

/// <summary>The shopkeeper stands behind those who would like to come.</summary>
sealed class MewkinShop : IContent
{
    const string CellPath = "UI/MewkinShop/MewkinShopTopCell", CoatPath = "UI/MewkinShop/MewkinSelectListCell";
    /// <summary>
    /// One height for the clerk, the clerk's touch field, the balloon, the counter and the
    /// counter's movements, so that they agree on where its top lies.
    /// </summary>
    const float ShelfHeight = 1120;

    public void Declare(ContentList list)
    {
        list.BuiltIn(CellPath, static () => Template.From(MakeCell()));
        list.Screen<UIMewkinShopTop>(UIMewkinShopTop.AssetPath, Make);
        list.BuiltIn(CoatPath, static () => Template.From(MakeCoat()));
        list.Screen<UIMewkinShopSelect>(UIMewkinShopSelect.AssetPath, MakeSelect);
        list.Screen<UIMewkinShopNotice>(UIMewkinShopNotice.AssetPath, MakeNotice);
    }

    static void MakeSelect(SceneObject top, UIMewkinShopSelect select)
    {
        (select.window, select.transition) = top.Dialog(new Vector2(Style.LargeFrame.X, 1500), "どの子が くる？");
        var panel = select.window.Owner;
        // Three coats and two gaps take 3 * 280 + 2 * 14 = 868, so the cell size in MakeCoat and
        // this spacing have to be weighed together.
        select.scrollView = panel.GridList("Coats", Place.Fill(32, 210, 32, 100), columns: 3, left: 20, spacing: 14);
        select.cellTemplate = ContentBuild.Get<Template>(CoatPath);
        select.buttonOK = panel.Button("Ok", Place.At(0.5f, 0, 0, 56, 460, 124), Style.Go, "この子に する").Calls(select.OnPushBuy);
    }

    static SceneObject MakeCoat()
    {
        var top = Kit.New("Coat", Place.Center(0, 0, 280, 340));
        var cell = top.Add<UIMewkinShopSelectCell>();
        var card = top.Surface("Card", Place.Fill(-8, -8, -8, -8), "card");
        // Cell and thumbnail sit on the same object: the thumbnail holds frame, figure and name,
        // and the cell answers the press. The thumbnail's rarityIcon is not set here.
        var thumbnail = cell.thumbnail = top.Add<UIMewkinShopThumbnail>();
        thumbnail.selectedFrame = top.Surface("Chosen", Place.Fill(-8, -8, -8, -8), "card-chosen").Owner;
        thumbnail.mewkin = top.Mewkin("Mewkin", Place.At(0.5f, 0, 0, 74, 240, 240));
        thumbnail.nameText = top.Text("Name", Place.Bottom(14, 50, 12), "", (Style.Body with { Wrap = false }).Centered());
        top.Add<Button>().Calls(cell.OnPush).Heard().Target = card;
        return top;
    }

    static void Make(SceneObject top, UIMewkinShopTop shop)
    {
        top.Box("Behind", Place.Fill()).Add<TouchArea>();
        shop.npcPosition = top.BehindCounter("Clerk", ShelfHeight, new Vector2(0, 60)).RectTransform;
        top.ClerkTouch(ShelfHeight).Calls(shop.OnClickClerk);
        shop.headerFooter = DeliveryScreens.AddHeader(top, MarkerName.MewkinShop_Top_Return);
        shop.npcSerif = top.BehindCounter("Words", ShelfHeight, new Vector2(300, 330), new Vector2(400, 150))
            .Balloon("Balloon", Place.Fill(), "", tailAt: 0.16f);
        // The transition belongs to the counter alone. The clerk and the words are made on the top
        // object, so they do not travel with it when it rises or sinks.
        var life = top.Counter("Shelf", ShelfHeight);
        shop.transition = life.Transition(Moves.RiseIn(ShelfHeight), Moves.SinkOut(ShelfHeight));
        // The panel reaches 60 below the counter's foot and the list keeps 60 clear at its own
        // bottom, so the list ends exactly at the foot.
        var panel = life.Panel("Panel", Place.Fill(20, -60, 20, 40));
        shop.scrollView = panel.GridList("Friends", Place.Fill(24, 60, 24, 32), columns: 3, left: 24, spacing: 16);
        shop.cellTemplate = ContentBuild.Get<Template>(CellPath);
        shop.emptyBg = panel.EmptyNote("Empty", Place.Fill(24, 60, 24, 32), "みんな なかまに なりました", "むかえる子は これで ぜんいんです。");
    }

    static SceneObject MakeCell()
    {
        var top = Kit.New("Friend", Place.Center(0, 0, 300, 400));
        var cell = top.Add<UIMewkinShopTopCell>();
        var card = top.Surface("Card", Place.Fill(-8, -8, -8, -8), "card");
        cell.mewkin = top.Mewkin("Mewkin", Place.At(0.5f, 0, 0, 136, 236, 236));
        cell.nameText = top.Text("Name", Place.Bottom(78, 48, 12), "", (Style.Body with { Wrap = false }).Centered());
        cell.itemPrice = top.Price("Cost", Place.At(0.5f, 0, 0, 12, 210, 64));
        cell.rarityIcon = top.Picture("Rarity", Place.At(0, 1, 8, -8, 68, 68), null);
        // Level and price share the foot of the cell, 14 to 70 and 12 to 76, so they are meant to
        // take turns. The shift of 14 makes up for the lock: the plate runs from -76 to 104 and
        // the lock starts at -102, which leaves the pair nearly centred.
        cell.limitedLvText = top.Plate("Level", Place.At(0.5f, 0, 14, 14, 180, 56), "", Style.No.Edge);
        // The label's parent is the plate. The lock is hung on it too, so switching lockRoot takes
        // words, plate and lock at once.
        cell.lockRoot = cell.limitedLvText.Transform.Parent!.Owner;
        cell.lockRoot.Picture("Lock", Place.At(0, 0.5f, -26, 4, 60, 60), Icons.Get("lock"));
        cell.newIcon = top.Picture("New", Place.At(1, 1, 4, 4, 52, 52), Skins.Get("badge")).Owner;
        var button = top.Add<Button>();
        button.Target = card;
        button.Calls(cell.OnPushCell).Heard();
        return top;
    }

    static void MakeNotice(SceneObject top, UIMewkinShopNotice notice)
    {
        (notice.window, notice.transition) = top.Dialog(new Vector2(Style.SmallFrame.X, 1220), "むかえる");
        var panel = notice.window.Owner;
        var stage = panel.Surface("Stage", Place.Top(100, 560, 56), "well").Owner;
        notice.thumbnail = stage.Add<UIMewkinShopThumbnail>();
        notice.thumbnail.mewkin = stage.Mewkin("Mewkin", Place.At(0.5f, 0, 0, 30, 470, 470));
        stage.Add<Button>().Calls(notice.OnPushThumbnail);
        // Borrowed from ProfileCard, this brings only the field and the pencil. The heart, lock
        // and job parts that ProfileCard.Make adds are not set here.
        notice.titleLabel = ProfileCard.Name(panel, Place.Top(676, 116, 60));
        // Hung on the panel although the field belongs to the stage's thumbnail. The stage begins
        // at 56 and 100, so 76 and 120 put the picture 20 inside its corner.
        notice.thumbnail.rarityIcon = panel.Picture("Rarity", Place.At(0, 1, 76, -120, 84, 84), null);
        panel.Text("Hint", Place.Top(800, 90, 72), "タップで あいさつ。よこに なぞると くるり。", Style.Small.Centered(), Style.Faint);
        // Measured from the foot: its top lies 1220 - 210 - 92 = 918 below the window's top, 28
        // under the hint, which ends at 890.
        notice.price = panel.Price("Cost", Place.At(0.5f, 0, 0, 210, 280, 92));
        panel.Button("Buy", Place.At(0.5f, 0, 0, 56, 460, 124), Style.Go, "むかえる", Icons.Get("friends")).Calls(notice.Buy);
    }
}
