/*
 * Carries out the steps in which actors enter, leave, walk, gesture, change face or look at
 * something. Actors are reached through numbered slots: `PlayCmdCharIn` fills one and
 * `PlayCmdCharOut` empties it, while the other steps look the slot up and do nothing if they find
 * nobody. Places are reckoned from the actor in slot 0, turned with the stage by `OnStage` and
 * raised to the ground by `OnGround`. A busy Mewkin is replaced by a double, whose `Original` lets
 * `IsTalking` count both as one.
 */
using Engine.Physics;

namespace Mewkin2;

// Those who talk come, go, walk, gesture and look at each other.
public sealed partial class UITalkTop
{
    /// <summary>Some steps mean the player's partner when they name nobody.</summary>
    TalkMewkinController? SlotOrFirst(int slotId) => GetTalkMewkinController(Math.Max(0, slotId));

    Vector3 BasePosition => GetActor(0)?.CachedTransform.Position ?? Vector3.Zero;

    /// <summary>An area that the player sees from elsewhere has its stage turned, and everybody on it with it.</summary>
    static Quaternion Stage => FieldManager.Here?.MissionAchievedTalkData?.Point.Rotation ?? Quaternion.Identity;

    /// <summary>
    /// Turns the offset from slot 0, not the place itself. With slot 0 at (10, 0, 0) and a stage
    /// turned by half a circle about the upright axis, (12, 0, 0) becomes (8, 0, 0).
    /// </summary>
    Vector3 OnStage(Vector3 place) => BasePosition + Vector3.Transform(place - BasePosition, Stage);

    /// <summary>Whoever is at work sends a double.</summary>
    async Task PlayCmdCharIn(CmdCharIn command)
    {
        if (FindActor(command) is not { } mewkin)
            return;
        mewkin.ForceEndPlayDecoParts();
        mewkin.ForceEndRandomAction();
        var isTemporary = mewkin is PlayerMewkin { IsWorkable: false };
        // If no double can be made, the Mewkin itself takes the slot.
        if (isTemporary)
            mewkin = await CreateDouble((PlayerMewkin)mewkin, Playing) ?? mewkin;
        // The talk may have ended while the double was being made. No slot holds it yet, so it has
        // to be removed here; the type test spares a Mewkin that merely stood in for a missing
        // double.
        if (Playing.IsCancellationRequested)
        {
            if (mewkin is ManekinMewkin late && isTemporary)
                ServiceLocator<ICharaManager>.Instance.RemoveManekinModel(late);
            return;
        }
        mewkin.ResetAnimatorController();
        // The slot is emptied before it is filled, so that its former actor is signed off.
        UnRegistMewkin(command.SlotId);
        RegistMewkin(mewkin, command.SlotId, isField: true, command.IsStayEnd, isTemporary, isRegistReplaceName: true);
        mewkin.CachedTransform.Position = OnGround(OnStage(command.GetPos(BasePosition)));
        mewkin.CachedTransform.Rotation = Stage * Angles.FromEuler(command.GetRot());
        // Comes last, so that the actor isn't shown at its old place first.
        mewkin.Show();
    }

    /// <summary>Where it came from nobody is to be seen until the talk is over.</summary>
    void PlayCmdCharOut(CmdCharOut command)
    {
        // Fetched before the slot is emptied, because afterwards the slot no longer leads to it.
        var mewkin = GetActor(command.SlotId);
        UnRegistMewkin(command.SlotId);
        if (mewkin.IsAlive() && !ServiceLocator<ICharaManager>.Instance.ShowMode)
            mewkin.Hide(isImmediate: true);
    }

    /// <summary>Beside the first one the ground may rise. What lies below, like the sea under a quay, is none of theirs.</summary>
    static Vector3 OnGround(Vector3 place)
        => Cast.Ray(new Ray(place + Vector3.UnitY, -Vector3.UnitY), 1f, out var ground, 1 << LayerDefine.FieldDragTarget)
            ? ground.Point
            : place;

    /// <summary>For a Mewkin that the player hasn't met, or that talks already, another one takes the part.</summary>
    MewkinBase? FindActor(CmdCharIn command)
    {
        var wanted = command.GetMewkin();
        // Another kind of character is returned as it is, even null. For a player's Mewkin the
        // search below starts if it is missing or already talks.
        if (command.charaType != CmdCharIn.CharaType.PlayerMewkin || wanted is not null && !IsTalking(wanted))
            return wanted;
        // The first one that isn't talking is taken. If there is none the result is null, and
        // `PlayCmdCharIn` leaves the slot as it was.
        return Array.Find(ServiceLocator<ICharaManager>.Instance.GetAllPlayerMewkin(), other => !IsTalking(other));
    }

    /// <summary>Also by a double.</summary>
    bool IsTalking(MewkinBase mewkin) => Array.Exists(
        talkMewkinList,
        slot => slot.Mewkin == mewkin || slot.Mewkin is ManekinMewkin { Original: { } original } && original == mewkin);

    internal static async Task<MewkinBase?> CreateDouble(PlayerMewkin mewkin, CancellationToken token)
    {
        var characters = ServiceLocator<ICharaManager>.Instance;
        ManekinMewkin? copy = null;
        // Without master data there is nothing to copy, and the caller gets null.
        if (((IMewkinData)mewkin.Data).CharaMaster is { } chara)
            await TaskSteps.Await(
                (Component)characters,
                characters.CreateManekin(chara, null, made => copy = made, mewkin.Data.SkinId, mewkin.Data.MergedCharaModelSet),
                token);
        // This link makes `IsTalking` true for the Mewkin behind the double, so it can't be cast a
        // second time.
        copy?.Original = mewkin;
        return copy;
    }

