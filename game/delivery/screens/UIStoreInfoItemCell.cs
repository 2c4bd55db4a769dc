using Engine.UI;
using Mewkin2.Net;
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>One thing that somebody asks for: how many, and how many of them are there already.</summary>
public sealed class UIStoreInfoItemCell : Component, IItemInfoSource
{
    public ImageWithLoading icon = null!;
    public Label countText = null!;
    public SceneObject checkMark = null!;
    public Label? deliveriedCountText;
    public SceneObject? deliveriedMark;
    public SimpleTweenSequencePlayer? checkMarkPlayer, deliveriedMarkPlayer;
    public bool isUseMarkAnimation = true;

    bool isShowCheckMark, isShowDeliveriedMark;

    public RectTransform CachedTransform => Owner.RectTransform;
    [field: NotSaved] public IItemInfo? ShownItem { get; private set; }

    /// <param name="itemId">An unknown one hides the cell.</param>
    /// <param name="count">How many are asked for.</param>
    /// <param name="reserveCount">How many are there.</param>
    /// <param name="isComplete">Nothing is missing.</param>
    public void Setup(int itemId, int count, int reserveCount, bool isComplete)
    {
        if (IsGone)
            return;
        if (ServerDataManager.I.Item.Get(itemId) is not { } item)
        {
            Owner.SetActive(false);
            return;
        }
        ShownItem = item;
        icon.LoadItemIcon(item);
        countText.Text = count.ToString();
        if (deliveriedCountText is not null)
            deliveriedCountText.Text = reserveCount.ToString();
        Mark(deliveriedMark, deliveriedMarkPlayer, ref isShowDeliveriedMark, reserveCount >= 1 && !isComplete);
        if (Mark(checkMark, checkMarkPlayer, ref isShowCheckMark, isComplete))
            SoundEffects.Play(SE_ID.UI_Item_CheckMark);
    }

    /// <returns>Whether the mark is new.</returns>
    bool Mark(SceneObject? mark, SimpleTweenSequencePlayer? player, ref bool isShown, bool isNow)
    {
        var isNew = isNow && !isShown && isUseMarkAnimation;
        isShown = isNow;
        mark.SetActiveCheck(isNow);
        if (isNew)
            player?.Play(0);
        return isNew;
    }
}
