/*
 * Keeps the number on the balloon equal to the house's empty slots, and shows the balloon only
 * while there are some. The base class asks for house, anchor and offset to place it, and
 * CanVisibleImpl adds this balloon's own conditions. OnUpdate compares the slots with shownCount,
 * so nobody has to report a change.
 */
using System.Collections;
using Engine.UI;

namespace Mewkin2;

/// <summary>Counts the places of a house where nobody works. A tap looks in.</summary>
public sealed class UIPlacementAssignAlert : UIObjectBalloonBase
{
    /// <param name="Facility">The house.</param>
    /// <param name="Place">Where the balloon floats.</param>
    /// <param name="BoundY">How high above that.</param>
    public sealed record Param(FacilityControl Facility, Transform Place, float BoundY);

    public Label countText = null!;
    int shownCount;

    new Param? Given => base.Given as Param;
    protected override ObjectBase? Marked => Given?.Facility;
    protected override Vector3 Anchor => Given!.Place.Position;
    protected override Vector3 Offset => new(0f, Given!.BoundY, 0f);

    /// <summary>
    /// Without a house or its data this is zero, which hides the balloon as well.
    /// </summary>
    int NeedAssignCount => Given?.Facility.Data?.GetEmptySlotCount() ?? 0;

    protected override IEnumerator? OnOpen(object? param)
    {
        UpdateNeedAssignCountText();
        return null;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        // The text is built anew only when the number differs; UpdateNeedAssignCountText stores
        // the new one in shownCount as it writes.
        if (shownCount != NeedAssignCount)
            UpdateNeedAssignCountText();
    }

    /// <summary>Somebody has come or gone.</summary>
    public void UpdateNeedAssignCountText() => countText.Text = $"{shownCount = NeedAssignCount}";

    protected override bool CanVisibleImpl(ObjectBase marked)
        => IsInGameScene && IsIslandInView && Manager.IsVisibleByUI && NeedAssignCount > 0 && !Given!.Facility.CheckCollectMadeItem
            && ServiceLocator<ITutorials>.Instance is not { IsTutorial: true };

    public void OnClickBalloonBotton()
    {
        // The house can be gone while Given still holds it.
        if (Given?.Facility is { } facility && facility.IsAlive())
            facility.TapAction();
    }
}
