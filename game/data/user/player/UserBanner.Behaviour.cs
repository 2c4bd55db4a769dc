/*
 * Lower-cases the asset name independently of the device's language to form the image path.
 */
namespace Mewkin2.Net;

public partial class UserBanner
{
    public string ImagePath => "banner/news/" + AssetName.ToLowerInvariant();
}
