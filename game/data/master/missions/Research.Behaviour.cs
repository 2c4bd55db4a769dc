/*
 * Looks up what an entry of the collection book is about, loads its icon and decides how its steps
 * are shown. ObjectId is read as an item's or a facility's id depending on the method called, so
 * the caller has to know which one fits the entry.
 */
using Engine.Rendering;

namespace Mewkin2.Net;

public partial class Research
{
    Sprite? CachedIcon { get; set; }

    public Item? GetItem() => ServerDataManager.I.Item.Get(ObjectId);

    public IFacility? GetFacility() => ServerDataManager.I.Facility.Get((TypeOfIFacility.Facility, ObjectId));

    public int[] GetStepCounts() => Array.ConvertAll(Steps ?? [], step => step.Count);

    /// <summary>
    /// Loads only while no icon is held; after a null result the next call tries again.
    /// </summary>
    public async Task<Sprite?> LoadIconAsync(CancellationToken cancellation = default)
        => CachedIcon = CachedIcon.OrNull() ?? await Grantable.LoadIconAsync(ObjectType, ObjectId, cancellation: cancellation);

    /// <summary>A treasure is about the one thing that it brings.</summary>
    public bool ShowsSteps => Category != ResearchCategory.Treasure;

    /// <summary>Houses are counted by their level.</summary>
    public string LabelOf(ResearchStep step) => Category == ResearchCategory.Facility ? $"Lv.{step.Count}" : $"{step.Count}";

    public void LoadIcon(Action<Sprite?>? callback) => LoadIconAsync().HandTo(callback);
}
