using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

// The house rises to its next level: the player hands a builder what it takes.
public sealed partial class UIAssign : LevelUpMode.IStage, IBuildingScreen
{
    const int AnimIndex_LevelUp = 3;

    public SceneObject levelInfoRoot = null!;
    public UIFacilityLevelGauge levelGauge = null!;
    public Button levelUpButton = null!;

    /// <summary>The player has all that the next level takes.</summary>
    public SceneObject levelUpButtonCheckMark = null!;

    /// <summary>The next level has become possible, and the player hasn't looked at it yet.</summary>
    public SceneObject levelUpButtonNoticeMark = null!;
    public UIFacilityLevelUpBuild uiAssignLevelUpBuild = null!;

    LevelUpMode LevelUp => field ??= new LevelUpMode(this);

    bool hasLevels;

    public IFacilityLevel? NextLevelData { get; private set; }

    bool IBuildingScreen.IsBuilding => currentState == IAssignGradeupableUI.State.FacilityLevelUp;

    protected override bool CanCloseByItself => LevelUp.IsOver && base.CanCloseByItself;

    IAssignGradeupableUI.State LevelUpMode.IStage.Phase { get => currentState; set => currentState = value; }
    FacilityControlBase LevelUpMode.IStage.Place => target;
    string LevelUpMode.IStage.PlaceId => Facility.UserFacilityId;
    ILevelUpBuild? LevelUpMode.IStage.Next => NextLevelData;
    UIFacilityLevelUpBuild LevelUpMode.IStage.Window => uiAssignLevelUpBuild;
    UIHeaderFooter LevelUpMode.IStage.Header => header;
    (UIFacilityLevelGauge Gauge, Button Up, SceneObject Mark) LevelUpMode.IStage.Way => (levelGauge, levelUpButton, levelUpButtonCheckMark);
    UIItemCollecting.ReturnTransitionParam LevelUpMode.IStage.WayBack
        => new(UIItemCollecting.ReturnTransitionParam.TransitionType.FacilityLevelUp, target);

    void InitLevelUpState()
    {
        hasLevels = ServerDataManager.I.FacilityLevel.GetAllLevels(Facility.TypeOfIFacility, Facility.FacilityId).Length > 0;
        ChangeLevelInfoVisible(true);
        if (hasLevels)
            ReloadNextLevelData();
    }

    /// <summary>Nobody raises a house that they are looking at, or bringing workers to.</summary>
    protected override void OnStartTransition(int animIndex)
    {
        if (animIndex is AnimIndex_In or AnimIndex_Out && !LevelUp.IsDirecting)
            ChangeLevelInfoVisible(animIndex == AnimIndex_In);
    }

    void ChangeLevelInfoVisible(bool visible) => levelInfoRoot.SetActive(visible && hasLevels);

    void ReloadNextLevelData()
    {
        NextLevelData = ServerDataManager.I.FacilityLevel.GetData(Facility.TypeOfIFacility, Facility.FacilityId, Facility.Level + 1);
        LevelUp.ShowWay(Facility.Level);
        levelUpButtonNoticeMark.SetActive(!levelUpButtonCheckMark.ActiveSelf && NextLevelData is { CanLevelUp: true } next
            && ServerDataManager.I.FacilityLevel.IsNewFacilityLevel(next.TypeOfIFacility, next.FacilityId, next.Level));
    }

    public void OnClickLevelInfo()
    {
        if (currentState is IAssignGradeupableUI.State.CreateAssign or IAssignGradeupableUI.State.FacilityLevelUp)
            Stacker?.Push<UIFacilityLevelPopup>(UIFacilityLevelPopup.AssetPath, new UIFacilityLevelPopup.Param(Facility));
    }

    public void OnClickLevelupButton() => LevelUp.Start();

    async Task LevelUpMode.IStage.MakeRoom()
    {
        UnSelectRecipe();
        uiCreationSelect.Hide();
        await Transition(AnimIndex_LevelUp);
    }

    async Task LevelUpMode.IStage.LookAt(MewkinBase builder)
    {
        if (CameraManager.I.Control.CurrentState is CameraControlStateFacilityView camera)
            await camera.MoveAndLookLeveupBuild(builder.CachedTransform, null);
    }

    void UnSelectRecipe()
    {
        if (IsSelectedCreation)
            OnSelectRecipe(SelectedRecipeId);
    }

    void LevelUpMode.IStage.OnDirecting(bool isOn) => target.IsStopAutoClose = target.IsLevelHeld = isOn;

    async Task LevelUpMode.IStage.ComeBack(bool isSkip)
    {
        ReloadNextLevelData();
        uiCreationSelect.Show();
        await Task.WhenAll(Transition(AnimIndex_In, isSkip), MoveCameraBack(FacilityViewScene.ViewModeType.Default));
        header.ChangeTitleImmidiate(Facility.Facility.Name);
        uiCreationReserve.Setup(target);
        RefreshReserveUI();
    }

    void LevelUpMode.IStage.OnBack()
    {
        BeReady();
        // The house doesn't call while it rises.
        if (Facility.IsCollectable)
            TryAutoClose(null);
    }
}
