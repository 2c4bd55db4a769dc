using Mewkin2.Net;

namespace Mewkin2;

/// <summary>What it takes to enlarge the port, whose levels bear no mark while they are new.</summary>
public sealed class UIShippingLevelUpBuild : UIFacilityLevelUpBuild
{
    protected override void CheckLevel(ILevelUpBuild next) { }
}
