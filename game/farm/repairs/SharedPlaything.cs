using System.Collections;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>A broken place of the island where everybody plays, once it is mended. It belongs to nobody, and stays where it is.</summary>
public sealed class SharedPlaything : DecoControl, IFixedAreaFacilityTarget, IAreaPart
{
    const float FirstVisit = 5f;

    public int fixedAreaFacilityId = 1;

    /// <summary>From where the player watches the first guests.</summary>
    public float viewDistance = 17f;

    public UserFixedAreaFacility? UserAreaFixedFacility
        => ServerDataManager.I.UserFixedAreaFacility.GetByFixedAreaFacilityId(fixedAreaFacilityId);
    public FixedAreaFacility? FixedAreaFacilityData => ServerDataManager.I.FixedAreaFacility.Get(fixedAreaFacilityId);
    public Transform? LevelUpWorkerPosition => null;

    /// <summary>There is nothing to open: one looks at it.</summary>
    public bool CanTransition => false;

    public override bool IsPassThrough => true;
    public override bool CanStorage => false;
    public override bool CanPutFloor => false;
    protected override bool IsEditable => false;
    protected override bool IsUseMewkinWaitPoints => false;

    // It lies beside the parks, where there are no cells.
    protected override void OnOpenPath() { }
    protected override void OnClosePath() { }

    void IAreaPart.OnPrepareArea(AreaControl area) => FacilityManager.GetInstance()?.AddFixedAreaFacilityTarget(this);

    /// <summary>Until it is mended nobody sees it.</summary>
    IEnumerator? IAreaPart.Preload()
    {
        Owner.SetActive(UserAreaFixedFacility is { IsRepaired: true });
        return null;
    }

    public void OnRepair()
    {
        Owner.SetActive(true);
        if (FixedAreaFacilityData is { IsMayorsDream: true } dream)
            FieldManager.I.SetClearAreaID(dream.AreaId);
        ServiceLocator<IGameHud>.Instance?.UpdateArea();
        FirstLook.At(this, fixedAreaFacilityId, viewDistance, FirstVisit, InviteAll).Forget();
    }

    public bool ShowMissedRepair()
    {
        if (!FirstLook.IsOwed(fixedAreaFacilityId))
            return false;
        OnRepair();
        return true;
    }

    /// <summary>They have waited long enough.</summary>
    void InviteAll()
    {
        for (var i = 0; i < Playable?.MaxCapacity; i++)
            Playable.OnTap();
    }

    public void OnTapChara() => Playable?.OnTap();
    public void OpenFacilityTarget(bool isPlaySE) => Playable?.OnTap();

    protected override void OnRelease()
    {
        FacilityManager.GetInstance()?.RemoveFixedAreaFacilityTarget(this);
        base.OnRelease();
    }
}
