/*
 * Loads a coat's material by a path with CharaSkinId padded to five digits, as a task or through
 * callbacks.
 */
using Engine.Rendering;

namespace Mewkin2.Net;

public partial class CharaSkin
{
    public string GetMaterialPath() => $"chara/mat_chr_mk_skin_{CharaSkinId:D5}";

    public Task<Material> LoadMaterial() => RecordAssets.Load<Material>(GetMaterialPath());

    public void LoadMaterial(Action<Material>? onLoad, Action? onFail) => LoadMaterial().HandTo(onLoad, onFail);
}
