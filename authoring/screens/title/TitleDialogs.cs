using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using UI.TweenAnimation;

namespace Authoring.Screens;

/// <summary>What a new player answers before the first steps on the island.</summary>
sealed class TitleDialogs : IContent
{
    public void Declare(ContentList list)
    {
        list.Screen<UITitleTermDialog>(UITitleTermDialog.AssetPath, MakeTerms);
        list.Screen<UITitleNameCheckDialog>(UITitleNameCheckDialog.AssetPath, MakeName);
        list.Screen<UITitleDownloadConfirmDialog>(UITitleDownloadConfirmDialog.AssetPath, MakeDownloadConfirm);
        list.Screen<UITitleAccountDialog>(UITitleAccountDialog.AssetPath, MakeAccount);
        list.Screen<UITitleTrackingDialog>(UITitleTrackingDialog.AssetPath, MakeTracking);
        list.Screen<UIFirstDownload>(UIFirstDownload.AssetPath, MakeFirstDownload);
        list.Screen<UIPreDownload>(
            UIPreDownload.AssetPath, static (top, _) => AddProgress(top, AddBar(top, Place.At(0.5f, 0.5f, 0, 0, 820, 150))));
    }

    static void MakeTerms(SceneObject top, UITitleTermDialog dialog)
    {
        (dialog.window, dialog.transition) = top.Dialog(new(Style.MediumFrame.X, 960), TextIdTitle.TermTitle.Word());
        var panel = dialog.window.Owner;
        panel.Text("Wish", Place.Top(96, 170, 64), "ふたつの やくそくを 読んで、\nどういしてください。", Style.Body.Centered());
        dialog.termSwitch = Document(panel, "Term", 290, TextIdSetting.System_Information_TermsOfService.Word(), dialog.OnClickTerm);
        dialog.policySwitch = Document(panel, "Policy", 466, TextIdSetting.System_Information_PrivacyPolicy.Word(), dialog.OnClickPolicy);
        panel.Text("Adult", Place.Top(640, 70, 64), TextIdTitle.TermBody2.Word(), Style.Small.Centered(), Style.Faint);
        dialog.okButton = panel.Button("Ok", Place.At(0.5f, 0, 0, 64, 420, 124), Style.Go, "はじめる").Calls(dialog.window.OnClickOk);
    }

    /// <summary>A card that opens a document, ticked once the player agrees to it.</summary>
    static UITitleTermDialog.OnOffSwitch Document(SceneObject panel, string name, float from, string title, Action open)
    {
        var card = panel.Card(name, Place.Top(from, 152, 64));
        var button = card.Owner.Add<Button>().Calls(open);
        button.Target = card;
        card.Owner.Add<ButtonSE>().button = button;
        card.Owner.Text("Title", Place.Fill(140, 8, 120, 8), title, Style.Body with { Size = 42 });
        card.Owner.Picture("Open", Place.At(1, 0.5f, -36, 0, 56, 56), Icons.Get("next"), Style.Faint);
        var place = Place.At(0, 0.5f, 36, 0, 88, 88);
        return new UITitleTermDialog.OnOffSwitch
        {
            On = card.Owner.Picture("On", place, Skins.Get("check-on")).Owner,
            Off = card.Owner.Picture("Off", place, Skins.Get("check-off")).Owner,
        };
    }

    static void MakeName(SceneObject top, UITitleNameCheckDialog dialog)
    {
        top.Box("Behind", Place.Fill()).Add<TouchArea>();
        var panel = top.Frame(new(Style.MediumFrame.X, 820), "きみの なまえ", canClose: false).Owner;
        dialog.transition = panel.PopTransition();
        panel.Picture("Cat", Place.At(0.5f, 1, 0, -96, 190, 190), Icons.Get("cat"));
        panel.Text("Wish", Place.Top(300, 110, 64), "しまの みんなは、きみを\nなんて よべばいいニャ？", Style.Body.Centered());
        dialog.userNameEdit = UserName.Add(panel, "Edit", Place.Top(440, 124, 64), "8もじまで");
        dialog.ideas = ["こむぎ", "おはぎ", "しらたま", "だいふく", "つくね", "あんこ", "みかん", "わたあめ"];
        panel.Text("Idea", Place.Top(572, 50, 64), "えんぴつが かんがえても いいニャ。", Style.Small.Centered(), Style.Faint);
        dialog.button = panel.Button("Ok", Place.At(0.5f, 0, 0, 56, 420, 124), Style.Go, "これにする").Calls(dialog.OnClick);
    }

