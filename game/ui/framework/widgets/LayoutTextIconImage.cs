using Engine.Text;
using Engine.UI;

namespace Mewkin2;

/// <summary>Keeps an icon beside the letters of a label, however many there are.</summary>
public sealed class LayoutTextIconImage : LayoutElementScaler
{
    public RectTransform? _element;
    public float _margin;

    /// <summary>Before the letters; otherwise after them.</summary>
    public bool _isPrefix = true;

    float currentWidth = -1f;

    /// <summary>As much room as the letters may take; below 0 that of the layout.</summary>
    [field: Saved] public float MaxWidth { get; set; } = -1f;

    protected override void OnLateUpdate()
    {
        if (MaxWidth < 0f)
            MaxWidth = _baseSize.X;
        _baseSize.X = MaxWidth;
        base.OnLateUpdate();
        if (autoUpdate)
            ApplyImage();
    }

    public void ApplyImage()
    {
        if (_element is null || Get<Label>() is not { } label)
            return;
        var width = label.PreferredWidth * Transform.LocalScale.X;
        if (width == currentWidth)
            return;
        currentWidth = width;
        _element.AnchorMin = new Vector2(0.5f);
        _element.AnchorMax = new Vector2(0.5f);
        _element.Pivot = new Vector2(_isPrefix ? 1f : 0f, 0.5f);
        _element.AnchoredPosition = Owner.RectTransform.AnchoredPosition
            + new Vector2(_isPrefix ? Before(label.Style.Align, width) : width / 2 + _margin, 0);
    }

    float Before(TextAlign align, float width) => align switch
    {
        TextAlign.Left => -MaxWidth / 2 - _margin,
        TextAlign.Right => MaxWidth / 2 - width - _margin,
        _ => -width / 2 - _margin,
    };
}
