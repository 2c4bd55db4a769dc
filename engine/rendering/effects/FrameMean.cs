using System.Numerics;

namespace Engine.Rendering;

/// <summary>
/// Keeps thin things whole in coarse pictures where more samples a pixel would cost too much. While the camera rests,
/// each frame looks at another point of the pixels, and what stands still shows as the mean of one round of them.
/// </summary>
sealed class FrameMean(GraphicsDevice device, FullScreen fullScreen)
{
    static readonly int[] Others = [Shader.Id("_OneTex"), Shader.Id("_TwoTex"), Shader.Id("_ThreeTex")];
    static readonly int ShiftId = Shader.Id("_Shift");

    /// <summary>In pixels from their middle.</summary>
    static readonly Vector2[] Points = [new(-0.125f, -0.375f), new(0.375f, -0.125f), new(0.125f, 0.375f), new(-0.375f, 0.125f)];

    readonly Material compare = Comparing(), mix = new("FrameMean");
    readonly RenderTexture mean = new(1, 1, depth: false) { Name = "Mean of a round" };

    /// <summary>The last frames, one more than a round has.</summary>
    readonly RenderTexture[] frames = [.. Enumerable.Range(0, Points.Length + 1).Select(static _ => new RenderTexture(1, 1, depth: false) { Name = "Frame of a round" })];

    Matrix4x4 lastView;
    Vector2 shift;
    int rested;

    /// <summary>Moves what cameras draw in this frame by a part of a pixel.</summary>
    public Matrix4x4 Shift => Matrix4x4.CreateTranslation(2 * shift.X, 2 * shift.Y, 0);

    static Material Comparing()
    {
        var material = new Material("FrameMean");
        material.Enable("COMPARE");
        return material;
    }

    /// <summary>A frame begins, seen from here.</summary>
    public void Begin(in Matrix4x4 viewProjection, Texture picture)
    {
        rested = IsNear(viewProjection, lastView) ? rested + 1 : 0;
        lastView = viewProjection;
        shift = rested == 0 ? Vector2.Zero : Points[rested % Points.Length] / new Vector2(picture.Width, picture.Height);
    }

    /// <summary>A camera that comes to rest creeps for a while, by less than anybody sees.</summary>
    static bool IsNear(in Matrix4x4 a, in Matrix4x4 b)
    {
        var change = 0f;
        for (var i = 0; i < 16; i++)
            change += Math.Abs(a[i / 4, i % 4] - b[i / 4, i % 4]);
        return change < 1e-3f;
    }

    /// <summary>The picture to show for the one that was just drawn.</summary>
    public RenderTexture Add(RenderTexture picture)
    {
        if (rested == 0)
            return picture;
        compare.MainTexture = picture;
        compare.Set(Others[0], Frame(Points.Length));
        Draw(compare, Frame(0));
        // Two rounds have to be alike.
        var isStill = rested >= 2 * Points.Length;
        mix.MainTexture = Frame(0);
        mix.Set(ShiftId, new Vector4(shift, isStill ? 0 : 1, 0));
        for (var i = 0; i < Others.Length; i++)
            mix.Set(Others[i], Frame(i + 1));
        Draw(mix, mean);
        return mean;

        RenderTexture Frame(int ago) => frames[(rested - ago + frames.Length) % frames.Length];

        void Draw(Material material, RenderTexture target)
        {
            target.Resize(picture.Width, picture.Height);
            device.SetTarget(target);
            fullScreen.Draw(material);
        }
    }
}
