using System.Collections;
using Engine.Rendering;
using Game.Tests.Data;
using Mewkin2.Net;
using Vorneth;

namespace Game.Tests.Island;

/// <summary>The way from the loaded scene to a player in control, and what comes up by itself then.</summary>
public sealed class GameManagerTests : IDisposable
{
    readonly GameData data = new();
    readonly Lookout lookout = new();
    readonly Friends friends = new();
    readonly GameManager game;

    public GameManagerTests()
    {
        data.Restart().User = new User { CurrentTutorialId = 3 };
        ServiceLocator<IFacilityManager>.Bind(friends);
        ServiceLocator<ITutorials>.Bind(friends);
        ServiceLocator<IMapView>.Bind(friends);
        ServiceLocator<ILoginBonusScreens>.Bind(friends);
        game = new SceneObject("Game").Add<GameManager>();
    }

    public void Dispose() => data.Dispose();

    [Fact]
    public void The_field_moves_before_the_player_is_in_control()
    {
        friends.Ask = () => $"{(game.IsPause ? "" : "moving ")}{(game.IsGameStart ? "started" : "")}".Trim();
        var preparation = game.StartRoutine(game.Prepare());
        while (!preparation.Done)
            lookout.Step();
        Assert.Equal((false, false), (game.IsPause, game.IsGameStart));
        lookout.Wait(1);
        Assert.True(game.IsGameStart);
        Assert.Equal(["facilities ", "map ", "work ", "lock ", "tutorial 3 moving"], friends.Heard);
    }

    [Fact]
    public void On_the_very_first_play_the_map_opens_and_the_tutorial_leads_at_once()
    {
        data.Manager.User!.CurrentTutorialId = 1;
        var preparation = game.StartRoutine(game.Prepare());
        while (!preparation.Done)
            lookout.Step();
        Assert.True(game.IsGameStart && game.IsFirstLaunch);
        Assert.Equal(["facilities ", "map ", "open map ", "work ", "lock ", "tutorial 1 "], friends.Heard);
    }

    [Fact]
    public async Task Gifts_are_shown_one_after_the_other_and_a_failure_blocks_nothing()
    {
        data.Manager.UserLoginBonusPopups = [new() { Day = 1, LoginBonus = new() }, new() { Day = 2, LoginBonus = new() }];
        await game.PlayLoginBonus();
        Assert.Empty(friends.Heard);
        game.IsForceShowLoginBonus = true;
        await game.PlayLoginBonus();
        Assert.Equal(["blur ", "gift 1 more ", "gift 2 last ", "sharp "], friends.Heard);

        data.Manager.UserLoginBonusPopups = [new() { Day = 3, LoginBonus = new() }];
        (game.IsForceShowLoginBonus, friends.Breaks) = (true, true);
        await Assert.ThrowsAsync<InvalidOperationException>(game.PlayLoginBonus);
        Assert.False(game.IsPlayingLoginBonus);
    }

    /// <summary>The subsystems around the game, which note what they are asked for.</summary>
    sealed class Friends : FieldFacilities, ITutorials, IMapView, ILoginBonusScreens
    {
        public readonly List<string> Heard = [];
        public Func<string> Ask = static () => "";
        public bool Breaks;

        Task Note(string what)
        {
            Heard.Add($"{what} {Ask()}");
            return Task.CompletedTask;
        }

        public override IEnumerator? Prepare()
        {
            yield return null;
            Note("facilities");
        }

        public override Task PrepareWork(CancellationToken token) => Note("work");

        public bool IsTutorial => false;
        public bool IsFeatureTutorial => false;
        public void Set(int tutorialId) => Note($"tutorial {tutorialId}");
        public void LockFeature() => Note("lock");
        public void PlayLotteryTicketTutorial() { }
        public bool IsLockedTapFacility(int facilityId) => false;
        public bool IsTempLocked(GameFeature feature) => false;

        public Camera? OceanCamera => null;
        public bool IsPlayingMapAnimation => false;
        public bool IsMovingClouds => false;
        Task IMapView.Prepare() => Note("map");
        void IMapView.Open() => Note("open map");

        Task ILoginBonusScreens.Open() => Breaks ? throw new InvalidOperationException("no blur") : Note("blur");
        Task ILoginBonusScreens.Show(UserLoginBonusPopup popup, bool existNext)
            => Note($"gift {popup.Day} {(existNext ? "more" : "last")}");
        Task ILoginBonusScreens.Close() => Note("sharp");
    }
}
