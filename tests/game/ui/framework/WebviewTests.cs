/*
 * Opens pages in a WebviewSystem against a test server, and inside dialogs that hold such a page,
 * and checks what reaches the player, the browser and the server. Navigation, browser addresses
 * and page callbacks all write to one shared log, so a test can compare both what happened and in
 * which order. Expect steps the world until enough lines have come, compares them and empties the
 * log for the next stage. The view template has to be provided before a page opens, which the
 * constructor does; two tests replace it with one that has no PageView to make opening fail.
 */
using Engine.UI;
using Game.Tests.Net;
using Mewkin2.Net;
using Microsoft.AspNetCore.Http;
using Vorneth;
using Vorneth.CanvasUIExtension;
using VornethNative;

namespace Game.Tests.Ui;

public sealed class WebviewTests : NetworkFixture
{
    /// <summary>
    /// Writes a transition down as text, with "none" for a missing parameter, so "goTo:8" can be
    /// told from a command that carries one.
    /// </summary>
    sealed class Guide(List<string> log) : INavigator
    {
        public void GoTo(TransitionDestinationType type, string? parameter) => log.Add($"go {type} {parameter ?? "none"}");
    }

    readonly List<string> log = [];
    readonly WebviewSystem web;
    readonly RectTransform place;

    public WebviewTests()
    {
        // Addresses go to the log instead of a real browser. AbsoluteUri gives the escaped form,
        // which is why "a b" is expected as "a%20b".
        SystemBrowser.Opener = address => log.Add(address.AbsoluteUri);
        ServiceLocator<INavigator>.Bind(new Guide(log));
        Assets.Provide(PageView.AssetPath, Template.From(MakeView()));
        web = new SceneObject("web").Add<WebviewSystem>();
        place = SceneObject.Rect("place").RectTransform;
    }

    /// <summary>
    /// Builds the smallest view that PageView can work with. Title, heading, text and item share
    /// one object, so the Label and PageLinks added to the text belong to all four.
    /// </summary>
    static SceneObject MakeView()
    {
        var top = SceneObject.DraftRect("view");
        var view = top.Add<PageView>();
        // Without a parent the box goes directly under the view; only the scroll content names
        // another one.
        SceneObject Box(string name, SceneObject? parent = null) => SceneObject.Rect(name, (parent ?? top).Transform);
        view.scroll = Box("scroll").Add<ScrollRect>();
        view.scroll.Content = Box("content", view.scroll.Owner).RectTransform;
        view.scroll.Content.SizeDelta = new(100, 100);
        view.loading = Box("loading");
        view.failure = Box("failure");
        view.line = Box("line");
        view.back = Box("back");
        view.title = view.heading = view.text = view.item = Box("words");
        view.text.Add<Label>();
        view.text.Add<PageLinks>();
        view.picture = Box("picture").Add<RawImage>();
        return top;
    }

    /// <summary>
    /// An empty result means that the command was dropped without any effect. The mail command is
    /// cut at its first colons only: "cat@island:Hello:One: two" gives the address, the subject
    /// "Hello" and the body "One: two", whose own colon survives. With no body, no mail is opened.
    /// For "goTo" the number picks the destination and the rest is its parameter, so "13:101"
    /// becomes "go Facility 101".
    /// </summary>
    [Theory]
    [InlineData("openBrowser:https://example.com:8443/a b", "https://example.com:8443/a%20b")]
    [InlineData("openBrowser:mailto:cat@island", "mailto:cat@island")]
    [InlineData("openBrowser:file:///etc/passwd", "")]
    [InlineData("openBrowser:--help", "")]
    [InlineData("openMailer:cat@island:Hello:One: two", "mailto:cat@island?subject=Hello&body=One:%20two")]
    [InlineData("openMailer:cat@island:Hello", "")]
    [InlineData("goTo:13:101", "go Facility 101")]
    [InlineData("goTo:8", "go GoldShop none")]
    [InlineData("goTo:shop", "")]
    [InlineData("reachBottom:", "bottom")]
    [InlineData("format:disk", "")]
    [InlineData("no command", "")]
    public void Pages_may_ask_for_these_things_only(string message, string done)
    {
        web.ProcessCallbackMessage(message, () => log.Add("bottom"));
        Assert.Equal(done, string.Join(' ', log));
    }

    /// <summary>
    /// The count starts at 7, so a text that is no number must leave 7 standing, while a negative
    /// number is taken as it is.
    /// </summary>
    [Theory]
    [InlineData("messageUnreadCount:-4", -4)]
    [InlineData("messageUnreadCount:many", 7)]
    public void The_unread_count_is_kept(string message, int count)
    {
        ServerDataManager.I.UserMessageSummary.UnreadCount = 7;
        web.ProcessCallbackMessage(message, null);
        Assert.Equal(count, ServerDataManager.I.UserMessageSummary.UnreadCount);
    }

