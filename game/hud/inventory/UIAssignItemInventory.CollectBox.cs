using Engine.UI;
using UI.TweenAnimation;

namespace Mewkin2;

// The box into which collected things fly. It comes out for them and leaves again by itself.
public sealed partial class UIAssignItemInventory
{
    enum CollectAnimationState { HIDE, SHOW }

    const int SHOW_COLLECT_BOX_TWEEN_INDEX = 0, HIDE_COLLECT_BOX_TWEEN_INDEX = 1, LOOP_COLLECT_BTN_TWEEN_INDEX = 0;

    /// <summary>Brings the box out and takes it back.</summary>
    public SimpleTweenSequencePlayer itemInventoryTweenPlayer = null!;

    /// <summary>The box takes something in.</summary>
    public SimpleTweenSequencePlayer collectBoxTweenPlayer = null!;

    public RectTransform collectItemAnimationTarget = null!;

    /// <summary>Seconds after the latest call.</summary>
    public float collectLifeTime = 2f;

    CollectAnimationState collectAnimState;
    float collectVisibleTime;

    public RectTransform GetCollectTargetRectTransform() => collectItemAnimationTarget;

    /// <summary>The main screen has a bag of its own for what is collected.</summary>
    static bool IsBagVisible => ServiceLocator<IGameHud>.Instance is { } hud && hud.VisibleAnchor.HasFlag(TransitionAnchor.Left);

    protected override void OnUpdate()
    {
        if (collectVisibleTime <= 0f)
            return;
        collectVisibleTime -= Clock.Delta;
        if (collectVisibleTime <= 0f || IsBagVisible)
            StopCollectAnimation().Forget();
    }

    public async Task StartCollectAnimation(bool isImmediate)
    {
        collectVisibleTime = collectLifeTime;
        if (collectAnimState == CollectAnimationState.SHOW)
            return;
        collectAnimState = CollectAnimationState.SHOW;
        openButton.Interactable = false;
        if (!IsBagVisible)
            await itemInventoryTweenPlayer.PlayAsync(SHOW_COLLECT_BOX_TWEEN_INDEX, isImmediate, DestroyToken);
    }

    public async Task PlayCollectAnimation(bool isStopWhenDone)
    {
        await StartCollectAnimation(isImmediate: true);
        await collectBoxTweenPlayer.PlayAsync(LOOP_COLLECT_BTN_TWEEN_INDEX, token: DestroyToken);
        if (isStopWhenDone)
            await StopCollectAnimation();
    }

    public async Task StopCollectAnimation()
    {
        collectVisibleTime = 0f;
        if (collectAnimState == CollectAnimationState.HIDE)
            return;
        collectAnimState = CollectAnimationState.HIDE;
        openButton.Interactable = true;
        if (!IsBagVisible)
            await itemInventoryTweenPlayer.PlayAsync(HIDE_COLLECT_BOX_TWEEN_INDEX, token: DestroyToken);
    }
}
