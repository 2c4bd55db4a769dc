using Mewkin2.Net;

namespace Mewkin2.Puzzle;

/// <summary>Holds the game that is being played, and begins it.</summary>
public sealed class InGameManager : Component
{
    public PuzzleManager _puzzle = null!;

    /// <summary>The layer on which the board opens.</summary>
    public Template _layer = null!;

    public PuzzleManager Puzzle => _puzzle;

    protected override void OnStart() => EnsureLayer();

    void EnsureLayer()
    {
        if (UIManager.I.GetLayer<UILayerInGame>() is null)
            _layer.Instantiate(Transform);
    }

    public void Init(PuzzleStartResponse response, PuzzlePass pass) => _puzzle.Init(response, pass);

    public void Reset()
    {
        EnsureLayer();
        Forget();
        UIManager.I.PopAll();
        UIManager.I.BlockForceDisable();
        foreach (var part in Owner.FindAll<IInGameSeq>())
            part.Reset();
        ButtonEvent.Add(ButtonEventKey.New, Reset);
        EventMonitor<ResetEvent>.Add(_ => Reset());
    }

    /// <summary>Nobody listens for the last game any more, and its numbers are gone.</summary>
    public static void Forget()
    {
        EventMonitor.Clear();
        ButtonEvent.Clear();
        PuzzleValue<PuzzleKey>.Clear();
    }
}
