namespace Vorneth.VisualScripting;

/// <summary>One step of a behaviour as it is authored: its settings, and which of them come from the blackboard.</summary>
public abstract class UniversalElementParam : DataAsset, IParameterHolder, ISaveHooks
{
    [Saved] OverridableEntry[] m_Overridables = [];

    public OverridableEntry[] Overridables { get => m_Overridables; set => m_Overridables = value; }

    /// <summary>The step in short, for whoever looks at a graph.</summary>
    public virtual string GetReadableString() => "";

    void ISaveHooks.AfterLoad() => SlotAttributeCache.Prepare(this);
}

/// <summary>A step that does something and ends when it is done.</summary>
public abstract class UniversalActionParam : UniversalElementParam
{
    /// <summary>A new running half.</summary>
    public abstract IUniversalAction Derive();

    /// <summary>What whoever runs steps makes them with: one for each place that uses the asset.</summary>
    public IUniversalAction CallDerive()
    {
        var action = Derive();
        action.SetParam(this);
        return action;
    }
}

/// <summary>A question with yes or no for an answer.</summary>
public abstract class UniversalConditionParam : UniversalElementParam
{
    [Saved] bool m_Reverse;

    /// <summary>Yes for no.</summary>
    [Slot("Reverse"), Advanced] public bool Reverse { get => m_Reverse; set => m_Reverse = value; }

    /// <inheritdoc cref="UniversalActionParam.Derive"/>
    public abstract IUniversalCondition Derive();

    /// <inheritdoc cref="UniversalActionParam.CallDerive"/>
    public IUniversalCondition CallDerive()
    {
        var condition = Derive();
        condition.SetParam(this);
        return condition;
    }
}
