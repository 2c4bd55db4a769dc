/*
 * Shows a balloon on a cell with the house where a Mewkin works, or with the sign of its journey
 * when it is out of the area.
 */
namespace Mewkin2;

/// <summary>Tells what keeps a Mewkin busy: a house, an expedition, or a voyage.</summary>
public sealed class UISelectCharaAssignBalloon : Component
{
    public SceneObject root = null!;
    public UIThumbnailBase icon = null!;
    public SceneObject facilityBalloon = null!;
    public SceneObject shippingBalloon = null!;
    public SceneObject expeditionBalloon = null!;

    public void Setup(string userCharaId)
    {
        var mewkin = ServiceLocator<ICharaManager>.Instance?.GetPlayerMewkinById(userCharaId);
        var (isAway, house) = (mewkin is { IsInArea: false }, mewkin?.Data.UserFacility);
        // Being away is enough by itself; at home it takes both work and a house. An unknown id
        // meets neither, so the whole balloon is hidden.
        root.SetActive(isAway || mewkin is { IsWorking: true } && house is not null);
        facilityBalloon.SetActive(!isAway);
        expeditionBalloon.SetActive(mewkin is { IsExpedition: true });
        shippingBalloon.SetActive(mewkin is { IsShipping: true });
        if (!isAway && house is not null)
            icon.SetIcon(house.Facility);
    }
}
