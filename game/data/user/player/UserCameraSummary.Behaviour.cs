/*
 * Builds the path of the campaign's photo art; null while no asset name is set.
 */
namespace Mewkin2.Net;

public partial class UserCameraSummary
{
    public string? CampaignAssetPass => string.IsNullOrEmpty(CampaignAssetName) ? null : "photo/" + CampaignAssetName;
}
