/*
 * Plays the joining show for one newcomer. OnOpen fills in the texts and waits for Prepare, which
 * builds the model, loads balloons and sequence and hangs the balloons on the model. Prepare then
 * starts StartPlayDirector, which runs on by itself, has DelayCloseUI close the shop below, and
 * leaves the screen when time is up or a tap has set isSkipAnimation.
 */
using System.Collections;
using Engine.Animation;
using Engine.UI;
using Mewkin2.Net;
using Mewkin2.Sequences.Playable;
using UI.TweenAnimation;
using Vorneth.CanvasUIExtension;
using Vorneth.Sequences;

namespace Mewkin2;

/// <summary>
/// A new friend swings in on its balloons and introduces itself, while the shop
/// closes behind it. Then it sets off for the island.
/// </summary>
public sealed class UIMewkinShopDirector : AppStackableUIBase<UIMewkinShopDirector.Param>, IUIObjectAnimationTrack
{
    public const string AssetPath = "UI/Shop/MewkinShopDirector";
    const string AssetBundlePath_Sequence = "ui/mewkinshop/seq_ui_mewkin_joined", BalloonABPath = "event/evn_0003_fall_balloon";

    static readonly Vector3 BalloonOffset = new(0, 1.35f, 0);

    public sealed class Param : AppUIStackerDefaultParam
    {
        public UserChara Mewkin = null!;

        /// <summary>Closes what lies below.</summary>
        public Action? OnCloseUI;
    }

    public UITransitionBase transition = null!;
    public UIMewkinManekin mewkin = null!;
    public Label nameText = null!;
    public Label phraseText = null!;

    /// <summary>The way in.</summary>
    public SimpleTweenSequencePlayer flight = null!;

    /// <summary>Seconds before what lies below is closed, and before a tap ends the show.</summary>
    public float viewCloseDelay = 1f, skipDelay = 2f;

    /// <summary>So long before its end the show is over.</summary>
    public float lastAnimationSub = 0.1f;

    Param param = null!;
    /// <summary>
    /// GetUIObjectAnimator looks them up by position: "0" is the first one found, and an unknown
    /// number or a word gives null.
    /// </summary>
    Animator[] balloonAnimators = [];
    bool isSkipAnimation, canSkipAnimation;

    public override UITransitionBase? GetTransition() => transition;

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param!;
        IsPlayCancelSE = false;
        var record = this.param.Mewkin;
        (nameText.Text, phraseText.Text) = (record.Name, record.Phrase ?? "");
        return TaskSteps.Run(Prepare);
    }

    async Task Prepare()
    {
        var isThere = false;
        var record = param.Mewkin;
        mewkin.Setup(new UIMewkinManekin.Param
        {
            CharaId = record.CharaId,
            SkinId = record.SkinId,
            ModelSet = record.MergedCharaModelSet,
            OnEndCreateManekin = _ => isThere = true,
        });
        var content = ServiceLocator<IContentLoader>.Instance;
        var balloons = await content.LoadAsync<Template>(BalloonABPath);
        var show = await content.LoadAsync<Sequence>(AssetBundlePath_Sequence);
        // The model may be ready before or after the two loads, and the flag serves either order.
        // The balloons need it as their parent.
        await Wait.Until(() => isThere, DestroyToken);
        var balloonObject = balloons.Instantiate(mewkin.Mewkin!.CachedTransform);
        balloonObject.Transform.LocalPosition = BalloonOffset;
        balloonObject.SetLayerRecursively(LayerDefine.GameUI3D);
        balloonAnimators = [.. balloonObject.FindAll<Animator>()];
        // Not awaited, so the opening can end while the show plays on.
        StartPlayDirector(show).Forget();
    }

    async Task StartPlayDirector(Sequence show)
    {
        try
        {
            mewkin.Mewkin!.Director!.Play(show);
            flight.Play(0);
            // Runs beside the waits below. With 1 and 2 seconds the shop is told to close before a
            // tap can end the show; keep that order when changing them.
            DelayCloseUI().Forget();
            await Wait.Seconds(skipDelay, DestroyToken);
            canSkipAnimation = true;
            // The skip delay has passed already and comes off: a 6 second sequence leaves 6 - 0.1
            // - 2 = 3.9 seconds. One shorter than 2.1 gives 0 and ends at once.
            var end = Clock.Now + Math.Max(0f, show.Duration - lastAnimationSub - skipDelay);
            await Wait.Until(() => isSkipAnimation || Clock.Now >= end, DestroyToken);
        }
        finally
        {
            canSkipAnimation = false;
            // This also runs when the screen is destroyed during a wait, and then there is nothing
            // left to close. It has to be the base's OnEscape, as the one here only asks to skip.
            if (this.IsAlive())
                base.OnEscape(null);
        }
    }

    async Task DelayCloseUI()
    {
        await Wait.Seconds(viewCloseDelay, DestroyToken);
        param.OnCloseUI?.Invoke();
    }

    /// <param name="key">The number of a balloon.</param>
    public Animator? GetUIObjectAnimator(string key)
        => int.TryParse(key, out var number) ? balloonAnimators.ElementAtOrDefault(number) : null;

    public void OnTapScreen()
    {
        if (!canSkipAnimation || isSkipAnimation)
            return;
        isSkipAnimation = true;
        SoundManager.GetInstance()?.SE.FadeJingleVolume(0f, 0.3f);
    }

    /// <summary>The back key is as good as a tap.</summary>
    public override void OnEscape(Action? onComplete)
    {
        OnTapScreen();
        onComplete?.Invoke();
    }
}
