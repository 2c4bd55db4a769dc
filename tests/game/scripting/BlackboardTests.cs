/*
 * Checks how a blackboard stores typed values, falls back to its parent, asks providers and reuses
 * its memory. Most tests work on a child and its parent, made anew for each test, so that a value
 * read can be traced to the one that holds it. The allocation tests repeat their writes through
 * Timing.BytesOf and expect zero bytes.
 */
using Vorneth.VisualScripting;

namespace Game.Tests.Scripting;

public sealed class BlackboardTests
{
    readonly Blackboard parent = new();
    readonly Blackboard child;

    public BlackboardTests() => child = new Blackboard(parent);

    [Fact]
    public void Reads_are_exact_in_kind_and_fall_back_past_other_kinds()
    {
        parent.Set("key", 5);
        // The child's value is a float, so reading an int passes over it and finds the parent's 5.
        // An enum is not read from an int either and gives its default.
        child.Set("key", 1.5f);
        Assert.Equal(
            (5, 1.5f, default(DayOfWeek), null),
            (child.Get<int>("key"), child.Get<float>("key"), child.Get<DayOfWeek>("key"), child.Get<string>("key")));
        // Replaces the child's float, so the float read now gives 0, while the parent keeps its 5.
        child.Set("key", 7);
        Assert.Equal((7, 5, 0f), (child.Get<int>("key"), parent.Get<int>("key"), child.Get<float>("key")));
        parent.Set("name", "Mia");
        // A null does not hide the parent's value.
        child.Set<string?>("name", null);
        Assert.Equal("Mia", child.Get<string>("name"));
        Assert.True(child.ContainsKey("name"));
        Assert.False(child.Contains(null));
        Assert.Throws<ArgumentNullException>(() => child.Get<int>(null!));
    }

    [Fact]
    public void Providers_are_asked_on_every_read_until_a_value_takes_their_place()
    {
        var count = 0;
        child.SetProvider("count", () => ++count);
        Assert.Equal((1, 2, 3), (child.Get<int>("count"), child.Get<int>("count"), child.GetRaw("count")));
        child.Set("count", 9);
        // The counter still stands at 3, so the provider was not asked again after Set.
        Assert.Equal((9, 9, 3), (child.Get<int>("count"), child.GetRaw("count"), count));
    }

    [Fact]
    public void What_is_cleared_is_filled_again_without_garbage_and_takes_nothing_from_others()
    {
        child.Set("steps", 5);
        child.Set("pace", 1.5f);
        // Hands the stored object itself to the parent. If the child then reused it for the 6, the
        // parent's 5 would change as well.
        parent.Set("steps", child.Get<object>("steps"));
        Assert.Equal(0, Timing.BytesOf(100, () =>
        {
            child.Clear();
            child.Set("pace", 2f);
            child.Set("steps", 6);
        }));
        Assert.Equal((6, 5), (child.Get<int>("steps"), parent.Get<int>("steps")));
    }

    [Fact]
    public void Writing_a_value_again_allocates_nothing_and_reaches_those_who_share_it()
    {
        child.Set("steps", 0);
        var copy = new Blackboard();
        foreach (var key in child.GetKeys())
            copy.Set(key, child.Get<object>(key));
        Assert.Equal(0, Timing.BytesOf(100, () => child.Set("steps", child.Get<int>("steps") + 1)));
        // The copy was given the stored objects, so it follows the child's writes. The bounds
        // leave room for more than 100 runs of the measured action.
        Assert.InRange(copy.Get<int>("steps"), 100, child.Get<int>("steps"));
    }
}
