/*
 * Yes-or-no questions that a lesson can ask about the state of the game, and one action that notes
 * a number for later. Each condition class holds the slots, and its Derive gives the Impl that
 * resolves them and compares them with live data in GetCondition. Most keep nothing between two
 * calls; CheckProductImpl and IsInGameTopImpl prepare a field in OnInitialize, which therefore has
 * to run first. CountFacilityBuild differs from the rest: it answers nothing but writes to the
 * Blackboard.
 */
using Mewkin2.Net;
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting;

[UniversalCondition(PathPrefix.Tutorial + "条件/コイン"), Desc("コインの枚数を調べます。")]
public sealed class CoinCondition : TutorialConditionBase
{
    [Slot("Num")] public int num;

    public override IUniversalCondition Derive() => new CoinConditionImpl();
}

public sealed class CoinConditionImpl : TutorialConditionBaseImpl<CoinCondition>
{
    ParameterBinding<int> m_Num = "Num";

    /// <summary>
    /// The bound is included: with Num 100, exactly 100 coins are enough. The user data has to be
    /// there already, since a null User would throw.
    /// </summary>
    protected override bool GetCondition() => ServerDataManager.I.User!.Coin >= m_Num.Resolve(this);
}

[UniversalCondition(PathPrefix.Tutorial + "条件/施設"), Desc("施設がフィールドにあるか調べます。")]
public sealed class FacilityCondition : TutorialConditionBase
{
    [Slot("SettingFacilityType_FacilityId")] public int settingFacilityType_FacilityId;

    public override IUniversalCondition Derive() => new FacilityConditionImpl();
}

public sealed class FacilityConditionImpl : TutorialConditionBaseImpl<FacilityCondition>
{
    ParameterBinding<int> m_FacilityId = "SettingFacilityType_FacilityId";

    /// <summary>
    /// Looked up anew at each call, so a facility built while the lesson waits is noticed.
    /// </summary>
    protected override bool GetCondition() => TutorialManager.GetFacility(m_FacilityId.Resolve(this)) is not null;
}

[UniversalCondition(PathPrefix.Tutorial + "条件/タッチ"), Desc("画面に触れているか調べます。")]
public sealed class InputCondition : TutorialConditionBase
{
    [Slot("IsTap")] public bool isTap;

    public override IUniversalCondition Derive() => new InputConditionImpl();
}

public sealed class InputConditionImpl : TutorialConditionBaseImpl<InputCondition>
{
    ParameterBinding<bool> m_IsTap = "IsTap";

    /// <summary>
    /// Compares two states, so IsTap false, the default, asks that nobody is touching the screen.
    /// </summary>
    protected override bool GetCondition() => InputManager.IsTouching == m_IsTap.Resolve(this);
}

[UniversalCondition(PathPrefix.Tutorial + "条件/アイテム"), Desc("アイテムの所持数を調べます。")]
public sealed class ItemCondition : TutorialConditionBase
{
    [Slot("ItemId")] public int itemId;
    [Slot("Count")] public int count;

    public override IUniversalCondition Derive() => new ItemConditionImpl();
}

public sealed class ItemConditionImpl : TutorialConditionBaseImpl<ItemCondition>
{
    ParameterBinding<int> m_ItemId = "ItemId", m_Count = "Count";

    /// <summary>
    /// An item without an entry counts as 0. It therefore meets a Count of 0 but not a Count of 1.
    /// </summary>
    protected override bool GetCondition()
        => (ServerDataManager.I.UserItem.Get(m_ItemId.Resolve(this))?.Amount ?? 0) >= m_Count.Resolve(this);
}

[UniversalCondition(PathPrefix.Tutorial + "条件/レベル"), Desc("島のレベルを調べます。")]
public sealed class LevelCondition : TutorialConditionBase
{
    [Slot("Num")] public int num;
    [Slot("IsMore")] public bool IsMore = true;

    public override IUniversalCondition Derive() => new LevelConditionImpl();
}

