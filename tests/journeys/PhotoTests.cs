using Engine.Physics;
using Engine.Video;
using Vorneth.Plugins;

namespace Journeys.Tests;

/// <summary>The player takes pictures home.</summary>
public sealed class PhotoTests
{
    static PhotoUI Camera => GameUI.I.Stacker.Get<PhotoUI>()!;

    [Fact]
    public void A_photograph_waits_until_there_is_room_for_it_and_a_film_has_pictures_and_sound()
    {
        var album = Path.Combine(Directory.CreateTempSubdirectory("mewkin-album").FullName, "Pictures");
        (ImageUtility.PictureFolder, ImageUtility.VideoFolder) = (album, album);
        // Where the folder should be, there is something else.
        File.WriteAllText(album, "");
        using var game = PlayedGame.OnIsland("photo");
        var journey = game.Journey;
        journey.Tap("Menu/Open");
        journey.Until(static () => GameUI.I.Top.Menu.IsOpen && PlayedGame.IsAtRest, "the menu is open");
        // The player has looked farther around than the camera can.
        var view = CameraManager.I.Control;
        view.AddRotation(new(0, -60), isClamp: true);
        var (last, leap) = (view.CachedTransform.LocalEuler.Y, 0f);
        journey.Tap("MenuWindow/Panel/Tiles/photo");
        journey.Until(() =>
        {
            var now = view.CachedTransform.LocalEuler.Y;
            (last, leap) = (now, Math.Max(leap, Math.Abs(Angles.Delta(last, now))));
            return GameUI.I.Stacker.Peek is PhotoUI && PlayedGame.IsAtRest;
        }, "the camera is ready");
        Assert.InRange(leap, 0.1f, 10f);
        game.TakePicture("aim");
        // The one behind the camera leaves the houses alone.
        journey.Tap(FacilityManager.I.GetFacilityByFacilityId(1001)!.Owner);
        journey.Play(journey.Hand.Drag(Display.Size / 2, Display.Size / 2 + new System.Numerics.Vector2(80, 30), 6));
        game.TakePicture("looked-around");
        Assert.IsType<PhotoUI>(GameUI.I.Stacker.Peek);

        // Whoever is wanted in the picture comes to where the player would like to have somebody.
        var place = FieldManager.I.CurrentArea!.GetDecoAll().First(static deco => deco.Playable is { MewkinCount: 0 });
        CameraManager.I.Control.LookAtPosition = place.CachedTransform.Position;
        journey.Play(journey.Hand.Wait(20));
        journey.Until(
            static () => ServiceLocator<ICharaManager>.Instance.GetAllFreeMewkin(CharaFlag.Mewkin).Length > 0,
            "somebody has time");
        game.TapBeside(place.Owner.Find<Collider>()!.Bounds.Center);
        Assert.NotEqual(0, place.Playable!.MewkinCount);
        game.TakePicture("called");

        journey.Tap("Photo/Press");
        journey.Until(static () => Camera.m_Save.group.BlocksTouches, "the picture is there");
        journey.Tap("Save/Press");
        journey.Until(static () => CommonUI.I.Stacker.Peek is UIDialog && PlayedGame.IsAtRest, "it can't be saved");
        game.TakePicture("no-room");
        journey.Tap("Dialog/Window/Buttons/Ok");
        File.Delete(album);
        journey.Tap("Save/Press");
        journey.Until(static () => Camera.m_Photo.group.BlocksTouches, "it is saved");
        game.TakePicture("saved");
        Assert.EndsWith(".jpg", Assert.Single(Directory.GetFiles(album)));

        if (FilmTool.IsThere)
            MakeFilm(game, album);
        else
            Assert.True(
                Camera.m_NoVideoNote is { Active: true } && !Camera.m_TogglePhotoVideo.group.Interactable,
                "the camera offers a film that it can't make");

        journey.Tap("Escape/Back");
        journey.Until(
            static () => GameUI.I.Stacker.IsEmpty && GameManager.I.IsInGameScene && GameUI.I.Top.Menu.IsOpen && PlayedGame.IsAtRest,
            "the menu is back");
        Directory.Delete(Path.GetDirectoryName(album)!, recursive: true);
    }

    static void MakeFilm(PlayedGame game, string album)
    {
        var (journey, pace) = (game.Journey, game.Journey.BeforeFrame);
        journey.Tap("Switch/Choice");
        // Films are made by the clock on the wall.
        journey.BeforeFrame = null;
        journey.Tap("BeginVideo/Press");
        journey.Until(static () => Camera.m_RecordProgress.FillAmount > 1 / 60f, "there is a second of film");
        game.TakePicture("filming");
        journey.Tap("EndVideo/End");
        journey.Until(static () => Camera.m_PreviewPlayer.IsPrepared, "the film plays");
        game.TakePicture("film");
        journey.Tap("Save/Press");
        journey.Until(static () => Camera.m_BeginRecordVideo.group.BlocksTouches, "it is saved");
        var film = Assert.Single(Directory.GetFiles(album, "*.mp4"));
        Assert.Equal(2, System.Text.Encoding.UTF8.GetString(FilmTool.Run(
            "ffprobe", "-show_entries", "stream=codec_type", "-of", "csv=p=0",
            film)).Split('\n', StringSplitOptions.RemoveEmptyEntries).Length);
        journey.BeforeFrame = pace;
    }
}
