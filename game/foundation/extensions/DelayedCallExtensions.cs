using System.Collections;

/// <summary>Calls that wait on a component; they are lost with it.</summary>
public static class DelayedCallExtensions
{
    public static Routine CallWaitForOneFrame(this Component component, Action? action)
        => component.StartRoutine(CallAfter(null, action));

    /// <summary>The seconds are the game's: they stop and slow down with it.</summary>
    public static Routine CallWaitForSeconds(this Component component, float seconds, Action? action)
        => component.StartRoutine(CallAfter(new WaitSeconds(seconds), action));

    public static Routine CallWaitForUntil(this Component component, WaitUntil condition, Action? action)
        => component.StartRoutine(CallAfter(condition, action));

    static IEnumerator CallAfter(IPoll? wait, Action? action)
    {
        yield return wait;
        action?.Invoke();
    }
}
