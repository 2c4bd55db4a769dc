using System.Numerics;

namespace Engine.Rendering;

/// <summary>Brings the world onto the display, and lays the effects over the whole (post-processing).</summary>
sealed class Composer
{
    static readonly int GradeValues = Shader.Id("_Grade"), Intensity = Shader.Id("_Intensity");

    readonly GraphicsDevice device;
    readonly FullScreen fullScreen;
    readonly MewTiltShift tiltShift;
    readonly Blur glow;
    readonly RenderTexture finished = new(1, 1, depth: false) { Name = "Finished world", IsLikeWindow = true };
    readonly Material compose = new("Compose"), stretch = new("Stretch"), addGlow = new("Glow");

    /// <summary>The keywords with which colours may change without a new shader.</summary>
    ulong prepared;

    public Composer(GraphicsDevice device, FullScreen fullScreen)
    {
        (this.device, this.fullScreen) = (device, fullScreen);
        (tiltShift, glow) = (new MewTiltShift(device, fullScreen), new Blur(device, fullScreen, "Glow"));
    }

    public void ShowNothing(RenderTexture display)
    {
        device.SetTarget(display);
        device.Clear(Color.Hex("#BFE8F5"));
    }

    /// <param name="world">The world's picture.</param>
    /// <param name="display">Where to show it.</param>
    /// <param name="cover">Something will lie over these pixels of the display.</param>
    /// <param name="isCoarse">The world's picture has too few pixels to be sharpened.</param>
    public void ShowWorld(RenderTexture world, RenderTexture display, Rect cover, bool isCoarse)
    {
        var isStretched = world.Width != display.Width || world.Height != display.Height;
        Dress(world, isCoarse);
        compose.Switch("STRETCHED", isStretched);
        device.SetTarget(display);
        device.Clear(null);
        if (!isStretched)
        {
            fullScreen.DrawAround(cover, compose, display);
            PrepareGrading();
            return;
        }
        // All is done in the world's own pixels, which are fewer.
        finished.Resize(world.Width, world.Height);
        fullScreen.DrawAround(CoverIn(world, cover, margin: 1), compose, finished);
        PrepareGrading();
        stretch.MainTexture = finished;
        fullScreen.DrawAround(cover, stretch, display);
    }

    /// <summary>
    /// Colours change in the middle of play. The shader for that would take a moment then, so it is drawn with where nothing is
    /// to be seen of it, as soon as an island is there.
    /// </summary>
    void PrepareGrading()
    {
        if (!MewTiltShift.IsActive || compose.KeywordBits == prepared || Effects.Now.GradesColors)
            return;
        prepared = compose.KeywordBits;
        compose.Enable("GRADE");
        device.SetClip(default(Rect));
        fullScreen.Draw(compose);
        device.SetClip(null);
        compose.Disable("GRADE");
    }

    /// <summary>Brings the display's picture into the window.</summary>
    public void ShowInWindow(RenderTexture display, int width, int height)
    {
        device.SetTarget(null, width, height);
        stretch.MainTexture = display;
        fullScreen.Draw(stretch);
    }

    /// <summary>The covered pixels of a picture that will be stretched over the display, less some along their edge.</summary>
    public static Rect CoverIn(RenderTexture picture, Rect cover, int margin = 0)
    {
        var scale = new Vector2(picture.Width, picture.Height) / Display.Size;
        var (min, max) = (cover.Min * scale + new Vector2(margin), cover.Max * scale - new Vector2(margin));
        min = new Vector2(MathF.Ceiling(min.X), MathF.Ceiling(min.Y));
        return Rect.FromMinMax(min, Vector2.Max(min, new Vector2(MathF.Floor(max.X), MathF.Floor(max.Y))));
    }

    void Dress(RenderTexture world, bool isCoarse)
    {
        var effects = Effects.Now;
        tiltShift.Dress(compose, world);
        compose.Switch("SHARPEN", !isCoarse);
        compose.Switch("GRADE", effects.GradesColors);
        compose.Set(GradeValues, new Vector4(effects.Saturation, effects.Contrast, effects.Brightness, effects.Warmth));
        compose.MainTexture = world;
    }

    public void Glow(IReadOnlyList<Camera> cameras, RenderTexture display)
    {
        for (var i = 0; i < cameras.Count; i++)
        {
            if (cameras[i].Bloom is not { Weight: > 0 } bloom)
                continue;
            addGlow.MainTexture = glow.Run(display, Math.Max(4, bloom.Size), bloom.Threshold * (3 / 1.8f));
            addGlow.Set(Intensity, bloom.Intensity * Math.Min(1, bloom.Weight) * 0.25f);
            device.SetTarget(display);
            fullScreen.Draw(addGlow);
            return;
        }
    }
}
