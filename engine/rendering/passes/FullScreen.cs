/*
 * Covers the target with two triangles uploaded once, at construction. Draw applies the material's
 * variant and state before drawing them; DrawAround repeats it for each strip beside the cover,
 * held in by the clip.
 */
using System.Numerics;
using Silk.NET.OpenGL;

namespace Engine.Rendering;

/// <summary>Draws a material over the whole target, as a rectangle.</summary>
public sealed class FullScreen
{
    readonly GraphicsDevice device;
    readonly VertexArray array;

    public FullScreen(GraphicsDevice device)
    {
        this.device = device;
        var corners = new GpuBuffer(device, BufferTargetARB.ArrayBuffer);
        // Each corner is three floats, hence the stride of 12 bytes below.
        corners.Upload<Vector3>([new(-1, -1, 1), new(-1, 1, 1), new(1, 1, 1), new(1, 1, 1), new(1, -1, 1), new(-1, -1, 1)]);
        array = new VertexArray(device).Read(corners, 12, [new VertexInput(0, 3, VertexKind.Float, 0)]);
    }

    public void Draw(Material material)
    {
        var variant = material.Shader.Variant(device, material.KeywordBits | Keywords.Global);
        variant.Apply(material, null, material.ContentHash());
        device.Apply(material.State);
        array.Use();
        device.Draw(0, 6);
    }

    /// <summary>Draws into a picture, but for the pixels that something will cover.</summary>
    internal void DrawAround(Rect cover, Material material, RenderTexture picture)
    {
        device.SetTarget(picture);
        device.LeaveDepthAside();
        if (cover.IsEmpty)
        {
            Draw(material);
            return;
        }
        // The strips don't overlap, so no pixel is drawn twice: in a 100 by 50 picture, a cover at
        // (20, 10) of 60 by 30 leaves 10 rows above and below, and 20 columns left and right.
        foreach (var part in (ReadOnlySpan<Rect>)[
            new(0, cover.Top, picture.Width, picture.Height - cover.Top), new(0, cover.Y, cover.X, cover.Height),
            new(cover.Right, cover.Y, picture.Width - cover.Right, cover.Height), new(0, 0, picture.Width, cover.Y)])
        {
            if (part.IsEmpty)
                continue;
            device.SetClip(part);
            Draw(material);
        }
        // The clip would otherwise stay on the device and cut what is drawn next.
        device.SetClip(null);
    }
}
