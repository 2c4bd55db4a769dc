/*
 * Brings changed master records, with one array for each kind, null when there is none. Some
 * kinds, such as Recipe, Deco and Area, are also tables of FixedDataList, so their records can
 * come by either way.
 */
namespace Mewkin2.Net;

/// <summary>The master records that an action changed.</summary>
[Serializable]
public class MasterStorage
{
    public Chara[]? Chara;
    public CharaFavorite[]? CharaFavorite;
    public CharaFlavor[]? CharaFlavor;
    public CharaLoathe[]? CharaLoathe;
    public CharaModel[]? CharaModel;
    public CharaPersonality[]? CharaPersonality;
    public CharaPreference[]? CharaPreference;
    public CharaSkin[]? CharaSkin;
    public Recipe[]? Recipe;
    public RecipeAssignCount[]? RecipeAssignCount;
    public FacilityCharaModelSeries[]? FacilityCharaModelSeries;
    public Deco[]? Deco;
    public Park[]? Park;
    public Area[]? Area;
    public AreaSkin[]? AreaSkin;
    public CharaParamSetting[]? CharaParamSetting;
    public Conversation[]? Conversation;
    /// <summary>
    /// Keyed by ConversationId like the talk itself, so one key finds both the talk and its period.
    /// </summary>
    public ConversationPeriod[]? ConversationPeriod;
    public Npc[]? Npc;
    public DecoAreaPosition[]? DecoAreaPosition;
    public SpecialItem[]? SpecialItem;
    /// <summary>
    /// Keyed by AssetName, a string, unlike the talks above.
    /// </summary>
    public FreeTalk[]? FreeTalks;
    public Store[]? Store;
    public FacilityPlan[]? FacilityPlan;
    public LotteryTicket[]? LotteryTicket;
    public DecoRewardRate[]? DecoRewardRate;
    public FixedAreaFacility[]? FixedAreaFacility;
}
