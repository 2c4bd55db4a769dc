using Mewkin2.Net;

namespace Mewkin2;

static class ShelfMewkins
{
    public const string Path_CharaAI = "bht/shop/stm_mk_shop_cell";

    /// <summary>Whoever would like to come stands on the shelf, and passes the time as its temper is.</summary>
    public static void Setup(this UIMewkinManekin place, ShopItemPackage package)
    {
        var look = UIMewkinManekin.Param.Of(package.GetContentId());
        (look.NeedBase, look.PersonalityId) = (true, package.CharaPersonalityId);
        look.OnEndCreateManekin = mewkin => mewkin.Enliven(Path_CharaAI, package.CharaPersonalityId).Forget();
        place.Setup(look);
    }
}
