using Engine.UI;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Somebody's words, with the name above them. A little later a sign tells that a tap goes on.</summary>
public sealed class UIMessage : UIMessageBase
{
    /// <summary>A line is there as a whole.</summary>
    public const bool IsAllSkip = true;

    /// <summary>Seconds from the line to the sign; the other one is for lines without words.</summary>
    public float TimeShowCompleteSkip = 1, TimeShowComplete;

    public Label nameText = null!, messageText = null!;
    public SceneObject? nameRoot;
    public SceneObject showCompleteObject = null!;

    UITransitionTweenAnimation? transitionMove;
    bool isHideCompleteImage, isChangeSpeakerName, isAnimationPlay;
    string nameString = "", messageString = "";
    Action? animationOnComplete;
    Tween? moveTween;
    CancellationTokenSource? showCompleteToken;

    public UITransitionTweenAnimation Transition => transitionMove ??= Get<UITransitionTweenAnimation>()!;

    /// <summary>A line is on its way.</summary>
    public bool IsAnimationPlay => isAnimationPlay;

    protected override Action<float> ApplyFade => value => Apply(value, new Vector3(value, value, 1));

    public async Task Open(bool isImmidiate, CancellationToken cancellation = default)
    {
        if (!Transition.CanShow)
            return;
        SoundEffects.Play(SE_ID.UI_TalkBaseUp);
        var isDone = false;
        Transition.Show(() => isDone = true);
        if (isImmidiate)
        {
            Transition.Skip();
            isDone = true;
        }
        await Wait.Until(() => isDone, cancellation);
    }

    public async Task Close(CancellationToken cancellation = default)
    {
        if (!Transition.CanHide)
            return;
        SoundEffects.Play(SE_ID.UI_TalkBaseDown);
        await Wait.For(done => Transition.Hide(done.Invoke), cancellation);
    }

    /// <summary>Before the first line there is no empty paper either.</summary>
    public void Init(MewkinBase? mewkin)
    {
        Init(mewkin?.Name ?? "", "", BalloonID.NORMAL, isHideIcon: false);
        BalloonImage.Enabled = false;
        nameRoot.SetActiveCheck(false);
    }

    /// <summary>Nothing shows before the line is played.</summary>
    /// <param name="nameStr">Without one there is no plate.</param>
    /// <param name="message">The line.</param>
    /// <param name="balloonType">How it is said.</param>
    /// <param name="isHideIcon">The talk goes on without a tap.</param>
    public void Init(string nameStr, string message, BalloonID balloonType, bool isHideIcon)
    {
        (isAnimationPlay, isChangeSpeakerName) = (false, nameString != nameStr);
        ResetMessage(isForceResetName: false);
        (nameString, messageString, isHideCompleteImage) = (nameStr, message, !isHideIcon);
        ShowTexts(false);
        SetBalloonImage(balloonType);
        showCompleteToken?.Cancel();
        showCompleteToken = null;
        ChangeVisibleShowCompleteMark(false);
        nameRoot.SetActiveCheck(nameStr != "");
    }

    void ShowTexts(bool isShow)
    {
        foreach (var label in new[] { messageText, nameText })
            label.Color = label.Color.WithAlpha(isShow ? 1 : 0);
    }

    /// <summary>Whoever goes on talking keeps the name on the plate.</summary>
    public void ResetMessage(bool isForceResetName)
    {
        if (isForceResetName || isChangeSpeakerName || nameText.Text != nameString)
            nameText.Text = "";
        messageText.Text = "";
    }

    public void PlayAnimation(Action? onComplate, bool isForceResetName = false)
    {
        ResetMessage(isForceResetName);
        (isAnimationPlay, animationOnComplete) = (true, onComplate);
        ChangeVisibleShowCompleteMark(false);
        BalloonImage.Enabled = true;
        nameRoot.SetActiveCheck(nameString != "");
        ShowTexts(true);
    }

    protected override void OnUpdate()
    {
        if (!isAnimationPlay)
            return;
        if (messageString == "")
            EndLine(TimeShowComplete);
        else if (Transition.CurrentState == UITransitionState.Show)
            AnimationSkip();
    }

    public void AnimationSkip()
    {
        (messageText.Text, nameText.Text) = (messageString, nameString);
        EndLine(TimeShowCompleteSkip);
    }

    void EndLine(float seconds)
    {
        isAnimationPlay = false;
        if (isHideCompleteImage && showCompleteToken is null)
        {
            showCompleteToken = CancellationTokenSource.CreateLinkedTokenSource(DestroyToken);
            ShowComplete(seconds, showCompleteToken.Token).Forget();
        }
        var told = animationOnComplete;
        animationOnComplete = null;
        told?.Invoke();
    }

    public async Task ShowComplete(float seconds, CancellationToken cancellation)
    {
        try
        {
            await Wait.Seconds(seconds, cancellation);
        }
        catch (OperationCanceledException)
        {
            return;
        }
        ChangeVisibleShowCompleteMark(true);
        (isHideCompleteImage, showCompleteToken) = (false, null);
    }

    /// <summary>The sign is still to come.</summary>
    public bool IsBlockedTap() => showCompleteToken is not null;

    public void ChangeVisibleShowCompleteMark(bool isVisible) => showCompleteObject.SetActiveCheck(isVisible);

    protected override void OnScrollIn(bool isInsertAnimation)
    {
        if (isInsertAnimation)
            ResetMessage(isForceResetName: true);
    }

    public Tween MoveAnchoredPosition(Vector2 offset, float seconds, Engine.Ease ease)
    {
        if (moveTween is { IsPlaying: true })
            moveTween.Kill();
        var (from, to) = (rectTransform.AnchoredPosition, rectTransform.AnchoredPosition + offset);
        return moveTween = Tweens
            .FromTo(0f, 1f, seconds, part => rectTransform.AnchoredPosition = Vector2.Lerp(from, to, Math.Clamp(part, 0, 1)))
            .Ease(ease).EndWith(Transform);
    }
}

/// <summary>Answers in a balloon of their own.</summary>
public sealed class UIMessageSelect : UIMessageBase
{
    public Transform parentTransform = null!;
    public UISelectButton selectButton = null!;

    public List<UISelectButton> ButtonList { get; set; } = [];

    public void Init(CmdSelect selectList, Action<CmdSelect.SelectorInfo?> onSelect)
    {
        ButtonList = [];
        foreach (var selection in selectList.GetSelections())
        {
            var button = Utility.Instantiate(selectButton, parentTransform);
            button.Owner.SetActive(true);
            button.Setup(selection, onSelect);
            ButtonList.Add(button);
        }
        AllObject(parentTransform.Owner);
        SetBalloonImage(BalloonID.MYSELF);
    }

    public void onButtonScale(float toScale, float fromScale)
    {
        foreach (var button in ButtonList)
            button.PlayPopAnim(0, DestroyToken).Forget();
    }
}
