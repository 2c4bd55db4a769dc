/*
 * Builds a wagon with its sweets and sets up how guests come and eat there. Wagon and Sweets
 * supply the shapes of two parts, kept apart because Complete makes only the sweets eatable.
 * Complete also gives the playable an inviter, whose entry points for a lone guest come from
 * ChooseAlone. That method reads the playable's slots, so these have to exist before Complete is
 * called.
 */
using Authoring.Behaviours;
using Authoring.Behaviours.Playing;
using Authoring.Clay;
using static Authoring.Behaviours.Playing.Game;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Decorations;

/// <summary>Fish of sweet dough, still warm. Its smell goes all over the island.</summary>
public sealed record TreatWagon : ClayModel, IPlaything
{
    const string Treats = "treats";

    static readonly Color Dough = Color.Hex("#E7A75C"), Dark = Color.Hex("#8A5C3A"), Petal = Color.Hex("#FFB3C7");

    /// <summary>
    /// One place on either side of the middle, in front of the wagon and turned by 180 to look back
    /// at it.
    /// </summary>
    IEnumerable<Spot> IPlaything.Spots => [new(-0.36f, 0, 0.72f, EatTreat, 180), new(0.36f, 0, 0.72f, EatTreat, 180)];

    /// <summary>
    /// Treats has to stay the name of the sweets' part, for the eating is attached to whatever is
    /// found under it. maxInvite matches the two places in Spots.
    /// </summary>
    void IPlaything.Complete(DecoPlayable playable)
    {
        playable.Owner.FindByName(Treats)!.Add<EatableObject>().eatSequence = Acts.Of("seq_eat_treat", "nibble", 2);
        playable.inviter = new DecoInviter
        {
            maxInvite = 2,
            autoInviteInterval = 50f,
            maxRandomInviteInterval = 70f,
            overrideEntryPoints = [ChooseAlone(playable)],
        };
    }

    /// <summary>Whoever comes alone stands wherever the best one lies.</summary>
    static OverrideEntryPointData ChooseAlone(DecoPlayable playable)
    {
        // The slots' own entry points plus a new one in the middle, which goes last so that
        // places[^1] can position it on the next line.
        Transform[] places =
        [
            .. playable.slotInfos.Select(static slot => slot.EntryPoint),
            new SceneObject("entry_middle", playable.Transform).Transform,
        ];
        (places[^1].LocalPosition, places[^1].LocalEuler) = (new Vector3(0, 0, 0.74f), new Vector3(0, 180, 0));
        // Applies to a single guest only. Every slot gets the same list, so whichever slot is
        // taken, the guest may stand at any of the places; two slots make two entries with three
        // places each.
        return new()
        {
            InviteNum = 1,
            SlotDataArray =
            [
                .. playable.slotInfos.Select((_, slot) => new OverrideEntrySlotData { OverrideSlot = slot, OverrideEntryPoints = places }),
            ],
        };
    }

    public override IEnumerable<Part> Parts()
        => [new("wagon", [.. Wagon()]) { Triangles = 2400 }, new(Treats, [.. Sweets()]) { Triangles = 900 }];

