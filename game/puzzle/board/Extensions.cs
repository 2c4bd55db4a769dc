using Engine.UI;

namespace Mewkin2.Puzzle;

public static class Extensions
{
    /// <summary>A grid of its own with the same values.</summary>
    public static T[,] Copy<T>(this T[,] grid) => (T[,])grid.Clone();

    /// <summary>A click runs the actions that stand under the key.</summary>
    public static void SetEvent(this Button button, string key) => button.Click.Add(() => ButtonEvent.Broadcast(key));
}
