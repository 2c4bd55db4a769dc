using Engine.Input;
using Engine.UI;
using Mewkin2.Net;
using Vorneth.Rendering;
using static Mewkin2.IAssignGradeupableUI;

namespace Mewkin2;

/// <summary>
/// How a place rises to its next level, whatever screen it has: the panels make room, a builder comes, the player hands over
/// what it takes, and then there is something to see.
/// </summary>
public sealed class LevelUpMode(LevelUpMode.IStage stage)
{
    /// <summary>A screen on which that happens.</summary>
    public interface IStage : IAssignGradeupableUI
    {
        State Phase { get; set; }
        FacilityControlBase Place { get; }

        /// <summary>The player's record of the place.</summary>
        string PlaceId { get; }
        ILevelUpBuild? Next { get; }
        UIFacilityLevelUpBuild Window { get; }
        UIHeaderFooter Header { get; }

        /// <summary>
        /// How far the place has come, and the button that leads on. The mark tells that the player has all that it takes.
        /// </summary>
        (UIFacilityLevelGauge Gauge, Button Up, SceneObject Mark) Way { get; }

        /// <summary>Where the player is led back to from gathering what is missing.</summary>
        UIItemCollecting.ReturnTransitionParam WayBack { get; }

        /// <summary>Those who are glad of the new level.</summary>
        IEnumerable<CharaBase?> Crew => (Place as FacilityControl)?.MewkinWorks.Select(static work => work?.Worker.OrNull()) ?? [];

        /// <summary>The panels leave.</summary>
        Task MakeRoom();

        /// <summary>The camera goes to the builder.</summary>
        Task LookAt(MewkinBase builder);

        /// <summary>The panels and the camera return.</summary>
        Task ComeBack(bool isSkip);

        /// <summary>The player may go on.</summary>
        void OnBack() { }

        /// <summary>The place has risen: what is new is shown, one thing after the other.</summary>
        Task Celebrate();

        void OnDirecting(bool isOn) { }
        void Close(Action? onComplete);
    }

    const float AimDuration = 0.3f, BuilderWidth = 0.8f;

    /// <summary>So many times faster goes what the player has seen enough of.</summary>
    const float Hurry = 6f;

    /// <summary>The sounds of what a level may bring.</summary>
    public static class LevelupSE_ID
    {
        public const int SpeedUpRecipes = 20100004, AddReserve = 20100005, LevelUpInfo = 20100006;
    }

    /// <summary>Around a time that becomes shorter.</summary>
    public const int ID_Effect_Leveup = 319;

    readonly List<SpotlightMarker> spotlightMarkers = [];

    public LevelupBuildObject? Site { get; private set; }

    /// <summary>The new level is on its way, or on show.</summary>
    public bool IsDirecting { get; private set; }

    public bool IsOver => !IsDirecting && stage.Phase is not (State.FacilityLevelUp or State.ToFacilityLevelUp);
    public FacilityLevelupSetting LevelupSetting => Site.OrNull()?.Setting ?? new FacilityLevelupSetting();

    Component Screen => (Component)stage;

    /// <summary>The level of the place, and the way to the next one, if there is one.</summary>
    public void ShowWay(int level)
    {
        var (gauge, up, mark) = stage.Way;
        gauge.Setup(level);
        gauge.ChangeVisibleLevelMax(stage.Next is null);
        up.Owner.SetActive(stage.Next is not null);
        mark.SetActive(stage.Next is { CanLevelUp: true } next && next.CanPay());
    }

    /// <summary>Until the newest star shines, the one before is the last, and nothing leads on.</summary>
    public void HideNewStar(int level)
    {
        stage.Way.Gauge.Setup(level - 1);
        stage.Way.Up.Owner.SetActive(false);
    }

    public void Start()
    {
        if (stage is { Next: not null, Phase: State.CreateAssign })
            StartLevelUpBuildMode().Forget();
    }

