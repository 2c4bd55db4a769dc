using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>A decoration in a list: how many are in storage, and what is special about it.</summary>
public sealed partial class UIParkDecoMenuItem : ScrollViewItemBase<UIParkDecoMenuItem.Data>
{
    /// <summary>What the list wants of a cell.</summary>
    public sealed record Data(UserDeco UserDeco) : ISortableData, ISortableDecoData, ISortableSizeData
    {
        public Action<UIParkDecoMenuItem>? OnClick { get; init; }

        /// <summary>A finger wants to take it out of the list.</summary>
        public Action<UIParkDecoMenuItem>? OnLift { get; init; }

        /// <summary>A finger rests on it, and wants to know more.</summary>
        public Action<UIParkDecoMenuItem>? OnLongPointerDown { get; init; }

        /// <summary>The finger that rested has gone.</summary>
        public Action<UIParkDecoMenuItem>? OnPointerUp { get; init; }

        /// <summary>The player is selling, and may take more of these.</summary>
        public Func<UserDeco, bool>? CheckSelectable { get; init; }

        /// <summary>Told whenever another number is to be sold.</summary>
        public Action<UserDeco>? OnSaleCountChanged { get; init; }

        public Deco Deco => UserDeco.Deco!;

        public int SortId => UserDeco.DecoId;
        public string SortName => "";
        public int SortNum => UserDeco.UsableAmount;
        public DateTime SortDate => UserDeco.LastObtainedAt;
        public int SortRarity => 0;
        public int SortParamTotal => 0;
        public int SortParam(int id) => 0;
        public DateTime SortLastUseTime => UserDeco.LastPutAt;
        public ObjectSize SortObjectSize => Deco.ObjectSize;
        public UserDeco? FilterUserDecoInfo => UserDeco;
    }

    static readonly Color UsedUp = new(0.7f, 0.7f, 0.7f);

    public UIThumbnailBase iconImage = null!;
    public Button btn = null!;
    public CellFinger finger = null!;
    public UIItemAmount uiItemAmount = null!;

    /// <summary>Mewkins play with it.</summary>
    public SceneObject motionDecoIcon = null!;

    public SceneObject newBadge = null!;

    /// <summary>Putting it up for the first time brings something.</summary>
    public SceneObject decoBonusIcon = null!;
    public UITransitionBase decoBonusAnimation = null!;

    public Data? CurrentData { get; private set; }

    public override bool UpdateData(Data? data)
    {
        CurrentData = data;
        if (data is null)
            return false;
        var amount = data.UserDeco.UsableAmount;
        iconImage.SetIcon(data.Deco);
        uiItemAmount.Owner.SetActiveCheck(amount > 0);
        newBadge.SetActiveCheck(DecoUtil.See(data.Deco.DecoId));
        motionDecoIcon.SetActiveCheck(data.Deco.HasMotion);
        decoBonusIcon.SetActiveCheck(data.UserDeco.IsNotRecievedPutReward);
        finger.OnLift = data.OnLift is { } lift ? () => lift(this) : null;
        finger.OnHold = data.OnLongPointerDown is { } hold ? () => hold(this) : null;
        finger.OnRelease = () => data.OnPointerUp?.Invoke(this);
        SaleAmountSelectEnd();
        UpdateSale();
        return false;
    }

    /// <summary>The mark comes and goes with the shelf.</summary>
    public void PlayDecoBonusAnimation(bool isShown) => decoBonusAnimation.ChangeShowAnimation(isShown);

    public void OnClick()
    {
        if (finger.IsTap)
            CurrentData?.OnClick?.Invoke(this);
    }

    protected override void OnUpdate() => CloseSelectOnTouchElsewhere();
}
