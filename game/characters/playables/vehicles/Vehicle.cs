/*
 * Seats one character on a toy whose animation does the moving. Init must come first, since Ride,
 * Show and GetOff use what it records. Ride hangs the character on the seat, hands the sequences
 * to its Director and starts sound, effect and animation; GetOff gives back the parents and stops
 * sound and effect. Show and Hide work through the size and leave the rider seated, and the state
 * remembered from before Hidden tells Show whether a ride goes on.
 */
using System.Collections;
using Engine.Animation;
using Vorneth.Sequences;

namespace Mewkin2;

/// <summary>Carries somebody along in a show of its own: the way is in its animation, and the rider plays the ride.</summary>
public sealed class Vehicle : Component, CharaMoveControl.IMover
{
    public enum State
    {
        Init = 0,
        Wait = 1,
        Ride = 2,
        Hidden = 3,
    }

    const float ScaleTime = 0.3f, HiddenScale = 0.001f;

    static readonly int KEY_ISRIDE = Animator.Hash("IsRide");

    public float minRadius = 0.5f, maxRadius = 2f;

    /// <summary>The seat.</summary>
    public Transform charaRoot = null!;

    // What the rider plays, one after the other.
    public Sequence? rideSequence, loopSequence, getOffSequence;

    public AudioData? loopSE;
    public ParticleEffect? loopEffect;

    /// <summary>Seconds from getting on to the effect.</summary>
    public float delayStartEffect;

    Sequence[] sequences = [];
    State currentState, prevState;
    Transform? charaPrevParent;
    TransformSnapshot? defaultTransform;
    AudioObjectBinder? audioObjectBinder;
    Routine? effectStart;
    Tween? scaling;
    Vector3 scaleFrom, scaleTo;
    CharaBase? rideChara;

    public Transform CachedTransform => Transform;

    [field: NotSaved] public Animator? Animator { get; private set; }

    public float MinRadius => minRadius;
    public float MaxRadius => maxRadius;
    public bool IsRotateByTransform => true;
    /// <summary>
    /// Nobody steers it from point to point: SetMovePoint does nothing, and the animation carries
    /// it.
    /// </summary>
    public MovePoint? MovePoint => null;
    public bool IsPassThrough => false;
    public CharaMoveControl MoveControl => null!;

    public State CurrentState
    {
        get => currentState;
        // The right side is read before anything is written, so prevState gets the old value. It
        // reaches back one step only: Ride followed by Hidden leaves Ride there.
        private set => (prevState, currentState) = (currentState, value);
    }

    /// <summary>
    /// Null for a rider that has been destroyed, though the field still holds it. GetOff relies on
    /// that difference.
    /// </summary>
    public CharaBase? RideChara => rideChara.OrNull();

    /// <summary>Where the rider got on.</summary>
    [field: NotSaved] public Vector3 InitCharaPosition { get; private set; }

    public void SetMovePoint(MovePoint? movePoint, bool isLockNextMovePoint) { }

    public void Init()
    {
        Animator = Owner.Find<Animator>(inactive: true);
        defaultTransform = new TransformSnapshot(CachedTransform);
        // Empty slots drop out and the order stays: without a loopSequence, the rider gets
        // rideSequence and then getOffSequence.
        sequences = [.. new[] { rideSequence, loopSequence, getOffSequence }.OfType<Sequence>()];
        CurrentState = State.Wait;
        // Goes to the size that it has already, so nothing changes to the eye; the call makes the
        // tween and leaves it killed.
        Scale(CachedTransform.LocalScale, immediate: true);
        charaRoot.MakeRoomForChildren(1);
        Animator?.Evaluate(0f);
    }

    /// <summary>
    /// Takes the seat's world position at this moment. Ride doesn't call it, and the seat moves
    /// with the vehicle, so the time of the call matters.
    /// </summary>
    public void SetInitCharaPositon() => InitCharaPosition = charaRoot.Position;