    async Task StartLevelUpBuildMode()
    {
        using var hold = CommonUI.KeepTouchesOff();
        stage.Phase = State.ToFacilityLevelUp;
        ServiceLocator<IGameHud>.Instance?.CloseItemCollecting();
        try
        {
            Site = await LevelupBuildObject.Create(stage.Place, Screen.DestroyToken);
            await stage.MakeRoom();
            Site.SetupPosition(stage.Place.CachedTransform.Position);
            if (Site.BuildingMewkin is { } builder)
            {
                KeepInSight(builder).Forget();
                await stage.LookAt(builder);
            }
            await stage.Window.Show(new UIFacilityLevelUpBuild.Param
            {
                Place = stage.Place, PlaceId = stage.PlaceId, Level = stage.Next!, ReserveBuild = Site,
                HeaderFooter = stage.Header, OnStartLevelUp = () => SetDirecting(true), OnTakenBack = () => SetDirecting(false),
                OnCompleteLevelupApi = () => CompleteLevelupBuild().Forget(),
                OnTapLackExplanationDialogMove = way => OnTapLackExplanationDialogMove(way).Forget(),
            }, Screen.DestroyToken);
            stage.Window.OnCompleteMoveCamera();
            stage.Phase = State.FacilityLevelUp;
        }
        catch (Exception) when (Screen.IsAlive())
        {
            SkipLevelUpBuildReturn().Forget();
            throw;
        }
    }

    /// <summary>The camera comes down among the reeds and signs of the land. What had to make room is back when the site is gone.</summary>
    async Task KeepInSight(MewkinBase builder)
    {
        if (FieldManager.Here is not { } area)
            return;
        using var sight = new FreeSight(area, BuilderWidth, stage.Place);
        for (; Site.IsAlive(); await Wait.NextFrame())
            if (builder.IsAlive())
                sight.Look(CameraManager.I.Control.CachedTransform.Position, builder.CachedTransform.Position);
    }

    void SetDirecting(bool isOn)
    {
        IsDirecting = isOn;
        stage.OnDirecting(isOn);
    }

    /// <summary>A tap on the builder is answered; one beside it means the way back.</summary>
    public void OnTap(Vector2 position)
    {
        if (GameUI.I.Stacker.Peek == stage && Site.OrNull()?.OnTapAction(position) == false)
            OnClickLevelUpBuildReturn();
    }

    public void OnClickLevelUpBuildReturn()
    {
        if (stage.Phase == State.FacilityLevelUp && !IsDirecting)
            EndLevelUpBuildMode(isSkip: false).Forget();
    }

    /// <summary>The way out of the screen leads out of this first.</summary>
    /// <returns>False when the screen may close.</returns>
    public bool TakesBack(Action? onComplete)
    {
        if (IsOver)
            return false;
        OnClickLevelUpBuildReturn();
        onComplete?.Invoke();
        return true;
    }

    async Task CompleteLevelupBuild()
    {
        using var hold = CommonUI.KeepTouchesOff();
        GoOnWithTaps().Forget();
        try
        {
            LoadLevelUpBuildResource();
            await stage.Celebrate();
        }
        finally
        {
            Spotlight(null);
            SetDirecting(false);
            if (Screen.IsAlive())
                await EndLevelUpBuildMode(isSkip: false);
        }
    }

    /// <summary>A tap leads on to the next thing, which takes its own time again.</summary>
    async Task GoOnWithTaps()
    {
        try
        {
            while (IsDirecting && Screen.IsAlive())
            {
                if (PlayerInput.Touches is [{ Phase: TouchPhase.Began }, ..])
                    Clock.Scale = Hurry;
                await Wait.NextFrame();
            }
        }
        finally
        {
            Clock.Scale = 1f;
        }
    }

    static void LoadLevelUpBuildResource()
    {
        UIEffects.Preload(EffectId.Reserve_Add, EffectId.Reserve_Add_BackGround, EffectId.Reserve_Add_GradeMax, ID_Effect_Leveup);
        foreach (var sound in (int[])[LevelupSE_ID.LevelUpInfo, LevelupSE_ID.AddReserve, LevelupSE_ID.SpeedUpRecipes])
            SoundEffects.Prepare(sound);
    }

