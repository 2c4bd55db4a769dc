using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using UI.TweenAnimation;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Tells in a corner how many of something the player still has to gather. A tap leads back to where it was needed.</summary>
public sealed partial class UIItemCollecting : FrontUIBase<UIItemCollecting.CollectingParam>
{
    public enum PositionAnchor { Init = 0, LeftBottom = 1, CenterBottom = 2, FacilityAssign = 3, Shipping = 4 }

    /// <summary>Below the buttons of a dialog nothing is covered; wide windows have their room at the sides.</summary>
    public static PositionAnchor BesideDialogs => Display.IsWide ? PositionAnchor.LeftBottom : PositionAnchor.CenterBottom;

    /// <param name="itemCategory">An item, coins or a token.</param>
    /// <param name="itemId">Which one.</param>
    /// <param name="needCount">How many the player needs in all.</param>
    /// <param name="returnParam">Where it was needed.</param>
    /// <param name="position">The corner.</param>
    public sealed class CollectingParam(
        ItemCategory itemCategory, int itemId, int needCount, ReturnTransitionParam? returnParam = null,
        PositionAnchor position = PositionAnchor.LeftBottom) : FrontUIParamBase
    {
        public ItemCategory ItemCategory = itemCategory;
        public int ItemId = itemId;
        public int NeedCount = needCount;
        public ReturnTransitionParam? ReturnParam = returnParam;
        public PositionAnchor PositionAnchor = position;
    }

    /// <summary>Where a thing was needed.</summary>
    /// <param name="type">The kind of place.</param>
    /// <param name="param">The thing on the field, or what the shop is opened with.</param>
    public sealed class ReturnTransitionParam(ReturnTransitionParam.TransitionType type, object? param)
    {
        public enum TransitionType { Store = 0, Wasteland = 1, Shop = 2, FacilityLevelUp = 3, Fishing = 4, Shipping = 5 }

        public readonly TransitionType Type = type;
        public readonly object? Param = param;

        /// <summary>The island on which that is, and the spot to look at.</summary>
        public readonly int AreaId = PlayerArea.Id;
        public readonly Vector3 Spot = param is ObjectBase { IsGone: false } thing
            ? thing.CachedTransform.Position
            : CameraManager.I.Control.LookAtPosition;
    }

    [Serializable]
    public class AnchorData
    {
        public PositionAnchor Anchor;
        public Vector2 Offset;
    }

    const int AnimIndex_Show = 0, AnimIndex_Hide = 1, AnimIndex_Complete = 2;

    public AnchorData[] AnchorDatas = [];
    public SimpleTweenSequencePlayer sequencePlayer = null!;
    public UIThumbnailBase itemIcon = null!;
    public Label amountText = null!;

    /// <summary>The mark of having everything.</summary>
    public SceneObject completeRoot = null!;

    bool isComplete;

    /// <summary>Screens that need it as much keep it open.</summary>
    public bool IsIgnoreClose { get; set; }

    /// <summary>The number stays as it is.</summary>
    public bool IgnoreUpdate { get; set; }

    public UITransitionState TransitionState { get; private set; }

    public int CollectingItemId => Param?.ItemId ?? -1;

    /// <summary>Coins are coins, whatever their id.</summary>
    public bool IsCollectingTarget(ItemCategory category, int itemId)
        => Param is { } param && param.ItemCategory == category && (category == ItemCategory.Coin || param.ItemId == itemId);

    protected override IEnumerator? OnOpen(CollectingParam param)
    {
        SoundEffects.Prepare(SE_ID.UI_CompletedCollectingMaterial);
        isComplete = false;
        IgnoreUpdate = false;
        IsIgnoreClose = false;
        TransitionState = UITransitionState.Hide;
        if (param.NeedCount < 1)
        {
            Close();
            return null;
        }
        itemIcon.SetIcon(Grantable.GetIconRecord(param.ItemCategory, param.ItemId));
        UpdateCount();
        ChangePositionAnchor(param.PositionAnchor);
        ChangeVisible(isShow: true, isImmediate: false);
        return null;
    }

    protected override void OnReturned()
    {
        TransitionState = UITransitionState.None;
        GameUI.I.Top.ResetItemCollecting(this);
    }

    /// <summary>Counts anew what is missing.</summary>
    public void UpdateCount()
    {
        if (Param is not { } param || IgnoreUpdate)
            return;
        var missing = param.NeedCount - GetOwned(param);
        amountText.Text = param.ItemCategory == ItemCategory.Item ? $"{Math.Max(missing, 0)}" : Utility.FormatNumber(Math.Max(missing, 0));
        completeRoot.SetActive(missing < 1);
        amountText.Owner.SetActive(missing >= 1);
        if (missing < 1 == isComplete)
            return;
        isComplete = missing < 1;
        sequencePlayer.Play(AnimIndex_Complete);
        SoundEffects.Play(SE_ID.UI_CompletedCollectingMaterial);
    }

    /// <summary>Tokens of a kind open the same ways, whether they were paid for or not.</summary>
    static int GetOwned(CollectingParam param)
        => param.ItemCategory == ItemCategory.Token && ServerDataManager.I.Token.Get(param.ItemId) is { } token
            ? ServerDataManager.I.UserToken.GetSum(token.Type)
            : Grantable.GetUserAmount(param.ItemCategory, param.ItemId);

    public void ChangePositionAnchor(PositionAnchor anchor)
    {
        if (Array.Find(AnchorDatas, data => data.Anchor == anchor) is not { } data)
            return;
        var corner = anchor switch
        {
            PositionAnchor.CenterBottom => new Vector2(0.5f, 0f),
            PositionAnchor.LeftBottom => Vector2.Zero,
            _ => new Vector2(1f, 0f),
        };
        CachedTransform.Pin(corner, data.Offset, CachedTransform.Size);
    }

    /// <summary>Slides in or out, and stays open.</summary>
    public void ChangeVisible(bool isShow, bool isImmediate, Action? onComplete = null)
    {
        if (!Owner.Active
            || (isShow
                ? TransitionState is UITransitionState.Showing or UITransitionState.Show
                : TransitionState is UITransitionState.Hiding or UITransitionState.Hide))
        {
            onComplete?.Invoke();
            return;
        }
        Slide(isShow, isImmediate, onComplete).Forget();
    }

    async Task Slide(bool isShow, bool isImmediate, Action? onComplete)
    {
        var during = TransitionState = isShow ? UITransitionState.Showing : UITransitionState.Hiding;
        await sequencePlayer.PlayAsync(isShow ? AnimIndex_Show : AnimIndex_Hide, skip: isImmediate);
        if (TransitionState == during)
            TransitionState = isShow ? UITransitionState.Show : UITransitionState.Hide;
        onComplete?.Invoke();
    }

    public bool TryClose()
    {
        if (IsIgnoreClose)
            return false;
        ChangeVisible(isShow: false, isImmediate: false, Close);
        return true;
    }
}
