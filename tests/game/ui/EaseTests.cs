using Ease = Vorneth.CanvasUIExtension.Ease;

namespace Game.Tests.Ui;

public class EaseTests
{
    [Theory]
    [InlineData(Ease.Type.Linear, 0, 10, 1.5f, 10)]
    [InlineData(Ease.Type.Linear, 0, 10, -1, 0)]
    [InlineData(Ease.Type.InQuad, 0, 10, 1.5f, 22.5f)]
    [InlineData(Ease.Type.InOutQuad, 0, 8, 0.75f, 7)]
    [InlineData(Ease.Type.OutCubic, 0, 8, 0.5f, 7)]
    [InlineData(Ease.Type.InOutCubic, 0, 2, 1.5f, 3)]
    [InlineData(Ease.Type.InExpo, 0, 1024, 0, 1)]
    [InlineData(Ease.Type.OutBounce, 0, 1, 1, 1)]
    [InlineData(Ease.Type.InOutBack, 0, 1, 0.25f, -0.0996815f)]
    [InlineData(Ease.Type.InElastic, 5, 7, 0, 5)]
    [InlineData(Ease.Type.InElastic, 5, 7, 1, 7)]
    [InlineData((Ease.Type)99, 0, 10, 0.3f, 3)]
    public void Curves_pass_through_their_points(Ease.Type type, float start, float end, float value, float expected)
        => Assert.Equal(expected, Ease.Resolve(type)(start, end, value), 0.0001f);

    [Fact]
    public void Every_curve_leads_from_its_start_to_its_end()
    {
        foreach (var type in Enum.GetValues<Ease.Type>())
        {
            Assert.Equal(2, Ease.Resolve(type)(2, 3, 0), 0.002f);
            Assert.Equal(3, Ease.Resolve(type)(2, 3, 1), 0.002f);
        }
    }
}