    /// <summary>The builder is quick, and the place shines.</summary>
    /// <param name="raise">What becomes of the place, with the dust still in the air.</param>
    public async Task Build(Func<Task> raise)
    {
        if (Site.OrNull() is not { } site)
        {
            await raise();
            return;
        }
        site.RemoveCarry();
        site.BuildingMewkin.OrNull()?.Model.AimEnd(AimDuration);
        Spotlight([stage.Place.Owner, site.Owner, site.BuildingMewkin?.Owner, .. stage.Crew.Select(static mewkin => mewkin?.Owner)]);
        SoundEffects.Play(SE_ID.Scene_Building);
        await Task.WhenAll(stage.Window.Hide(isSkip: false), site.PlayMewkinAnimation(LevelupBuildObject.AnimationType.Build));
        AddSpotLightMarker(site.PlayEffectSequence()?.Owner);
        site.PackUp();
        await raise();
        await Wait.Seconds(site.Setting.levelUpObjectAfterDelay, Screen.DestroyToken);
        Spotlight(null);
    }

    /// <summary>One star more.</summary>
    public async Task PlayDirectorGaugeUp(int level, int highest)
    {
        var (gauge, setting) = (stage.Way.Gauge, LevelupSetting);
        SoundEffects.Play(LevelupSE_ID.LevelUpInfo);
        gauge.Setup(level);
        await Done(done => gauge.Flash(level, true, done));
        if (level >= highest)
            await Done(gauge.ShowCompleteEffect);
        // Confetti takes its time to come down.
        await Wait.Seconds(
            level >= highest ? setting.levelUpGaugeUpAfterDelay + setting.levelUpCompleteDelay : setting.levelUpGaugeUpAfterDelay / 2f,
            Screen.DestroyToken);

        async Task Done(Action<Action> play) => await Wait.For(done =>
        {
            play(done);
            ReloadSpotLightMarker();
        }, Screen.DestroyToken);
    }

    /// <summary>Back to what the screen was for.</summary>
    async Task EndLevelUpBuildMode(bool isSkip)
    {
        using var hold = CommonUI.KeepTouchesOff();
        stage.Phase = State.ToCreateAssign;
        Site.OrNull()?.RemoveMewkin();
        SoundEffects.Play(SE_ID.UI_Cancel);
        await Task.WhenAll(stage.Window.Hide(isSkip), stage.ComeBack(isSkip));
        RemoveSite();
        stage.Phase = State.CreateAssign;
        stage.OnBack();
    }

    Task SkipLevelUpBuildReturn() => EndLevelUpBuildMode(isSkip: true);

    void RemoveSite()
    {
        Site.OrNull()?.Remove();
        Site = null;
    }

    /// <summary>What is missing is to be had elsewhere; a small panel there leads back to this very place.</summary>
    async Task OnTapLackExplanationDialogMove(UIItemLackDialog.TransitionParam way)
    {
        using var quiet = GameManager.KeepPopupsOff();
        using (CommonUI.KeepTouchesOff())
        {
            way.ReturnTransitionParam = stage.WayBack;
            await GameUI.I.Stacker.Pop();
            await SkipLevelUpBuildReturn();
            await Wait.For(stage.Close);
            await CameraManager.I.Control.ComeBack();
        }
        UIOpen.OpenUIFromLackDialog(way);
    }

    /// <summary>Only these stay bright; without any, everything does.</summary>
    public void Spotlight(params SceneObject?[]? lit)
    {
        if (IsDirecting)
            Clock.Scale = 1f;
        RemoveAllSportLightMarker();
        foreach (var thing in lit ?? [])
            AddSpotLightMarker(thing);
        if (CameraManager.IsValid && CameraManager.I.GamePostEffect is { } look)
            look.SpotLightWeight = lit is null ? 0f : 1f;
    }

    void RemoveAllSportLightMarker()
    {
        // At once: the same thing may be lit again now.
        foreach (var marker in spotlightMarkers)
            marker.OrNull()?.DestroyNow();
        spotlightMarkers.Clear();
    }

    /// <summary>What has come to the things in the light shines with them.</summary>
    public void ReloadSpotLightMarker()
    {
        foreach (var marker in spotlightMarkers)
            marker.OrNull()?.SetChildrenDirty();
    }

    /// <summary>This one stays bright as well.</summary>
    public void AddSpotLightMarker(SceneObject? thing)
    {
        if (thing.IsAlive())
            spotlightMarkers.Add(thing.Add<SpotlightMarker>());
    }

    /// <summary>The screen is gone.</summary>
    public void Release()
    {
        RemoveSite();
        Spotlight(null);
    }
}
