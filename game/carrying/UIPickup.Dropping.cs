/*
 * Brings a carried Mewkin back to the island once the finger has lifted. EndPickup lets go of it
 * and tries what lies below: a working facility first, then a decoration, and if neither takes it
 * in, DropField looks for a free place on the ground. The ways down share PlayDropCurve for leaps
 * and AwaitLanding for the end of the animation. PutDown runs last, even after a failure or a
 * cancellation, and gives back the camera, the buttons and the collider.
 */
using Engine.Physics;
using Vorneth.Sequences;

namespace Mewkin2;

// The finger has lifted.
public sealed partial class UIPickup
{
    /// <summary>Whoever has farther to go than this doesn't fall, but leaps.</summary>
    const float NearEnough = 1.2f;

    const float SeaLevel = 0.02f;

    /// <summary>So long the house may take to put it to work.</summary>
    const float Patience = 5f;

    /// <summary>
    /// Set by PutDown, which does its work only once.
    /// </summary>
    bool isPutDown;

    /// <summary>However it goes, the Mewkin is back on the island, and the player has the game back.</summary>
    async Task EndPickup()
    {
        // Without a current position there is no target, and the Mewkin goes straight to the
        // field.
        var target = currentPosition is null ? null : currentTarget.OrNull();
        ChangePickupState(PickupState.Drop);
        lights.End();
        using var hold = CommonUI.KeepTouchesOff();
        try
        {
            LetGo();
            GameUI.I.Top.ChangeVisible(prevAnchor);
            if (Target is { } held)
                await Drop(held, target);
        }
        catch (OperationCanceledException) when (IsGone || Target is null)
        {
        }
        catch (Exception error)
        {
            // A cancellation is reported too if this screen and its Target are both still there;
            // only one that follows from their end passes silently.
            Faults.Report(error, this, "putting a Mewkin down");
        }
        finally
        {
            PutDown();
        }
        // Popped only while it is on top, as otherwise another screen would be closed in its
        // place.
        if (!IsGone && Stacker.IsAlive() && Stacker.Peek == this)
            await Stacker.Pop();
    }

    async Task Drop(MewkinBase held, ObjectBase? target)
    {
        SoundEffects.Play(
            held.VoiceType == MewkinBase.Voice.Feminine ? SE_ID.Placement_Mewkin_PlaceDrop_Girl : SE_ID.Placement_Mewkin_PlaceDrop_Boy);
        if (!await IfNeedAssignPlayable(held, target))
            await DropField(held);
    }

    /// <returns>False when nothing below takes it in.</returns>
    async Task<bool> IfNeedAssignPlayable(MewkinBase held, ObjectBase? target)
    {
        if (held is PlayerMewkin worker && FieldThings.WorkplaceOf(target) is { IsWorking: true } root)
        {
            // The first slot at work, or -1 if there is none: with slot 0 idle and slots 1 and 2
            // working, it is 1.
            var slot = Enumerable.Range(0, root.MaxSlot).FirstOrDefault(root.IsWorkingBySlot, -1);
            if (root.Playable?.WorkStartPoint(slot) is { } place)
            {
                await AssignFacility(worker, root, slot, place);
                return true;
            }
        }
        // A decoration needs an entry point 0. If it refuses after the leap, the false returned
        // here sends the Mewkin on to DropField.
        return target is DecoControl { Playable: { } playable } deco && playable.GetEntryPoint(0) is { } entry
            && await AssignDeco(held, deco, playable, entry);
    }

    /// <summary>It takes the place, whoever had that.</summary>
    async Task AssignFacility(PlayerMewkin worker, FacilityControl house, int slot, Transform place)
    {
        house.RemoveAssignMewkin(slot);
        var doorstep = house.FindDoorstep();
        await PlayDropCurve(worker, (doorstep ?? place).Position);
        house.PlayAssignedAnimation(null, isPlayEffect: true);
        WorkplaceLights.Greet(worker, house);
        SoundEffects.Play(SE_ID.Placement_Mewkin_Placed);
        // Not awaited, so the landing plays on while the request is under way.
        house.RequestUpdateAssign(slot, worker.Data.UserCharaId, isForce: true).Forget();
        await AwaitLanding(worker);
        if (doorstep is not null && house.IsWorkingBySlot(slot))
            await GoIn(worker, house, doorstep);
        // Asked again because the leap, the landing and the walk through the door take time, in
        // which the work can end. The slot is then given up and the worker gets down to the field.
        if (!house.IsWorkingBySlot(slot))
        {
            // The last product was done meanwhile.
            house.RequestUpdateAssign(slot, null, isForce: true).Forget();
            await DropField(worker);
            return;
        }
        house.SetMewkinToSlot(slot, worker, isStartWork: true);
        // Whichever comes first ends the wait. Running out of time is no error: EndPickup simply
        // goes on to PutDown.
        var until = Clock.Now + Patience;
        await Wait.Until(() => worker.WorkingFacility == house || Clock.Now > until, DestroyToken);
    }

