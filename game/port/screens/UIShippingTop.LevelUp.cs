/*
 * Lets the trip screen serve as the stage on which LevelUpMode enlarges the port. The mode works
 * through IStage and shares its phase with the screen through CurrentState, which also decides
 * where taps and the back key go. MakeRoom clears the panels away, LookAt turns the camera,
 * Celebrate plays the show and ComeBack restores the trip screen with fresh data. The level is
 * read from the port's record whenever it is needed.
 */
using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

// A larger ship: there is room for more, and it is faster.
public sealed partial class UIShippingTop : LevelUpMode.IStage
{
    public SceneObject levelInfoRoot = null!;
    public UIFacilityLevelGauge levelGauge = null!;
    public Button levelUpButton = null!;

    /// <summary>The player has all that the next level takes.</summary>
    public SceneObject levelUpButtonCheckMark = null!;
    public UIShippingLevelUpBuild uiAssignLevelUpBuild = null!;

    ShippingLevel? nextLevelData;

    /// <summary>
    /// Made on first use, because it needs this screen as its stage, which a field initializer
    /// can't pass.
    /// </summary>
    LevelUpMode LevelUp => field ??= new LevelUpMode(this);
    int Level => shippingControl.UserShipping?.Level ?? 1;

    public IAssignGradeupableUI.State CurrentState { get; private set; } = IAssignGradeupableUI.State.CreateAssign;

    IAssignGradeupableUI.State LevelUpMode.IStage.Phase { get => CurrentState; set => CurrentState = value; }
    FacilityControlBase LevelUpMode.IStage.Place => shippingControl;
    string LevelUpMode.IStage.PlaceId => shippingControl.UserShipping!.UserShippingId;
    ILevelUpBuild? LevelUpMode.IStage.Next => nextLevelData;
    UIFacilityLevelUpBuild LevelUpMode.IStage.Window => uiAssignLevelUpBuild;
    UIHeaderFooter LevelUpMode.IStage.Header => headerFooter;
    (UIFacilityLevelGauge Gauge, Button Up, SceneObject Mark) LevelUpMode.IStage.Way => (levelGauge, levelUpButton, levelUpButtonCheckMark);
    IEnumerable<CharaBase?> LevelUpMode.IStage.Crew => shippingControl.GetBearers();
    UIItemCollecting.ReturnTransitionParam LevelUpMode.IStage.WayBack
        => new(UIItemCollecting.ReturnTransitionParam.TransitionType.Shipping, shippingControl);

    void InitLevelUpState()
    {
        // The level panel needs both a record and at least one level row for this port; otherwise
        // there is nothing to list.
        levelInfoRoot.SetActive(
            shippingControl.UserShipping is not null
                && ServerDataManager.I.ShippingLevel.GetAllByList().Any(level => level.ShippingId == shippingControl.Shipping!.ShippingId));
        ReloadNextLevelData();
    }

    void ReloadNextLevelData()
    {
        nextLevelData = shippingControl.UserShipping?.NextShippingLevel;
        LevelUp.ShowWay(Level);
    }

    public void OnClickLevelInfo()
    {
        if (shippingControl.UserShipping is { } record)
            Stacker?.Push<UIShippingLevelPopup>(UIShippingLevelPopup.AssetPath, new UIShippingLevelPopup.Param(record));
    }

    public void OnClickLevelupButton() => LevelUp.Start();
    public void SkipTransition() => transition.Skip();

    async Task LevelUpMode.IStage.MakeRoom()
    {
        uiAssignItemInventory.Close();
        await Transition(AnimIndex_Out);
    }

    Task LevelUpMode.IStage.LookAt(MewkinBase builder) => Frame(ShippingScene.ViewModeType.LevelUp);

    async Task Frame(ShippingScene.ViewModeType view)
    {
        // Makes the change of view awaitable: done travels to the scene within the ViewParam, and
        // the wait ends when it is called. DestroyToken goes along for the case that the screen is
        // destroyed first.
        await Wait.For(
            done => AppGameSceneManager.Dispatch(ShippingScene.Event.StartViewMode, new ShippingScene.ViewParam(view, done)), DestroyToken);
    }

