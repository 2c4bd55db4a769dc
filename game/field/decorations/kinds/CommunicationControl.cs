using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Where Mewkins meet: it is there as long as they are, and makes room for whatever the player puts up.</summary>
public sealed class CommunicationControl : DecoControl
{
    public bool IsAbort { get; private set; }

    /// <summary>There is a place left.</summary>
    public bool CanJoin => Playable is { IsFull: false };

    /// <summary>Everybody is there.</summary>
    public bool IsMax => Playable is { ArriveMewkinCount: > 0 and var count } playable && count == playable.MaxCapacity;

    public override bool CanOverride => true;
    public override bool HasCheckOverride => false;

    // It is not the player's: the server has never heard of it.
    protected override bool IsEditable => false;
    public override bool CanStorage => false;

    /// <summary>What it needs only once, wherever Mewkins meet.</summary>
    internal void Prepare(ParkControl park, DecoPosition place)
    {
        Init();
        SetUpGrid(park, place);
        SetUpRendering();
        InitTap();
        StartOver();
        UpdateBounds();
        PrepareBuildAnimation();
    }

    internal void PutUp(ParkControl park, Vector2Int cell, DecoManager.DirectionType direction)
    {
        Owner.BringBack();
        CachedTransform.SetParent(park.CachedTransform, keepWorld: false);
        Owner.SetActive(true);
        StartOver();
        Playable?.StartOver();
        IsAbort = false;
        PositionInfo!.Set(cell, (int)direction * 90, park.ParkId);
        EditParam!.SetUp(this, park, cell, PositionInfo.Direction);
        SetUpPhysicsAgain();
    }

    /// <param name="storage">Where it waits for the next who meet.</param>
    internal void TakeDown(Transform storage)
    {
        OpenPath(isForce: true);
        EditParam!.HideGrid();
        EditParam.LeavePark();
        DecoManager.I.RemoveCommDeco(this);
        CachedTransform.SetParent(storage, keepWorld: false);
        // A fire would crackle on where nobody sees it.
        foreach (var sounds in Owner.FindAll<AudioObjectBinder>(inactive: true))
            sounds.StopAndRemoveAudioAll();
        Owner.PutAside();
    }

    /// <summary>Also with the whole area, when the player sails away.</summary>
    protected override void OnRelease()
    {
        base.OnRelease();
        DecoManager.GetInstance()?.RemoveCommDeco(this);
    }

    /// <summary>Those who have met go on with something else.</summary>
    /// <param name="needWarp">Something else comes to stand there: they hop aside.</param>
    public void Abort(bool needWarp)
    {
        if (IsAbort)
            return;
        IsAbort = true;
        if (!needWarp || Playable is not { } playable)
            return;
        foreach (var mewkin in playable.ArriveMewkins)
            mewkin.StateCommunication?.NeedWarp = true;
    }
}
