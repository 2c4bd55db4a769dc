using Engine.UI;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>
/// What the game's stackers share: while one opens or closes something, the player can't touch anything, and what lies
/// beneath a screen is dimmed if that screen wants it.
/// </summary>
public abstract partial class AppUIStacker : UIStacker
{
    /// <summary>Lies among the screens and dims those behind it.</summary>
    public Graphic? fader;

    public Graphic? Fader => fader;

    /// <summary>Nothing opens or closes, or waits to.</summary>
    public bool IsEmptyQueue => !IsProcessing;

    readonly Dictionary<string, Template> resourceCache = [];
    FaderStack? faderStack;
    Holds.Hold? hold;

    event Action? m_OnBeginStackChange, m_OnStackChenged;

    public void AddBeginStackerChangeListener(Action listener) => m_OnBeginStackChange += listener;
    public void RemoveBeginStackerChangeListener(Action listener) => m_OnBeginStackChange -= listener;
    public void AddListener(Action listener) => m_OnStackChenged += listener;
    public void RemoveListener(Action listener) => m_OnStackChenged -= listener;

    /// <summary>Keeps a template at hand, so that its screen opens at once.</summary>
    public void AddCache(string path)
    {
        if (Assets.Find<Template>(path) is { } template)
            resourceCache[path] = template;
    }

    /// <summary>The same without a stop of the frame.</summary>
    public async Task AddCacheAsync(string path)
    {
        if (!resourceCache.ContainsKey(path))
            resourceCache[path] = await Assets.LoadAsync<Template>(path);
    }

    protected override void OnCreate()
    {
        if (fader is not null)
            faderStack = new FaderStack(fader);
    }

    protected override DefaultParam GetDefaultParam() => new AppUIStackerDefaultParam();

    protected override IFuture<Template> Load(string assetPath, DefaultParam param)
        => resourceCache.TryGetValue(assetPath, out var template) ? Future.From(template) : base.Load(assetPath, param);

    protected override IFuture OnBeginPush()
    {
        Begin();
        var param = Running?.Param as AppUIStackerDefaultParam;
        faderStack?.Push(param?.enableFader ?? false, param?.changeBGSibling ?? true);
        return Done;
    }

    protected override IFuture OnEndPush() => End();

    protected override IFuture OnBeginPop()
    {
        Begin();
        return Done;
    }

    /// <summary>The screen that comes to light again lies in front of the dimming.</summary>
    protected override IFuture OnPop()
    {
        if (fader is not null && Peek is Component top)
        {
            fader.Transform.SetAsFirstSibling();
            fader.Transform.SiblingIndex = top.Transform.SiblingIndex - 1;
        }
        return Done;
    }

    protected override IFuture OnEndPop() => End();

    /// <summary>One that goes from beneath another leaves that one's dimming alone.</summary>
    protected override void OnTaken(IStackableUI screen)
    {
        if (Count < faderStack?.Count - 1)
            faderStack!.Forget(Count);
    }

    protected override void OnAbandoned() => End();

    void Begin()
    {
        hold?.Dispose();
        hold = CommonUI.KeepTouchesOff(file: GetType().Name, member: $"{Running}");
        OnWorking(true);
        m_OnBeginStackChange?.Invoke();
    }

    IFuture End()
    {
        hold?.Dispose();
        hold = null;
        OnWorking(false);
        // After a failed push there is one entry too many as well.
        while (faderStack?.Count > Count)
            faderStack.Pop();
        m_OnStackChenged?.Invoke();
        if (IsEmpty && this.IsAlive())
            OnEmptied();
        return Done;
    }

    /// <summary>The last screen has closed, or the first one couldn't open.</summary>
    protected virtual void OnEmptied() => ServiceLocator<IGameSession>.Instance?.TryShowFieldPopup().Forget();

    /// <summary>Something begins to open or close here, or has done so.</summary>
    protected virtual void OnWorking(bool isWorking) { }
}
