/*
 * Lays a frame over the board and plays its animation until that ends or Hide is called. Show fits
 * the size anew, turns on the frame of the given type and remembers the type, so that the end of
 * the animation and Hide know which frame to turn off.
 */
using Mewkin2.Puzzle;
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>A frame around the board: tap here.</summary>
public sealed class UIPuzzleTapBoardEffect : Component
{
    public enum Type
    {
        Magnet = 0,
        Undo = 1,
        UndoConfirm = 2,
    }

    /// <summary>
    /// Added to the whole size, so the frame is 40 wider and 40 higher than the board.
    /// </summary>
    static readonly Vector2 OffsetSize = new(40, 40);
    /// <summary>
    /// Magnet and Undo have frames of their own but share animation 0.
    /// </summary>
    static readonly Dictionary<Type, int> AnimeIdDict = new() { [Type.Magnet] = 0, [Type.Undo] = 0, [Type.UndoConfirm] = 1 };

    /// <summary>By <see cref="Type"/>.</summary>
    public SceneObject[] frameObjects = [];

    public SimpleTweenSequencePlayer animationPlayer = null!;

    Type currentType;

    /// <summary>Boards differ in size.</summary>
    void Fit()
    {
        var board = UIManager.I.LayerRoot;
        (Owner.RectTransform.Size, Transform.LocalPosition) = (board.Size + OffsetSize, board.LocalPosition);
    }

    public void Show(Type type, Action? onComplete = null)
    {
        Fit();
        currentType = type;
        frameObjects[(int)type].SetActive(true);
        animationPlayer.Stop();
        animationPlayer.Play(new TweenAnimationPlayParameter
        {
            targetDataIndex = AnimeIdDict[type],
            onEnd = () =>
            {
                frameObjects[(int)currentType].SetActive(false);
                onComplete?.Invoke();
            },
        });
    }

    public void Hide()
    {
        frameObjects[(int)currentType].SetActive(false);
        animationPlayer.Stop();
    }
}
