using Engine.UI;

namespace Mewkin2;

/// <summary>Tints its graphics by its state, and does so anew once the interface is no longer dimmed.</summary>
public interface ITintedByState
{
    void Reload();
}

public static partial class Utility
{
    static readonly Color GlobalUIFadeColor = new(0.5f, 0.5f, 0.5f);

    public static bool IsGlobalUIFade { get; private set; }

    /// <summary>Dims the whole interface, so that what is highlighted stands out.</summary>
    public static void StartGlobalUIFade()
    {
        foreach (var graphic in DimmableGraphics(inactive: false))
            graphic.Tint = GlobalUIFadeColor;
        IsGlobalUIFade = true;
    }

    public static void EndGlobalUIFade()
    {
        // What has gone out of sight meanwhile must come back bright.
        var graphics = DimmableGraphics(inactive: true);
        foreach (var graphic in graphics)
            graphic.Tint = Color.White;
        foreach (var graphic in graphics)
        {
            graphic.Owner.Get<Selectable>()?.Retint();
            graphic.Owner.Get<ITintedByState>()?.Reload();
        }
        IsGlobalUIFade = false;
    }

    public static void StartUIHighlight(SceneObject target) => Tint(target, Color.White);

    public static void EndUIHighlight(SceneObject target)
    {
        if (IsGlobalUIFade)
            Tint(target, GlobalUIFadeColor);
    }

    static void Tint(SceneObject target, Color tint)
    {
        foreach (var graphic in target.FindAll<Graphic>())
            graphic.Tint = tint;
    }

    static List<Graphic> DimmableGraphics(bool inactive)
    {
        var found = World.Current.FindAll<Graphic>(inactive);
        found.RemoveAll(static graphic => graphic.Owner.Layer == LayerDefine.SystemGUI);
        return found;
    }
}
