using Mewkin2.Net;

namespace Mewkin2;

/// <summary>
/// One step of a great work: it shows how far it has risen, and there a builder goes
/// on. When that is done, the next step stands in its place.
/// </summary>
public sealed class GreatWorkStep : FixedAreaFacilityPlaningBase, IFixedAreaFacilityTarget
{
    const float LookDuration = 1.5f;

    /// <summary>The place whose repair has brought the work this far; 0 where it begins.</summary>
    public int earlierFacilityId;

    /// <summary>From where the player sees how far it has risen.</summary>
    public float viewDistance;

    /// <summary>Where this island goes on, now or from some level on; none when all of it stands.</summary>
    public static GreatWorkStep? Next => ServerDataManager.I.FixedAreaFacility.GetAll()
        .Select(static place => FacilityManager.GetInstance()?.GetFixedAreaFacilityPlanning(place.FixedAreaFacilityId))
        .OfType<GreatWorkStep>().FirstOrDefault(static step => step is { IsReached: true, IsRepaired: false });

    public override FacilityType Type => FacilityType.Facility;

    UserFixedAreaFacility? IFixedAreaFacilityTarget.UserAreaFixedFacility
        => ServerDataManager.I.UserFixedAreaFacility.GetByFixedAreaFacilityId(earlierFacilityId);
    FixedAreaFacility? IFixedAreaFacilityTarget.FixedAreaFacilityData => ServerDataManager.I.FixedAreaFacility.Get(earlierFacilityId);
    Transform? IFixedAreaFacilityTarget.LevelUpWorkerPosition => null;
    bool IFixedAreaFacilityTarget.CanTransition => false;

    bool IsReached => earlierFacilityId == 0 || this is IFixedAreaFacilityTarget { UserAreaFixedFacility.IsRepaired: true };

    protected override void OnBuild()
    {
        base.OnBuild();
        if (earlierFacilityId != 0)
            FacilityManager.GetInstance()?.AddFixedAreaFacilityTarget(this);
    }

    protected override void OnSetUpRendering()
    {
        base.OnSetUpRendering();
        Owner.SetActive(IsReached);
    }

    void IFixedAreaFacilityTarget.OnRepair()
    {
        StandUp();
        Look();
    }

    void Look() => FirstLook.At(this, earlierFacilityId, viewDistance, LookDuration).Forget();

    bool IFixedAreaFacilityTarget.ShowMissedRepair()
    {
        if (!FirstLook.IsOwed(earlierFacilityId))
            return false;
        Look();
        return true;
    }

    void IFixedAreaFacilityTarget.OpenFacilityTarget(bool isPlaySE) => TapFacility(isPlaySE);

    protected override void OnRelease()
    {
        FacilityManager.GetInstance()?.RemoveFixedAreaFacilityTarget(this);
        base.OnRelease();
    }
}
