using Engine.Rendering;

namespace Mewkin2;

/// <summary>What waters are made with: the picture of what lies in them, and reading their meshes.</summary>
public static partial class WaterHelper
{
    const string DisableShadowKeyword = "DISABLE_SHADOW_FOR_INWATER";

    static readonly CommandList commands = new();

    /// <summary>
    /// Draws things from straight above, over the ground that the water covers. The matrices lead from the world into
    /// the pictures and back.
    /// </summary>
    /// <param name="bounds">The water's own box, in its own space.</param>
    /// <param name="colorRT">Its <see cref="RenderTexture.Depths"/> are drawn with it.</param>
    public static void Render(
        IReadOnlyList<Renderer> renderers, in Matrix4x4 localToWorld, in Bounds bounds, out Matrix4x4 viewProj,
        out Matrix4x4 invViewProj, RenderTexture colorRT)
    {
        var (view, projection) = GetVPMatrix(localToWorld, bounds, renderers);
        viewProj = view * projection;
        Matrix4x4.Invert(viewProj, out invViewProj);
        commands.Reset();
        commands.SetKeyword(DisableShadowKeyword, true);
        commands.SetTarget(colorRT);
        commands.Clear(Color.Black);
        commands.SetView(view, projection);
        commands.Draw(renderers);
        commands.SetKeyword(DisableShadowKeyword, false);
        commands.Run();
    }

    /// <summary>A camera at the water's middle that looks down and sees as far as the things reach.</summary>
    public static (Matrix4x4 View, Matrix4x4 Projection) GetVPMatrix(
        in Matrix4x4 localToWorld, in Bounds bounds, IReadOnlyList<Renderer> renderers)
    {
        // Forwards becomes downwards, and up becomes the water's own forwards.
        Matrix4x4.Invert(new Matrix4x4(1, 0, 0, 0, 0, 0, 1, 0, 0, -1, 0, 0, 0, 0, 0, 1) * localToWorld, out var view);
        Span<Vector3> corners = stackalloc Vector3[8];
        GetCombinedBounds(renderers, corners);
        var (near, far) = (float.MaxValue, -float.MaxValue);
        foreach (var corner in corners)
        {
            var depth = Vector3.Transform(corner, view).Z;
            (near, far) = (MathF.Min(near, depth), MathF.Max(far, depth));
        }
        return (view, Projections.Orthographic(bounds.Size.X / 2f, bounds.Size.Z / 2f, near, far));
    }

    /// <summary>The corners of the box around all of them.</summary>
    public static void GetCombinedBounds(IReadOnlyList<Renderer> renderers, Span<Vector3> result)
    {
        if (result.Length != 8)
            throw new ArgumentException("length need 8", nameof(result));
        var (min, max) = (new Vector3(float.MaxValue), new Vector3(-float.MaxValue));
        for (var i = 0; i < renderers.Count; i++)
            (min, max) = (Vector3.Min(min, renderers[i].Bounds.Min), Vector3.Max(max, renderers[i].Bounds.Max));
        for (var i = 0; i < 8; i++)
            result[i] = new Vector3((i & 4) == 0 ? min.X : max.X, (i & 2) == 0 ? min.Y : max.Y, (i & 1) == 0 ? min.Z : max.Z);
    }
}
