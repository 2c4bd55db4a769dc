using Engine.Rendering;
using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>What is special about a decoration, as a row of small icons.</summary>
public sealed class UIDecoMarkIconList : Component
{
    /// <summary>By <see cref="DecoMark"/>; nothing has the first.</summary>
    public Sprite?[] markSprites = [];

    public UIDecoMarkIconListItem[] items = [];

    /// <summary>As many as there is room for, in their order.</summary>
    public void Setup(DecoMark[]? marks)
    {
        DecoMark[] sorted = [.. (marks ?? []).Order()];
        for (var i = 0; i < items.Length; i++)
        {
            if (i < sorted.Length)
                items[i].SetIcon(GetIcon(sorted[i]));
            items[i].SetActiveCheck(i < sorted.Length);
        }
    }

    public Sprite? GetIcon(DecoMark mark) => mark > 0 ? markSprites.ElementAtOrDefault((int)mark) : null;
}

public sealed class UIDecoMarkIconListItem : Component
{
    public Image iconImage = null!;

    public void SetIcon(Sprite? sprite) => (iconImage.Sprite, iconImage.Enabled) = (sprite, true);
    public void SetActiveCheck(bool on) => Owner.SetActiveCheck(on);
}
