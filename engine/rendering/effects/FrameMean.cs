using System.Numerics;

namespace Engine.Rendering;

/// <summary>
/// Keeps thin things whole in coarse pictures where more samples a pixel would cost too much. While the camera rests,
/// each frame looks at another point of the pixels, and what stands still shows as the mean of one round of them
/// (temporal antialiasing).
/// </summary>
sealed class FrameMean
{
    static readonly int[] Earlier = [Shader.Id("_OneTex"), Shader.Id("_TwoTex"), Shader.Id("_ThreeTex"), Shader.Id("_FourTex")];
    static readonly int ShiftId = Shader.Id("_Shift");

    /// <summary>In pixels from their middle.</summary>
    static readonly Vector2[] Points = [new(-0.125f, -0.375f), new(0.375f, -0.125f), new(0.125f, 0.375f), new(-0.375f, 0.125f)];

    readonly FullScreen fullScreen;
    readonly Material mix = new("FrameMean");
    readonly RenderTexture mean = new(1, 1, depth: false) { Name = "Mean of a round" };

    /// <summary>The last frames, one more than a round has.</summary>
    readonly RenderTexture[] frames;

    Matrix4x4 lastView;
    int rested;

    public FrameMean(FullScreen fullScreen)
    {
        this.fullScreen = fullScreen;
        frames = [.. Enumerable.Range(0, Points.Length + 1)
            .Select(_ => new RenderTexture(1, 1, depth: false) { Name = "Frame of a round", Second = mean })];
    }

    /// <summary>Moves what cameras draw in this frame by a part of a pixel.</summary>
    public Matrix4x4 Shift { get; private set; } = Matrix4x4.Identity;

    Vector2 Point => rested == 0 ? Vector2.Zero : Points[rested % Points.Length];

    /// <summary>A frame begins, seen from here.</summary>
    public void Begin(in Matrix4x4 viewProjection, Texture picture)
    {
        // A camera that comes to rest creeps for a while, by less than anybody sees.
        rested = Projections.Difference(viewProjection, lastView) < 1e-3f ? rested + 1 : 0;
        lastView = viewProjection;
        Shift = Matrix4x4.CreateTranslation(2 * Point.X / picture.Width, 2 * Point.Y / picture.Height, 0);
    }

    /// <summary>The picture to show for the one that was just drawn, of which some pixels are covered.</summary>
    public RenderTexture Add(RenderTexture picture, Rect cover)
    {
        if (rested == 0)
            return picture;
        // Two rounds have to be alike.
        var isStill = rested >= 2 * Points.Length;
        mix.MainTexture = picture;
        mix.Set(ShiftId, new Vector4(Point, isStill ? 0 : 1, 0));
        for (var i = 0; i < Earlier.Length; i++)
            mix.Set(Earlier[i], Frame(i + 1));
        mean.Resize(picture.Width, picture.Height);
        Frame(0).Resize(picture.Width, picture.Height);
        fullScreen.DrawAround(cover, mix, Frame(0));
        return mean;
    }

    RenderTexture Frame(int ago) => frames[(rested - ago + frames.Length) % frames.Length];
}
