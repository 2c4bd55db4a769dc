/*
 * Builds three pieces of the lottery's interface: the question before drawing, the small balloon
 * about an item, and the window of prizes. The methods create the scene objects and hand them to
 * the fields of the component that runs the screen, whose handlers the buttons call. Texts made
 * with "" and pictures made with null have no content yet at this point. LotteryKit adds the prize
 * picture that the result screen uses as well.
 */
using Engine.Text;
using Engine.UI;
using Multilingual;

namespace Authoring.Screens;

/// <summary>How many tickets to use, and all that there is to be won.</summary>
sealed class LotteryDialogs : IContent
{
    public void Declare(ContentList list)
    {
        list.Screen<UIUseLotteryTicketConfirmDialog>(UIUseLotteryTicketConfirmDialog.AssetPath, MakeQuestion);
        list.Screen<UILotteryItemInfo>(UILotteryItemInfo.AssetPath, MakeInfo, Place.Center(0, 0, 460, 150));
        list.Screen<UILotteryDetailDialog>(UILotteryDetailDialog.AssetPath, MakePrizes);
    }

    static void MakeQuestion(SceneObject top, UIUseLotteryTicketConfirmDialog dialog)
    {
        (dialog.window, dialog.transition) = top.Dialog(new Vector2(Style.SmallFrame.X, 820), TextIdLotteryUI.Title_Top.Word());
        var panel = dialog.window.Owner;
        dialog.bodyText2 = panel.Text("HowOften", Place.Top(112, 60, 60), "", Style.Body.Centered() with { Size = 44 });
        dialog.useAmount = panel.Quantity("Quantity", Place.Top(200, 124, 180));
        dialog.bodyText1 = panel.Text("Price", Place.Top(346, 56, 60), "", Style.Body.Centered());
        // The four parts are placed relative to this well, not to the panel: the ticket, the
        // number before, an arrow and the number after.
        var held = panel.Surface("Tickets", Place.Top(424, 132, 130), "well").Owner;
        held.Picture("Ticket", Place.At(0, 0.5f, 28, 0, 92, 92), Icons.Get("ticket"));
        dialog.beforeAmountText = held.Text("Before", Place.Center(-70, 0, 130, 70), "", Style.Number.Centered());
        held.Picture("Arrow", Place.Center(50, 0, 60, 60), Icons.Get("next"), Style.Faint);
        dialog.afterAmountText = held.Text("After", Place.Center(170, 0, 130, 70), "", Style.Number.Centered(), Style.Mark);
        // Both buttons keep 52 from their own edge of the panel, so the offsets have opposite
        // signs.
        panel.Button("No", Place.At(0, 0, 52, 60, 350, 116), Style.No, "やめる").Calls(dialog.window.OnClickCancel);
        panel.Button("Yes", Place.At(1, 0, -52, 60, 350, 116), Style.Go, "ひく").Calls(dialog.window.OnClickOk)
            .Marked(MarkerName.Lottery_Popup_ExecButton);
    }

    static void MakeInfo(SceneObject top, UILotteryItemInfo info)
    {
        info.transAnimation = top.PopTransition();
        info.nameText = top.Balloon("Name", Place.Fill(), "");
        var size = top.Surface("Size", Place.At(1, 1, 18, 26, 150, 56), "pill").Owner;
        // The component needs both labels; the sign between them is fixed and belongs to nobody.
        info.objectSizeInfo = size.Add<UIObjectSizeInfo>();
        var style = Style.Small.Centered() with { Weight = FontWeight.ExtraBold, Wrap = false };
        info.objectSizeInfo.xLabel = size.Text("Across", Place.At(0, 0.5f, 16, 2, 46, 44), "", style);
        size.Text("Times", Place.Center(0, 2, 30, 44), "×", style);
        info.objectSizeInfo.yLabel = size.Text("Deep", Place.At(1, 0.5f, -16, 2, 46, 44), "", style);
    }

    static void MakePrizes(SceneObject top, UILotteryDetailDialog dialog)
    {
        const int columns = 4;
        top.Box("Behind", Place.Fill()).Add<TouchArea>();
        dialog.uiWindow = top.Frame(Style.LargeFrame, "");
        var panel = dialog.uiWindow.Owner;
        dialog.transition = panel.PopTransition();
        dialog.tabRoot = panel.Tabs("Balls", Place.Top(112, 128, 60), "", "", "");
        // The inactive ball comes first and the active one second. They are separate images under
        // separate roots, so a new sprite has to be given to both.
        foreach (var tab in dialog.tabRoot.tabs)
            tab.icons = [Ball(tab.inactiveRoot), Ball(tab.activeRoot)];
        var well = panel.Surface("Well", Place.Fill(28, 208, 28, 236), "well").Owner;
        // Four cells of 212 with three gaps of 12 take 884 across, and the 8 on the left make it
        // 892. A wider cell or another column needs a wider well.
        dialog.scrollView = well.GridList("Prizes", Place.Fill(8, 8, 8, 8), columns, left: 8, spacing: 12);
        // The template is a child of the well and not of the list, so it isn't itself one of the
        // list's entries.
        dialog.cellTemplate = MakePrize(well);
        // The field takes the scene object and not the button, hence the Owner at the end of the
        // chain.
        dialog.rateButtonObj = panel.Button("Odds", Place.At(0.5f, 0, 0, 56, 480, 120), Style.Calm, "", Icons.Get("help"))
            .Says(TextIdLotteryUI.Lottery_WebViewTitle_OfferRate).Calls(dialog.OnClickRate).Owner;

        static Image Ball(SceneObject holder) => holder.Picture("Ball", Place.Center(0, 0, 88, 88), null);
    }

    static SceneObject MakePrize(SceneObject holder)
    {
        var owner = holder.Box("Prize", Place.Center(0, 0, 212, 288));
        var cell = owner.Add<UILotteryDetailDialogCell>();
        owner.Add<TouchArea>();
        owner.Add<Button>().Heard().Calls(cell.OnClick);
        cell.lotteryItems = owner.PrizePicture("Picture", Place.At(0.5f, 1, 0, -8, 180, 180));
        // This relies on Reward having put an Image on the same object; without one the line fails
        // while the screen is built.
        cell.lotteryItems.Get<Image>()!.Sprite = Skins.Get("card");
        cell.nameText = owner.Text("Name", Place.Bottom(4, 92, 4), "", Style.Small.Centered() with { Place = TextPlace.Top });
        cell.motionRoot = owner.Picture("Playable", Place.At(1, 1, -6, 0, 56, 56), Icons.Get("paw")).Owner;
        // Switched off once it is complete, as it is only a pattern; a copy has to be switched on
        // to be seen.
        owner.SetActive(false);
        return owner;
    }
}

static class LotteryKit
{
    /// <summary>
    /// Puts the lottery's component on the very object that holds the reward and links the two.
    /// Callers get the component, and reach the object through its Owner.
    /// </summary>
    public static UILotteryItems PrizePicture(this SceneObject parent, string name, Place place)
    {
        var picture = parent.Reward(name, place);
        var prize = picture.Owner.Add<UILotteryItems>();
        prize.thumbnailReward = picture;
        return prize;
    }
}
