using System.Numerics;
using Authoring.Clay;
using Authoring.Models.Decorations;
using Authoring.Models.Plants;
using Engine;
using Mewkin2;
using static Authoring.Behaviours.Playing.Game;

namespace Authoring.Behaviours.Playing;

/// <summary>Which decorations Mewkins play with, and where.</summary>
static class Games
{
    /// <param name="X">Where one begins, on the decoration as it stands with its front to the player.</param>
    /// <param name="Yaw">Which way one looks; 0 is towards the player.</param>
    /// <param name="Part">What the player's place moves along with.</param>
    sealed record Spot(float X, float Y, float Z, Func<PlayDecoRootStateMachine> Game, float Yaw = 0f, string? Part = null);

    static Spot[] Of(ClayModel model) => model switch
    {
        Bench => [new(-0.34f, 0.36f, 0, BenchTalk), new(0.34f, 0.36f, 0, BenchTalk)],
        PicnicTable => [new(0, 0.27f, 0.68f, Lunch, 180), new(0, 0.27f, -0.68f, Lunch)],
        Swing => [new(0, -1.32f, 0, SwingHigh, Part: "seat")],
        Fountain => [new(-0.5f, 0, 1.12f, WatchWater, 160), new(0.6f, 0, 1.08f, WatchWater, 205)],
        Stump => [new(0, 0.4f, 0, CountRings)],
        StarHill { What: StarHill.Thing.Telescope } => [new(0, 0, -0.5f, LookAtStars)],
        StarHill { What: StarHill.Thing.MoonSeat } => [new(0, 0.45f, 0, RideMoon)],
        StarHill { What: StarHill.Thing.Rocket } => [new(0, 0, 0.76f, Countdown)],
        TeaParty { What: TeaParty.Thing.Table } => [new(-0.78f, 0.34f, 0, DrinkTea, 90), new(0.78f, 0.34f, 0, DrinkTea, -90)],
        TeaParty { What: TeaParty.Thing.CupSeat } => [new(0, 0.24f, 0, BatheInTea, Part: "cup")],
        TeaParty { What: TeaParty.Thing.Macaron } => [new(0, 0.43f, 0, DontNibble)],
        Seaside { What: Seaside.Thing.DeckChair } => [new(-0.2f, 0.3f, 0.14f, Holiday)],
        Seaside { What: Seaside.Thing.Sandcastle } => [new(0.05f, 0, 0.74f, BuildSand, 180)],
        Seaside { What: Seaside.Thing.Ball } => [new(0, 0.79f, 0, Balance)],
        MusicCorner { What: MusicCorner.Thing.Piano } => [new(0, 0, -0.42f, PlayPiano)],
        MusicCorner { What: MusicCorner.Thing.Drum } => [new(0, 0, -0.56f, BeatDrum)],
        MusicCorner { What: MusicCorner.Thing.Gramophone } => [new(-0.45f, 0, 0.42f, DanceAlong, 20), new(0.5f, 0, 0.36f, DanceAlong, -20)],
        HarvestFair { What: HarvestFair.Thing.HayBed } => [new(0.1f, 0.4f, 0, SleepInHay, 90)],
        HarvestFair { What: HarvestFair.Thing.HayCat } => [new(0, 0, 0.94f, HugHayCat, 180)],
        HarvestFair { What: HarvestFair.Thing.Well } => [new(0, 0, 0.82f, SmellFish, 180)],
        SummerFair { What: SummerFair.Thing.GoldfishTub } => [new(0, 0, 0.86f, CatchGoldfish, 180), new(0, 0, -0.86f, CatchGoldfish)],
        SummerFair { What: SummerFair.Thing.IceStand } => [new(-0.2f, 0, -0.62f, SellIce), new(0.3f, 0, 0.7f, WaitForIce, 180)],
        CatYard { What: CatYard.Thing.Tower } => [new(-0.36f, 1.39f, -0.16f, KeepWatch), new(0.2f, 0.66f, 0.16f, KeepWatch)],
        CatYard { What: CatYard.Thing.Box } => [new(0, 0.1f, 0, FitExactly)],
        CatYard { What: CatYard.Thing.YarnBall } => [new(-0.72f, 0, 0, HugYarn, 90)],
        CatYard { What: CatYard.Thing.ScratchPost } => [new(0, 0, -0.2f, Scratch)],
        CatYard { What: CatYard.Thing.Tunnel } => [new(0.2f, 0.06f, 0, HideInTunnel, -90)],
        SecretGarden { What: SecretGarden.Thing.Hammock } => [new(0.1f, 0.34f, 0, SleepInHammock, 90)],
        SecretGarden { What: SecretGarden.Thing.Ladybird } => [new(0, 0.42f, -0.05f, RideLadybird)],
        _ => [],
    };

    /// <summary>Makes it a thing to play with, if it is one.</summary>
    public static void Prepare(SceneObject root, SceneObject placed, ClayModel model)
    {
        var spots = Of(model);
        if (spots.Length == 0)
            return;
        root.Add<DecoPlayable>().slotInfos = [.. spots.Select((spot, i) =>
        {
            var entry = new SceneObject($"entry_{i}", spot.Part is null ? root.Transform : placed.FindByName(spot.Part)!.Transform).Transform;
            (entry.LocalPosition, entry.LocalEuler) = (new Vector3(spot.X, spot.Y, spot.Z), new Vector3(0, spot.Yaw, 0));
            return new DecoPlayable.SlotInfo { EntryPoint = entry, AI = spot.Game() };
        })];
    }
}
