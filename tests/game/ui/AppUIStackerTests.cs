using Engine;
using Engine.UI;
using Mewkin2;
using Vorneth;
using Vorneth.CanvasUIExtension;
using Xunit;

namespace Game.Tests.Ui;

public class AppUIStackerTests
{
    readonly World world = new();
    readonly GameUIStacker stacker;

    public AppUIStackerTests()
    {
        var draft = SceneObject.DraftRect("stacker");
        draft.Add<GameUIStacker>().fader = SceneObject.Rect("dim", draft.Transform).Add<Image>();
        stacker = Template.From(draft).Instantiate<GameUIStacker>();
    }

    sealed class Letter : AppStackableUIBase<AppUIStackerDefaultParam>;

    Letter Open(bool isDim)
    {
        var letter = SceneObject.DraftRect("letter");
        letter.Add<Letter>();
        var loaded = new Future<Template>();
        loaded.Success(Template.From(letter));
        var push = stacker.Push<Letter>("letter", new AppUIStackerDefaultParam { enableFader = isDim, loadFunction = _ => loaded })!;
        // What is at hand is there with the tap itself.
        Assert.NotNull(stacker.Peek);
        Run();
        return push.Value;
    }

    void Run()
    {
        for (var i = 0; i < 15; i++)
            world.Step(1 / 30f);
    }

    string Order => string.Join(' ', stacker.Transform.Children.Where(child => child.Owner.ActiveSelf).Select(child => child.Owner.Name));

    [Fact]
    public void TheDimmingLiesBehindTheTopScreenThatWantsIt()
    {
        Open(isDim: true);
        Assert.Equal("dim letter", Order);
        var second = Open(isDim: true);
        Assert.Equal("letter dim letter", Order);
        var isAnswered = false;
        second.OnEscape(() => isAnswered = true);
        Run();
        Assert.True(isAnswered);
        Assert.Equal("dim letter", Order);
        Open(isDim: false);
        Assert.Equal("letter letter", Order);
        stacker.PopAll();
        Run();
        Assert.Equal("", Order);
    }
}
