namespace Vorneth.VisualScripting;

/// <summary>The key of a blackboard, to be read as whatever kind the field it is given to wants.</summary>
[NotSaved]
public readonly record struct Overridable(string Key)
{
    public static Overridable Const(string key) => new(key);
    public static Overridable<T> ConstValue<T>(T value) => new(value);
}

/// <summary>The untyped view for tools.</summary>
public interface IOverridable
{
    bool UseBlackboard { get; set; }
    string? Path { get; set; }
    object? ObjectValue { get; set; }
}

/// <summary>A value, or the key of a blackboard, that a class of assets fixes in its code; it is never part of the asset.</summary>
[NotSaved]
public struct Overridable<T>(T? value) : IOverridable
{
    public bool UseBlackboard { readonly get; set; }
    public string? Path { readonly get; set; }
    public T? InnerValue { readonly get; set; } = value;

    object? IOverridable.ObjectValue
    {
        readonly get => InnerValue;
        set
        {
            if (value is T or null)
                InnerValue = (T?)value;
        }
    }

    public readonly T? Get(Context ctx) => UseBlackboard ? ctx.Blackboard.Get<T>(Path!) : InnerValue;

    public readonly T? Value => UseBlackboard ? Get(Context.Current!) : InnerValue;

    /// <summary>The default while no script runs.</summary>
    public readonly T? SafeValue => UseBlackboard && Context.Current is null ? default : Value;

    public static implicit operator Overridable<T>(T value) => new(value);
    public static implicit operator Overridable<T>(Overridable key) => new(default) { UseBlackboard = true, Path = key.Key };
}

/// <summary>
/// Reads and writes one key of a running step's blackboard. Remembers the key's full name, so keep it in a field that is
/// not readonly.
/// </summary>
public struct BlackboardAccessor<T>(string? key)
{
    string? m_Key = key;
    string? m_DecoratedKey;

    public static implicit operator BlackboardAccessor<T>(string key) => new(key);

    public void Attach(string? key)
    {
        if (key != m_Key)
            (m_Key, m_DecoratedKey) = (key, null);
    }

    public void Attach(Overridable<T> overridable) => Attach(overridable.Path);

    string DecorateKey(IParameterUser user)
        => m_DecoratedKey ??= user is IBlackboardKeyDecorator decorator && m_Key is not null ? decorator.Decorate(m_Key) : m_Key!;

    static Blackboard BlackboardOf(IParameterUser user)
        => user.GetBlackboard() ?? throw new InvalidOperationException($"{user} runs without a blackboard");

    public T? Get(IParameterUser user) => BlackboardOf(user).Get<T>(DecorateKey(user));
    public void Set(IParameterUser user, T value) => BlackboardOf(user).Set(DecorateKey(user), value);
    public bool Contains(IParameterUser user) => BlackboardOf(user).Contains(DecorateKey(user));
}
