/*
 * Blow compares the names of a model's parts with a table and adds a Breeze, with that row's axis,
 * speed and swing, to each part that matches.
 */
namespace Authoring.Models.Islands;

/// <summary>Sets the parts in motion that models have for it.</summary>
static class Wind
{
    static readonly (string Part, Vector3 Axis, float Speed, float Swing)[] Parts =
    [
        ("sails", Vector3.UnitZ, -26, 0),
        ("wheel", Vector3.UnitX, 40, 0),
        ("ferris", Vector3.UnitZ, -9, 0),
        ("blossom", Vector3.UnitZ, 18, 0),
        ("cup", Vector3.UnitY, 14, 0),
        ("vane", Vector3.UnitY, 50, 55),
        ("spoon", Vector3.UnitY, 120, 0),
        ("seat", Vector3.UnitX, 95, 16),
        ("flag", Vector3.UnitY, 80, 20),
        ("bees", Vector3.UnitY, -55, 0),
        ("boat", Vector3.UnitZ, 70, 4),
        ("great_bell", Vector3.UnitZ, 95, 9),
    ];

    public static void Blow(SceneObject model)
    {
        // Direct children are looked at, not what hangs below them. A name fits whole or with an
        // underscore after it: "flag" and "flag_2" match, "flagpole" doesn't, nor does "bell"
        // match "great_bell".
        foreach (var part in model.Transform.Children)
            foreach (var (name, axis, speed, swing) in Parts)
                if (part.Owner.Name == name || part.Owner.Name.StartsWith($"{name}_"))
                {
                    var breeze = part.Owner.Add<Breeze>();
                    (breeze.axis, breeze.speed, breeze.swing) = (axis, speed, swing);
                }
    }
}
