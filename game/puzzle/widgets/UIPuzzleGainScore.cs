/*
 * Shows a group's score or coins as text at a given position, plays the animation for its type and
 * hides itself when that ends.
 */
using Engine.UI;
using Mewkin2.Net;
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>Pops up with what a group was worth.</summary>
public sealed class UIPuzzleGainScore : UIPuzzlePopUp
{
    /// <summary>
    /// The numbers choose the animation in sequencePlayer, so their order must match its data.
    /// </summary>
    public enum Type
    {
        Normal = 0,
        Coin = 1,
        Combination = 2,
    }

    public RectTransform rootObj = null!;

    /// <summary>Holds the texts. Those for coins are named after their areas.</summary>
    public SceneObject scoreRoot = null!;

    public SceneObject coinIcon = null!;

    /// <summary>By <see cref="Type"/>.</summary>
    public SimpleTweenSequencePlayer sequencePlayer = null!;

    public void Show(int score, Vector2 position, Type type, Action? onComplete = null)
    {
        Owner.SetActive(true);
        sequencePlayer.Stop();
        coinIcon.SetActive(type == Type.Coin);
        var texts = scoreRoot.Transform.Children.Select(static child => child.Owner.Get<Label>()).OfType<Label>().ToArray();
        // Coins use the text whose object is named after the player's area id. If there is none,
        // and for the other types, the first text is taken, so scoreRoot needs at least one.
        var text = type == Type.Coin && Array.Find(texts, static text => text.Owner.Name == $"{PlayerArea.Id}") is { } own ? own : texts[0];
        foreach (var label in texts)
            label.Owner.SetActive(label == text);
        text.Text = type == Type.Coin ? Utility.FormatNumber(score) : score.ToString();
        PlaceAt(position);
        sequencePlayer.Play(new TweenAnimationPlayParameter
        {
            targetDataIndex = (int)type,
            onEnd = () =>
            {
                ReturnHome();
                Owner.SetActive(false);
                onComplete?.Invoke();
            },
        });
        // Text and active objects have just changed, so the layout is brought up to date at once.
        Layout.RebuildNow(rootObj);
    }
}
