namespace Mewkin2;

// What is to be seen of those who work here, beside their work.
public partial class FacilityControl
{
    const float TurnDuration = 0.4f, AimDuration = 0.2f;

    /// <summary>Where they come out when the work is done.</summary>
    public Transform? endWorkPosition;

    /// <summary>Once everybody has time again, they come out and are praised.</summary>
    public async Task EndWorkDirection(IReadOnlyList<PlayerMewkin> mewkinList)
    {
        if (mewkinList.Count == 0)
            return;
        await Wait.Until(() => mewkinList.All(static mewkin => !mewkin.IsAlive() || mewkin.IsFree || mewkin.IsWorking), DestroyToken);
        foreach (var mewkin in mewkinList)
            if (mewkin is { IsGone: false, IsFree: true })
                Praise(mewkin).Forget();
    }

    async Task Praise(PlayerMewkin mewkin)
    {
        using var claim = mewkin.Claims.Take();
        await EndWorkMewkinDirection(mewkin);
    }

    public virtual async Task EndWorkMewkinDirection(PlayerMewkin mewkin)
    {
        StepOut(mewkin);
        TurnFrontDoor(isOpen: true, mewkin);
        try
        {
            await Perform(mewkin, FacilityManager.I.DropSequence);
            await Perform(mewkin, FacilityManager.I.WorkEndSequence);
        }
        finally
        {
            if (this.IsAlive())
                TurnFrontDoor(isOpen: false, mewkin);
        }
    }

    protected static async Task Perform(PlayerMewkin mewkin, Vorneth.Sequences.Sequence? sequence)
    {
        if (sequence is not null && mewkin.IsOnItsFeet)
            await mewkin.PlaySequence(sequence, token: mewkin.DestroyToken);
    }

    protected void StepOut(PlayerMewkin mewkin)
    {
        var path = FieldManager.I.Path;
        var start = endWorkPosition.OrNull()?.Position ?? mewkin.CachedTransform.Position;
        var point = path.GetNearFreePoint(start, false, null) ?? MakeRoom(path.GetNearWalkablePoint(start, false, 0f));
        mewkin.SetMovePoint(point, true);
        if (endWorkPosition.IsAlive())
            (mewkin.CachedTransform.Position, mewkin.CachedTransform.Rotation) = (endWorkPosition.Position, endWorkPosition.Rotation);
        else
            mewkin.ApplyPositionByMovePoint();
    }

    /// <summary>
    /// Where somebody lands who comes through the air. None if the roof is up, or where
    /// there is no door: then the way leads straight to the place.
    /// </summary>
    public Transform? FindDoorstep() => WhetherDisplayUpperNow && m_doorControl is { FrontDoor: >= 0 } ? endWorkPosition.OrNull() : null;

    /// <summary>Where there is one.</summary>
    public void TurnFrontDoor(bool isOpen, PlayerMewkin mewkin)
    {
        if (m_doorControl is not { FrontDoor: >= 0 and var door } doors)
            return;
        if (isOpen)
            doors.Open(door, mewkin);
        else
            doors.Close(door, mewkin);
        OnUpdateOpenRate();
    }

    /// <summary>Nothing that was begun for this one inside goes on: it has left, maybe in the midst of something.</summary>
    public void LetGo(MewkinBase mewkin)
    {
        RemoveChara(mewkin);
        Playable?.ReleasePathUsed(mewkin);
        m_doorControl?.CloseBehind(mewkin);
        OnUpdateOpenRate();
    }

    /// <summary>Whoever stands there finds another place.</summary>
    static MovePoint? MakeRoom(MovePoint? point)
    {
        if (point is { Chara: { } other } && FieldManager.I.Path.GetRandomFreePoint() is { } aside)
            other.MoveControl.Warp(aside, true, true);
        return point;
    }

    /// <summary>Inside, it takes the light of the house.</summary>
    /// <returns>Whether its work leads it out now and then.</returns>
    bool UpdateMewkinLightVector(PlayerMewkin mewkin, IWorkerAI? ai)
    {
        if (!IsUpper)
            return false;
        if (ai is null || ai.IsStartInDoor)
            mewkin.Model.StartIndoorMode();
        else
            mewkin.Model.SetDefaultMode();
        return ai is { UseMixedLight: true };
    }

    void UpdateMewkinsLightVector()
    {
        for (var slot = 0; slot < MaxSlot; slot++)
            if (MewkinAt(slot) is { } mewkin && mewkin.WorkingFacility == this)
                UpdateMewkinLightVector(mewkin, WorkerAIOf(slot, mewkin));
    }

    public void UpdateWorkerColliderEnabled(bool isEnabled)
    {
        foreach (var work in MewkinWorks)
            if (work is { Worker.IsGone: false })
                work.Worker.CachedColliderEnabled = isEnabled;
    }

    /// <summary>Whoever waits for work there looks at the player.</summary>
    public virtual void LookAtCamera(int slotId)
    {
        if (MewkinAt(slotId) is { WorkingFacility: { isWorking: false } } mewkin)
            LookAtCamera(slotId, mewkin);
    }

    protected void LookAtCamera(int slotId, PlayerMewkin mewkin)
    {
        if (!CameraManager.IsValid)
            return;
        var camera = CameraManager.I.Control.CachedTransform;
        if (WorkerAIOf(slotId, mewkin)?.WorkStyleType != WorkStylePostureType.Sitting)
            mewkin.MoveControl.RotationToPosition(camera.Position, TurnDuration, null);
        mewkin.Model.AimStart(new LookAtFeature.Data(camera), AimDuration);
    }

    public void MoveAtStartPositionByEndWorkAndOpenUI()
    {
        if (!isRequestEndCreationAll || isForceClose)
            return;
        for (var slot = 0; slot < MewkinWorks.Length; slot++)
            if (WorkAt(slot)?.Worker?.StateWork is not null)
                LookAtCamera(slot);
    }

    // Where Mewkins stand who come to look.
    protected override float MewkinWaitPointZoneScale => 0.75f;
    protected override Vector3 MewkinWaitPointZoneOffset => new(0, 0, DefaultGridSizeToUnit.Z * 0.25f * MewkinWaitPointZoneScale);

    /// <summary>A house doesn't tell of its free places; the fishing bridge does.</summary>
    public virtual void UpdatePlacementAssignAlertIcon() { }
    public virtual void ClosePlacementAssignAlertIcon() { }
}
