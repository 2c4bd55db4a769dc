using Engine.Rendering;
using Engine.UI;

namespace Mewkin2;

/// <summary>The icon of one thing that is put away. It flies in a bow, and what takes it in gives way a little.</summary>
public sealed class UIStockObjectIcon : Component
{
    /// <summary>How far from the straight way it flies, in units of the interface.</summary>
    const float StockMoveCurveOffset = 260f;

    /// <summary>Seconds from where the thing was to where it is kept.</summary>
    public float stockDuration = 0.55f;

    // How what takes it in gives way: how large it gets, and half the time of that.
    public float stockedAnimationScale = 1.3f, stockedAnimationDuration = 0.12f;

    public UIThumbnailBase icon = null!;

    /// <summary>Ends when it has arrived.</summary>
    public async Task StartStockDirection(Sprite sprite, UIFacilityDecoStockDirection.DirectionParam param)
    {
        var (start, target, targetIcon) = param;
        icon.SetIcon(sprite);
        Owner.SetActiveCheck(true);
        var trail = UIEffects.Play(EffectId.FacilityDecoStock, Transform.Parent!, start with { Z = 0 });
        trail?.Transform.SetAsFirstSibling();
        await Tweens.FromTo(0f, 1f, stockDuration, t =>
        {
            Place(start, target, t);
            trail.OrNull()?.Transform.Position = Transform.Position;
        }).Ease(Ease.InOutQuad).EndWith(this);
        trail.OrNull()?.Stop();
        if (!this.IsAlive())
            return;
        Owner.SetActiveCheck(false);
        SoundEffects.Play(SE_ID.UI_FacilityDecoEdit_Stock);
        if (targetIcon.IsAlive())
            new TweenSequence()
                .Append(targetIcon.ScaleTo(stockedAnimationScale, stockedAnimationDuration))
                .Append(targetIcon.ScaleTo(1f, stockedAnimationDuration))
                .EndWith(targetIcon).Forget();
    }

    void Place(Vector3 start, RectTransform target, float t)
    {
        if (!target.IsAlive())
            return;
        var aside = MathF.Sin(t * MathF.PI) * StockMoveCurveOffset * Transform.Parent!.LossyScale.X;
        Transform.Position = Vector3.Lerp(start with { Z = 0 }, target.Position, t) + new Vector3(aside * 0.4f, aside, 0);
        Transform.LocalScale = new Vector3(float.Lerp(1.15f, 0.5f, t));
    }
}
