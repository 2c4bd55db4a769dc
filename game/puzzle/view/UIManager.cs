using Engine.UI;

namespace Mewkin2.Puzzle;

/// <summary>Where the parts of the puzzle's screen find each other, and who keeps the player's hands off the board.</summary>
public sealed partial class UIManager : Singleton<UIManager>
{
    public RectTransform _layerRoot = null!;

    // Covers everything while something goes on.
    public Canvas _tapBlock = null!;
    public Button _tapBlockButton = null!;

    // Covers the board while only one tap counts.
    public Canvas _tapBoard = null!;
    public Button _tapBoardButton = null!;
    public Button _tapHeaderButton = null!;
    public UIPuzzleEdgeBand _edgeBand = null!;
    public CanvasUIPuzzleHeader _header = null!;
    public PuzzleManager _manager = null!;
    public PuzzleEffectManager _effectManager = null!;
    public UIPuzzleBG _puzzleBG = null!;

    readonly List<UILayer> _layers = [];
    Action? _oneShotAction;
    int _lockCount;

    /// <summary>Somebody taps beside the board; true when the header itself was meant.</summary>
    [NotSaved] public Action<bool>? _clickBackgroundAction;

    public CanvasUIPuzzleHeader Header => _header;
    public PuzzleManager Manager => _manager;
    public PuzzleEffectManager EffectManager => _effectManager;
    public UIPuzzleBG PuzzleBG => _puzzleBG;
    public RectTransform LayerRoot => _layerRoot;

    /// <summary>The board that is open; none before the first game and while no puzzle is played.</summary>
    public static CanvasUIPuzzleCellManager? BoardView => IsValid && I.TryGetParts<CanvasUIPuzzleCellManager>(out var view) ? view : null;

    public bool IsAutoPlay { get; private set; }

    /// <summary>The game goes on where it was left.</summary>
    public bool IsResume { get; set; }

    protected override void Init()
    {
        _tapBlockButton.Click.Add(ClickTapBlock);
        _tapHeaderButton.Click.Add(ClickTapBlock);
        _tapHeaderButton.Click.Add(ClickTapBackground);
        (_tapBlock.Enabled, _tapBoard.Enabled) = (false, false);
        _edgeBand.Init();
    }

    /// <summary>Whoever leaves in the middle of a game that plays itself takes its haste along.</summary>
    protected override void OnRelease()
    {
        if (IsAutoPlay)
            Clock.Scale = 1f;
        // A board that somebody still listens for would stay in memory, with all its effects.
        if (!IsValid)
            InGameManager.Forget();
    }

    UILayer? CurrentLayer => _layers.Count > 0 ? _layers[^1] : null;

    public void AddLayer(UILayer layer)
    {
        _layers.Add(layer);
        var rect = layer.Owner.RectTransform;
        rect.SetParent(_layerRoot, keepWorld: false);
        (rect.LocalPosition, rect.LocalScale) = (Vector3.Zero, Vector3.One);
        (rect.AnchoredPosition, rect.SizeDelta) = (Vector2.Zero, _layerRoot.SizeDelta);
        _layerSize = _layerRoot.Size;
        _layerPosition = _layerRoot.AnchoredPosition;
        layer.LayerIndex = _layers.Count;
    }

    public void RemoveLayer(UILayer layer) => _layers.Remove(layer);
    public void PopAll() => CurrentLayer?.PopAll();
    public T? Push<T>(object? param) where T : CanvasUIBase => CurrentLayer?.Push<T>(param);

    public bool TryGetParts<T>([NotNullWhen(true)] out T? part) where T : CanvasUIBase
    {
        part = null;
        return CurrentLayer?.TryGet(out part) ?? false;
    }

    public T? GetLayer<T>() where T : UILayer => _layers.OfType<T>().FirstOrDefault();

    public bool TryGetLayer<T>([NotNullWhen(true)] out T? layer) where T : UILayer
        => (layer = _layers.Find(static layer => layer.GetType() == typeof(T)) as T) is not null;

    /// <summary>Requests are counted: each needs its end.</summary>
    public void BlockEnable(bool enable)
    {
        _lockCount = Math.Max(0, _lockCount + (enable ? 1 : -1));
        _tapBlock.Enabled = _lockCount > 0;
    }

    /// <summary>Whatever waited for a tap went with its block.</summary>
    public void BlockForceDisable() => (_lockCount, _tapBlock.Enabled, _oneShotAction) = (0, false, null);

    /// <summary>The next tap anywhere does this, and nothing else.</summary>
    public void SetOneShotAction(Action action)
    {
        ReleaseOneShotAction();
        _oneShotAction = action;
        BlockEnable(true);
    }

    public void CallOneShotAction()
    {
        var action = _oneShotAction;
        ReleaseOneShotAction();
        action?.Invoke();
    }

    public void ClickTapBlock() => CallOneShotAction();

    /// <summary>Lifts the block that came with the action, once.</summary>
    public void ReleaseOneShotAction()
    {
        if (_oneShotAction is null)
            return;
        _oneShotAction = null;
        BlockEnable(false);
    }

    public void ClickTapBackground() => _clickBackgroundAction?.Invoke(true);
    public void SetClickBackgroundAction(Action<bool>? action) => _clickBackgroundAction = action;

    /// <summary>Without an action the board is free again.</summary>
    public void SetTapBoardAction(Action? action)
    {
        if (action is null)
            _tapBoardButton.Click.Clear();
        else
            _tapBoardButton.Click.Add(action);
        _tapBoard.Enabled = action is not null;
    }

    public void SetAutoPlay(bool enable, Action? onTap = null)
    {
        IsAutoPlay = enable;
        if (enable)
        {
            BlockEnable(true);
            _header.ShowAutoPlay();
            BGFadeOut();
            // Whoever is in a hurry taps the board, which lies covered.
            _tapBoard.Transform.SetAsLastSibling();
            SetTapBoardAction(onTap);
            return;
        }
        Clock.Scale = 1f;
        BlockForceDisable();
        _header.HideAutoPlay();
        BGFadeIn();
        SetTapBoardAction(null);
    }

    public void TapBoardObjSiblingUp() => MoveTapBoard(-1);
    public void TapBoardObjSiblingDown() => MoveTapBoard(1);
    void MoveTapBoard(int by) => _tapBoard.Transform.SiblingIndex = Math.Max(0, _tapBoard.Transform.SiblingIndex + by);

    public void ShowEdgeBand() => _edgeBand.Show();
}
