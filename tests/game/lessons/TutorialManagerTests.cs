using Engine.UI;
using Game.Tests.Ui;
using Mewkin2.Net;
using Mewkin2.VisualScripting;
using Vorneth;
using Vorneth.Net;
using Vorneth.StateMachineAssets;
using Vorneth.StateMachineAssets.Conditions;
using Vorneth.VisualScripting;

namespace Game.Tests.Lessons;

/// <summary>Lessons take turns, and whatever they took the player gets back.</summary>
public sealed class TutorialManagerTests : CommonUIFixture, IContentLoader
{
    readonly string before = AppFolders.Data;
    readonly School school = new();
    readonly Dictionary<string, Asset> content = new() { ["tutorial/setting"] = new TutorialSetting() };
    readonly List<string> heard = [];
    readonly TutorialManager manager;
    readonly ButtonMarker marker;

    public TutorialManagerTests()
    {
        Grip.IsOver = Grip.Breaks = false;
        AppFolders.Data = Directory.CreateTempSubdirectory("mewkin").FullName;
        ServiceLocator<IContentLoader>.Bind(this);
        ServiceLocator<INetworkManager>.Bind(school);
        var data = ServerDataManager.Create(new SceneObject("data").Transform);
        data.User = new User { IsTutorialEnd = true };
        data.Tutorial.Save([new Tutorial { Id = 10, AssetId = "first" }, new Tutorial { Id = 20, AssetId = "second" }]);
        Assets.Provide(TutorialUI.AssetPath, Template.From(MakeOverlay()));
        manager = new SceneObject("Lessons").Add<TutorialManager>();
        marker = Mark(MarkerName.Dialog_Button_Ok);
    }

    public override void Dispose()
    {
        base.Dispose();
        Preferences.Flush();
        TestFolder.Remove(AppFolders.Data);
        AppFolders.Data = before;
    }

    IFuture<T> IContentLoader.LoadAsync<T>(string path)
        => content.TryGetValue(path, out var asset) ? Future.From((T)asset) : throw new FileNotFoundException(path);
    bool IContentLoader.Has(string path) => content.ContainsKey(path);

    static ButtonMarker Mark(MarkerName name)
    {
        var made = Button(Common.Owner, $"{name}", 0).Owner.Add<ButtonMarker>();
        made.key = name;
        return made;
    }

    static SceneObject MakeOverlay()
    {
        var top = SceneObject.DraftRect("Tutorial");
        var ui = top.Add<TutorialUI>();
        ui.fade = Box(top, "Cover").Add<Image>();
        ui.button = ui.fade.Owner.Add<Button>();
        var hole = Box(top, "Hole");
        (ui.unmaskRect, ui.unmask, ui.shine) = (hole.Add<TargetRectFitter>(), [Box(hole, "Mask").Add<Mask>()], Box(hole, "Shine"));
        (ui.scrollSpotlightButton, ui.arrowParent) = (Button(hole, "Press", 0), Box(hole, "Arrows"));
        ui.arrows = ui.arrowParent.Add<TutorialArrowSet>();
        RectTransform Arrow(string name) => Box(Box(ui.arrowParent, name), "Body").RectTransform.Parent!.Owner.RectTransform;
        ui.arrows.arrowUp = Arrow("Up");
        ui.arrows.arrowDown = Arrow("Down");
        ui.arrows.arrowLeft = Arrow("Left");
        ui.arrows.arrowRight = Arrow("Right");
        ui.multiArrowRoot = Box(top, "More").Transform;
        ui.effectRoot = Box(top, "Effects").Transform;
        ui.movableArrowRect = Box(top, "Paw").RectTransform;
        Box(ui.movableArrowRect.Owner, "Picture").Add<Image>();
        return top;
    }

    void Teach(string name) => content[TutorialManager.PathOf(name)] = new TutorialStateMachine
    {
        Name = name, States = Work(new Grip { Name = name, Tell = heard.Add }),
    };

    static StateParam[] Work(Grip step)
    {
        var work = new StateParam { Name = "work", IsStartState = true, Actions = [step] };
        var end = new StateParam { Name = "end", IsExitState = true };
        work.Transitions = [new(end, [new FinishAllActionsConditionParam()])];
        return [work, end];
    }

    [Theory]
    [InlineData("it is over")]
    [InlineData("it is called off")]
    [InlineData("it breaks")]
    [InlineData("the player leaves the island")]
    public void However_a_lesson_ends_everything_it_took_is_given_back(string how)
    {
        Reports.Expect("as asked");
        Teach(TutorialManager.NameOf(FeatureTutorialType.Mission));
        Step();
        Assert.True(manager.IfNeedPlayFeatureTutorial(FeatureTutorialType.Mission, () => heard.Add("told")));
        StepUntil(() => heard.Count > 0);
        Assert.Equal((false, true), (marker.Button!.Interactable, manager.Holds.Has("camera")));
        switch (how)
        {
            case "it is over":
                Grip.IsOver = true;
                break;
            case "it breaks":
                Grip.Breaks = true;
                break;
            case "it is called off":
                manager.EndTutorial(null, isAbort: true).Forget();
                break;
            case "the player leaves the island":
                manager.Owner.Destroy();
                break;
        }
        StepUntil(() => Common.Stacker.IsEmpty && !Common.Stacker.IsProcessing);
        Assert.Equal((true, true, false), (marker.Button!.Interactable, manager.Holds.IsEmpty, Common.Shield.IsFilled));
        Assert.Contains("released", heard);
        if (how != "the player leaves the island")
            Assert.Equal(
                (1, how == "it is over"),
                (heard.Count(static word => word == "told"), manager.IsReadFeatureTutorial(FeatureTutorialType.Mission)));
    }

