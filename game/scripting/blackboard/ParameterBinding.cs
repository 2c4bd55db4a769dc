namespace Vorneth.VisualScripting;

/// <summary>
/// One setting of a running step, by the name of its slot: the asset's own value, or what the blackboard holds under a
/// key. Remembers which at its first use, so keep it in a field that is not readonly.
/// </summary>
public struct ParameterBinding<T>(string key) : IParameterResolvable<T>
{
    readonly string m_Key = key;
    IParameterUser? m_Instance;
    OverridableEntry? m_Entry;

    public T? Value { get; private set; }
    public readonly string Key => m_Key;

    public static implicit operator ParameterBinding<T>(string key) => new(key);

    /// <summary>For steps that hand in the value of their asset themselves.</summary>
    public void Prepare(IParameterUser instance, T? value)
    {
        RetrieveEntry(instance.Param, instance);
        (m_Instance, Value) = (instance, value);
    }

    public T? Resolve(IParameterUser instance)
    {
        Bind(instance);
        if (m_Entry is null)
            return Value;
        var blackboard = instance.GetBlackboard();
        return blackboard is null ? default : blackboard.Get<T>(m_Entry.Key);
    }

    T? IParameterResolvable<T>.Resolve(IParameterHolder param, Blackboard? blackboard, string? prefix)
    {
        TryUpdateConstant(param, null);
        if (m_Entry is null)
            return Value;
        return blackboard is null ? default : blackboard.Get<T>(prefix + m_Entry.Key);
    }

    void Bind(IParameterUser instance)
    {
        if (m_Instance is not null)
            return;
        m_Instance = instance;
        TryUpdateConstant(instance.Param, instance);
    }

    public readonly bool UseBlackboard([NotNullWhen(true)] out string? key) => (key = m_Entry?.Key) is not null;

    public bool UseBlackboard(IParameterUser instance, [NotNullWhen(true)] out string? key)
    {
        Bind(instance);
        return UseBlackboard(out key);
    }

    public bool UseBlackboard(IParameterHolder param, [NotNullWhen(true)] out string? key)
    {
        TryUpdateConstant(param, null);
        return UseBlackboard(out key);
    }

    void TryUpdateConstant(IParameterHolder param, IParameterUser? user)
    {
        if (!RetrieveEntry(param, user))
            Value = GetConstValue(param);
    }

    bool RetrieveEntry(IParameterHolder param, IParameterUser? user)
    {
        m_Entry = null;
        foreach (var entry in param.Overridables)
        {
            if (entry.Slot != m_Key)
                continue;
            var key = user is IBlackboardKeyDecorator decorator ? decorator.Decorate(entry.Key) : entry.Key;
            m_Entry = key == entry.Key ? entry : new OverridableEntry(entry.Slot, key);
            return true;
        }
        return false;
    }

    readonly T? GetConstValue(IParameterHolder prm) => SlotAttributeCache.Get(prm.GetType()).NameToField[m_Key].GetValue<T>(prm);
}
