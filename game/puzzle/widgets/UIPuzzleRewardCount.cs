/*
 * Shows a count at a position with one of three canvases, chosen by the size of the count, and
 * plays a normal or a finishing sequence on it. The arrays run parallel: one level indexes canvas,
 * label, mask canvas and mask label. When the sequence ends, all canvases go off and the
 * remembered level and time are cleared.
 */
using Engine.UI;
using Mewkin2.Puzzle;
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>A running number in three sizes.</summary>
public sealed class UIPuzzleRewardCount : Component
{
    public enum AnimType
    {
        Normal = 0,
        Finish = 1,
    }

    public enum Type
    {
        Lv1 = 0,
        Lv2 = 1,
        Lv3 = 2,
    }

    // Each by level
    public Canvas[] rootCountCanvases = [];
    public Label[] countTexts = [];
    public Canvas[] rootCountMaskCanvases = [];
    public Label[] countMaskTexts = [];

    public SimpleTweenSequencePlayer sequencePlayer = null!;

    ThresholdTable lvIds = null!;
    int currentLvId;
    /// <summary>
    /// Time.time of the last play; it stays the same within a frame, so comparing it exactly is
    /// enough.
    /// </summary>
    double cacheTime;

    protected override void OnCreate()
    {
        lvIds = new ThresholdTable(
            (Data.PuzzleConfig.CreateItemBGEffectCountLv1, (int)Type.Lv1),
            (Data.PuzzleConfig.CreateItemBGEffectCountLv3, (int)Type.Lv2),
            (ThresholdTable.Beyond, (int)Type.Lv3));
        Show(rootCountCanvases, -1);
        Show(rootCountMaskCanvases, -1);
    }

    /// <summary>
    /// Turns on the canvas at this index and the others off; -1 matches no index and so hides them
    /// all.
    /// </summary>
    static void Show(Canvas[] canvases, int level)
    {
        foreach (var (index, canvas) in canvases.Index())
            canvas.Enabled = index == level;
    }

    public void Play(Vector2 position, int count, bool isFinish)
    {
        var level = lvIds.Find(count) ?? (int)Type.Lv1;
        // Written before the early return: 3 and then 5 in one frame at the same level play once,
        // but show 5.
        countTexts[level].Text = count.ToString();
        // Several in one frame are one number.
        if (level == currentLvId && Time.time == cacheTime && !isFinish)
            return;
        (currentLvId, cacheTime) = (level, Time.time);
        sequencePlayer.Stop();
        Show(rootCountCanvases, level);
        Transform.Position = new Vector3(position, 0);
        if (isFinish)
        {
            Show(rootCountMaskCanvases, level);
            countMaskTexts[level].Text = count.ToString();
        }
        sequencePlayer.Play(new TweenAnimationPlayParameter
        {
            targetDataIndex = (int)(isFinish ? AnimType.Finish : AnimType.Normal),
            onEnd = () =>
            {
                Show(rootCountCanvases, -1);
                Show(rootCountMaskCanvases, -1);
                (currentLvId, cacheTime) = (0, 0);
            },
        });
    }
}
