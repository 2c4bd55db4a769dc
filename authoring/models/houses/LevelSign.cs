using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Houses;

/// <summary>Stands in the front garden of a house and has a star for each level that it has reached.</summary>
public sealed record LevelSign(int Level) : ClayModel
{
    const float StarStep = 0.13f, BoardHeight = 0.44f;

    public const int Highest = 5;

    /// <summary>To the left of the door, low and near enough to be in the picture of whoever looks into the house.</summary>
    public static readonly Vector3 Place = new(-0.78f, 0, 1.65f);

    float Width => 0.29f + (Level - 1) * StarStep;

    public override IEnumerable<Part> Parts() => [new("sign", [.. Board(), .. Stars(), .. Top()]) { Triangles = 500 + 90 * Level }];

    IEnumerable<Shape> Board() =>
    [
        Limb(new(0, 0, -0.03f), new(0, BoardHeight, -0.03f), 0.045f).In(Palette.Wood),
        Block(0, BoardHeight, 0, Width + 0.09f, 0.37f, 0.07f, 0.035f).In(Level < Highest ? Palette.Wood : Palette.Sun),
        Block(0, BoardHeight, 0.025f, Width, 0.28f, 0.07f, 0.03f).In(Palette.Cream),
    ];

    IEnumerable<Shape> Stars()
    {
        for (var i = 0; i < Level; i++)
            yield return Star(0.066f).Moved(new((i - (Level - 1) / 2f) * StarStep, BoardHeight, 0)).In(Palette.Sun);
    }

    static Shape Star(float radius)
    {
        var tips = new Vector2[10];
        for (var i = 0; i < tips.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 5f);
            tips[i] = new Vector2(sin, cos) * (i % 2 == 0 ? radius : radius * 0.55f);
        }
        return Slab(0.07f, 0.05f, 0.015f, tips);
    }

    /// <summary>A sprout that has become a flower on the highest level.</summary>
    IEnumerable<Shape> Top()
    {
        var top = new Vector3(0, BoardHeight + 0.2f, 0);
        yield return Egg(top + new Vector3(-0.06f, 0.05f, 0), new(0.07f, 0.035f, 0.03f)).In(Palette.Teal);
        yield return Egg(top + new Vector3(0.06f, 0.05f, 0), new(0.07f, 0.035f, 0.03f)).In(Palette.Teal);
        if (Level == Highest)
            yield return Ball(top + new Vector3(0, 0.1f, 0), 0.07f).In(Palette.Berry);
    }
}

sealed class LevelSigns : IContent
{
    public void Declare(ContentList list)
    {
        for (var i = 1; i <= LevelSign.Highest; i++)
        {
            var level = i;
            list.Add(FacilityControl.PathOfLevel(level), () => Template.From(Plant(level)));
        }
    }

    static SceneObject Plant(int level)
    {
        var root = SceneObject.Draft($"facility_level_{level}");
        Workshop.Fill(root.Transform, Kiln.Fire(new LevelSign(level)));
        return root;
    }
}