    [Fact]
    public void The_player_goes_from_page_to_page_and_back()
    {
        // The server compares the unescaped path, while the recorded requests further down hold
        // the escaped one. Each page but the old one offers a relative link first and an outside
        // link second.
        Server.Answer = context => context.Response.WriteAsync(
            context.Request.Path == "/web/news/old page"
                ? "<p>old</p>"
                : "<p><a href='old page'>old</a> <a href='https://elsewhere/'>out</a></p>");
        web.OpenWebview_Short("news/release", place, canGoBack => log.Add($"back {canGoBack}"), () => log.Add("bottom"));
        Expect("back False", "bottom");
        var view = place.Owner.Find<PageView>()!;
        Assert.Equal("WebViewObject", view.Owner.Name);
        // Links are followed by their place in the page: "1" is the outside link, which goes to
        // the browser and leaves the page and its history alone.
        view.Follow("1");
        Expect("https://elsewhere/");
        view.Follow("0");
        Expect("back True", "bottom");
        Assert.True(view.back.ActiveSelf);
        Assert.Equal("old", view.scroll.Content!.Owner.Find<Label>()!.Text);
        // Going back asks the server for the first page anew, hence the third request in the list
        // below.
        web.BackPage();
        Expect("back False", "bottom");
        Assert.False(view.back.ActiveSelf);
        Assert.Equal(["/web/news/release", "/web/news/old%20page", "/web/news/release"], Server.Requests.Select(seen => seen.Path));
        Assert.All(
            Server.Requests,
            seen => Assert.True(seen.Headers.ContainsKey("AppVersion") && !seen.Headers.ContainsKey("Authorization")));
        web.CloseWebview(place);
        Assert.False(view.IsAlive());
    }

    [Fact]
    public void A_page_above_another_leaves_it_alone()
    {
        Server.Answer = context => context.Response.WriteAsync("<p>here</p>");
        // This place is a child of the other one, so closing the page in it must not reach up to
        // the page of its parent.
        var above = SceneObject.Rect("above", place).RectTransform;
        web.OpenWebview_Short("news", place, _ => log.Add("news"));
        web.OpenWebview_Short("help", above, _ => log.Add("help"));
        StepUntil(() => log.Count >= 2);
        // The two answers may arrive in either order, so the log is sorted before it is compared.
        Assert.Equal(["help", "news"], log.Order());
        // Only direct children are looked at, because a deeper search could find the view that
        // lies within the upper place.
        var below = place.Children.Select(child => child.Owner.Get<PageView>()).First(view => view is not null);
        web.CloseWebview(above);
        Assert.True(below.IsAlive());
        Assert.Null(above.Owner.Find<PageView>());
    }

    [Fact]
    public void A_screen_hears_that_its_page_can_not_open()
    {
        Reports.Expect(nameof(WebviewSystem));
        // The template has no PageView, so opening fails; the caller must still be told, with
        // false for going back, or it would wait forever.
        Assets.Provide(PageView.AssetPath, Template.From(SceneObject.DraftRect("no view")));
        web.OpenWebview_Short("news", place, canGoBack => log.Add($"back {canGoBack}"));
        Expect("back False");
    }

    [Fact]
    public void A_page_that_does_not_come_can_be_asked_for_again()
    {
        Server.Answer = context =>
        {
            // The request being answered is already counted, so the first one gets 500 and the
            // retry 200.
            context.Response.StatusCode = Server.Requests.Count == 1 ? 500 : 200;
            return context.Response.WriteAsync("<p>here</p>");
        };
        web.OpenWebview_Short("help", place, _ => log.Add("loaded"));
        // The load callback comes after a failure too; only the failure object tells the two
        // apart.
        Expect("loaded");
        var view = place.Owner.Find<PageView>()!;
        Assert.True(view.failure.ActiveSelf);
        view.OnClickRetry();
        Expect("loaded");
        Assert.Equal((false, true), (view.failure.ActiveSelf, view.scroll.Owner.ActiveSelf));
    }

