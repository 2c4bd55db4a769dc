/*
 * Sends two carts around the island on one closed loop. Declare packs each cart's model under
 * "model/" plus its name, and Send later fetches it by that path, so the names in Carts tie the
 * two together. Along turns the corners in Round into closely spaced points; Send lays these down
 * as stops for each cart, and SetOut places the cart and hands its stops to a Car.
 */
using Authoring.Clay;
using Authoring.Models.Islands;
using Authoring.Sounds;
using Engine.Physics;

namespace Authoring.Areas;

/// <summary>The mail and the milk go around the island on the outer path, day in, day out. The milk is in more of a hurry.</summary>
sealed class Traffic : IContent
{
    const float Spacing = 1.2f;

    /// <summary>
    /// Start is the share of the round at which a cart's stops begin, so 0.5 puts the milk cart
    /// half the stops ahead of the mail cart.
    /// </summary>
    static readonly (string Name, MailCart Model, float Pace, uint Sound, float Start)[] Carts =
    [
        ("mailcart", new(), 0.9f, LifeSounds.MailCart, 0),
        ("milkcart", new(IsMilk: true), 1.25f, LifeSounds.MilkCart, 0.5f),
    ];

    /// <summary>From the crossing to the east and back from the west.</summary>
    static readonly Vector2[] Round =
    [
        new(0, -2.6f), new(8f, -2.7f), new(12.2f, -2.1f), new(13.6f, 0.5f), new(13.8f, 5f), new(12.6f, 8.8f), new(9.5f, 9.1f),
        new(5.4f, 9f),
        new(-5.4f, 9f), new(-9.5f, 9.1f), new(-12.6f, 8.8f), new(-13.8f, 5f), new(-13.6f, 0.5f), new(-12.2f, -2.1f), new(-8f, -2.7f),
    ];

    public void Declare(ContentList list)
    {
        foreach (var (name, model, _, _, _) in Carts)
            list.AddMany($"model/{name}", package => Workshop.Pack(package, name, root => Workshop.Fill(root, Kiln.Fire(model))));
    }

    public static void Send(Transform root, Island plan)
    {
        // Along is lazy; the array walks it once for both carts and gives the length that the wrap
        // below needs.
        Vector2[] round = [.. Along(Round)];
        foreach (var (name, _, pace, sound, start) in Carts)
        {
            // Each cart gets a road of its own, since its stops begin elsewhere.
            var road = new SceneObject($"{name}'s round", root).Transform;
            var first = (int)(start * round.Length);
            for (var i = 0; i < round.Length; i++)
                new SceneObject("stop", road).Transform.LocalPosition = plan.Place(
                    round[(first + i) % round.Length].X, round[(first + i) % round.Length].Y);
            SetOut(root, road, name, pace, sound);
        }
    }

    static void SetOut(Transform root, Transform road, string name, float pace, uint sound)
    {
        // The cart stands on the last stop, which on the closed loop is the neighbour of the
        // first.
        var cart = Workshop.Place(ContentBuild.Get<Template>($"model/{name}"), root);
        (cart.Name, cart.Transform.LocalPosition) = (name, road.Child(road.ChildCount - 1).LocalPosition);
        var bumper = cart.Add<BoxCollider>();
        (bumper.IsTrigger, bumper.Center, bumper.Size) = (true, new Vector3(0, 0.3f, 0.15f), new Vector3(0.6f, 0.6f, 1.2f));
        var car = cart.Add<Car>();
        (car.pathRoot, car.speed, car.runningSE) = (road, pace, ContentBuild.Get<AudioData>(Sounds.Effects.PathOf(sound)));
        // Wheels are found by name, so a wheel part whose name starts otherwise is left out
        // without an error.
        car.wheels = [.. cart.Transform.Children.Where(static part => part.Owner.Name.StartsWith("wheel", StringComparison.Ordinal))];
    }

    /// <summary>A smooth round through the corners, its points close enough to follow the ground.</summary>
    static IEnumerable<Vector2> Along(Vector2[] corners)
    {
        for (var i = 0; i < corners.Length; i++)
        {
            // The indices wrap, so the curve also closes from the last corner to the first.
            var a = corners[(i + corners.Length - 1) % corners.Length];
            var b = corners[i];
            var c = corners[(i + 1) % corners.Length];
            var d = corners[(i + 2) % corners.Length];
            // Rounded up, so steps are no longer than Spacing on the straight line: 8 units from
            // the first corner to the second give 8 / 1.2 = 6.7, thus 7 steps.
            var steps = (int)MathF.Ceiling(Vector2.Distance(b, c) / Spacing);
            // Stops short of 1, because the next corner begins with that point and it would
            // otherwise come twice.
            for (var step = 0; step < steps; step++)
                yield return Soft.Bend(a, b, c, d, (float)step / steps);
        }
    }
}
