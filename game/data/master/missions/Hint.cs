namespace Mewkin2.Net;

/// <summary>The hint of a mission.</summary>
[Serializable]
public class Hint
{
    public string Message;
    public TransitionSetting TransitionSetting;
    public string CannotTransitionMessage; // shown instead while the way there is closed
}

/// <summary>Where a hint's button leads.</summary>
[Serializable]
public class TransitionSetting
{
    public TransitionDestinationType Type;
    public string Parameter; // a facility's id as decimal text, for instance
    public int ItemId; // what is wished for from there; 0 for nothing in particular
}

public enum TransitionDestinationType
{
    None = 0,
    CharaList = 1,
    CharaModelList = 2,
    FacilityList = 3,
    DecoList = 4,
    MissionList = 5,
    Lottery = 6,
    FriendList = 7,
    GoldShop = 8,
    PresentList = 9,
    Shop = 10,
    Puzzle = 11,
    Store = 12,
    Facility = 13,
    DismantlingObject = 14,
    RemovalObject = 15,
    Expedition = 16,
    LotteryLineup = 17,
    FixedAreaFacility = 18,
    Fishing = 19,
    Shipping = 20,
}
