namespace Mewkin2;

/// <summary>The area's grass, which is hidden until somebody shows it.</summary>
public interface IGrassRendering
{
    void SetAlpha(float alpha);
    void SetRenderingEnabled(bool isEnabled);
}

/// <summary>Where there is no grass.</summary>
public sealed class DummyGrassRendering : IGrassRendering
{
    public void SetAlpha(float alpha) { }
    public void SetRenderingEnabled(bool isEnabled) { }
}
