/*
 * Lets other code reach the characters through ServiceLocator, where CharaManager registers itself
 * in OnCreate. Prepare comes first: it loads the shared resources, then brings in the unique
 * residents and after them the player's Mewkins of the current area. Creation takes two shapes,
 * coroutines that hand their result to a callback and tasks that return it. Lookups then find
 * single characters or groups, and the show and hide calls act on those whom a predicate picks, as
 * ClearedField does around a screen.
 */
using System.Collections;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Everybody on the field: makes them, knows them, and answers for them.</summary>
public interface ICharaManager
{
    /// <summary>Above every character.</summary>
    Transform CachedTransform { get; }

    CharaResourceHolder? Resource { get; }
    /// <summary>
    /// Null until faces are cut from the base template, which needs Resource to be loaded first.
    /// </summary>
    CharaFaceMeshHolder? FaceHolder { get; }

    /// <summary>What they are saying.</summary>
    TextBalloonControl TextBalloonControl { get; }

    /// <summary>Who has something to say. None when nobody ever does.</summary>
    ChatControl? ChatControl { get; }

    /// <summary>Their flat pictures.</summary>
    CharaIconCache IconCache { get; }

    /// <summary>
    /// A coroutine to be run to its end. ChatControl is settled at its start from HasChats, so a
    /// later change of that flag doesn't create or remove it by itself.
    /// </summary>
    IEnumerator Prepare();
    /// <summary>
    /// Loads Resource alone; FaceHolder stays as it was. Prepare already includes this step.
    /// </summary>
    IEnumerator LoadResourceHolder();

    // Making and dressing them.
    T Create<T>(T template, MovePoint? point) where T : CharaBase;
    IEnumerator ReloadUserChara();
    /// <summary>
    /// The new Mewkin arrives through onComplete, as a coroutine has no result. Newcomers catches
    /// it in a local variable, and allows for its still being null or already gone afterwards.
    /// </summary>
    IEnumerator CreatePlayerMewkin(IMewkinData? data, MovePoint? point, Action<PlayerMewkin>? onComplete = null);
    IEnumerator CreatePlayerMewkins(UserChara[] userCharas, Action<PlayerMewkin>? onCreateMewkin = null, Action? onComplete = null);
    /// <summary>
    /// With the token left out, nothing can cancel the creation. The result may be null.
    /// </summary>
    Task<NPCMewkin?> CreateNPCMewkin(
        MovePoint? point, bool isEnter, Action<NPCMewkin>? onComplete = null, CancellationToken cancellationToken = default);

    /// <summary>
    /// Callers through this interface get the defaults written here, whatever the implementing
    /// method declares, so both have to agree. An omitted skinId means 100.
    /// </summary>
    IEnumerator CreateManekin(
        Chara chara, ManekinMewkin? model, Action<ManekinMewkin>? onComplete = null, int skinId = CharaManager.DefaultSkinId,
        CharaModelSet? modelSet = null);

    Task<UniqueNPC?> CreateUniqueNpcMewkin(int npcId, CancellationToken cancellationToken = default);
    Task<UniqueNPC?> GetUniqueNPCAndCreateIfNotExists(int id, CancellationToken cancellationToken = default);

    Task<UniqueNPC?> CreateBuildingMewkin(int uniqueNPCId, CancellationToken cancellationToken = default);
    Task<StoreCustomerMewkin> CreateStoreCustomerMewkin(UserStoreOrder order, CancellationToken cancellationToken = default);
    IEnumerator ChangeCharaModel(MewkinBase? model, CharaModelSet? chara, int skinId = CharaManager.DefaultSkinId, int[]? partsIds = null);

    // Knowing them.
    void Add(CharaBase chara);
    void Remove(CharaBase chara);
    void AddUniqueNPC(int id, UniqueNPC uniqueNPC);
    void RemoveUniqueNPC(int id);
    void RemoveMewkin(MewkinBase? mewkin, bool isDestroy);
    void RemoveManekinModel(ManekinMewkin? manekin);
    void RemoveAllManekinModel();
    void RemoveAllNPCMewkin();
    void RemoveAllPlayerMewkin();

