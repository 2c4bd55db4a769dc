using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

// The house rises to its next level: the player hands a builder what it takes.
public sealed partial class UIAssign
{
    const int AnimIndex_LevelUp = 3;

    public SceneObject levelInfoRoot = null!;
    public UIFacilityLevelGauge levelGauge = null!;
    public Button levelUpButton = null!;

    /// <summary>The player has all that the next level takes.</summary>
    public SceneObject levelUpButtonCheckMark = null!;
    public UIFacilityLevelUpBuild uiAssignLevelUpBuild = null!;

    LevelupBuildObject? reserveBuild;

    /// <summary>The new level is on its way, or on show.</summary>
    bool isLevelUpDirector;

    public IFacilityLevel? NextLevelData { get; private set; }

    protected override bool CanCloseByItself => !isLevelUpDirector && currentState is not (IAssignGradeupableUI.State.FacilityLevelUp or IAssignGradeupableUI.State.ToFacilityLevelUp);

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
        levelUpButtonCheckMark.SetActive(NextLevelData is { CanLevelUp: true } next && next.CanPay());
    }

    public void OnClickLevelInfo()
    {
        if (currentState is IAssignGradeupableUI.State.CreateAssign or IAssignGradeupableUI.State.FacilityLevelUp)
            Stacker?.Push<UIFacilityLevelPopup>(UIFacilityLevelPopup.AssetPath, new UIFacilityLevelPopup.Param(Facility));
    }

    public void OnClickLevelupButton()
    {
        if (NextLevelData is not null && currentState == IAssignGradeupableUI.State.CreateAssign)
            StartLevelUpBuildMode().Forget();
    }

    async Task StartLevelUpBuildMode()
    {
        using var hold = CommonUI.KeepTouchesOff();
        currentState = IAssignGradeupableUI.State.ToFacilityLevelUp;
        Hud?.CloseItemCollecting();
        try
        {
            reserveBuild = await LevelupBuildObject.Create(target, DestroyToken);
            UnSelectRecipe();
            uiCreationSelect.Hide();
            await Transition(AnimIndex_LevelUp);
            reserveBuild.SetupPosition(target.CachedTransform.Position);
            if (CameraManager.I.Control.CurrentState is CameraControlStateFacilityView camera && reserveBuild.BuildingMewkin is { } builder)
                await camera.MoveAndLookLeveupBuild(builder.CachedTransform, null);
            await uiAssignLevelUpBuild.Show(new UIFacilityLevelUpBuild.Param
            {
                FacilityControl = target, ReserveBuild = reserveBuild, HeaderFooter = header, OnStartLevelUp = () => SetDirecting(true), OnTakenBack = () => SetDirecting(false),
                OnCompleteLevelupApi = () => CompleteLevelupBuild().Forget(), OnTapLackExplanationDialogMove = way => LeaveForMaterials(way).Forget(),
            }, DestroyToken);
            uiAssignLevelUpBuild.OnCompleteMoveCamera();
            currentState = IAssignGradeupableUI.State.FacilityLevelUp;
        }
        catch (Exception) when (this.IsAlive())
        {
            EndLevelUpBuildMode(isSkip: true).Forget();
            throw;
        }
    }

    void UnSelectRecipe()
    {
        if (IsSelectedCreation)
            OnSelectRecipe(SelectedRecipeId);
    }

    void SetDirecting(bool isOn) => isLevelUpDirector = target.IsStopAutoClose = target.IsLevelHeld = isOn;

    public void OnClickLevelUpBuildReturn()
    {
        if (currentState == IAssignGradeupableUI.State.FacilityLevelUp && !isLevelUpDirector)
            EndLevelUpBuildMode(isSkip: false).Forget();
    }

    /// <summary>Back to the recipes.</summary>
    async Task EndLevelUpBuildMode(bool isSkip)
    {
        using var hold = CommonUI.KeepTouchesOff();
        currentState = IAssignGradeupableUI.State.ToCreateAssign;
        reserveBuild.OrNull()?.RemoveMewkin();
        ReloadNextLevelData();
        PlayCancelSE();
        var hiding = uiAssignLevelUpBuild.Hide(isSkip);
        uiCreationSelect.Show();
        await Task.WhenAll(hiding, Transition(AnimIndex_In, isSkip), MoveCameraBack(FacilityViewScene.ViewModeType.Default));
        RemoveSite();
        header.ChangeTitleImmidiate(Facility.Facility.Name);
        uiCreationReserve.Setup(Facility);
        RefreshReserveUI();
        BeReady();
        if (IsNeedAutoClose)
            TryAutoClose(null);
    }

    void RemoveSite()
    {
        reserveBuild.OrNull()?.Remove();
        reserveBuild = null;
    }

    /// <summary>What is missing is to be had elsewhere; a small panel there leads back to this very place.</summary>
    async Task LeaveForMaterials(UIItemLackDialog.TransitionParam way)
    {
        using var hold = CommonUI.KeepTouchesOff();
        way.ReturnTransitionParam = new UIItemCollecting.ReturnTransitionParam(UIItemCollecting.ReturnTransitionParam.TransitionType.FacilityLevelUp, target);
        await Stacker!.Pop();
        await EndLevelUpBuildMode(isSkip: true);
        var isClosed = false;
        Close(() => isClosed = true);
        await Wait.Until(() => isClosed);
        CameraManager.I.Control.TweenSkip();
        UIOpen.OpenUIFromLackDialog(way);
    }
}
