using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>Something that can be destroyed while others still hold a reference to it.</summary>
public interface IMortal
{
    bool IsGone { get; }
}

public static class Life
{
    /// <summary>
    /// The one way to ask whether an object, a component or an asset is there: false for null and for what was destroyed.
    /// </summary>
    public static bool IsAlive([NotNullWhen(true)] this object? x) => x switch
    {
        null => false,
        // Nearly always, and quicker to tell than the others.
        Component component => !component.IsGone,
        IMortal mortal => !mortal.IsGone,
        _ => true,
    };

    // The same where the kind is known, which spares the look for it.
    public static bool IsAlive([NotNullWhen(true)] this Component? x) => x is { IsGone: false };
    public static bool IsAlive([NotNullWhen(true)] this SceneObject? x) => x is { IsGone: false };
    public static bool IsAlive([NotNullWhen(true)] this Asset? x) => x is { IsGone: false };

    /// <summary>Null in place of what was destroyed, so that "??" and "?." see it as missing.</summary>
    public static T? OrNull<T>(this T? x) where T : class => x.IsAlive() ? x : null;
}
