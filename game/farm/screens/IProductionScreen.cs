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

    /// <param name="isUsed">It was not only touched because there is none of it.</param>
    void OnReleasePalletItem(bool isUsed);

    void OnCollisionCellAndPallet(FacilityProductionCellBase.ProductionRequestParam request);
}
