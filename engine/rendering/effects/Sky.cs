namespace Engine.Rendering;

/// <summary>What lies behind everything, and the haze that leads there.</summary>
public static class Sky
{
    /// <summary>The colour at the horizon; its alpha is the most that haze covers.</summary>
    public static Color Haze { get; set; } = Color.Hex("#CDEBF2") with { A = 0.75f };

    public static float HazeStart { get; set; } = 45f;
    public static float HazeLength { get; set; } = 120f;

    public static Material Material { get; set; } = new("Sky");

    static readonly int HorizonId = Shader.Id("_Horizon");

    /// <summary>All that there is of it below the horizon.</summary>
    internal static Color Horizon(float brightness) => ((Color)(Material.GetVector(HorizonId) * brightness)).WithAlpha(1);
}
