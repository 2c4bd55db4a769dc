using Engine.Rendering;

namespace Mewkin2.Net;

public partial class FacilityAnimal : IIconRecord
{
    public Sprite? CachedIcon { get; private set; }

    public FacilityAnimalType? FacilitAnimalType => ServerDataManager.I.FacilityAnimalType.Get(Type);

    public string GetIconPath(int number) => Item.GetIconPath(number);

    /// <summary>The icon of the animal's kind, loaded every time; none when the kind is unknown.</summary>
    public async Task<Sprite?> LoadIconAsync(bool cache = true, CancellationToken cancellation = default) =>
        FacilitAnimalType is { } kind
            ? await RecordAssets.LoadIcon(null, GetIconPath(kind.AssetPrefixId), Item.GetDummyIconPath(), icon => CachedIcon = icon)
            : null;
}
