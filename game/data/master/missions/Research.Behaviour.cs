using Engine.Rendering;

namespace Mewkin2.Net;

public partial class Research
{
    Sprite? CachedIcon { get; set; }

    public Item? GetItem() => ServerDataManager.I.Item.Get(ObjectId);

    public IFacility? GetFacility() => ServerDataManager.I.Facility.Get((TypeOfIFacility.Facility, ObjectId));

    public int[] GetStepCounts() => Array.ConvertAll(Steps ?? [], step => step.Count);

    /// <summary>Only items and facilities have one here.</summary>
    public async Task<Sprite?> LoadIconAsync(CancellationToken cancellation = default)
    {
        if (CachedIcon.IsAlive())
            return CachedIcon;
        IIconRecord? record = ObjectType switch
        {
            ItemCategory.Item => GetItem(),
            ItemCategory.Facility => GetFacility(),
            _ => null,
        };
        return CachedIcon = await record.LoadIconOrNone(cache: true, cancellation);
    }

    public void LoadIcon(Action<Sprite?>? callback) => LoadIconAsync().HandTo(callback);
}
