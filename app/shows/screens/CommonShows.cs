/*
 * Puts dialogs, error notices and web pages of the common interface on screen, each as a show of
 * its own. Every show runs Open first, which makes the canvases and loads the embedded texts, and
 * only then uses CommonUI.I. Shows that need pages or news go through OpenWithServer, which also
 * starts a game server and points the hosts at it. Where a finger takes part, a task or routine
 * goes on after the show method has returned.
 */
using System.Numerics;
using Engine.Input;
using Engine.Rendering;
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using Server;

namespace App.Shows;

/// <summary>What the common interface says when something goes wrong or takes long.</summary>
static class CommonShows
{
    static void Open()
    {
        InterfaceShows.OpenCanvases();
        TextHolder.I.Load([Category.Embedded]);
    }

    [Show("error")]
    static void LostConnection()
    {
        Open();
        CommonUI.I.OnAPIError(ErrorType.Retryable, null, 0).Forget();
    }

    /// <summary>Every failure that a call to the server can end in, answered by a finger.</summary>
    [Show("errors")]
    static void Errors()
    {
        Open();
        CommonUI.I.OnBeginAPIRequest(isIgnoreError: false, isShield: true);
        AnswerErrors().Forget();
    }

    /// <summary>
    /// Raises the errors one at a time: the next comes only when the task of the one before has
    /// completed.
    /// </summary>
    static async Task AnswerErrors()
    {
        foreach (var (type, code) in new[]
        {
            (ErrorType.Retryable, 0),
            (ErrorType.Default, 0),
            (ErrorType.Notification, 1116),
            (ErrorType.Notification, 1200),
            (ErrorType.Expired, 0),
            (ErrorType.OutdatedVersion, 0),
        })
        {
            var answer = CommonUI.I.OnAPIError(type, type == ErrorType.Default ? null : "[Code 12] コインが たりません。", code);
            while (!answer.IsCompleted)
            {
                // The button may not be there while the dialog is still opening, so the search is
                // repeated every 0.8 seconds until the answer has arrived. Unscaled time keeps the
                // finger going even if game time stands still.
                await Wait.UnscaledSeconds(0.8f);
                // Notifications are closed with Ok, the other types with Yes.
                if (Hand.TryFind(type == ErrorType.Notification ? "Ok" : "Yes") is { } button)
                    new Hand().Tap(button);
            }
        }
    }

    [Show("busy")]
    static void Busy()
    {
        Open();
        CommonUI.I.OnBeginAPIRequest(isIgnoreError: false, isShield: true);
        for (var i = 0; i < 3; i++)
            CommonUI.I.DataDownloading.AddShowCount();
        // Three calls up and one down leave two outstanding, so the notice has reason to stay.
        CommonUI.I.DataDownloading.SubShowCount();
    }

    [Show("name-alert")]
    static void NameAlert()
    {
        Open();
        CommonUI.I.OpenUserNameAlertDialog("なまえは 8もじまでです。");
    }

    /// <summary>With a server of its own, for what only a server can show.</summary>
    internal static void OpenWithServer()
    {
        Open();
        var folder = Path.Combine(Path.GetTempPath(), "mewkin-shows");
        // Blocks until the server has started, because its address and authority are needed right
        // below.
        var server = GameServer.StartAsync(new GameServerOptions
        {
            Folder = folder,
            ContentFolder = Path.Combine(folder, "content"),
        }).GetAwaiter().GetResult();
        // The hosts are set before NetworkManager is created, so that it starts out with this
        // server.
        ServerHosts.Use(server.Address, server.Authority);
        new SceneObject("Network").Add<NetworkManager>();
    }

    [Show("terms")]
    static void Terms()
    {
        OpenWithServer();
        var param = new UIDialogWebView.Param(
            WebPageUrls.Terms, "りようきやく",
            UIDialogWebView.ButtonType.Close | UIDialogWebView.ButtonType.Yes) { enableFader = true };
        param.ButtonLabels = [(UIDialogWebView.ButtonType.Yes, "よみました")];
        CommonUI.I.Stacker.Open<UIDialogWebView>(UIDialogWebView.AssetPath, param);
    }

