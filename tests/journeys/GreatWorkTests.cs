using System.Numerics;
using Server;

namespace Journeys.Tests;

/// <summary>What an island builds together for weeks, here within minutes.</summary>
public sealed class GreatWorkTests
{
    const int Island = 102, First = 15, Last = 18;

    [Fact]
    public void The_tower_rises_in_four_steps_then_its_bell_rings_and_the_mayor_has_a_word_to_say()
    {
        using var game = PlayedGame.OnIsland("great-work");
        game.Restart(() => game.Change(static player =>
        {
            PlayedGame.Settle(player, reached: 15, coins: 100_000, [.. Enumerable.Range(First, Last - First + 1)]);
            // As long as the mayor has a reward for the player, he speaks of nothing else.
            foreach (var state in player.Missions.Where(
                state => player.Tables.Mission(state.MissionId).Category == MissionCategory.Objective))
                state.Status = UserMissionStatus.Received;
            player.Repairs.First(state => player.Tables.Places.Single(place => place.FixedAreaFacilityId == state.FixedAreaFacilityId)
                is { AreaId: Island, IsMayorsDream: true }).Status = FixedAreaFacilityStatus.Repaired;
        }));
        FirstPlay.AwaitIsland(game, "before");
        // His bath is whole: his list leads to the tower.
        UIOpen.OpenObjectiveMission();
        game.Await<UIRepairMissionTop>("mayor");
        game.Journey.Tap("List/Way");
        game.Await<UIFixedAreaFacilityRepairTop>("first-step");
        game.Leave();
        for (var step = First; step <= Last; step++)
        {
            game.Mend(step, $"step-{step}");
            if (step == Last)
                game.Journey.Until(
                    static () => World.Current.FindAll<AudioObjectBinder>().Exists(
                        static sound => sound.IsValid && sound.Owner.Get<SharedPlaything>() is { fixedAreaFacilityId: Last }),
                    "the bell rings");
            game.Journey.Until(static () => PlayedGame.IsFree && GameUI.I.Top.IsVisible(TransitionAnchor.All), "it has been looked at");
            game.TakePicture($"done-{step}");
        }
        game.Journey.Until(static () => Word is { IsClosing: false }, "the mayor has something to say");
        game.LookAt(Word!.Target!.CachedTransform.Position, 14f, "the mayor");
        Word!.OnClick();
        game.Journey.Until(static () => GameUI.I.Stacker.Peek is UITalkTop { TalkLog.Count: > 0 }, "he tells it");
        game.TakePicture("word");
    }

    [Fact]
    public void Whoever_left_before_the_last_step_was_seen_is_shown_it_at_the_next_visit()
    {
        using var game = PlayedGame.OnIsland("missed-great-work");
        game.Restart(() => game.Change(static player =>
        {
            PlayedGame.Settle(player, reached: 15, coins: 100_000, [.. Enumerable.Range(First, Last - First + 1)]);
            var repairs = new Repairs(player);
            for (var step = First; step <= Last; step++)
            {
                repairs.Unlock();
                if (step < Last)
                    repairs.Repair(player.Repairs.Find(step)!.UserFixedAreaFacilityId);
            }
        }));
        FirstPlay.AwaitIsland(game, "before");
        game.Journey.Until(static () => FacilityManager.I.GetFixedAreaFacilityPlanning(Last) is { Mewkin: not null }, "the carpenter is there");
        game.Tap(
            FacilityManager.I.GetFixedAreaFacilityPlanning(Last)!.CachedTransform, "last",
            static () => GameUI.I.Stacker is { Peek: UIFixedAreaFacilityRepairTop, IsProcessing: false }, "the carpenter listens");
        game.HandOver("last-materials");
        game.Journey.Until(static () => GameManager.I.IsGameTop, "the carpenter hammers");
        game.Restart();
        FirstPlay.AwaitIsland(game, "again");
        game.Journey.Until(
            static () => PlayedGame.IsFree && World.Current.FindAll<SharedPlaything>().Exists(static tower => tower.fixedAreaFacilityId == Last
                && Vector3.Distance(tower.CachedTransform.Position, CameraManager.I.Control.LookAtPosition) < 3),
            "it has been looked at");
        game.TakePicture("seen");
    }

    static UIChatIcon? Word => World.Current.FindAll<UIChatIcon>().FirstOrDefault(
        static icon => icon.Target is { IsGone: false } target && target == MissionController.StandMewkinForRepairMission);
}