    void CreateDeleteCharasConfirmationDialog(
        IReadOnlyList<IMewkinData> deleteTargetMewkinDatas, Action<UIDialog.Param>? onOpenDialog, Action? onComplete);

    // Answering for them.
    /// <summary>In a house, on a trip or behind a counter, on whichever island.</summary>
    bool IsAtWork(IMewkinData mewkin);

    /// <summary>All of them, for those who look through them every frame.</summary>
    ReadOnlySpan<MewkinBase> Mewkins { get; }

    PlayerMewkin[] GetAllPlayerMewkin();
    IMewkinData[] GetAllPlayerMewkinData();
    MewkinBase? GetMewkinByData(IMewkinData mewkinData);
    /// <summary>
    /// Null tells that nobody with this id is there yet: Newcomers welcomes just those records for
    /// which it gets null.
    /// </summary>
    PlayerMewkin? GetPlayerMewkinById(string id);
    NPCMewkin[] GetAllNPCMewkin();
    int NPCMewkinCount { get; }
    NPCMewkin[] GetAllNPCMewkinByState(NPCMewkin.State state);
    ManekinMewkin[] GetAllManekins();
    /// <summary>
    /// ClearedField allows for null here, so a missing resident simply isn't shown.
    /// </summary>
    UniqueNPC? GetUniqueNPCById(int id, bool needError = false);
    UniqueNPC[] GetAllUniqueNPCMewkin();
    MewkinBase[] GetAllFreeMewkin(CharaFlag searchFlag, bool isFlagMatch = false);
    MewkinBase[] GetAllWorkableMewkin();
    int GetAllWorkableMewkinCount();
    int GetMewkinAmountCount();
    PlayerMewkin[] GetAllExplorableMewkin();
    MewkinBase? GetRandomFreeMewkin(CharaFlag searchFlag, bool isFlagMatch = false);
    MewkinBase? GetFreeMewkinByPosition(Vector3 start, CharaFlag searchFlag, bool isFlagMatch = false);
    MewkinBase? GetWorkableMewkinByPosition(Vector3 start);
    MewkinBase? GetShoppingableMewkin(Vector3 start, List<MewkinBase>? igoreList = null);

    // All of them at once.

    /// <summary>Characters are meant to be seen; one who was busy elsewhere comes back only then.</summary>
    bool ShowMode { get; }

    void MoveStop();
    void ResumeMoveStop();
    /// <summary>
    /// Without a comparer it is meant for everybody, which is how ClearedField brings the field
    /// back.
    /// </summary>
    void ShowAllMewkin(Predicate<MewkinBase>? comparer = null, bool isImmediate = false);
    /// <summary>
    /// The comparer picks who goes, not who stays. ClearedField passes Id != residentId on a cast
    /// to UniqueNPC: for resident 7, that one yields false and remains, while a player's Mewkin
    /// casts to null, differs from 7 and is hidden.
    /// </summary>
    void HideAllMewkin(Predicate<MewkinBase>? comparer = null, bool isImmediate = false);
    void ShowAllPlayerMewkin(Predicate<PlayerMewkin>? comparer = null, bool isImmediate = false);
    void HideAllPlayerMewkin(Predicate<PlayerMewkin>? comparer = null, bool isImmediate = false);
    void ResetAllMewkin(bool isAll);
    void RestartAllMewkin();
    void GoToSee(PlayerMewkin mewkin, Action? onComplateBeforeSubFill = null, Action? onComplete = null);
    void GoToSeeAndReaction(PlayerMewkin mewkin, Action? onComplete = null);
    void Greet(PlayerMewkin mewkin);
    /// <summary>
    /// Awaited and cancelled through its token, where the GoToSee calls report back by callback.
    /// </summary>
    Task WaitForPlayer(PlayerMewkin mewkin, CancellationToken token, bool isSought = false);
    void WarpMewkinOnGridObject(IGridObject gridObject);
    void OnStartMultipleEditMode();
    void OnEndMultipleEditMode();
    void OnChangeMultipleEditModeType(MultipleEditModeUtility.EditModeType type);
    void OnChangeFloorMode(bool isFloorMode);
}
