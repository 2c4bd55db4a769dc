using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// Why does a tap do nothing? With <c>MEWKIN_LOG_TAPS=1</c> each finger that is lifted writes a line: what it touched, and the first
/// condition that refused it. Whoever may refuse a tap says so: "if (TapLog.Refuses(IsEditMode)) return;".
/// </summary>
public static class TapLog
{
    static string? touched, refusal;

    public static bool IsOn { get; set; } = AppSettings.Get("LOG_TAPS", "") != "";

    /// <summary>A finger comes down.</summary>
    internal static void Begin(SceneObject? thing)
    {
        if (IsOn)
            (touched, refusal) = (Name(thing), null);
    }

    /// <summary>Who was touched first hands the tap on.</summary>
    public static void HandOn(SceneObject? thing)
    {
        if (IsOn)
            touched += " > " + Name(thing);
    }

    /// <param name="isRefused">The condition; its text goes into the log.</param>
    /// <param name="holder">Who can tell why it is so.</param>
    /// <param name="text">Comes by itself, and so does the file.</param>
    /// <returns>The condition.</returns>
    public static bool Refuses(
        bool isRefused, object? holder = null, [CallerArgumentExpression(nameof(isRefused))] string text = "",
        [CallerFilePath] string file = "")
    {
        if (isRefused && IsOn)
            refusal ??= $"{Path.GetFileNameWithoutExtension(file)}: {text}{(holder is null ? "" : $" ({holder})")}";
        return isRefused;
    }

    internal static void End()
    {
        if (touched is not null)
            Faults.Sink($"tap on {touched}: {(refusal is null ? "taken" : "refused by " + refusal)}");
        touched = null;
    }

    static string Name(SceneObject? thing) => thing.IsAlive() ? thing.Path : "nothing";
}
