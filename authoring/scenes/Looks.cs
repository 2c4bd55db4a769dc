/*
 * Builds the post effects of a scene and hangs them on two components that other code steers.
 * AddGame fills one with a volume or gradient for each mode of play, AddGlobal the other with a
 * depth gradient and a choice of colour gradings. Volume makes a look with a single weight,
 * Gradient a row of looks keyed from time 0 to 1. No blending happens here: volumes start at
 * weight 0 and the grading object starts inactive.
 */
using Engine.Rendering;

namespace Authoring.Scenes;

/// <summary>The looks that lie over the island: always a little of a model landscape, and more while a feature is open.</summary>
static class Looks
{
    public static GamePostEffectVolume AddGame(Transform parent)
    {
        var game = new SceneObject("Looks", parent).Add<GamePostEffectVolume>();
        game.talkModeBokehGradient = Gradient(game.Transform, "Talk", (0, 0.9f), (1, 0.6f));
        // Editing begins without any tilt shift and gains 0.2 by time 1, while talking goes the
        // other way, from 0.9 down to 0.6.
        game.editModeBokehGradient = Gradient(game.Transform, "Edit", (0, 0), (1, 0.2f));
        game.focusModeVolume = Volume(game.Transform, "Focus", new() { TiltShift = 0.9f, Saturation = 1.06f });
        game.buildingSceneVolume = Volume(game.Transform, "Building", new() { TiltShift = 0.8f });
        game.facilityVolume = Volume(game.Transform, "Facility", new() { TiltShift = 0.6f });
        game.storeSceneVolume = Volume(game.Transform, "Store", new() { TiltShift = 0.5f, Warmth = 0.08f });
        game.mewkinDetailSceneVolume = Volume(game.Transform, "Detail", new() { TiltShift = 0, Brightness = 1.02f });
        // Whoever keeps the counter stands high up in these, and is to be seen clearly.
        game.shopVolume = Volume(game.Transform, "Shop", new() { TiltShift = 0 });
        game.missionVolume = Volume(game.Transform, "Mission", new() { TiltShift = 0 });
        game.lotteryVolume = Volume(game.Transform, "Lottery", new() { TiltShift = 0 });
        game.spotLightVolume = Volume(game.Transform, "SpotLight", new() { Darkness = 0.5f });
        return game;
    }

    public static void AddGlobal(Transform parent)
    {
        var global = new SceneObject("Picture", parent).Add<GlobalPostEffectVolume>();
        global.dofBokehGradient = Gradient(global.Transform, "Depth", (0, 0.3f), (0.5f, 0.2f), (1, 0.35f));
        var grading = new SceneObject("Grading", global.Transform);
        (global.colorGradingObject, global.colorGradingVolume) = (grading, grading.Add<EffectVolume>());
        // Starts inactive and without a profile; the candidates are in the list below, whose first
        // entry sets nothing but its name.
        grading.SetActive(false);
        global.colorGradingProfileList =
        [
            new() { Name = "look-plain" },
            new() { Name = "look-contrast", Contrast = 1.12f },
            new() { Name = "look-colorful", Saturation = 1.2f },
            new() { Name = "look-warm", Warmth = 0.2f },
            new() { Name = "look-balance", Contrast = 1.05f, Saturation = 1.08f, Warmth = 0.06f },
        ];
    }

    /// <summary>
    /// Writes the name into the profile it is given, so each call needs a new one: a shared profile
    /// would keep only the last name.
    /// </summary>
    static EffectVolume Volume(Transform parent, string name, EffectProfile profile)
    {
        profile.Name = $"look-{name}";
        var volume = new SceneObject(name, parent).Add<EffectVolume>();
        (volume.Profile, volume.Weight, volume.Priority) = (profile, 0, 10);
        return volume;
    }

    /// <summary>
    /// Each key gets its own profile, named after gradient and time: Talk with keys at 0 and 1
    /// gives look-Talk-0 and look-Talk-1.
    /// </summary>
    static VolumeGradient Gradient(Transform parent, string name, params (float Time, float TiltShift)[] keys) => new()
    {
        volumeObject = new SceneObject(name, parent),
        keys = [.. keys.Select(key => new VolumeGradient.Key
        {
            Time = key.Time,
            Profile = new() { Name = $"look-{name}-{key.Time}", TiltShift = key.TiltShift },
        })],
    };
}
