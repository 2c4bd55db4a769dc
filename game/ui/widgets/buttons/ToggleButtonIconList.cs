using Engine.Rendering;
using Engine.UI;

namespace Mewkin2;

/// <summary>Nothing needs it any more. Layouts that still carry it lose it, with its items, as soon as they are made.</summary>
public sealed class ToggleButtonIconList : Component
{
    public ToggleButtonIconListItem[] items = [];
    public Sprite[] activeSprites = [], inactiveSprites = [];

    protected override void OnCreate()
    {
        foreach (var item in items)
            item.Destroy();
        Destroy();
    }
}

public sealed class ToggleButtonIconListItem : Component
{
    public Image? activeImage, inactiveImage;
}
