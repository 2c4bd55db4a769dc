using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

// How the products are taken: by taps, by a swipe over several cells, and the rest by itself.
public sealed partial class UICollectItemOnFacilityIcon
{
    /// <summary>How near the finger must come to a cell, in pixels of the layout.</summary>
    const float SwipeReach = 70f;

    bool isFirstCollect = true;

    /// <summary>One tap or swipe asks the server for everything that is finished here; the other cells only follow.</summary>
    /// <returns>False when a lesson keeps the player from this house; the cell can be tapped again then.</returns>
    bool OnClick(UICollectItemOnFacilityIconCell cell, IUserFacilityCreation creation)
    {
        if (IsLocked)
            return false;
        SoundEffects.Play(SE_ID.UI_ApplyDown);
        Given!.OnClick?.Invoke(cell.Transform.Position, creation, cell.IsFirstCollect);
        return true;
    }

    void OnDragStart(PointerEvent e)
    {
        if (IsLocked)
            return;
        isFirstCollect = true;
        GameUI.I.Top.Header.OnCloseAssignItemInventory();
        OnDragging(e);
    }

    void OnDragging(PointerEvent e) => CollectNear(e.Position);

    /// <summary>A finger that has begun on a field is no drag of the markers, but takes what it passes all the same.</summary>
    void FollowHarvest()
    {
        if (FacilityManager.GetInstance() is { IsCollectItemMode: true, CanTouchCollect: true } && InputManager.IsTouching)
            CollectNear(InputManager.GetTouchPosition());
    }

    void CollectNear(Vector2 finger)
    {
        if (IsVisible && !IsLocked && FindNear(finger) is { } cell)
            CollectBySwipe(cell);
    }

    UICollectItemOnFacilityIconCell? FindNear(Vector2 finger)
    {
        var reach = SwipeReach * CachedTransform.LossyScale.X;
        var (best, nearest) = ((UICollectItemOnFacilityIconCell?)null, reach * reach);
        foreach (var cell in items)
            if (cell is { IsUsing: true, Owner.ActiveSelf: true } && Vector2.DistanceSquared(finger, cell.Middle) is var distance
                && distance < nearest)
                (best, nearest) = (cell, distance);
        return best;
    }

    void CollectBySwipe(UICollectItemOnFacilityIconCell cell)
    {
        var isFollowing = cell.IsExistLateCollectRoutine;
        if (!cell.IsClicked)
            cell.Collect(isFirst: isFirstCollect && !isFollowing);
        isFirstCollect &= isFollowing;
    }

    /// <summary>Some wait to follow.</summary>
    public bool IsFollowing => Array.Exists(items, static cell => cell.IsExistLateCollectRoutine);

    /// <summary>The cells that the player doesn't touch follow one after the other.</summary>
    public void SetLateCollectAllItems()
    {
        for (var i = 0; i < items.Length; i++)
            items[i].LateCollect(secondCollectDelay + i * secondDelayOffset);
    }

    public void CollectAll()
    {
        foreach (var cell in items)
            if (cell is { Owner.ActiveSelf: true, IsClicked: false })
                cell.Collect(isFirst: !cell.IsExistLateCollectRoutine);
    }

    /// <summary>Those that wait to follow do so at this interval.</summary>
    public void SetCollectTimerGradually(float interval, bool isStartCurrentTime)
    {
        var count = 0;
        foreach (var cell in items)
            if (cell.Owner.ActiveSelf)
                cell.SetCollectTimer(count++ * interval + (isStartCurrentTime ? cell.CurrentCollectTimer : 0f));
    }

    /// <summary>The product's cell lets go of it.</summary>
    /// <returns>False when the product is on its way already: nothing is left to fly, but whoever asked goes on.</returns>
    public bool PlayCollectAnimation(IUserFacilityCreation creation)
    {
        if (collectingCreationIds.Contains(creation.UserFacilityCreationId))
            return false;
        collectingCreationIds.Add(creation.UserFacilityCreationId);
        Find(creation)?.PlayCollectAnimation();
        return true;
    }

    UICollectItemOnFacilityIconCell? Find(IUserFacilityCreation creation)
        => Array.Find(items, cell => cell.GetUniqueID() == creation.UserFacilityCreationId);

    /// <summary>Where on the island the product seems to be, so that it flies from there.</summary>
    public Vector3 GetIconWorldPosition(IUserFacilityCreation creation)
        => Find(creation)?.CalcIconWorldPosition(GetWorldPosition()) ?? GetWorldPosition();
}
