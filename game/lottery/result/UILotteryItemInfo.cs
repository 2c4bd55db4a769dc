using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>A balloon over a prize: what it is called and, of a decoration, how much room it takes.</summary>
public sealed class UILotteryItemInfo : Component
{
    public const string AssetPath = "UI/Lottery/Result/LotteryItemInfo";

    public UITransitionTweenAnimation transAnimation = null!;
    public UIObjectSizeInfo? objectSizeInfo;
    public Label nameText = null!;

    /// <summary>From the prize up to the balloon.</summary>
    public float offsetY = 120f;

    public void Show(Transform target, string name, int id, ItemCategory category)
    {
        Owner.SetActive(true);
        Transform.Position = target.Position + new Vector3(0f, offsetY * Transform.LossyScale.Y, 0f);
        nameText.Text = name;
        var deco = category == ItemCategory.Deco && id >= 0 ? ServerDataManager.I.Deco.Get(id) : null;
        objectSizeInfo?.Owner.SetActive(deco is not null);
        if (deco is not null)
            objectSizeInfo?.Setup(deco);
        if (transAnimation.CanShow)
            transAnimation.Show();
    }

    public void Hide()
    {
        if (transAnimation.CanHide)
            transAnimation.Hide();
    }
}
