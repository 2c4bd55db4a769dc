using System.Reflection;
using System.Runtime.CompilerServices;
using Engine;
using Xunit;
using Xunit.v3;

[assembly: NoErrors]

/// <summary>The errors that the game has reported since the last test.</summary>
static class Reports
{
    /// <summary>Each with the test that it comes from, where that is known: some work goes on for a moment after its test.</summary>
    static readonly List<(string? Test, string Text)> errors = [], expected = [];

    static string? Test => TestContext.Current.Test?.TestDisplayName;

    [ModuleInitializer]
    internal static void Listen() => Faults.Sink = static line =>
    {
        Console.Error.WriteLine(line);
        if (line.StartsWith("error", StringComparison.Ordinal))
            Add(line);
    };

    /// <summary>The test is about to break something, and the game will say so.</summary>
    /// <param name="parts">Of what it says.</param>
    public static void Expect(params string[] parts)
    {
        lock (errors)
            expected.AddRange(parts.Select(static part => (Test, part)));
    }

    public static void Add(string error)
    {
        lock (errors)
            errors.Add((Test, error));
    }

    public static string[] TakeUnexpected()
    {
        lock (errors)
        {
            string[] unexpected = [.. errors.Where(static error => !IsExpected(error)).Select(static error => $"{error.Test}: {error.Text}")];
            errors.Clear();
            return unexpected;
        }
    }

    static bool IsExpected((string? Test, string Text) error)
        => expected.Exists(known => (known.Test == error.Test || known.Test == Test) && error.Text.Contains(known.Text));
}

/// <summary>Whatever a test is about: it fails when the game reports an error meanwhile.</summary>
[AttributeUsage(AttributeTargets.Assembly)]
sealed class NoErrorsAttribute : BeforeAfterTestAttribute
{
    public override void After(MethodInfo methodUnderTest, IXunitTest test)
    {
        if (Reports.TakeUnexpected() is { Length: > 0 } errors)
            Assert.Fail(string.Join('\n', errors));
    }
}
