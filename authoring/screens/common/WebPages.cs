/*
 * Builds what shows the server's pages: the page view itself, a dialog with a page and buttons,
 * and the news screen with tabs. PageView gets an empty scrolling column and a set of samples, one
 * for each kind of part a page can have, along with its loading, failure and back elements. The
 * dialog and the news screen don't contain a page view; they just hand over an empty rectangle,
 * webViewRect, as the place for one.
 */
using Engine.Text;
using Engine.UI;
using Multilingual;

namespace Authoring.Screens;

/// <summary>Where the server's pages are read.</summary>
sealed class WebPages : IContent
{
    public void Declare(ContentList list)
    {
        list.Screen<PageView>(PageView.AssetPath, MakeView);
        list.Screen<UIDialogWebView>(UIDialogWebView.AssetPath, MakeDialog);
        list.Screen<UINewsTop>(UINewsTop.AssetPath, MakeNews);
    }

    static void MakeView(SceneObject top, PageView view)
    {
        var scroll = top.Box("Page", Place.Fill());
        scroll.Add<TouchArea>();
        scroll.Add<RectClip>().Softness = new Vector2(0, 36);
        view.scroll = scroll.Add<ScrollRect>();
        view.scroll.Horizontal = false;
        // Spans the width and hangs from the upper edge with its pivot there, so a longer page
        // grows downwards and the start stays in place.
        var content = scroll.Box("Content", new Place(new Vector2(0, 1), Vector2.One, new Vector2(0.5f, 1), default, default));
        view.scroll.Content = content.RectTransform;
        var column = content.Add<VerticalLayout>();
        (column.Padding, column.Spacing, column.Align) = (new Vector4(28, 36, 28, 48), 22, new Vector2(0.5f, 1));
        (column.ControlWidth, column.ControlHeight, column.ExpandWidth) = (true, true, true);
        // Takes the height from the column's parts; without it the content would keep no height
        // and there would be nothing to scroll.
        content.Add<SizeFitter>().Vertical = FitMode.Preferred;

        var samples = top.Box("Samples", Place.Fill());
        // Keeps the samples out of sight, while the view can still reach them through its fields.
        samples.SetActive(false);
        var reading = new TextStyle { Size = 33, Weight = FontWeight.Medium, LineHeight = 1.6f };
        view.title = Words(samples.Text(
            "Title", Place.Fill(), "", reading with { Size = 48, Weight = FontWeight.ExtraBold, Align = TextAlign.Center }));
        view.heading = MakeHeading(samples, reading with { Size = 38, Weight = FontWeight.ExtraBold });
        view.text = Words(samples.Text("Text", Place.Fill(), "", reading));
        view.item = MakeItem(samples, reading);
        view.picture = samples.Box("Picture", Place.Fill()).Add<RawImage>();
        view.picture.TouchTarget = false;
        // No sizes are set, as there is no picture yet to take them from.
        view.picture.Owner.Add<LayoutElement>();
        var line = samples.Divider("Line", Place.Top(0, 8));
        line.Owner.Add<LayoutElement>().Preferred = new Vector2(-1, 8);
        view.line = line.Owner;

        view.back = top.IconButton("Back", Place.At(0, 1, 0, -12, 112, 108), Style.Calm, Icons.Get("back")).Calls(view.GoBack).Owner;
        // Back and failure start hidden and loading doesn't, so a fresh view looks as if it were
        // loading.
        view.back.SetActive(false);
        view.loading = top.Loading("Loading", Place.Fill());
        view.failure = top.EmptyNote("Failure", Place.Fill(), "ページが とどきませんでした", "すこし まってから、もういちど ためしてね");
        view.failure.Button("Retry", Place.Center(0, -240, 420, 116), Style.Go, TextIdEmbedded.Retry.Word()).Calls(view.OnClickRetry);
        view.failure.SetActive(false);
    }

    /// <summary>
    /// Title, text, heading and item pass through here, so touches and PageLinks work alike in
    /// them. Returns the label's object for use as a sample or for more components.
    /// </summary>
    static SceneObject Words(Label label)
    {
        label.TouchTarget = true;
        label.Owner.Add<PageLinks>();
        return label.Owner;
    }

