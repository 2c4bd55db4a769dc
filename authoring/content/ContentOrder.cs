namespace Authoring;

/// <summary>In which order content is made for somebody who waits for the game.</summary>
static class ContentOrder
{
    /// <summary>The title doesn't open without these.</summary>
    static readonly HashSet<string> Title =
    [
        AudioBGMController.PathOf(TitleScene.OpeningBGM), SoundManager.ResidentCommonSoundPath,
        .. TitleScene.firstSounds.Select(AudioSEController.PathOf),
    ];

    /// <summary>What a new player meets on the first island, in this order.</summary>
    static readonly string[] Island =
    [
        "terrain/scn_ter_0101", "resourceholder/", "placement/", "facility/ai_holder_", "deco/dec_1010",
        OpeningManager.AssetPath, "tutorial/first_",
    ];

    /// <summary>
    /// What comes with the program, but for the pages on which only its makers
    /// look at one thing, and what the title fetches.
    /// </summary>
    public static bool IsFirst(ContentItem item) => item.Place == ContentPlace.BuiltIn
        ? !item.Path.StartsWith("show/", StringComparison.OrdinalIgnoreCase)
        : item.Path.StartsWith("text/", StringComparison.OrdinalIgnoreCase) || Title.Contains(item.Path);

    /// <summary>Music takes longest and is missed least.</summary>
    public static int Turn(ContentItem item)
        => Array.FindIndex(Island, item.Path.StartsWith) is >= 0 and var turn
            ? turn
            : item.Path.StartsWith("bgm/", StringComparison.Ordinal) || item.Place == ContentPlace.BuiltIn
            ? Island.Length + 1
            : Island.Length;
}
