using Engine.UI;
using Mewkin2.Net;
using Multilingual;

namespace Mewkin2;

/// <summary>More orders fit into the queue.</summary>
public sealed class UIFacilityNextLevelEffectiveAddReserve : Component
{
    public Label label = null!, addReserveText = null!;

    public void Setup(IFacilityLevel level)
    {
        var before = ServerDataManager.I.FacilityLevel.GetData(level.TypeOfIFacility, level.FacilityId, level.Level - 1);
        label.Text = Text(TextIdFacilityAndExpedition.Facility_LevelUp_Info_Reserve);
        addReserveText.Text = $"+{(before is null ? 1 : level.SlotNo - before.SlotNo)}";
    }
}

/// <summary>Everything is made faster.</summary>
public sealed class UIFacilityNextLevelEffectiveSpeedUpAll : Component
{
    public Label labelText = null!, effectiveText = null!;

    public void Setup(IFacilityLevel level, FacilitySkill skill)
    {
        var before = ServerDataManager.I.FacilityLevel.GetCreationTimeValue(level.TypeOfIFacility, level.FacilityId, level.Level - 1, FacilityLevelData.AnyRecipe);
        labelText.Text = Text(TextIdFacilityAndExpedition.Facility_LevelUp_Info_SpeedUpAll);
        effectiveText.Text = before > 0 ? $"-{before}% → -{skill.Value}%" : $"-{skill.Value}%";
    }
}

/// <summary>One recipe is made faster. What the player can't make yet is a secret.</summary>
public sealed class UIFacilityNextLevelEffectiveSpeedUpRecipe : Component
{
    public UIThumbnailBase recipeThumbnail = null!;
    public SceneObject secretImage = null!;
    public Label beforeText = null!, afterText = null!;
    public SceneObject arrow = null!;

    public void Setup(IUserFacility facility, IFacilityLevel level, FacilitySkill skill)
    {
        var recipe = ServerDataManager.I.Recipe.Get(skill.TargetId);
        Owner.SetActive(recipe is not null);
        if (recipe is null)
            return;
        var before = ServerDataManager.I.FacilityLevel.GetCreationTimeValue(level.TypeOfIFacility, level.FacilityId, level.Level - 1, skill.TargetId);
        ShowRecipe(facility.UserRecipes?.Contains(recipe) == true ? recipe : null);
        arrow.SetActive(before > 0);
        beforeText.Text = before > 0 ? $"-{before}%" : "";
        afterText.Text = $"-{skill.Value}%";
    }

    public void SetupSecret()
    {
        Owner.SetActive(true);
        ShowRecipe(null);
        arrow.SetActive(false);
        (beforeText.Text, afterText.Text) = ("", "？？？");
    }

    void ShowRecipe(Recipe? recipe)
    {
        secretImage.SetActive(recipe is null);
        recipeThumbnail.Owner.SetActive(recipe is not null);
        if (recipe is not null)
            recipeThumbnail.SetIconByItemID(recipe.CreateItemId);
    }
}
