using System.Numerics;
using Engine.Particles;

namespace Journeys.Tests;

/// <summary>The islanders' little scenes, in fast motion.</summary>
public sealed class LittleSceneTests : IDisposable
{
    readonly ShowStage stage = new();

    public void Dispose() => stage.Dispose();

    /// <returns>Whether it came about in time.</returns>
    static bool Until(int seconds, Func<int, bool> isThere)
    {
        for (var frame = 0; frame < seconds * 30; frame++)
        {
            ShowStage.Step();
            if (isThere(frame))
                return true;
        }
        return false;
    }

    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    public void Every_fancy_comes_to_an_end_and_leaves_the_Mewkin_as_it_was(int tapAfter)
    {
        stage.Open("lawn");

        // A cart ends the fancy of whoever is in its way.
        foreach (var cart in World.Current.FindAll<Car>())
            cart.Owner.SetActive(false);
        var characters = ServiceLocator<ICharaManager>.Instance;
        var mewkin = characters.GetAllPlayerMewkin()[0];
        foreach (var fancy in characters.Resource!.randomActions)
        {
            mewkin.Reset(isNeedWarp: false);
            var (controller, played) = (mewkin.Animator!.Controller, Play());
            var hasEnded = Until(90, frame =>
            {
                if (frame == tapAfter * 30 && tapAfter > 0)
                    mewkin.TappedWhileRandomAction();
                Assert.True(mewkin.IsFree, $"{mewkin.CurrentState} took it away from {fancy.Name}");
                return played.IsCompleted;
            });
            async Task Play() => await mewkin.PlayRandomActionData([fancy], null, mewkin.DestroyToken);
            Assert.True(hasEnded && played.IsCompletedSuccessfully, $"{fancy.Name} doesn't end");
            Assert.True(controller == mewkin.Animator.Controller, $"{fancy.Name} leaves other motions behind");
            Assert.True(
                Enum.GetValues<CharaBase.JointType>().All(joint => mewkin.FindHoldingObject(joint) is null),
                $"{fancy.Name} leaves something in the paw");
        }
    }

    /// <summary>The other one has asked for its height, and would have a word to say to that.</summary>
    [Fact]
    public void Whoever_is_lifted_in_the_midst_of_a_friends_game_answers_no_more()
    {
        stage.Open("lawn");
        var characters = ServiceLocator<ICharaManager>.Instance;
        var (host, words) = (characters.GetAllPlayerMewkin()[0], characters.TextBalloonControl);
        var heights = characters.Resource!.randomActions.First(static fancy => fancy.ActionName == "heights");
        Assert.True(Until(300, _ =>
        {
            if (host is { IsFree: true, IsRandomAction: false })
                host.PlayRandomActionData([heights], null, host.DestroyToken).Forget();
            return words.GetBalloonList(host).Exists(static balloon => balloon.label.Text.Contains("センチ"));
        }));
        var friend = (MewkinBase)host.Blackboard!.Get<CharaBase>(BlackboardKey.Target)!;
        words.Close(friend);
        using var claim = friend.Claims.Take();
        Assert.False(Until(10, _ => words.HasBalloon(friend)));
        Assert.True(friend.IsFree);
    }

    /// <summary>Others still have their lines out. Perhaps the player has watched it bite.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void Whoever_has_caught_something_puts_the_rod_down_and_is_praised_beside_the_bridge(bool isWatched)
    {
        stage.Open("bridge");
        var bridge = FacilityManager.I.CurrentFishingControl!;
        var spot = bridge.Spots[0];
        Assert.True(Until(30, _ => spot.Mewkin is { StateWork.IsWorking: true } someone
            && someone.FindHoldingObject(CharaBase.JointType.RightGrip) is not null));
        var (angler, place) = (spot.Mewkin!, spot.Mewkin!.CachedTransform.Position);
        bridge.CanUpdateWork = !isWatched;
        ((UserFishingActivity)spot.Creation!).FinishAt = DateTime.UtcNow.AddSeconds(-5);
        Assert.True(Until(10, _ => spot.IsHervest));
        Assert.Null(angler.FindHoldingObject(CharaBase.JointType.RightGrip));
        if (isWatched)
        {
            Assert.False(Until(5, _ => angler.IsFree || angler.FindHoldingObject(CharaBase.JointType.RightGrip) is not null));
            bridge.ReleaseIdle();
        }
        Assert.True(Until(10, _ => angler is { IsFree: true, Claims.Any: true, Director.IsPlaying: true }));
        Assert.InRange(Vector3.Distance(angler.CachedTransform.Position, place), 0, 6);
        Assert.True(bridge.Spots[1].IsGrowth);
    }

    /// <summary>He was still busy with his welcome.</summary>
    [Fact]
    public void What_the_mayor_has_not_answered_by_the_time_that_the_player_leaves_he_forgets()
    {
        stage.Open("mayor-list");
        var (mayor, mind) = (MissionController.StandMewkinForRepairMission!, MissionController.StandMewkinAI!);
        string? Thought() => mayor.AIRunner.Peek()?.SMEvaluator?.ActiveChild?.Param.Name;
        Assert.True(Until(20, _ => Thought() == "Welcome"));
        mind.Tap();
        mind.CloseUI();
        Assert.True(Until(30, _ => Thought() == "Stand by"));
        mind.OpenUI();
        Assert.False(Until(10, _ => Thought()!.StartsWith("Touched", StringComparison.Ordinal)));
    }

    static readonly Dictionary<string, Func<SceneObject, bool>> Outcomes = new()
    {
        ["scene-rocket"] = static thing => thing.FindByName("rocket")?.Transform.LocalPosition.Y > 2,
        ["scene-sand"] = static thing => ((string[])["fish", "star", "cat"])
            .Any(pie => thing.Get<DecoPlayable>()!.GetObject(pie) is { Active: true }),
        ["scene-train"] = static thing => thing.FindByName("smoke")?.Get<ParticleSystem>() is { IsPlaying: true },
        ["scene-bell-ringer"] = static thing => thing.Get<DecoPlayable>()!.GetAnimator(0)?.State().Hash
            == Engine.Animation.Animator.Hash("Tune"),
    };

    /// <summary>Neither gets there alone: the Mewkin's script and the thing's have to understand each other.</summary>
    [Theory]
    [InlineData("scene-rocket")]
    [InlineData("scene-sand")]
    [InlineData("scene-train")]
    [InlineData("scene-bell-ringer")]
    public void A_thing_plays_along(string name)
    {
        stage.Open(name);
        var thing = FieldManager.I.CurrentArea!.GetDecoAll().Single(static deco => deco.Playable is { MewkinCount: > 0 }).Owner;
        Assert.False(Outcomes[name](thing));
        // Whoever would rather do something else there first takes another turn.
        Assert.True(Until(300, _ => Outcomes[name](thing)));
    }
}
