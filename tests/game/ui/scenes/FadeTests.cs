/*
 * Calls the transition hooks of a FadeController directly, with no world or manager, and checks
 * which fades it asks for and how long they last. The leaving scene's pause or finish time sets
 * the fade out, the coming scene's start time the fade in.
 */
using System.Collections;
using Vorneth.SceneManagement;

namespace Game.Tests.Scenes;

public class FadeTests
{
    /// <summary>
    /// Records each request and returns no routine, so nothing is drawn or waited for.
    /// </summary>
    sealed class Fades : FadeController
    {
        public readonly List<(string Way, float Length)> Drawn = [];
        protected override float GetDefaultFadeDuration() => 0.25f;
        protected override IEnumerator? OnRequestFadeIn(float length, object? arg) => Draw("in", length);
        protected override IEnumerator? OnRequestFadeOut(float length, object? arg) => Draw("out", length);

        IEnumerator? Draw(string way, float length)
        {
            Drawn.Add((way, length));
            return null;
        }
    }

    sealed class Faded(FadeConfig config) : GameScene, IHasFadeConfig
    {
        public Faded() : this(default) { }
        public FadeConfig GetFadeConfig() => config;
    }

    /// <summary>
    /// If both times are zero there is no fade at all. If only one is, the default of 0.25 fills
    /// in: a start of 0.5 with no pause gives 0.25 out and 0.5 in.
    /// </summary>
    [Theory]
    [InlineData(0, 0, null, null)]
    [InlineData(0.5f, 0, 0.25f, 0.5f)]
    [InlineData(0, 0.5f, 0.5f, 0.25f)]
    [InlineData(0.1f, 0.2f, 0.2f, 0.1f)]
    public void What_is_covered_is_uncovered(float start, float pause, float? fadeOut, float? fadeIn)
    {
        // The nines fill the times that must not be used here; a 9 in the result would show that
        // the wrong one was read.
        var (fades, next, last) = (new Fades(), new Faded(new FadeConfig(start, 9, 9, 9)), new Faded(new FadeConfig(9, 9, pause, 9)));
        fades.OnStartPushTransition(next, last);
        fades.OnFinishPushTransition(next, last);
        Assert.Equal(fadeOut is null ? [] : new[] { ("out", fadeOut.Value), ("in", fadeIn!.Value) }, fades.Drawn);
    }

    [Fact]
    public void The_longest_farewell_counts()
    {
        var fades = new Fades();
        GameScene[] lasts =
        [
            new Faded(FadeConfig.NONE.Finish(0.3f)),
            new Faded(FadeConfig.NONE.Finish(0.7f)),
            new Faded(FadeConfig.NONE.Finish(0.1f)),
        ];
        fades.OnStartChangeTransition(new Faded(), lasts);
        fades.OnStartExitTransition(null, lasts);
        Assert.Equal([("out", 0.7f), ("out", 0.7f)], fades.Drawn);
    }
}
