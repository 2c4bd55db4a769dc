using System.Numerics;
using Engine.Rendering;

namespace Engine.UI;

/// <summary>Tells the canvas shader about masks and soft edges. Of more than four masks the innermost count.</summary>
static class MaskValues
{
    const int Most = 4;

    public static readonly ulong Keyword = Keywords.Bit("MASKED");

    static readonly int SoftArea = Shader.Id("_SoftArea"), SoftWidth = Shader.Id("_SoftWidth");
    static readonly int MaskTexture = Shader.Id("_MaskTex"), MaskUv = Shader.Id("_MaskUv");
    static readonly (int X, int Y, int Shape)[] Masks = [.. Enumerable.Range(0, Most).Select(static i => (Shader.Id($"_Mask{i}X"), Shader.Id($"_Mask{i}Y"), Shader.Id($"_Mask{i}Shape")))];

    public static bool IsNeeded(List<IClip> clips)
    {
        foreach (var clip in clips)
            if (clip is Mask or RectClip { Softness: not { X: 0, Y: 0 } })
                return true;
        return false;
    }

    public static void Write(ValueTable values, List<IClip> clips)
    {
        var mask = 0;
        values.Set(SoftWidth, Vector4.Zero);
        foreach (var clip in clips)
        {
            if (clip is Mask shape && mask < Most)
                Write(values, shape, Masks[mask++]);
            else if (clip is RectClip { Softness: not { X: 0, Y: 0 } } soft)
                Write(values, soft, clip.Area);
        }
        for (; mask < Most; mask++)
            values.Set(Masks[mask].Shape, Vector4.Zero);
    }

    static void Write(ValueTable values, RectClip soft, Rect area)
    {
        var width = Vector2.Max(soft.Softness * soft.Transform.LossyScale.X, new Vector2(0.001f));
        values.Set(SoftArea, new Vector4(area.X, area.Y, area.Right, area.Top));
        values.Set(SoftWidth, new Vector4(1 / width.X, 1 / width.Y, 1, 0));
    }

    static void Write(ValueTable values, Mask mask, (int X, int Y, int Shape) ids)
    {
        var rect = mask.Owner.RectTransform;
        var toLocal = rect.WorldToLocal;
        var center = rect.Rect.Center;
        values.Set(ids.X, new Vector4(toLocal.M11, toLocal.M21, toLocal.M41 - center.X, 0));
        values.Set(ids.Y, new Vector4(toLocal.M12, toLocal.M22, toLocal.M42 - center.Y, 0));
        var isSprite = mask is { Shape: MaskShape.Sprite, Sprite: not null };
        var kind = (isSprite ? 2 : 1) * (mask.Inverse ? -1 : 1);
        values.Set(ids.Shape, new Vector4(rect.Size / 2, mask.Radius, kind));
        if (!isSprite)
            return;
        var uv = ImageShapes.UvOf(mask.Sprite);
        values.Set(MaskTexture, mask.Sprite!.Texture);
        values.Set(MaskUv, new Vector4(uv.X, uv.Y, uv.Right, uv.Top));
    }
}
