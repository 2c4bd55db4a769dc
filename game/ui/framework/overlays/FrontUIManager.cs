using Engine.Input;
using Engine.UI;

namespace Mewkin2;

/// <summary>Opens balloons, hints and arrows above the screens, and takes them back when they close.</summary>
public sealed class FrontUIManager : Component
{
    [Serializable]
    public sealed class FrontUIData
    {
        public FrontUIType Type;
        public Template Template = null!;

        public string Label => Type.ToString();
    }

    /// <summary>How far balloons stay away from the screen's edges, in units of the layout.</summary>
    public Vector2 screenMargin;

    public RectTransform poolRootTrans = null!;
    public RectTransform rentRootTrans = null!;
    public FrontUIData[] uiDatas = [];

    readonly List<FrontUIBase> rentList = [];
    SceneObjectPool<int, FrontUIBase>? m_Pool;
    CanvasGroup? canvasGroup;

    public Vector2 ScreenMargin => screenMargin;
    public RectTransform RentRoot => rentRootTrans;
    public static RectTransform CommonUIRent => CommonUI.I.FrontUI;
    public static Transform GameUIRent => GameUI.I.Stacker.Transform;
    public CanvasGroup CanvasGroup => canvasGroup ??= Owner.GetOrAdd<CanvasGroup>();

    public void Init()
    {
        _ = CanvasGroup;
        if (GameUI.IsValid)
            GameUI.I.Stacker.AddBeginStackerChangeListener(OnGameStackChange);
        if (CommonUI.IsValid)
            CommonUI.I.Stacker.AddBeginStackerChangeListener(OnSystemStackChange);
        m_Pool = new SceneObjectPool<int, FrontUIBase>(poolRootTrans);
        foreach (var data in uiDatas)
            m_Pool.Add((int)data.Type, data.Template.Root);
    }

    protected override void OnDestroy()
    {
        if (CommonUI.IsValid)
            CommonUI.I.Stacker.RemoveBeginStackerChangeListener(OnSystemStackChange);
    }

    void OnGameStackChange() => OnBeginStackChange(FrontUIPosition.Default);
    void OnSystemStackChange() => OnBeginStackChange(FrontUIPosition.CommonUI);

    public FrontUIBase Open(FrontUIType type, FrontUIParamBase? param = null)
    {
        param ??= new FrontUIParamBase();
        var overlay = Rent(type, param.ShowPosition);
        overlay.Open(param, type);
        return overlay;
    }

    /// <exception cref="InvalidOperationException">The layout has no such overlay.</exception>
    public FrontUIBase Rent(FrontUIType type, FrontUIPosition position)
    {
        var overlay = m_Pool?.Rent((int)type) ?? throw new InvalidOperationException($"there is no overlay {type}");
        overlay.CachedTransform.SetParent(position switch
        {
            FrontUIPosition.GameUI => GameUIRent,
            FrontUIPosition.CommonUI => CommonUIRent,
            _ => rentRootTrans,
        }, keepWorld: false);
        rentList.Add(overlay);
        return overlay;
    }

    /// <summary>Nothing happens for an overlay that is not open.</summary>
    public void Return(FrontUIBase overlay)
    {
        if (!rentList.Remove(overlay))
            return;
        overlay.CachedTransform.SetParent(poolRootTrans, keepWorld: false);
        m_Pool!.Return(overlay);
        overlay.Owner.SetActive(false);
    }

    public bool IsRented(FrontUIType type) => rentList.Exists(overlay => overlay.FrontUIType == type);

    /// <summary>The open overlays of a type, the oldest first.</summary>
    public FrontUIBase[] GetRented(FrontUIType type) => [.. rentList.Where(overlay => overlay.FrontUIType == type)];

    protected override void OnUpdate()
    {
        if (rentList.Count == 0)
            return;
        if (PlayerInput.Touches is [var touch, ..])
            Tell(touch);
        for (var i = 0; i < rentList.Count; i++)
            rentList[i].OnFrame();
    }

    protected override void OnLateUpdate()
    {
        for (var i = 0; i < rentList.Count; i++)
            rentList[i].OnLateFrame();
    }

    void Tell(in Touch touch)
    {
        if (touch.Phase == TouchPhase.Began)
            OnTapScreenBegin(touch.Position);
        else if (touch.Phase == TouchPhase.Moved)
            OnDraggScreen(touch.Position);
        else if (touch.Phase == TouchPhase.Ended)
            OnTapScreenEnd(touch.Position);
    }

    public void OnTapScreenBegin(Vector2 position) => TellAll(position, static (overlay, at) => overlay.OnTapScreenBegin(at));
    public void OnDraggScreen(Vector2 position) => TellAll(position, static (overlay, at) => overlay.OnDraggScreen(at));
    public void OnTapScreenEnd(Vector2 position) => TellAll(position, static (overlay, at) => overlay.OnTapScreenEnd(at));

    /// <summary>Screens are about to come or go on the stacker of this position.</summary>
    public void OnBeginStackChange(FrontUIPosition position)
        => TellAll(position, static (overlay, at) => overlay.OnBeginStackerChange(overlay.ShowPosition == at));

    /// <summary>The oldest first. Some close at once and leave the list, and open others.</summary>
    void TellAll<T>(T word, Action<FrontUIBase, T> tell)
    {
        foreach (var overlay in rentList.ToArray())
            if (rentList.Contains(overlay))
                tell(overlay, word);
    }

    /// <summary>
    /// Shifts a balloon sideways until it keeps the margin to both edges of the
    /// screen, at its full size even while it still grows.
    /// </summary>
    public void KeepOnScreen(RectTransform balloon)
    {
        var (center, scale) = (balloon.Parent!.Position.X, rentRootTrans.LossyScale.X);
        var reach = (balloon.Size.X / 2 + screenMargin.X) * scale;
        var shift = center < reach ? reach - center : Math.Min(0, Display.Size.X - reach - center);
        balloon.LocalPosition = balloon.LocalPosition with { X = shift / scale };
    }
}
