namespace Vorneth.VisualScripting;

/// <summary>Lets a step read one of its slots from the blackboard instead of its own setting.</summary>
[Serializable]
public sealed class OverridableEntry
{
    [Saved] string m_Key = "";
    [Saved] string m_Slot = "";

    public OverridableEntry() { }

    public OverridableEntry(string slot, string key) => (m_Slot, m_Key) = (slot, key);

    public string Key { get => m_Key; set => m_Key = value; }
    public string Slot { get => m_Slot; set => m_Slot = value; }
}

/// <summary>An asset whose slots can be read from the blackboard.</summary>
public interface IParameterHolder
{
    OverridableEntry[] Overridables { get; set; }
}

/// <summary>Something running that reads its settings from an asset or a blackboard.</summary>
public interface IParameterUser
{
    Blackboard? Blackboard { get; }
    IParameterHolder Param { get; }
}

/// <summary>Turns a key as written into the key that is read.</summary>
public interface IBlackboardKeyDecorator
{
    string Decorate(string key);
}

/// <summary>Finds the blackboard within a blackboard that a step's settings lie in.</summary>
public interface IChildBlackboardResolver
{
    Blackboard? Resolve(Blackboard? src);
}

/// <summary>Reads a setting of an asset that isn't running yet.</summary>
public interface IParameterResolvable<T>
{
    T? Resolve(IParameterHolder param, Blackboard? blackboard, string? prefix);
}

public static class IChildBlackboardResolverExtensions
{
    public static Blackboard? GetBlackboard(this IParameterUser user)
        => user is IChildBlackboardResolver resolver ? resolver.Resolve(user.Blackboard) : user.Blackboard;
}

/// <summary>A chain of keys that leads from one blackboard into another, the outermost first.</summary>
public sealed class BlackboardResolver(string key, BlackboardResolver? next)
{
    public string Key { get; } = key;
    public BlackboardResolver? Next { get; } = next;

    public Blackboard? Resolve(Blackboard? src)
    {
        src = Next is null ? src : Next.Resolve(src);
        return (src ?? throw new InvalidOperationException($"no blackboard to find the blackboard '{Key}' in")).Get<Blackboard>(Key);
    }
}
