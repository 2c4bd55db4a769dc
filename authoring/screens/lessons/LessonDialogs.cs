using Engine.UI;
using Engine.Video;
using UI.TweenAnimation;

namespace Authoring.Screens;

/// <summary>What lessons explain in pictures, and how they celebrate.</summary>
sealed class LessonDialogs : IContent
{
    const float PictureHeight = 620;

    public void Declare(ContentList list)
    {
        list.Screen<TutorialDialog>(TutorialDialog.AssetPath, MakePages);
        list.Screen<TutorialMovieDialog>(TutorialMovieDialog.AssetPath, MakeFilm);
        foreach (var (area, name) in ((int, string)[])[(101, "はじまりの島"), (102, "ゆけむりの島")])
            list.Screen<UIMoveAreaDirector>(UIMoveAreaDirector.GetAssetPath(area), (top, screen) => MakeArrival(top, screen, area, name));
        list.BuiltIn(Mewkin2.VisualScripting.FeatureUnlockImpl.NewBadgeAssetPath, static () =>
        {
            var top = Kit.New("NewBadge", Place.Center(0, 0, 110, 52));
            top.Plate("Word", Place.Fill(), "NEW", Style.Mark);
            return Template.From(top);
        });
    }

    static SceneObject MakeFrame(SceneObject top, out SceneObject behind, out UIWindow window)
    {
        behind = top.Box("Behind", Place.Fill());
        behind.Add<TouchArea>();
        window = top.Frame(new Vector2(960, 1180), "あそびかた", canClose: false);
        return window.Owner;
    }

    static void MakePages(SceneObject top, TutorialDialog dialog)
    {
        var panel = MakeFrame(top, out dialog.fade, out dialog.window);
        dialog.transition = panel.PopTransition();
        var frame = panel.Surface("Frame", Place.Top(104, PictureHeight, 48), "well").Owner;
        dialog.image = frame.Picture("Picture", Place.Fill(12, 12, 12, 12), null);
        dialog.image.KeepAspect = true;
        dialog.loadingItem = frame.LoadingMark("Loading", Place.Center(0, 0, 120, 120)).Owner;
        dialog.descriptionText = panel.Text("Words", Place.Bottom(208, 190, 64), "", Style.Body.Centered() with { Size = 40 });
        dialog.pagingLeft = panel.IconButton("Back", Place.At(0, 0, 36, 48, 124, 120), Style.Calm, Icons.Get("back"))
            .Sounds(ButtonSE.SEType.None).Calls(dialog.OnClickPrev).Owner;
        dialog.pagingRight = panel.IconButton("Next", Place.At(1, 0, -36, 48, 124, 120), Style.Calm, Icons.Get("next"))
            .Sounds(ButtonSE.SEType.None).Calls(dialog.OnClickNext).Owner;
        dialog.uIIndicator = panel.PageIndicator("Pages", Place.Bottom(172, 44));
        var ok = panel.Button("Ok", Place.At(0.5f, 0, 0, 44, 400, 120), Style.Go, "OK").Calls(dialog.OnClickOK)
            .Marked(MarkerName.Dialog_Button_Ok);
        dialog.buttonText = ok.Owner.FindByName("Text")!.Get<Label>()!;
    }

    static void MakeFilm(SceneObject top, TutorialMovieDialog dialog)
    {
        var panel = MakeFrame(top, out dialog.fade, out dialog.window);
        dialog.transition = panel.PopTransition();
        var frame = panel.Surface("Frame", Place.Top(104, PictureHeight, 48), "well").Owner;
        dialog.rawImage = frame.Box("Film", Place.Fill(12, 12, 12, 12)).Add<RawImage>();
        dialog.videoPlayer = frame.Add<VideoPlayer>();
        dialog.loadingItem = frame.LoadingMark("Loading", Place.Center(0, 0, 120, 120)).Owner;
        dialog.descriptionText = panel.Text("Words", Place.Bottom(208, 190, 64), "", Style.Body.Centered() with { Size = 40 });
        dialog.button = panel.Button("Ok", Place.At(0.5f, 0, 0, 44, 400, 120), Style.Go, "OK").Calls(dialog.window.OnClickOk)
            .Marked(MarkerName.Dialog_Button_Ok);
    }

    /// <summary>A ribbon with the island's name, which comes and goes by itself.</summary>
    static void MakeArrival(SceneObject top, UIMoveAreaDirector screen, int area, string name)
    {
        top.Box("Touch", Place.Fill()).Add<TouchArea>();
        screen.mainCanvasGroup = top.Add<CanvasGroup>();
        var island = top.Picture("Island", Place.Center(0, 270, 860, 573), StoryPages.IslandOf(area));
        island.Owner.Tag("island");
        var ribbon = top.Ribbon("Ribbon", Place.Center(0, -90, 900, 160), name).Owner.Transform.Parent!.Owner;
        ribbon.Tag("ribbon");
        var words = top.Text(
            "Words", Place.Center(0, -220, 900, 80), "つきました！", (Style.Title with { Size = 60 }).Outlined(Style.Ink, 8),
            Style.OnDark);
        words.Owner.Tag("words");
        screen.delaySE = 0.3f;
        screen.tweenPlayer = top.Add<SimpleTweenSequencePlayer>();
        screen.tweenPlayer.isPlayOnEnable = false;
        screen.tweenPlayer.list =
        [
            Moves.Of("celebrate", Grow("island", 0), Grow("ribbon", 0.3f), Grow("words", 0.6f)),
        ];

        static TweenDataScale Grow(string tag, float from) => new()
        {
            TargetTag = tag,
            Curve = Moves.Through((0, 0), (from, 0), (from + 0.2f, 1.12f), (from + 0.32f, 1), (3f, 1), (3.2f, 0)),
        };
    }
}
