/*
 * Makes the four clips of the Mewkins on the title screen, two that loop and two that run once.
 * Keys are pairs of time in seconds and value, and a single key holds for the whole clip. LookUp,
 * Purr and Welcome begin in nearly the same sitting pose, so one can take over from another
 * without a visible leap. Eyes and Mouth swap face meshes at given times, and each clip sets both
 * at time 0, so no expression is left over from the clip before.
 */
using Authoring.Motions;
using Engine.Animation;
using Engine.Rendering;
using static Mewkin2.EyeFacialExpression;
using static Mewkin2.MouthFacialExpression;

namespace Authoring.Scenes;

/// <summary>
/// What the Mewkin on the title does. The clips change its face themselves:
/// the game that does so elsewhere isn't there yet.
/// </summary>
static class TitleMotions
{
    /// <summary>Sits, dangles its feet and looks up; now and then something moves in the street.</summary>
    public static AnimationClip LookUp(CharaFaceMeshHolder faces)
    {
        // Six seconds in a loop: every curve with several keys returns to its first value at 6, or
        // the seam would show.
        var clip = Clip.Make("LookUp", 6f).Loop().Tail(18, 3);
        clip.Waist().Lift((0, -0.075f)).Pitch((0, -9));
        clip.Spine().Pitch((0, 1)).Swing(x: 1.5f, times: 2);
        // Looks up, then between 1.8 and 2.5 seconds lowers its head and turns by 18 degrees to
        // the street, and is back at 4.3.
        clip.Head().Pitch((0, -19), (1.8f, -23), (2.4f, -9), (3.6f, -11), (4.3f, -23), (6, -19))
            .Roll((0, 4), (1.8f, 7), (2.6f, -5), (3.8f, -6), (4.6f, 5), (6, 4))
            .Yaw((0, 0), (1.8f, 0), (2.5f, 18), (3.6f, 18), (4.3f, -4), (6, 0));
        clip.Legs().Forward((0, 80)).Raise((0, 8)).Reach((0, 0.03f, 0, 0.02f));
        // The legs take turns: the right swings at 0.5, the left at 1.5, the right again at 3.5.
        clip.Bone("j_leg_r").Pitch((0, 0), (0.5f, -9), (1, 0), (3, 0), (3.5f, -9), (4, 0), (6, 0));
        clip.Bone("j_leg_l").Pitch((0, 0), (1, 0), (1.5f, -9), (2, 0), (6, 0));
        clip.Arms().Forward((0, 22)).Raise((0, -4), (3, 2), (6, -4));
        // Two quick flicks, at 2.3 and 2.5, just as the head turns.
        clip.Ears().Forward((0, 0), (2.2f, 0), (2.3f, -10), (2.4f, 0), (2.5f, -10), (2.65f, 0), (6, 0));
        // A blink is Sleep for 0.12 seconds. The one at 2.2 falls into the turn of the head, and
        // the smile comes once it looks up again.
        return clip.Eyes(
            faces, (0, No01_Default), (1.2f, No04_Sleep), (1.32f, No01_Default), (2.2f, No04_Sleep), (2.32f, No01_Default),
            (4.4f, No03_Smile), (5.8f, No01_Default))
            .Mouth(faces, (0, No1_Default), (4.4f, No2_OpenSmall), (5.6f, No1_Default));
    }

    /// <summary>A hand on its head: it closes its eyes and leans into it.</summary>
    public static AnimationClip Purr(CharaFaceMeshHolder faces)
    {
        // The name comes from TitleScene, so whoever plays the clip and this method share one
        // constant.
        var clip = Clip.Make(TitleScene.PetClip, 1.7f).Tail(26, 3, 8);
        // Waist and legs are as in LookUp, and the arms start and end as they do there, so only
        // head, ears and arms seem to answer the hand.
        clip.Waist().Lift((0, -0.075f)).Pitch((0, -9));
        // A wobble that dies away: 0.9, 1.05, 0.94, 1.03, 0.97, 1.01 and then 1.
        clip.Root().Stretch((0, 1), (0.14f, 0.9f), (0.34f, 1.05f), (0.55f, 0.94f), (0.8f, 1.03f), (1.05f, 0.97f), (1.3f, 1.01f), (1.7f, 1));
        clip.Head().Pitch((0, -16), (0.16f, -2), (0.4f, -12), (1.7f, -18))
            .Roll((0, 3), (0.3f, 13), (0.65f, -11), (1, 11), (1.35f, -4), (1.7f, 3));
        clip.Ears().Forward((0, 0), (0.14f, -18), (1.2f, -14), (1.45f, 0), (1.7f, 0));
        clip.Legs().Forward((0, 80)).Raise((0, 8)).Reach((0, 0.03f, 0, 0.02f));
        clip.Arms().Forward((0, 22), (0.3f, 52), (1.3f, 48), (1.7f, 22)).Raise((0, -4), (0.3f, -14), (1.3f, -12), (1.7f, -4));
        return clip.Eyes(faces, (0, No07_Happy)).Mouth(faces, (0, No2_OpenSmall), (0.3f, No3_OpenBig), (1.1f, No2_OpenSmall));
    }

