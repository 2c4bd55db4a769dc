using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>In the mayor's list, once his wish has come true: what the island builds for weeks, and what the next step takes.</summary>
public sealed class UIGreatWork : Component
{
    public ImageWithLoading picture = null!;
    public Label text = null!;
    public UIBuildTopInfo needs = null!;

    public void Show(GreatWorkStep step)
    {
        var place = step.FixedAreaFacilityData!;
        picture.LoadIcon(place.GetIconPath(0));
        text.Text = step.CheckLocked ? $"{place.Description}\n{place.LockText}" : place.Description;
        needs.Setup(static itemId => ServerDataManager.I.UserItem.Get(itemId)?.Amount ?? 0);
        needs.ReloadInfoContents(place, isDelivering: false);
    }
}
