namespace Mewkin2;

/// <summary>How every button of the game gives way.</summary>
public partial class CommonUI
{
    public Vector3 buttonTapDownScale = new(0.9f, 0.9f, 1f);
    public Vector3 ButtonTapDownScale => buttonTapDownScale;

    public float buttonTapDownTime = 0.2f;
    public float ButtonTapDownTime => buttonTapDownTime;

    public Curve? buttonTapDownAnimationCurve;
    public Curve? ButtonTapDownAnimationCurve => buttonTapDownAnimationCurve;

    public Vector3 buttonTapUpScale = Vector3.One;
    public Vector3 ButtonTapUpScale => buttonTapUpScale;

    public float buttonTapUpTime = 0.1f;
    public float ButtonTapUpTime => buttonTapUpTime;

    public Curve? buttonTapUpAnimationCurve;
    public Curve? ButtonTapUpAnimationCurve => buttonTapUpAnimationCurve;
}
