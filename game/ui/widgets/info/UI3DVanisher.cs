using Engine.Rendering;
using Engine.UI;

namespace Mewkin2;

/// <summary>Switches a model within the interface on only while what is around it is not fully there.</summary>
public sealed class UI3DVanisher : Component
{
    public CanvasGroup? canvasGroup;

    Renderer? render;
    CanvasGroup[] canvasGroups = [];

    protected override void OnCreate()
    {
        render = Get<Renderer>();
        var groups = new List<CanvasGroup>();
        for (var place = canvasGroup?.Transform; place is not null; place = place.Parent)
            if (place.Owner.Get<CanvasGroup>() is { } group)
                groups.Add(group);
        canvasGroups = [.. groups];
    }

    protected override void OnLateUpdate() => CheckCanvasGroup();

    void CheckCanvasGroup()
    {
        if (render is null)
            return;
        var isFading = false;
        foreach (var group in canvasGroups)
            isFading |= group.IsAlive() && group.Alpha < 1f;
        if (render.Enabled != isFading)
            render.Enabled = isFading;
    }
}
