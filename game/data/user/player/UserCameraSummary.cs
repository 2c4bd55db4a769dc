namespace Mewkin2.Net;

[Serializable]
public partial class UserCameraSummary
{
    /// <summary>The photo campaign's art; empty while no campaign runs.</summary>
    public string? CampaignAssetName;
}
