/*
 * Turns the clips around a piece of canvas into shader keywords and shader values. KeywordsFor
 * picks what the shader has to do; the public Write fills one slot for each mask through the
 * private Write, blanks the slots left over, and then sets the soft edges. Both read the same list
 * of clips, and Write counts on the innermost standing first, because the first ones get the slots
 * and the first fade wins.
 */
using System.Numerics;
using Engine.Rendering;

namespace Engine.UI;

/// <summary>Tells the canvas shader about masks and soft edges.</summary>
static class AlphaMaskApplier
{
    /// <summary>The shader has room for so many at a place; the innermost ones count.</summary>
    const int Most = 4;

    /// <summary>Farther than any edge, and yet without an end.</summary>
    const float Far = 1e9f;

    readonly record struct MaskIds(int X, int Y, int Shape, int Uv, int InnerVert, int InnerUV, int AlphaMaskTex);

    static readonly ulong Masked = Keywords.Bit("MASKED"),
        SpriteMask = Keywords.Bit("SPRITE_MASK"),
        MoreMasks = Keywords.Bit("MORE_MASKS"),
        Soft = Keywords.Bit("SOFT");

    static readonly int SoftArea = Shader.Id("_SoftArea"), SoftWidth = Shader.Id("_SoftWidth");
    static readonly MaskIds[] Masks = [.. Enumerable.Range(0, Most).Select(static i
        => new MaskIds(
            Shader.Id($"_Mask{i}X"), Shader.Id($"_Mask{i}Y"), Shader.Id($"_Mask{i}Shape"), Shader.Id($"_Mask{i}Uv"),
            Shader.Id($"_InnerVert{i}"), Shader.Id($"_InnerUV{i}"), Shader.Id($"_AlphaMaskTex{i}")))];

    static bool warned;

    /// <summary>What the shader has to do beyond the scissor; 0 when that is enough. Shapes cost far more than soft edges.</summary>
    public static ulong KeywordsFor(List<IClip> clips)
    {
        var keywords = 0ul;
        // The first mask sets MASKED, and SPRITE_MASK if it has a sprite; each further one adds
        // only MORE_MASKS, whatever its shape. A RectClip without softness adds nothing, as the
        // scissor does its work.
        foreach (var clip in clips)
            keywords |= clip switch
            {
                Mask when (keywords & Masked) != 0 => MoreMasks,
                Mask mask => IsSprite(mask) ? Masked | SpriteMask : Masked,
                RectClip { Softness: not { X: 0, Y: 0 } } => Soft,
                _ => 0,
            };
        return keywords;
    }

    static bool IsSprite(Mask mask) => mask is { Shape: MaskShape.Sprite, Sprite: not null };

    /// <param name="values">What the shader reads.</param>
    /// <param name="clips">The innermost first.</param>
    public static void Write(ValueTable values, List<IClip> clips)
    {
        var mask = 0;
        // Counts on past the last slot, so that the warning can name the full number.
        foreach (var clip in clips)
            if (clip is Mask shape && mask++ < Most)
                Write(values, shape, Masks[mask - 1]);
        if (mask > Most && !warned)
        {
            warned = true;
            Faults.Warn($"{((Component)clips[0]).Owner.Path} lies within {mask} masks; only the {Most} innermost ones show");
        }
        // A written slot has a kind of 1 or 2, or their negatives, in W; zero marks it as empty
        // and replaces what an earlier Write left in the table.
        for (; mask < Most; mask++)
            values.Set(Masks[mask].Shape, Vector4.Zero);
        WriteSoftEdges(values, clips);
    }

    /// <summary>Across and up, the innermost clip that fades there decides; the scissor cuts at all others.</summary>
    static void WriteSoftEdges(ValueTable values, List<IClip> clips)
    {
        var (min, max, steepness) = (new Vector2(-Far), new Vector2(Far), Vector2.Zero);
        foreach (var clip in clips)
            for (var axis = 0; axis < 2; axis++)
            {
                // A steepness above 0 means that a clip further in already decides this axis.
                if (clip is not RectClip soft || soft.Softness[axis] <= 0 || steepness[axis] > 0)
                    continue;
                (min[axis], max[axis]) = (clip.Area.Min[axis], clip.Area.Max[axis]);
                // One over the width of the fade in world units: softness 20 at scale 0.5 is 10
                // wide and gives 0.1. The lower bound keeps a scale of zero from dividing by zero.
                steepness[axis] = 1 / Math.Max(0.001f, soft.Softness[axis] * soft.Transform.LossyScale.X);
            }
        values.Set(SoftArea, new Vector4(min, max.X, max.Y));
        // An axis without a fade gets 1 instead of 0; its edges stay at the far values.
        values.Set(SoftWidth, new Vector4(steepness.X > 0 ? steepness.X : 1, steepness.Y > 0 ? steepness.Y : 1, 0, 0));
    }

    static void Write(ValueTable values, Mask mask, in MaskIds ids)
    {
        var rect = mask.Owner.RectTransform;
        var toLocal = rect.WorldToLocal;
        var center = rect.Rect.Center;
        // Local x is x * M11 + y * M21 + M41; taking off the center measures it from the middle of
        // the rectangle, which fits the half size in Shape. World z is left out.
        values.Set(ids.X, new Vector4(toLocal.M11, toLocal.M21, toLocal.M41 - center.X, 0));
        values.Set(ids.Y, new Vector4(toLocal.M12, toLocal.M22, toLocal.M42 - center.Y, 0));
        var isSprite = IsSprite(mask);
        // 1 is a plain shape and 2 a sprite, negative when inverse: an inverse sprite mask gives
        // -2.
        var kind = (isSprite ? 2 : 1) * (mask.Inverse ? -1 : 1);
        values.Set(ids.Shape, new Vector4(rect.Size / 2, mask.Radius, kind));
        if (!isSprite)
            return;
        var uv = ImageShapes.UvOf(mask.Sprite);
        // Unless it is sliced, the inner part is the whole rectangle with the whole picture.
        var (inner, innerUv) = mask.IsSliced ? ImageShapes.Split(rect.Rect, mask.Sprite!, uv) : (rect.Rect, uv);
        values.Set(ids.Uv, new Vector4(uv.Min, uv.Right, uv.Top));
        // Measured from the center too, to match the rows in X and Y.
        values.Set(ids.InnerVert, new Vector4(inner.Min - center, inner.Right - center.X, inner.Top - center.Y));
        values.Set(ids.InnerUV, new Vector4(innerUv.Min, innerUv.Right, innerUv.Top));
        values.Set(ids.AlphaMaskTex, mask.Sprite!.Texture);
    }
}
