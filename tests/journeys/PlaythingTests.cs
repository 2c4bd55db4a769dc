using Engine;
using Mewkin2;
using Vorneth;
using Xunit;

namespace Journeys.Tests;

/// <summary>Some minutes at everything that Mewkins play with, in fast motion.</summary>
public sealed class PlaythingTests : IDisposable
{
    readonly ShowStage stage = new();

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData("island-life")]
    [InlineData("playing")]
    [InlineData("playing-more")]
    [InlineData("playing-cats")]
    public void There_is_room_to_wait_at_each_of_them_and_all_are_played_with(string name)
    {
        stage.Open(name);
        var things = FieldManager.I.CurrentArea!.GetDecoAll().Where(static deco => deco.Playable is { MaxCapacity: > 0 }).ToList();
        Assert.NotEmpty(things);
        // Somebody may just stand where others would wait.
        var (left, crowded) = (things.ToHashSet(), things.ToHashSet());
        for (var second = 0; second < 300 && left.Count + crowded.Count > 0; second++)
        {
            crowded.RemoveWhere(static thing => thing.GetMewkinWaitPoint() is not null);
            foreach (var thing in left)
                thing.Playable!.OnTap();
            for (var frame = 0; frame < 30; frame++)
                World.Current.Step(1 / 30f);
            left.RemoveWhere(static thing => thing.Playable!.ArriveMewkins.Count > 0);
        }
        Assert.True(crowded.Count == 0, $"nobody can wait at {string.Join(", ", crowded.Select(static thing => thing.Owner.Name))}");
        Assert.True(left.Count == 0, $"nobody plays with {string.Join(", ", left.Select(static thing => thing.Owner.Name))}");
        Assert.Empty(stage.Faults);
    }

    [Fact]
    public void Two_who_have_met_say_goodbye_and_both_go_their_way()
    {
        stage.Open("meeting");
        var isParting = false;
        for (var frame = 0; frame < 60 * 30 && !isParting; frame++)
        {
            World.Current.Step(1 / 30f);
            isParting = ServiceLocator<ICharaManager>.Instance.GetAllPlayerMewkin()
                .Where(static mewkin => mewkin is { StateCommunication.CurrentState: StateCommunication.State.RandomWalk, MoveControl.IsMove: true })
                .GroupBy(static mewkin => mewkin.StateCommunication!.Deco).Any(static meeting => meeting.Count() == 2);
        }
        Assert.True(isParting);
        Assert.Empty(stage.Faults);
    }
}
