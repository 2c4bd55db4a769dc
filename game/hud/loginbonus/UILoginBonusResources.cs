namespace Mewkin2;

/// <summary>The art that an event brings for its card.</summary>
public sealed class UILoginBonusResources : Component
{
    /// <summary>What hangs over the card.</summary>
    public SceneObject mobile = null!;

    /// <summary>What the days lie on.</summary>
    public SceneObject bgs = null!;

    /// <summary>At both ends of the band.</summary>
    public SceneObject bandL = null!, bandR = null!;

    public static string GetAssetPath(string assetName) => $"ui/loginbonus/{assetName}";
}
