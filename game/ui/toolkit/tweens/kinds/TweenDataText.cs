using Engine.UI;

namespace UI.TweenAnimation;

/// <summary>Lets a text appear character by character; the curve says how much of it shows.</summary>
public sealed class TweenDataText : TweenDataActionBase<TweenDataTextManeuver>;

public sealed class TweenDataTextManeuver : TweenActionManeuverBase<TweenDataText, int>
{
    Label? label;
    int first;

    /// <summary>Of the text that the label has now; it may have another one in each play.</summary>
    int Length => label?.Text.Length ?? 0;

    protected override void OnInit() => label = target.Get<Label>();
    protected override int GetValue() => Length;

    protected override void SetValue(int value)
    {
        if (label is not null)
            label.ShownCharacters = value >= Length ? -1 : Math.Max(0, value);
    }

    protected override int GetStartValue(float value) => first = (int)(Math.Clamp(value, 0f, 1f) * Length);

    /// <summary>The value is the part of the way from the first characters to the whole text.</summary>
    protected override void Animate(float value) => SetValue(first + (int)MathF.Round((Length - first) * value));

    protected override Tween? CreateTween(float duration) => base.CreateTween(duration)?.OnComplete(() => SetValue(Length));
}
