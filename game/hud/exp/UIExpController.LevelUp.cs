using Mewkin2.Net;

namespace Mewkin2;

// The player has risen: what the new level brings is shown as soon as nothing else is on the screen.
public sealed partial class UIExpController
{
    bool isReserveExpUpdate, isPresenting, hasWaitedForLessons;
    Holds.Hold? fieldHold, shieldHold;

    /// <summary>Run once, when the player has seen everything that the level brought.</summary>
    [NotSaved] public Action? OnCloseLevelUpDialog;

    /// <summary>From the full gauge until the player goes on; the gauge waits meanwhile.</summary>
    public bool IsLevelUpDirection { get; private set; }

    /// <summary>Another level is still to be shown.</summary>
    public bool IsWaitingStartLevelUp { get; private set; }

    /// <summary>The player has seen everything up to this level.</summary>
    public int CompleteLvpDirectorLv { get; private set; }

    static LevelUpPopupDataManager LevelUps => ServerDataManager.I.LevelUpPopupDataManager;

    public bool IsExistLevelUpData => LevelUps.IsExistLevelUpData(PlayerArea.Id);

    public bool CanShowLevelUpUI => GameManager.I.CanShowPopup && ServiceLocator<ITutorials>.Instance is not { IsTutorial: true };

    public void OnLevelUp()
    {
        (IsLevelUpDirection, IsWaitingStartLevelUp, isReserveExpUpdate) = (true, true, true);
        hasWaitedForLessons |= ServiceLocator<ITutorials>.Instance is { IsTutorial: true };
        if (!GameManager.IsValid)
            return;
        if (CanShowLevelUpUI)
        {
            fieldHold ??= InputManager.I.KeepBlocked();
            shieldHold ??= CommonUI.KeepTouchesOff();
        }
        GameManager.I.TryShowFieldPopup().Forget();
    }

    /// <returns>Whether a level-up is on show now.</returns>
    public bool TryLevelUp(bool isForce = false) => (isForce || CanShowLevelUpUI) && ShowLevelUP(isForce);

    public bool ShowLevelUP(bool isForce)
    {
        if (isPresenting)
            return true;
        if (!isForce && !(CanShowLevelUpUI && IsLevelUpDirection))
            return false;
        if (GameUI.I.Top.Menu.IsOpen)
            GameUI.I.Top.Menu.Close(isOpenOtherUI: true);
        if (!IsExistLevelUpData)
        {
            EndDirection();
            return false;
        }
        PresentAll().Forget();
        return true;
    }

    /// <summary>One level after the other, with a full gauge between them.</summary>
    async Task PresentAll()
    {
        isPresenting = IsLevelUpDirection = IsWaitingStartLevelUp = true;
        try
        {
            while (LevelUps.FindLevelUpData(PlayerArea.Id) is { } levelUp)
            {
                ReleaseShield();
                await Present(levelUp);
                (currentLevel, currentExp, currentNextExp) = (levelUp.Level, 0, (uint)levelUp.NextExp);
                ApplyLevel();
                ApplyExp();
                GameUI.I.Top.Header.UpdateCoinNum(isAnimation: true, UIGameTopHeader.CoinTweenDuration);
                if (!IsExistLevelUpData)
                    break;
                using var hold = CommonUI.KeepTouchesOff();
                await MoveAllExpGauge();
            }
        }
        finally
        {
            isPresenting = false;
            EndDirection();
            // Other news waits for this, also when the level could not be shown.
            if (this.IsAlive())
                OnEndLevelupDialog();
        }
        GameManager.I.TryShowFieldPopup().Forget();
    }

    /// <summary>Ends when the player has closed the screen, or when it can't be shown.</summary>
    async Task Present(UserLevelUpPopup levelUp)
    {
        var closed = Future.PromisedBy<bool>(this);
        var stacker = ServiceLocator<ITutorials>.Instance is { IsTutorial: true } ? (AppUIStacker)CommonUI.I.Stacker : GameUI.I.Stacker;
        await stacker.Open<UILevelUp>(UILevelUp.AssetPath, new UILevelUp.Param
        {
            levelUpData = levelUp, level = levelUp.Level, onClose = () => closed.Success(true),
        });
        await closed;
    }

    /// <summary>The gauge goes on from the level that the player has by now, whether or not each one had something to show.</summary>
    void EndDirection()
    {
        ReleaseShield();
        fieldHold?.Dispose();
        fieldHold = null;
        (IsLevelUpDirection, IsWaitingStartLevelUp) = (false, false);
        // The player may have left the island meanwhile.
        if (!this.IsAlive())
            return;
        if (Area is { } area && area.Level != currentLevel)
        {
            (currentLevel, currentExp, currentNextExp) = (area.Level, 0, (uint)area.NextExp);
            ApplyLevel();
            ApplyExp();
        }
        CompleteLvpDirectorLv = currentLevel;
        // Some places can be cleared, built up or mended from this level on.
        var facilities = ServiceLocator<IFacilityManager>.Instance;
        facilities?.UpdateFixedAreaFacilityPlanningState();
        facilities?.UpdateCanBuildingIconAll();
        if (!isReserveExpUpdate)
            return;
        isReserveExpUpdate = false;
        UpdateExp(isImmediate: false);
    }

    void ReleaseShield()
    {
        shieldHold?.Dispose();
        shieldHold = null;
    }

    public void OnEndLevelupDialog()
    {
        TellTheRest();
        TeachRising();
    }

    /// <summary>What has waited for the new level.</summary>
    void TellTheRest()
    {
        var closed = OnCloseLevelUpDialog;
        OnCloseLevelUpDialog = null;
        closed?.Invoke();
    }

    /// <summary>
    /// Houses can rise as well from some level on. That is only explained to those who have such a house before them, and not
    /// to whoever has just been told to do as they like: then it comes with the next level.
    /// </summary>
    void TeachRising()
    {
        if (hasWaitedForLessons)
        {
            hasWaitedForLessons = false;
            return;
        }
        const FeatureTutorialType lesson = FeatureTutorialType.FacilityLevelup;
        if (ServiceLocator<ITutorials>.Instance is not { } lessons || lessons.IsReadFeatureTutorial(lesson))
            return;
        var (exists, isOwned) = ServerDataManager.I.FacilityLevel.CanGradeUpFacility(TypeOfIFacility.Facility);
        if (exists && isOwned && PlayerArea.Id == PlayerArea.Home)
            lessons.IfNeedPlayFeatureTutorial(lesson);
        else if (exists)
            lessons.ReadFeatureTutorial(lesson);
    }

    public void ShowLevelCapDialog() => CommonUI.I.Stacker.Open<UILevelCapDialog>(
        UILevelCapDialog.AssetPath(UILevelCapDialog.Type.Limit),
        new UILevelCapDialog.Param { OnClose = OnEndLevelupDialog }).Forget();
}
