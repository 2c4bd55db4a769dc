using Engine.UI;

namespace Vorneth.CanvasUIExtension;

/// <summary>Fills a nine-sliced image in part, like a gauge, without squeezing its end caps.</summary>
public abstract class SlicedImageFillBase : Component, IMeshModifier
{
    public const float MinThresholdFillAmount = 0f, MaxThresholdFillAmount = 1f;

    [Saved] float fillAmount = 1f;

    /// <summary>Only the middle gets shorter: both caps always show in whole.</summary>
    public bool innerOnly;

    Image? cacheImage;

    public float FillAmount
    {
        get => fillAmount;
        set
        {
            fillAmount = Math.Clamp(value, MinThresholdFillAmount, MaxThresholdFillAmount);
            cacheImage?.MarkVertices();
        }
    }

    /// <summary>0 across, 1 up.</summary>
    protected abstract int Axis { get; }

    protected override void OnCreate() => cacheImage = Get<Image>();
    protected override void OnEnable() => cacheImage?.MarkVertices();
    protected override void OnDisable() => cacheImage?.MarkVertices();

    void IMeshModifier.ModifyMesh(CanvasMesh mesh)
    {
        if (cacheImage?.Sprite is not { } sprite || sprite.Border == Vector4.Zero)
            return;
        var rect = cacheImage.Rect.Rect;
        var caps = cacheImage.DrawnBorder;
        var (before, after) = (caps[Axis], caps[Axis + 2]);
        if (innerOnly)
            FillInner(mesh, rect.Min[Axis], rect.Size[Axis], before, after);
        else
            FillNormal(mesh, rect.Min[Axis], rect.Size[Axis], before, after, sprite);
    }

    /// <summary>The far cap moves along with the end of the filling.</summary>
    void FillInner(CanvasMesh mesh, float start, float length, float before, float after)
    {
        var limit = start + before + fillAmount * (length - before - after);
        foreach (ref var vertex in mesh.Vertices)
        {
            var place = vertex.Position[Axis];
            if (place > start + length - after)
                vertex.Position[Axis] = Math.Min(place, limit) + after;
            else if (place > start + before)
                vertex.Position[Axis] = Math.Min(place, limit);
        }
    }

    /// <summary>What lies beyond the filling is cut off; a cap shows as far as the filling reaches into it.</summary>
    void FillNormal(CanvasMesh mesh, float start, float length, float before, float after, Engine.Rendering.Sprite sprite)
    {
        var (filled, empty) = (length * fillAmount, length * (1f - fillAmount));
        float? cut = filled < before ? sprite.Border[Axis] * filled / before
            : empty < after ? sprite.Area.Size[Axis] - sprite.Border[Axis + 2] * empty / after
            : null;
        var textureSize = Axis == 0 ? sprite.Texture.Width : sprite.Texture.Height;
        foreach (ref var vertex in mesh.Vertices)
        {
            if (vertex.Position[Axis] <= start + filled)
                continue;
            vertex.Position[Axis] = start + filled;
            if (cut is { } place)
                vertex.Uv[Axis] = (sprite.Area.Min[Axis] + place) / textureSize;
        }
    }
}

/// <summary>From left to right.</summary>
public sealed class SlicedImageFillHorizon : SlicedImageFillBase
{
    protected override int Axis => 0;
}

/// <summary>From the bottom to the top.</summary>
public sealed class SlicedImageFillVertical : SlicedImageFillBase
{
    protected override int Axis => 1;
}
