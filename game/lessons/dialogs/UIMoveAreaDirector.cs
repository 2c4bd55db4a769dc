/*
 * Plays one celebration for an area and closes when its animation ends, with no tap needed. OnOpen
 * hides the canvas and clears the flag; OnShow reveals it and starts the animation and the delayed
 * sound side by side. The end of the animation leads through OnEnd to OnEscape, which passes the
 * news on to Param.OnComplete.
 */
using System.Collections;
using System.Globalization;
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>Celebrates the arrival on another island, and leaves by itself.</summary>
public sealed class UIMoveAreaDirector : AppStackableUIBase<UIMoveAreaDirector.Param>
{
    const string Format_AssetPath = "UI/Tutorial/MoveAreaDirector_{0:D4}";

    public sealed class Param : AppUIStackerDefaultParam
    {
        public readonly Action? OnComplete;

        public Param(Action? onComplete) => (OnComplete, enableFader) = (onComplete, true);
    }

    /// <summary>Seconds until it can be heard.</summary>
    public float delaySE;

    public SimpleTweenSequencePlayer tweenPlayer = null!;
    public Engine.UI.CanvasGroup mainCanvasGroup = null!;

    Param? param;
    bool completePlay;

    /// <summary>
    /// Area 12 gives a path that ends in _0012, in the same digits whatever the device's language.
    /// </summary>
    public static string GetAssetPath(int areaId) => string.Format(CultureInfo.InvariantCulture, Format_AssetPath, areaId);

    public override IEnumerator? OnOpen(Param? param)
    {
        (this.param, IsPlayCancelSE, completePlay, mainCanvasGroup.Alpha) = (param, false, false, 0);
        return null;
    }

    public override IEnumerator? OnShow()
    {
        mainCanvasGroup.Alpha = 1;
        Play().Forget();
        PlaySE().Forget();
        return null;
    }

    async Task Play()
    {
        await tweenPlayer.PlayAsync(new TweenAnimationPlayParameter { targetDataIndex = 0 }, token: DestroyToken);
        OnEnd();
    }

    public async Task PlaySE()
    {
        await Wait.Seconds(delaySE, DestroyToken);
        SoundEffects.Play(SE_ID.UI_FacilityBuildComplete);
    }

    public void OnEnd()
    {
        // Set before OnEscape is called, which would otherwise return without closing.
        completePlay = true;
        OnEscape(null);
    }

    /// <summary>It is seen to its end.</summary>
    public override void OnEscape(Action? onComplete)
    {
        if (!completePlay)
        {
            onComplete?.Invoke();
            return;
        }
        // The opener's callback runs before the caller's own, and both wait until the base calls
        // back.
        base.OnEscape(() =>
        {
            param?.OnComplete?.Invoke();
            onComplete?.Invoke();
        });
    }
}