    static void MakeDownloadConfirm(SceneObject top, UITitleDownloadConfirmDialog dialog)
    {
        top.Box("Behind", Place.Fill()).Add<TouchArea>();
        var panel = top.Frame(new(Style.SmallFrame.X, 720), "にもつが とどきます", canClose: false).Owner;
        dialog.transition = panel.PopTransition();
        panel.Text("Wish", Place.Top(104, 130, 64), "しまの データを はこびこむニャ。\nすぐに おわるニャ。", Style.Body.Centered());
        var well = panel.Surface("Well", Place.Top(270, 140, 150), "well").Owner;
        dialog.sizeText = well.Text("Size", Place.Fill(24, 8, 24, 8), "", Style.Number.Centered() with { Size = 60 });
        panel.Button("No", Place.At(0.5f, 0, -196, 64, 350, 124), Style.No, "あとで").Calls(dialog.OnCancel);
        panel.Button("Ok", Place.At(0.5f, 0, 196, 64, 350, 124), Style.Go, "うけとる").Calls(dialog.OnClick);
    }

    static void MakeAccount(SceneObject top, UITitleAccountDialog dialog)
    {
        (dialog.window, dialog.transition) = top.GrowingDialog(Style.MediumFrame.X, TextIdSetting.Top_Button_Account.Word());
        var panel = dialog.window.Owner;
        panel.Paragraph("Wish", "まえに あそんだ 島に\nもどることが できます。");
        (LinkSnsId Type, string Name, Action Press)[] services =
        [
            (LinkSnsId.Line, "LINE", dialog.OnClickLine),
            (LinkSnsId.Siwaimplicit, "Apple", dialog.OnClickApple),
            (LinkSnsId.Google, "Google", dialog.OnClickGoogle),
            (LinkSnsId.Facebook, "Facebook", dialog.OnClickFacebook),
        ];
        dialog.serviceButtons = [.. services.Select(service => new UITitleAccountDialog.ServiceButton
        {
            Type = service.Type,
            Root = Way(service.Name, Style.Calm, service.Press),
        })];
        Way("ばんごうで ひきつぐ", Style.Go, dialog.OnClickCode);

        SceneObject Way(string text, ButtonKind kind, Action press)
        {
            var line = panel.Line(text, 124);
            line.Button("Button", Place.Center(0, 0, 620, 124), kind, text).Calls(press);
            return line;
        }
    }

    static void MakeTracking(SceneObject top, UITitleTrackingDialog dialog)
    {
        top.Box("Behind", Place.Fill()).Add<TouchArea>();
        var panel = top.Frame(Style.SmallFrame with { Y = 640 }, "おねがい", canClose: false).Owner;
        dialog.sequencePlayer = panel.Add<SimpleTweenSequencePlayer>();
        dialog.sequencePlayer.list = [CommonMoves.Get(CommonMoves.PopIn), CommonMoves.Get(CommonMoves.PopOut)];
        dialog.sequencePlayer.isPlayOnEnable = false;
        panel.Text(
            "Body", Place.Fill(56, 220, 56, 90), "ゲームを よくするために、\nあそばれかたを しらべています。\nつぎの がめんで「きょか」を えらんでもらえると\nうれしいです。",
            Style.Body.Centered());
        panel.Button("Ok", Place.At(0.5f, 0, 0, 64, 420, 124), Style.Go, "OK").Calls(dialog.OnClickOK);
    }

