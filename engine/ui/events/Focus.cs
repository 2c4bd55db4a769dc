/*
 * Keeps the keyboard's owner in the current UiWorld: giving it to another tells the previous one,
 * and a touch outside the owner's object and its children takes it away.
 */
namespace Engine.UI;

/// <summary>Keeps the keyboard until the player touches something else.</summary>
public interface IFocus
{
    void OnFocusLost();
}

/// <summary>Who has the keyboard.</summary>
public static class Focus
{
    public static IFocus? Current => UiWorld.Current.Focused.OrNull();

    public static void Give(IFocus? to)
    {
        var before = UiWorld.Current.Focused;
        if (before == to)
            return;
        // Stored before the call below, so a handler that reads Current or calls Give already
        // meets the new owner.
        UiWorld.Current.Focused = to;
        if (!before.IsAlive())
            return;
        try
        {
            before.OnFocusLost();
        }
        catch (Exception error)
        {
            Faults.Report(error, before, nameof(IFocus.OnFocusLost));
        }
    }

    internal static void LeaveFor(SceneObject? touched)
    {
        if (Current is Component focused && (touched is null || !touched.Transform.IsChildOf(focused.Transform)))
            Give(null);
    }
}
