using Engine.UI;
using Mewkin2.Net;
using Multilingual;

namespace Mewkin2;

/// <summary>A line that tells one thing that a level brings.</summary>
public abstract class UIFacilityNextLevelEffectiveBase : Component
{
    /// <param name="Value">Places in the queue, or the percents of time that are saved.</param>
    /// <param name="TargetId">The recipe, if it is about one.</param>
    /// <param name="Level">The level that brings it.</param>
    /// <param name="UserRecipes">What the player can make there.</param>
    public sealed record Param(int Value, int TargetId, IFacilityLevel Level, Recipe[] UserRecipes);

    public abstract void Setup(Param param);

    /// <summary>The percents that were saved on the level before.</summary>
    protected static int GetSavedBefore(Param param)
        => ServerDataManager.I.FacilityLevel.GetCreationTimeValue(
            param.Level.TypeOfIFacility, param.Level.FacilityId, param.Level.Level - 1, param.TargetId);
}

/// <summary>More orders fit into the queue.</summary>
public sealed class UIFacilityNextLevelEffectiveAddReserve : UIFacilityNextLevelEffectiveBase
{
    const string Format_Text = "+{0}";

    public Label label = null!, addReserveText = null!;

    public override void Setup(Param param)
    {
        var before = ServerDataManager.I.FacilityLevel.GetData(param.Level.TypeOfIFacility, param.Level.FacilityId, param.Level.Level - 1);
        label.Text = Text(TextIdFacilityAndExpedition.Facility_LevelUp_Info_Reserve);
        addReserveText.Text = string.Format(Format_Text, before is null ? 1 : param.Value - before.SlotNo);
    }
}

/// <summary>Everything is made faster.</summary>
public sealed class UIFacilityNextLevelEffectiveSpeedUpAll : UIFacilityNextLevelEffectiveBase
{
    public Label labelText = null!, effectiveText = null!;

    public override void Setup(Param param)
    {
        var before = GetSavedBefore(param);
        labelText.Text = Text(TextIdFacilityAndExpedition.Facility_LevelUp_Info_SpeedUpAll);
        effectiveText.Text = before > 0 ? $"-{before}% → -{param.Value}%" : $"-{param.Value}%";
    }
}

/// <summary>One recipe is made faster. What the player can't make yet is a secret.</summary>
public sealed class UIFacilityNextLevelEffectiveSpeedUpRecipe : UIFacilityNextLevelEffectiveBase
{
    const string Text_Secret = "？？？";

    public UIThumbnailBase recipeThumbnail = null!;
    public SceneObject secretImage = null!;
    public Label beforeText = null!, afterText = null!;
    public SceneObject arrow = null!;

    public override void Setup(Param param)
    {
        var recipe = ServerDataManager.I.Recipe.Get(param.TargetId);
        Owner.SetActive(recipe is not null);
        if (recipe is null)
            return;
        var before = GetSavedBefore(param);
        ShowRecipe(param.UserRecipes.Contains(recipe) ? recipe : null);
        arrow.SetActive(before > 0);
        beforeText.Text = before > 0 ? $"-{before}%" : "";
        afterText.Text = $"-{param.Value}%";
    }

    public void SetupSecret()
    {
        Owner.SetActive(true);
        ShowRecipe(null);
        arrow.SetActive(false);
        (beforeText.Text, afterText.Text) = ("", Text_Secret);
    }

    void ShowRecipe(Recipe? recipe)
    {
        secretImage.SetActive(recipe is null);
        recipeThumbnail.Owner.SetActive(recipe is not null);
        if (recipe is not null)
            recipeThumbnail.SetIconByItemID(recipe.CreateItemId);
    }
}
