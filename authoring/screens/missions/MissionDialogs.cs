using Engine.UI;
using Multilingual;
using Vorneth.CanvasUIExtension.Scroll;

namespace Authoring.Screens;

/// <summary>The dialogs above the list of missions.</summary>
sealed class MissionDialogs : IContent
{
    public void Declare(ContentList list)
    {
        list.Screen<UIDialogMissionHint>(UIDialogMissionHint.AssetPath, MakeHint);
        list.Screen<UIMissionRewardDialog>(UIMissionRewardDialog.AssetPath, MakeReward);
        list.Screen<UIMissionRewardMultiDialog>(UIMissionRewardMultiDialog.AssetPath, MakeRewards);
        list.Screen<UIMissionHistoryDialog>(UIMissionHistoryDialog.AssetPath, MakeHistory);
        list.Screen<UIAreaMissionDetailDialog>(UIAreaMissionDetailDialog.AssetPath, MakeAreaDetail);
        list.BuiltIn(UIMissionCategoryGroup.AssetPath, static () => Template.From(MakeGroup()));
    }

    /// <summary>A sign, and rows below it.</summary>
    static SceneObject MakeGroup()
    {
        var top = Kit.New("Group", Place.Center(0, 0, 928, 300));
        var group = top.Add<UIMissionCategoryGroup>();
        top.Add<MissionCategoryGroupMarker>().key = ChildMarkerName.Mission_CategoryGroupWindow;
        group.spriteMain = Icons.Get("wish");
        group.spriteDaily = Icons.Get("clock");
        group.spriteEvent = Icons.Get("star");
        group.spriteHistory = Icons.Get("book");
        group.icon = top.Picture("Icon", Place.At(0.5f, 1, 0, -8, 84, 84), group.spriteMain);
        group.listParent = top.Box("Missions", Place.Top(104, 0)).RectTransform;
        group.rowTemplate = top.MissionRow("Row", Place.Top(0, 176));
        group.emptyTemplate = top.Box("Nothing", Place.Top(0, 176));
        group.emptyTemplate.Text("Text", Place.Fill(), "いまは ありません", Style.Body.Centered(), Style.Faint);
        group.rowTemplate.Owner.SetActive(false);
        group.emptyTemplate.SetActive(false);
        return top;
    }

    static void MakeHint(SceneObject top, UIDialogMissionHint dialog)
    {
        (dialog.window, dialog.transition) = top.Dialog(new Vector2(Style.MediumFrame.X, 900), "ヒント");
        var panel = dialog.window.Owner;
        dialog.missionText = panel.Text("Mission", Place.Top(104, 128, 64), "", Style.Title with { Size = 44 });
        dialog.progressBar = panel.MissionProgress("Progress", Place.At(0.5f, 1, 0, -252, 700, 48));
        dialog.hint = panel.MissionHint("Hint", Place.Fill(48, 40, 48, 340));
    }

    static void MakeReward(SceneObject top, UIMissionRewardDialog dialog)
    {
        top.Box("Behind", Place.Fill()).Add<TouchArea>();
        dialog.window = top.Frame(new Vector2(Style.SmallFrame.X, 700), TextIdCollectionUI.Detail_Reward_Title.Word(), canClose: false);
        dialog.window.headerText = null;
        var panel = dialog.window.Owner;
        dialog.m_Transition = panel.PopTransition();
        var content = dialog.content = panel.Add<UIMissionContent>();
        var (reward, others) = Rewards(panel, Place.Center(0, 72, 800, 240), size: 240, count: 3);
        var words = panel.Add<UIMissionContentPartRewardDialogText>();
        words.rewardText = panel.Text("Words", Place.Bottom(184, 100, 56), "", Style.Body.Centered());
        content.parts = [reward, others, words];
        dialog.expAnimationStartTrans = reward.rewards[0].Transform;
        panel.Button("Ok", Place.At(0.5f, 0, 0, 52, 420, 116), Style.Go, "やったね！").Calls(dialog.OnClickOK);
    }

    /// <summary>Side by side in the middle, the first one larger.</summary>
    public static (UIMissionContentPartReward First, UIMissionContentPartOtherRewards Others) Rewards(
        SceneObject panel, Place place, float size, int count)
    {
        var row = panel.Box("Rewards", place);
        var line = row.Add<HorizontalLayout>();
        (line.Spacing, line.Align) = (24, new Vector2(0.5f));
        var first = panel.Add<UIMissionContentPartReward>();
        first.rewards = [row.MissionReward("Reward", Place.Center(0, 0, size, size))];
        var others = panel.Add<UIMissionContentPartOtherRewards>();
        others.rewards =
        [
            .. Enumerable.Range(2, count).Select(i => row.MissionReward($"Reward{i}", Place.Center(0, 0, size * 0.62f, size * 0.62f))),
        ];
        return (first, others);
    }

