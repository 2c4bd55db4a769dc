/*
 * Lets a sequence animate a part of whatever screen is on top of one of two UI stacks. FindStacker
 * picks the stack, its Peek gives the screen, and the screen turns the key into an animator. A
 * screen takes part by implementing IUIObjectAnimationTrack.
 */
using Engine.Animation;
using Vorneth.CanvasUIExtension;
using Vorneth.Sequences;
using Vorneth.VisualScripting;

namespace Mewkin2.Sequences.Playable;

public enum StackerType
{
    GameUIStacker = 0,
    CommonUI = 1,
}

/// <summary>A screen with parts that sequences move.</summary>
public interface IUIObjectAnimationTrack
{
    Animator? GetUIObjectAnimator(string key);
}

[Name("クリップ再生")]
public sealed class UIObjectAnimationClip : PlayableAnimationClipBase;

/// <summary>A part of the topmost screen.</summary>
[Name("UI紐付け/AnimationTrack"), ParentBehaviour(typeof(CharaSequence))]
[ChildBehaviour(typeof(UIObjectAnimationClip)), ChildBehaviour(typeof(PlayableAnimatorBlendClip))]
public sealed class UIObjectAnimationTrack : PropAnimationTrack
{
    [Saved] StackerType stackerType;
    [Saved] string key = "";

    public StackerType StackerType { get => stackerType; set => stackerType = value; }
    public string Key { get => key; set => key = value; }

    /// <summary>
    /// The screen on top at the moment of the lookup counts. One without the interface fails the
    /// cast and gives null.
    /// </summary>
    protected override Animator? FindAnimator(Blackboard blackboard)
        => (FindStacker()?.Peek as IUIObjectAnimationTrack)?.GetUIObjectAnimator(key);

    /// <summary>
    /// IsValid is asked before the instance is touched. A UI that isn't there falls through to
    /// null, just like an unknown value.
    /// </summary>
    UIStacker? FindStacker() => stackerType switch
    {
        StackerType.GameUIStacker when GameUI.IsValid => GameUI.I.Stacker,
        StackerType.CommonUI when CommonUI.IsValid => CommonUI.I.Stacker,
        _ => null,
    };
}
