namespace Mewkin2;

public sealed partial class CharaModelControl
{
    /// <summary>Its renderers are on, and it looks around and makes faces.</summary>
    public bool IsEnabled { get; set; }

    /// <summary>Eyes and mouth stay on: a hidden Mewkin's fade has taken them away.</summary>
    public void SetEnableRenderer(bool enabled)
    {
        if (IsEnabled == enabled)
            return;
        IsEnabled = enabled;
        foreach (var renderer in rendererList)
            renderer.Enabled = enabled;
    }

    /// <summary>Shows or hides a decoration, or what is named of it.</summary>
    public void ChangeVisible(CharaBase.Parts parts, bool isShow, string? partsName = null)
    {
        var target = DecorationOf(parts);
        if (!string.IsNullOrEmpty(partsName))
            target = target?.FindPath(partsName);
        target.SetActiveCheck(isShow);
    }

    SceneObject? DecorationOf(CharaBase.Parts parts) => parts switch
    {
        CharaBase.Parts.FaceAccessory => FaceAccessory?.Owner,
        CharaBase.Parts.Body => BodyDeco?.Owner,
        CharaBase.Parts.Head => HeadDeco?.Owner,
        _ => null,
    };

    public void ResetVisibleAll()
    {
        ShowWithChildren(HeadDeco);
        ShowWithChildren(FaceAccessory);
        ShowWithChildren(BodyDeco);
    }

    static void ShowWithChildren(Component? part)
    {
        if (!part.IsAlive())
            return;
        part.Owner.SetActive(true);
        foreach (var child in part.Transform.Children)
            child.Owner.SetActive(true);
    }

    public void SetPartsIsPlaying(bool isPlaying)
    {
        if (HeadParts.IsAlive())
            HeadParts.IsPlaying = isPlaying;
    }
}
