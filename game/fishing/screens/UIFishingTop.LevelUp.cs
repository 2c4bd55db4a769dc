/*
 * Lets the player lengthen the bridge from the fishing screen. The screen acts as the stage for
 * LevelUpMode: through the interface the mode reads the phase, the place, the next level and the
 * widgets, and has the screen clear its tray, move the camera, celebrate and come back.
 * InitLevelUpState runs when the screen opens, and ComeBack looks up the next level again.
 * Celebrate plays the growth through Grow, which shows an animated copy in place of the bridge.
 * Escape and close are offered to the mode before the base screen.
 */
using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

// The bridge grows: there is room for one more at every level.
public sealed partial class UIFishingTop : LevelUpMode.IStage
{
    public SceneObject levelInfoRoot = null!;
    public UIFacilityLevelGauge levelGauge = null!;
    public Button levelUpButton = null!;

    /// <summary>The player has all that the next level takes.</summary>
    public SceneObject levelUpButtonCheckMark = null!;
    public UIFishingLevelUpBuild uiAssignLevelUpBuild = null!;

    /// <summary>
    /// Null until it is looked up, and when there is no data for the level after the current one.
    /// </summary>
    IFacilityLevel? nextLevelData;
    IAssignGradeupableUI.State currentState = IAssignGradeupableUI.State.CreateAssign;

    /// <summary>
    /// Made on first use, because a field initializer could not pass this.
    /// </summary>
    LevelUpMode LevelUp => field ??= new LevelUpMode(this);

    public IAssignGradeupableUI.State CurrentState => currentState;

    IAssignGradeupableUI.State LevelUpMode.IStage.Phase { get => currentState; set => currentState = value; }
    FacilityControlBase LevelUpMode.IStage.Place => target;
    string LevelUpMode.IStage.PlaceId => Facility.UserFacilityId;
    ILevelUpBuild? LevelUpMode.IStage.Next => nextLevelData;
    UIFacilityLevelUpBuild LevelUpMode.IStage.Window => uiAssignLevelUpBuild;
    UIHeaderFooter LevelUpMode.IStage.Header => header;
    (UIFacilityLevelGauge Gauge, Button Up, SceneObject Mark) LevelUpMode.IStage.Way => (levelGauge, levelUpButton, levelUpButtonCheckMark);
    UIItemCollecting.ReturnTransitionParam LevelUpMode.IStage.WayBack
        => new(UIItemCollecting.ReturnTransitionParam.TransitionType.Fishing, target);

    void InitLevelUpState()
    {
        var levels = ServerDataManager.I.FacilityLevel.GetAllLevels(Facility.TypeOfIFacility, Facility.FacilityId);
        levelInfoRoot.SetActive(levels.Length > 0);
        if (levels.Length > 0)
            ReloadNextLevelData();
    }

    /// <summary>Nobody lengthens a bridge that they are looking at, or bringing anglers to.</summary>
    protected override void OnStartTransition(int animIndex)
    {
        // Once no level-up is going on, the info shows only with the screen's way in; during one
        // it is left alone here.
        if (LevelUp.IsOver)
            levelInfoRoot.SetActive(animIndex == AnimIndex_In);
    }

    void ReloadNextLevelData()
    {
        // Reads the level as it is now, so it must run again once the level has risen: at level 3
        // it fetches the data for level 4.
        nextLevelData = ServerDataManager.I.FacilityLevel.GetData(Facility.TypeOfIFacility, Facility.FacilityId, Facility.Level + 1);
        LevelUp.ShowWay(Facility.Level);
    }

    public void OnClickLevelInfo() => Stacker?.Push<UIFishingLevelListDialog>(
        UIFishingLevelListDialog.AssetPath, new UIFishingLevelListDialog.Param((UserFishing)Facility));
    public void OnClickLevelupButton() => LevelUp.Start();

    async Task LevelUpMode.IStage.MakeRoom()
    {
        ClosePallet();
        Farm.OnCloseAssignGrid();
        await Transition(AnimIndex_Out);
    }

    async Task LevelUpMode.IStage.LookAt(MewkinBase builder)
    {
        if (CameraManager.I.Control.CurrentState is CameraControlStateFacilityProductionView camera)
            await camera.MoveAndLookLeveupBuild(builder.CachedTransform);
    }

    void LevelUpMode.IStage.OnDirecting(bool isOn) => target.IsStopAutoClose = isOn;