    async Task GoIn(PlayerMewkin worker, FacilityControl house, Transform doorstep)
    {
        const float pace = 1.6f, behindTheDoor = 1f;
        house.TurnFrontDoor(isOpen: true, worker);
        try
        {
            // The doorstep's forward points out of the house, so the goal lies 1 behind it: a
            // doorstep at z = 5 with forward (0, 0, 1) leads to z = 4.
            var inside = doorstep.Position - doorstep.Forward * behindTheDoor;
            worker.MoveControl.MoveSpeed = pace;
            worker.MoveControl.MoveToPosition(inside, (Action?)null, isCheckForward: false);
            await Wait.Until(() => !worker.MoveControl.IsMove, DestroyToken);
        }
        finally
        {
            // The door closes even if the walk is cancelled, provided the house still exists.
            if (house.IsAlive())
                house.TurnFrontDoor(isOpen: false, worker);
        }
    }

    /// <returns>False when there is no room after all.</returns>
    async Task<bool> AssignDeco(MewkinBase held, DecoControl deco, DecoPlayable playable, Transform entry)
    {
        // Invitations stay off during the leap, so that nobody is called into the place that is
        // being cleared. The finally block turns them on again even if the leap is cancelled.
        playable.inviter.IsEnableInvite = false;
        try
        {
            playable.ReleaseAllPlayingMewkin();
            deco.ClearWaitMewkins();
            held.Model.ForceAimEnd(0f);
            await PlayDropCurve(held, entry.Position);
            held.CachedTransform.Rotation = entry.Rotation;
        }
        finally
        {
            playable.inviter.IsEnableInvite = true;
        }
        return deco.IsAlive() && playable.JoinDeco(held);
    }

    /// <summary>On the grass it falls; from a roof, out of the sea or off somebody's head it gets down in a leap.</summary>
    async Task DropField(MewkinBase held)
    {
        var start = held.CachedTransform.Position;
        // The ray starts 1 above the Mewkin and goes straight down. Ground hit at a height of 0.01
        // counts as sea, at 0.5 as land, and no hit at all as land.
        var isWet = Cast.Ray(new Ray(start + Vector3.UnitY, -Vector3.UnitY), CameraManager.Laycast3DLength, out var below, Ground)
            && below.Point.Y <= SeaLevel;
        if (isWet)
            await FallIntoTheSea(held, below.Point);
        // With no place found it stays where it is, and PutDown searches once more if it has no
        // move point.
        if (FindLanding(held) is not { } landing)
            return;
        held.SetMovePoint(landing, true);
        // Start takes the landing's height, so only the distance to the side counts: 0.9 is a
        // fall, 1.5 a leap. Out of the sea it is a leap at any distance.
        if (isWet || !Utility.InDistance(start with { Y = landing.WorldPos.Y }, landing.WorldPos, NearEnough))
            await PlayDropCurve(held, landing.WorldPos);
        else
        {
            held.ApplyPositionByMovePoint();
            Play(held, dropSequence);
        }
        await AwaitLanding(held);
        if (isWet)
            await PlayDrop(held, dropWetSequence);
    }

    async Task PlayDrop(MewkinBase held, Sequence? sequence)
    {
        Play(held, sequence);
        await AwaitLanding(held);
    }

    /// <summary>The nearest place where it doesn't stand in anybody.</summary>
    static MovePoint? FindLanding(MewkinBase held)
    {
        // A point that suits this Mewkin comes first, then any free one with passing through
        // allowed. Null if neither exists.
        var (path, here) = (FieldManager.I.Path, held.CachedTransform.Position);
        return path.GetNearPointFor(held, here) ?? path.GetNearFreePoint(here, isPassThrough: true);
    }

