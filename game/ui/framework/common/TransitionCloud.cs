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

    /// <summary>Seconds in which clouds that turn back find their usual way.</summary>
    const float TurningTime = 0.3f;

    /// <summary>A bank of clouds that has turned back.</summary>
    sealed class Bank(RectTransform place)
    {
        public readonly RectTransform Place = place;

        /// <summary>Where its own way has led it, and where it is seen.</summary>
        public float Way = place.AnchoredPosition.X, Seen = place.AnchoredPosition.X;

        /// <summary>So far its way back began from where it was.</summary>
        public float? Gap;
    }

    Bank[] turning = [];
    float turned;

    protected override void OnCreate() => SetActiveCloud(false);

    // The clouds have been moved by now.
    protected override void OnLateUpdate()
    {
        if (turning is [])
            return;
        turned += Clock.UnscaledDelta;
        var share = Math.Max(0f, 1f - turned / TurningTime);
        foreach (var bank in turning)
        {
            var place = bank.Place.AnchoredPosition;
            // At the end of its way nothing moves it any more.
            if (place.X != bank.Seen)
                bank.Way = place.X;
            bank.Gap ??= bank.Seen - bank.Way;
            bank.Seen = bank.Way + bank.Gap.Value * share;
            bank.Place.AnchoredPosition = place with { X = bank.Seen };
        }
        if (share == 0f)
            turning = [];
    }

    /// <summary>Ends when the screen is covered.</summary>
    public async Task ShowCloud(CancellationToken token = default)
    {
        CoverCanvas();
        SetActiveCloud(true);
        ServiceLocator<IGameHud>.Instance?.CloseItemCollecting();
        SoundEffects.Play(SE_ID.UI_ShowCloud, seDelay);
        await Play(isClosing: true, token);
    }

    /// <summary>Ends when the screen is free.</summary>
    public async Task HideCloud(CancellationToken token = default)
    {
        if (IgnoreAutoClose)
            return;
        await Play(isClosing: false, token);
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

    async Task Play(bool isClosing, CancellationToken token)
    {
        if (transitionAnim.CurrentState == (isClosing ? UITransitionState.Hiding : UITransitionState.Showing))
        {
            turning = [.. leftTrans.Children.Concat(rightTrans.Children)
                .OfType<RectTransform>().Select(static place => new Bank(place))];
            turned = 0f;
        }
        var playing = StartRoutine(isClosing ? transitionAnim.ShowAndWait() : transitionAnim.HideAndWait());
        if (!playing.Done)
            await Wait.Until(() => playing.Done, token);
    }
}
