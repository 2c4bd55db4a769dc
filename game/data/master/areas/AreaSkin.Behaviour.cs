using Engine.Rendering;

namespace Mewkin2.Net;

public partial class AreaSkin
{
    public string GetIconPath() => $"terrain/tex_area_skin_{AreaSkinId:D4}";

    /// <summary>Loads it every time; nobody is called when there is none.</summary>
    public void LoadIcon(Action<Sprite>? callback) => RecordAssets.Load<Sprite>(GetIconPath()).HandTo(callback);
}
