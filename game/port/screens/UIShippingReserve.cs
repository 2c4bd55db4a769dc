/*
 * Draws the hold of the ship as a set of places and keeps them in step with the chosen loads.
 * OnCreate finds and numbers the places, Setup takes the shared parameters, and the two refresh
 * methods then set separately how many places are open and what lies in them. The index given to a
 * place is also the index of its load in ReserveData.List, so a tap can send it back with
 * CancelReward.
 */
using Mewkin2.Net;
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>The hold: a place for each load. Those that a higher level opens stand beside the others, locked.</summary>
public sealed class UIShippingReserve : Component
{
    const float OpenTime = 0.4f;

    public SceneObject reserveArea = null!;

    UIShippingReserveItem[] createReserveItems = [];
    UIShippingTradeInfo.Param param = null!;

    protected override void OnCreate()
    {
        // Places that start switched off must be found too, or they would get no number and could
        // not be opened later.
        createReserveItems = [.. reserveArea.FindAll<UIShippingReserveItem>(inactive: true)];
        foreach (var (i, place) in createReserveItems.Index())
            place.Init(i);
    }

    public void Setup(UIShippingTradeInfo.Param param)
    {
        this.param = param;
        RefreshReserveSlot();
        RefreshList();
    }

    public void RefreshReserveSlot()
    {
        var levels = ServerDataManager.I.ShippingLevel.GetAllByList().Where(
            level => level.ShippingId == param.Shipping.ShippingId).ToArray();
        var open = param.UserShipping?.CargoCount ?? param.Shipping.CargoCount;
        var shown = levels.Length > 0 ? levels.Max(static level => level.CargoCount) : param.Shipping.CargoCount;
        // With 3 places open, 5 at the highest level and 8 in the layout, places 0 to 2 are
        // usable, 3 and 4 are shown locked and 5 to 7 are hidden.
        for (var i = 0; i < createReserveItems.Length; i++)
            createReserveItems[i].ChangeEnable(i < open, i < shown);
    }

    /// <summary>The new place opens.</summary>
    public async Task PlayAddReserveSequence()
    {
        RefreshReserveSlot();
        // A count of 5 picks index 4, the last open place. Without a record the index is -1, which
        // finds nothing, and the show is left out.
        if (createReserveItems.ElementAtOrDefault((param.UserShipping?.CargoCount ?? 0) - 1) is not { } newest)
            return;
        newest.Transform.LocalScale = Vector3.Zero;
        SoundEffects.Play(LevelUpMode.LevelupSE_ID.AddReserve);
        UIEffects.Play(EffectId.Reserve_Add, newest.Transform, newest.Transform.Position);
        await newest.Transform.ScaleTo(1f, OpenTime).Ease(Engine.Ease.OutBack).EndWith(this);
    }

    public void RefreshList()
    {
        for (var i = 0; i < createReserveItems.Length; i++)
            createReserveItems[i].Setup(param.ReserveData.List.ElementAtOrDefault(i)?.Reward.RewardItem);
    }
}

/// <summary>A place in the hold. A tap takes its load out again.</summary>
public sealed class UIShippingReserveItem : Component
{
    public enum Status { Enable = 0, Empty = 1 }

    public SceneObject usableRoot = null!, unOpenIcon = null!;

    /// <summary>There while it holds nothing, with its number.</summary>
    public SceneObject emptyRoot = null!;
    public Engine.UI.Label slotNumberLabel = null!;
    public ImageWithLoading createIcon = null!;
    public SimpleTweenSequencePlayer addAnimationPlayer = null!;

    int index;

    public Status CurrentStatus { get; private set; } = Status.Empty;

    public void Init(int index)
    {
        this.index = index;
        slotNumberLabel.Text = $"{index + 1}";
    }

    public void ChangeEnable(bool isEnable, bool isShow)
    {
        Owner.SetActive(isShow);
        usableRoot.SetActive(isEnable);
        unOpenIcon.SetActive(!isEnable);
    }

    public void Setup(Item? item)
    {
        // Only a place that was empty plays the animation. When the first of three loads is taken
        // out, the other two move down: places 0 and 1 just change their icons, and place 2
        // becomes empty.
        var isNew = item is not null && CurrentStatus == Status.Empty;
        CurrentStatus = item is null ? Status.Empty : Status.Enable;
        createIcon.Owner.SetActive(item is not null);
        emptyRoot.SetActive(item is null);
        if (item is null)
            return;
        createIcon.LoadItemIcon(item);
        if (isNew)
            addAnimationPlayer.Play(0);
    }

    public void OnClick() => GameUI.I.Stacker.Dispatch(UIShippingTop.Event.CancelReward, index);
}
