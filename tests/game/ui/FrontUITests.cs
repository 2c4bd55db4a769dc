using System.Collections;
using System.Numerics;
using Vorneth;

namespace Game.Tests.Ui;

public class FrontUITests
{
    readonly World world = new();
    readonly FrontUIManager front;
    readonly List<string> log = [];

    sealed class Note : FrontUIBase<FrontUIParamBase>
    {
        protected override IEnumerator? OnClose()
        {
            yield return null;
        }

        public static readonly List<string> Tapped = [];
        public string Name = "";

        public override void OnTapScreenEnd(Vector2 position)
        {
            Tapped.Add(Name);
            Close();
        }

        public override void OnBeginStackerChange(bool isParentStacker)
        {
            if (isParentStacker)
                Close();
        }
    }

    public FrontUITests()
    {
        var note = SceneObject.DraftRect("note");
        note.Add<Note>();
        var game = SceneObject.DraftRect("game");
        var ui = game.Add<GameUI>();
        ui.m_Stacker = SceneObject.Rect("stacker", game.Transform).Add<GameUIStacker>();
        ui.m_FrontUI = SceneObject.Rect("front", game.Transform).Add<FrontUIManager>();
        ui.FrontUI.rentRootTrans = SceneObject.Rect("rent", ui.FrontUI.Transform).RectTransform;
        ui.FrontUI.poolRootTrans = SceneObject.Rect("pool", ui.FrontUI.Transform).RectTransform;
        ui.FrontUI.uiDatas = [new() { Type = FrontUIType.HintWindow, Template = Template.From(note) }];
        Template.From(game).Instantiate();
        front = GameUI.I.FrontUI;
    }

    void Step(int frames = 1)
    {
        for (var i = 0; i < frames; i++)
            world.Step(1 / 30f);
    }

    FrontUIParamBase Param(FrontUIPosition place = FrontUIPosition.Default)
        => new()
        {
            OnCompleteClose = () => log.Add("closed"),
            Position = new Vector3(10, 20, 0),
            Offset = new Vector3(0, 5, 0),
            ShowPosition = place,
        };

    [Fact]
    public void An_overlay_is_used_again_and_tells_its_end_once()
    {
        var first = front.Open(FrontUIType.HintWindow, Param());
        Assert.Equal(new Vector3(10, 25, 0), first.Transform.Position);
        Assert.True(front.IsRented(FrontUIType.HintWindow));
        front.OnTapScreenEnd(default);
        front.OnTapScreenEnd(default);
        first.Close();
        Step(3);
        Assert.Equal(["closed"], log);
        Assert.False(front.IsRented(FrontUIType.HintWindow) || first.Owner.ActiveSelf);
        Assert.Same(first, front.Open(FrontUIType.HintWindow));
        Assert.NotSame(first, front.Open(FrontUIType.HintWindow));
    }

    [Fact]
    public void Taps_reach_the_oldest_first_and_a_parameter_serves_again()
    {
        var param = Param();
        var overlays = Enumerable.Range(0, 3).Select(i => (Note)front.Open(FrontUIType.HintWindow, param)).ToArray();
        for (var i = 0; i < 3; i++)
            overlays[i].Name = $"{i}";
        Note.Tapped.Clear();
        front.OnTapScreenEnd(default);
        Step(3);
        Assert.Equal(["0", "1", "2"], Note.Tapped);
        Assert.Equal(["closed", "closed", "closed"], log);
    }

    [Fact]
    public void Opening_again_cuts_the_closing_short()
    {
        var note = front.Open(FrontUIType.HintWindow, Param());
        note.Close();
        note.Open(Param(), FrontUIType.HintWindow);
        Step(3);
        Assert.Empty(log);
        Assert.True(note.Owner.Active);
    }

    [Fact]
    public void Only_the_overlays_of_a_stacker_hear_of_its_changes()
    {
        Reports.Expect("missing");
        front.Open(FrontUIType.HintWindow, Param(FrontUIPosition.GameUI));
        var inGame = front.Open(FrontUIType.HintWindow, Param());
        GameUI.I.Stacker.Push<Component>("missing")!.Forget();
        Step(3);
        Assert.False(inGame.Owner.ActiveSelf);
        Assert.Single(front.GetRented(FrontUIType.HintWindow));
    }
}
