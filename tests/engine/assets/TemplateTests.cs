/*
 * Checks that copies made from a template have their own values and that references inside the
 * tree lead to the copy's own objects. Tree builds a top object with one child, each with a Sign,
 * whose fields cover the kinds of value to be copied. Sign also writes its hooks to a static log,
 * from which the order of creation is read, and two tests set limits on time and memory.
 */
using System.Numerics;
using Xunit;

namespace Engine.Tests;

public sealed class TemplateTests
{
    readonly World world = new();

    public enum Mood { Calm, Merry }

    [Serializable]
    public class Reward
    {
        public int Amount = 1;
        public Sign? Shown;
    }

    [Serializable]
    public sealed class RareReward : Reward
    {
        public string Title = "";
    }

    [Serializable]
    public struct Slot
    {
        public Sign? Held;
        public float Weight;
    }

    public class Sign : Component
    {
        /// <summary>
        /// Shared by all signs, the originals included, so a test clears it just before the calls
        /// it wants to observe.
        /// </summary>
        public static readonly List<string> Log = [];

        public int Number = 7;
        public string? Text;
        public Mood Mood;
        public Vector3[] Points = [];
        public List<Sign> Friends = [];
        public Reward? Reward;
        public Slot[] Slots = [];
        public SceneObject? Lamp;
        public SavedEvent Clicked = new();
        /// <summary>
        /// The attributes turn the usual choice around: this public field is left out, while the
        /// private field hidden is copied.
        /// </summary>
        [NotSaved] public int Touched;
        [Saved] float hidden;
        int unsaved;

        public (float Hidden, int Unsaved) Inner { get => (hidden, unsaved); set => (hidden, unsaved) = value; }
        public void Press(int by) => Touched += by;
        protected override void OnCreate() => Log.Add("create " + Owner.Name);
        protected override void OnEnable() => Log.Add("enable " + Owner.Name);
    }

    static (SceneObject Top, Sign Upper, Sign Lower) Tree()
    {
        var top = new SceneObject("Top");
        var upper = top.Add<Sign>();
        var lower = new SceneObject("Lower", top.Transform).Add<Sign>();
        lower.Transform.LocalPosition = new Vector3(1, 2, 3);
        return (top, upper, lower);
    }

    [Fact]
    public void A_copy_has_its_own_values_and_leads_to_its_own_parts()
    {
        var (top, upper, lower) = Tree();
        // Stands outside the copied tree, so the copy must refer to this very object and not to a
        // new one.
        var outside = new SceneObject("Outside").Add<Sign>();
        (upper.Number, upper.Text, upper.Mood, upper.Touched, upper.Inner) = (3, "hello", Mood.Merry, 9, (2.5f, 4));
        upper.Points = [Vector3.One];
        upper.Friends = [lower, outside];
        upper.Reward = new RareReward { Amount = 5, Title = "Gold", Shown = lower };
        upper.Slots = [new Slot { Held = lower, Weight = 2 }];
        upper.Lamp = lower.Owner;
        upper.Clicked.Bind(lower.Press, 6);

        var copy = Template.From(top).Instantiate();
        var (up, low) = (copy.Get<Sign>()!, copy.FindPath("Lower")!.Get<Sign>()!);
        // The original is changed after copying; an array or reward shared with the copy would
        // show up in the assertions below.
        upper.Points[0] = default;
        upper.Reward.Amount = 0;
        // Invoking the copy's event must reach the copy's lower sign: low.Touched becomes 6 and
        // lower.Touched stays 0.
        up.Clicked.Invoke();

        // Touched goes from 9 to 0 and the second part of Inner from 4 to 0, because neither field
        // is saved.
        Assert.Equal((3, "hello", Mood.Merry, 0, (2.5f, 0)), (up.Number, up.Text, up.Mood, up.Touched, up.Inner));
        Assert.Equal([Vector3.One], up.Points);
        Assert.Equal([low, outside], up.Friends);
        var reward = Assert.IsType<RareReward>(up.Reward);
        Assert.Equal((5, "Gold", low), (reward.Amount, reward.Title, reward.Shown));
        Assert.Equal((low, 2f), (up.Slots[0].Held, up.Slots[0].Weight));
        Assert.Same(low.Owner, up.Lamp);
        Assert.Equal((0, 6), (lower.Touched, low.Touched));
        Assert.Equal(new Vector3(1, 2, 3), low.Transform.Position);
        Assert.Equal("Top", copy.Name);
    }

    [Fact]
    public void Hooks_run_once_the_whole_tree_stands()
    {
        var template = Template.From(Tree().Top);
        var parent = new SceneObject("Parent");
        // Building the original tree has already written to the log.
        Sign.Log.Clear();
        template.Instantiate(parent.Transform);
        Assert.Equal(["create Top", "create Lower", "enable Top", "enable Lower"], Sign.Log);

        Sign.Log.Clear();
        // Below an inactive parent the objects are still created, but OnEnable must not run.
        parent.SetActive(false);
        template.Instantiate(parent.Transform);
        Assert.Equal(["create Top", "create Lower"], Sign.Log);
    }

    [Fact]
    public void Switches_of_objects_and_components_are_copied()
    {
        var (top, upper, lower) = Tree();
        upper.Enabled = false;
        lower.Owner.SetActive(false);
        var copy = top.Copy();
        Assert.False(copy.Get<Sign>()!.Enabled);
        Assert.True(copy.Active);
        Assert.False(copy.FindPath("Lower")!.ActiveSelf);
    }

    [Fact]
    public void Fifty_objects_are_copied_in_a_fifth_of_a_millisecond()
    {
        var top = new SceneObject("Top");
        // 49 children and the top make fifty objects, and each child's Lamp has to be led to the
        // new top.
        for (var i = 0; i < 49; i++)
            new SceneObject("Child", top.Transform).Add<Sign>().Lamp = top;
        var template = Template.From(top);
        SceneObject? copy = null;
        // The hook destroys the previous copy, so that copies do not pile up in the world.
        Timing.AssertWithin(0.2, () => copy = template.Instantiate(), before: () => copy?.DestroyNow());
    }

    [Fact]
    public void Thousands_of_inactive_copies_cost_a_frame_nothing()
    {
        var template = Template.From(Tree().Top);
        var pool = new SceneObject("Pool");
        pool.SetActive(false);
        for (var i = 0; i < 7000; i++)
            template.Instantiate(pool.Transform);
        // This first step takes up what 7000 new copies may have left to do, so that the
        // measurements below see only ordinary frames.
        world.Step(1 / 30f);
        Assert.Equal(0, Timing.BytesOf(100, () => world.Step(1 / 30f)));
        Timing.AssertWithin(0.05, () => world.Step(1 / 30f));
    }
}
