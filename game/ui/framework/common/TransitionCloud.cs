using Engine.UI;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Two halves of a cloud that close over the screen while scenes and areas change behind them.</summary>
public sealed class TransitionCloud : Component
{
    /// <summary>The widest canvas from which the clouds can leave in full; a wider one gets larger clouds.</summary>
    const float WidestCanvas = 1700f;

    /// <summary>Shows the clouds by closing them.</summary>
    public UITransitionBase transitionAnim = null!;
    public RectTransform leftTrans = null!;
    public RectTransform rightTrans = null!;

    /// <summary>Seconds from the start of the closing to its sound.</summary>
    public float seDelay = 0.4f;

    /// <summary>The clouds stay closed until somebody else opens them.</summary>
    public bool IgnoreAutoClose { get; set; }

    public bool IsActive => leftTrans.Owner.ActiveSelf || rightTrans.Owner.ActiveSelf;

    protected override void OnCreate() => SetActiveCloud(false);

    /// <summary>Ends when the screen is covered.</summary>
    public async Task ShowCloud(CancellationToken token = default)
    {
        CoverCanvas();
        SetActiveCloud(true);
        ServiceLocator<IGameHud>.Instance?.CloseItemCollecting();
        SoundEffects.Play(SE_ID.UI_ShowCloud, seDelay);
        await Play(transitionAnim.ShowAndWait(), token);
    }

    /// <summary>Ends when the screen is free.</summary>
    public async Task HideCloud(CancellationToken token = default)
    {
        if (IgnoreAutoClose)
            return;
        await Play(transitionAnim.HideAndWait(), token);
        // Whoever closed them again meanwhile keeps them.
        if (transitionAnim.CurrentState == UITransitionState.Hide)
            SetActiveCloud(false);
    }

    void CoverCanvas()
    {
        var scale = Math.Max(1f, (Canvas.Above(Transform)?.Rect.Size.X ?? 0f) / WidestCanvas);
        leftTrans.LocalScale = rightTrans.LocalScale = new Vector3(scale, scale, 1f);
    }

    public void SetActiveCloud(bool isShowCloud)
    {
        leftTrans.Owner.SetActiveCheck(isShowCloud);
        rightTrans.Owner.SetActiveCheck(isShowCloud);
    }

    async Task Play(System.Collections.IEnumerator transition, CancellationToken token)
    {
        var playing = StartRoutine(transition);
        if (!playing.Done)
            await Wait.Until(() => playing.Done, token);
    }
}
