using System.Reflection;

namespace UI.TweenAnimation;

/// <summary>Any number of any component, by name.</summary>
public sealed class TweenDataFloat : TweenDataActionBase<TweenFloatManeuver>
{
    public string m_ComponentName = "";
    public string m_PropertyName = "";

    public override Curve GetDefaultCurve() => Curve.Linear(0f, 1f, 0.1f, 1f);
}

/// <summary>A component whose look follows from values that animations change.</summary>
public interface IAnimationListener
{
    void OnDidApplyAnimationProperties();
}

public sealed class TweenFloatManeuver : TweenActionManeuverFloat<TweenDataFloat>
{
    sealed record Member(Func<Component, float> Get, Action<Component, float> Set);

    const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly Dictionary<string, Type?> s_TypeCache = [];
    static readonly Dictionary<(Type, string), Member?> s_MemberCache = [];

    Component? m_Component;
    Member? m_Member;

    protected override void OnInit()
    {
        if (FindType(data.m_ComponentName) is not { } type || target.Owner.Get(type) is not { } component)
            return;
        m_Component = component;
        var key = (type, data.m_PropertyName);
        if (!s_MemberCache.TryGetValue(key, out m_Member))
            s_MemberCache[key] = m_Member = FindMember(component, data.m_PropertyName);
    }

    static Type? FindType(string name)
    {
        if (!s_TypeCache.TryGetValue(name, out var type))
            s_TypeCache[name] = type = AppDomain.CurrentDomain.GetAssemblies()
                .Where(static assembly => assembly.GetReferencedAssemblies().Append(assembly.GetName()).Any(static n => n.Name == typeof(Component).Assembly.GetName().Name))
                .SelectMany(static assembly => assembly.GetTypes())
                .FirstOrDefault(t => t.Name == name && t.IsAssignableTo(typeof(Component)));
        return type;
    }

    Member? FindMember(Component component, string name)
    {
        for (var type = component.GetType(); type is not null; type = type.BaseType)
        {
            if (type.GetField(name, Own) is { } field && field.FieldType == typeof(float))
                return new Member(c => (float)field.GetValue(c)!, (c, value) => field.SetValue(c, value));
            if (type.GetProperty(name, Own) is { CanRead: true, CanWrite: true } property && property.PropertyType == typeof(float))
                return new Member(c => (float)property.GetValue(c)!, (c, value) => property.SetValue(c, value));
        }
        Faults.Report($"not found {data.m_ComponentName}.{name} ({target})");
        return null;
    }

    protected override float GetValue() => m_Component.IsAlive() ? m_Member?.Get(m_Component) ?? 0f : 0f;

    protected override void SetValue(float value)
    {
        if (m_Component.IsAlive())
            m_Member?.Set(m_Component, value);
        var components = target.Owner.Components;
        for (var i = 0; i < components.Count; i++)
            (components[i] as IAnimationListener)?.OnDidApplyAnimationProperties();
    }
}
