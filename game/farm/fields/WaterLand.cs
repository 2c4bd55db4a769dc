namespace Mewkin2;

/// <summary>The water on a plot of a thirsty crop: it rises for the seeds, and is drunk up when the plants are big.</summary>
public sealed class WaterLand(SceneObject land)
{
    /// <summary>The crop that wants it.</summary>
    public const int LandWaterCreationId = 2;

    const float LandPreparePosY = -0.2f, LandAppearTime = 1f;

    /// <summary>As many stages of its life a plant stands in water.</summary>
    const int WetStages = 2;

    Tween? landTween;
    bool isLandVisible;

    /// <param name="templateId">What grows.</param>
    /// <param name="stage">How far it is, from 0.</param>
    /// <param name="isSudden">Nobody has seen it come so far.</param>
    public void OnGrowthStep(int templateId, int stage, bool isSudden)
    {
        var isWet = templateId == LandWaterCreationId && stage < WetStages;
        if (isSudden)
            SetLandVisible(isWet);
        else if (isWet && !isLandVisible)
            PlayLandAppearTween();
        else if (!isWet && isLandVisible)
            PlayLandDisappearTween();
    }

    public void SetLandVisible(bool isVisible)
    {
        landTween?.Kill();
        isLandVisible = isVisible;
        land.SetActiveCheck(isVisible);
        land.Transform.LocalPosition = new Vector3(0, isVisible ? 0f : LandPreparePosY, 0);
    }

    void PlayLandAppearTween() => Move(isRising: true, 0f, Ease.InQuad);
    void PlayLandDisappearTween() => Move(isRising: false, LandPreparePosY, Ease.OutQuad);

    void Move(bool isRising, float to, Ease ease)
    {
        landTween?.Kill();
        isLandVisible = isRising;
        land.SetActiveCheck(true);
        landTween = Tweens
            .FromTo(land.Transform.LocalPosition.Y, to, LandAppearTime, height => land.Transform.LocalPosition = new Vector3(0, height, 0))
            .Ease(ease).EndWith(land.Transform).OnComplete(() => land.SetActiveCheck(isLandVisible));
    }
}
