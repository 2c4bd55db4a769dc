using Engine.UI;

namespace Mewkin2;

/// <summary>Shrinks what would be larger than its place.</summary>
public class LayoutElementScaler : Component
{
    public bool _enableX = true, _enableY, autoUpdate = true;
    public float _minX, _maxX = 1f, _minY, _maxY = 1f;

    protected Vector2 _baseSize;

    protected override void OnStart() => _baseSize = Owner.RectTransform.Rect.Size;

    protected override void OnLateUpdate()
    {
        if (autoUpdate)
            Apply();
    }

    public void Apply()
    {
        if (_baseSize == default || Get<ILayoutElement>() is not { } target)
            return;
        target.Measure(0);
        target.Measure(1);
        var rect = Owner.RectTransform;
        var (x, width) = Fit(_enableX, target.PreferredLength(0), _baseSize.X, _minX, _maxX, rect.LocalScale.X);
        var (y, height) = Fit(_enableY, target.PreferredLength(1), _baseSize.Y, _minY, _maxY, rect.LocalScale.Y);
        rect.LocalScale = new Vector3(x, y, rect.LocalScale.Z);
        // Where it is stretched, the anchors bring its usual size along.
        rect.SizeDelta = new Vector2(width, height) - _baseSize * (rect.AnchorMax - rect.AnchorMin);
    }

    /// <summary>The rect grows as much as the scale shrinks, so that it holds all and looks as large as before.</summary>
    static (float Scale, float Length) Fit(bool isEnabled, float preferred, float room, float min, float max, float now)
    {
        if (!isEnabled)
            return (now, room);
        var scale = Math.Clamp(preferred > 0f ? room / preferred : min, min, max);
        return (scale, scale > 1e-5f ? room / scale : room);
    }
}
