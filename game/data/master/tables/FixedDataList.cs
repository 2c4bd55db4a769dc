/*
 * Carries master tables in bulk, one array for each kind of record, and the hashes that tell their
 * versions. Code that reads a table must first check that it is there, as a load may leave it
 * null.
 */
namespace Mewkin2.Net;

/// <summary>Whole master tables. A load fills only the tables it was asked for.</summary>
[Serializable]
public class FixedDataList
{
    /// <summary>
    /// Null means that the table wasn't filled, which is not the same as an empty table without
    /// rows.
    /// </summary>
    public Item[]? Items;
    public Facility[]? Facilities;
    public FacilityLevel[]? FacilityLevel;
    public FacilityAnimal[]? FacilityAnimal;
    public FacilityAnimalType[]? FacilityAnimalType;
    public ColorVariation[]? ColorVariation;
    public DecoTheme[]? DecoTheme;
    public Shipping[]? Shipping;
    public ShippingDestination[]? ShippingDestination;
    public ShippingReward[]? ShippingReward;
    public ShippingLevel[]? ShippingLevel;
    /// <summary>
    /// Its rows are keyed by ItemId, not by StoreItemId, so two rows for one item would share a
    /// key.
    /// </summary>
    public StoreItem[]? StoreItem;
    public Fishing[]? Fishing;
    public FishingLevel[]? FishingLevel;
    public Lure[]? Lure;
    public LureReward[]? LureReward;
    public ReduceTimeCost[]? ReduceTimeCost;
    public Recipe[]? Recipe;
    public Research[]? Research;
    public PuzzleSkill[]? PuzzleSkill;
    public PuzzlePass[]? PuzzlePass;
    public PuzzlePiece[]? PuzzlePiece;
    public ProfileIcon[]? ProfileIcon;
    public ExpeditionGroup[]? ExpeditionGroup;
    public Expedition[]? Expedition;
    public ExpeditionReward[]? ExpeditionReward;
    public Token[]? Token;
    public Tutorial[]? Tutorial;
    public CharaSkin[]? CharaSkin;
    public LotteryTicket[]? LotteryTicket;
    public SpawnObject[]? SpawnObject;
    public SubscriptionPass[]? SubscriptionPass;
    public SubscriptionPassLoginBonus[]? SubscriptionPassLoginBonus;
    public Deco[]? Deco;
    public CharaModel[]? CharaModel;
    public FacilityPlan[]? FacilityPlan;
    public Area[]? Area;
}

/// <summary>The version of one master table.</summary>
[Serializable]
public class FixedDataSummary
{
    public int FixedDataTableId;
    /// <summary>
    /// A hash shows only whether two versions differ, not which of them is newer.
    /// </summary>
    public string Hash;
}
