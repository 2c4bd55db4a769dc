namespace Engine.Rendering;

/// <summary>A glow around what is bright in the finished picture. The first camera with some weight decides.</summary>
public struct BloomConfig()
{
    /// <summary>How much of the glow shows; from 1 on all of it.</summary>
    public float Weight;

    /// <summary>How bright a colour must be to glow; white has 1.8.</summary>
    public float Threshold = 1.5f;
    public float Intensity = 4f;

    /// <summary>How many pixels high the picture is in which the glow spreads: fewer spread wider.</summary>
    public int Size = 64;
}