    /// <summary>With more room above it than below: it belongs to what follows.</summary>
    static SceneObject MakeHeading(SceneObject samples, TextStyle style)
    {
        var part = samples.Box("Heading", Place.Fill());
        var column = part.Add<VerticalLayout>();
        (column.Padding, column.ControlWidth, column.ControlHeight, column.ExpandWidth) = (new Vector4(0, 0, 0, 30), true, true, true);
        Words(part.Text("Text", Place.Fill(), "", style, Style.Calm.Edge));
        return part;
    }

    /// <summary>A paw before every item of a list.</summary>
    static SceneObject MakeItem(SceneObject samples, TextStyle style)
    {
        var row = samples.Box("Item", Place.Fill());
        // Aligned to the top, so the paw stays beside the first line when the text wraps.
        var line = row.Add<HorizontalLayout>();
        (line.Spacing, line.Align, line.Padding) = (14, new Vector2(0, 1), new Vector4(10, 0, 0, 0));
        (line.ControlWidth, line.ControlHeight) = (true, true);
        var paw = row.Picture("Paw", Place.Center(0, 0, 44, 52), Icons.Get("paw"));
        paw.KeepAspect = true;
        var size = paw.Owner.Add<LayoutElement>();
        (size.Min, size.Preferred, size.Priority) = (new Vector2(38, 50), new Vector2(38, 50), 2);
        // Takes the width that the paw leaves.
        Words(row.Text("Text", Place.Fill(), "", style)).Add<LayoutElement>().Flexible = new Vector2(1, -1);
        return row;
    }

    static void MakeDialog(SceneObject top, UIDialogWebView dialog)
    {
        top.Box("Behind", Place.Fill()).Add<TouchArea>();
        // The anchors replace the column's, so the window runs from 10% to 88% of the height: on a
        // display 1920 high, from 192 to about 1690.
        var panel = top.Panel(
            "Window", Place.Column(Style.LargeFrame.X, 0, 0) with { AnchorMin = new(0.5f, 0.1f), AnchorMax = new(0.5f, 0.88f) });
        dialog.transition = panel.PopTransition();
        dialog.window = panel.Add<UIWindow>();
        dialog.window.headerText = panel.Sign("Sign", Place.At(0.5f, 1, 0, 44, 720, 124), "");
        // The lower inset of 196 clears the buttons, which end at 48 + 124 = 172.
        dialog.webViewRect = panel.Box("Page", Place.Fill(32, 196, 32, 92)).RectTransform;
        var buttons = panel.Box("Buttons", Place.Bottom(48, 124)).Add<HorizontalLayout>();
        (buttons.Spacing, buttons.Align) = (32, new Vector2(0.5f));
        UIDialogWebView.BottomData Add(UIDialogWebView.ButtonType type, ButtonKind kind, string text)
        {
            var button = buttons.Owner.Button(type.ToString(), Place.Center(0, 0, 340, 116), kind, text);
            return new() { Type = type, Button = button, ButtonLabel = button.Owner.FindByName("Text")!.Get<Label>()! };
        }
        // The order here is the order in the row. All three are built, and Type tells the dialog
        // which is which.
        dialog.bottoms =
        [
            Add(UIDialogWebView.ButtonType.Close, Style.No, "とじる"),
            Add(UIDialogWebView.ButtonType.Negative, Style.Calm, TextIdStoreUI.NO.Word()),
            Add(UIDialogWebView.ButtonType.Yes, Style.Go, TextIdStoreUI.YES.Word()),
        ];
    }

    static void MakeNews(SceneObject top, UINewsTop news)
    {
        top.Ground();
        // The 344 above leave room for the header of 200 and the tabs, which start at 344 - 96 =
        // 248 and dip 8 into the panel.
        var panel = top.Panel("Window", Place.Column(Style.LargeFrame.X, 72, 344));
        news.transition = panel.PopTransition();
        news.tabRoot = panel.Tabs(
            "Tabs",
            Place.At(0.5f, 1, 0, 96, 900, 104),
            TextIdNews.Title_NewsTab.Word(),
            TextIdNews.Title_ImportantTab.Word());
        news.webViewRect = panel.Box("Page", Place.Fill(32, 36, 32, 36)).RectTransform;
        // Made last, so the header is drawn over the ground and the panel.
        news.headerFooter = top.Header(TextIdNews.Title.Word());
    }
}
