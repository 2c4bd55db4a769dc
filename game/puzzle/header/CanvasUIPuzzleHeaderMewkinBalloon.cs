/*
 * Shows one of three contents in the mascot's balloon: a group with icon and count, the remaining
 * steps, or a message. Each request first switches the roots, waits if the object isn't active
 * yet, fills in the content and then plays In where needed. isBalloonShow tells whether the
 * balloon counts as open, which decides between In, a counting animation and no animation.
 * HideBalloon clears it before Out has ended.
 */
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using UI.TweenAnimation;

namespace Mewkin2.Puzzle;

/// <summary>What the mascot says: a group's size, the steps that are left, or words.</summary>
public sealed class CanvasUIPuzzleHeaderMewkinBalloon : Component
{
    /// <summary>
    /// The numbers pick the sequence in the player. Count_0 to Count_3 must stay consecutive,
    /// because SetSteps adds the steps to Count_0: 2 steps give 3 + 2 = 5, Count_2.
    /// </summary>
    enum BalloonAnimation
    {
        In = 0,
        Out = 1,
        Count = 2,
        Count_0 = 3,
        Count_1 = 4,
        Count_2 = 5,
        Count_3 = 6,
    }

    /// <summary>
    /// Below this number, so from 3 down, steps get the alert colour and an animation of their own.
    /// </summary>
    const int AlertStep = 4;

    public SimpleTweenSequencePlayer sequencePlayer = null!;
    public SceneObject normalBalloonRoot = null!;

    // A group
    public SceneObject normalRoot = null!;
    public Image itemIcon = null!;
    public Label countText = null!;
    public SceneObject linkCountObj = null!;
    public SceneObject SingleCountObj = null!;

    // Words
    public SceneObject messageBalloonRoot = null!;
    public Label messageText = null!;

    // Steps
    public SceneObject problemRoot = null!;
    public Label problemLabel = null!;
    public Label problemCount = null!;
    public SceneObject problemIcon = null!;
    public Color alertTextColor = Color.White;

    readonly LatestIcon icon = new();
    /// <summary>
    /// The label's own colour, taken before the first change so that it can be restored above the
    /// alert range.
    /// </summary>
    Color? defaultTextColor;
    bool isBalloonShow;
    /// <summary>
    /// The steps shown last; -1 makes the first real number count as new.
    /// </summary>
    int prevStep = -1;

    protected override void OnStart() => problemIcon.SetActive(false);

    public async Task ShowBalloon(CanvasUIPuzzleHeaderMewkin.Param param, CancellationToken token)
    {
        var isSteps = param.PuzzlePassType == PuzzlePassType.ComboProblem;
        Show(isMessage: false, isSteps);
        // Show has just activated the object, so this waits only if something else keeps it
        // inactive. The mascot cancels the token when a newer request of the same kind comes.
        if (!Owner.Active)
            await Wait.Until(() => Owner.Active, token);
        if (isSteps)
            SetSteps(param.RemainStep);
        else
            SetGroup(param.LinkCount, param.Piece);
        // An open balloon only changes its content. SetSteps has run before this with the flag
        // still false on first showing, so In isn't mixed with a counting animation.
        if (isBalloonShow)
            return;
        isBalloonShow = true;
        Play(BalloonAnimation.In);
    }

    void Show(bool isMessage, bool isSteps)
    {
        Owner.SetActive(true);
        normalBalloonRoot.SetActive(!isMessage);
        messageBalloonRoot.SetActive(isMessage);
        normalRoot.SetActive(!isMessage && !isSteps);
        problemRoot.SetActive(isSteps);
    }

    void SetGroup(int count, PuzzlePiece? piece)
    {
        if (piece is { PuzzlePieceType: PuzzlePieceType.Any or PuzzlePieceType.Other })
        {
            // These pieces get their sprite directly. An icon still loading for an earlier piece
            // is dropped, or it would cover this one when it arrives.
            icon.Cancel();
            if (piece.TryGetOtherPieceSprite(Data.PuzzleConfig.UseGroup?.Sprites ?? [], out var sprite))
                itemIcon.DrawSprite(sprite);
        }
        else
            icon.Load(piece, itemIcon.ShowLoaded);
        linkCountObj.SetActive(count > 1);
        SingleCountObj.SetActive(count <= 1);
        countText.Text = count.ToString();
    }

    void SetSteps(int steps)
    {
        defaultTextColor ??= problemCount.Color;
        problemLabel.Text = Text(TextIdPuzzleUI.Problem_Header_Label);
        problemCount.Text = steps.ToString();
        problemCount.Color = steps < AlertStep ? alertTextColor : defaultTextColor.Value;
        // The same number again must not restart the animation.
        if (steps == prevStep)
            return;
        prevStep = steps;
        // Skipping a running Out may run its ending, which hides the object, so the activation has
        // to come after this.
        sequencePlayer.Skip();
        // It may just have been on its way out.
        Owner.SetActive(true);
        problemIcon.SetActive(steps == 3);
        if (isBalloonShow)
            Play(
                steps is >= 0 and < AlertStep ? BalloonAnimation.Count_0 + steps : BalloonAnimation.Count,
                () => problemIcon.SetActive(false));
    }

    public async Task ShowMessageBalloon(string message, CancellationToken token)
    {
        Show(isMessage: true, isSteps: false);
        if (!Owner.Active)
            await Wait.Until(() => Owner.Active, token);
        messageText.Text = message;
        // Unlike ShowBalloon, a message plays In even when the balloon is already open.
        Play(BalloonAnimation.In);
        isBalloonShow = true;
    }

    public void HideBalloon(bool isImmediate)
    {
        if (!isBalloonShow)
            return;
        isBalloonShow = false;
        if (isImmediate || !Owner.Active)
            Owner.SetActive(false);
        else
            Play(BalloonAnimation.Out, () => Owner.SetActive(false));
    }

    void Play(BalloonAnimation animation, Action? onEnd = null)
        => sequencePlayer.Play(new TweenAnimationPlayParameter { targetDataIndex = (int)animation, onEnd = onEnd });
}
