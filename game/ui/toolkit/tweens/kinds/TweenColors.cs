/*
 * Tweens the colour of a graphic, an image, an additive modifier or particles. The shared base
 * turns the curve's value into a blend of the data's two colours, and Animate writes it through
 * SetValue. The concrete maneuvers only look up their component in OnInit and say how its colour
 * is read and written.
 */
using Engine.Particles;
using Engine.UI;

namespace UI.TweenAnimation;

/// <summary>Blends from one colour to another; the curve says how far.</summary>
public abstract class TweenDataColorBase<TManeuver> : TweenDataActionBase<TManeuver>, ITweenColors where TManeuver : ITweenManeuver, new()
{
    [field: Saved] public Color FromColor { get; set; } = Color.White;
    [field: Saved] public Color ToColor { get; set; } = Color.White;
}

/// <summary>
/// Lets the maneuver base read both colours through its DATA constraint, without naming the
/// TManeuver that TweenDataColorBase asks for.
/// </summary>
public interface ITweenColors
{
    Color FromColor { get; }
    Color ToColor { get; }
}

public abstract class TweenColorManeuverBase<DATA> : TweenActionManeuverBase<DATA, Color> where DATA : TweenDataActionBase, ITweenColors
{
    /// <summary>
    /// The value is the share of ToColor: 0.25 lies a quarter of the way, and a curve that
    /// overshoots to 1.2 stops at ToColor.
    /// </summary>
    protected override Color GetStartValue(float value) => Color.Lerp(data.FromColor, data.ToColor, Math.Clamp(value, 0f, 1f));
    protected override void Animate(float value) => SetValue(GetStartValue(value));
}

/// <summary>Of a graphic.</summary>
public sealed class TweenDataColor : TweenDataColorBase<TweenColorManeuver>;

public sealed class TweenColorManeuver : TweenColorManeuverBase<TweenDataColor>
{
    Graphic? graphic;
    /// <summary>
    /// Adds nothing, unlike the other kinds: on a target without a graphic, reads give white and
    /// writes do nothing.
    /// </summary>
    protected override void OnInit() => graphic = target.Get<Graphic>();
    protected override Color GetValue() => graphic?.Color ?? Color.White;

    protected override void SetValue(Color value)
    {
        if (graphic is not null)
            graphic.Color = value;
    }
}

/// <summary>Of an image, also brighter than white.</summary>
public sealed class TweenDataHDRColor : TweenDataColorBase<TweenHDRColorManeuver>;

public sealed class TweenHDRColorManeuver : TweenColorManeuverBase<TweenDataHDRColor>
{
    Image image = null!;
    protected override void OnInit() => image = target.Owner.GetOrAdd<Image>();
    protected override Color GetValue() => image.Color;
    protected override void SetValue(Color value) => image.Color = value;
}

/// <summary>Added to whatever a graphic shows.</summary>
public sealed class TweenDataAddColor : TweenDataColorBase<TweenAddColorManeuver>;

public sealed class TweenAddColorManeuver : TweenColorManeuverBase<TweenDataAddColor>
{
    UIAddColor modifier = null!;
    /// <summary>
    /// The modifier is a component of its own, so the graphic's own colour is not overwritten.
    /// </summary>
    protected override void OnInit() => modifier = target.Owner.GetOrAdd<UIAddColor>();

    /// <summary>A reset takes the addition away.</summary>
    protected override Color GetValue() => Color.Black;

    protected override void SetValue(Color value) => modifier.AddColor = value;
}

/// <summary>Of particles, over and above their own colours.</summary>
public sealed class TweenDataParticleColor : TweenDataColorBase<TweenParticleColorManeuver>;

public sealed class TweenParticleColorManeuver : TweenColorManeuverBase<TweenDataParticleColor>
{
    ParticleSystem particles = null!;
    protected override void OnInit() => particles = target.Owner.GetOrAdd<ParticleSystem>();
    protected override Color GetValue() => particles.Tint;
    /// <summary>
    /// Replaces the whole tint, so tweens on the same particles overwrite one another.
    /// </summary>
    protected override void SetValue(Color value) => particles.Tint = value;
}
