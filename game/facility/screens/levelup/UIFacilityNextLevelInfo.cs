using Mewkin2.Net;

namespace Mewkin2;

/// <summary>What a level brings.</summary>
public abstract class UINextLevelInfoBase : Component
{
    public UIFacilityLevelGauge levelGauge = null!;

    /// <param name="owner">The place as it is now.</param>
    /// <param name="level">The level to tell of.</param>
    public abstract void Setup(FacilityControlBase owner, ILevelUpBuild level);

    /// <summary>Opens the list of all levels.</summary>
    protected abstract void OpenList();

    /// <summary>A tap tells of all levels.</summary>
    public void OnPushInfo()
    {
        if (GameUI.I.Stacker.Peek is not IAssignGradeupableUI { CurrentState: not IAssignGradeupableUI.State.FacilityLevelUp })
            OpenList();
    }
}

/// <summary>What a level of a house brings.</summary>
public sealed class UIFacilityNextLevelInfo : UINextLevelInfoBase
{
    public UIFacilityNextLevelEffectiveAddReserve effectiveAddReserve = null!;
    public UIFacilityNextLevelEffectiveSpeedUpAll effectiveAllRecipe = null!;

    public SceneObject recipeRoot = null!;

    public UIFacilityNextLevelEffectiveSpeedUpRecipe[] effectiveRecipe = [];

    /// <summary>No line stands for all: whatever is made faster is told by itself.</summary>
    public bool tellsEachRecipe;

    IUserFacility? facility;

    public override void Setup(FacilityControlBase owner, ILevelUpBuild level)
        => Setup(((FacilityControl)owner).Data!, (IFacilityLevel)level);
    protected override void OpenList()
        => GameUI.I.Stacker.Push<UIFacilityLevelPopup>(UIFacilityLevelPopup.AssetPath, new UIFacilityLevelPopup.Param(facility!));

    /// <param name="facility">The house as it is now.</param>
    /// <param name="level">The level to tell of. Those after the next one keep their secrets.</param>
    public void Setup(IUserFacility facility, IFacilityLevel level)
    {
        this.facility = facility;
        levelGauge.Setup(level.Level);
        SetupCells(facility, level);
    }

    void SetupCells(IUserFacility facility, IFacilityLevel level)
    {
        var recipes = facility.UserRecipes ?? [];
        effectiveAddReserve.Setup(new(level.SlotNo, FacilityLevelData.AnyRecipe, level, recipes));
        var isSecret = level.Level > facility.Level + 1;
        var all = isSecret || tellsEachRecipe ? null : level.GetSkillsByType(FacilitySkillType.SpeedUpAllRecipe).FirstOrDefault();
        effectiveAllRecipe.Owner.SetActive(all is not null);
        if (all is not null)
            effectiveAllRecipe.Setup(new(all.Value, FacilityLevelData.AnyRecipe, level, recipes));
        var skills = tellsEachRecipe ? FindFaster(level) : level.GetSkillsByType(FacilitySkillType.SpeedUpRecipe);
        recipeRoot.SetActive(isSecret || skills.Length > 0);
        for (var i = 0; i < effectiveRecipe.Length; i++)
        {
            effectiveRecipe[i].Owner.SetActive(false);
            if (isSecret && i == 0)
                effectiveRecipe[i].SetupSecret();
            else if (!isSecret && i < skills.Length)
                effectiveRecipe[i].Setup(new(skills[i].Value, skills[i].TargetId, level, recipes));
        }
    }

    /// <summary>What the level saves of the time of each recipe, as far as that is more than before.</summary>
    static FacilitySkill[] FindFaster(IFacilityLevel level)
    {
        return [.. Recipe.GetRecipeIdsFromFacilityId(level.FacilityId)
            .Where(recipe => SavedAt(level.Level, recipe) > SavedAt(level.Level - 1, recipe))
            .Select(recipe => new FacilitySkill { TargetId = recipe, Value = SavedAt(level.Level, recipe) })];

        int SavedAt(int number, int recipe)
            => ServerDataManager.I.FacilityLevel.GetCreationTimeValue(level.TypeOfIFacility, level.FacilityId, number, recipe);
    }
}
