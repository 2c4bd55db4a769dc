/*
 * Closes a curtain in OnShow, reports through OnShowFinish that it is closed, and opens it in
 * OnHide. OnOpen comes first: it stores the parameters, sets pictures and ticket, and keeps the
 * curtain root off until OnShow. Both movements run through Move, which waits for the main curtain
 * only. Ornaments and tips are started separately, and param.Type decides which of them play.
 */
using System.Collections;
using Engine.Rendering;
using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>The curtain that closes before a puzzle begins or ends, and opens again afterwards.</summary>
public sealed class UILoadingAnimation : AppStackableUIBase<UILoadingAnimation.Param>
{
    public const string AssetPath = "UI/Loading/Loading";

    public enum AnimationType
    {
        Curtain = 0,
        Ornament01 = 1,
        Ornament02 = 2,
        Ornament03 = 3,
        Ornament04 = 4,
        Ornament05 = 5,
        Ornament06 = 6,
        TipsGold = 7,
        TipsGoldEnd = 8,
    }

    public enum CurtainState
    {
        Open = 0,
        Close = 1,
    }

    public enum Type
    {
        Start = 0,
        End = 1,
    }

    public sealed class Param : AppUIStackerDefaultParam
    {
        public PuzzlePass? PuzzlePass { get; set; }
        public Type Type { get; set; }

        /// <summary>The curtain is closed: what lies behind it may change.</summary>
        public Action? OnShowFinish { get; set; }

        /// <summary>Both halves of the curtain; none keeps the laid-out ones.</summary>
        public (Sprite? Left, Sprite? Right) Curtains { get; set; }
    }

    /// <summary>By <see cref="AnimationType"/>.</summary>
    public UITransitionTweenAnimation[] transAnimations = [];
    public SceneObject curtainRoot = null!;

    /// <summary>The left half and the right one.</summary>
    public Image[] curtainImages = [];
    public UIPuzzleTicket ticket = null!;

    Param param = new();

    /// <summary>
    /// Changes when a movement starts, not when it ends; before the first OnShow it is Open.
    /// </summary>
    public CurtainState CurrentCurtainState { get; private set; }

    /// <summary>Neither closes nor opens, and tells nobody.</summary>
    public bool IsDisableAnimation { get; set; }

    protected override void OnCreate() => IsPlayCancelSE = false;

    public override IEnumerator? OnOpen(Param? param)
    {
        // Without a parameter the one before stays in use, at first an empty one with Type.Start
        // and no pass.
        this.param = param ?? this.param;
        foreach (var (image, sprite) in curtainImages.Zip([this.param.Curtains.Left, this.param.Curtains.Right]))
            image.Sprite = sprite ?? image.Sprite;
        // The ticket gets a pass only if it is gold and a puzzle starts; otherwise it is set up
        // with null.
        ticket.Setup(this.param is { PuzzlePass.Rarity: PuzzlePassRarity.Gold, Type: Type.Start } ? this.param.PuzzlePass : null);
        curtainRoot.SetActive(false);
        return null;
    }

    public override IEnumerator? OnShow()
    {
        if (IsDisableAnimation)
            yield break;
        CurrentCurtainState = CurtainState.Close;
        curtainRoot.SetActive(true);
        yield return null;
        SoundEffects.Play(SE_ID.Puzzle_Curtain_Close);
        yield return Move(isShow: true);
        param.OnShowFinish?.Invoke();
    }

    public override IEnumerator? OnHide()
    {
        if (IsDisableAnimation)
            yield break;
        CurrentCurtainState = CurtainState.Open;
        yield return null;
        SoundEffects.Play(SE_ID.Puzzle_Curtain_Open);
        yield return Move(isShow: false);
        // Comes last, because the halves must stay visible while they open.
        curtainRoot.SetActive(false);
    }

    IEnumerator Move(bool isShow)
    {
        var isDone = false;
        // Gets no callback, so this ornament may still be moving when Move ends.
        Play(AnimationType.Ornament01, isShow, null);
        Play(AnimationType.Curtain, isShow, () => isDone = true);
        // isDone can be true already: without a curtain animation Play calls back at once, and the
        // loop ends without waiting a frame.
        while (!isDone)
            yield return null;
    }

    /// <summary>Always calls back, also when there is nothing to move.</summary>
    void Play(AnimationType type, bool isShow, Action? onComplete)
    {
        // Gives null when the array is too short. With three animations laid out, TipsGold (7)
        // finds none, and the last branch below calls back at once.
        var animation = transAnimations.ElementAtOrDefault((int)type);
        if (isShow && animation is { CanShow: true })
            animation.Show(() => onComplete?.Invoke());
        else if (!isShow && animation is { CanHide: true })
            animation.Hide(() => onComplete?.Invoke());
        else
            onComplete?.Invoke();
    }

    /// <summary>Only the curtain before a puzzle has ornaments.</summary>
    public void ShowOrnament(bool enable, Action? onComplete = null)
    {
        if (param.Type == Type.End)
        {
            onComplete?.Invoke();
            return;
        }
        // All six ornaments start together, but only the first carries the callback, so onComplete
        // runs once, when Ornament01 has ended or can't move, whatever the others do.
        for (var type = AnimationType.Ornament01; type <= AnimationType.Ornament06; type++)
            Play(type, enable, type == AnimationType.Ornament01 ? onComplete : null);
    }

    public void ShowTips(bool enable, Action? onComplete = null)
        => Play(param.Type == Type.Start ? AnimationType.TipsGold : AnimationType.TipsGoldEnd, enable, onComplete);

    /// <summary>The back key doesn't open the curtain.</summary>
    public override void OnEscape(Action? onComplete) => onComplete?.Invoke();
}
