using System.Numerics;
using Authoring.Art;
using Engine;
using Engine.Rendering;
using Engine.Text;
using Engine.UI;
using Mewkin2;
using Multilingual;
using SkiaSharp;
using UI.TweenAnimation;
using static Authoring.Art.Brush;

namespace Authoring.Screens;

/// <summary>The picture stories: felt cut-outs before a coloured sky.</summary>
sealed class StoryPages : IContent
{
    const int Width = 880, Height = 880;

    sealed record Page(TextIdStory Text, Color Sky, Color Ground, params (float X, float Y, float Size, Action<SKCanvas> Thing)[] Things);

    static readonly Color Dusk = Color.Hex("#8E86C8"), Rain = Color.Hex("#8FA3B8"), Morning = Color.Hex("#FFD9A8"), Evening = Color.Hex("#F7B48C"), Autumn = Color.Hex("#D2B65C");

    static readonly Page[] pages =
    [
        new(TextIdStory.Story_0101_00_01, Rain, Style.Shallow, (440, 470, 4.6f, Houses.Island), (170, 640, 1.3f, Goods.Planks), (720, 660, 1.2f, Goods.Rope)),
        new(TextIdStory.Story_0101_00_02, Morning, Style.Grass, (300, 500, 2.9f, Cats.Plain), (600, 520, 2.2f, MenuThings.Hammer), (700, 690, 1.2f, Goods.Nails)),
        new(TextIdStory.Story_0101_00_03, Style.Sky, Style.Grass, (440, 400, 2.6f, MenuThings.Cottage), (230, 610, 2f, Cats.Happy), (650, 610, 2f, Cats.Carpenter), (440, 680, 1.5f, Foods.Bun)),
        new(TextIdStory.Story_0101_01_01, Morning, Style.Shallow, (440, 420, 3.6f, MenuThings.Ship), (170, 650, 1.7f, Cats.Carpenter), (710, 680, 1.3f, MenuThings.Hammer)),
        new(TextIdStory.Story_0101_01_02, Style.Sky, Style.Sand, (620, 330, 1.6f, SpringThings.Island), (330, 560, 2.8f, Cats.Two)),
        new(TextIdStory.Story_0101_01_03, Evening, Style.Shallow, (440, 450, 4.2f, MenuThings.Ship), (170, 700, 1.1f, SeaThings.Shell)),
        new(TextIdStory.Story_0102_00_01, Evening, Style.Shallow, (440, 440, 4.6f, SpringThings.Island), (170, 690, 1.5f, MenuThings.Ship)),
        new(TextIdStory.Story_0102_00_02, Evening, Style.Sand, (440, 420, 3.4f, MenuThings.Ship), (230, 640, 1.8f, Cats.Two), (660, 650, 1.7f, Cats.Happy)),
        new(TextIdStory.Story_0102_00_03, Dusk, Autumn, (440, 440, 3f, Cats.Happy), (200, 640, 1.6f, SpringThings.Bun), (680, 640, 1.6f, SpringThings.SpringEgg)),
    ];

    /// <summary>Of a story with this number, in their order.</summary>
    public static string PathOf(TextIdStory text) => $"story/{text}".ToLowerInvariant();

    public void Declare(ContentList list)
    {
        foreach (var page in pages)
        {
            list.Add($"{PathOf(page.Text)}_picture", () => Paint(page.Sky, page.Ground, page.Things));
            list.Add(PathOf(page.Text), () =>
            {
                var top = Kit.New("Page", Place.Fill());
                top.Add<UIStorySlide>().textId = page.Text;
                top.Picture("Picture", Place.Fill(), ContentBuild.Get<Sprite>($"{PathOf(page.Text)}_picture"));
                return Template.From(top);
            });
        }
        list.Add(string.Format(UIRepairMissionList.MissionCompleteIllustFormat, 102), static () => Paint(Evening, Autumn, [(440, 420, 4f, SpringThings.Island), (220, 690, 1.4f, SpringThings.Bun), (670, 690, 1.4f, Cats.Happy)]));
        list.Add(string.Format(UIRepairMissionList.MissionCompleteIllustFormat, 101), static () => Paint(Style.Sky, Style.Shallow, [(650, 330, 2.2f, Houses.Island), (350, 520, 3.6f, MenuThings.Ship), (150, 700, 1.1f, SeaThings.Shell)]));
        list.Screen<UIStoryDialog>(UIStoryDialog.AssetPath, MakeDialog);
    }

