using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Leads to the goods of a category, or back to the top of the shelf.</summary>
public sealed class UIShopTopTabButton : Component
{
    /// <summary>No category: what the way back to the top stands for.</summary>
    public const ShopItemCategory Top = 0;

    public ShopItemCategory shopItemCategory;
    public bool isReturnButton;

    /// <summary>Exactly one of them is seen.</summary>
    public Image activeBaseImage = null!, inactiveBaseImage = null!;

    /// <summary>Something of the category is new.</summary>
    public SceneObject noticeBadgeObj = null!;

    Action<ShopItemCategory>? onPush;

    public ShopItemCategory ShopItemCategory => isReturnButton ? Top : shopItemCategory;

    public void Setup(Action<ShopItemCategory> onPush)
    {
        this.onPush = onPush;
        SetActiveBaseImage(false);
    }

    public void SetSelected(bool isSelected)
    {
        if (!isReturnButton)
            SetActiveBaseImage(isSelected);
    }

    void SetActiveBaseImage(bool isActive)
    {
        activeBaseImage.Owner.SetActiveCheck(isActive);
        inactiveBaseImage.Owner.SetActiveCheck(!isActive);
    }

    public void SetEnableBadge(bool isEnable) => noticeBadgeObj.SetActiveCheck(isEnable);

    public void OnPushButton()
    {
        SoundEffects.Play(SE_ID.UI_TabSwitching);
        onPush?.Invoke(ShopItemCategory);
    }
}