    static void MakeFirstDownload(SceneObject top, UIFirstDownload screen)
    {
        var touch = top.Box("Touch", Place.Fill()).Add<TouchArea>().Owner.Add<Button>();
        var bar = AddBar(top, Place.At(0.5f, 1, 0, -200, 820, 150));
        // Over the story, which reaches higher there.
        var high = bar.Add<WideWindowPlace>();
        (high.wideAnchor, high.wideRise) = (0.5f, 194);
        screen.progress = AddProgress(bar, bar);
        screen.barTransition = bar.PopTransition();
        var tap = top.Box("Tap", Place.At(0.5f, 0, 0, 200, 900, 100));
        tap.Text("Text", Place.Fill(), "タップして 島へ いこう", (Style.Title with { Size = 56 }).Outlined(Style.Ink, 8), Style.OnDark);
        screen.tapTransition = tap.PopTransition();
        (screen.startTransitions, screen.HideTransitions) = ([screen.barTransition], [screen.barTransition, screen.tapTransition]);
        TellStory(top, screen, touch);
    }

    /// <summary>Told by the Mewkin below, with a small picture beside its words.</summary>
    static void TellStory(SceneObject top, UIFirstDownload screen, Button touch)
    {
        var balloon = top.Box("Story", new Place(new(0.5f, 0.615f), new(0.5f, 0.615f), new(0.5f, 0), default, new(900, 350)));
        var story = screen.storySlides = balloon.Add<UIStorySlides>();
        (story.transitions, story.changeStoryInterval, story.windowTapButton) = ([balloon.PopTransition()], 2.4f, touch);
        touch.Calls(story.OnPushWindow);
        balloon.Balloon("Balloon", Place.Fill(), "", tailAt: 0.36f);
        var picture = new Place(new(0, 1), new(0, 1), new(0.5f), new(146, -122), new(184, 184));
        story.storyImage1Root = balloon.Box("Old", picture).Transform;
        var next = balloon.Box("New", picture);
        story.storyImage2Root = next.Transform;
        story.storyPlayer = next.Add<SimpleTweenSequencePlayer>();
        (story.storyPlayer.list, story.storyPlayer.isPlayOnEnable) = ([CommonMoves.Get(CommonMoves.PopIn)], false);
        next.Add<CanvasGroup>();
        story.storyText = balloon.Text(
            "Words", new Place(new(0, 1), Vector2.One, new(0.5f, 1), new(110, -28), new(-300, 190)), "",
            Style.Body with { Size = 44 });
        story.storyTextTransition = story.storyText.Owner.PopTransition();
        story.indicator = balloon.PageIndicator("Pages", Place.At(0.5f, 0, 0, 50, 400, 44)).OnlyTells();
        story.arrowLeft = balloon.IconButton("Back", Place.At(0, 0, 40, 32, 108, 92), Style.Calm, Icons.Get("back"))
            .Calls(story.OnPushLeft);
        story.arrowRight = balloon.IconButton("Next", Place.At(1, 0, -40, 32, 108, 92), Style.Calm, Icons.Get("next"))
            .Calls(story.OnPushRight);
        (TextIdStory Text, string Icon)[] pages =
        [
            (TextIdStory.Download_01, "friends"),
            (TextIdStory.Download_02, "paw"),
            (TextIdStory.Download_03, "bread"),
            (TextIdStory.Download_04, "cat-asleep"),
            (TextIdStory.Download_05, "night"),
        ];
        screen.slides = Array.ConvertAll(pages, page =>
        {
            var slide = balloon.Box($"{page.Text}", Place.Fill()).Add<UIStorySlide>();
            slide.textId = page.Text;
            // The page before lies below.
            slide.Owner.Picture("Paper", Place.Fill(), null);
            slide.Owner.Picture("Picture", Place.Fill(), Icons.Get(page.Icon));
            slide.Owner.SetActive(false);
            return slide;
        });
    }

    public static SceneObject AddBar(SceneObject top, Place place)
    {
        var bar = top.Box("Bar", place);
        bar.Surface("Paper", Place.Fill(), "balloon").TouchTarget = false;
        bar.Text("Text", Place.Top(24, 44, 56), "島の じゅんびを しています", Style.Small);
        return bar;
    }

    public static UIDownloadProgress AddProgress(SceneObject owner, SceneObject bar)
    {
        var progress = owner.Add<UIDownloadProgress>();
        progress.progress = bar.Gauge("Gauge", Place.Bottom(32, 40, 48), 0);
        progress.progressText = bar.Text("Percent", Place.Top(22, 44, 56), "0%", Style.Number with { Size = 32 });
        return progress;
    }
}