public sealed class LevelConditionImpl : TutorialConditionBaseImpl<LevelCondition>
{
    ParameterBinding<int> m_Num = "Num";
    ParameterBinding<bool> m_IsMore = "IsMore";

    protected override bool GetCondition()
    {
        var (level, num) = (PlayerArea.Level, m_Num.Resolve(this));
        // Both directions include the bound. With Num 5, level 5 passes either way, and level 7
        // passes just with IsMore.
        return m_IsMore.Resolve(this) ? level >= num : num >= level;
    }
}

[UniversalCondition(PathPrefix.Tutorial + "条件/シーン"), Desc("開いているシーンを調べます。")]
public sealed class SceneCondition : TutorialConditionBase
{
    public enum Scene
    {
        Top = 0,
        Mission = 1,
    }

    [Slot("Scene")] public Scene scene;

    public override IUniversalCondition Derive() => new SceneConditionImpl();
}

public sealed class SceneConditionImpl : TutorialConditionBaseImpl<SceneCondition>
{
    ParameterBinding<SceneCondition.Scene> m_Scene = "Scene";

    /// <summary>
    /// A value outside the enum gives true, so it lets the lesson go on instead of holding it up.
    /// </summary>
    protected override bool GetCondition() => m_Scene.Resolve(this) switch
    {
        SceneCondition.Scene.Top => GameManager.IsCurrentScene(typeof(InGameScene), isContainBase: false),
        SceneCondition.Scene.Mission => GameManager.IsCurrentScene(typeof(MissionUIScene), isContainBase: false),
        _ => true,
    };
}

[UniversalCondition(PathPrefix.Tutorial + "条件/手のあいたミューキン"), Desc("はたらけるミューキンの数を調べます。")]
public sealed class CheckFreeMewkin : TutorialConditionBase
{
    [Slot("Num")] public int num;

    public override IUniversalCondition Derive() => new CheckFreeMewkinImpl();
}

public sealed class CheckFreeMewkinImpl : TutorialConditionBaseImpl<CheckFreeMewkin>
{
    ParameterBinding<int> m_Num = "Num";

    /// <summary>
    /// At least Num, not exactly: with Num 2, three free ones pass as well.
    /// </summary>
    protected override bool GetCondition() => ServiceLocator<ICharaManager>.Instance.GetAllWorkableMewkinCount() >= m_Num.Resolve(this);
}

[UniversalCondition(PathPrefix.Tutorial + "条件/パレットが開いている"), Desc("生産パレットが開いているか調べます。")]
public sealed class CheckOpenProductionPallet : TutorialConditionBase
{
    public override IUniversalCondition Derive() => new CheckOpenProductionPalletImpl();
}

public sealed class CheckOpenProductionPalletImpl : TutorialConditionBaseImpl<CheckOpenProductionPallet>
{
    /// <summary>
    /// The marker alone isn't enough; its pallet has to be active too. A missing manager, a marker
    /// of another kind or a missing pallet all give false, because the pattern fails on null.
    /// </summary>
    protected override bool GetCondition()
        => TutorialManager.GetInstance()?.GetMarker(MarkerName.Assign_ProductionPallet) is ProductionPalletMarker { Pallet.Owner.ActiveSelf: true };
}

[UniversalCondition(PathPrefix.Tutorial + "条件/生産中"), Desc("施設が何かを作っているか、作りおえたか調べます。")]
public sealed class CheckProduct : TutorialConditionBase
{
    [Slot("SettingFacilityType_FacilityId")] public int settingFacilityType_FacilityId;
    [Slot("Count")] public int Count;

    public override IUniversalCondition Derive() => new CheckProductImpl();
}

public sealed class CheckProductImpl : TutorialConditionBaseImpl<CheckProduct>
{
    ParameterBinding<int> m_FacilityId = "SettingFacilityType_FacilityId", m_Count = "Count";
    /// <summary>
    /// Found once in OnInitialize. A facility that appears later isn't seen until the condition is
    /// initialized again, unlike in FacilityConditionImpl.
    /// </summary>
    FacilityControl? targetFacility;

