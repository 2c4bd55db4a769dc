/*
 * Passes aiming requests straight to one LookAtFeature, which holds the whole state of the gaze;
 * nothing is kept here. Init creates that feature, and OnLateUpdate moves its virtual target on
 * each frame, so a request shows no progress from there while the model is hidden.
 */
namespace Mewkin2;

// Where it looks; see the feature for what these do.
public sealed partial class CharaModelControl
{
    /// <summary>
    /// Null until Init has found the spine and head joints that it turns, so the members below may
    /// only be used after Init.
    /// </summary>
    public LookAtFeature m_LookAtCompornent { get; private set; } = null!;

    public void AimStart(LookAtFeature.Data data, float duration, int order = 0) => m_LookAtCompornent.AimStart(data, duration, order);
    public void AimEnd(float duration, int? order = null) => m_LookAtCompornent.AimEnd(duration, order);
    public void ForceAimStart(LookAtFeature.Data data, float duration) => m_LookAtCompornent.ForceAimStart(data, duration);
    public void ForceAimEnd(float duration, int? order = null) => m_LookAtCompornent.ForceAimEnd(duration, order);
    public void ForceAllAimEnd(float duration) => m_LookAtCompornent.ForceAllAimEnd(duration);
    public void IgnoreAim(float duration) => m_LookAtCompornent.IgnoreAim(duration);
    public void ObeyAim(float duration) => m_LookAtCompornent.ObeyAim(duration);
    public Transform? GetCurrentAimTarget() => m_LookAtCompornent.GetCurrentAimTarget();
    public bool IsAiming => m_LookAtCompornent.IsAiming;
    public bool IsAimOverLimitRotation => m_LookAtCompornent.IsAimOverLimitRotation;

    public bool AimLerpOff
    {
        get => m_LookAtCompornent.AimLerpOff;
        set => m_LookAtCompornent.AimLerpOff = value;
    }
}
