namespace Mewkin2;

/// <summary>What the chosen quality comes to.</summary>
public static class QualityManagerProbe
{
    public static QualityManager.ResolutionLevel UI { get; set; } = QualityManager.ResolutionLevel.FHD;
    public static QualityManager.ResolutionLevel World { get; set; } = QualityManager.ResolutionLevel.HD;
    public static QualityManager.ShadowSize Shadow { get; set; } = QualityManager.ShadowSize._2K;

    /// <summary>The pace at which the game's motion is tuned and videos are recorded; the display's pace is its own.</summary>
    public static int Fps { get; set; } = 30;

    public static event Action? OnSetLevel;

    internal static void RaiseSetLevel() => OnSetLevel?.Invoke();
}
