using Engine.Rendering;

namespace Mewkin2;

/// <summary>The shopping bag of a customer. Pictures of what is in it look out at the player.</summary>
public sealed class StoreBagHoldObject : HoldObject
{
    public SceneObject itemRoot = null!;
    public SceneObject itemMultiRoot = null!;

    /// <summary>For a single kind of thing, which is larger.</summary>
    public SceneObject itemSingleRoot = null!;

    /// <summary>The bag's opening, wherever the bag swings.</summary>
    public Transform constraintTarget = null!;
    SpriteRenderer[] itemRenderers = [];
    SpriteRenderer itemSingleRenderer = null!;
    Billboard[] billboards = [];

    protected override void OnInit()
    {
        billboards = [.. itemMultiRoot.FindAll<Billboard>(inactive: true), .. itemSingleRoot.FindAll<Billboard>(inactive: true)];
        itemRenderers = [.. itemMultiRoot.FindAll<SpriteRenderer>(inactive: true)];
        itemSingleRenderer = itemSingleRoot.Find<SpriteRenderer>(inactive: true)!;
        AllHiddenSprite();
    }

    protected override void OnLateUpdate() => itemRoot.Transform.Position = constraintTarget.Position;

    public void AllHiddenSprite()
    {
        itemMultiRoot.SetActive(false);
        foreach (var renderer in itemRenderers)
            renderer.Owner.SetActive(false);
        itemSingleRenderer.Owner.SetActive(false);
    }

    public void ChangeBillboardTarget(Transform? target)
    {
        foreach (var billboard in billboards)
            billboard.ChangeTargetTransform(target);
    }

    /// <summary>What has no room any more is in the bag all the same.</summary>
    public void SetItemSprite(bool isSingle, int position, Sprite? picture)
    {
        itemMultiRoot.SetActive(!isSingle);
        itemSingleRoot.SetActive(isSingle);
        if (isSingle)
            Show(itemSingleRenderer, picture);
        else if (position < itemRenderers.Length)
            Show(itemRenderers[position], picture);
    }

    static void Show(SpriteRenderer renderer, Sprite? picture)
    {
        renderer.Owner.SetActive(true);
        renderer.Sprite = picture;
    }
}
