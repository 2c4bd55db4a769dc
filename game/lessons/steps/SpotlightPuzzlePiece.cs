using Engine.UI;
using Mewkin2.Puzzle;
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting;

[UniversalAction(PathPrefix.Tutorial + "スポットライト/パズルのピース"), Desc("パズルのピースのかたまりを光らせ、消されるまで待ちます。")]
public sealed class SpotlightPuzzlePiece : SpotlightBase
{
    [Slot("PiecePosition"), Desc("列と段")] public Vector2Int PiecePosition;
    [Slot("TapCount"), Desc("タップの回数")] public int tapCount = 1;
    [Slot("AllowInput"), Desc("ほかのものも操作できる")] public bool allowInput;

    public override IUniversalAction Derive() => new SpotlightPuzzlePieceImpl();
}

public sealed class SpotlightPuzzlePieceImpl : SpotlightBaseImpl<SpotlightPuzzlePiece>
{
    ParameterBinding<bool> m_AllowInput = "AllowInput";
    ParameterBinding<int> m_TapCount = "TapCount";
    ParameterBinding<Vector2Int> m_PiecePosition = "PiecePosition";

    readonly List<CanvasUIPuzzleCell> connectCells = [];
    readonly List<Button> buttons = [];
    readonly List<UIAddColor> uiAddColors = [];
    PuzzleManager? puzzleManager;
    ButtonMarker[] disabled = [];
    BoardPosition place;
    float flashTime;
    int tapCount;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        puzzleManager = null;
        disabled = [];
        flashTime = 0;
        tapCount = 0;
        // In a problem every move counts, and none is made for the lesson.
        if (TopScreen is not UIPuzzleBoardPlay { Ticket.IsProblem: false } || !UIManager.IsValid)
            return;
        var piecePosition = m_PiecePosition.Resolve(this);
        puzzleManager = UIManager.I.Manager;
        var isFree = m_AllowInput.Resolve(this);
        DisableButtons(isFree
            ? [MarkerName.Puzzle_Game_Button_BG]
            : [MarkerName.Puzzle_Game_Button_BG, MarkerName.Puzzle_Game_Button_Auto, MarkerName.Puzzle_Game_Button_Menu]);
        if (FindGroup(new BoardPosition(piecePosition.X, piecePosition.Y)) is not { } cell)
            return;
        place = cell.Position;
        if (cell.Get<PuzzlePieceMarker>() is { } marker)
            Show(marker, !isFree);
        // The group is wider than the hole.
        SetTutorialUIRaycastTarget(false);
        connectCells.AddRange(puzzleManager.GetCellsByPositions(puzzleManager.Board.GetConnectCells(cell)));
        SwitchOthersOff();
        foreach (var piece in connectCells)
        {
            uiAddColors.Add(piece.Picture.Owner.GetOrAdd<UIAddColor>());
            if (piece.Ground is { } ground)
                uiAddColors.Add(ground.Owner.GetOrAdd<UIAddColor>());
            piece.Button.Click.Add(OnTap);
        }
    }

    /// <summary>Boards are drawn by lot: a piece that lies alone gives way to the largest group.</summary>
    CanvasUIPuzzleCell? FindGroup(BoardPosition wanted)
    {
        var board = puzzleManager!.Board;
        var named = puzzleManager.GetCellByPosition(wanted);
        return named is not null && board.GetConnectCells(named).Count > 1
            ? named
            : puzzleManager.GetCells()?.MaxBy(cell => board.GetConnectCells(cell).Count) ?? named;
    }

    void DisableButtons(MarkerName[] keys)
    {
        disabled = [.. keys.Select(key => Manager?.GetMarker(key)).OfType<ButtonMarker>()];
        Manager?.AddDisableButtonMarkers(disabled);
    }

    void SwitchOthersOff()
    {
        foreach (var other in puzzleManager!.GetCells() ?? [])
            if (!connectCells.Contains(other))
            {
                buttons.Add(other.Button);
                other.Button.Interactable = false;
            }
    }

    void OnTap() => tapCount++;

    protected override void OnUpdate()
    {
        Flash();
        if (ui is { IsPlayingMessage: true })
            return;
        if (withArrow && connectCells.Count > 0)
            ui.OrNull()?.ArrowParent.SetActiveCheck(true);
        // Whoever calls a helper needs the whole board.
        if (connectCells.Count > 0 && puzzleManager.OrNull() is { Board.IsSkill: false } manager
            && manager.GetCellByPosition(place) is { Owner.Active: true } && tapCount < m_TapCount.Resolve(this))
            return;
        SetTutorialUIRaycastTarget(true);
        StopCounting();
        Terminate();
    }

    void Flash()
    {
        if (Manager?.Setting?.PuzzleFlashCurve is not { Duration: > 0 } flashCurve)
            return;
        flashTime = (flashTime + Time.deltaTime) % flashCurve.Duration;
        var light = flashCurve.Evaluate(flashTime);
        Light(new Color(light, light, light, light));
    }

    void Light(Color color)
    {
        foreach (var glow in uiAddColors)
            if (glow.IsAlive())
                glow.AddColor = color;
    }

    void StopCounting()
    {
        foreach (var piece in connectCells)
            if (piece.IsAlive())
                piece.Button.Click.Remove(OnTap);
    }

    protected override void OnTerminate()
    {
        base.OnTerminate();
        StopCounting();
        Light(new Color(0, 0, 0, 1));
        foreach (var button in buttons)
            if (button.IsAlive())
                button.Interactable = true;
        buttons.Clear();
        connectCells.Clear();
        uiAddColors.Clear();
        Manager?.RemoveDisableButtonMarkers(disabled);
        SetTutorialUIRaycastTarget(true);
    }
}