    public void Ride(CharaBase chara)
    {
        // Ends an earlier ride first; otherwise its rider would stay on the seat, and the parent
        // to give back would be overwritten.
        GetOff();
        (charaPrevParent, rideChara) = (chara.CachedTransform.Parent, chara);
        chara.CachedTransform.SetParent(charaRoot, keepWorld: false);
        (chara.CachedTransform.LocalPosition, chara.CachedTransform.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
        if (loopSE.IsAlive() && SoundManager.IsValid)
            audioObjectBinder = SoundManager.I.SE.Play(loopSE, Owner, AudioSEController.DefaultOption with { isLoop = true });
        // The routine is kept so that StopEffect can call off a start that is still waiting.
        if (delayStartEffect > 0f)
            effectStart = StartRoutine(StartEffect());
        else
            PlayEffect();
        chara.Director?.Prepare(sequences);
        CachedTransform.SetParent(ServiceLocator<ICharaManager>.Instance.CachedTransform);
        Animator?.SetTrigger(KEY_ISRIDE);
        CurrentState = State.Ride;
    }

    IEnumerator StartEffect()
    {
        yield return new WaitSeconds(delayStartEffect);
        PlayEffect();
    }

    void PlayEffect()
    {
        if (loopEffect.IsAlive() && !loopEffect.IsPlaying)
            loopEffect.Play();
    }

    void StopEffect()
    {
        // Without this, an effect still waiting for its delay would start after the rider has
        // left.
        effectStart?.Stop();
        effectStart = null;
        if (loopEffect.IsAlive() && loopEffect.IsPlaying)
            loopEffect.Stop();
    }

    public void GetOff()
    {
        // Asks for the reference, not for life: if the rider was destroyed, the vehicle is still
        // tidied up, and only the rider's change of parent is left out.
        if (rideChara is null)
            return;
        RideChara?.CachedTransform.SetParent(charaPrevParent);
        (rideChara, charaPrevParent) = (null, null);
        // Only the parent is given back here; the place is left to Restore.
        CachedTransform.SetParent(defaultTransform!.Parent);
        StopSound();
        StopEffect();
        CurrentState = State.Wait;
    }

    /// <summary>Back to where it stood at first.</summary>
    public void Restore() => defaultTransform?.Resume();

    public void Show(bool immediate)
    {
        Scale(defaultTransform!.LocalScale, immediate);
        // Here prevState is what Hide found: after Ride and Hide the effect goes on, after Wait
        // and Hide it stays off.
        if (prevState == State.Ride)
            PlayEffect();
        else
            StopEffect();
        CurrentState = prevState == State.Ride ? State.Ride : State.Wait;
    }

    public void Hide(bool immediate)
    {
        Scale(new Vector3(HiddenScale), immediate);
        // Hidden twice, it still remembers whether somebody rides it.
        if (currentState != State.Hidden)
            CurrentState = State.Hidden;
    }

    /// <summary>Toys come and go all day long, and each keeps its tween.</summary>
    void Scale(Vector3 to, bool immediate)
    {
        // Made once. It reads scaleFrom and scaleTo at each step, so a new goal needs no new
        // tween.
        scaling ??= Tweens.FromTo(0f, 1f, ScaleTime, share => CachedTransform.LocalScale = Vector3.Lerp(scaleFrom, scaleTo, share))
            .EndWith(CachedTransform);
        // Stopped before its ends change. The new way starts from the present size: a Show in the
        // middle of a Hide grows from there, and still takes the full 0.3 s.
        scaling.Kill();
        (scaleFrom, scaleTo) = (CachedTransform.LocalScale, to);
        if (immediate)
            CachedTransform.LocalScale = to;
        else
            scaling.Restart();
    }

    /// <summary>With its rider; an empty one stays where it is.</summary>
    public void SetLayer(int layer)
    {
        if (RideChara is not null)
            Owner.SetLayerRecursively(layer);
    }

    /// <summary>
    /// The binder is dropped as well, so that OnDestroy after GetOff doesn't stop the same sound
    /// again.
    /// </summary>
    void StopSound()
    {
        audioObjectBinder.OrNull()?.StopAndRemoveAudioAll();
        audioObjectBinder = null;
    }

    protected override void OnDestroy() => StopSound();
}
