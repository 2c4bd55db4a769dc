using Engine.UI;

namespace Mewkin2;

/// <summary>The stamp on what is done: comes down once with a bang, and stays as an image.</summary>
public sealed class ClearStamp : Component
{
    public int stampEffectId = EffectId.Mission_Clear_Stamp;
    public Image clearStampImg = null!;

    /// <summary>
    /// Seconds from the start: until the stamp touches the paper, until the play
    /// counts as over, until the image takes its place.
    /// </summary>
    public float changeStateDelaySec = 0.2f, stampAnimationSec = 0.4f, switchToImageSec = 1f;

    /// <summary>How large it looks at first.</summary>
    const float Height = 2.4f;

    static readonly Curve fall = new(new CurveKey(0f, 0f, 0f, 0f), new CurveKey(0.67f, 1.06f, 3f, 0f), new CurveKey(1f, 1f, 0f, 0f));

    EffectPlay stampEffect;
    CancellationTokenSource? cancelTokenSource;
    Task? load;
    Tween? coming;

    public bool IsLoaded => load is { IsCompletedSuccessfully: true };

    protected override void OnCreate() => Load().Forget();

    /// <summary>Tried again after a failure.</summary>
    public Task Load() => load is null or { IsFaulted: true }
        ? load = EffectManager.IsValid ? EffectManager.I.Preload(stampEffectId, DestroyToken) : Task.CompletedTask
        : load;

    public void SetActiveImage(bool isActive) => clearStampImg.Owner.SetActiveCheck(isActive);

    /// <summary>Ends when the stamp has come down. Without its effect the image alone tells of it.</summary>
    /// <param name="effectRoot">What the effect lies in; the stamp itself if none is given.</param>
    /// <param name="onStart">It begins.</param>
    /// <param name="onPressed">It touches the paper; not called when another play takes over before.</param>
    /// <param name="isShield">The player waits for it.</param>
    public async Task PlayEffect(Transform? effectRoot = null, Action? onStart = null, Action? onPressed = null, bool isShield = false)
    {
        cancelTokenSource?.Cancel();
        var token = (cancelTokenSource = new CancellationTokenSource()).Token;
        using var hold = isShield ? CommonUI.KeepTouchesOff() : null;
        var hasEffect = await TryLoad();
        if (token.IsCancellationRequested || !this.IsAlive())
            return;
        SwitchLater(token).Forget();
        onStart?.Invoke();
        Owner.SetActive(true);
        ComeDown();
        if (await Pause(changeStateDelaySec, token))
        {
            SoundEffects.Play(SE_ID.UI_Stamp);
            VibrationUtil.Impact(VibrationUtil.ImpactFeedback.Light);
            if (hasEffect)
                Stamp(effectRoot ?? Transform);
            onPressed?.Invoke();
            await Pause(stampAnimationSec - changeStateDelaySec, token);
        }
    }

    async Task<bool> TryLoad()
    {
        try
        {
            await Load();
            return EffectManager.IsValid;
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            return false;
        }
    }

    /// <summary>From above the paper, quicker and quicker, and with a little give when it touches.</summary>
    void ComeDown()
    {
        SetActiveImage(true);
        coming = Tweens.FromTo(Height, 1f, changeStateDelaySec * 1.5f, scale => clearStampImg.Transform.LocalScale = new Vector3(scale))
            .Ease(fall.Evaluate).EndWith(this);
    }

    void Stamp(Transform root)
    {
        var effect = EffectManager.I.PlayOneShotForUI(stampEffectId, root, clearStampImg.Transform.Position, isWorld: true);
        stampEffect = new EffectPlay(effect);
        effect.Transform.LocalRotation = Quaternion.Identity;
        if (root != Transform)
            effect.Transform.LocalScale = Transform.LocalScale;
    }

    static async Task<bool> Pause(float seconds, CancellationToken token)
    {
        try
        {
            await Wait.Seconds(seconds, token);
            return true;
        }
        catch (OperationCanceledException)
        {
            return false;
        }
    }

    async Task SwitchLater(CancellationToken token)
    {
        if (await Pause(switchToImageSec, token) && this.IsAlive())
            SwitchToImageFromEffect();
    }

    /// <summary>At once; a running play ends.</summary>
    public void SwitchToImageFromEffect()
    {
        cancelTokenSource?.Cancel();
        cancelTokenSource = null;
        coming?.Kill();
        SetActiveImage(true);
        clearStampImg.Transform.LocalScale = Vector3.One;
        stampEffect.Stop();
    }

    protected override void OnDestroy() => cancelTokenSource?.Cancel();
}
