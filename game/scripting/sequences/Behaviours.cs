using System.Collections;
using Vorneth.VisualScripting;

namespace Vorneth.Sequences;

/// <summary>What a part of a sequence does. Directors play clones of the one in the asset, which itself only loads.</summary>
public abstract class PartBehaviour : DataAsset, ISaveHooks
{
    void ISaveHooks.AfterLoad() => SlotAttributeCache.Prepare(this);

    /// <summary>Makes ready what it needs before it can be played.</summary>
    public virtual IEnumerator OnLoad()
    {
        yield break;
    }

    public virtual bool IsLoaded => true;

    /// <summary>A clone for one director. It makes what it needs whoever that is; this may happen ahead, beside the game.</summary>
    /// <param name="sequence">The one around it, which comes first.</param>
    public virtual void OnMake(SequenceBehaviour? sequence) { }

    /// <summary>Its sequence is put aside. It lets go of what <c>OnCreate</c> found, which is called again before the next play.</summary>
    public virtual void OnRest() { }
}

public abstract class SequenceBehaviour : PartBehaviour
{
    [field: NotSaved] public SequenceContext Context { get; set; } = null!;

    /// <summary>What the director's owner left there for all behaviours.</summary>
    public object? UserData => Context.UserData;

    public float Duration => Context.Duration;

    /// <summary>
    /// All behaviours of its kind of sequence can be bound again, so that a
    /// director may keep them when it forgets the sequence.
    /// </summary>
    public virtual bool CanRest => false;

    public virtual void OnCreate(BindingResolver resolver) { }
    public virtual void OnSetTime(float time) { }
    public virtual void OnSetSpeed(float speed) { }
    public virtual void OnPlay() { }
    public virtual void OnStop() { }
    public virtual void OnPause() { }
    public virtual void OnResume() { }
    public virtual void OnProgress(float fromTime, float toTime) { }
}

public abstract class TrackBehaviour : PartBehaviour
{
    [field: NotSaved] public TrackContext Context { get; set; } = null!;

    /// <inheritdoc cref="SequenceBehaviour.UserData"/>
    public object? UserData => Context.UserData;

    public virtual void OnCreate(BindingResolver resolver, SequenceBehaviour? sequence) { }
    public virtual void OnSetTime(float time) { }
    public virtual void OnSetSpeed(float speed) { }
    public virtual void OnPlay() { }
    public virtual void OnStop() { }
    public virtual void OnPause() { }
    public virtual void OnResume() { }
    public virtual void OnProgress(float fromTime, float toTime) { }

    /// <summary>Other clips play from now on: one, two that fade over, or none.</summary>
    public virtual void OnChangeClip(ClipBehaviour? fromClip, float fromWeight, ClipBehaviour? toClip, float toWeight) { }

    /// <summary>The same two clips have faded on.</summary>
    public virtual void OnChangeWeight(float fromWeight, float toWeight) { }
}

/// <summary>Its hooks are told seconds since the clip's own start.</summary>
public abstract class ClipBehaviour : PartBehaviour
{
    [field: NotSaved] public ClipContext Context { get; set; } = null!;

    /// <inheritdoc cref="SequenceBehaviour.UserData"/>
    public object? UserData => Context.UserData;

    public float StartTime => Context.StartTime;
    public float EndTime => Context.EndTime;

    public virtual void OnCreate(BindingResolver resolver, SequenceBehaviour? sequence, TrackBehaviour? track) { }
    public virtual void OnSetTime(float time) { }
    public virtual void OnSetSpeed(float speed) { }
    public virtual void OnBegin() { }
    public virtual void OnEnd() { }
    public virtual void OnProgress(float fromTime, float toTime) { }
}

public abstract class KeyBehaviour : PartBehaviour
{
    [field: NotSaved] public KeyContext Context { get; set; } = null!;

    /// <inheritdoc cref="SequenceBehaviour.UserData"/>
    public object? UserData => Context.UserData;

    public float Time => Context.Time;

    public virtual void OnCreate(BindingResolver resolver, SequenceBehaviour? sequence, TrackBehaviour? track) { }
    public virtual void OnFire() { }
}
