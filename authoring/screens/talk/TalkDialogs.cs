using Engine.Text;
using Engine.UI;
using Mewkin2.Net;

namespace Authoring.Screens;

/// <summary>What opens from a talk.</summary>
sealed class TalkDialogs : IContent
{
    public void Declare(ContentList list)
    {
        list.Screen<UITalkLog>(UITalkLog.AssetPath, MakeLog);
        list.Screen<UITalkRename>(UITalkRename.AssetPath, MakeRename);
        list.Screen<UIMessageInfoMissionReward>(UIMessageInfoMissionReward.AssetPath, static (top, info) =>
        {
            Panel(top, info, "おれいは これニャ");
            info.uiMissionContentPartReward = top.Add<UIMissionContentPartReward>();
            info.otherRewards = top.Add<UIMissionContentPartOtherRewards>();
            var line = top.Box("Rewards", Place.At(0.5f, 0, 0, 24, 480, 140)).Add<HorizontalLayout>();
            (line.Spacing, line.Align) = (24, new Vector2(0.5f));
            info.uiMissionContentPartReward.rewards = [line.Owner.MissionReward("Reward", Place.Center(0, 0, 140, 140))];
            info.otherRewards.rewards =
            [
                line.Owner.MissionReward("Reward2", Place.Center(0, 0, 112, 112)),
                line.Owner.MissionReward("Reward3", Place.Center(0, 0, 112, 112)),
            ];
            info.uiMissionItems = [.. info.uiMissionContentPartReward.rewards, .. info.otherRewards.rewards];
        }, InfoPlace);
        list.Screen<UIMessageInfoMissionDelivery>(UIMessageInfoMissionDelivery.AssetPath, static (top, info) =>
        {
            Panel(top, info, "おねがいは これニャ");
            var wish = top.Add<UIMissionContentPartMissionText>();
            wish.m_missionText = top.Text(
                "Wish", Place.Fill(24, 20, 24, 80), "", Style.Body.Centered() with { Size = 40, Weight = FontWeight.ExtraBold });
            info.uiMissionContentPartTargetData = wish;
        }, InfoPlace);
        list.Screen<UIMessageInfoMewkin>(UIMessageInfoMewkin.AssetPath, static (top, info) =>
        {
            Panel(top, info, "とくいなこと");
            info.textPersonarlity = top.Text("Temper", Place.At(0.5f, 0, 0, 96, 480, 60), "", Style.Body.Centered());
            info.paramDataList = [.. Abilities.Select((ability, i) => new UIMessageInfoMewkin.ParamData
            {
                Param = ability.Param,
                ObjRoot = top.Text($"Best{i}", Place.At(0.5f, 0, 0, 32, 480, 60), ability.Name, Style.Title with { Size = 40 }).Owner,
            })];
        }, InfoPlace);
    }

    static readonly (CharaParam Param, string Name)[] Abilities =
        [
            (CharaParam.COOK, "おりょうり"),
            (CharaParam.RECEPTION, "おもてなし"),
            (CharaParam.PHYSICAL, "ちからしごと"),
            (CharaParam.PRODUCTION, "ものづくり"),
            (CharaParam.CRAFT, "こうさく"),
            (CharaParam.DESK, "かんがえごと"),
        ];

    static Place InfoPlace => Place.Center(0, 0, 560, 240);

    static void Panel(SceneObject top, UIMessageInfoBase info, string title)
    {
        info.transitionTweenAnimation = top.PopTransition();
        // A tap in the middle goes on with the talk.
        top.GetOrAdd<CanvasGroup>().BlocksTouches = false;
        top.Surface("Paper", Place.Fill(-16, -16, -16, -16), "balloon").TouchTarget = false;
        top.Text("Title", Place.Top(16, 56, 24), title, Style.Body.Centered());
    }

    static void MakeLog(SceneObject top, UITalkLog screen)
    {
        (screen.window, screen.transition) = top.Dialog(Style.LargeFrame, "");
        var panel = screen.window.Owner;
        screen.scrollView = panel.List("List", Place.Fill(28, 36, 28, 92));
        screen.cellTemplate = MakeEntry(panel);
    }

    static TalkLogListItem MakeEntry(SceneObject panel)
    {
        var owner = panel.Box("Entry", Place.Center(0, 0, 888, 296));
        owner.SetActive(false);
        var entry = owner.Add<TalkLogListItem>();
        entry.messageRow = owner.Box("Words", Place.Fill());
        entry.messageRow.Surface("Card", Place.Fill(-8, -8, -8, -8), "card").TouchTarget = false;
        entry.mewkinIconImage = entry.messageRow.Picture("Icon", Place.At(0, 1, 24, -24, 180, 180), null);
        entry.mewkinIconImage.KeepAspect = true;
        entry.mewkinNameText = entry.messageRow.Text(
            "Name", Place.At(0, 0, 16, 20, 196, 52), "",
            (Style.Small with { Size = 28, Weight = FontWeight.ExtraBold }).Centered());
        entry.mewkinMessageText = entry.messageRow.Text(
            "Text", Place.Fill(228, 40, 36, 40), "",
            Style.Body with { Size = 36, RichText = true, Overflow = TextOverflow.Show });
        entry.selectRow = owner.Box("Answer", Place.Fill(260, 0, 0, 0));
        entry.selectRow.Surface("Card", Place.Fill(-8, -8, -8, -8), "card-chosen").TouchTarget = false;
        entry.selectMessageText = entry.selectRow.Text(
            "Text", Place.Fill(32, 20, 32, 20), "", Style.Body.Centered() with { Overflow = TextOverflow.Show });
        return entry;
    }

    static void MakeRename(SceneObject top, UITalkRename screen)
    {
        (screen.window, screen.transition) = top.Dialog(Style.SmallFrame, "", canClose: false);
        var panel = screen.window.Owner;
        screen.inputContent = panel.Box("Name", Place.Center(0, 40, 640, 120)).Add<DialogContentInputName>();
        screen.inputContent.inputField = screen.inputContent.Owner.Input("Field", Place.Fill(), "なまえ", 10);
        var ok = panel.Button("Ok", Place.At(0.5f, 0, 0, 40, 380, 116), Style.Go, "OK").Calls(screen.window.OnClickOk);
        screen.window.buttonText = ok.Owner.FindByName("Text")!.Get<Label>();
    }
}
