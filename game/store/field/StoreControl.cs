using System.Collections;
using Mewkin2.Net;
using Vorneth.Sequences;

namespace Mewkin2;

/// <summary>
/// The store of an area. On the field it is a house with somebody behind the counter and a line in front of it; while the
/// store's screen is open, its inside takes the place of the house.
/// </summary>
public sealed partial class StoreControl : FacilityControlBase, IAreaPart
{
    public const int FacilityId = 9028;
    const string BlackboardKey_IsComplete = "IsComplete",
        BlackboardKey_TapAction = "TapAction",
        BlackboardKey_LineOK = "LineOK",
        Key_Blackboard_Worker_OpenUI = "OpenUI";
    const string Key_PathBlock = "StoreBlock";

    [field: Saved] public bool ForUI { get; set; }
    public float replaceSpeed = 3f, entrySpeed = 3f, exitSpeed = 1f, lineSpeed = 0.8f;
    public Sequence? exitSequence;

    // The house, and its inside.
    public SceneObject fieldModel = null!, uiInRoomModel = null!;

    /// <summary>Between these two the player hands things over.</summary>
    public Transform? uiCounterTransform, uiCounterEndTransform;
    public Transform? workerNormalPos, workerUIPos, workerNoCustomerPos;

    bool isUpdateVanish = true;
    StorePlayable? playable;

    public override FacilityType Type => FacilityType.Store;

    /// <summary>The player's record of it.</summary>
    [field: NotSaved] public UserStore? Data { get; private set; }
    public StorePlayable? Playable => playable.OrNull();
    public float EntrySpeed => entrySpeed;
    public float ExitSpeed => exitSpeed;
    public Sequence? ExitSequence => exitSequence;
    public Vector3 UICounterWorldPos => uiCounterTransform.OrNull()?.Position ?? Vector3.Zero;
    public Vector3 UICounterEndWorldPos => uiCounterEndTransform.OrNull()?.Position ?? Vector3.Zero;
    static bool IsLocked => !ServerDataManager.IsValid || UserUnlockedGameFeature.IsLocked(GameFeature.Store);
    static StoreCustomerControl? Customers => StoreCustomerControl.Current;
    static UIStoreTop? Screen => GameUI.IsValid ? GameUI.I.Stacker.Get<UIStoreTop>() : null;
    static bool IsScreenOpen => Screen is { IsExitView: false };

    void IAreaPart.OnPrepareArea(AreaControl area)
    {
        Build();
        FacilityManager.GetInstance()?.SetStore(this);
    }

    bool IAreaPart.IsTickedByArea => false;
    IEnumerator? IAreaPart.Preload() => Playable?.Preload(this);

    protected override void OnInit()
    {
        base.OnInit();
        playable = Owner.Find<StorePlayable>(inactive: true);
        ReloadStoreData();
        SetUpWorker(DestroyToken).Forget();
    }

    protected override void OnCompleteInit()
    {
        base.OnCompleteInit();
        InitInRoomModel();
    }

    public void ReloadStoreData()
    {
        if (FieldManager.Here is { } area)
            Data = ServerDataManager.I.UserStore.GetByArea(area.AreaId) ?? Data;
    }

    protected override void OnExecute()
    {
        base.OnExecute();
        Playable?.UpdatePlayableObjects();
        if (delayLineForward > 0f)
            delayLineForward -= Time.deltaTime;
    }

    protected override void OnTapAction()
    {
        if (TapLog.Refuses(IsLocked) || TapLog.Refuses(Screen is not null) || Data is null)
            return;
        SoundEffects.Play(SE_ID.UI_FacilityTap);
        SoundEffects.Play(SE_ID.Store_Open);
        UIOpen.OpenStore(Data.StoreId);
    }

    public void OnMovedArea() => Customers?.OnMovedArea();

    protected override void OnRelease()
    {
        FacilityManager.GetInstance()?.CleanStore(this);
        ServiceLocator<ICharaManager>.Instance?.RemoveMewkin(workerMewkin, isDestroy: true);
        base.OnRelease();
    }
}
