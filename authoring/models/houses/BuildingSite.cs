/*
 * Models a house that has only been begun and registers it as an unfinished place. Floor, posts,
 * wall, piles and sign make up one part that stands still; the flag is a second part with its
 * pivot at the mast. The small builders take the foot of their pile or sign, so each can be moved
 * as a whole.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Houses;

/// <summary>Will be a house soon: a floor, the first posts and beams, boards and bricks in piles, and a flag for luck.</summary>
public sealed record BuildingSite : ClayModel
{
    static readonly Color Fresh = Color.Hex("#EFC58C");
    static readonly Color Brick = Color.Hex("#E08A68");
    /// <summary>
    /// The foot of the tallest post, which Posts lists again with the same x and z and a height of
    /// 3.2. The ball and the flag are measured from here, so both places must change together.
    /// </summary>
    static readonly Vector3 Mast = new(1.25f, 0, -1.15f);

    /// <summary>
    /// The planks end at 0.31, which is the height given to the pile of bricks that rests on them.
    /// Boards and sign stand on the ground before the floor and so begin at 0.
    /// </summary>
    public override IEnumerable<Part> Parts() =>
    [
        new("frame",
        [
            Block(0, 0.12f, -0.1f, 3.0f, 0.24f, 2.6f, 0.06f).In(Palette.Stone),
            Block(0, 0.26f, -0.1f, 2.7f, 0.1f, 2.3f, 0.04f).In(Fresh)
                .Paint(Bands(Vector3.UnitX, 0.34f, 0.03f), Color.Hex("#D3A06C"), 0.02f),
            .. Posts(), .. FirstWall(), .. Boards(new(-1.2f, 0, 1.62f)), .. Bricks(new(0.35f, 0.31f, -0.55f)), .. Sign(new(1.2f, 0, 1.62f)),
            Ball(Mast + new Vector3(0, 3.25f, 0), 0.09f).In(Palette.Sun),
        ]) { Triangles = 2900 },
        new("flag", Flag()) { Pivot = Mast + new Vector3(0, 3.0f, 0), Triangles = 250 },
    ];

    static IEnumerable<Shape> Posts()
    {
        foreach (var (x, z, height) in ((float, float, float)[])[
            (-1.25f, -1.15f, 2.1f), (1.25f, -1.15f, 3.2f), (-1.25f, 0.95f, 2.1f), (1.25f, 0.95f, 1.5f),
        ])
            yield return Limb(new(x, 0.2f, z), new(x, height, z), 0.1f).In(Fresh);
        // The beams lie at 2.05, inside the tops of the 2.1 high posts. They join the back and the
        // left side; the front right post, only 1.5 high, carries none.
        yield return Limb(new(-1.4f, 2.05f, -1.15f), new(1.4f, 2.05f, -1.15f), 0.09f).In(Palette.Wood);
        yield return Limb(new(-1.25f, 2.05f, -1.3f), new(-1.25f, 2.05f, 1.1f), 0.09f).In(Palette.Wood);
    }

    /// <summary>The back wall has got as far as this.</summary>
    static IEnumerable<Shape> FirstWall()
    {
        // Each row has one brick less, 6, 5, 4 and 3, so the wall steps down to the right. Odd
        // rows are shifted by 0.14 to keep the joints from lining up. The steps of 0.39 and 0.23
        // are 0.02 more than a brick, which leaves the joints open.
        for (var row = 0; row < 4; row++)
            for (var i = 0; i < 6 - row; i++)
                yield return Block(-0.98f + i * 0.39f + row % 2 * 0.14f, 0.42f + row * 0.23f, -1.12f, 0.37f, 0.21f, 0.26f, 0.04f)
                    .In(Color.Lerp(Brick, Color.White, (i + row * 2) % 3 * 0.1f));
    }

    static IEnumerable<Shape> Boards(Vector3 foot)
    {
        // The boards turn from -10 to 11 degrees in steps of 7. Turning comes before moving, so
        // each turns on the pile's middle and not around the site.
        for (var i = 0; i < 4; i++)
            yield return Block(0, 0.07f + i * 0.11f, 0, 0.9f, 0.1f, 0.5f - i * 0.04f, 0.03f).In(i % 2 == 0 ? Fresh : Palette.Wood)
                .Turned(0, i * 7f - 10f, 0).Moved(foot);
    }

    static IEnumerable<Shape> Bricks(Vector3 foot)
    {
        // The rows' middles are 0.2 apart, a brick's height, so they touch. The height also
        // lightens the colour, from 0.033 below to 0.153 at the top.
        foreach (var (x, y) in ((float, float)[])[(-0.3f, 0.11f), (0, 0.11f), (0.3f, 0.11f), (-0.15f, 0.31f), (0.15f, 0.31f), (0, 0.51f)])
            yield return Block(foot + new Vector3(x, y, 0), new(0.28f, 0.2f, 0.4f), 0.04f).In(Color.Lerp(Brick, Color.White, y * 0.3f));
    }

    /// <summary>A board that tells what this will be, one day.</summary>
    static IEnumerable<Shape> Sign(Vector3 foot)
    {
        var board = foot + new Vector3(0, 0.82f, 0);
        yield return Limb(foot + new Vector3(0.26f, 0, -0.04f), foot + new Vector3(0.26f, 0.7f, -0.04f), 0.045f).In(Palette.Wood);
        yield return Limb(foot + new Vector3(-0.26f, 0, -0.04f), foot + new Vector3(-0.26f, 0.7f, -0.04f), 0.045f).In(Palette.Wood);
        yield return Block(board, new(0.9f, 0.56f, 0.1f), 0.05f).In(Palette.Sun);
        // Smaller than the yellow board but 0.03 thicker, so it stands out by 0.015 and leaves a
        // yellow frame around it.
        yield return Block(board, new(0.76f, 0.42f, 0.13f), 0.04f).In(Palette.Cream);
    }

    static Shape[] Flag()
    {
        // The same point as the flag's pivot in Parts. The cloth is moved there before it is
        // painted, so the stripes are laid out in the site's measure and not from the cloth's own
        // corner.
        var top = Mast + new Vector3(0, 3.0f, 0);
        return [Slab(0, 0.05f, 0.02f, new(0.08f, 0.2f), new(0.85f, 0), new(0.08f, -0.2f))
            .Moved(top)
            .In(Palette.Berry)
            .Paint(Bands(Vector3.UnitX, 0.3f, 0.1f, 1.5f), Palette.Cream, 0.02f)];
    }
}

sealed class UnfinishedHouse() : UnfinishedPlace(9034, new BuildingSite(), Art.Houses.BuildingSite);
