using System.Collections;

namespace Mewkin2;

/// <summary>
/// Lets Mewkins play with a decoration, or with what grows and stands on the
/// island: each at a place of its own, with its own script.
/// </summary>
public sealed class DecoPlayable : PlayableHolder
{
    /// <summary>A place where one Mewkin plays.</summary>
    [Serializable]
    public sealed class SlotInfo
    {
        public Transform EntryPoint = null!;

        /// <summary>What it does there.</summary>
        public DataAsset? AI;

        /// <summary>Higher ones are taken first.</summary>
        public int Priority;

        [NotSaved] public int Id;

        public IRootAI? RootAI => AI as IRootAI;

        MewkinBase? player;
        StatePlayDeco.Param? latest;

        public MewkinBase? PlayingMewkin { get => player.OrNull(); set => player = value; }
        public bool IsFree => AI is not null && PlayingMewkin is null;

        /// <summary>Mostly it is the same for one Mewkin as for the one before.</summary>
        internal StatePlayDeco.Param Invitation(DecoPlayable playable, DecoControl? deco, bool isWaitAllMember)
        {
            if (latest is null || latest.RootAI != RootAI || latest.IsWaitAllMember != isWaitAllMember)
                latest = new StatePlayDeco.Param(playable, deco, RootAI, Id, isWaitAllMember, IsAutoStart: false);
            return latest;
        }
    }

    public DecoConductorRootStateMachine? conductorAI;
    public SlotInfo[] slotInfos = [];
    public DecoInviter inviter = new();

    /// <summary>So much room one takes who plays.</summary>
    const float Elbowroom = 0.6f;

    readonly List<MewkinBase> arriveMewkins = new(4);

    ObjectBase thing = null!;

    /// <summary>Somebody's script ended in the midst of it, and may have left things lying about.</summary>
    bool isLeftOpen;

    /// <summary>Those who are at their places, in the order in which they came.</summary>
    public IReadOnlyList<MewkinBase> ArriveMewkins => arriveMewkins;

    public int ArriveMewkinCount => arriveMewkins.Count;

    /// <summary>How many can play at once.</summary>
    public int MaxCapacity => slotInfos.Count(static slot => slot.AI is not null);

    /// <summary>How many have a place, whether or not they are there yet.</summary>
    public int MewkinCount => slotInfos.Count(static slot => slot.PlayingMewkin is not null);

    /// <summary>How many more can come.</summary>
    public int CurrentCapacity => MaxCapacity - MewkinCount;

    public bool IsFull => CurrentCapacity == 0;

    /// <summary>It has room, and wants company.</summary>
    public bool CanInvite => inviter.CanInvite(thing, this);

    protected override void OnInit()
    {
        thing = Get<ObjectBase>()!;
        for (var i = 0; i < slotInfos.Length; i++)
        {
            slotInfos[i].Id = i;
            slotInfos[i].Invitation(this, thing as DecoControl, inviter.isWaitAllMewkin);
        }
        InitConductorAI(conductorAI);
    }

    public override IEnumerator Preload(ObjectBase owner)
    {
        yield break;
    }

    public override CharaBase? GetCharaBySlot(int slot) => GetSlotInfo(slot)?.PlayingMewkin;
    public SlotInfo? GetSlotInfo(int slot) => slot >= 0 && slot < slotInfos.Length ? slotInfos[slot] : null;
    public Transform? GetEntryPoint(int slot)
        => GetSlotInfo(slot) is { } place ? inviter.GetOverrideEntryPoint(slot) ?? place.EntryPoint : null;

    public bool IsPlaceToPlay(Vector3 position)
        => Array.Exists(slotInfos, slot => Utility.InDistance(slot.EntryPoint.Position, position, Elbowroom));

    /// <summary>The nearest of those with the highest priority.</summary>
    SlotInfo? GetFreeSlot(Vector3 position)
    {
        var (best, least) = ((SlotInfo?)null, 0f);
        foreach (var slot in slotInfos)
            if (slot.IsFree && Vector3.DistanceSquared(slot.EntryPoint.Position, position) is var distance
                && (best is null || slot.Priority > best.Priority || slot.Priority == best.Priority && distance < least))
                (best, least) = (slot, distance);
        return best;
    }

    /// <returns>False when there is no place for it, or when it has something else to do.</returns>
    public bool StartPlay(MewkinBase mewkin, bool isWaitAllMember)
    {
        if (GetFreeSlot(mewkin.CachedTransform.Position) is not { } slot)
            return false;
        var isFirst = MewkinCount == 0;
        slot.PlayingMewkin = mewkin;
        if (!mewkin.StartPlayDecoParts(slot.Invitation(this, thing as DecoControl, isWaitAllMember)))
        {
            slot.PlayingMewkin = null;
            return false;
        }
        if (isFirst)
            StartPlayable(thing);
        return true;
    }

    /// <param name="mewkin">Its place is free again.</param>
    /// <param name="isCalledAway">Its script didn't come to an end.</param>
    public void EndPlay(MewkinBase mewkin, bool isCalledAway)
    {
        arriveMewkins.Remove(mewkin);
        PropTurns.Leave(this, mewkin);
        foreach (var slot in slotInfos)
            if (slot.PlayingMewkin == mewkin)
                slot.PlayingMewkin = null;
        isLeftOpen |= isCalledAway;
        if (MewkinCount > 0)
            return;
        EndPlayable();
        if (isLeftOpen)
            PutRight();
    }

    /// <summary>As if nobody had ever played there.</summary>
    void PutRight()
    {
        isLeftOpen = false;
        foreach (var sounds in Owner.FindAll<AudioObjectBinder>())
            sounds.StopAndRemoveAudioAll();
        StopAnimators();
        ResetNamedObjects();
        ResetConductorAI(conductorAI);
    }

    public void Arrive(MewkinBase mewkin)
    {
        if (!arriveMewkins.Contains(mewkin))
            arriveMewkins.Add(mewkin);
    }

    /// <summary>The player wishes for company there.</summary>
    public void OnTap() => inviter.Invite(thing, this);

    /// <summary>A Mewkin would like to play, and may bring others.</summary>
    public bool JoinDeco(MewkinBase mewkin) => inviter.Invite(thing, this, mewkin);

    /// <summary>Nobody has been here yet.</summary>
    public void StartOver()
    {
        EndPlayable();
        arriveMewkins.Clear();
        foreach (var slot in slotInfos)
            slot.PlayingMewkin = null;
        ResetConductorAI(conductorAI);
    }

    public void ReleaseAllPlayingMewkin()
    {
        if (MewkinCount == 0)
            return;
        foreach (var slot in slotInfos)
            slot.PlayingMewkin?.ForceEndPlayDecoParts();
        PutRight();
    }

    /// <summary>Whoever is out for a drive is elsewhere.</summary>
    public void OnStartVanish() => Each(static mewkin =>
    {
        if (mewkin.RidingVehicle is null)
            mewkin.Hide();
    });

    public void OnEndVanish() => Each(static mewkin => mewkin.Show());
    public void AudioStop() => Each(static mewkin => mewkin.AudioObjectControl?.AudioStopAll());

    void Each(Action<MewkinBase> call)
    {
        foreach (var slot in slotInfos)
            if (slot.PlayingMewkin is { } mewkin)
                call(mewkin);
    }

    protected override void OnUpdate()
    {
        if (IsPlayable)
            UpdatePlayableObjects();
        else
            inviter.UpdateAutoInvite(thing, this);
    }
}
