/*
 * Keeps one of its objects active and steps to the next by an endless tween. Init kills the tween
 * and picks the picture, PlayLoop makes a tween where none is kept, and UpdateObject is the step
 * it calls.
 */
namespace Mewkin2;

/// <summary>Shows its objects in turn, like the pictures of a flip-book.</summary>
public sealed class ObjectSwitchingAnimation : Component
{
    public bool IsAwakeStart = true;
    public SceneObject[] objects = [];
    public float interval = 0.5f;

    int currentIndex;
    Tween? loopTween;

    public bool IsAnimation => loopTween is { IsPlaying: true };

    public float Interval
    {
        get => interval;
        // The delay is fixed when the tween is made, so a new interval needs a new tween. It goes
        // on from the current picture, and starts the loop even if none ran.
        set
        {
            interval = Math.Max(value, 0);
            PlayLoop(isRestart: true, currentIndex);
        }
    }

    protected override void OnCreate()
    {
        Init(0);
        if (IsAwakeStart)
            PlayLoop();
    }

    public void Init(int index)
    {
        loopTween?.Kill();
        loopTween = null;
        if (objects.Length == 0)
            return;
        // Negative numbers become 0 and large ones wrap: with 3 objects, 4 shows number 1.
        currentIndex = Math.Max(index, 0) % objects.Length;
        for (var i = 0; i < objects.Length; i++)
            objects[i].SetActive(i == currentIndex);
    }

    public void PlayLoop(bool isRestart = false, int restartIndex = -1)
    {
        if (objects.Length == 0)
            return;
        // Init clears the tween, so a new one is made below; without a restart, a kept tween
        // simply stays, paused or not.
        if (isRestart)
            Init(restartIndex);
        // At least a frame lies between two pictures.
        loopTween ??= Tweens.Call(Math.Max(interval, Constant.GameFramePerSecond), UpdateObject).Loops(Tween.Endless).EndWith(this);
    }

    public void SetPause(bool isPause)
    {
        if (loopTween is not null)
            loopTween.IsPaused = isPause;
    }

    public void UpdateObject()
    {
        objects[currentIndex].SetActive(false);
        currentIndex = (currentIndex + 1) % objects.Length;
        objects[currentIndex].SetActive(true);
    }
}
