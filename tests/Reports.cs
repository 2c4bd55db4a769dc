using System.Reflection;
using System.Runtime.CompilerServices;
using Engine;
using Xunit;
using Xunit.v3;

[assembly: NoErrors]

/// <summary>The errors that the game has reported since the last test.</summary>
static class Reports
{
    static readonly List<string> errors = [], expected = [];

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
            expected.AddRange(parts);
    }

    /// <summary>Some work goes on for a moment after its test, whose name tells where an error comes from.</summary>
    public static void Add(string error)
    {
        lock (errors)
            errors.Add($"{TestContext.Current.Test?.TestDisplayName}: {error}");
    }

    public static string[] TakeUnexpected()
    {
        lock (errors)
        {
            var unexpected = errors.Where(static error => !expected.Exists(error.Contains)).ToArray();
            errors.Clear();
            expected.Clear();
            return unexpected;
        }
    }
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