    /// <summary>The player comes to the island: up it jumps, both arms high.</summary>
    public static AnimationClip Welcome(CharaFaceMeshHolder faces)
    {
        var clip = Clip.Make("In", 2.4f).Tail(26, 4, 10);
        // Gets up from the seat within 0.25 seconds, before the first jump leaves the ground.
        clip.Waist().Lift((0, -0.075f), (0.25f, 0), (2.4f, 0)).Pitch((0, -9), (0.25f, 0), (2.4f, 0));
        // Two jumps, with their tops at 0.5 and 1.15. The body is pressed flat before each
        // take-off or landing and drawn long on the way up.
        clip.Root().Lift((0, 0), (0.25f, 0), (0.5f, 0.24f), (0.75f, 0), (0.9f, 0), (1.15f, 0.2f), (1.4f, 0), (2.4f, 0))
            .Stretch((0, 1), (0.22f, 0.86f), (0.45f, 1.1f), (0.8f, 0.88f), (1.1f, 1.08f), (1.46f, 0.9f), (1.7f, 1.02f), (2.4f, 1));
        clip.Legs().Forward((0, 76), (0.3f, 0), (2.4f, 0)).Raise((0, 8), (0.3f, 0), (2.4f, 0));
        // The arms reach their highest near the top of each jump and stay up at the end, as this
        // clip doesn't loop.
        clip.Arms().Forward((0, 22), (0.3f, 0), (2.4f, 0))
            .Raise((0, -4), (0.25f, 20), (0.5f, 124), (0.8f, 90), (1.15f, 126), (1.5f, 96), (1.9f, 120), (2.4f, 110));
        clip.Head().Pitch((0, -13), (0.5f, -6), (2.4f, -12));
        return clip.Eyes(faces, (0, No12_Enjoyful), (0.4f, No07_Happy)).Mouth(faces, (0, No2_OpenSmall), (0.3f, No3_OpenBig));
    }

    /// <summary>Waves from afar, hops for joy and waits a little.</summary>
    public static AnimationClip Greet(CharaFaceMeshHolder faces)
    {
        var clip = Clip.Make("Greet", 4.8f).Loop().Tail(22, 4);
        // Two hops, 0.15 and then 0.1 high, after the waving is over. Feet are on the ground again
        // by 3.12, and the rest is waiting.
        clip.Root().Lift((0, 0), (2.3f, 0), (2.48f, 0.15f), (2.66f, 0), (2.8f, 0), (2.96f, 0.1f), (3.12f, 0), (4.8f, 0))
            .Stretch(
                (0, 1), (2.1f, 1), (2.28f, 0.86f), (2.42f, 1.1f), (2.7f, 0.88f), (2.9f, 1.08f), (3.16f, 0.92f), (3.4f, 1.02f),
                (3.6f, 1), (4.8f, 1));
        clip.Spine().Roll((0, 2)).Swing(z: 3, times: 4);
        clip.Head().Roll((0, -7), (2.3f, -7), (2.8f, 5), (3.8f, 5), (4.8f, -7)).Pitch((0, -6));
        // Waves between 112 and 76 every quarter of a second, drops the arm at 2.2, then throws it
        // up with the left one for the hops. Ends at 112, ready for the loop.
        clip.RightArm().Raise(
            (0, 112), (0.25f, 76), (0.5f, 112), (0.75f, 76), (1, 112), (1.25f, 76), (1.5f, 112), (1.8f, 80), (2.2f, 10),
            (2.5f, 118), (2.8f, 84), (3, 118), (3.4f, 20), (4.3f, 10), (4.8f, 112));
        clip.LeftArm().Raise((0, 12), (2.2f, 4), (2.5f, 118), (2.8f, 84), (3, 118), (3.4f, 20), (4.8f, 12));
        return clip.Eyes(faces, (0, No03_Smile), (2.3f, No07_Happy), (3.5f, No01_Default), (4.1f, No04_Sleep), (4.22f, No01_Default))
            .Mouth(faces, (0, No3_OpenBig), (1.9f, No1_Default), (2.3f, No3_OpenBig), (3.5f, No1_Default));
    }

    /// <summary>
    /// Swaps the whole mesh, so looks change at once and don't blend. The meshes are fetched while
    /// the clip is made. It returns the clip itself, so that Mouth can be chained.
    /// </summary>
    static ClipMaker Eyes(this ClipMaker clip, CharaFaceMeshHolder faces, params (float Time, EyeFacialExpression Look)[] looks)
    {
        clip.On<MeshRenderer>("mesh_eye")
            .Swap(eye => eye.Mesh, Array.ConvertAll(looks, look => (look.Time, (Mesh?)faces.GetEye(look.Look))));
        return clip;
    }

    /// <summary>
    /// Works like Eyes, but on "mesh_mouth"; the object must have that name below the root that
    /// plays the clip.
    /// </summary>
    static ClipMaker Mouth(this ClipMaker clip, CharaFaceMeshHolder faces, params (float Time, MouthFacialExpression Look)[] looks)
    {
        clip.On<MeshRenderer>("mesh_mouth")
            .Swap(mouth => mouth.Mesh, Array.ConvertAll(looks, look => (look.Time, (Mesh?)faces.GetMouth(look.Look))));
        return clip;
    }
}