    async Task LevelUpMode.IStage.Celebrate()
    {
        // Camera and building run side by side, and the steps after them wait for both. The record
        // must hold the new level by then, since Level is taken as the new one and Level - 1 as
        // the old.
        await Task.WhenAll(Frame(ShippingScene.ViewModeType.LevelupDirector), LevelUp.Build(async () =>
        {
            SoundEffects.Play(SE_ID.UI_FacilityBuildComplete);
            shippingControl.PlayBuildAnimation(null);
            await shippingControl.ChangeFacilityLevelObject(LevelUp.LevelupSetting);
        }));
        LevelUp.HideNewStar(Level);
        // Where it stood for the show, the panels would cover the ship.
        await Task.WhenAll(Transition(AnimIndex_In), Frame(ShippingScene.ViewModeType.Shipping));
        // A level without the speed skill skips this part. If the level saves 15 percent and the
        // one before 10, the show gets 10 and 15; a level before that lacks the skill counts as 0.
        if (SpeedUpOf(Level) is { } now)
            await shippingTradeInfo.PlayLevelupDirector(SpeedUpOf(Level - 1) ?? 0, now);
        await shippingTradeInfo.shippingReserve.PlayAddReserveSequence();
        await LevelUp.PlayDirectorGaugeUp(
            Level,
            ServerDataManager.I.ShippingLevel.GetAllByList().Count(level => level.ShippingId == shippingControl.Shipping!.ShippingId));
    }

    /// <summary>The percents of time that a level saves.</summary>
    int? SpeedUpOf(int level) => ServerDataManager.I.ShippingLevel.GetData(
        shippingControl.Shipping!.ShippingId, level)?.GetSkillsByType(ShippingSkillType.SpeedUp)?.Value;

    async Task LevelUpMode.IStage.ComeBack(bool isSkip)
    {
        ReloadNextLevelData();
        Hud?.ChangeVisible(TransitionAnchor.Header);
        await Task.WhenAll(Transition(AnimIndex_In, isSkip), Frame(ShippingScene.ViewModeType.Shipping));
        headerFooter.ChangeTitleImmidiate(Title);
        // Choosing the same destination again builds the lists with the present cargo count and
        // keeps the loads, but for those whose materials the level-up has used.
        SelectLocation(selectedShippingDestination);
    }

    /// <summary>The back key leads out of the level-up first, and out of the deck.</summary>
    public override void OnEscape(Action? onComplete)
    {
        // The deck only starts to close here; onComplete is called at once and doesn't wait for
        // it.
        if (CurrentState == IAssignGradeupableUI.State.MewkinPlacement)
        {
            CloseWorkerList();
            onComplete?.Invoke();
        }
        else if (!LevelUp.TakesBack(onComplete))
            base.OnEscape(onComplete);
    }

    /// <summary>
    /// Goes past the override above, which would ask LevelUp once more.
    /// </summary>
    void LevelUpMode.IStage.Close(Action? onComplete) => base.OnEscape(onComplete);

    protected override void OnTapUp(Vector2 position, SceneObject? tapped)
    {
        // In a phase not named here, such as ToCreateAssign while the deck closes, the tap is
        // dropped.
        if (CurrentState == IAssignGradeupableUI.State.FacilityLevelUp)
        {
            if (!CommonUI.I.Shield.IsFilled)
                LevelUp.OnTap(position);
        }
        else if (CurrentState == IAssignGradeupableUI.State.MewkinPlacement)
            uIPlacement.uiPlacementMewkin.OnClickFacility(CameraManager.I.Main.ScreenPointToRay(position));
        else if (CurrentState == IAssignGradeupableUI.State.CreateAssign)
            base.OnTapUp(position, tapped);
    }

    protected override void OnDestroy() => LevelUp.Release();
}
