using System.Numerics;
using Authoring.Art;
using Engine;
using Engine.Rendering;
using Engine.Text;
using Engine.UI;
using Mewkin2;
using Multilingual;
using SkiaSharp;
using static Multilingual.TextIdOpening;

namespace Authoring.Screens;

/// <summary>How it all began, in five pictures that pass by.</summary>
sealed class OpeningPages : IContent
{
    const float Width = 1000, Height = 1000, ReadingTime = 2.6f;

    /// <summary>Picture and words need more height than other screens in wide windows.</summary>
    const float WideShare = 0.78f;

    static readonly Color Night = Color.Hex("#4E5A86"), Storm = Color.Hex("#7C8AA5"), Morning = Color.Hex("#FFD9A8");

    static readonly (TextIdOpening[] Texts, Color Sky, Color Ground, (float X, float Y, float Size, Action<SKCanvas> Thing)[] Things)[] pages =
    [
        ([PictureStoryText_1], Style.Sky, Style.Shallow, [(440, 440, 4.8f, Houses.Island)]),
        ([PictureStoryText_2], Morning, Style.Grass, [(440, 400, 2.6f, MenuThings.Cottage), (220, 620, 1.9f, Cats.Happy), (650, 620, 1.9f, Cats.Plain), (440, 680, 1.4f, Foods.Bun)]),
        ([PictureStoryText_3_1, PictureStoryText_3_2], Night, Storm, [(440, 470, 3.6f, Houses.Island), (190, 650, 1.5f, Cats.Surprised), (700, 660, 1.4f, Goods.Planks)]),
        ([PictureStoryText_4], Morning, Style.Sand, [(440, 470, 2.9f, Cats.Carpenter), (190, 650, 1.5f, Cats.Happy), (700, 650, 1.5f, MenuThings.Hammer)]),
        ([PictureStoryText_5], Style.Sky, Style.Shallow, [(440, 450, 4f, MenuThings.Ship), (180, 660, 1.3f, SeaThings.Shell)]),
    ];

    static string PictureOf(int page) => $"opening/page_{page + 1}";

    public void Declare(ContentList list)
    {
        foreach (var (i, page) in pages.Index())
            list.Add(PictureOf(i), () => StoryPages.Paint(page.Sky, page.Ground, page.Things));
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
            (shown.picture, shown.pictureStoryTexts) = (picture, [.. page.Texts.Select(static text => new UIOpeningPictureStoryPage.PictureStoryText { TextId = text, ShowTime = ReadingTime })]);
            return shown;
        })];
        story.storyTextObject = story.Owner.Text("Words", Place.Center(0, -590, 960, 240), "", Style.Body.Centered() with { Size = 40 });
        return top;
    }
}