    /// <summary>Things that stand on a hill before the sky, the first ones behind the others.</summary>
    public static Sprite Paint(Color sky, Color ground, (float X, float Y, float Size, Action<SKCanvas> Thing)[] things) => Painter.Draw(Width, Height, canvas =>
    {
        canvas.ClipRoundRect(Painter.Round(0, 0, Width, Height, Style.CardCorner), antialias: true);
        canvas.Fill(Painter.Round(0, 0, Width, Height, 0), sky, sky.Lit(0.55f));
        canvas.Cloud(Color.White.WithAlpha(0.75f), (150, 150, 44), (205, 130, 58), (265, 155, 40));
        canvas.Cloud(Color.White.WithAlpha(0.6f), (630, 220, 36), (680, 200, 50), (735, 224, 34));
        canvas.Fill(Painter.Round(-200, 560, Width + 400, 620, 310), ground.Lit(0.15f));
        canvas.Fill(Painter.Round(-120, 700, Width + 240, 420, 200), ground);
        foreach (var (x, y, size, thing) in things)
        {
            canvas.Fill(Painter.Round(x - size * 46, y + size * 50, size * 92, size * 14, size * 7), Style.Shadow.WithAlpha(0.26f), size * 4);
            canvas.At(x, y, size, thing);
        }
    });

    static void MakeDialog(SceneObject top, UIStoryDialog dialog)
    {
        var dark = top.Picture("Dark", Place.Fill(), null);
        dark.Color = Style.Dim;
        dialog.fade = dark.Owner;
        var window = top.Box("Story", Place.Center(0, 40, 960, 1240));
        window.Add<WideWindowScale>();
        var slides = dialog.storySlides = window.Add<UIStorySlides>();
        window.Surface("Paper", Place.Fill(-8, -8, -8, -8), "card");
        slides.transitions = [window.PopTransition()];
        var pictures = window.Box("Pictures", Place.Top(40, Height, 40));
        slides.storyImage1Root = pictures.Box("Old", Place.Fill()).Transform;
        var next = pictures.Box("New", Place.Fill());
        next.Add<CanvasGroup>();
        slides.storyImage2Root = next.Transform;
        slides.storyPlayer = next.Add<SimpleTweenSequencePlayer>();
        (slides.storyPlayer.list, slides.storyPlayer.isPlayOnEnable) = ([CommonMoves.Get(CommonMoves.PopIn)], false);
        slides.storyText = window.Text("Words", Place.Bottom(96, 170, 56), "", Style.Body.Centered() with { Size = 42 });
        slides.storyTextTransition = slides.storyText.Owner.PopTransition();
        slides.indicator = window.PageIndicator("Pages", Place.At(0.5f, 0, 0, 36, 400, 44));
        slides.windowTapButton = top.Box("Touch", Place.Fill()).Add<TouchArea>().Owner.Add<Button>().Calls(slides.OnPushWindow);
        slides.arrowLeft = window.IconButton("Back", Place.At(0, 0, 20, 20, 108, 92), Style.Calm, Icons.Get("back")).Calls(slides.OnPushLeft);
        slides.arrowRight = window.IconButton("Next", Place.At(1, 0, -20, 20, 108, 92), Style.Calm, Icons.Get("next")).Calls(slides.OnPushRight);
        var tap = top.Box("Tap", Place.At(0.5f, 0, 0, 150, 900, 100));
        tap.Text("Text", Place.Fill(), "タップして つづける", (Style.Title with { Size = 52 }).Outlined(Style.Ink, 8), Style.OnDark);
        dialog.tapTransition = tap.PopTransition();
    }
}
