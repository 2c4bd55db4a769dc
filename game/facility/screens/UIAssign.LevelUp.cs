using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

// The house rises to its next level.
public sealed partial class UIAssign
{
    const int LevelUpInfoSE = 20100006, AddReserveSE = 20100005;

    public SceneObject levelInfoRoot = null!;
    public UIFacilityLevelGauge levelGauge = null!;
    public Button levelUpButton = null!;

    /// <summary>The player has all that the next level takes.</summary>
    public SceneObject levelUpButtonCheckMark = null!;

    /// <summary>The new level is on show.</summary>
    bool isLevelUpDirector;

    public IFacilityLevel? NextLevelData { get; private set; }

    void InitLevelUpState()
    {
        var hasLevels = ServerDataManager.I.FacilityLevel.GetAllLevels(Facility.TypeOfIFacility, Facility.FacilityId).Length > 0;
        levelInfoRoot.SetActive(hasLevels);
        if (hasLevels)
            ReloadNextLevelData();
    }

    void ReloadNextLevelData()
    {
        NextLevelData = ServerDataManager.I.FacilityLevel.GetData(Facility.TypeOfIFacility, Facility.FacilityId, Facility.Level + 1);
        levelUpButton.Owner.SetActive(NextLevelData is not null);
        levelGauge.Setup(Facility.Level);
        levelGauge.ChangeVisibleLevelMax(NextLevelData is null);
        levelUpButtonCheckMark.SetActive(NextLevelData is { } next && UIFacilityLevelUp.CanPay(next));
    }

    public void OnClickLevelInfo()
    {
        if (currentState == IAssignGradeupableUI.State.CreateAssign)
            Stacker?.Push<UIFacilityLevelPopup>(UIFacilityLevelPopup.AssetPath, new UIFacilityLevelPopup.Param(Facility));
    }

    public void OnClickLevelupButton()
    {
        if (NextLevelData is not { } next || currentState != IAssignGradeupableUI.State.CreateAssign)
            return;
        Stacker?.Push<UIFacilityLevelUp>(UIFacilityLevelUp.AssetPath, new UIFacilityLevelUp.Param
        {
            UserFacility = Facility, Next = next, OnLevelUp = () => PlayLevelUp().Forget(),
            enableFader = true, canHideAnimation = false, canHideCallback = false,
        });
    }

    /// <summary>The house is glad, a pip lights up, and the queue gets its new place.</summary>
    async Task PlayLevelUp()
    {
        isLevelUpDirector = target.IsStopAutoClose = true;
        try
        {
            using var hold = CommonUI.KeepTouchesOff();
            target.PlayBuildAnimation(null);
            SoundEffects.Play(SE_ID.UI_FacilityBuildComplete);
            ReloadNextLevelData();
            var isFlashed = false;
            SoundEffects.Play(LevelUpInfoSE);
            levelGauge.Flash(Facility.Level, isLayoutSetOnFinish: true, () => isFlashed = true);
            await Wait.Until(() => isFlashed, DestroyToken);
            SoundEffects.Play(AddReserveSE);
            uiCreationReserve.Setup(Facility);
            await uiCreationReserve.ShowNewPlace();
        }
        finally
        {
            isLevelUpDirector = target.IsStopAutoClose = false;
        }
        if (!this.IsAlive())
            return;
        uiCreationDetail.Setup(Facility, SelectedRecipeId);
        RefreshReserveUI();
    }
}