    [Fact]
    public void A_lesson_ends_beneath_a_dialog_that_waits_for_the_player()
    {
        Teach(TutorialManager.NameOf(FeatureTutorialType.Mission));
        Step();
        manager.IfNeedPlayFeatureTutorial(FeatureTutorialType.Mission);
        StepUntil(() => heard.Count > 0);
        Common.OpenDialog(UIDialog.Param.Create(UIDialog.Type.OK, "", ""));
        StepUntil(() => Common.Stacker is { Count: 2, IsProcessing: false });
        Grip.IsOver = true;
        StepUntil(() => manager.IsReadFeatureTutorial(FeatureTutorialType.Mission) && !Common.Shield.IsFilled);
        Assert.True(Common.Stacker is { Count: 1, Peek: UIDialog });
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_lesson_that_made_room_for_another_comes_again_but_not_one_that_breaks(bool makesRoom)
    {
        Reports.Expect("as asked");
        Teach(TutorialManager.NameOf(FeatureTutorialType.Mission));
        Teach(TutorialManager.NameOf(FeatureTutorialType.LotteryTicket));
        Step();
        manager.IfNeedPlayFeatureTutorial(FeatureTutorialType.Mission);
        StepUntil(() => heard.Count > 0);
        if (makesRoom)
            manager.PlayLotteryTicketTutorial();
        else
            Grip.Breaks = true;
        StepUntil(() => heard.Contains("released") && manager.CurrentFeatureType != (int)FeatureTutorialType.Mission);
        Assert.Equal(makesRoom, manager.IfNeedPlayFeatureTutorial(FeatureTutorialType.Mission));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Main_lessons_follow_each_other_and_a_refusal_lets_the_player_go(bool isRefused)
    {
        Teach("first");
        Teach("second");
        (ServerDataManager.I.User!.IsTutorialEnd, ServerDataManager.I.User.CurrentTutorialId, school.Refuses) = (false, 10, isRefused);
        Step();
        manager.Set(10);
        manager.Set(10);
        Grip.IsOver = true;
        StepUntil(() => !manager.IsTutorial && Common.Stacker.IsEmpty && !Common.Stacker.IsProcessing);
        Assert.Equal(isRefused ? ["first", "released"] : ["first", "released", "second", "released"], heard);
    }

    [Fact]
    public void Of_two_things_with_one_name_the_one_on_show_is_found()
    {
        Step();
        var newer = Mark(marker.key);
        Step();
        Assert.Equal(newer, manager.GetMarker(marker.key));
        newer.Owner.SetActive(false);
        Assert.Equal(marker, manager.GetMarker(marker.key));
        newer.Owner.SetActive(true);
        newer.Owner.Destroy();
        Step();
        Assert.Equal(marker, manager.GetMarker(marker.key));
    }

    [Fact]
    public void Every_marker_has_a_number_of_its_own()
        => Assert.Equal(Enum.GetNames<MarkerName>().Length, Enum.GetValues<MarkerName>().Distinct().Count());

    sealed class School : QuietNetwork
    {
        public bool Refuses;

        public override IFuture<TResponse> RequestAwaitable<TRequest, TResponse>(Api<TRequest, TResponse> api, bool isSheild)
        {
            var answer = new Future<TResponse>();
            if (Refuses)
            {
                answer.Fail(new InvalidOperationException("no"));
                return answer;
            }
            var user = ServerDataManager.I.User!;
            (user.IsTutorialEnd, user.CurrentTutorialId) = (user.CurrentTutorialId == 20, 20);
            answer.Success(Activator.CreateInstance<TResponse>());
            return answer;
        }
    }
}

/// <summary>Takes hold of whatever it can get.</summary>
[UniversalAction("test/grip")]
sealed class Grip : TutorialBase
{
    public static bool IsOver, Breaks;

    public Action<string> Tell = null!;

    public override IUniversalAction Derive() => new GripImpl();
}

sealed class GripImpl : TutorialBaseImpl<Grip>
{
    protected override void OnInitialize()
    {
        base.OnInitialize();
        Manager!.Holds.Take("camera", () => Param.Tell(Param.Name), () => Param.Tell("released"));
        Manager.AddDisableButtonMarker(Manager.GetMarker(MarkerName.Dialog_Button_Ok) as ButtonMarker);
        Manager.AddTempFeatureLock(GameFeature.Camera);
        SetTutorialUIRaycastTarget(true);
    }

    protected override void OnUpdate()
    {
        if (Grip.Breaks)
            throw new InvalidOperationException("as asked");
        if (Grip.IsOver)
            Terminate();
    }
}
