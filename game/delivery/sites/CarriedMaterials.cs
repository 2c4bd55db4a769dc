using Engine.Rendering;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>What was thrown to a builder lies here in a heap. When it is full, new things take the place of the first.</summary>
public sealed class CarriedMaterials : Component
{
    static readonly Vector3 Squeezed = new(1.12f, 0.85f, 1.12f), Jolted = new(1.25f, 0.7f, 1.25f);

    public SpriteRenderer[] carryIconRenderers = [];

    int currentIndex;
    Tween? bounce;

    protected override void OnCreate() => ResetCarry();

    /// <summary>Empty, and out of sight until the player comes to throw things.</summary>
    public void InitCarry()
    {
        ResetCarry();
        Owner.SetActive(false);
    }

    /// <param name="itemId">Its picture joins the heap as soon as it is there.</param>
    /// <param name="isMax">It lands with a bump.</param>
    public void AddCarryObj(int itemId, bool isMax)
    {
        ServerDataManager.I.Item.Get(itemId).LoadIconOrNone(cache: true).HandTo(Put);
        bounce?.Kill();
        Transform.LocalScale = isMax ? Jolted : Squeezed;
        bounce = Transform.ScaleTo(1f, 0.35f).Ease(Ease.OutBack);
    }

    void Put(Sprite? icon)
    {
        if (IsGone || icon is null || carryIconRenderers is [])
            return;
        carryIconRenderers[currentIndex].Sprite = icon;
        carryIconRenderers[currentIndex].Owner.SetActive(true);
        currentIndex = (currentIndex + 1) % carryIconRenderers.Length;
    }

    public void ResetCarry()
    {
        currentIndex = 0;
        foreach (var icon in carryIconRenderers)
            icon.Owner.SetActive(false);
    }
}
