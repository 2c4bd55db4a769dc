/*
 * Checks the values of curves and eases against numbers worked out by hand. The curves are built
 * once in a table and looked up by name, because an attribute can hold a string but not a Curve.
 * The eases are taken from the enum itself, so a new member is tested without a change here.
 */
using Xunit;

namespace Engine.Tests;

public sealed class CurveTests
{
    const float Third = CurveKey.PlainWeight;

    static readonly Dictionary<string, Curve> Curves = new()
    {
        ["smooth"] = Curve.Smooth(),
        ["linear"] = Curve.Linear(1, 10, 3, 20),
        ["beyond"] = new(new CurveKey(0, 0, 0, 6), new CurveKey(1, 1, 0, 0)),
        ["step"] = new(new CurveKey(0, 1, 0, float.PositiveInfinity), new CurveKey(1, 2)),
        // A long slope at the start holds the value down for longer than the plain one.
        ["weighted"] = new(new CurveKey(0, 0, 0, 0, Third, 0.9f), new CurveKey(1, 1, 0, 0, 0.1f)),
        ["repeat"] = new(new CurveKey(0, 0, 1, 1), new CurveKey(2, 2, 1, 1)) { Before = CurveEnds.Mirror, After = CurveEnds.Repeat },
        ["empty"] = new(),
    };

    /// <summary>
    /// Smooth at 0.25 is 3t² - 2t³ = 0.1875 - 0.03125. "beyond" leaves its first key with a slope
    /// of 6, which adds 6 / 8 to the middle value of 0.5. "repeat" is 2 long, so 2.5 falls on 0.5,
    /// and -0.5 is mirrored to the same place.
    /// </summary>
    [Theory]
    [InlineData("smooth", 0.25f, 0.15625f)]
    [InlineData("smooth", 2f, 1f)]
    [InlineData("linear", 1.5f, 12.5f)]
    [InlineData("linear", 0f, 10f)]
    [InlineData("beyond", 0.5f, 1.25f)]
    [InlineData("step", 0.99f, 1f)]
    [InlineData("step", 1f, 2f)]
    [InlineData("weighted", 0.5f, 0.1408f)]
    [InlineData("repeat", 2.5f, 0.5f)]
    [InlineData("repeat", -0.5f, 0.5f)]
    [InlineData("empty", 1f, 0f)]
    public void A_curve_has_a_value_between_and_beyond_its_keys(string curve, float time, float expected)
        => Assert.Equal(expected, Curves[curve].Evaluate(time), 0.01f);

    /// <summary>All of them start at 0 and end at 1, and the two halves of an in-out ease mirror each other.</summary>
    [Fact]
    public void Every_ease_leads_from_start_to_end()
    {
        foreach (var ease in Enum.GetValues<Ease>())
        {
            Assert.Equal(0f, ease.At(0f), 0.001f);
            Assert.Equal(1f, ease.At(1f), 0.001f);
            // Goes by the name, so an in-out ease has to begin with "InOut" to be checked for
            // symmetry.
            if (ease.ToString().StartsWith("InOut"))
                Assert.Equal(1f, ease.At(0.2f) + ease.At(0.8f), 0.001f);
        }
        Assert.Equal(0.75f, Ease.OutQuad.At(0.5f));
        Assert.Equal(0.7071f, Ease.OutSine.At(0.5f), 0.001f);
        Assert.True(Ease.OutBack.At(0.7f) > 1f);
        Assert.Equal(0.765625f, Ease.OutBounce.At(0.5f), 0.0001f);
    }
}
