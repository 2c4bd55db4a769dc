namespace Mewkin2;

public sealed partial class GameUI
{
    /// <summary>Around what the player has taken up.</summary>
    [field: Saved]
    public UIEditButtons editButtons { get; set; } = null!;

    /// <summary>Where things fly that are put away.</summary>
    [field: Saved]
    public UIFacilityDecoStockDirection FacilityDecoStockDirection { get; set; } = null!;
}
