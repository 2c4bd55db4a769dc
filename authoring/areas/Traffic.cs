using System.Numerics;
using Authoring.Clay;
using Authoring.Models.Islands;
using Engine;
using Engine.Physics;
using Mewkin2;

namespace Authoring.Areas;

/// <summary>The mail goes around the island on the outer path, day in, day out.</summary>
sealed class Traffic : IContent
{
    const string Model = "model/mailcart";
    const float Pace = 0.9f, Spacing = 1.2f;

    /// <summary>From the crossing to the east and back from the west.</summary>
    static readonly Vector2[] Round =
    [
        new(0, -2.6f), new(8f, -2.7f), new(12.2f, -2.1f), new(13.6f, 0.5f), new(13.8f, 5f), new(12.6f, 8.8f), new(9.5f, 9.1f), new(5.4f, 9f),
        new(-5.4f, 9f), new(-9.5f, 9.1f), new(-12.6f, 8.8f), new(-13.8f, 5f), new(-13.6f, 0.5f), new(-12.2f, -2.1f), new(-8f, -2.7f),
    ];

    public void Declare(ContentList list)
        => list.AddMany(Model, static package => Workshop.Pack(package, ContentList.NameOf(Model), static root => Workshop.Fill(root, Kiln.Fire(new MailCart()))));

    public static void Send(Transform root, Island plan)
    {
        var road = new SceneObject("mail round", root).Transform;
        foreach (var place in Along(Round))
            new SceneObject("stop", road).Transform.LocalPosition = plan.Place(place.X, place.Y);
        var cart = Workshop.Place(ContentBuild.Get<Template>(Model), root);
        (cart.Name, cart.Transform.LocalPosition) = ("mail cart", road.Child(road.ChildCount - 1).LocalPosition);
        var bumper = cart.Add<BoxCollider>();
        (bumper.IsTrigger, bumper.Center, bumper.Size) = (true, new Vector3(0, 0.3f, 0.15f), new Vector3(0.6f, 0.6f, 1.2f));
        var car = cart.Add<Car>();
        (car.pathRoot, car.speed) = (road, Pace);
        car.wheels = [.. cart.Transform.Children.Where(static part => part.Owner.Name.StartsWith("wheel", StringComparison.Ordinal))];
    }

    /// <summary>A smooth round through the corners, its points close enough to follow the ground.</summary>
    static IEnumerable<Vector2> Along(Vector2[] corners)
    {
        for (var i = 0; i < corners.Length; i++)
        {
            var (a, b, c, d) = (corners[(i + corners.Length - 1) % corners.Length], corners[i], corners[(i + 1) % corners.Length], corners[(i + 2) % corners.Length]);
            var steps = (int)MathF.Ceiling(Vector2.Distance(b, c) / Spacing);
            for (var step = 0; step < steps; step++)
                yield return Curve(a, b, c, d, (float)step / steps);
        }
    }

    static Vector2 Curve(Vector2 a, Vector2 b, Vector2 c, Vector2 d, float t)
        => 0.5f * (2f * b + (c - a) * t + (2f * a - 5f * b + 4f * c - d) * t * t + (3f * b - a - 3f * c + d) * t * t * t);
}
