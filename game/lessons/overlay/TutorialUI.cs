using System.Collections;
using Engine.Input;
using Engine.UI;

namespace Mewkin2;

/// <summary>Lies over everything while a lesson is on: leaves the player one thing to touch, points at it, and speaks.</summary>
public sealed partial class TutorialUI : AppStackableUIBase<AppUIStackerDefaultParam>, IBackKeyScreen
{
    public const string AssetPath = "UI/Tutorial/Tutorial", MultiArrowResourcePath = "UI/Tutorial/TutorialArrow";

    /// <summary>Takes every tap that goes neither through the hole nor to the game.</summary>
    public Button button = null!;

    public Transform effectRoot = null!;

    /// <summary>A hand that shows what to do.</summary>
    public RectTransform movableArrowRect = null!;

    TweenSequence? currentSequence;
    Func<bool>? isHandInPlace;
    ParticleEffect? currentEffect;
    Action? onEndEffect;

    /// <summary>The player has tapped on in this frame.</summary>
    public bool IsClicked { get; set; }

    public RectTransform MovableArrowRect => movableArrowRect;
    public Image MovableArrow => field ??= movableArrowRect.Owner.Find<Image>(inactive: true)!;

    bool IBackKeyScreen.TakesBackKey(bool isTutorial) => false;

    /// <inheritdoc cref="ITutorials.IsAwaitingPlayer"/>
    public bool IsAwaitingPlayer { get; set; }

    public override IEnumerator? OnOpen(AppUIStackerDefaultParam? param)
    {
        MovableArrow.Color = Color.White.WithAlpha(0);
        scrollSpotlightButton.Owner.SetActive(false);
        HideSpotlight(isFadeOut: true);
        return null;
    }

    public void OnClick() => IsClicked = true;

    /// <summary>What is pointed at lies beneath something to read.</summary>
    static bool IsCovered => GameUI.IsValid && GameUI.I.Stacker.Peek is UILevelUp or UIHelpMenu;

    protected override void OnUpdate()
    {
        isPlayingMessage = currentMessageWindow is { IsAnimationPlay: true };
        if (currentArrowData is not null)
            arrowParent.SetActiveCheck(!IsCovered);
        if (currentSequence is not null)
            movableArrowRect.Owner.SetActiveCheck(!IsCovered && isHandInPlace?.Invoke() != false);
        // Most of what can be touched doesn't answer now.
        if (arrowParent.Active && PlayerInput.Touches is [{ Phase: TouchPhase.Began }, ..])
            arrows.Wink();
    }

    // The lesson has had its turn by now.
    protected override void OnLateUpdate() => IsClicked = false;

    /// <summary>The back key doesn't end a lesson.</summary>
    public override void OnEscape(Action? onComplete) => onComplete?.Invoke();

    /// <summary>Also from beneath a dialog, which may wait for the player, who can't touch it before the lesson is over.</summary>
    public async Task Close()
    {
        if (Stacker.OrNull() is { } stacker)
            await stacker.Pop(this);
    }

    /// <summary>Again and again, until it is stopped or another one comes.</summary>
    /// <param name="sequence">Moves the hand.</param>
    /// <param name="isInPlace">The hand is out of sight while what it shows can't be done.</param>
    public void PlayLoopTweenSequence(TweenSequence sequence, Func<bool>? isInPlace = null)
    {
        currentSequence?.Kill();
        isHandInPlace = isInPlace;
        currentSequence = sequence.Loops(Tween.Endless).EndWith(this);
    }

    public void StopTweenSequence()
    {
        currentSequence?.Kill();
        currentSequence = null;
        MovableArrow.Color = Color.White.WithAlpha(0);
    }

    public bool IsPlayTweenSequence => currentSequence is { IsActive: true };

    public void PlayEffect(int effectId, Vector2? offset = null, Vector3? scale = null, Action? onEnd = null)
    {
        StopEffect();
        if (!EffectManager.IsValid || EffectManager.I.Rent(effectId) is not { } effect)
        {
            onEnd?.Invoke();
            return;
        }
        (currentEffect, onEndEffect) = (effect, onEnd);
        effect.Transform.SetParent(effectRoot, keepWorld: false);
        effect.Transform.LocalPosition = new Vector3(offset ?? default, 0);
        if (scale is { } size)
            effect.SetScale(size);
        effect.Owner.SetLayerRecursively(LayerDefine.UI);
        effect.Play(StopEffect);
    }

    public void StopEffect()
    {
        if (currentEffect.OrNull() is not { } effect)
            return;
        currentEffect = null;
        effect.Owner.SetLayerRecursively(LayerDefine.Default);
        effect.ResetScale();
        EffectManager.ReturnEffect(effect);
        var ended = onEndEffect;
        onEndEffect = null;
        ended?.Invoke();
    }

    protected override void OnDestroy()
    {
        currentSequence?.Kill();
        tapLimit?.Dispose();
    }
}