    /// <summary>
    /// Each step waits for the one before: the bridge grows, the page slides in, the gauge fills.
    /// Then the camera turns to an even index nearer the middle: in whole numbers 7 slots give 6 /
    /// 4 * 2 = 2, and 8 give the same.
    /// </summary>
    async Task LevelUpMode.IStage.Celebrate()
    {
        await LevelUp.Build(Grow);
        LevelUp.HideNewStar(Facility.Level);
        await Transition(AnimIndex_In);
        await LevelUp.PlayDirectorGaugeUp(
            Facility.Level, ServerDataManager.I.FacilityLevel.GetAllLevels(Facility.TypeOfIFacility, Facility.FacilityId).Length);
        // The page of fish comes back, and would lie over whoever sits near the beach.
        LookAtSpot((Facility.Slots!.Length - 1) / 4 * 2);
    }

    /// <summary>One on the right side: the bridge lies to the left of it.</summary>
    void LookAtSpot(int spot)
    {
        fishingControl.ReleaseSpot();
        (CameraManager.I.Control.CurrentState as CameraControlStateFacilityProductionView)?.UpdateTarget(fishingControl.Spots[spot].Transform);
    }

    /// <summary>
    /// The newest spot is in view before there is one. They come in pairs: whoever
    /// looks at the right one sees both, and the bridge.
    /// </summary>
    async Task Grow()
    {
        // Must be counted before UpdateSpotCount below: the spots on the field still show the old
        // number, while Facility.Slots is read as the new one.
        var before = fishingControl.Spots.Count(static spot => spot.Owner.ActiveSelf);
        // Rounds the last index down to an even one, the right of its pair: 7 and 8 slots both
        // give 6.
        LookAtSpot((Facility.Slots!.Length - 1) / 2 * 2);
        var template = await ServiceLocator<IContentLoader>.Instance.LoadAsync<Template>(
            string.Format(FishingLevelupDirection.AssetPathFormat, Facility.AssetPrefixId, Facility.SkinId));
        // The screen may be gone once the load ends. Stopping here, ahead of the try, means that
        // no copy exists yet that would need destroying.
        DestroyToken.ThrowIfCancellationRequested();
        var levelupDirection = template.Instantiate<FishingLevelupDirection>(FacilityManager.I.CachedTransform);
        try
        {
            levelupDirection.Setup(new FishingLevelupDirection.Param(
                target.CachedTransform, () => target.SetEnableRenderer(false), () => target.SetEnableRenderer(true), before,
                Facility.Slots!.Length));
            LevelUp.AddSpotLightMarker(levelupDirection.Owner);
            SoundEffects.Play(SE_ID.UI_FacilityBuildComplete);
            await levelupDirection.StartDirection(DestroyToken);
        }
        finally
        {
            // Runs after a failure or cancellation too. If StartDirection had hidden the bridge,
            // its own finally has brought it back by now, so the copy can go.
            levelupDirection.Owner.Destroy();
            fishingControl.UpdateSpotCount();
        }
    }

    async Task LevelUpMode.IStage.ComeBack(bool isSkip)
    {
        ReloadNextLevelData();
        await Task.WhenAll(Transition(AnimIndex_In, isSkip), MoveCameraBack(FacilityViewScene.ViewModeType.Default));
        header.ChangeTitleImmidiate(Facility.Facility.Name);
        fishingControl.TryAutoAssign();
        UpdateWarning();
        uiProductionPallet!.UpdateUserItemAmount();
        OpenPallet();
    }

    /// <summary>Nobody is taken away from the builder.</summary>
    protected override bool CanCloseByItself => LevelUp.IsOver && base.CanCloseByItself;

    public override void OnEscape(Action? onComplete)
    {
        // True means that the mode has dealt with the escape itself, so the base screen must not
        // act on it as well.
        if (!LevelUp.TakesBack(onComplete))
            base.OnEscape(onComplete);
    }

    public override void OnClickClose(Action? onComplete)
    {
        if (!LevelUp.TakesBack(onComplete))
            base.OnClickClose(onComplete);
    }

    protected override void OnTapUp(Vector2 position, SceneObject? touched)
    {
        // During a level-up a tap goes to the mode and not to the base screen; while the shield is
        // filled it is dropped.
        if (currentState != IAssignGradeupableUI.State.FacilityLevelUp)
            base.OnTapUp(position, touched);
        else if (!CommonUI.I.Shield.IsFilled)
            LevelUp.OnTap(position);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        LevelUp.Release();
    }
}
