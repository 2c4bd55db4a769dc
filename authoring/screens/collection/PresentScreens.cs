using Multilingual;

namespace Authoring.Screens;

/// <summary>The box in which presents wait.</summary>
sealed class PresentScreens : IContent
{
    const string RowPath = "UI/PresentBox/PresentboxListItem";

    public void Declare(ContentList list)
    {
        list.Screen<UIPresentBox>(UIPresentBox.AssetPath, static (top, screen) => MakeBox(top, screen, isHistory: false));
        list.Screen<UIPresentBox>(UIPresentBox.HistoryAssetPath, static (top, screen) => MakeBox(top, screen, isHistory: true));
        list.BuiltIn(RowPath, static () => Template.From(MakeRow()));
        list.Screen<UIPresentBoxCannotReceiveDialog>(
            UIPresentBoxCannotReceiveDialog.AssetPath, static (top, notice) => MakeNotice(top, notice, "おしらせ", "cat-surprised"));
        list.Screen<UIPresentBoxExpireApproachingDialog>(
            UIPresentBoxExpireApproachingDialog.AssetPath,
            static (top, notice) => MakeNotice(top, notice, TextIdMewkinDetailUI.MewkinDetailPresentItem.Word(), "present"));
    }

    static void MakeBox(SceneObject top, UIPresentBox screen, bool isHistory)
    {
        top.Dim();
        screen.isHistory = isHistory;
        screen.window = top.Frame(
            new Vector2(Style.LargeFrame.X, 1480), isHistory ? "もらったもの" : TextIdMewkinDetailUI.MewkinDetailPresentItem.Word());
        var panel = screen.window.Owner;
        screen.transition = panel.PopTransition();
        screen.scrollView = panel.List("Presents", Place.Fill(32, isHistory ? 210 : 290, 32, 92), spacing: 16);
        screen.window.FitsList(screen.scrollView);
        screen.listItem = ContentBuild.Get<Template>(RowPath);
        screen.emptyObj = screen.scrollView.Owner.EmptyNote(
            "Empty", Place.Fill(), isHistory ? "まだ ありません" : "いまは ありません",
            isHistory ? "もらったものが ここに のこります。" : "まいにち だれかが おもいだしてくれます。");
        screen.paging = panel.Pages("Pages", Place.At(0.5f, 0, 0, isHistory ? 84 : 162, 560, 120));
        if (isHistory)
        {
            screen.latestText = panel.Text(
                "Latest", Place.Bottom(28, 48, 48), "あたらしい ものだけ のこります", Style.Small.Centered(), Style.Faint).Owner;
            return;
        }
        panel.IconButton("History", Place.At(0, 0, 48, 28, 128, 116), Style.Calm, Icons.Get("book")).Calls(screen.OnClickHistory);
        screen.allReceiveButton = panel.Button("ReceiveAll", Place.At(0.5f, 0, 0, 28, 520, 120), Style.Go, "ぜんぶ もらう")
            .Calls(screen.ReceiveAll);
    }

    static SceneObject MakeRow()
    {
        var top = Kit.New("Present", Place.Center(0, 0, 880, 268));
        var row = top.Add<UIPresentBoxListItem>();
        top.Surface("Card", Place.Fill(-8, -8, -8, -8), "card").TouchTarget = false;
        row.rewardItem = top.MissionReward("Reward", Place.At(0, 0.5f, 24, 0, 150, 150));
        row.itemNameLabel = top.Text("Name", Place.Fill(200, 198, 250, 14), "", Style.Body with { Size = 36 });
        row.descriptionLabel = top.Text("From", Place.Fill(200, 60, 250, 72), "", Style.Small with { Size = 32 }, Style.Faint);
        row.remainingTime = top.MissionTime("Time", Place.At(0, 0, 200, 10, 320, 48));
        row.recieveButton = top.Button("Receive", Place.At(1, 0.5f, -28, 0, 200, 112), Style.Go, "もらう").Calls(row.OnClickReceive).Owner;
        row.receivedAtLabel = top.Text("Received", Place.At(0, 0, 200, 10, 420, 48), "", Style.Small, Style.Faint);
        row.historyTextRoot = row.receivedAtLabel.Owner;
        return top;
    }

    static void MakeNotice(SceneObject top, UIPresentBoxNotice notice, string title, string icon)
    {
        (notice.window, notice.transition) = top.Dialog(new Vector2(Style.SmallFrame.X, 660), title);
        var panel = notice.window.Owner;
        panel.Picture("Icon", Place.At(0.5f, 1, 0, -96, 180, 180), Icons.Get(icon));
        notice.messageLabel = panel.Text("Message", Place.Fill(56, 200, 56, 290), "", Style.Body.Centered());
        panel.Button("Ok", Place.At(0.5f, 0, 0, 56, 420, 120), Style.Go, "OK").Calls(notice.window.OnClickOk);
    }
}
