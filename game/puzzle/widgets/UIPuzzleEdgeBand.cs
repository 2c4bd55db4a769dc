using Engine.UI;

namespace Mewkin2;

/// <summary>Bands beside the board, on screens that have a wide notch at the left.</summary>
public sealed class UIPuzzleEdgeBand : Component
{
    const int checkSafeAreaValue = 44;

    public Image bandLeft = null!;
    public Image bandRight = null!;

    bool isShowEnable;

    public void Init() => isShowEnable = SafeAreaUtility.GetSafeArea().Min.X >= checkSafeAreaValue;

    public void Show()
    {
        if (isShowEnable)
            Owner.SetActive(true);
    }
}
