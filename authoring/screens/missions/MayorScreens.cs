using Engine.Text;
using Engine.UI;
using UI.TweenAnimation;

namespace Authoring.Screens;

/// <summary>The mayor's list, with the mayor beside it, and its dialogs.</summary>
sealed class MayorScreens : IContent
{
    const int Rows = 6, Flying = 4;

    public void Declare(ContentList list)
    {
        list.Screen<UIRepairMissionTop>(UIRepairMissionTop.AssetPath, MakeTop);
        list.Screen<UIRepairMissionDetailDialog>(UIRepairMissionDetailDialog.AssetPath, MakeDetail);
        list.Screen<UIRepairMissionHistoryDialog>(UIRepairMissionHistoryDialog.AssetPath, MakeHistory);
    }

    static void MakeTop(SceneObject top, UIRepairMissionTop screen)
    {
        screen.npcPosition = top.Box("Mayor", Place.At(0.5f, 1, 0, -680, 10, 10)).RectTransform;
        var wide = screen.npcPosition.Owner.Add<WideWindowPlace>();
        (wide.wideAnchor, wide.widePosition, wide.wideRise) = (0, 560, -330);
        // The list has its own sign: where the title would hang, the mayor stands.
        top.Header("").titleRoot.SetActive(false);
        var panel = top.Panel("List", Place.At(0.5f, 0, 0, 190, 1032, 1060), "");
        wide = panel.Add<WideWindowPlace>();
        (wide.widePosition, wide.wideRise) = (-Style.Gap, -150);
        var list = screen.missionList = panel.Add<UIRepairMissionList>();
        list.titleText = panel.FindByName("Title")!.Get<Label>()!;
        list.completeImage = panel.Picture("Island", Place.Fill(36, 150, 36, 110), null);
        list.mask = panel.Surface("Mist", Place.Fill(24, 140, 24, 100), "well").Owner;
        list.titleNormal = panel.Box("Missing", Place.Fill());
        list.titleComplete = panel.Box("Complete", Place.Fill());
        list.titleComplete.Plate("Done", Place.At(0.5f, 0, 0, 152, 520, 72), "おねがいが かないました！", Style.Mark);
        list.objectiveMissionRoot = panel.Box("Missions", Place.Fill(36, 150, 36, 110));
        list.effectRoot = list.objectiveMissionRoot.RectTransform;
        list.missionListItems = [.. Enumerable.Range(0, Rows).Select(i => MakeRow(
            list.objectiveMissionRoot, $"Row {i}",
            new Place(new Vector2(0, 1), Vector2.One, new Vector2(0.5f, 1), new Vector2(0, -i * 132), new Vector2(0, 124))))];
        list.emptyObj = panel.EmptyNote("Empty", Place.Fill(36, 150, 36, 110), "なにが いるのか、見にいこう", "下の ボタンを おすと、その 場所へ いきます。");
        list.greatWork = MakeGreatWork(panel);
        panel.IconButton("History", Place.At(0, 0, 36, 24, 128, 112), Style.Calm, Icons.Get("book")).Calls(list.OnClickHistoryButton);
        screen.buttonGoToMoveAreaPlanningControl = panel.Button(
            "Way", Place.At(1, 0, -36, 24, 560, 112), Style.Go, "となりの島への みち",
            Icons.Get("island")).Calls(screen.OnClickGoToMoveAreaPlanningControl);
        screen.wayName = screen.buttonGoToMoveAreaPlanningControl.Owner.FindByName("Text")!.Get<Label>()!;
    }

    static UIGreatWork MakeGreatWork(SceneObject panel)
    {
        var root = panel.Box("GreatWork", Place.Fill(36, 156, 36, 100));
        var work = root.Add<UIGreatWork>();
        work.picture = root.LoadedPicture("Picture", Place.At(0.5f, 1, 0, 0, 380, 380));
        work.text = root.Text("Text", Place.Top(384, 112, 12), "", Style.Body.Centered());
        work.needs = DeliveryScreens.AddInfo(root);
        Place.At(0.5f, 0, 0, 12, 900, 268).Apply(work.needs.Owner.RectTransform);
        foreach (var cell in work.needs.Owner.FindAll<UIStoreInfoItemCell>(inactive: true))
            ShowHeld(cell);
        return work;
    }

    /// <summary>How many there are, before how many are asked for.</summary>
    static void ShowHeld(UIStoreInfoItemCell cell)
    {
        cell.isUseMarkAnimation = false;
        cell.Owner.RectTransform.SizeDelta = new Vector2(160, 132);
        cell.countText.Style = cell.countText.Style with { Size = 30, Align = TextAlign.Left };
        Place.At(1, 0, 0, 0, 70, 46).Apply(cell.countText.Owner.RectTransform);
        cell.Owner.Text("Of", Place.At(0.5f, 0, 0, 0, 20, 46), "/", cell.countText.Style.Centered());
        cell.deliveriedCountText = cell.Owner.Text(
            "Held", Place.At(0, 0, 0, 0, 70, 46), "", cell.countText.Style with { Align = TextAlign.Right });
    }

