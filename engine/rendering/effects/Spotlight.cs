namespace Engine.Rendering;

/// <summary>Darkens everything but the renderers and graphics that are marked to stay bright.</summary>
public static class Spotlight
{
    /// <summary>0 is off, 1 is black.</summary>
    public static float Darkness { get; set; }
}
