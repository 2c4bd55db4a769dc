/*
 * Runs each hook inside a try block, so that an exception in one behaviour does not keep the
 * others from their calls.
 */
using System.Diagnostics;

namespace Vorneth.Sequences;

/// <summary>Calls of behaviours. One that fails loses that call; the show goes on.</summary>
static class Hooks
{
    public static void Call<T>(T? behaviour, Action<T> hook) where T : class
    {
        // Passes the hook itself as the argument, which needs no capturing lambda.
        if (behaviour is not null)
            Call(behaviour, hook, static (b, h) => h(b));
    }

    public static void Call<T, TArgument>(T? behaviour, TArgument argument, Action<T, TArgument> hook) where T : class
    {
        if (behaviour is null)
            return;
        try
        {
            hook(behaviour, argument);
        }
        catch (Exception error)
        {
            Tell(behaviour, error);
        }
    }

    /// <summary>
    /// Without DEBUG the calls to this are left out, and a failure passes silently.
    /// </summary>
    [Conditional("DEBUG")]
    static void Tell(object behaviour, Exception error) => Faults.Warn($"{behaviour} failed in a sequence: {error}");
}
