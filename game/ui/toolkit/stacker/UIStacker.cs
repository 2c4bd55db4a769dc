using System.Collections;

namespace Vorneth.CanvasUIExtension;

/// <summary>
/// A stack of screens. It opens and closes them one request after the other; those that are covered wait below.
/// Whatever a screen's step throws ends that request, never the stacker.
/// </summary>
public partial class UIStacker : Component
{
    readonly Stack<IStackableUI> m_Stack = new();
    readonly Queue<QueueDataBase> m_Queue = new();
    readonly Queue<Action> waitingOpens = new();
    bool isPushBlock;

    public bool IsEmpty => m_Stack.Count == 0;

    /// <summary>A request runs or waits.</summary>
    public bool IsProcessing => m_Queue.Count > 0;

    /// <summary>A screen is about to open.</summary>
    public bool IsPushing => IsProcessing && m_Queue.Any(static request => request.Process == Process.Push && !request.IsFinished);

    public int Count => m_Stack.Count;

    public IStackableUI? Peek => m_Stack.TryPeek(out var top) ? top : null;

    /// <summary>The request that runs now.</summary>
    protected QueueDataBase? Running => m_Queue.TryPeek(out var head) ? head : null;

    /// <summary>The uppermost screen of exactly this class.</summary>
    public IStackableUI? Get(Type type)
    {
        foreach (var screen in m_Stack)
            if (screen.GetType() == type)
                return screen;
        return null;
    }

    public new T? Get<T>() where T : class => Get(typeof(T)) as T;

    /// <summary>The uppermost screen that is a T in any way, such as by an interface.</summary>
    public T? GetUppermost<T>() where T : class
    {
        foreach (var screen in m_Stack)
            if (screen is T found)
                return found;
        return null;
    }

    /// <summary>Whether this very screen is open, covered or not.</summary>
    public bool Holds(IStackableUI screen) => m_Stack.Contains(screen);

    public bool IsStacked(Type type) => Get(type) is not null;
    public bool IsStacked<T>() => IsStacked(typeof(T));

    /// <summary>
    /// Opens a screen, or gives null while another one opens, also within the callbacks of that one's future. Where the
    /// screen must come, use <see cref="Open{T}"/>.
    /// </summary>
    public IFuture<T>? Push<T>(string assetPath, DefaultParam? param = null) where T : class
    {
        if (isPushBlock)
            return null;
        isPushBlock = true;
        return Enqueue(new QueueData<T>(Process.Push, assetPath, param ?? GetDefaultParam()));
    }

    /// <summary>Opens a screen as soon as those asked for before are open. The future always completes; it can be awaited.</summary>
    public IFuture<T> Open<T>(string assetPath, DefaultParam? param = null) where T : class
    {
        if (waitingOpens.Count == 0 && Push<T>(assetPath, param) is { } push)
            return push;
        var opened = new Future<T>();
        waitingOpens.Enqueue(() =>
        {
            if (!this.IsAlive())
                opened.Fail(new OperationCanceledException($"{assetPath} can't open any more"));
            else
                opened.Follow(Push<T>(assetPath, param)!);
        });
        return opened;
    }

    /// <summary>Closes the top screen. Succeeds with the one that is on top then.</summary>
    public IFuture<IStackableUI> Pop() => Enqueue(new QueueData<IStackableUI>(Process.Pop));

    /// <summary>
    /// Closes this very screen, also from beneath one that has come above it
    /// meanwhile. One that is gone already takes no other with it.
    /// </summary>
    public IFuture<IStackableUI> Pop(IStackableUI screen) => Enqueue(new QueueData<IStackableUI>(Process.Pop) { Screen = screen });

    /// <summary>Closes everything above the nearest T, which is the result if anything was closed.</summary>
    public IFuture<T> PopTo<T>(PopToParam param = default) where T : class => Enqueue(new QueueData<T>(Process.PopTo, popToParam: param));

    public IFuture PopAll(PopToParam param = default) => Enqueue(new QueueData<IStackableUI>(Process.PopAll, popToParam: param));

