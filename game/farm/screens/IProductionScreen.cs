namespace Mewkin2;

/// <summary>A screen with a tray beside the facility, which the camera leaves room for.</summary>
public interface IProductionScreen
{
    /// <summary>The tray is there.</summary>
    bool IsExistUsePalletData { get; }

    /// <summary>From the facility to the middle of the view, to the right and up.</summary>
    Vector2 BaseOffset { get; }

    bool IsOpenAlertDialog { get; }
    void OnDragBeginPalletItem(Net.Recipe recipe);
    void OnReleasePalletItem();
    void OnCollisionCellAndPallet(FacilityProductionCellBase.ProductionRequestParam request);
}
