/*
 * Gives the common ground for what a script does with a house or asks about it. OnInitialize
 * attaches the accessor, Facility looks the house up at each use, and a subclass adds its own part
 * in Act or in its condition.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.Facility;

/// <summary>Something that a house does.</summary>
public abstract class FacilityActionParam : UniversalActionParam
{
    [ConstSlot] public Overridable<FacilityControl> Facility = Overridable.Const(BlackboardKey.Facility);
}

/// <summary>Done at once, also at a moment of a sequence.</summary>
public abstract class FacilityAction<T> : UniversalAction<T>, ISequenceAction where T : FacilityActionParam
{
    BlackboardAccessor<FacilityControl> m_Facility;

    protected FacilityControl? Facility => m_Facility.Get(this).OrNull();

    protected override void OnInitialize() => m_Facility.Attach(Param.Facility);

    /// <summary>
    /// A sequence takes the same way as an update, so Act needs no second version.
    /// </summary>
    void ISequenceAction.OnFire() => OnUpdate();

    protected sealed override void OnUpdate()
    {
        // Without a house or its playable Act is left out, but the action still ends, so the
        // script isn't held up. Act therefore gets a playable that isn't null, and has one call to
        // do its work.
        if (Facility?.Playable is { } playable)
            Act(playable);
        Terminate();
    }

    protected abstract void Act(FacilityPlayable playable);
}

/// <summary>A question about a house.</summary>
public abstract class FacilityConditionParam : UniversalConditionParam
{
    [ConstSlot] public Overridable<FacilityControl> Facility = Overridable.Const(BlackboardKey.Facility);
}

/// <inheritdoc/>
public abstract class FacilityCondition<T> : UniversalCondition<T> where T : FacilityConditionParam
{
    BlackboardAccessor<FacilityControl> m_Facility;

    protected FacilityControl? Facility => m_Facility.Get(this).OrNull();

    /// <summary>
    /// A subclass with its own OnInitialize has to call this, or Facility has nothing to read
    /// through.
    /// </summary>
    protected override void OnInitialize() => m_Facility.Attach(Param.Facility);
}
