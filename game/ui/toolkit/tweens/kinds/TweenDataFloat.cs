/*
 * Drives a number that the data names by component type and property. OnInit finds the component
 * on the target and then its member, helped by two static caches that all maneuvers of this kind
 * share. GetValue and SetValue work through that pair, and a write also notifies the target's
 * animation listeners. If a name finds nothing, reads give 0 and the number is not written.
 */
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
    /// <summary>
    /// Keeps hits only, so a name missing on one target is looked for again on the next.
    /// </summary>
    static readonly Dictionary<string, Type> s_TypeCache = [];
    /// <summary>
    /// Keeps misses as null too, so a missing property is reported once for its type and name, not
    /// at every OnInit.
    /// </summary>
    static readonly Dictionary<(Type, string), AnimatedProperty?> s_MemberCache = [];

    Component? m_Component;
    AnimatedProperty? m_Member;

    protected override void OnInit()
    {
        if (FindType(target.Owner, data.m_ComponentName) is not { } type || target.Owner.Get(type) is not { } component)
            return;
        m_Component = component;
        var key = (type, data.m_PropertyName);
        if (!s_MemberCache.TryGetValue(key, out m_Member))
            s_MemberCache[key] = m_Member = FindMember(component, data.m_PropertyName);
    }

    /// <summary>
    /// Looks among the target's own components: asking all classes for their names
    /// would load every one of them, which takes much memory.
    /// </summary>
    static Type? FindType(SceneObject owner, string name)
    {
        if (s_TypeCache.TryGetValue(name, out var known))
            return known;
        // Climbs the base types, so the name of a base class also finds a derived component.
        foreach (var component in owner.Components)
            for (var type = component.GetType(); type is not null; type = type.BaseType)
                if (type.Name == name)
                    return s_TypeCache[name] = type;
        return null;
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
        // The component may have been destroyed since OnInit. A plain number travels in X.
        if (m_Component.IsAlive())
            m_Member?.Set(m_Component, new Vector4(value, 0f, 0f, 0f));
        // Runs even when no member was found.
        var components = target.Owner.Components;
        for (var i = 0; i < components.Count; i++)
            (components[i] as IAnimationListener)?.OnDidApplyAnimationProperties();
    }
}
