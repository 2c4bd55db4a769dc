/*
 * Builds the asset path of a profile icon from its category; a category without a case gives an
 * empty path.
 */
namespace Mewkin2.Net;

public partial class ProfileIcon
{
    public string GetIconPath() => Category switch
    {
        ProfileIconCategory.Item => $"item/icn_itm_{AssetName}",
        ProfileIconCategory.Normal => $"profileicon/icn_default_{AssetName}",
        _ => "",
    };
}
