using Engine.Rendering;

namespace Mewkin2;

// The products of a house.
public sealed partial class UIItemInventory
{
    public sealed record CollectItem(Sprite? Icon, int Count);

    /// <summary>What a house made.</summary>
    public sealed class CollectParam
    {
        public required FacilityControl facility;

        /// <summary>The work has failed: there is nothing to carry.</summary>
        public bool isFailedItem;

        public required CollectItem item;

        /// <summary>Where it is taken from.</summary>
        public Vector3 worldPos;

        public Quaternion rotation = Quaternion.Identity;
    }

    /// <summary>The product flies home, and its experience with it.</summary>
    public void ShowCollectItem(CollectParam collected, Action? onArrive = null)
    {
        var group = GetOrCreateItemGroup(collected.facility);
        group.SetPosition(collected.worldPos, collected.rotation);
        if (collected.isFailedItem)
            onArrive?.Invoke();
        else
            group.ShowItem(collected.item.Icon, collected.item.Count, onArrive);
        group.SetVisible(IsGameTop);
        group.Collect().Forget();
    }

    /// <summary>Each house keeps its own.</summary>
    public UICollectItemGroup GetOrCreateItemGroup(FacilityControl facility)
    {
        var id = facility.Data!.UserFacilityId;
        if (!itemGroupDictionary.TryGetValue(id, out var group))
            itemGroupDictionary[id] = group = CreateItemGroup();
        group.Owner.SetActive(true);
        group.Setup(facility);
        return group;
    }

    UICollectItemGroup CreateItemGroup() => collectItemGroupTemplate.Owner.Copy(collectIconRoot).Get<UICollectItemGroup>()!;

    /// <summary>The server gives out what the house has finished.</summary>
    public void SendCollectApi(FacilityControl facility, Action? onComplete) => GetOrCreateItemGroup(facility).SendCollectApi(onComplete);

    /// <summary>Counts the experience when nothing flies any more.</summary>
    static ItemCollectControl? Houses => FacilityManager.GetInstance()?.ItemCollect;
}
