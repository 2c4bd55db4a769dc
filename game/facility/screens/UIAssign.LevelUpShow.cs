using Mewkin2.Net;

namespace Mewkin2;

// What the new level brings is shown one thing after the other, each in its own light.
public sealed partial class UIAssign
{
    const int TopLevel = 5;

    /// <summary>
    /// One recipe is shown at leisure. All others together take no longer than this many, however much the house can make.
    /// </summary>
    const float MostOthersAtLeisure = 1.5f;

    async Task LevelUpMode.IStage.Celebrate()
    {
        // Whoever has done it by themselves needs no lesson.
        ServiceLocator<ITutorials>.Instance?.ReadFeatureTutorial(FeatureTutorialType.FacilityLevelup);
        await LevelUp.Build(Raise);
        await ShowWhatIsNew();
    }

    async Task Raise()
    {
        await MoveCameraBack(FacilityViewScene.ViewModeType.Default);
        target.PlayBuildAnimation(null);
        SoundEffects.Play(SE_ID.UI_FacilityBuildComplete);
        await target.ChangeFacilityLevelObject(LevelUp.LevelupSetting);
    }

    async Task ShowWhatIsNew()
    {
        var setting = LevelUp.LevelupSetting;
        LevelUp.HideNewStar(Facility.Level);
        // In a wide window the house has stood in the middle, where the panels come now.
        await Task.WhenAll(Transition(AnimIndex_In), MoveCameraBack(FacilityViewScene.ViewModeType.Default));
        await PlayDirectorSpeedUpRecipes(setting);
        LevelUp.Spotlight(uiCreationReserve.Owner);
        SoundEffects.Play(LevelUpMode.LevelupSE_ID.AddReserve);
        uiCreationReserve.Setup(target);
        await Shine(uiCreationReserve.PlayAddReserveSequence());
        await Wait.Seconds(setting.addReserveDelay + setting.levelUpAddReserveAfterDelay / 2f, DestroyToken);
        LevelUp.Spotlight(levelInfoRoot);
        await LevelUp.PlayDirectorGaugeUp(Facility.Level, TopLevel);
    }

    async Task PlayDirectorSpeedUpRecipes(FacilityLevelupSetting setting)
    {
        var faster = GetSpeedUpData();
        var isFirst = true;
        foreach (var (recipe, before, now) in faster)
        {
            SelectedRecipeId = recipe.RecipeId;
            uiCreationDetail.Setup(Facility, recipe.RecipeId);
            LevelUp.Spotlight(uiCreationDetail.Owner, uiCreationSelect.OnSelectedRecipe(recipe.RecipeId)?.Owner);
            await Wait.Seconds(setting.levelUpRecipeSpeedUpDelay + (isFirst ? setting.levelUpRecipeSpeedUpAllDelay : 0f), DestroyToken);
            SoundEffects.Play(LevelUpMode.LevelupSE_ID.SpeedUpRecipes);
            await Shine(uiCreationDetail.PlayLevelupDirector(
                recipe, before, now, setting.levelUpRecipeSppedUpAfterDelay,
                isFirst ? 1f : Math.Max(1f, (faster.Count - 1) / MostOthersAtLeisure)));
            isFirst = false;
        }
        UnSelectRecipe();
        if (uiCreationSelect.scrollPaging.CurrentPage > 0)
            uiCreationSelect.ChangePage(0);
    }

    /// <summary>The sparks of a show that has just begun lie in the same light.</summary>
    Task Shine(Task show)
    {
        LevelUp.ReloadSpotLightMarker();
        return show;
    }

    /// <summary>
    /// What is made faster from this level on, with the percents that were saved before, and are
    /// now. Of those that the player knows; a long list would be no joy.
    /// </summary>
    List<(Recipe Recipe, int Before, int Now)> GetSpeedUpData()
        => [.. (Facility.UserRecipes ?? [])
            .Select(recipe => (recipe, Before: PercentSaved(recipe, Facility.Level - 1), Now: PercentSaved(recipe, Facility.Level)))
            .Where(static saved => saved.Before < saved.Now)];

    int PercentSaved(Recipe recipe, int level)
        => ServerDataManager.I.FacilityLevel.GetCreationTimeValue(Facility.TypeOfIFacility, Facility.FacilityId, level, recipe.RecipeId);
}
