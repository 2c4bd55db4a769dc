namespace Mewkin2;

/// <summary>Chooses who comes to play with something.</summary>
[Serializable]
public sealed class DecoInviter
{
    // How many are invited at once.
    public int minInvite = 1;
    public int maxInvite = 1;

    /// <summary>Nobody joins those who play already.</summary>
    public bool isNeedAllFree;

    /// <summary>They begin together.</summary>
    public bool isWaitAllMewkin;

    /// <summary>Off while a Mewkin is being brought here by hand.</summary>
    [NotSaved] public bool IsEnableInvite = true;

    /// <summary>Where they begin instead of at their slots' own places.</summary>
    public OverrideEntryPointData[] overrideEntryPoints = [];

    /// <summary>It invites by itself whenever nobody plays there.</summary>
    public bool isAutoInvite = true;

    // Seconds between such invitations, and how many more it may be.
    public float autoInviteInterval = 3f;
    public float maxRandomInviteInterval = 2f;

    /// <summary>Kept for the next invitation; one that comes in the midst of another makes its own.</summary>
    List<MewkinBase>? spareList = new(4);

    float inviteInterval, inviteTime;
    int recentInviteCount;

    public bool CanInvite(ObjectBase thing, DecoPlayable place)
        => IsEnableInvite && thing is { IsShow: true, IsEditMode: false, IsApplyVanish: false } && !place.IsFull
            && !(isNeedAllFree && place.MewkinCount > 0)
        && FieldManager.I.CurrentEditModeType == MultipleEditModeUtility.EditModeType.None;

    /// <param name="first">Comes in any case, if there is a place.</param>
    /// <returns>Whether somebody comes.</returns>
    public bool Invite(ObjectBase thing, DecoPlayable place, MewkinBase? first = null)
    {
        if (first is null && !CanInvite(thing, place))
            return false;
        SetUpAutoInvite();
        var count = Math.Min(GlobalRandom.Range(minInvite, maxInvite + 1), place.CurrentCapacity);
        var invited = spareList ?? new(capacity: 4);
        spareList = null;
        if (first is not null && count > 0)
            Invite(place, first, invited);
        for (var i = invited.Count; i < count; i++)
            if (GetFreeMewkin(thing) is { } mewkin)
                Invite(place, mewkin, invited);
        recentInviteCount = invited.Count;
        foreach (var mewkin in invited)
            (mewkin.CurrentState as StatePlayDeco)?.StartPlayDeco();
        var isAnybodyComing = invited.Count > 0;
        invited.Clear();
        spareList = invited;
        return isAnybodyComing;
    }

    public void SetUpAutoInvite()
    {
        SetRandomInviteInterval();
        inviteTime = 0f;
    }

    public void SetRandomInviteInterval()
        => inviteInterval = autoInviteInterval + GlobalRandom.Range(0f, Math.Max(0f, maxRandomInviteInterval));

    /// <summary>While nobody plays there.</summary>
    public void UpdateAutoInvite(ObjectBase thing, DecoPlayable place)
    {
        if (!isAutoInvite || place.IsPlayable)
            return;
        // Not at once, when the island has just come up.
        if (inviteInterval <= 0f)
            SetUpAutoInvite();
        inviteTime += Clock.Delta;
        if (inviteTime < inviteInterval)
            return;
        Invite(thing, place);
        SetUpAutoInvite();
    }

    /// <returns>One of the places that are meant for as many as were invited last; none for the slot's own.</returns>
    public Transform? GetOverrideEntryPoint(int slot)
    {
        foreach (var data in overrideEntryPoints)
            if (data.InviteNum == recentInviteCount)
                foreach (var place in data.SlotDataArray)
                    if (place.OverrideSlot == slot && place.OverrideEntryPoints is { Length: > 0 } points)
                        return points[GlobalRandom.Range(0, points.Length)];
        return null;
    }

    void Invite(DecoPlayable place, MewkinBase mewkin, List<MewkinBase> invited)
    {
        if (mewkin.IsRandomAction)
            mewkin.ForceEndRandomAction();
        if (place.StartPlay(mewkin, isWaitAllMewkin))
            invited.Add(mewkin);
    }

    /// <summary>Whoever waits here already, then the one whom the player watches, and then the nearest.</summary>
    static MewkinBase? GetFreeMewkin(ObjectBase thing)
    {
        if (thing.GetFirstWaitMewkin() is { IsFree: true, IsUpdate: true, StopFreeAction: false } waiting)
            return waiting;
        if (CameraManager.IsValid && CameraManager.I.Control.FollowedMewkin is { IsFree: true, StopFreeAction: false } followed)
            return followed;
        return GetNearestMewkin(thing.CachedTransform.Position);
    }

    static MewkinBase? GetNearestMewkin(Vector3 here)
    {
        var (least, nearest) = (float.PositiveInfinity, (MewkinBase?)null);
        foreach (var mewkin in ServiceLocator<ICharaManager>.Instance is { } manager ? manager.Mewkins : [])
            if (mewkin is not UniqueNPC && mewkin.IsAvailable
                && Vector3.DistanceSquared(mewkin.CachedTransform.Position, here) is var distance && distance < least)
                (least, nearest) = (distance, mewkin);
        return nearest;
    }
}

/// <summary>Where so many begin who were invited together.</summary>
[Serializable]
public sealed class OverrideEntryPointData
{
    public int InviteNum;
    public OverrideEntrySlotData[] SlotDataArray = [];
}

/// <summary>Where one may begin; each time it is another place.</summary>
[Serializable]
public sealed class OverrideEntrySlotData
{
    public int OverrideSlot;
    public Transform[] OverrideEntryPoints = [];
}
