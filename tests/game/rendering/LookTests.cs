using Vorneth;

namespace Game.Tests.Rendering;

/// <summary>How fine and how soft the picture is.</summary>
public class LookTests
{
    readonly World world = new();

    [Theory]
    [InlineData(0.25f, 1, 0.5f, 0)]
    [InlineData(0.75f, 1, 1, 0.5f)]
    [InlineData(1, 1, 1, 1)]
    public void Looks_come_on_one_after_the_other(float rate, float first, float second, float third)
    {
        var gradient = new VolumeGradient
        {
            volumeObject = new SceneObject("looks"),
            keys = [new() { Time = 1 }, new() { Time = 0 }, new() { Time = 0.5f }],
        };
        gradient.Initialize(0);
        gradient.ApplyWeight(rate, 1);
        Assert.Equal([first, second, third], gradient.keys.Select(key => key.Volume!.Weight));
    }

    [Theory]
    [InlineData("Low", QualityManager.Level.Low, false)]
    [InlineData("low", QualityManager.Level.High, true)]
    [InlineData("7", QualityManager.Level.High, true)]
    [InlineData("", QualityManager.Level.High, true)]
    public void A_quality_that_cannot_be_read_is_chosen_anew(string stored, QualityManager.Level expected, bool isChosen)
        => Assert.Equal((expected, isChosen), QualityManager.Read(stored));

    /// <summary>How long a frame takes is given in milliseconds for each quality, the finest first.</summary>
    [Theory]
    [InlineData("a good card", 0, 0, 16, 16, 16, 16)]
    [InlineData("a card whose driver was installed after the first start", 1, 0, 16, 16, 16, 16)]
    [InlineData("an old laptop", 0, 2, 90, 45, 24, 17)]
    [InlineData("a machine that waits for something else", 0, 0, 50, 49, 48, 48)]
    [InlineData("a machine too weak for all of them", 1, 3, 200, 120, 80, 60)]
    public void The_quality_follows_the_machine(string machine, int first, int expected, params int[] frames)
    {
        var (pace, level, changes) = (new QualityPace(), (QualityManager.Level)first, 0);
        var spent = new int[frames.Length];
        for (var second = 0; second < 3600; second++)
        {
            var next = pace.Judge(level, frames[(int)level] / 1000f, wanted: 1 / 60f);
            changes += next == level ? 0 : 1;
            level = next;
            spent[(int)level]++;
        }
        Assert.True(spent[expected] > 3400, $"{machine}: {string.Join(", ", spent)}");
        Assert.InRange(changes, 0, 12);
    }

    [Fact]
    public void Whoever_chooses_a_quality_keeps_it()
    {
        QualityManager.Mode = QualityManager.Level.High;
        QualityManager.Mode = QualityManager.Level.Best;
        QualityManager.Adapt(QualityManager.Level.Low);
        Assert.Equal(QualityManager.Level.Best, QualityManager.Mode);
    }

    [Fact]
    public void The_quality_decides_how_high_the_field_is_drawn()
    {
        Display.Set(1080, 2400);
        var heights = Enum.GetValues<QualityManager.Level>().Select(level =>
        {
            QualityManager.Mode = level;
            return (int)QualityManagerProbe.World;
        });
        Assert.Equal([1080, 720, 480, 360], heights);
        QualityManager.OverrideWorld.Value = QualityManager.ResolutionLevel.QVGA;
        Assert.Equal(QualityManager.ResolutionLevel.QVGA, QualityManagerProbe.World);
        QualityManager.OverrideWorld.Value = null;
        Assert.Equal(QualityManager.ResolutionLevel.HVGA, QualityManagerProbe.World);
    }

    [Theory]
    [InlineData(1080, 2340, 720, 1280, 591, 1280)]
    [InlineData(1920, 1080, 1280, 720, 1280, 720)]
    [InlineData(720, 1280, 1080, 1920, 720, 1280)]
    public void Pictures_fit_by_their_longer_side(int width, int height, int maxWidth, int maxHeight, int fittedWidth, int fittedHeight)
        => Assert.Equal(
            new Vector2Int(fittedWidth, fittedHeight),
            RenderingUtility.CalculateResolutionFitAspect(width, height, maxWidth, maxHeight));
}
