/*
 * Dims and highlights interface graphics through their tint override, where null stands for no
 * override. Starting and ending the fade go through the current world's graphics, apart from those
 * on the SystemGUI layer, and record the state that EndUIHighlight later asks for.
 */
using Engine.UI;

namespace Mewkin2;

public static partial class Utility
{
    static readonly Color GlobalUIFadeColor = new(0.5f, 0.46f, 0.63f);

    /// <summary>
    /// Tied to one world, so a new one counts as undimmed without a reset; being weak, it doesn't
    /// keep an old world in memory.
    /// </summary>
    static readonly WeakReference<World?> fadedWorld = new(null);

    public static bool IsGlobalUIFade
    {
        get => fadedWorld.TryGetTarget(out var world) && world == World.Current;
        private set => fadedWorld.SetTarget(value ? World.Current : null);
    }

    /// <summary>Dims the whole interface, so that what is highlighted stands out.</summary>
    public static void StartGlobalUIFade()
    {
        Tint(DimmableGraphics(inactive: false), GlobalUIFadeColor);
        IsGlobalUIFade = true;
    }

    public static void EndGlobalUIFade()
    {
        // What has gone out of sight meanwhile must come back bright.
        Tint(DimmableGraphics(inactive: true), null);
        IsGlobalUIFade = false;
    }

    public static void StartUIHighlight(SceneObject target) => Tint(target.FindAll<Graphic>(), Color.White);

    /// <summary>
    /// While the interface is dimmed, the target returns to the fade colour instead of staying
    /// bright.
    /// </summary>
    public static void EndUIHighlight(SceneObject target) => Tint(target.FindAll<Graphic>(), IsGlobalUIFade ? GlobalUIFadeColor : null);

    static void Tint(List<Graphic> graphics, Color? tint)
    {
        foreach (var graphic in graphics)
            graphic.TintOverride = tint;
    }

    static List<Graphic> DimmableGraphics(bool inactive)
    {
        var found = World.Current.FindAll<Graphic>(inactive);
        found.RemoveAll(static graphic => graphic.Owner.Layer == LayerDefine.SystemGUI);
        return found;
    }
}
