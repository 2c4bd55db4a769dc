using System.Collections;
using Engine.UI;
using Multilingual;
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>Leads to the puzzle, catches tickets that fly there, and tells when a game waits.</summary>
public sealed class UIHomePuzzleButton : Component
{
    public SimpleTweenSequencePlayer tweenPlayer = null!;
    public int inTweenIndex;
    public int outTweenIndex = 1;
    public int catchTweenIndex = 2;
    public SceneObject pauseObj = null!;

    int playingIndex;

    public void PlayInOutTween(bool isIn) => tweenPlayer.Play(playingIndex = isIn ? inTweenIndex : outTweenIndex);

    public void PlayCatchTween(Action? onComplete = null)
    {
        tweenPlayer.Stop();
        tweenPlayer.Play(new TweenAnimationPlayParameter { targetDataIndex = playingIndex = catchTweenIndex, onEnd = onComplete });
    }

    /// <summary>Lets a ticket fly in an arc.</summary>
    /// <param name="ticket">Flies from where it is.</param>
    /// <param name="goal">In the same measure as the ticket's place.</param>
    /// <param name="seconds">How long it flies. The curves are read by the seconds that have passed.</param>
    /// <param name="across">The part of the way across.</param>
    /// <param name="arc">What is added to the way up.</param>
    /// <param name="scale">The ticket's size.</param>
    /// <param name="token">Stops it where it is.</param>
    public static async Task ThrowTicket(
        RectTransform ticket, Vector2 goal, float seconds, Curve across, Curve arc, Curve scale, CancellationToken token)
    {
        var start = ticket.AnchoredPosition;
        for (var t = 0f; t < seconds; t += Time.deltaTime)
        {
            ticket.AnchoredPosition = new Vector2(
                start.X + across.Evaluate(t) * (goal.X - start.X),
                start.Y + Math.Clamp(t / seconds, 0f, 1f) * (goal.Y - start.Y) + arc.Evaluate(t));
            ticket.LocalScale = new Vector3(scale.Evaluate(t));
            await Wait.NextFrame(token);
        }
    }

    public void Skip() => tweenPlayer.Skip();

    public IEnumerator WaitForPlayingButtonTween(Action? onComplete)
    {
        var end = tweenPlayer.list.ElementAtOrDefault(playingIndex)?.GetTotalSec() ?? 0f;
        for (var elapsed = 0f; elapsed < end; elapsed += Time.deltaTime)
            yield return null;
        onComplete?.Invoke();
    }

    public void SetPuaseIcon()
    {
        var isWaiting = SaveData.HasData(PuzzleSaveData.Key);
        pauseObj.SetActive(isWaiting);
        // The question whether to go on needs its words.
        if (isWaiting)
            TextHolder.I.LoadAwaitable([Category.PuzzleUI], static _ => { }).Forget();
    }
}