    /// <summary>A finger follows the first link of the terms.</summary>
    [Show("terms-link")]
    static void FollowLink()
    {
        Terms();
        CommonUI.I.StartRoutine(TapLink());
    }

    static System.Collections.IEnumerator TapLink()
    {
        Label? text = null;
        // The condition also stores the label it finds, so text is set once the wait ends. While
        // the content is missing or has no label with links, it yields null and the wait goes on.
        yield return new WaitUntil(() => (text = Hand.TryFind("Content")?.FindAll<Label>().FirstOrDefault(
            static label => label.Block.Links.Count > 0)) is not null);
        yield return new WaitSeconds(0.5f);
        // The link's area counts from the corner of the label's rect. With Min (-200, -100) and a
        // link centred at (50, 20), the local place is (-150, -80), which is then taken to the
        // world and on to the screen.
        var place = text!.Rect.Rect.Min + text.Block.Links[0].Area.Center;
        new Hand().Tap(Canvas.ToScreen(text.Rect, text.Rect.TransformPoint(new Vector3(place, 0))));
    }

    [Show("news")]
    static void News()
    {
        OpenWithServer();
        UINewsTop.Open(isFromMenu: false, "", null, UINewsTop.TabType.News);
    }

    /// <summary>A page whose server doesn't answer.</summary>
    [Show("lost-page")]
    static void LostPage()
    {
        Open();
        // Set before NetworkManager is created, as in OpenWithServer, but no server is started
        // here.
        ServerHosts.Api = "localhost:1";
        new SceneObject("Network").Add<NetworkManager>();
        CommonUI.I.Stacker.Open<UIDialogWebView>(
            UIDialogWebView.AssetPath,
            new UIDialogWebView.Param(WebPageUrls.Help, "ヘルプ", UIDialogWebView.ButtonType.Close) { enableFader = true });
    }

    /// <summary>A finger rests on a cat of felt.</summary>
    [Show("felt")]
    static void Felt()
    {
        Open();
        var card = SceneObject.Rect("Card", GameUI.I.Stacker.Transform);
        card.RectTransform.SizeDelta = new Vector2(700, 700);
        var image = card.Add<Image>();
        (image.Sprite, image.Kind) = (Assets.Load<Sprite>("ui/kit/card"), ImageKind.Sliced);
        var cat = SceneObject.Rect("Cat", card.Transform);
        cat.RectTransform.SizeDelta = new Vector2(560, 560);
        cat.Add<Image>().Sprite = Assets.Load<Sprite>("ui/icon/cat");
        card.Add<Button>();
        card.Add<ButtonReaction>();
        CommonUI.I.StartRoutine(Press());
    }

    static System.Collections.IEnumerator Press()
    {
        yield return new WaitSeconds(0.5f);
        // Press instead of Tap, a little off the centre: on a display of 1920 by 1080 the finger
        // lands at (1020, 500).
        new Hand().Press(Display.Size / 2 + new Vector2(60, -40));
    }

    [Show("dialog-image")]
    static void DialogImage()
    {
        Open();
        AssetBundleResources.LocalContent = LocalContent.Folder;
        AssetBundleResources.Initialize();
        CommonUI.I.Stacker.Open<UIDialogImage>(
            UIDialogImage.ImageDialogAssetPath, UIDialogImage.ImageParam.Create(UIDialog.Type.OK, "facility/icn_fct_100800"));
    }

    [Show("dialog-name")]
    static void DialogName()
    {
        Open();
        // The input field is made first, because the dialog takes its RectTransform as content.
        var content = Assets.Load<Template>(DialogContentInputName.AssetPath).Instantiate<DialogContentInputName>(CommonUI.I.FrontUI);
        CommonUI.I.OpenDialog(UIDialog.Param.Create(UIDialog.Type.Yes, "なまえ", content.Owner.RectTransform, "きめた！"));
    }
}
