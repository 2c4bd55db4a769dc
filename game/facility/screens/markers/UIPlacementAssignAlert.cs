using System.Collections;
using Engine.UI;

namespace Mewkin2;

/// <summary>Counts the places of a house where nobody works. A tap looks in.</summary>
public sealed class UIPlacementAssignAlert : UIObjectBalloonBase
{
    /// <param name="Facility">The house.</param>
    /// <param name="BoundY">How high above its ground the balloon floats.</param>
    public sealed record Param(FacilityControl Facility, float BoundY);

    public Label countText = null!;

    new Param? Given => base.Given as Param;
    protected override ObjectBase? Marked => Given?.Facility;
    protected override Vector3 Offset => new(0f, Given!.BoundY, 0f);

    protected override IEnumerator? OnOpen(object? param)
    {
        UpdateNeedAssignCountText();
        return null;
    }

    /// <summary>Somebody has come or gone.</summary>
    public void UpdateNeedAssignCountText() => countText.Text = $"{Given?.Facility.Data?.GetEmptySlotCount() ?? 0}";

    protected override bool CanVisibleImpl(ObjectBase marked)
        => IsInGameScene && IsIslandInView && Given!.Facility.Data?.FindCollectableCreation(null) is not { Count: > 0 };

    public void OnClickBalloonBotton()
    {
        if (Given?.Facility is { } facility && facility.IsAlive())
            facility.TapAction();
    }
}