    /// <summary>
    /// Closes a screen as the back key would. One that wants to stay goes all the
    /// same, with whatever it has to say about that.
    /// </summary>
    /// <param name="screen">One of this stacker's.</param>
    /// <param name="patience">How many seconds it may take.</param>
    public async Task Leave(IStackableUI screen, float patience)
    {
        var (until, hasAnswered) = (Clock.UnscaledNow + patience, false);
        screen.OnEscape(() => hasAnswered = true);
        await Engine.Wait.Until(() => hasAnswered || Clock.UnscaledNow > until);
        while (Holds(screen))
            await Pop();
    }

    Future<T> Enqueue<T>(QueueData<T> request) where T : class
    {
        // Observed before anybody else can: the next request begins before the callers hear of this one.
        request.Processing.Observe((_, _) => Execute());
        m_Queue.Enqueue(request);
        if (m_Queue.Count == 1)
            Execute();
        return request.Processing;
    }

    void Execute()
    {
        while (m_Queue.TryPeek(out var head))
        {
            if (head.IsFinished)
            {
                m_Queue.Dequeue();
                continue;
            }
            if (head.IsProcessing)
                return;
            head.MarkProcessing();
            if (this.IsAlive() && Owner.Active)
                StartRoutine(Run(head));
            else
                End(head);
            return;
        }
    }

    /// <summary>The one way in which every request ends, also when the stacker is switched off or destroyed under it.</summary>
    IEnumerator Run(QueueDataBase request)
    {
        try
        {
            yield return request.Process switch
            {
                Process.Push => RunPush(request),
                Process.Pop => RunPop(request),
                Process.PopTo => RunPopTo(request),
                _ => RunPopAll(request),
            };
        }
        finally
        {
            if (!request.IsFinished)
            {
                TakeBack();
                OnAbandoned();
            }
            End(request);
        }
    }

    void End(QueueDataBase request)
    {
        if (!request.IsFinished)
            request.Fail(new OperationCanceledException($"{Owner.Name}: {request} was cut off"));
        if (request.Process == Process.Push)
            EndPush();
    }

    /// <summary>Whoever waits for a turn goes on before others can push.</summary>
    void EndPush()
    {
        isPushBlock = false;
        if (waitingOpens.TryDequeue(out var next))
            next();
    }

    protected override void OnDestroy()
    {
        while (waitingOpens.TryDequeue(out var open))
            open();
    }

    protected virtual DefaultParam GetDefaultParam() => new();
    protected virtual IFuture OnBeginPush() => Done;
    protected virtual IFuture OnPush() => Done;
    protected virtual IFuture OnUIPushed(IStackableUI screen) => Done;
    protected virtual IFuture OnEndPush() => Done;

    /// <summary>Gives the template, from the built-in content unless the parameter brings a loader.</summary>
    protected virtual IFuture<Template> Load(string assetPath, DefaultParam param)
        => param.loadFunction is { } load ? load(assetPath) : LoadBuiltIn(assetPath);

    protected virtual IFuture OnBeginPop() => Done;
    protected virtual IFuture OnPop() => Done;
    protected virtual IFuture OnEndPop() => Done;

    /// <summary>The screen is on the stack no more; it closes now, or could not open.</summary>
    protected virtual void OnTaken(IStackableUI screen) { }

    /// <summary>The running request was cut off: neither its end hook nor any other follows.</summary>
    protected virtual void OnAbandoned() { }

    /// <summary>A completed future, for hooks that have nothing to wait for.</summary>
    protected static IFuture Done
    {
        get
        {
            var done = new Future();
            done.Success();
            return done;
        }
    }

    static async IFuture<Template> LoadBuiltIn(string assetPath)
    {
        try
        {
            return await Assets.LoadAsync<Template>(assetPath);
        }
        catch (FileNotFoundException error)
        {
            throw LoadError(assetPath, error);
        }
    }

    static FileNotFoundException LoadError(string assetPath, Exception? cause = null) => new($"「{assetPath}」のロードに失敗しました", cause);
}