    static UIRepairMissionListItem MakeRow(SceneObject parent, string name, Place place)
    {
        var owner = parent.Box(name, place);
        var row = owner.Add<UIRepairMissionListItem>();
        var root = row.rootObj = owner.Box("Row", Place.Fill());
        root.Surface("Card", Place.Fill(-8, -8, -8, -8), "card").TouchTarget = false;
        row.achievedCheck = root.Surface("Done", Place.Fill(-8, -8, -8, -8), "card-chosen").Owner;
        row.achievedCheck.Picture(
            "Thanks", Place.At(1, 0.5f, -160, -8, 84, 84),
            Icons.Get("present")).Owner.Add<SimpleTweenSequencePlayer>().list = [Moves.Bob(6, 2)];
        row.icon = MakeIcon(root, Place.At(0, 0.5f, 18, 0, 100, 100));
        row.missionContent = root.Add<UIMissionContent>();
        var text = root.Add<UIMissionContentPartMissionText>();
        text.m_missionText = root.Text(
            "Name",
            new Place(new Vector2(0, 1), Vector2.One, new Vector2(0, 1), new Vector2(136, -8), new Vector2(-136 - 170, 62)), "",
            Style.Body with { Size = 30, SmallestSize = 24 });
        var progress = root.MissionProgress("Progress", Place.At(0, 0, 136, 14, 420, 36));
        progress.isHideReceived = false;
        row.missionContent.parts = [text, progress];
        row.button = root.IconButton("Open", Place.At(1, 0.5f, -20, 2, 116, 100), Style.Calm, Icons.Get("next")).Calls(row.OnClickButton);
        row.clearIcon = root.Picture("Brought", Place.At(1, 0.5f, -30, 0, 92, 92), Icons.Get("done")).Owner;
        return row;
    }

    static UIRepairMissionIcon MakeIcon(SceneObject parent, Place place)
    {
        var root = parent.Box("Icon", place);
        var icon = root.Add<UIRepairMissionIcon>();
        icon.iconImage = root.Picture("Main", Place.Fill(), null);
        icon.subIconImage = root.Picture("Sub", Place.At(1, 0, 8, -8, place.Size.X * 0.45f, place.Size.Y * 0.45f), null);
        icon.loadingIcon = root.Picture("Loading", Place.Fill(24, 24, 24, 24), Icons.Get("paw")).Owner;
        return icon;
    }

    static void MakeDetail(SceneObject top, UIRepairMissionDetailDialog dialog)
    {
        (dialog.window, dialog.transition) = top.Dialog(new Vector2(Style.MediumFrame.X, 1160), "島の しゅうり", canClose: false);
        var panel = dialog.window.Owner;
        dialog.closeButton = panel.CloseButton();
        dialog.closeButton.Click.Bind(dialog.window.OnClickCancel);
        dialog.missionText = panel.Text("Mission", Place.Top(104, 120, 64), "", Style.Title with { Size = 40 });
        dialog.icon = MakeIcon(panel, Place.At(0.5f, 1, -260, -248, 220, 220));
        dialog.content = panel.Add<UIMissionContent>();
        var (reward, others) = MissionDialogs.Rewards(panel, Place.At(0.5f, 1, 150, -258, 480, 190), size: 190, count: 2);
        dialog.content.parts = [reward, others];
        (dialog.rewardRoot, dialog.otherRewards) = (reward.rewards[0].Owner.RectTransform, others);
        dialog.progressBar = panel.MissionProgress("Progress", Place.At(0.5f, 1, 0, -500, 700, 48));
        dialog.hint = panel.MissionHint("Hint", Place.Fill(48, 40, 48, 590));
        dialog.clearStamp = panel.Stamp("Stamp", Place.At(0.5f, 0, 0, 180, 260, 260));
        dialog.dropItemAnimRoot = top.Box("Flights", Place.Fill()).RectTransform;
        dialog.dropItemTarget = dialog.dropItemAnimRoot.Owner.Box("Home", Place.At(1, 0, -120, 120, 10, 10)).RectTransform;
        for (var i = 0; i < Flying; i++)
            dialog.dropItemAnimRoot.Owner.Picture($"Flight {i}", Place.Center(0, 0, 180, 180), null).Owner.Add<UIDropItemDirectorCell>();
    }

    static void MakeHistory(SceneObject top, UIRepairMissionHistoryDialog dialog)
    {
        (dialog.window, dialog.transition) = top.Dialog(Style.LargeFrame, "とどけた もの");
        var panel = dialog.window.Owner;
        dialog.scrollView = panel.List("List", Place.Fill(28, 40, 28, 100), spacing: 12);
        dialog.window.FitsList(dialog.scrollView);
        dialog.rowTemplate = MakeRow(panel, "Row", Place.Center(0, 0, 880, 124));
        dialog.rowTemplate.Owner.SetActive(false);
        dialog.emptyObj = panel.EmptyNote("Empty", Place.Fill(28, 40, 28, 100), "まだ なにも ありません", "とどけた ものが、ここに のこります。");
    }
}