    static void MakeRewards(SceneObject top, UIMissionRewardMultiDialog dialog)
    {
        top.Box("Behind", Place.Fill()).Add<TouchArea>();
        dialog.window = top.Frame(new Vector2(Style.MediumFrame.X, 1180), "", canClose: false);
        (dialog.textTitle, dialog.window.headerText) = (dialog.window.headerText!, null);
        var panel = dialog.window.Owner;
        dialog.m_Transition = panel.PopTransition();
        dialog.scrollView = panel.List("List", Place.Fill(32, 188, 32, 96), spacing: 16);
        dialog.cellTemplate = MakeCell(panel);
        panel.Button("Ok", Place.At(0.5f, 0, 0, 52, 420, 116), Style.Go, "やったね！").Calls(dialog.OnClickOK);
    }

    static UIMissionRewardMultiDialogCell MakeCell(SceneObject panel)
    {
        var owner = panel.Box("Cell", Place.Center(0, 0, 820, 144));
        owner.SetActive(false);
        var cell = owner.Add<UIMissionRewardMultiDialogCell>();
        owner.Surface("Card", Place.Fill(-8, -8, -8, -8), "card").TouchTarget = false;
        cell.thumbnailReward = owner.Reward("Reward", Place.At(0, 0.5f, 20, 0, 116, 116));
        cell.itemText = owner.Text("Name", Place.Fill(160, 0, 200, 0), "", Style.Body);
        cell.countText = owner.Text("Count", Place.At(1, 0.5f, -32, 0, 160, 60), "", Style.Number with { Size = 46 });
        return cell;
    }

    static void MakeHistory(SceneObject top, UIMissionHistoryDialog dialog)
    {
        (dialog.window, dialog.transition) = top.Dialog(Style.LargeFrame, "");
        var panel = dialog.window.Owner;
        dialog.titleText = dialog.window.headerText!;
        dialog.scrollView = panel.List<MissionListScrollView>("List", Place.Fill(20, 160, 20, 92));
        dialog.scrollView.Owner.Get<VerticalScrollViewLayoutHelper>()!.padding.bottom = 88;
        dialog.rowTemplate = panel.MissionRow("Row", Place.Center(0, 0, 908, 176));
        dialog.rowTemplate.latestText = dialog.rowTemplate.Owner.Text(
            "Latest", Place.Bottom(-72, 48, 48), "ここから はじまりました", Style.Small.Centered(), Style.Faint).Owner;
        dialog.rowTemplate.Owner.SetActive(false);
        dialog.emptyObj = panel.EmptyNote("Empty", Place.Fill(20, 160, 20, 92), "まだ なにも ありません", "おねがいを かなえると、ここに のこります。");
        dialog.paging = panel.Pages("Pages", Place.At(0.5f, 0, 0, 24, 560, 120));
    }

    static void MakeAreaDetail(SceneObject top, UIAreaMissionDetailDialog dialog)
    {
        top.Box("Behind", Place.Fill()).Add<TouchArea>();
        var panel = top.Panel("Window", Place.Center(0, 0, Style.SmallFrame.X, 900), "島の おたから");
        panel.CloseButton().Calls(dialog.OnClickClose);
        dialog.transition = panel.PopTransition();
        var content = dialog.missionContent = panel.Add<UIMissionContent>();
        var text = panel.Add<UIMissionContentPartMissionText>();
        text.m_missionText = panel.Text("Name", Place.Top(104, 128, 56), "", Style.Body.Centered() with { Size = 40 });
        var (reward, others) = Rewards(panel, Place.Center(0, 30, 800, 240), size: 240, count: 3);
        content.parts = [text, reward, others, panel.MissionProgress("Progress", Place.At(0.5f, 0, 0, 196, 640, 52))];
        dialog.discriptionText = panel.Text("Words", Place.Bottom(52, 108, 56), "", Style.Small.Centered() with { Size = 32 }, Style.Faint);
        // Where the words were.
        dialog.stamp = panel.Picture("Stamp", Place.At(0.5f, 0, 0, 36, 150, 150), Icons.Get("done")).Owner;
    }
}
