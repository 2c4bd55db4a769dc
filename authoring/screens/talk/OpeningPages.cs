using Authoring.Art;
using Authoring.Models.Houses;
using Authoring.Models.Plants;
using Authoring.Motions;
using Authoring.Texts;
using Engine.Rendering;
using Engine.UI;
using Multilingual;
using SkiaSharp;
using static Multilingual.TextIdOpening;

namespace Authoring.Screens;

/// <summary>How it all began, in five pictures that pass by.</summary>
sealed class OpeningPages : IContent
{
    const float Width = 1000, Height = 1000;

    /// <summary>Seconds for words of any length, and for each letter of whoever is still learning to read.</summary>
    const float LookTime = 1.5f, LetterTime = 0.2f;

    /// <summary>Picture and words need more height than other screens in wide windows.</summary>
    const float WideShare = 0.78f;

    static readonly Color Night = Color.Hex("#4E5A86"), Morning = Color.Hex("#FFD9A8");

    static readonly PaintedMewkin Baker = new(1, 1116, 1216) { Arms = (95, 20), Turn = 10, Mouth = Mouth.Wide, Eyes = Eyes.Smile },
        Angler = new(3, 1102, 1202) { Arms = (30, 105), Turn = -14, Mouth = Mouth.Small },
        Builder = new(2, 1115, 1215) { Arms = (128, 30), Nod = -6, Mouth = Mouth.Wide },
        Gardener = new(4, 1109, 1209) { Arms = (112, 112), Turn = 12, Eyes = Eyes.Happy, Mouth = Mouth.Wide };

    static readonly (TextIdOpening[] Texts, Action<SKCanvas> Backdrop, StoryScene.Thing[] Things)[] pages =
    [
        ([PictureStoryText_1], StoryScene.Sea(Style.Sky),
        [
            new(440, 800, 860, StoryScene.Island(Style.Grass), Floats: true),
            new(225, 590, 250, ModelPicture.OnPage(new Palm())),
            new(620, 580, 270, ModelPicture.OnPage(new RoundTree())),
            new(420, 625, 300, ModelPicture.OnPage(new Bakery(), 0.3f)), new(600, 680, 165, Gardener.Draw), new(280, 685, 165, Baker.Draw),
        ]),
        ([PictureStoryText_2], StoryScene.Meadow(Style.Sky, Style.Grass),
        [
            new(130, 520, 270, ModelPicture.OnPage(new RoundTree("#7CC05C", 1f, "#F2645A"))),
            new(470, 590, 440, ModelPicture.OnPage(new Bakery(), 0.25f)),
            new(780, 600, 250, ModelPicture.OnPage(new Sunflower())),
            new(230, 800, 370, Baker.Draw), new(650, 810, 370, Angler.Draw),
        ]),
        ([PictureStoryText_3_1, PictureStoryText_3_2], StoryScene.Sea(Night, gloom: 0.8f),
        [
            new(440, 800, 860, StoryScene.Island(Color.Lerp(Style.Grass, Night, 0.35f)), Floats: true),
            new(225, 590, 250, canvas => canvas.At(64, 64, 1, ModelPicture.OnPage(new Palm()), -16)),
            new(450, 620, 300, canvas => canvas.At(64, 64, 1, ModelPicture.OnPage(new Bakery(), 0.3f), 7)),
            new(275, 690, 175, (Baker with { Eyes = Eyes.Surprised, Mouth = Mouth.Cry, Arms = (110, 110) }).Draw),
            new(620, 685, 175, (Gardener with { Eyes = Eyes.Troubled, Mouth = Mouth.Cry, Arms = (120, 60) }).Draw),
            new(440, 850, 880, StoryScene.Rain, Floats: true),
        ]),
        ([PictureStoryText_4], StoryScene.Meadow(Morning, Style.Grass),
        [
            new(450, 600, 440, ModelPicture.OnPage(new BuildingSite(), 0.3f)),
            new(180, 740, 310, Gardener.Draw),
            new(700, 745, 310, (Baker with { Turn = -16 }).Draw),
            new(430, 830, 400, Builder.Draw),
        ]),
        ([PictureStoryText_5], StoryScene.Sea(Style.Sky),
        [
            new(680, 470, 330, StoryScene.Island(Style.Grass), Floats: true),
            new(650, 420, 110, ModelPicture.OnPage(new Bakery(), 0.3f)),
            new(740, 410, 90, ModelPicture.OnPage(new Palm())),
            new(350, 810, 640, StoryPages.SailingShip, Floats: true),
        ]),
    ];

    static float ReadingTimeOf(TextIdOpening text)
        => LookTime + LetterTime * OpeningTexts.All[text].Count(static letter => !char.IsWhiteSpace(letter));

    static string PictureOf(int page) => $"opening/page_{page + 1}";

    public void Declare(ContentList list)
    {
        foreach (var (i, page) in pages.Index())
            list.Add(PictureOf(i), () => StoryScene.Paint(page.Backdrop, page.Things));
        list.Add(OpeningManager.AssetPath, static () => Template.From(Make()));
    }

    static SceneObject Make()
    {
        var top = SceneObject.Draft("opening");
        var opening = top.Add<OpeningManager>();
        opening.cameraZoomOutLocator = new SceneObject("far", top.Transform).Transform;
        opening.cameraZoomOutLocator.LocalPosition = new Vector3(0, 60, -95);
        opening.cameraZoomInLocator = new SceneObject("near", top.Transform).Transform;
        var canvas = Kit.New("Story");
        canvas.Transform.SetParent(top.Transform);
        canvas.Canvas(60);
        canvas.Get<Canvas>()!.WideShare = WideShare;
        canvas.Add<CanvasAdjuster>();
        var story = opening.pictureStory = canvas.Box("Pictures", Place.Fill()).Add<UIOpeningPictureStory>();
        var back = story.Owner.Picture("Back", Place.Fill(-200, -400, -200, -400), null);
        back.Color = Color.Hex("#FFF6E4");
        story.touchArea = story.Owner.Box("Touch", Place.Fill()).Add<TouchArea>().Owner.Add<Button>().Calls(story.OnClickTouchArea);
        var window = story.Owner.Box("Window", Place.Center(0, 120, Width, Height));
        window.Add<RectClip>();
        var strip = window.Box("Strip", Place.Center(0, 0, Width, Height));
        story.slideRectTransoform = strip.RectTransform;
        story.pages = [.. pages.Select((page, i) =>
        {
            var picture = strip.Picture($"Page {i + 1}", Place.Center(i * Width, 0, Width, Height), ContentBuild.Get<Sprite>(PictureOf(i)));
            var shown = picture.Owner.Add<UIOpeningPictureStoryPage>();
            (shown.picture, shown.pictureStoryTexts) = (picture, [.. page.Texts.Select(
                static text => new UIOpeningPictureStoryPage.PictureStoryText { TextId = text, ShowTime = ReadingTimeOf(text) })]);
            return shown;
        })];
        story.storyTextObject = story.Owner.Text("Words", Place.Center(0, -570, 1000, 240), "", Style.Body.Centered() with { Size = 52 });
        return top;
    }
}
