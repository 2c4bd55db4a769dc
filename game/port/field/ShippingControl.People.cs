/*
 * Brings the captain and the traveller to the port and starts their scripts there. InviteNpcMewkin
 * waits for the character manager, the captain and the port's scripts in turn, and ReturnNpcMewkin
 * undoes it. The traveller is changed by StartPlaceMewkin, which goes through
 * StartShippingMewkinAI to SetMewkinToSlot, where State decides whether the script may start.
 */
namespace Mewkin2;

// Who goes along, and who looks after the port.
public sealed partial class ShippingControl
{
    /// <summary>The captain.</summary>
    const int NpcId = 15;

    PlayerMewkin? assignMewkin;
    UniqueNPC? npcMewkin;

    /// <summary>The one who makes the trip.</summary>
    public PlayerMewkin? AssignMewkin
    {
        get => assignMewkin.OrNull();
        set => assignMewkin = value;
    }

    public UniqueNPC? NpcMewkin => npcMewkin.OrNull();

    public async Task InviteNpcMewkin(CancellationToken token)
    {
        try
        {
            await Wait.Until(static () => ServiceLocator<ICharaManager>.Instance is CharaManager { IsCompleteInitUniqueNPC: true, Resource: not null }, token);
            npcMewkin = await ServiceLocator<ICharaManager>.Instance!.GetUniqueNPCAndCreateIfNotExists(NpcId, token);
            if (NpcMewkin is not { } npc)
                return;
            // The captain's script comes from AIHolder, so both the captain's setup and the loaded
            // scripts are needed before going on.
            await Wait.Until(() => npc.IsEndSetup && Playable?.AIHolder is not null, token);
        }
        catch (OperationCanceledException)
        {
            // Cancelling ends the invitation quietly; a captain who already came stays in
            // npcMewkin, where ReturnNpcMewkin finds it.
            return;
        }
        if (npcMewkinTransform.IsAlive())
            (NpcMewkin.CachedTransform.Position, NpcMewkin.CachedTransform.Rotation) = (npcMewkinTransform.Position, npcMewkinTransform.Rotation);
        NpcMewkin.Show(isImmediate: true);
        NpcMewkin.StartShipping(new StateShipping.Param(Playable!.AIHolder!.UniqueNPCAI, Playable.NpcStartAnchor, Playable.NpcStartAnchor, Playable.NpcFinishAnchor, this));
        Playable.StartPlayable(this);
    }

    public void ReturnNpcMewkin()
    {
        NpcMewkin?.EndShipping();
        // Passes the field itself, so the manager also gets a captain that NpcMewkin would report
        // as null.
        ServiceLocator<ICharaManager>.Instance?.RemoveMewkin(npcMewkin, isDestroy: true);
    }

    /// <summary>Whoever is least missed elsewhere.</summary>
    public PlayerMewkin? GetAutoAssignPlayerMewkin() => ServiceLocator<ICharaManager>.Instance?.GetAllExplorableMewkin().MinBy(static mewkin => mewkin.AssignmentPriorityPoint);

    /// <summary>
    /// SetupState calls this before it works out State, which at first is still Preparation, so the
    /// traveller of a running trip gets the script too.
    /// </summary>
    public void StartShippingMewkinAI()
    {
        if (AssignMewkin is { } mewkin)
            SetMewkinToSlot(mewkin, isForce: false);
    }

    public void EndShippingMewkinAI() => AssignMewkin?.EndShipping();

    /// <summary>
    /// Forcing skips only the check of State; without loaded scripts nothing starts either way.
    /// </summary>
    public void SetMewkinToSlot(PlayerMewkin mewkin, bool isForce)
    {
        if ((isForce || State == ShippingState.Preparation) && Playable is { AIHolder: { } scripts } places)
            mewkin.StartShipping(new StateShipping.Param(scripts.MewkinAI.GetAI(mewkin), places.CalledAnchor, places.BriefingAnchor, places.ReturnAnchor, this));
    }

    /// <summary>Somebody else makes the trip.</summary>
    public void StartPlaceMewkin(int slot, PlayerMewkin mewkin)
    {
        if (AssignMewkin is { } before)
        {
            // The former traveller is hidden at once, leaves the trip unseen and then shows up
            // again.
            before.Hide(isImmediate: true);
            before.EndShipping();
            before.Show();
        }
        AssignMewkin = mewkin;
        mewkin.Show(isImmediate: true);
        StartShippingMewkinAI();
    }
}
