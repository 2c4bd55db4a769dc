using Engine.Rendering;

namespace Mewkin2.Net;

public partial class CharaSkin
{
    public string GetMaterialPath() => $"chara/mat_chr_mk_skin_{CharaSkinId:D5}";


}
