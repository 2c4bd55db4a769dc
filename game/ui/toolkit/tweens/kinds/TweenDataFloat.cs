using Engine.Animation;

namespace UI.TweenAnimation;

/// <summary>Any number of any component, by name.</summary>
public sealed class TweenDataFloat : TweenDataActionBase<TweenFloatManeuver>
{
    public string m_ComponentName = "";
    public string m_PropertyName = "";

    public override Curve GetDefaultCurve() => Curve.Linear(0f, 1f, 0.1f, 1f);
}

public sealed class TweenFloatManeuver : TweenActionManeuverFloat<TweenDataFloat>
{
    static readonly Dictionary<string, Type?> s_TypeCache = [];
    static readonly Dictionary<(Type, string), AnimatedProperty?> s_MemberCache = [];

    Component? m_Component;
    AnimatedProperty? m_Member;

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

    AnimatedProperty? FindMember(Component component, string name)
    {
        var member = AnimatedProperty.Find(component.GetType(), name);
        if (member is null)
            Faults.Report($"not found {component}.{name} ({target})");
        return member;
    }

    protected override float GetValue() => m_Component.IsAlive() && m_Member is not null ? m_Member.Get(m_Component).X : 0f;

    protected override void SetValue(float value)
    {
        if (m_Component.IsAlive())
            m_Member?.Set(m_Component, new Vector4(value, 0f, 0f, 0f));
        var components = target.Owner.Components;
        for (var i = 0; i < components.Count; i++)
            (components[i] as IAnimationListener)?.OnDidApplyAnimationProperties();
    }
}
