using Mewkin2.Net;
using Vorneth.Rendering;

namespace Mewkin2;

// What the new level brings is shown one thing after the other, each in its own light.
public sealed partial class UIAssign
{
    const int LevelUpInfoSE = 20100006, AddReserveSE = 20100005, SpeedUpSE = 20100004, TopLevel = 5;

    readonly List<SpotlightMarker> spotlightMarkers = [];

    async Task CompleteLevelupBuild()
    {
        using var hold = CommonUI.KeepTouchesOff();
        try
        {
            UIEffects.Preload(EffectId.Reserve_Add_BackGround, EffectId.Reserve_Add_GradeMax);
            foreach (var sound in (int[])[LevelUpInfoSE, AddReserveSE, SpeedUpSE])
                SoundEffects.Prepare(sound);
            if (reserveBuild.OrNull() is { } site)
                await Build(site);
            await ShowWhatIsNew();
        }
        finally
        {
            Spotlight(null);
            SetDirecting(false);
            if (this.IsAlive())
                await EndLevelUpBuildMode(isSkip: false);
        }
    }

    /// <summary>The builder is quick, and the house shines.</summary>
    async Task Build(LevelupBuildObject site)
    {
        var setting = site.Setting;
        site.RemoveCarry();
        site.BuildingMewkin.OrNull()?.Model.AimEnd(0.3f);
        Spotlight(target.Owner, site.Owner, site.BuildingMewkin?.Owner);
        SoundEffects.Play(SE_ID.Scene_Building);
        await Task.WhenAll(uiAssignLevelUpBuild.Hide(isSkip: false), site.PlayMewkinAnimation(LevelupBuildObject.AnimationType.Build));
        site.PlayEffectSequence();
        site.RemoveMewkin();
        await MoveCameraBack(FacilityViewScene.ViewModeType.Default);
        target.PlayBuildAnimation(null);
        SoundEffects.Play(SE_ID.UI_FacilityBuildComplete);
        await target.ChangeFacilityLevelObject(setting);
        await Wait.Seconds(setting.levelUpObjectAfterDelay, DestroyToken);
        Spotlight(null);
    }

    async Task ShowWhatIsNew()
    {
        var setting = reserveBuild.OrNull()?.Setting ?? new FacilityLevelupSetting();
        levelGauge.Setup(Facility.Level - 1);
        await Transition(AnimIndex_In);
        var isFirst = true;
        foreach (var (recipe, before, now) in GetSpeedUpData())
        {
            SelectedRecipeId = recipe.RecipeId;
            uiCreationDetail.Setup(Facility, recipe.RecipeId);
            uiCreationSelect.OnSelectedRecipe(recipe.RecipeId);
            await Wait.Seconds(setting.levelUpRecipeSpeedUpDelay + (isFirst ? setting.levelUpRecipeSpeedUpAllDelay : 0f), DestroyToken);
            SoundEffects.Play(SpeedUpSE);
            await uiCreationDetail.PlayLevelupDirector(recipe, before, now);
            isFirst = false;
        }
        UnSelectRecipe();
        SoundEffects.Play(AddReserveSE);
        uiCreationReserve.Setup(Facility);
        await uiCreationReserve.ShowNewPlace();
        await Wait.Seconds(setting.addReserveDelay + setting.levelUpAddReserveAfterDelay / 2f, DestroyToken);
        await RaiseGauge(setting);
    }

    async Task RaiseGauge(FacilityLevelupSetting setting)
    {
        SoundEffects.Play(LevelUpInfoSE);
        levelGauge.Setup(Facility.Level);
        await Done(levelGauge.Flash);
        if (Facility.Level >= TopLevel)
            await Done((_, _, done) => levelGauge.ShowCompleteEffect(done));
        await Wait.Seconds(setting.levelUpGaugeUpAfterDelay / 2f, DestroyToken);

        async Task Done(Action<int, bool, Action> play)
        {
            var isDone = false;
            play(Facility.Level, true, () => isDone = true);
            await Wait.Until(() => isDone, DestroyToken);
        }
    }

    /// <summary>What is made faster from this level on, with the percents that were saved before, and are now.</summary>
    List<(Recipe Recipe, int Before, int Now)> GetSpeedUpData()
    {
        var levels = ServerDataManager.I.FacilityLevel;
        var reached = levels.GetData(Facility.TypeOfIFacility, Facility.FacilityId, Facility.Level);
        var all = reached?.GetSkillsByType(FacilitySkillType.SpeedUpAllRecipe) ?? [];
        var single = reached?.GetSkillsByType(FacilitySkillType.SpeedUpRecipe) ?? [];
        // Of those that the player knows; a long list would be no joy.
        var faster = all is [var skill, ..]
            ? (Facility.UserRecipes ?? []).Select(recipe => (Recipe: (Recipe?)recipe, skill.Value))
            : single.Select(own => (Recipe: ServerDataManager.I.Recipe.Get(own.TargetId), own.Value));
        return [.. faster.Where(static entry => entry.Recipe is not null)
            .Select(entry => (entry.Recipe!, levels.GetCreationTimeValue(Facility.TypeOfIFacility, Facility.FacilityId, Facility.Level - 1, entry.Recipe!.RecipeId), entry.Value))];
    }

    /// <summary>Only these stay bright; without any, everything does.</summary>
    void Spotlight(params SceneObject?[]? lit)
    {
        foreach (var marker in spotlightMarkers)
            marker.OrNull()?.Destroy();
        spotlightMarkers.Clear();
        foreach (var thing in lit ?? [])
            if (thing.IsAlive())
                spotlightMarkers.Add(thing.Add<SpotlightMarker>());
        if (CameraManager.IsValid && CameraManager.I.GamePostEffect is { } look)
            look.SpotLightWeight = lit is null ? 0f : 1f;
    }
}
