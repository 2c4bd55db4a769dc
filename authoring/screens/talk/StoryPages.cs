using Authoring.Art;
using Authoring.Clay;
using Authoring.Models.Houses;
using Authoring.Models.Plants;
using Authoring.Models.Ports;
using Authoring.Motions;
using Engine.Rendering;
using Engine.UI;
using Multilingual;
using SkiaSharp;
using UI.TweenAnimation;

namespace Authoring.Screens;

/// <summary>The picture stories: things of clay before a painted sky.</summary>
sealed class StoryPages : IContent
{
    sealed record Page(TextIdStory Text, Action<SKCanvas> Backdrop, params StoryScene.Thing[] Things);

    static readonly Color Dusk = Color.Hex("#A79ADB"),
        Rain = Color.Hex("#A9BACB"),
        Morning = Color.Hex("#FFD9A8"),
        Evening = Color.Hex("#F7B48C"),
        Autumn = Color.Hex("#D9BC5E");

    static readonly PaintedMewkin Plain = new(1, 1107, 1207),
        Tabby = new(2, 1115, 1215),
        Sailor = new(3, 1102, 1202),
        Socks = new(4, 1108, 1208),
        Guest = new(16, 1122, 1222),
        Host = new(17, 1122, 1222);

    static readonly Action<SKCanvas> Ship = ModelPicture.OnPage(new Ship(), -1.1f);

    /// <summary>The same, down to the water.</summary>
    public static void SailingShip(SKCanvas canvas)
    {
        const float waterline = 111;
        canvas.Save();
        canvas.ClipRect(new SKRect(0, 0, 128, waterline));
        Ship(canvas);
        canvas.Restore();
        canvas.Stroke($"M14 {waterline} q12 -3 25 0 t25 0 t25 0 t22 0", Color.White.WithAlpha(0.85f), 2);
        canvas.Stroke($"M24 {waterline + 5} q9 -2 18 0 t18 0 t18 0", Color.White.WithAlpha(0.5f), 1.4f);
    }

    static readonly Page[] pages =
    [
        new(TextIdStory.Story_0101_00_01, StoryScene.Sea(Rain, gloom: 0.25f), [
            .. FirstIsland(440, 760, 1),
            new(150, 640, 120, Goods.Planks, Floats: true),
            new(740, 830, 120, Goods.Rope, Floats: true),
        ]),
        new(
            TextIdStory.Story_0101_00_02,
            StoryScene.Meadow(Morning, Style.Grass),
            new(690, 570, 300, ModelPicture.OnPage(new RoundTree())),
            new(360, 800, 520, (Plain with { Arms = (60, 10), Turn = 8, Eyes = Eyes.Troubled }).Draw),
            new(680, 790, 230, Goods.Planks)),
        new(
            TextIdStory.Story_0101_00_03,
            StoryScene.Meadow(Style.Sky, Style.Grass),
            new(440, 590, 440, ModelPicture.OnPage(new Bakery(), 0.3f)),
            new(210, 790, 340, (Plain with { Turn = 12 }).Glad.Draw),
            new(670, 790, 340, (Tabby with { Turn = -12 }).Glad.Draw)),
        new(
            TextIdStory.Story_0101_01_01,
            StoryScene.Meadow(Morning, Style.Sand),
            new(540, 740, 640, Ship),
            new(190, 820, 340, (Tabby with { Turn = 14 }).Glad.Draw)),
        new(TextIdStory.Story_0101_01_02, StoryScene.Meadow(Style.Sky, Style.Sand), [
            .. SecondIsland(640, 440, 0.3f),
            new(270, 790, 380, (Plain with { Turn = -20 }).Draw),
            new(560, 800, 380, (Sailor with { Arms = (20, 100), Turn = -12 }).Draw),
        ]),
        new(TextIdStory.Story_0101_01_03, StoryScene.Sea(Evening), [new(440, 810, 760, SailingShip, Floats: true)]),
        new(TextIdStory.Story_0102_00_01, StoryScene.Sea(Evening), [
            .. SecondIsland(520, 680, 0.85f),
            new(560, 470, 420, StoryScene.Steam, Floats: true),
            new(160, 830, 300, SailingShip, Floats: true),
        ]),
        new(
            TextIdStory.Story_0102_00_02,
            StoryScene.Meadow(Evening, Autumn),
            new(720, 520, 340, SailingShip, Floats: true),
            new(210, 790, 360, (Guest with { Turn = 10 }).Glad.Draw),
            new(470, 820, 360, Host.Glad.Draw),
            new(720, 790, 340, (Socks with { Turn = -14 }).Glad.Draw)),
        new(
            TextIdStory.Story_0102_00_03,
            StoryScene.Meadow(Dusk, Autumn),
            new(150, 540, 320, ModelPicture.OnPage(new Maple())),
            new(760, 540, 300, ModelPicture.OnPage(new Maple(Maple.Orange))),
            new(450, 600, 430, ModelPicture.OnPage(new BunHouse(), 0.3f)),
            new(430, 830, 400, Host.Glad.Draw)),
    ];

    /// <param name="x">Its middle.</param>
    /// <param name="foot">Where its shore ends below.</param>
    /// <param name="size">1 fills the page.</param>
    static StoryScene.Thing[] FirstIsland(float x, float foot, float size) => OnIsland(x, foot, size, Style.Grass,
        (-215, 250, new Palm()), (180, 270, new RoundTree()), (-20, 300, new Bakery()));

    /// <summary>An island on its own, a page wide and two thirds as high.</summary>
    public static Sprite IslandOf(int area) => StoryScene.Cut(250, 586, area == 102 ? SecondIsland(440, 800, 1) : FirstIsland(440, 800, 1));

