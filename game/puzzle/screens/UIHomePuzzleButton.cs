using Multilingual;
using System.Collections;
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
