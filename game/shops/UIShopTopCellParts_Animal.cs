using Mewkin2.Net;

namespace Mewkin2;

/// <summary>An animal for the barn stands on the shelf itself, and nibbles.</summary>
public sealed class UIShopTopCellParts_Animal : UIShopTopCellParts_Base
{
    const float Turn = 40f;

    public Transform animalPositionAnchor = null!;

    readonly Dictionary<int, SceneObject> animalCache = [];
    int animalId;

    public override void Setup(ShopItemPackage package, bool canBuy)
    {
        if (ServerDataManager.I.FacilityAnimal.Get(package.GetContentId()) is not { } animal)
            return;
        animalId = animal.FacilityAnimalId;
        ShowOne();
        if (!animalCache.ContainsKey(animalId))
            Load(animal).Forget();
    }

    void ShowOne()
    {
        foreach (var (id, model) in animalCache)
            model.SetActive(id == animalId);
    }

    async Task Load(FacilityAnimal animal)
    {
        var template = await ServiceLocator<IContentLoader>.Instance.LoadAsync<Template>(
            AnimalFarm.GetAnimalTemplatePath(animal.FacilitAnimalType?.AssetPrefixId ?? animal.FacilityAnimalId));
        if (!this.IsAlive() || animalCache.ContainsKey(animal.FacilityAnimalId))
            return;
        var model = animalCache[animal.FacilityAnimalId] = template.Instantiate(animalPositionAnchor);
        model.Transform.LocalEuler = new Vector3(0, Turn, 0);
        model.SetLayerRecursively(LayerDefine.GameUI3D);
        model.Get<AnimalBase>()?.StartWork();
        ShowOne();
    }
}
