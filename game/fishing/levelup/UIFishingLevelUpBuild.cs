using Multilingual;

namespace Mewkin2;

/// <summary>What it takes to lengthen the bridge.</summary>
public sealed class UIFishingLevelUpBuild : UIFacilityLevelUpBuild
{
    protected override string Title => Text(TextIdFacilityAndExpedition.Fishing_LevelUp_Title);
}
