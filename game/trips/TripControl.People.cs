namespace Mewkin2;

// Who goes along, and who looks after the place.
public abstract partial class TripControl
{
    UniqueNPC? npcMewkin;

    /// <summary>The captain's number, or the guide's.</summary>
    protected abstract int NpcId { get; }

    /// <summary>How many go at most.</summary>
    public abstract int MostTravellers { get; }

    /// <summary>In the order of their places.</summary>
    [field: NotSaved] public List<PlayerMewkin> Travellers { get; protected set; } = [];

    public UniqueNPC? NpcMewkin => npcMewkin.OrNull();

    /// <summary>Those who carry home what was found, whoever steers first.</summary>
    public List<MewkinBase> GetBearers()
        => [.. ((MewkinBase?[])[NpcMewkin, .. Travellers]).OfType<MewkinBase>().Where(static mewkin => !mewkin.IsGone)];

    protected abstract void Send(MewkinBase mewkin, StateTrip.Param param);

    /// <summary>Back to its own life.</summary>
    protected abstract void Release(MewkinBase mewkin);

    public async Task InviteNpcMewkin(CancellationToken token)
    {
        try
        {
            await Wait.Until(
                static () => ServiceLocator<ICharaManager>.Instance is CharaManager { IsCompleteInitUniqueNPC: true, Resource: not null },
                token);
            npcMewkin = await ServiceLocator<ICharaManager>.Instance!.GetUniqueNPCAndCreateIfNotExists(NpcId, token);
            if (NpcMewkin is not { } npc)
                return;
            await Wait.Until(() => npc.IsEndSetup && Playable?.AIHolder is not null, token);
        }
        catch (OperationCanceledException)
        {
            return;
        }
        if (npcMewkinTransform.IsAlive())
            (NpcMewkin.CachedTransform.Position, NpcMewkin.CachedTransform.Rotation) =
                (npcMewkinTransform.Position, npcMewkinTransform.Rotation);
        NpcMewkin.Show(isImmediate: true);
        Send(NpcMewkin, new StateTrip.Param(
            Playable!.AIHolder!.UniqueNPCAI, Playable.NpcStartAnchor, Playable.NpcStartAnchor, Playable.NpcFinishAnchor, this));
        Playable.StartPlayable(this);
    }

    public void ReturnNpcMewkin()
    {
        if (NpcMewkin is { } npc)
            Release(npc);
        ServiceLocator<ICharaManager>.Instance?.RemoveMewkin(npcMewkin, isDestroy: true);
    }

    /// <summary>Those who are least missed elsewhere.</summary>
    List<PlayerMewkin> GetAutoAssignPlayerMewkins()
        => [.. (ServiceLocator<ICharaManager>.Instance?.GetAllExplorableMewkin() ?? [])
            .OrderBy(static mewkin => mewkin.AssignmentPriorityPoint).Take(MostTravellers)];

    protected void StartTravellers()
    {
        for (var slot = 0; slot < Travellers.Count; slot++)
            SetMewkinToSlot(slot, Travellers[slot], isForce: false);
    }

    protected void EndTravellers()
    {
        foreach (var mewkin in Travellers)
            if (mewkin.IsAlive())
                Release(mewkin);
    }

    public void SetMewkinToSlot(int slot, PlayerMewkin mewkin, bool isForce)
    {
        if ((isForce || Trip == ITripBase.TripState.Preparation) && mewkin.IsAlive() && Playable is { AIHolder: { } scripts } places)
            Send(mewkin, new StateTrip.Param(
                scripts.GetMewkinAI(mewkin), places.GetCalledSlotAnchor(slot), places.GetBriefingSlotAnchor(slot),
                places.GetReturnSlotAnchor(slot), this, slot)
            {
                StartDelay = places.GetBriefingSlotDelay(slot), ReturnDelay = places.GetReturnSlotDelay(slot),
            });
    }

    /// <summary>Others go instead. Whoever stays after all is somewhere on the island again.</summary>
    public void ChangeTravellers(IReadOnlyCollection<PlayerMewkin> chosen)
    {
        foreach (var mewkin in Travellers.Except(chosen).Where(static mewkin => mewkin.IsAlive()))
        {
            mewkin.Hide(isImmediate: true);
            mewkin.ForceFree();
        }
        Travellers.RemoveAll(mewkin => !chosen.Contains(mewkin));
        EndTravellers();
        Travellers = [.. chosen];
        foreach (var mewkin in Travellers)
            mewkin.Show(isImmediate: true);
        StartTravellers();
    }
}
