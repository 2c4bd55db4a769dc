using System.Collections;

namespace Mewkin2;

// How it comes to rest where it was put up.
public abstract partial class FacilityControlBase
{
    public void PlayBuildAnimation(Action? onComplete) => StartRoutine(Bounce(onComplete));

    /// <summary>It squashes, stretches and comes to rest.</summary>
    IEnumerator Bounce(Action? onComplete)
    {
        var model = Model;
        yield return new TweenSequence()
            .Append(model.ScaleTo(DefaultScale * new Vector3(1.08f, 0.86f, 1.08f), 0.1f).Ease(Ease.OutQuad))
            .Append(model.ScaleTo(DefaultScale * new Vector3(0.95f, 1.1f, 0.95f), 0.12f).Ease(Ease.OutQuad))
            .Append(model.ScaleTo(DefaultScale, 0.35f).Ease(Ease.OutBack))
            .EndWith(this);
        onComplete?.Invoke();
    }
}