    protected override void OnInitialize() => targetFacility = TutorialManager.GetFacility(m_FacilityId.Resolve(this)) as FacilityControl;

    /// <summary>
    /// Count is raised to at least 1, so 0 still asks for one product. If the facility, its data or
    /// the list is missing, the length is null, and comparing null with a number gives false.
    /// </summary>
    protected override bool GetCondition() => targetFacility.OrNull()?.Data?.Creation?.Length >= Math.Max(1, m_Count.Resolve(this));
}

[UniversalCondition(PathPrefix.Tutorial + "条件/マーカー"), Desc("マーカーが画面にあるか調べます。")]
public sealed class IsFindMarker : TutorialConditionBase
{
    [Slot("Marker")] public MarkerName Marker;

    public override IUniversalCondition Derive() => new IsFindMarkerImpl();
}

public sealed class IsFindMarkerImpl : TutorialConditionBaseImpl<IsFindMarker>
{
    ParameterBinding<MarkerName> m_Marker = "Marker";

    /// <summary>
    /// Asks just whether the manager returns a marker, not whether its object is active, as
    /// CheckOpenProductionPalletImpl does.
    /// </summary>
    protected override bool GetCondition() => TutorialManager.GetInstance()?.GetMarker(m_Marker.Resolve(this)) is not null;
}

[UniversalCondition(PathPrefix.Tutorial + "条件/島の画面"), Desc("島だけが見えているか調べます。")]
public sealed class IsInGameTop : TutorialConditionBase
{
    /// <summary>Seconds, counted while the question is asked.</summary>
    [Slot("StartCheckDelay")] public float StartCheckDelay;

    public override IUniversalCondition Derive() => new IsInGameTopImpl();
}

public sealed class IsInGameTopImpl : TutorialConditionBaseImpl<IsInGameTop>
{
    ParameterBinding<float> m_StartCheckDelay = "StartCheckDelay";
    float startCheckDelay;

    /// <summary>
    /// Refills the wait, so each new start of the condition counts down again.
    /// </summary>
    protected override void OnInitialize() => startCheckDelay = m_StartCheckDelay.Resolve(this);

    protected override bool GetCondition()
    {
        // With a delay of 1 and frames of 0.4 the rest is 0.6, 0.2 and then -0.2: two calls answer
        // false and the third goes on to the real question. The rest then stays below zero, so a
        // false from the screen check doesn't start the wait again.
        if (startCheckDelay > 0 && (startCheckDelay -= Time.deltaTime) > 0)
            return false;
        // If there is no map view, its camera counts as off, so that part doesn't stand in the
        // way.
        return TutorialUtility.CanVisibleInGameArrow && ServiceLocator<IMapView>.Instance is not { OceanCamera.Enabled: true };
    }
}

[UniversalAction(PathPrefix.Tutorial + "施設の数をメモ"), Desc("たてた施設の数をBlackboardに書きます。")]
public sealed class CountFacilityBuild : TutorialBase
{
    [Slot("FacilityId")] public int FacilityId;
    [Slot("Key"), BlackboardKey] public string Key = "";

    public override IUniversalAction Derive() => new CountFacilityBuildImpl();
}

public sealed class CountFacilityBuildImpl : InstantTutorialImpl<CountFacilityBuild>
{
    ParameterBinding<int> m_FacilityId = "FacilityId";
    ParameterBinding<string> m_Key = "Key";

    protected override void Act()
    {
        var id = m_FacilityId.Resolve(this);
        // An id unknown to the server data leaves the key untouched, while a known facility
        // without a possession entry writes 0. The number is a snapshot: buildings added later
        // don't change it until the step runs again.
        if (ServerDataManager.I.Facility.Get((TypeOfIFacility.Facility, id)) is not null && Manager?.Blackboard is { } blackboard)
            blackboard.Set(m_Key.Resolve(this)!, ServerDataManager.I.UserFacilityPossession.Get(id)?.BuildCount ?? 0);
    }
}
