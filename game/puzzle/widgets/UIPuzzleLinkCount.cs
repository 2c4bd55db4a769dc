/*
 * Shows the size of a linked group at a position and hides itself when its animation ends.
 */
using Engine.UI;
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>Says how many pieces hang together.</summary>
public sealed class UIPuzzleLinkCount : UIPuzzlePopUp
{
    public enum Type
    {
        Normal = 0,
        Combination = 1,
    }

    public RectTransform rootObj = null!;
    public Label linkCount = null!;
    public Label linkText = null!;
    public SimpleTweenSequencePlayer sequencePlayer = null!;

    public void Show(Vector3 position, int count, Action? onComplete = null)
    {
        Owner.SetActive(true);
        sequencePlayer.Stop();
        // The word beside the number appears only from two pieces on; a single one shows just the
        // 1.
        linkText.Owner.SetActive(count > 1);
        linkCount.Text = count.ToString();
        PlaceAt(new Vector2(position.X, position.Y));
        sequencePlayer.Play(new TweenAnimationPlayParameter
        {
            onEnd = () =>
            {
                // Goes home and hides before the callback, so a Show called from there stays
                // visible.
                ReturnHome();
                Hide();
                onComplete?.Invoke();
            },
        });
        Layout.RebuildNow(rootObj);
    }

    public void Hide() => Owner.SetActive(false);
}
