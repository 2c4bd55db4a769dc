using Mewkin2.Net;

namespace Mewkin2;

/// <summary>The tables of fixed records, the same for every player.</summary>
public partial class ServerDataManager
{
    public readonly ServerDataModel<Net.Token, int> Token = new();
    public readonly CharaData Chara = new();
    public readonly ServerDataModel<Net.CharaModel, int> CharaModel = new();
    public readonly ServerDataModel<Net.CharaSkin, int> CharaSkin = new();
    public readonly ItemData Item = new();
    public readonly StoreItemData StoreItem = new();
    public readonly ServerDataModel<Net.Recipe, int> Recipe = new();
    public readonly ServerDataModel<Net.RecipeAssignCount, int> RecipeAssignCount = new();
    public readonly FacilityData Facility = new();
    public readonly ServerDataModel<Net.FacilityPlan, int> FacilityPlan = new();
    public readonly ServerDataModel<Net.FacilityCharaModelSeries, int> FacilityCharaModelSeries = new();
    public readonly FacilityLevelData FacilityLevel = new();
    public readonly ReduceTimeCostData ReduceTimeCost = new();
    public readonly FacilityAnimalData FacilityAnimal = new();
    public readonly FacilityAnimalTypeData FacilityAnimalType = new();
    public readonly DecoData Deco = new();
    public readonly ServerDataModel<Net.ColorVariation, int> ColorVariation = new();
    public readonly ServerDataModel<Net.DecoTheme, int> DecoTheme = new();
    public readonly ParkData Park = new();
    public readonly AreaData Area = new();
    public readonly ServerDataModel<Net.AreaSkin, int> AreaSkin = new();
    public readonly ServerDataModel<Net.Store, int> Store = new();
    public readonly ServerDataModel<Net.CharaParamSetting, int> CharaParam = new();
    public readonly ServerDataModel<Net.CharaPersonality, int> CharaPersonality = new();
    public readonly ServerDataModel<Net.CharaPreference, int> CharaPreference = new();
    public readonly ServerDataModel<Net.CharaFavorite, int> CharaFavorite = new();
    public readonly ServerDataModel<Net.CharaLoathe, int> CharaLoathe = new();
    public readonly ServerDataModel<Net.CharaFlavor, int> CharaFlavor = new();
    public readonly ServerDataModel<Net.FreeTalk, string> FreeTalks = new();
    public readonly ConversationData Conversation = new();
    public readonly ConversationPeriodData ConversationPeriod = new();
    public readonly TutorialData Tutorial = new();
    public readonly ServerDataModel<Net.Npc, int> Npc = new();
    public readonly ServerDataModel<Net.Expedition, int> Expedition = new();
    public readonly ServerDataModel<Net.ExpeditionReward, int> ExpeditionReward = new();
    public readonly ServerDataModel<Net.ExpeditionGroup, int> ExpeditionGroup = new();
    public readonly ServerDataModel<Net.Shipping, int> Shipping = new();
    public readonly ServerDataModel<Net.ShippingDestination, int> ShippingDestination = new();
    public readonly ServerDataModel<Net.ShippingReward, int> ShippingReward = new();
    public readonly ShippingLevelData ShippingLevel = new();
    public readonly ServerDataModel<Net.DecoAreaPosition, int> DecoAreaPosition = new();
    public readonly ServerDataModel<Net.SpecialItem, int> SpecialItem = new();
    public readonly ServerDataModel<Net.LotteryTicket, int> LotteryTicket = new();
    public readonly ServerDataModel<Net.DecoRewardRate, int> DecoRewardRate = new();
    public readonly ServerDataModel<Net.FixedAreaFacility, int> FixedAreaFacility = new();
    public readonly LureData Lure = new();
    public readonly LureRewardData LureReward = new();
    public readonly ResearchData Research = new();
    public readonly ServerDataModel<Net.PuzzleSkill, int> PuzzleSkill = new();
    public readonly PuzzlePassData PuzzlePass = new();
    public readonly ServerDataModel<Net.PuzzlePiece, int> PuzzlePiece = new();
    public readonly ServerDataModel<Net.ProfileIcon, int> ProfileIcon = new();
    public readonly ServerDataModel<Net.SpawnObject, int> SpawnObject = new();
    public readonly ServerDataModel<Net.SubscriptionPass, int> SubscriptionPass = new();
    public readonly ServerDataModel<Net.SubscriptionPassLoginBonus, int> SubscriptionPassLoginBonus = new();
}
