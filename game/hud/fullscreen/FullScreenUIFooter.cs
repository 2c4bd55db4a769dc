using Engine.UI;

namespace Mewkin2;

/// <summary>Two rows at the frame's bottom, with whatever the top screen wants there.</summary>
public sealed class FullScreenUIFooter : Component
{
    public enum Anchor
    {
        Center = 0,
        Right = 1,
    }

    /// <summary>One thing in a row. Those with a low priority stand further left.</summary>
    public sealed record ParamSet(string AssetPath, Anchor Anchor, int Priority, UIFullScreenFooterContentBase.DefaultParam? Param);

    /// <summary>All that a screen wants there.</summary>
    public sealed class Param
    {
        public List<ParamSet> ParamList { get; } = [];

        public void Add(string assetPath, Anchor anchor, UIFullScreenFooterContentBase.DefaultParam? param, int priority = 0)
            => ParamList.Add(new ParamSet(assetPath, anchor, priority, param));
    }

    public RectTransform anchorCenter = null!, anchorRight = null!;

    public void Clear()
    {
        foreach (var row in new[] { anchorCenter, anchorRight })
            foreach (var child in row.Children.ToArray())
            {
                // Gone at once for whoever sorts the next ones in.
                child.Owner.SetActive(false);
                child.SetParent(null);
                child.Owner.Destroy();
            }
    }

    public void SetupContents(Param? param)
    {
        foreach (var set in param?.ParamList ?? [])
        {
            if (GetRootByAnchor(set.Anchor) is not { } row)
                continue;
            var index = GetSiblingIndex(row, set.Priority);
            var content = Assets.Load<Template>(set.AssetPath).Instantiate<UIFullScreenFooterContentBase>(row);
            content.OnInitialize(set.Param, set.Priority);
            content.Transform.SiblingIndex = index;
        }
    }

    public RectTransform? GetRootByAnchor(Anchor anchor) => anchor switch
    {
        Anchor.Center => anchorCenter,
        Anchor.Right => anchorRight,
        _ => null,
    };

    /// <summary>After everything of the same or a lower priority.</summary>
    public static int GetSiblingIndex(Transform root, int priority)
    {
        var index = 0;
        foreach (var child in root.Children)
        {
            if (child.Owner.Get<UIFullScreenFooterContentBase>() is { } content && content.Priority > priority)
                break;
            index++;
        }
        return index;
    }
}