    async Task FallIntoTheSea(MewkinBase held, Vector3 water)
    {
        const float fall = 0.18f, under = 0.35f;
        // It sinks to 1 below the surface, with one splash on going in and another just before the
        // leap out.
        await held.CachedTransform.MoveTo(water - Vector3.UnitY, fall).Ease(Ease.InQuad).EndWith(DestroyToken);
        ServiceLocator<IFieldEffects>.Instance?.PlayOneShot(EffectId.MapView_TapOcean, water);
        SoundEffects.Play(SE_ID.OCEANMAP_TAP_WATER_SURFACE);
        await Wait.Seconds(under, DestroyToken);
        ServiceLocator<IFieldEffects>.Instance?.PlayOneShot(EffectId.MapView_TapOcean, water);
    }

    /// <summary>Head over heels through the air.</summary>
    async Task PlayDropCurve(MewkinBase held, Vector3 goal)
    {
        var (start, size) = (held.CachedTransform.Position, held.DefaultScale);
        // A sequence of 1 second with 0.2 cut gives 0.8. A missing sequence counts as 0, and the
        // flight never takes less than 0.3.
        var duration = Math.Max(0.3f, (dropCurveSequence?.Duration ?? 0f) - mewkinThrowAnimCutTime);
        Play(held, dropCurveSequence);
        try
        {
            await Tweens.FromTo(0f, 1f, duration, way =>
            {
                // The curve's height is added to the straight line: halfway from height 0 to 2,
                // with the curve at 1, the Mewkin is at 2.
                held.CachedTransform.Position = Vector3.Lerp(start, goal, Math.Clamp(way, 0f, 1f))
                    + new Vector3(0, mewkinThrowYCurve.Evaluate(way), 0);
                held.CachedTransform.LocalScale = size * mewkinThrowScaleCurve.Evaluate(way);
            }).Ease(Ease.Linear).EndWith(held).EndWith(DestroyToken);
        }
        finally
        {
            // A flight that breaks off would otherwise leave it at the size the curve had reached.
            if (held.IsAlive())
                held.CachedTransform.LocalScale = size;
        }
        // After a cancellation it is neither set on the goal nor given the landing sequence.
        DestroyToken.ThrowIfCancellationRequested();
        held.CachedTransform.Position = goal;
        Play(held, dropEndSequence);
    }

    static void Play(MewkinBase held, Sequence? sequence)
    {
        if (sequence is not null)
            held.Director?.Play(sequence);
    }

    /// <summary>
    /// A Mewkin without a Director counts as landed at once.
    /// </summary>
    async Task AwaitLanding(MewkinBase held) => await Wait.Until(() => held.Director is not { IsPlaying: true }, DestroyToken);

    /// <summary>It no longer hangs.</summary>
    void LetGo()
    {
        // A null hanging means that it was let go before, so the second call, from PutDown,
        // changes nothing.
        if (Target is not { } held || hanging is null)
            return;
        held.AIRunner.Pop(hanging);
        held.AIRunner.IsAutoRun = false;
        held.Director?.UserData = userDataBefore;
        held.Animator?.SetBool(CharaBase.APH_Assign, false);
        held.StopSequence();
        held.PlayAnimation(CharaBase.ASH_Idle, 0f, false);
        hanging = null;
    }

    /// <summary>Whatever happened to the carrying: whoever has nothing to do stands somewhere and lives on.</summary>
    void PutDown()
    {
        if (isPutDown || mewkin is null)
            return;
        isPutDown = true;
        cameraHold?.Dispose();
        lights.End();
        if (GameUI.IsValid && GameUI.I.Top.IsAlive())
            GameUI.I.Top.SetButtonEnables(true);
        ResetTargetGridObject(currentTarget.OrNull());
        // What belongs to the player is given back above this check, so a Mewkin that is gone
        // can't keep the camera or the buttons.
        if (Target is not { } held)
            return;
        LetGo();
        claim?.Dispose();
        held.CachedColliderEnabled = true;
        // Without a StateFree neither its place nor its behaviour is touched.
        if (held.StateFree is not { } free || !FieldManager.IsValid)
            return;
        // It needs its place on the ground before StartOver sets it going again.
        MewkinToGround(held);
        free.StartOver(pause: 0f);
    }

    static void MewkinToGround(MewkinBase held)
    {
        // A point that DropField has already set is kept; the search is only for a drop that broke
        // off earlier or found none.
        if (held.MovePoint is null)
            held.SetMovePoint(FindLanding(held), true);
        held.ApplyPositionByMovePoint();
    }
}
