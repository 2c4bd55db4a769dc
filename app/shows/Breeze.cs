using System.Numerics;
using Engine;

namespace App.Shows;

/// <summary>Turns a part of a model steadily, or lets it swing by so many degrees.</summary>
sealed class Breeze : Component
{
    Vector3 axis;
    float speed, swing;

    /// <summary>The parts that move on their own, by their names in the models.</summary>
    static readonly (string Part, Vector3 Axis, float Speed, float Swing)[] Parts =
    [
        ("sails", Vector3.UnitZ, -26, 0), ("wheel", Vector3.UnitX, 40, 0), ("blossom", Vector3.UnitZ, 18, 0), ("cup", Vector3.UnitY, 14, 0),
        ("vane", Vector3.UnitY, 50, 55), ("spoon", Vector3.UnitY, 120, 0), ("seat", Vector3.UnitX, 95, 16), ("flag", Vector3.UnitY, 80, 20),
    ];

    public static void Blow(SceneObject island)
    {
        foreach (var model in island.Transform.Children)
            foreach (var part in model.Children)
                foreach (var (name, axis, speed, swing) in Parts)
                    if (part.Owner.Name == name)
                    {
                        var breeze = part.Owner.Add<Breeze>();
                        (breeze.axis, breeze.speed, breeze.swing) = (axis, speed, swing);
                    }
    }

    protected override void OnUpdate()
    {
        var angle = speed * (float)Clock.Now;
        Transform.LocalEuler = axis * (swing > 0 ? swing * MathF.Sin(angle * Angles.ToRadians) : angle);
    }
}
