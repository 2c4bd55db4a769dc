namespace Server;

/// <summary>Who lives in the barn. Each animal has the place of its number there, so they move in one after the other.</summary>
public sealed class Barn(Player player)
{
    GameTables Tables => player.Tables;

    IEnumerable<FacilityAnimal> OwnIn(int facilityId) => Tables.AnimalsOf(facilityId).Where(animal => Has(animal.FacilityAnimalId));

    public bool Has(int animalId) => player.Animals.Find(animalId) is not null;

    public int CountIn(int facilityId) => OwnIn(facilityId).Count();

    /// <summary>Some things are made by one animal only.</summary>
    public bool CanMake(RecipeRow recipe)
        => Tables.Facility(recipe.FacilityId).FacilityType != (int)FacilityType.AnimalFarm
            || recipe.GetAttributeByInt() <= CountIn(recipe.FacilityId);

    /// <summary>The first ones come along with a new barn.</summary>
    public void Open(Facility barn)
    {
        foreach (var animal in Tables.AnimalsOf(barn.FacilityId).Take(barn.CreationCount))
            Welcome(animal.FacilityAnimalId);
    }

    /// <summary>Whoever had a barn before animals were sold one by one has them all.</summary>
    public void KeepAll()
    {
        foreach (var barn in Tables.Fixed.Facilities!.Where(kind => kind.FacilityType == (int)FacilityType.AnimalFarm
            && player.Possessions.Find(kind.FacilityId) is not null && CountIn(kind.FacilityId) == 0))
            foreach (var animal in Tables.AnimalsOf(barn.FacilityId))
                Welcome(animal.FacilityAnimalId);
    }

    public void Welcome(int animalId)
    {
        if (Has(animalId))
            return;
        player.Animals.Add(new UserFacilityAnimal { FacilityAnimalId = animalId, Amount = 1 });
        var home = Tables.Animal(animalId).FacilityId;
        foreach (var barn in player.Facilities.Where(barn => barn.FacilityId == home))
            barn.CreationCount = CountIn(home);
    }

    /// <summary>Why nobody can bring this animal home today.</summary>
    public ShopItemDisabled? ReasonAgainst(int animalId)
    {
        var animal = Tables.Animal(animalId);
        if (player.Facilities.All(barn => barn.FacilityId != animal.FacilityId))
            return new ShopItemDisabled
            {
                ShopItemDisabledType = (int)ShopItemDisabledType.StorageAnimalLimit,
                DisabledMessage = $"さきに 「{Tables.Facility(animal.FacilityId).Name}」を たてましょう。",
            };
        return Tables.AnimalsOf(animal.FacilityId).FirstOrDefault(other => !Has(other.FacilityAnimalId)) is { } next && next != animal
            ? new ShopItemDisabled
            {
                ShopItemDisabledType = (int)ShopItemDisabledType.AnimalLimit,
                DisabledMessage = $"「{next.Name}」が さきに 来たいそうです。",
            }
            : null;
    }
}
