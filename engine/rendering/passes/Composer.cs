using System.Numerics;

namespace Engine.Rendering;

/// <summary>Brings the world onto the display, and lays the effects over the whole.</summary>
sealed class Composer
{
    const int TiltShiftHeight = 320;

    /// <summary>How far from the sharp height, of the whole picture.</summary>
    const float BlurBegins = 0.2f, BlurComplete = 0.6f;

    static readonly int BlurTexture = Shader.Id("_BlurTex"), TiltShiftValues = Shader.Id("_TiltShift"), GradeValues = Shader.Id("_Grade"), Intensity = Shader.Id("_Intensity");

    readonly GraphicsDevice device;
    readonly ListPainter painter;
    readonly FullScreen fullScreen;
    readonly Blur softWorld, glow;
    readonly Material compose = new("Compose"), addGlow = new("Glow");

    public Composer(GraphicsDevice device, ListPainter painter, FullScreen fullScreen)
    {
        (this.device, this.painter, this.fullScreen) = (device, painter, fullScreen);
        (softWorld, glow) = (new Blur(device, fullScreen, "Tilt shift"), new Blur(device, fullScreen, "Glow"));
        compose.Enable("SMOOTH");
    }

    public void ShowNothing(RenderTexture display)
    {
        device.SetTarget(display);
        device.Clear(Color.Hex("#BFE8F5"));
    }

    /// <param name="world">The world's picture.</param>
    /// <param name="display">Where to show it.</param>
    /// <param name="cover">Something will lie over these pixels.</param>
    /// <param name="isCoarse">The world's picture has too few pixels to be sharpened.</param>
    public void ShowWorld(RenderTexture world, RenderTexture display, Rect cover, bool isCoarse)
    {
        var effects = Effects.Now;
        var tiltShift = effects.TiltShift > 0.001f;
        compose.Switch("TILTSHIFT", tiltShift);
        if (tiltShift)
        {
            compose.Set(BlurTexture, softWorld.Run(world, TiltShiftHeight));
            compose.Set(TiltShiftValues, new Vector4(effects.Focus, BlurBegins, 1 / (BlurComplete - BlurBegins), effects.TiltShift));
        }
        compose.Switch("SHARPEN", !isCoarse);
        compose.Switch("GRADE", effects.GradesColors);
        compose.Set(GradeValues, new Vector4(effects.Saturation, effects.Contrast, effects.Brightness, effects.Warmth));
        compose.MainTexture = world;
        painter.Begin(new FrameValues { PictureSize = FrameValues.SizeOf(world) });
        device.SetTarget(display);
        device.Clear(null);
        DrawAround(cover, display);
    }

    void DrawAround(Rect cover, RenderTexture display)
    {
        if (cover.IsEmpty)
        {
            fullScreen.Draw(compose);
            return;
        }
        Draw(new Rect(0, cover.Top, display.Width, display.Height - cover.Top));
        Draw(new Rect(0, cover.Y, cover.X, cover.Height));
        Draw(new Rect(cover.Right, cover.Y, display.Width - cover.Right, cover.Height));
        Draw(new Rect(0, 0, display.Width, cover.Y));
        device.SetClip(null);

        void Draw(Rect part)
        {
            if (part.IsEmpty)
                return;
            device.SetClip(part);
            fullScreen.Draw(compose);
        }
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
