namespace Mewkin2;

/// <summary>How every button of the game gives way.</summary>
public partial class CommonUI
{
    [field: Saved]
    public Vector3 ButtonTapDownScale { get; set; } = new(0.9f, 0.9f, 1f);

    [field: Saved]
    public float ButtonTapDownTime { get; set; } = 0.2f;

    [field: Saved]
    public Curve? ButtonTapDownAnimationCurve { get; set; }

    [field: Saved]
    public Vector3 ButtonTapUpScale { get; set; } = Vector3.One;

    [field: Saved]
    public float ButtonTapUpTime { get; set; } = 0.1f;

    [field: Saved]
    public Curve? ButtonTapUpAnimationCurve { get; set; }
}
