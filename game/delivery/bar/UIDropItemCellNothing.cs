/*
 * Stands in the bar for a material that can't be handed over: Setup shows its icon with a count of
 * 0 against the need, and a drag or tap can only open the lack dialog through the base class.
 */
using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>A material that the player has none of. It tells where more is to be had.</summary>
public sealed class UIDropItemCellNothing : UIDropItemCellBase, IBeginDrag, IDrag, IEndDrag, IPointerClick
{
    public UIThumbnail thumbnail = null!;
    public SceneObject lackBadge = null!;

    public override bool IsEnough => false;

    public override void Setup(Param param, bool isUpdate)
    {
        base.Setup(param, isUpdate);
        if (param.Item is not { } dropItem)
            return;
        var item = ServerDataManager.I.Item.Get(dropItem.DropItemId);
        if (thumbnail.LoadingImage is { } loading)
            loading.LoadItemIcon(item);
        else
            item.LoadIconOrNone(cache: true).HandTo(thumbnail.SetIcon);
        thumbnail.SetAmount(0, dropItem.NeedAmount);
    }

    /// <summary>
    /// Works on canvasGroup, which the base class sets in OnCreate, so that must have run first.
    /// </summary>
    public override void SetTouchEnabled(bool enabled) => canvasGroup.BlocksTouches = enabled;

    public void ChangeLackBadgeVisible(bool visible) => lackBadge.SetActive(visible);

    public void OnBeginDrag(PointerEvent e)
    {
        if (IsShowLackDialog)
            ShowLackDialog();
    }

    public void OnDrag(PointerEvent e) { }
    public void OnEndDrag(PointerEvent e) { }

    public void OnPointerClick(PointerEvent e)
    {
        // A tap needs the badge to be visible; a drag opens the dialog without it.
        if (IsShowLackDialog && lackBadge.Active)
            ShowLackDialog();
    }
}