    (UIStacker Stacker, UIDialogWebView Dialog) OpenDialog(string url, UIStacker? above = null)
    {
        // The dialog template carries three buttons, but the parameters ask for Close and Yes
        // only, so Negative has to be hidden. The page itself is put into webViewRect, and every
        // callback writes to the log.
        var draft = SceneObject.DraftRect("dialog");
        var made = draft.Add<UIDialogWebView>();
        made.window = draft.Add<UIWindow>();
        made.transition = draft.Add<UITransitionTweenAnimation>();
        made.webViewRect = SceneObject.Rect("page", draft.Transform).RectTransform;
        // The order matters: a test reads the label of Yes at index 1 and expects the visible
        // states in this sequence.
        made.bottoms = [.. new[]
        {
            UIDialogWebView.ButtonType.Close, UIDialogWebView.ButtonType.Yes, UIDialogWebView.ButtonType.Negative,
        }.Select(type =>
        {
            var button = SceneObject.Rect(type.ToString(), draft.Transform);
            return new UIDialogWebView.BottomData
            {
                Type = type,
                Button = button.Add<Button>(),
                ButtonLabel = SceneObject.Rect("text", button.Transform).Add<Label>(),
            };
        })];
        Assets.Provide(UIDialogWebView.AssetPath, Template.From(draft));
        // Passing the stacker of an open dialog puts the new one on top of it; otherwise a fresh
        // stacker is made.
        var stacker = above ?? SceneObject.Rect("stacker").Add<GameUIStacker>();
        var param = new UIDialogWebView.Param(url, "Title", UIDialogWebView.ButtonType.Close | UIDialogWebView.ButtonType.Yes)
        {
            ButtonLabels = [(UIDialogWebView.ButtonType.Yes, "Agreed")],
            OnClickButton = type => log.Add($"{type}"),
            OnReachBottom = () => log.Add("bottom"),
            OnClose = () => log.Add("closed"),
        };
        var opened = stacker.Open<UIDialogWebView>(UIDialogWebView.AssetPath, param);
        StepUntil(() => opened.Completed);
        return (stacker, opened.Value);
    }

    [Fact]
    public void A_dialog_waits_for_its_page_and_closes_once()
    {
        // The answer is held back until the test releases it, which keeps the dialog in its
        // loading state for as long as needed.
        var answer = new TaskCompletionSource();
        Server.Answer = async context =>
        {
            await answer.Task;
            await context.Response.WriteAsync("<p>rules</p>");
        };
        var (stacker, dialog) = OpenDialog("tos/terms");
        Assert.Equal(
            "True True False Agreed",
            $"{string.Join(' ', dialog.bottoms.Select(bottom => bottom.Button.Owner.ActiveSelf))} {dialog.bottoms[1].ButtonLabel.Text}");
        // Once the request has arrived the page is surely pending, so the click below falls into
        // the loading time.
        StepUntil(() => !Server.Requests.IsEmpty);
        var close = dialog.GetButton(UIDialogWebView.ButtonType.Close)!;
        close.Click.Invoke();
        // The early click was ignored: nothing is logged and the dialog is still on the stacker.
        Assert.Equal((0, 1), (log.Count, stacker.Count));
        answer.SetResult();
        Expect("bottom");
        // Two clicks in a row must give one "Close" and one "closed".
        close.Click.Invoke();
        close.Click.Invoke();
        Expect("Close", "closed");
        StepUntil(() => stacker.IsEmpty && !stacker.IsProcessing);
    }

    [Fact]
    public void A_dialog_whose_page_cannot_open_still_closes()
    {
        Reports.Expect(nameof(WebviewSystem));
        Assets.Provide(PageView.AssetPath, Template.From(SceneObject.DraftRect("no view")));
        var (stacker, dialog) = OpenDialog("help");
        // An object is placed even though it lacks a PageView, so a child shows that opening has
        // been tried.
        StepUntil(() => dialog.webViewRect.ChildCount > 0);
        // Clicks once per step until one is heard, since the dialog ignores clicks until it has
        // given up on the page. It stops at the first logged line, so no further click follows.
        StepUntil(() =>
        {
            dialog.GetButton(UIDialogWebView.ButtonType.Close)!.Click.Invoke();
            return log.Count > 0;
        });
        Expect("Close", "closed");
        StepUntil(() => stacker.IsEmpty && !stacker.IsProcessing);
    }

    [Fact]
    public void A_dialog_beneath_another_keeps_its_page()
    {
        Server.Answer = context => context.Response.WriteAsync("<p>rules</p>");
        var (stacker, _) = OpenDialog("tos/terms");
        Expect("bottom");
        OpenDialog("help", stacker);
        Expect("bottom");
        stacker.Pop();
        Expect("closed");
        StepUntil(() => !stacker.IsProcessing);
        // Some more frames pass so that a reload of the lower page, once uncovered, would show up
        // as a third request.
        var frames = 0;
        StepUntil(() => ++frames > 10);
        Assert.Equal(2, Server.Requests.Count);
    }

    [Fact]
    public void The_token_is_only_for_pages()
    {
        // This address lies outside the page root of the server, so the callback still comes but
        // nothing may be sent, and no header with it.
        web.OpenWebview(web.BaseURL.Replace("/web", "/elsewhere"), place, _ => log.Add("loaded"));
        Expect("loaded");
        Assert.Empty(Server.Requests);
    }

    [Fact]
    public void A_dialog_without_a_page_leaves_at_once()
    {
        // With no address to show, the dialog must take itself off the stacker without a click.
        var (stacker, _) = OpenDialog("");
        StepUntil(() => stacker.IsEmpty && !stacker.IsProcessing);
        Assert.Empty(Server.Requests);
    }

    void Expect(params string[] told)
    {
        // Waiting for at least this many lines, not exactly as many, lets a surplus line fail the
        // comparison instead of stalling the wait.
        StepUntil(() => log.Count >= told.Length);
        Assert.Equal(told, log);
        log.Clear();
    }
}
