using System.Reflection;

namespace Engine;

/// <summary>
/// What happens on a click or the like: calls to public methods of components, saved with the tree, and listeners that
/// code adds at run time.
/// </summary>
[Serializable]
public class SavedEvent
{
    [Saved] List<SavedCall> calls = [];
    Action? listeners;

    /// <summary>Saved with the tree: a public method of one of its components.</summary>
    public void Bind(Action method) => Bind(new SavedCall(), method);

    public void Bind<T>(Action<T> method, T argument) => Bind(new SavedCall<T> { Argument = argument }, method);

    private protected void Bind(SavedCall call, Delegate method)
    {
        if (method.Target is not Component target || !method.Method.IsPublic)
            throw new ArgumentException(
                $"only a public method of a component can be saved to be called later, and {(method.Method.Name.Contains('<') ? "a lambda" : method.Method.Name)} is none");
        (call.Target, call.Method) = (target, method.Method.Name);
        calls.Add(call);
    }

    public void Add(Action listener) => listeners += listener;
    public void Remove(Action listener) => listeners -= listener;

    /// <summary>Takes away every saved call and every listener.</summary>
    public void Clear()
    {
        calls.Clear();
        listeners = null;
    }

    public void Invoke()
    {
        RunCalls<object?>(null);
        listeners?.Invoke();
    }

    private protected void RunCalls<T>(T value)
    {
        for (var i = 0; i < calls.Count; i++)
        {
            var call = calls[i];
            if (!call.Target.IsAlive())
                continue;
            try
            {
                if (call is SavedHandler<T> handler)
                    handler.Run(value);
                else
                    call.Run();
            }
            catch (Exception error)
            {
                Faults.Report(error, call.Target, call.Method);
            }
        }
    }
}

/// <summary>An event that tells a value, such as the new state of a toggle.</summary>
[Serializable]
public sealed class SavedEvent<T> : SavedEvent
{
    Action<T>? listeners;

    /// <summary>Saved with the tree; the method receives the event's value.</summary>
    public void Bind(Action<T> method) => Bind(new SavedHandler<T>(), method);

    public void Add(Action<T> listener) => listeners += listener;
    public void Remove(Action<T> listener) => listeners -= listener;

    public new void Clear()
    {
        base.Clear();
        listeners = null;
    }

    public void Invoke(T value)
    {
        RunCalls(value);
        listeners?.Invoke(value);
    }
}

/// <summary>One saved call. The method is looked up by name when it is first needed.</summary>
[Serializable]
class SavedCall
{
    [Saved] public Component? Target;
    [Saved] public string Method = "";
    Delegate? resolved;

    public virtual void Run() => Resolve<Action>()();

    protected TCall Resolve<TCall>(params Type[] arguments) where TCall : Delegate
    {
        if (resolved is null)
        {
            var method = Target!.GetType().GetMethod(Method, BindingFlags.Instance | BindingFlags.Public, arguments)
                ?? throw new MissingMethodException(Target.GetType().Name, Method);
            resolved = method.CreateDelegate<TCall>(Target);
        }
        return (TCall)resolved;
    }
}

[Serializable]
sealed class SavedCall<T> : SavedCall
{
    [Saved] public T Argument = default!;

    public override void Run() => Resolve<Action<T>>(typeof(T))(Argument);
}

[Serializable]
sealed class SavedHandler<T> : SavedCall
{
    public void Run(T value) => Resolve<Action<T>>(typeof(T))(value);
}
