/*
 * Manages the places of the Mewkins who join a puzzle game. OnCreate gathers the cells, gives each
 * its index and starts loading the shared state machine. Setup hands out the character ids, and
 * StartPuzzle raises a flag on the blackboard of each occupied cell. The state machine may arrive
 * before or after Setup, so both LoadAI and Setup pass it on to the cells.
 */
namespace Mewkin2;

/// <summary>Up to three Mewkins who come along to a game.</summary>
public sealed class UIPuzzleMewkinDeck : Component
{
    public const string StmAssetBundlePath = "facility/stm_mk_puzzle_player", BlackboardKey_IsStart = "IsStart";
    const int MaxUserCharaCount = 3;

    public SceneObject CellRoot = null!;

    UIPuzzleMewkinDeckCell[] deckCells = [];
    Action<int>? onTapCell;
    IRootAI? mewkinRootAI;

    public string[] UserCharaIds { get; private set; } = [];

    protected override void OnCreate()
    {
        deckCells = [.. CellRoot.FindAll<UIPuzzleMewkinDeckCell>(inactive: true)];
        foreach (var (index, cell) in deckCells.Index())
            cell.Init(index, OnTapCell, OnLongTapCell);
        LoadAI().Forget();
    }

    async Task LoadAI()
    {
        mewkinRootAI = await AssetBundleResources.LoadAsync<WorkerRootStateMachine>(StmAssetBundlePath);
        // Serves the cells whose Setup ran before loading was done; without a Setup so far,
        // UserCharaIds is empty and no cell is touched.
        foreach (var cell in deckCells.Take(UserCharaIds.Length))
            cell.SetupAI(mewkinRootAI).Forget();
    }

    public void Init(Action<int>? onTapCell) => this.onTapCell = onTapCell;

    public void Setup(string[]? userCharaIds)
    {
        // No ids at all still means three empty places, so the length covers them and their cells
        // get the state machine too.
        UserCharaIds = userCharaIds is { Length: > 0 } ? userCharaIds : new string[MaxUserCharaCount];
        foreach (var (index, cell) in deckCells.Index())
        {
            cell.Setup(UserCharaIds.ElementAtOrDefault(index)).Forget();
            // If it is still loading, LoadAI catches up on this later.
            if (index < UserCharaIds.Length && mewkinRootAI is { } ai)
                cell.SetupAI(ai).Forget();
        }
    }

    public void ChangeMewkin(string[]? userCharaIds) => Setup(userCharaIds);

    /// <summary>Tells all of them that the game begins.</summary>
    /// <returns>Whether anybody came along.</returns>
    public bool StartPuzzle()
    {
        var players = deckCells.Where(static cell => !string.IsNullOrEmpty(cell.UserCharId)).ToArray();
        // A cell whose manekin is not there yet has no blackboard and is passed over, but it still
        // counts in the result.
        foreach (var cell in players)
            cell.Blackboard?.Set(BlackboardKey_IsStart, true);
        return players.Length > 0;
    }

    public static void OpenDialogOK(string title, string message)
    {
        var notice = UIDialog.Param.Create(UIDialog.Type.OK, title, message);
        notice.enableFader = true;
        GameUI.I.Stacker.Push<UIDialog>(UIDialog.AssetPath, notice);
    }

    public void OnTapCell(int index) => onTapCell?.Invoke(index);
    public void OnLongTapCell(int index) { }
}
