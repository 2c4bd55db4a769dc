using Engine;
using Xunit;

namespace Journeys.Tests;

/// <summary>Whatever can be shown on its own: screens, models, effects, scenes.</summary>
public sealed class ShowTests : IDisposable
{
    readonly ShowStage stage = new();

    public void Dispose() => stage.Dispose();

    /// <summary>All of them, or where several programs share the work, such as <c>MEWKIN_SHOWS=2/4</c>, this one's part.</summary>
    public static TheoryData<string> Names
    {
        get
        {
            var share = Array.ConvertAll(AppSettings.Get("SHOWS", "1/1").Split('/'), int.Parse);
            return [.. ShowStage.All.Keys.Where((_, i) => i % share[1] == share[0] - 1)];
        }
    }

    [Theory, MemberData(nameof(Names))]
    public void It_opens_without_a_fault(string name)
    {
        stage.Open(name);
        for (var i = 0; i < 21; i++)
            stage.Play();
        Assert.Empty(stage.Faults);
    }
}
