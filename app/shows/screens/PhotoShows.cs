using Engine.Video;

namespace App.Shows;

/// <summary>The player's camera in each of its states.</summary>
static class PhotoShows
{
    [Show("photo")]
    public static void Aim()
    {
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
    static void PhotographsOnly()
    {
        FilmTool.Folder = "/nowhere";
        Aim();
    }

    static PhotoUI Screen => GameUI.I.Stacker.Get<PhotoUI>()!;
}