    static StoryScene.Thing[] SecondIsland(float x, float foot, float size) => OnIsland(x, foot, size, Autumn,
        (-215, 260, new Maple()), (190, 250, new Maple(Maple.Orange)), (-10, 300, new BunHouse()));

    static StoryScene.Thing[] OnIsland(float x, float foot, float size, Color grass, params (float X, float Size, ClayModel Model)[] things)
        =>
        [
            new(x, foot, 860 * size, StoryScene.Island(grass), Floats: true),
            .. things.Select((thing, i) => new StoryScene.Thing(
                x + thing.X * size, foot - (i == things.Length - 1 ? 165 : 205) * size, thing.Size * size,
                ModelPicture.OnPage(thing.Model, 0.3f))),
        ];

    /// <summary>Like a picture that somebody holds up.</summary>
    static TweenDataSequence Sway
    {
        get
        {
            var sway = Moves.Of("sway", new TweenDataRotateAxis
            {
                TargetAxis = Axis.Z,
                Curve = Moves.Through((0, -0.7f), (2.2f, 0.7f), (4.4f, -0.7f)),
            });
            sway.IsLoop = true;
            return sway;
        }
    }

    /// <summary>Of a story with this number, in their order.</summary>
    public static string PathOf(TextIdStory text) => $"story/{text}".ToLowerInvariant();

    public void Declare(ContentList list)
    {
        foreach (var page in pages)
        {
            list.Add($"{PathOf(page.Text)}_picture", () => StoryScene.Paint(page.Backdrop, page.Things));
            list.Add(PathOf(page.Text), () =>
            {
                var top = Kit.New("Page", Place.Fill());
                top.Add<UIStorySlide>().textId = page.Text;
                top.Picture("Picture", Place.Fill(), ContentBuild.Get<Sprite>($"{PathOf(page.Text)}_picture")).Owner.Moving(Sway);
                return Template.From(top);
            });
        }
        list.Add(
            string.Format(UIRepairMissionList.MissionCompleteIllustFormat, 102),
            static () => StoryScene.Paint(StoryScene.Sea(Evening), [
                .. SecondIsland(440, 720, 0.95f),
                new(300, 830, 250, Guest.Glad.Draw),
                new(580, 830, 250, Host.Glad.Draw),
            ]));
        list.Add(
            string.Format(UIRepairMissionList.MissionCompleteIllustFormat, 101),
            static () => StoryScene.Paint(StoryScene.Sea(Style.Sky), [
                .. FirstIsland(660, 520, 0.45f),
                new(380, 820, 640, SailingShip, Floats: true),
            ]));
        list.Screen<UIStoryDialog>(UIStoryDialog.AssetPath, MakeDialog);
    }

    static void MakeDialog(SceneObject top, UIStoryDialog dialog)
    {
        var dark = top.Picture("Dark", Place.Fill(), null);
        dark.Color = Style.Dim;
        dialog.fade = dark.Owner;
        // Around the book, or it would lie over the arrows.
        var touch = top.Box("Touch", Place.Fill()).Add<TouchArea>().Owner;
        var window = touch.Box("Story", Place.Center(0, 40, 960, 1240));
        window.Add<WideWindowScale>();
        var slides = dialog.storySlides = window.Add<UIStorySlides>();
        window.Surface("Paper", Place.Fill(-8, -8, -8, -8), "card");
        slides.transitions = [window.PopTransition()];
        var pictures = window.Box("Pictures", Place.Top(40, StoryScene.Size, 40));
        slides.storyImage1Root = pictures.Box("Old", Place.Fill()).Transform;
        var next = pictures.Box("New", Place.Fill());
        next.Add<CanvasGroup>();
        slides.storyImage2Root = next.Transform;
        slides.storyPlayer = next.Add<SimpleTweenSequencePlayer>();
        (slides.storyPlayer.list, slides.storyPlayer.isPlayOnEnable) = ([CommonMoves.Get(CommonMoves.PopIn)], false);
        slides.storyText = window.Text("Words", Place.Bottom(96, 170, 56), "", Style.Body.Centered() with { Size = 42 });
        slides.storyTextTransition = slides.storyText.Owner.Transition(
            Moves.Of("write", [.. Moves.PopIn().Tweens, new TweenDataText { Curve = Curve.Linear(0, 0, 1.2f, 1) }]),
            CommonMoves.Get(CommonMoves.PopOut));
        slides.indicator = window.PageIndicator("Pages", Place.At(0.5f, 0, 0, 36, 400, 44)).OnlyTells();
        slides.windowTapButton = touch.Add<Button>().Calls(slides.OnPushWindow);
        slides.arrowLeft = window.IconButton("Back", Place.At(0, 0, 20, 20, 108, 92), Style.Calm, Icons.Get("back"))
            .Calls(slides.OnPushLeft);
        slides.arrowRight = window.IconButton("Next", Place.At(1, 0, -20, 20, 108, 92), Style.Calm, Icons.Get("next"))
            .Calls(slides.OnPushRight);
        var tap = top.Box("Tap", Place.At(0.5f, 0, 0, 150, 900, 100));
        // There the book reaches further down.
        var low = tap.Add<WideWindowPlace>();
        (low.wideAnchor, low.wideRise) = (0.5f, -140);
        tap.Text("Text", Place.Fill(), "タップして つづける", (Style.Title with { Size = 52 }).Outlined(Style.Ink, 8), Style.OnDark);
        dialog.tapTransition = tap.PopTransition();
    }
}
