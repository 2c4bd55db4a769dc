/*
 * Runs a product line along a path of three points and notes which products reach its first and
 * last point. Lay builds the line in an inactive house and returns the parts of an active copy, so
 * the tests never run the draft. Run then moves the world and executes the line in steps of 0.05
 * seconds.
 */
using System.Numerics;
using static Mewkin2.FacilityLoopCreateObject;

namespace Game.Tests.Field;

public sealed class ProductLineTests
{
    readonly World world = new();
    readonly SceneObject house = new("house");

    sealed class Note : FacilityLoopActionBase
    {
        public List<int> Arrived { get; } = [];
        public override void OnArrived(Product product, FacilityLoopCreateObject line) => Arrived.Add(product.ProductId);
    }

    /// <summary>Two units long; the line's products are called by their numbers.</summary>
    (FacilityLoopCreateObject Line, Note First, Note Last) Lay(CreateType type, float every, params Product[] products)
    {
        var way = new SceneObject("way", house.Transform).Transform;
        for (var i = 0; i < 3; i++)
            new SceneObject($"{i}", way).Transform.LocalPosition = new Vector3(i, 0, 0);
        var (first, last) = (way.Child(0).Owner.Add<Note>(), way.Child(2).Owner.Add<Note>());
        foreach (var product in products)
            product.Objects = [new() { ProductObject = new SceneObject("loaf", house.Transform) }];
        house.SetActive(false);
        var line = house.Add<FacilityLoopCreateObject>();
        line.createType = type;
        line.createMarginTime = every;
        line.productObjects = products;
        line.pathRoot = way;
        line.speed = 2f;
        var copy = house.Copy();
        copy.SetActive(true);
        // The notes come in the order of the points: first the start of the way, then its end.
        return (copy.Get<FacilityLoopCreateObject>()!, copy.FindAll<Note>()[0], copy.FindAll<Note>()[1]);
    }

    void Run(FacilityLoopCreateObject line, float seconds)
    {
        // The margin keeps rounding in the sum from adding a step: 0.5 seconds are ten steps.
        for (var time = 0f; time < seconds - 0.01f; time += 0.05f)
        {
            world.Step(0.05f);
            // Executed twice in each step on purpose, as the pace must follow the clock and not
            // the number of calls.
            line.OnExecute();
            line.OnExecute();
        }
    }

    [Fact]
    public void Products_come_in_turn_and_travel_to_the_end_however_often_they_are_ticked()
    {
        var (line, first, last) = Lay(CreateType.Order, 1f, new(), new(), new());
        line.OnRun();
        Run(line, 0.5f);
        Assert.Equal([0], first.Arrived);
        Assert.Empty(last.Arrived);
        Run(line, 3.3f);
        // After 3.8 seconds products have set out at about 0, 1, 2 and 3. Two units at speed 2
        // take one second, so the fourth is still on its way, and stopping keeps it from arriving.
        Assert.Equal([0, 1, 2, 0], first.Arrived);
        Assert.Equal([0, 1, 2], last.Arrived);
        line.OnStop();
        Run(line, 2f);
        Assert.Equal((4, 3), (first.Arrived.Count, last.Arrived.Count));
    }

    /// <summary>Then there is nothing to choose from.</summary>
    [Fact]
    public void A_line_goes_on_while_all_of_its_products_have_a_pause()
    {
        var (line, first, _) = Lay(CreateType.Random, 0.2f, new Product { Margin = 3 });
        line.OnRun();
        Run(line, 2.1f);
        // An interval of 0.2 gives about ten turns in 2.1 seconds; a line that waited for its only
        // product's pause would fall far short.
        Assert.True(first.Arrived.Count > 8, $"{first.Arrived.Count}");
    }
}
