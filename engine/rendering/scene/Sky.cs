namespace Engine.Rendering;

/// <summary>What lies behind everything, and the haze that leads there.</summary>
public static class Sky
{
    /// <summary>The colour at the horizon; its alpha is the most that haze covers.</summary>
    public static Color Haze { get; set; } = Color.Hex("#CDEBF2") with { A = 0.75f };

    public static float HazeStart { get; set; } = 25f;
    public static float HazeLength { get; set; } = 90f;

    public static Material Material { get; set; } = new("Sky");
}

/// <summary>Darkens everything but what is marked to stay bright.</summary>
public static class Spotlight
{
    /// <summary>0 is off, 1 is black.</summary>
    public static float Darkness { get; set; }
}
