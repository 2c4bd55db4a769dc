using Engine.Video;

namespace App.Shows;

/// <summary>The player's camera in each of its states.</summary>
static class PhotoShows
{
    static readonly string toolFolder = FilmTool.Folder;

    [Show("photo")]
    public static void Aim() => Aim(toolFolder);

    static void Aim(string tools)
    {
        FilmTool.Folder = tools;
        HudShows.Open();
        CameraManager.I.Control.Distance = 14;
        GameUI.I.Stacker.Open<PhotoUI>(PhotoUI.ASSET_PATH, new PhotoUI.Param());
        SampleIsland.WaitFor(static () => GameUI.I.Stacker is { Peek: PhotoUI, IsProcessing: false });
    }

    [Show("photo-result")]
    static void Result()
    {
        Aim();
        Screen.m_Photo.button.Click.Invoke();
    }

    [Show("photo-film")]
    static void Film()
    {
        Aim();
        Screen.m_ToggleSwitch.OnClick();
        Screen.m_BeginRecordVideo.button.Click.Invoke();
    }

    /// <summary>On a machine without the tool that makes films.</summary>
    [Show("photo-only")]
    static void PhotographsOnly() => Aim("/nowhere");

    static PhotoUI Screen => GameUI.I.Stacker.Get<PhotoUI>()!;
}
