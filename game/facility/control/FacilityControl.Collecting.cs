using System.Collections;
using Mewkin2.Net;

namespace Mewkin2;

// Finished products float above the house until the player takes them.
public partial class FacilityControl
{
    /// <summary>How much higher than the house they float.</summary>
    public float balloonHeightOffset;

    /// <summary>From so many products on somebody comes with a basket.</summary>
    const int Plenty = 3;

    /// <summary>Products on their way to the player.</summary>
    readonly HashSet<string> flying = [];

    bool isIconOutdated;

    /// <summary>None before the work was prepared.</summary>
    public FacilityItemPool? ItemPool { get; private set; }

    /// <summary>None while nothing is finished, or the house can't be seen.</summary>
    public UICollectItemOnFacilityIcon? CollectIcon { get; private set; }

    public bool IsCollecting => flying.Count > 0;

    protected virtual bool IsEnableBalloon => true;

    /// <summary>What floats there is marked as something that the player has never had.</summary>
    protected virtual bool IsNewProduct => false;

    protected virtual UICollectItemOnFacilityIcon.OnClickCell OnClickProduct => CollectCreation;

    /// <summary>Where the product floats.</summary>
    protected virtual UICollectItemOnFacilityIcon? IconOf(IUserFacilityCreation creation) => CollectIcon.OrNull();

    protected virtual void OnCollectCreation(IUserFacilityCreation creation) { }
    protected virtual void OnCompleteCollectAPI() { }

    public bool HasProductsInSight => ReceivableItemCount > 0 && Data!.FindCollectableCreation(null).Count > 0;

    /// <summary>Shows what can be collected now, or as soon as nothing flies any more.</summary>
    public virtual void UpdateCollectableIcon()
    {
        isIconOutdated = IsCollecting || CollectIcon.OrNull() is { IsFollowing: true };
        if (!isIconOutdated)
            CreationIcon();
    }

    void CreationIcon()
    {
        if (ItemPool is not null && IsEnableBalloon && !IsApplyVanish && Data!.FindCollectableCreation(null) is { Count: > 0 } creations)
            UpdateCreationIcon(creations);
    }

    protected virtual void UpdateCreationIcon(List<IUserFacilityCreation> creations)
    {
        if (CollectIcon.OrNull() is { IsClosing: false } icon)
            icon.UpdateCreations(creations, IsNewProduct);
        else if (GameUI.IsValid && GameUI.I.WorldSpaceUI.OrNull() is { } markers)
            CollectIcon = markers.OpenCollectItemIcon(new UICollectItemOnFacilityIcon.Data
            {
                Facility = this, Creations = creations, OnClick = OnClickProduct,
                boundY = GetFacilityBoundSizeY() + balloonHeightOffset, IsNew = IsNewProduct,
            });
    }

    void ForceCollectIconClose(bool isImmediate)
    {
        CollectIcon.OrNull()?.Close(isImmediate);
        CollectIcon = null;
    }

    /// <summary>Takes everything that is finished, one after the other.</summary>
    public void CollectCreationAll()
    {
        if (Data?.FindCollectableCreation(null) is { Count: > 0 } creations)
        {
            StartRoutine(CollectOneByOne(creations));
            if (creations.Count >= Plenty && GameUI.IsValid)
                GameUI.I.Top.OrNull()?.collect.OrNull()?.Play();
        }
        else
            CollectIcon.OrNull()?.CollectAll();
    }

    /// <summary>Faster and faster.</summary>
    IEnumerator CollectOneByOne(List<IUserFacilityCreation> creations)
    {
        var (pause, start) = (0.1f, Time.time);
        for (var i = 0; i < creations.Count; i++)
        {
            var due = i == 0 ? 0f : pause + 0.1f * i;
            while (Time.time - start < due)
                yield return null;
            CollectCreation(Vector3.Zero, creations[i], isFirst: i == 0);
            pause = Math.Max(0f, pause - 0.02f * i);
        }
    }

    /// <param name="position">Plays no part.</param>
    /// <param name="creation">Whose product flies to the player.</param>
    /// <param name="isFirst">Everything that is finished here is asked for together with it.</param>
    public void CollectCreation(Vector3 position, IUserFacilityCreation creation, bool isFirst)
    {
        if (ItemPool is null || !flying.Add(creation.UserFacilityCreationId))
            return;
        if (isFirst)
        {
            foreach (var finished in Data!.FindCollectableCreation(null))
            {
                ItemPool.ReadySendData(finished);
                IconOf(finished)?.SetLateCollectAllItems();
            }
            ItemPool.SendData(OnCompleteSendCollectApi);
        }
        VibrationUtil.Impact(VibrationUtil.ImpactFeedback.Light);
        var icon = IconOf(creation);
        var from = icon?.GetIconWorldPosition(creation) ?? CachedTransform.Position + new Vector3(0f, GetFacilityBoundSizeY(), 0f);
        icon?.PlayCollectAnimation(creation);
        ItemPool.CollectMadeItem(creation, from, () => OnArrived(creation));
        OnCollectCreation(creation);
    }

    void OnArrived(IUserFacilityCreation creation)
    {
        flying.Remove(creation.UserFacilityCreationId);
        if (!this.IsAlive())
            return;
        Data!.ReloadUserCreations();
        UpdateReceivableItemCount();
        if (isIconOutdated)
            UpdateCollectableIcon();
    }

    protected virtual void OnCompleteSendCollectApi()
    {
        if (!this.IsAlive())
            return;
        UpdateReceivableItemCount();
        OnCompleteCollectAPI();
    }

    /// <summary>Whoever is inside, and what floats above, goes with the house.</summary>
    protected override void OnBeginStartVanish()
    {
        if (VanishTargetValue == 0f)
            foreach (var work in MewkinWorks)
                work?.Worker.OrNull()?.Hide();
        ForceCollectIconClose(isImmediate: false);
    }

    protected override void OnCompleteEndVanish()
    {
        if (CanShowAssignMewkin && !IsEditMode)
            foreach (var work in MewkinWorks)
                work?.Worker.OrNull()?.Show();
        CreationIcon();
    }
}
