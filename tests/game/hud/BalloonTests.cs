using Engine;
using Engine.UI;
using Game.Tests.Characters;
using Mewkin2;
using Xunit;

namespace Game.Tests.Hud;

public sealed class BalloonTests : IDisposable
{
    readonly Village village = new();

    public void Dispose() => village.Dispose();

    UITextBalloon Speak(Doll speaker, float x)
    {
        var root = SceneObject.Rect("balloon", GameUI.I.WorldUIEffectRoot);
        var balloon = root.Add<UITextBalloon>();
        balloon.CanvasGroup = root.Add<CanvasGroup>();
        balloon.Paper = SceneObject.Rect("paper", root.Transform).RectTransform;
        balloon.Paper.Size = new(200, 100);
        balloon.Label = balloon.Paper.Owner.Add<Label>();
        balloon.Transform.Position = new(x, 0, 0);
        balloon.Open(new UITextBalloon.Data(speaker, "ニャ!", null));
        return balloon;
    }

    [Theory]
    [InlineData(250, false, 1, 1)]
    [InlineData(100, false, 0, 1)]
    [InlineData(100, true, 1, 0)]
    public void Of_two_balloons_in_one_place_the_newer_is_read_unless_the_older_answers_the_player(float distance, bool isAnswer, float older, float newer)
    {
        var game = SceneObject.DraftRect("game").Add<GameUI>();
        game.Stacker = SceneObject.Rect("stacker", game.Transform).Add<GameUIStacker>();
        game.WorldUIEffectRoot = SceneObject.Rect("markers", game.Transform).RectTransform;
        Template.From(game.Owner).Instantiate();
        var (first, second) = (village.Settle(), village.Settle(2, 2));
        if (isAnswer)
        {
            village.Resource.TapActionData = new TapActionData { DataList = [new() { MainSequence = Village.Act(3), StateType = TapActionData.StateType.Idle }] };
            Village.Tap(first);
        }
        var balloons = (Speak(first, 0), Speak(second, distance));
        village.Meadow.Step(0.5f);
        Assert.Equal((isAnswer, older, newer), (first.IsTapState, balloons.Item1.CanvasGroup.Alpha, balloons.Item2.CanvasGroup.Alpha));
    }
}
