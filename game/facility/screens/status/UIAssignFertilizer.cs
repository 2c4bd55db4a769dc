/*
 * Shows an amount in a colour that tells whether there is any, and moves from parent to parent
 * while holding on to its size in the world. SetParent and ReleaseParent call Initialize first, so
 * the home parent and scales are recorded before the first move changes them. KeepScale corrects
 * the size right after a change of parent and again in each late update, as parents may be scaled
 * meanwhile.
 */
using Engine.UI;

namespace Mewkin2;

/// <summary>A badge that counts something, and keeps its size wherever it is taken.</summary>
public sealed class UIAssignFertilizer : Component
{
    const float MoveDuration = 0.3f, TextEmphasisDuration = 0.25f, TextEmphasisWait = 0.1f, TextEmphasisScale = 1.4f;

    /// <summary>Scales that differ by less look the same.</summary>
    const float SameScale = 1e-10f;

    public static readonly string AmountColor_Enough = ToCode(ColorConst.text01), AmountColor_NotEnough = ToCode(ColorConst.text04);

    public Label amountText = null!;

    Transform? defaultParent;
    Vector3 defaultLocalScale, defaultLossyScale;
    bool isInitializeComplete;
    Tween? moveTween, textEmphasisSequence;

    /// <summary>
    /// Starts at -1 so that a first amount of 0 counts as a change and is drawn.
    /// </summary>
    [field: NotSaved] public int DisplayAmount { get; private set; } = -1;

    /// <summary>
    /// Fractions are cut off, not rounded: 0.5 becomes 127, written 7F. Alpha is left out.
    /// </summary>
    static string ToCode(Color color) => $"#{(int)(color.R * 255f):X2}{(int)(color.G * 255f):X2}{(int)(color.B * 255f):X2}";

    /// <summary>Remembers where it belongs.</summary>
    public void Initialize()
    {
        // A later call would take a temporary parent for the home.
        if (isInitializeComplete)
            return;
        (defaultParent, defaultLocalScale, defaultLossyScale) = (Transform.Parent, Transform.LocalScale, Transform.LossyScale);
        isInitializeComplete = true;
    }

    public void UpdateAmount(int amount, bool animate)
    {
        if (amount == DisplayAmount)
            return;
        DisplayAmount = amount;
        // Finishing the running emphasis, not just stopping it, keeps the text from staying
        // enlarged when the new amount isn't animated.
        textEmphasisSequence?.Kill(complete: true);
        amountText.Text = $"<color={(amount < 1 ? AmountColor_NotEnough : AmountColor_Enough)}>{amount}</color>";
        if (animate)
            textEmphasisSequence = new TweenSequence()
                .Append(amountText.Transform.ScaleTo(TextEmphasisScale, TextEmphasisDuration))
                .Interval(TextEmphasisWait)
                .Append(amountText.Transform.ScaleTo(1f, TextEmphasisDuration))
                .Join(amountText.Transform.LocalTurnTo(Quaternion.Identity, TextEmphasisDuration))
                .Ease(Ease.OutCubic).EndWith(this);
    }

    public void SetParent(Transform? parent, Vector3 targetLocalPosition)
    {
        Initialize();
        moveTween?.Kill();
        Transform.SetParent(parent);
        KeepScale();
        moveTween = Transform.LocalMoveTo(targetLocalPosition, MoveDuration);
    }

    public void ReleaseParent()
    {
        Initialize();
        SetParent(defaultParent.OrNull(), Vector3.Zero);
    }

    protected override void OnLateUpdate() => KeepScale();

    void KeepScale()
    {
        if (!isInitializeComplete || Vector3.DistanceSquared(Transform.LossyScale, defaultLossyScale) < SameScale)
            return;
        // Example: a default scale of 1 under a parent scaled to 2 becomes 0.5; without a parent
        // the divisor is 1.
        var parent = Transform.Parent?.LocalScale ?? Vector3.One;
        Transform.LocalScale = new Vector3(
            Divide(defaultLocalScale.X, parent.X),
            Divide(defaultLocalScale.Y, parent.Y),
            Divide(defaultLocalScale.Z, parent.Z));
    }

    /// <summary>
    /// A parent shrunk to nothing gives 0 here, where a plain division would give infinity.
    /// </summary>
    static float Divide(float size, float by) => by == 0f ? 0f : size / by;
}
