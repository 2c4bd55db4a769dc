/*
 * Shows one prize in the list of the detail dialog, and opens its item details on a tap.
 * UpdateData keeps the data it is given, and OnClick reads it from there.
 */
using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

public sealed class UILotteryDetailDialogCell : ScrollViewItemBase<UILotteryDetailDialogCell.Data>
{
    public sealed record Data(LotteryItem Item, bool IsShowRemaining);

    public UILotteryItems lotteryItems = null!;
    public Label nameText = null!;

    /// <summary>Mewkins do something of their own with it. Clothes have a sign of their own for that.</summary>
    public SceneObject motionRoot = null!;

    Data? data;

    public override bool UpdateData(Data? data)
    {
        // The field is assigned even when the data is null, so an emptied cell no longer answers
        // to taps.
        if ((this.data = data) is not { Item: { Content: var content } item })
            return false;
        motionRoot.SetActive(item.HasMotion && content.ObjectType == ItemCategory.Deco);
        lotteryItems.Setup(content.ObjectId, content.ObjectType);
        nameText.Text = UILotteryItems.NameOf(content);
        return true;
    }

    public void OnClick()
    {
        if (data is { Item.Content: var content })
            CommonUI.I.OpenItemDetailDialog(new Reward(content.ObjectType, content.ObjectId, content.Amount), isShowCaseMode: true);
    }
}
