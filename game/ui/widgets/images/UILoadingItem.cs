using Engine.Rendering;
using Engine.UI;

namespace Mewkin2;

/// <summary>Plays a few pictures round and round, to tell that something takes a moment.</summary>
public sealed class UILoadingItem : Component
{
    public float durationAnimation = 0.3f;
    public bool isAutoPlay = true;
    public Sprite[] loadingSprites = [];
    public Image loadingImg = null!;

    bool startAnimation;
    float animTime;
    int currentIndex;

    protected override void OnCreate() => (startAnimation, animTime) = (isAutoPlay, durationAnimation);

    public void StartAnimation() => startAnimation = true;
    public void StopAnimation() => startAnimation = false;

    protected override void OnUpdate()
    {
        if (!startAnimation || loadingSprites.Length == 0 || (animTime -= Clock.Delta) >= 0f)
            return;
        currentIndex = (currentIndex + 1) % loadingSprites.Length;
        animTime = durationAnimation;
        loadingImg.Sprite = loadingSprites[currentIndex];
    }
}
