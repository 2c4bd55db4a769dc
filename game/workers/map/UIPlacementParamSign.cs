using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>What a house asks of its workers, in pictures: each ability once.</summary>
public sealed class UIPlacementParamSign : Component
{
    public UITransitionBase transition = null!;

    /// <summary>No more than these are shown.</summary>
    public Image[] paramIcons = [];

    public void Show(Facility.SlotInfo[] slots)
    {
        if (!transition.CanShow)
            return;
        SetupParam(slots);
        transition.Show();
    }

    /// <param name="onComplete">Not called when it is hidden already.</param>
    public void Hide(Action? onComplete = null)
    {
        if (!transition.CanHide)
            return;
        transition.Hide(() =>
        {
            foreach (var icon in paramIcons)
                icon.Owner.SetActive(false);
            onComplete?.Invoke();
        });
    }

    void SetupParam(Facility.SlotInfo[] slots)
    {
        foreach (var (icon, ability) in paramIcons.Zip(slots.Select(static slot => slot.ParamType).Distinct()))
        {
            icon.Owner.SetActive(true);
            ServerDataManager.I.CharaParam.Get((int)ability).LoadIconOrNone(cache: true)
                .HandTo(picture => icon.DrawSprite(picture, picture is not null));
        }
    }
}