    static IEnumerable<Shape> Wagon()
    {
        yield return Block(0, 0.38f, -0.1f, 1.24f, 0.32f, 0.6f, 0.05f).In(Palette.Teal)
            .Paint(Bands(Vector3.UnitX, 0.24f, 0.03f), Palette.Cream, 0.01f);
        yield return Block(0, 0.56f, -0.08f, 1.4f, 0.05f, 0.74f, 0.02f).In(Palette.Wood);
        yield return Drum(new(0, -0.04f, 0), 0.08f, 0.25f, 0.25f, 0.03f)
            .Turned(0, 0, 90)
            .In(Dark)
            .Paint(Drum(new(0, -0.2f, 0), 0.4f, 0.13f, 0.13f, 0.01f).Turned(0, 0, 90), Palette.Sun, 0.01f)
            .Moved(0.68f, 0.25f, -0.1f).Twice();
        yield return Limb(new(0.5f, 0, 0.1f), new(0.5f, 0.3f, 0.06f), 0.04f).In(Dark).Twice();
        // The back posts are taller because the roof slopes by 14 degrees. Over the 0.56 between
        // back and front that is 0.56 * tan 14° = 0.14, just the difference between 1.62 and 1.48.
        // Change the slope and the posts have to follow.
        yield return Limb(new(0.62f, 0.5f, -0.36f), new(0.62f, 1.62f, -0.36f), 0.03f).In(Palette.Cream).Twice();
        yield return Limb(new(0.62f, 0.5f, 0.2f), new(0.62f, 1.48f, 0.2f), 0.03f).In(Palette.Cream).Twice();
        yield return Block(0, 0, 0, 1.56f, 0.06f, 0.9f, 0.025f)
            .In(Palette.Roof)
            .Paint(Bands(Vector3.UnitX, 0.26f, 0.13f), Palette.Cream, 0.01f)
            .Placed(new(0, 1.57f, -0.06f), new(14, 0, 0));
        // The scallops run from x = -0.65 to -0.65 + 5 * 0.26 = 0.65. Each is 0.13 to either side,
        // half the step, so neighbours just touch.
        for (var i = 0; i < 6; i++)
            yield return Egg(-0.65f + i * 0.26f, 1.43f, 0.37f, 0.13f, 0.09f, 0.03f).In(i % 2 == 0 ? Palette.Cream : Palette.Roof);
        yield return Slab(0, 0.08f, 0.03f, Outlines.Fish(0.56f)).In(Dough).Moved(0, 1.84f, -0.05f);
        yield return Ball(0.17f, 1.88f, 0.04f, 0.028f).In(Palette.Ink);
    }

    static IEnumerable<Shape> Sweets()
    {
        yield return Block(-0.36f, 0.6f, 0, 0.54f, 0.03f, 0.42f, 0.012f).In(Palette.Cream);
        foreach (var (x, z, yaw) in ((float, float, float)[])[
            (-0.5f, 0.08f, 80), (-0.35f, 0.06f, 95), (-0.2f, 0.09f, 85), (-0.42f, -0.12f, 10),
        ])
            yield return Egg(0, 0, 0, 0.12f, 0.04f, 0.065f)
                .Join(Egg(-0.14f, 0, 0, 0.04f, 0.03f, 0.06f), 0.03f)
                .In(Dough)
                .Placed(new(x, 0.65f, z), new(0, yaw, 0));
        yield return Drum(new(0.2f, 0.58f, -0.04f), 0.14f, 0.1f, 0.12f, 0.02f).In(Palette.Sky);
        // A positive lean tips a stick towards -x: x = 0.15 with lean 0.05 ends at 0.15 - 0.1 =
        // 0.05. The balls use lean with a growing factor, 0.9, 1.3 and 1.7, to stay close to the
        // slanting stick as they go up.
        foreach (var (x, lean) in ((float, float)[])[(0.15f, 0.05f), (0.21f, 0), (0.26f, -0.06f)])
        {
            yield return Limb(new(x, 0.6f, -0.04f), new(x - lean * 2, 1.02f, -0.04f), 0.012f).In(Palette.Wood);
            for (var i = 0; i < 3; i++)
                yield return Ball(x - lean * (0.9f + i * 0.4f), 0.8f + i * 0.09f, -0.04f, 0.05f)
                    .In(i == 0 ? Palette.Leaf : i == 1 ? Color.White : Petal);
        }
        // Two flat halves, 0.03 to either side of 0.62 and 0.68, meet at y = 0.65. The tiny join
        // of 0.005 keeps the seam between them visible.
        foreach (var (x, z, color) in ((float, float, Color)[])[
            (0.46f, 0.12f, Petal), (0.56f, -0.06f, Palette.Mint), (0.42f, -0.18f, Palette.Sun),
        ])
            yield return Egg(x, 0.62f, z, 0.07f, 0.03f, 0.07f).Join(Egg(x, 0.68f, z, 0.07f, 0.03f, 0.07f), 0.005f).In(color);
    }
}

sealed class TreatWagons() : PlacedDecorations((102802, new TreatWagon()));
