using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>
/// Celebrates a new level: what the player gets, and on up to two further pages what the island has learned. A tap goes
/// on, or ends what is still playing.
/// </summary>
public sealed partial class UILevelUp : AppStackableUIBase<UILevelUp.Param>, INoticeScreen
{
    public static readonly string AssetPath = "UI/LevelUp/LvUpContent";

    const int LevelUpBGEffectId = 375, LevelUpFrontEffectId = 33;

    public sealed class Param : AppUIStackerDefaultParam
    {
        public required UserLevelUpPopup levelUpData;
        public int level;

        /// <summary>Called once the screen has closed.</summary>
        public Action? onClose;

        public Param() => enableFader = true;
    }

    /// <summary>The pages; each has its arrival as its first sequence.</summary>
    public SimpleTweenSequencePlayer rewardDialog = null!;
    public SimpleTweenSequencePlayer shopDialog = null!;
    public SimpleTweenSequencePlayer infoDialog = null!;

    public Label levelText = null!;
    public Label infoMessage = null!;

    /// <summary>Asks for a tap, once there is nothing more to wait for.</summary>
    public SceneObject tapHint = null!;

    public RectTransform effectBGParent = null!;

    /// <summary>Seconds from one gift to the next, and before a page can be left.</summary>
    public float RewardShowDelay = 0.16f, nextTappableDelay = 0.16f;

    Param param = null!;
    ParticleEffect? bgEffect, frontEfffect;
    IDisposable? cameraHold;
    bool isTapped, isEnded, hasPopup2Info, hasInfo;

    static readonly int[] jingles = [SE_ID.JINGLE_LevelUpLogo, SE_ID.JINGLE_LevelUpWindow, SE_ID.JINGLE_LevelUpIcon];

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param!;
        IsPlayCancelSE = false;
        GameUI.I.Top.ChangeVisible(TransitionAnchor.None);
        GameUI.I.Top.CloseItemCollecting();
        cameraHold = CameraManager.IsValid ? CameraManager.I.Control.StopControl() : null;
        foreach (var page in (SimpleTweenSequencePlayer[])[rewardDialog, shopDialog, infoDialog])
            page.Owner.SetActive(false);
        tapHint.SetActive(false);
        SetupPopup1();
        hasPopup2Info = SetupPopup2();
        hasInfo = SetupPopup3();
        yield return TaskSteps.Run(LoadAll);
        ServerDataManager.I.LevelUpPopupDataManager.OnShowLevelUp(this.param.levelUpData);
    }

    /// <summary>What can't be loaded is neither seen nor heard; the level counts all the same.</summary>
    async Task LoadAll()
    {
        List<Task> loads = [];
        if (ServiceLocator<ISoundEffects>.Instance is { } sounds)
            loads.AddRange(jingles.Select(sounds.Preload));
        if (EffectManager.IsValid)
            loads.AddRange([EffectManager.I.Preload(LevelUpBGEffectId), EffectManager.I.Preload(LevelUpFrontEffectId)]);
        foreach (var load in loads)
            try
            {
                await load;
            }
            catch (Exception error)
            {
                Faults.Warn($"a part of the level-up can't be loaded: {error.Message}");
            }
    }

    public override IEnumerator? OnShow()
    {
        Play().Forget();
        return null;
    }

    async Task Play()
    {
        SoundEffects.Play(SE_ID.JINGLE_LevelUpLogo);
        StartBGEffect();
        await ShowPage(rewardDialog, PlayRewardAnimation);
        if (hasPopup2Info)
            await ShowPage(shopDialog);
        if (hasInfo)
            await ShowPage(infoDialog);
        isEnded = true;
        OnEscape(null);
    }

    /// <summary>Ends with the tap that leads on.</summary>
    async Task ShowPage(SimpleTweenSequencePlayer page, Func<Task>? content = null)
    {
        tapHint.SetActive(false);
        if (page != rewardDialog)
            SoundEffects.Play(SE_ID.SE_LevelUpSwitchPopup);
        page.Owner.SetActive(true);
        isTapped = false;
        var arrival = page.PlayAsync(0, token: DestroyToken);
        await Wait.Until(() => isTapped || arrival.IsCompleted, DestroyToken);
        if (!arrival.IsCompleted)
            page.Skip();
        if (content is not null)
            await content();
        await WaitNextTappable();
        await Wait.Until(() => isTapped, DestroyToken);
        SoundEffects.Play(SE_ID.UI_ArrowClick);
        page.Owner.SetActive(false);
    }

    /// <summary>Nobody leaves a page before they have seen it.</summary>
    async Task WaitNextTappable()
    {
        await Wait.Seconds(nextTappableDelay, DestroyToken);
        tapHint.SetActive(true);
        isTapped = false;
    }

    /// <summary>The new number takes the place of the old one, and one gift after the other comes up.</summary>
    async Task PlayRewardAnimation()
    {
        levelText.Text = $"{param.level}";
        StartFrontEffect();
        SoundEffects.Play(SE_ID.JINGLE_LevelUpWindow);
        foreach (var thumbnail in thumbnails)
        {
            thumbnail.Show(isSkip: isTapped);
            if (isTapped)
                continue;
            SoundEffects.Play(SE_ID.JINGLE_LevelUpIcon);
            var due = Time.time + RewardShowDelay;
            await Wait.Until(() => isTapped || Time.time >= due, DestroyToken);
        }
    }

    void StartBGEffect() => bgEffect = StartEffect(LevelUpBGEffectId, effectBGParent);
    void StartFrontEffect() => frontEfffect = StartEffect(LevelUpFrontEffectId, CommonUI.I.Transform);

    static ParticleEffect? StartEffect(int id, Transform parent)
    {
        if (!EffectManager.IsValid || EffectManager.I.Rent(id) is not { } effect)
            return null;
        effect.Transform.SetParent(parent);
        (effect.Transform.LocalPosition, effect.Transform.LocalScale) = (Vector3.Zero, Vector3.One);
        effect.Play();
        return effect;
    }

    /// <summary>Whatever closes the screen, nothing of it goes on over the island.</summary>
    void EndEffects()
    {
        foreach (var effect in (ParticleEffect?[])[bgEffect, frontEfffect])
            if (effect.IsAlive())
                EffectManager.ReturnEffect(effect);
        (bgEffect, frontEfffect) = (null, null);
    }

    public void OnTapToClose() => isTapped = true;

    /// <summary>The back key does what a tap does.</summary>
    public override void OnEscape(Action? onComplete)
    {
        if (isEnded)
            base.OnEscape(onComplete);
        else
        {
            OnTapToClose();
            onComplete?.Invoke();
        }
    }

    public override IEnumerator? OnClose()
    {
        EndEffects();
        cameraHold?.Dispose();
        foreach (var jingle in jingles)
            SoundEffects.Unload(jingle);
        param.onClose?.Invoke();
        return null;
    }

    protected override void OnDestroy() => EndEffects();
}