    void PlayCmdBindMewkin(CmdBindFieldMewkin command)
    {
        if (GetTalkMewkinController(command.SlotId) is not { } slot)
            return;
        // The choice has an order: the manekin flag wins over the unique NPC, and a player's
        // Mewkin is what remains. The result is dropped, so the talk doesn't wait for it.
        _ = command.IsManekin
            ? slot.BindManekinMewkin(command.ManekinKey)
            : command.IsUniqueNPC ? slot.BindUniqueNPCMewkin(command.UniqueNPCId) : slot.BindPlayerMewkin(command.PlayerCharaId);
    }

    async Task PlayCmdCharMove(CmdMove command)
    {
        if (GetTalkMewkinController(command.SlotId) is not { Mewkin: { } mewkin } slot)
            return;
        var place = mewkin.CachedTransform;
        var (from, fromRotation) = (place.Position, place.Rotation);
        // A step either turns or walks. A turn keeps the place, so `to` equals `from`; a walk
        // keeps `toRotation` as it was and is turned towards its goal further down.
        var to = command.IsUpdateRot ? from : OnGround(OnStage(command.GetPos(BasePosition, from)));
        var toRotation = command.IsUpdateRot ? Stage * command.GetRot(fromRotation) : fromRotation;
        // The duration may depend on the distance, so the goal must be known by now. Zero or less
        // puts the actor there at once, without an animation.
        var seconds = command.GetDuration(from, to);
        if (seconds <= 0)
        {
            (place.Position, place.Rotation) = (to, toRotation);
            return;
        }
        slot.PlayAnimation(
            adventureCtrl!.ResourceManager!.ResourceSequence.Get(command.IsForceWalk ? ADVResrouceSequence.Walk : ADVResrouceSequence.Run),
            isLoop: true);
        if (!command.IsUpdateRot)
            mewkin.MoveControl.RotationToPosition(to);
        try
        {
            await Tweens.FromTo(0f, 1f, seconds, part =>
            {
                place.Position = Vector3.Lerp(from, to, part);
                // While walking, the rotation is left to `MoveControl`; writing it here would undo
                // that turn.
                if (command.IsUpdateRot)
                    place.Rotation = Quaternion.Slerp(fromRotation, toRotation, part);
            }).Ease(Engine.Ease.Linear).EndWith(place).EndWith(Playing);
        }
        finally
        {
            // The animation is looped and has to be stopped by hand, also when the move is
            // cancelled or fails.
            slot.StopAnimation();
        }
    }

    Task PlayCmdMotion(CmdAnimation command)
        => Gesture(SlotOrFirst(command.SlotId), adventureCtrl!.ResourceManager!.ResourceSequence.Get(command.Key), command.IsLoop);

    Task PlayCmdRandomAnimation(CmdRandomAnimation command)
    {
        var (sequence, isLoop) = adventureCtrl!.ResourceManager!.ResourceSequence.GetFromGroup(command.FileName);
        // A slot id of -1 becomes 0 in `SlotOrFirst`, so such a step goes to slot 0.
        return Gesture(SlotOrFirst(command.SlotId), sequence, isLoop);
    }

    static Task Gesture(TalkMewkinController? slot, Vorneth.Sequences.Sequence? sequence, bool isLoop)
    {
        // Turns the animation's callback into a task that the talk can wait for. `SetResult`
        // throws on a second call, so the callback may come just once.
        var done = new TaskCompletionSource();
        if (slot is null)
            return Task.CompletedTask;
        slot.PlayAnimation(sequence, isLoop, done.SetResult);
        return done.Task;
    }

    async Task PlayCmdEmotion(CmdEmotion command)
    {
        if (SlotOrFirst(command.SlotId) is not { } slot)
            return;
        if (command.IsDisplay)
            slot.PlayEffect(command.EmotionId, isField: true);
        else
            slot.StopEffect();
        // Also waited for after `StopEffect`, so the step ends when the slot reports that no
        // effect is playing.
        await Wait.Until(() => !slot.IsPlayingEffect(), Playing);
    }

    async Task PlayCmdWaitEmotion(CmdWaitEmotion command)
    {
        if (GetTalkMewkinController(command.SlotId) is { } slot)
            await Wait.Until(() => !slot.IsPlayingEffect(), Playing);
    }

    void PlayCmdSetFace(CmdSetFace command)
    {
        if (GetActor(command.SlotId)?.Model is not { } model)
            return;
        // Enabling the step switches the motion update off before eyes and mouth are set.
        // Disabling it switches the update on again and leaves the face alone.
        model.SetEnableMotionUpdate(!command.IsEnable);
        if (!command.IsEnable)
            return;
        model.SetEye(command.EyeType);
        model.SetMouth(command.MouthType);
    }

    Task PlayCmdLookCamera(CmdLookCamera command)
        => Look(command.SlotId, command.Flag ? CameraManager.I.Control.CachedTransform : null, command.Time);

    /// <summary>
    /// A missing target actor gives null, which `Look` treats like a cleared flag: the head is let
    /// go.
    /// </summary>
    Task PlayCmdLookMewkin(CmdLookMewkin command)
        => Look(command.SlotId, command.Flag ? GetActor(command.TargetSlotId)?.Model.HeadJoint : null, command.Time);

    /// <param name="slotId">Who looks.</param>
    /// <param name="target">None: wherever it likes.</param>
    /// <param name="seconds">For the turn of the head.</param>
    async Task Look(int slotId, Transform? target, float seconds)
    {
        if (GetActor(slotId) is not { } mewkin)
            return;
        if (target is not null)
            mewkin.Model.ForceAimStart(target, seconds);
        else
            mewkin.Model.ForceAimEnd(seconds);
        // The turn itself isn't awaited; its length is waited out here, also when the head is let
        // go.
        await Wait.Seconds(seconds, Playing);
    }
}
