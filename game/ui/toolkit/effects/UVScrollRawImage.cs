using Engine.UI;

/// <summary>Lets the texture of the raw image on the same object pass by without end.</summary>
public sealed class UVScrollRawImage : Component
{
    /// <summary>Widths and heights of the texture a second.</summary>
    public float xScrollSpeed = 0.15f;
    public float yScrollSpeed;

    RawImage? targetImage;
    Rect rect;

    protected override void OnStart()
    {
        targetImage = Get<RawImage>();
        rect = targetImage?.UvRect ?? default;
    }

    protected override void OnUpdate()
    {
        if (targetImage is null)
            return;
        rect = rect with { X = rect.X + xScrollSpeed * Clock.Delta, Y = rect.Y + yScrollSpeed * Clock.Delta };
        targetImage.UvRect = rect;
    }
}
