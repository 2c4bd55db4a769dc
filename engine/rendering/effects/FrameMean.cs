using System.Numerics;

namespace Engine.Rendering;

/// <summary>
/// Keeps thin things whole in coarse pictures where more samples a pixel would cost too much. While the camera rests,
/// each frame looks at another point of the pixels, and what stands still shows as the mean of one round of them.
/// </summary>
sealed class FrameMean(GraphicsDevice device, FullScreen fullScreen)
{
    static readonly int[] Others = [Shader.Id("_OneTex"), Shader.Id("_TwoTex"), Shader.Id("_ThreeTex")];
    static readonly int Before = Shader.Id("_BeforeTex");

    /// <summary>In pixels from their middle.</summary>
    static readonly Vector2[] Points = [new(-0.125f, -0.375f), new(0.375f, -0.125f), new(0.125f, 0.375f), new(-0.375f, 0.125f)];

    readonly Material material = new("FrameMean");
    readonly RenderTexture mean = new(1, 1, depth: false) { Name = "Mean of a round" };

    /// <summary>The last round, by its points.</summary>
    readonly RenderTexture[] round = [.. Points.Select(static _ => new RenderTexture(1, 1, depth: false) { Name = "Frame of a round" })];

    Matrix4x4 lastView;
    int rested;

    /// <summary>Moves what cameras draw in this frame by a part of a pixel.</summary>
    public Matrix4x4 Shift { get; private set; } = Matrix4x4.Identity;

    /// <summary>A frame begins, seen from here.</summary>
    public void Begin(in Matrix4x4 viewProjection, Texture picture)
    {
        rested = IsNear(viewProjection, lastView) ? rested + 1 : 0;
        lastView = viewProjection;
        var point = rested == 0 ? Vector2.Zero : 2 * Points[rested % Points.Length];
        Shift = Matrix4x4.CreateTranslation(point.X / picture.Width, point.Y / picture.Height, 0);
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
        var (now, isComplete) = (rested % Points.Length, rested > Points.Length);
        if (isComplete)
            Mix(picture, now);
        round[now].Resize(picture.Width, picture.Height);
        device.Copy(picture, round[now], picture.Width, picture.Height);
        return isComplete ? mean : picture;
    }

    void Mix(RenderTexture picture, int now)
    {
        material.MainTexture = picture;
        material.Set(Before, round[now]);
        for (var i = 0; i < Others.Length; i++)
            material.Set(Others[i], round[(now + 1 + i) % Points.Length]);
        mean.Resize(picture.Width, picture.Height);
        device.SetTarget(mean);
        fullScreen.Draw(material);
    }
}
