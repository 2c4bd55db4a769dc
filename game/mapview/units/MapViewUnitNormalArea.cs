using Engine.UI;

namespace Mewkin2;

/// <summary>An island where things are made.</summary>
public sealed class MapViewUnitNormalArea : MapViewUnitBase
{
    public Image? expeditionIconProgress, expeditionIconComplete;

    /// <summary>Something is ready to be taken there.</summary>
    public Image? facilityCollectIcon;

    public override void UpdateContents(UpdateType type)
    {
        UpdateExpeditionIcon();
        UpdateFacilityCollectIcon();
    }

    /// <summary>Expeditions are told of on the island itself.</summary>
    public void UpdateExpeditionIcon()
    {
        expeditionIconProgress?.Owner.SetActive(false);
        expeditionIconComplete?.Owner.SetActive(false);
    }

    public void UpdateFacilityCollectIcon()
        => facilityCollectIcon?.Owner.SetActive(
            Array.Exists(ServerDataManager.I.UserFacility.GetFacilityByAreaId(areaId), static house => house.IsCollectable));
}
