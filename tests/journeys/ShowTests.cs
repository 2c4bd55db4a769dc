using Xunit;

namespace Journeys.Tests;

/// <summary>Whatever can be shown on its own: screens, models, effects, scenes.</summary>
public sealed class ShowTests : IDisposable
{
    readonly ShowStage stage = new();

    public void Dispose() => stage.Dispose();

    public static TheoryData<string> Names => [.. ShowStage.All.Keys];

    [Theory, MemberData(nameof(Names))]
    public void It_opens_without_a_fault(string name)
    {
        stage.Open(name);
        for (var i = 0; i < 20; i++)
            stage.Draw();
        Assert.Empty(stage.Faults);
    }
}
