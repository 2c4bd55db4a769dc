/*
 * Opens and closes a side menu over the puzzle screen. OnClickOpen darkens the screen, disables
 * the header and board, and plays Open behind an input block; its ending lifts the block and
 * registers OnClickClose as the one-shot action. OnClickClose undoes these steps in the same
 * pattern, with its last part in the ending of Close. IsOpen changes before either animation
 * starts, so a second call of the same kind returns at once. Init puts the menu back to closed
 * without any animation.
 */
using Engine.UI;
using Mewkin2.Net;
using UI.TweenAnimation;

namespace Mewkin2.Puzzle;

/// <summary>The other things to do: they unfold, and fold again when somebody taps beside them.</summary>
public sealed class CanvasUIPuzzleHeaderEtc : CanvasUIBase
{
    enum AnimType
    {
        Open = 0,
        Close = 1,
    }

    const float FadeInTime = 0.23f, FadeOutTime = 0.1f;

    /// <summary>
    /// Black at an alpha of 190 / 255, about 0.75.
    /// </summary>
    public static readonly Color FadeColor = Color.Black.WithAlpha(190 / 255f);

    public Button openBtn = null!;
    public Button closeBtn = null!;
    public SceneObject etcRoot = null!;
    public Button overviewBtn = null!;
    public Button helpBtn = null!;
    public Button helpProblemBtn = null!;
    public SceneObject tapBlockObj = null!;
    public SimpleTweenSequencePlayer sequencePlayer = null!;

    public bool IsOpen { get; private set; }

    static UIManager UI => UIManager.I;

    public void Init(PuzzlePass ticket)
    {
        // A game that begins anew from here leaves nothing of the menu behind.
        if (IsOpen)
        {
            UI.FrontBGFadeIn(null, FadeOutTime);
            tapBlockObj.Transform.SetAsLastSibling();
        }
        IsOpen = false;
        openBtn.Owner.SetActive(true);
        closeBtn.Owner.SetActive(false);
        etcRoot.SetActive(false);
        // A problem pass gets its own help button and no overview; other passes get the overview
        // and the normal help.
        overviewBtn.Owner.SetActive(!ticket.IsProblem);
        helpBtn.Owner.SetActive(!ticket.IsProblem);
        helpProblemBtn.Owner.SetActive(ticket.IsProblem);
    }

    void SetButtons(bool interactable)
    {
        // closeBtn is set by itself beside those under etcRoot. The search includes inactive
        // buttons, because Init hides some of them by pass type.
        closeBtn.Interactable = interactable;
        foreach (var button in etcRoot.FindAll<Button>(inactive: true))
            button.Interactable = interactable;
    }

    public void OnClickOpen()
    {
        if (IsOpen)
            return;
        IsOpen = true;
        openBtn.Owner.SetActive(false);
        closeBtn.Owner.SetActive(true);
        etcRoot.SetActive(true);
        // A disabled closeBtn also serves as the sign that opening hasn't ended; OnClickClose
        // reads it.
        SetButtons(false);
        UI.Header.SetButtonDisabledColorChange(CanvasUIPuzzleHeader.ButtonDisableColorMoreDarker, ignoreSkill: false);
        UI.Header.SetObjectDisabledColorChange(CanvasUIPuzzleHeader.ObjectDisableColorMoreDarker);
        UI.BlockEnable(true);
        UI.Header.SetEnable(false);
        UI.Manager.SelectDisable();
        UI.FrontBGFadeOut(null, FadeInTime, FadeColor);
        tapBlockObj.Transform.SiblingIndex = Transform.SiblingIndex;
        Play(AnimType.Open, () =>
        {
            SetButtons(true);
            UI.BlockEnable(false);
            UI.SetOneShotAction(OnClickClose);
        });
    }

    public void OnClickClose()
    {
        if (!IsOpen)
            return;
        IsOpen = false;
        openBtn.Owner.SetActive(true);
        closeBtn.Owner.SetActive(false);
        // Who closes it while it still opens takes over the block that is there.
        if (closeBtn.Interactable)
            UI.BlockEnable(true);
        // Must stay below the check of closeBtn.Interactable, which would otherwise always read
        // false and never raise the block.
        SetButtons(false);
        UI.Header.ResetButtonDisabledColor();
        UI.Header.ResetObjectDisabledColor();
        UI.FrontBGFadeIn(null, FadeOutTime);
        // Drops the action that the end of opening registered, so a later tap doesn't call
        // OnClickClose again.
        UI.ReleaseOneShotAction();
        tapBlockObj.Transform.SetAsLastSibling();
        Play(AnimType.Close, () =>
        {
            SetButtons(true);
            etcRoot.SetActive(false);
            UI.BlockEnable(false);
            UI.Header.SetEnable(true);
            UI.Manager.CheckMainAllConnect(isShowConnect: false).Forget();
        });
    }

    void Play(AnimType type, Action onEnd)
        => sequencePlayer.Play(new TweenAnimationPlayParameter { targetDataIndex = (int)type, onEnd = onEnd });
}
