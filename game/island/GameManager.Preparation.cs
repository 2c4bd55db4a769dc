using System.Collections;

namespace Mewkin2;

// Sets the island up, step by step, while the loading picture is shown.
public sealed partial class GameManager
{
    static IFacilityManager? Facilities => ServiceLocator<IFacilityManager>.Instance;
    static ITutorials? Tutorials => ServiceLocator<ITutorials>.Instance;
    static IMapView? MapView => ServiceLocator<IMapView>.Instance;
    static IGameHud? Hud => ServiceLocator<IGameHud>.Instance;

    /// <summary>The game scene runs it to its end. The player is in control after the first look at the island.</summary>
    public IEnumerator Prepare()
    {
        // Nobody sees the island grow behind the clouds.
        CameraManager.I.MainSleeped = true;
        Hud?.UpdateHeader(isImmediate: true);
        UpdatePresentButton();
        Hud?.Show(false);
        ServerDataManager.I.LevelUpPopupDataManager.LoadLevelUpData();
        IsFirstLaunch = Tutorials is not null && ServerDataManager.I.User?.CurrentTutorialId == FirstTutorialId;
        if (CommonUI.IsValid)
            CommonUI.I.TransitionCloud.IgnoreAutoClose = IsFirstLaunch;
        if (FieldManager.IsValid)
            yield return FieldManager.I.Prepare();
        yield return Facilities?.Prepare();
        yield return DecoManager.GetInstance()?.Prepare();
        if (EffectManager.IsValid)
            EffectManager.I.Prepare(DestroyToken).Forget();
        yield return null;
        yield return ServiceLocator<ICharaManager>.Instance?.Prepare();
        yield return CameraManager.I.Prepare();
        MapView?.Prepare().Forget();
        KeepWorkScreens().Forget();
        VibrationUtil.Prepare();
        yield return null;
        if (IsFirstLaunch)
            MapView?.Open();
        FieldManager.Here?.UpdateAllMewkinWaitPoints(true);
        Facilities?.CheckWorkingFacilityOthersArea();
        if (FieldManager.IsValid)
            FieldManager.I.ChangeAreaCamera(FieldManager.DefaultArea);
        if (Facilities is { } facilities)
            yield return TaskSteps.Run(() => facilities.PrepareWork(DestroyToken));
        if (!IsFirstLaunch && IsWelcomeDue && ServerDataManager.I.UserLoginBonusPopups is not { Length: > 0 })
            yield return TaskSteps.Run(() => OpeningManager.Prepare(Transform));
        Arrive();
        // The first picture takes longer than the others; it is drawn before the clouds open.
        CameraManager.I.MainSleeped = false;
        yield return null;
    }

    /// <summary>The first house and the first field open without a wait.</summary>
    static async Task KeepWorkScreens()
    {
        if (!GameUI.IsValid || !GameUI.I.Stacker.IsAlive())
            return;
        await GameUI.I.Stacker.AddCacheAsync(UIAssign.AssetPath);
        await GameUI.I.Stacker.AddCacheAsync(UIAssign_Grid.AssetPath);
    }

    void Arrive()
    {
        Visits.Note();
        Tutorials?.LockFeature();
        FieldManager.Here?.OnMovedArea();
        if (IsFirstLaunch)
        {
            if (CommonUI.IsValid)
                CommonUI.I.Fade.IsFadeLock = true;
            Tutorials?.Set(FirstTutorialId);
        }
        BeHeard();
        IsPause = false;
        // How it all began is told before the island is seen.
        Hud?.Show(!IsWelcomeDue);
        ServiceLocator<ICharaManager>.Instance?.ChatControl?.ReselectChatMewkin();
        if (IsFirstLaunch)
            StartGame();
        else
            CameraManager.I.FirstZoomIn(StartGame);
    }

    void BeHeard()
    {
        if (!SoundManager.IsValid)
            return;
        // From the map, with which the very first play begins, nobody hears the village.
        if (!IsFirstLaunch)
            SoundManager.I.MixerControl.TransitionTo(AudioMixerControl.MixerType.InGame, 1f);
        SoundManager.I.AmbienceList.SetupAndUnpauseAll();
        if (FieldManager.Here is { } area)
            SoundManager.I.BGM.PlayOnLoaded(area.GetBGMId());
    }

    void StartGame()
    {
        if (!IsWelcomeDue)
            LeadOn();
        Hud?.ChangeMarkersVisible();
        Hud?.ReloadNoticeBar();
        IsGameStart = IsForceShowLoginBonus = true;
        _ = Owner.Get<QualityKeeper>() ?? Owner.Add<QualityKeeper>();
        ShowFirstPopups().Forget();
    }

    /// <summary>What waited for the player comes when the clouds are gone and touches count again.</summary>
    async Task ShowFirstPopups()
    {
        await Wait.Until(static () => !IsCovered, DestroyToken);
        TryShowFieldPopup().Forget();
        await AwaitNewDays();
    }
}
