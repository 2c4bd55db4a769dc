using Mewkin2.Net;

namespace Mewkin2;

public class CharaData : ServerDataModel<Chara, int>;

public class ConversationData : ServerDataModel<Conversation, int>;

public class ConversationPeriodData : ServerDataModel<ConversationPeriod, int>;

public class FacilityAnimalTypeData : ServerDataModel<FacilityAnimalType, int>;

public class ParkData : ServerDataModel<Park, int>;

public class StoreItemData : ServerDataModel<StoreItem, int>;

public class TutorialData : ServerDataModel<Tutorial, int>;

public class AreaData : ServerDataModel<Area, int>
{
    /// <summary>There is one world: every area belongs to it.</summary>
    public Area[] GetAreaByWorld(int world) => GetAll();
}

public class DecoData : ServerDataModel<Deco, int>
{
    public Deco GetByAssetPrefixId(int assetPrefixId) => Require(deco => deco.AssetPrefixId == assetPrefixId);
}

public class ItemData : ServerDataModel<Item, int>
{
    public Item GetByAssetPrefixId(int assetPrefixId) => Require(item => item.AssetPrefixId == assetPrefixId);
}

public class FacilityAnimalData : ServerDataModel<FacilityAnimal, int>
{
    public FacilityAnimal? GetByFacilityId(int facilityId) => Find(animal => animal.FacilityId == facilityId);
}

public class PuzzlePassData : ServerDataModel<PuzzlePass, int>
{
    public PuzzlePass? GetByMainPieceId(int pieceId) => Find(pass => pass.MainPuzzlePieceId == pieceId);
}

public class ResearchData : ServerDataModel<Research, int>
{
    public Research? GetById(int researchId) => Get(researchId);
}

public class ReduceTimeCostData : ServerDataModel<ReduceTimeCost, int>
{
    /// <summary>What ending a timer now costs, by the whole seconds it still has to run; where rows overlap the first one counts.</summary>
    public int GetCost(int remainTime) => remainTime <= 0
        ? 0
        : Find(row => row.RangeFrom <= remainTime && remainTime <= row.RangeTo)?.Cost ?? 0;
}
