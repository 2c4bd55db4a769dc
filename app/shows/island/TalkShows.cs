/*
 * Starts talks, stories, missions and filmed scenes, and lets a finger lead through the
 * conversations. Open, Tell and Call each set up one kind of talk and start a routine on GameUI.
 * That routine is Listen, which taps on for as long as the talk screen is on top, or Answer, which
 * first clicks a balloon to get a talk going and then passes over to Listen. Opening, Flight and
 * Pictures run without a finger.
 */
using System.Collections;
using Engine.Input;
using Mewkin2.Net;
using Vorneth;

namespace App.Shows;

/// <summary>Talks with whoever stands nearest; a finger goes on with them.</summary>
static class TalkShows
{
    [Show("talk")]
    static void Talk() => Open("tlk_0000011");

    [Show("talk-log")]
    static void Log()
    {
        Open("tlk_0000011");
        // Runs beside the Listen routine that Open has started; its taps are what fills the log.
        GameUI.I.StartRoutine(OpenLog());
    }

    [Show("story")]
    static void Story() => Tell(1);

    static void Tell(int story)
    {
        HudShows.Open();
        // The name has to be in place before the talk starts, since the texts put it in where
        // USER_NAME stands.
        UITalkTop.CommonReplaceParams["USER_NAME"] = "みかん";
        ServiceLocator<ITalks>.Instance!.Start(new Conversation { ConversationId = story }, null, shouldSendFinish: false);
        GameUI.I.StartRoutine(Listen());
    }

    static void Open(string script)
    {
        HudShows.Open();
        // Simply the first Mewkin in the list, whatever its distance; an empty list fails here.
        var mewkin = ServiceLocator<ICharaManager>.Instance.GetAllPlayerMewkin()[0];
        GameManager.StartTalk(new TalkUISceneBase.TalkUIParam(mewkin, TalkType.Chat) { StrTalkId = script, IsGetExp = false });
        GameUI.I.StartRoutine(Listen());
    }

    /// <summary>Somebody has a wish, and tells of it.</summary>
    [Show("wish")]
    static void Wish() => Call(UserMissionStatus.NotInProgress, new MissionOrderResponse());

    /// <summary>It has come true.</summary>
    [Show("wish-thanks")]
    static void Thanks() => Call(UserMissionStatus.Achieved, new MissionReceiveRewardsResponse());

    static void Call(UserMissionStatus status, AppResponse answer)
    {
        HudShows.Open(() =>
        {
            var (data, tables) = (ServerDataManager.I, new Server.GameTables());
            var wish = tables.Mission(501);
            // The answer is queued before the talk can ask for it. Its type has to suit the
            // status: an order for a wish not yet begun, rewards for one that is achieved.
            SampleIsland.Answers = [answer];
            data.FreeTalks.Save(tables.Master.FreeTalks);
            data.UserMission.Save([new UserMission
            {
                UserMissionId = "501", Status = status, Name = wish.Name, Category = wish.Category, AreaId = wish.AreaId,
                Rewards = wish.Rewards, ClearCount = wish.Count,
            }]);
        });
        UITalkTop.CommonReplaceParams["USER_NAME"] = "みかん";
        GameUI.I.StartRoutine(Answer());
    }

    static IEnumerator Answer()
    {
        // A balloon may appear late, or a click on it may come to nothing, so this looks again
        // every two seconds until a talk screen exists. Only mission balloons with a target count,
        // and without one the round passes with no click.
        while (Screen is null)
        {
            yield return new WaitSeconds(2);
            World.Current.FindAll<UICharaBalloonBase>().FirstOrDefault(
                static balloon => balloon is UIMissionNotificationIcon or UIMissionCompleteIcon && balloon.Target is not null)?.OnClick();
        }
        yield return Listen();
    }

    [Show("story-stars")]
    static void Stars() => Tell(8);

    [Show("story-hiding")]
    static void Hiding() => Tell(3);

    [Show("story-bread")]
    static void LostBread() => Tell(6);

    [Show("story-road")]
    static void Road() => Tell(14);

    [Show("story-name")]
    static void Name() => Tell(15);

    [Show("story-dance")]
    static void Dance() => Tell(17);

    [Show("story-race")]
    static void Race() => Tell(19);

    [Show("story-yarn")]
    static void LongYarn() => Tell(24);

    [Show("story-friends")]
    static void Friends() => Tell(30);

    [Show("opening")]
    static void Opening()
    {
        HudShows.Open();
        OpeningManager.Play().Forget();
    }

    /// <summary>A scene with a camera of its own; afterwards the mouse leads it around the island.</summary>
    [Show("flight")]
    static void Flight()
    {
        HudShows.Open();
        // The controls at the top are hidden without animation, so they do not show in the scene.
        GameUI.I.Top.ChangeVisible(TransitionAnchor.None, isSkip: true);
        FlyAround().Forget();
    }

    static async Task FlyAround()
    {
        // The free camera is added only when the timeline is over, so that the two do not fight
        // over the view.
        await TimelinePlayer.Show("around_the_island");
        new SceneObject("viewer").Add<ViewerCameraManager>().InitCameraControl(FieldManager.I.CurrentArea!.MissionAchievedTalkData!.Point);
    }

    [Show("story-dialog")]
    static void Pictures()
    {
        HudShows.Open();
        GameUI.I.Stacker.Open<UIStoryDialog>(UIStoryDialog.AssetPath, new UIStoryDialog.Param(UIStoryDialog.PagesOf(101))).Forget();
    }

    /// <summary>
    /// Null while no talk is on the stack. It may also lie beneath another screen, which is why
    /// Listen checks Peek as well.
    /// </summary>
    static UITalkTop? Screen => GameUI.I.Stacker.Get<UITalkTop>();

    /// <summary>The first answer will do.</summary>
    static IEnumerator Listen()
    {
        while (true)
        {
            yield return new WaitSeconds(1.1f);
            // Does nothing while another screen covers the talk, such as the log, and goes on when
            // the talk is on top again.
            if (Screen is not { } screen || GameUI.I.Stacker.Peek != screen)
                continue;
            // Answers come first: if the first one can be tapped, it is taken, and the screen is
            // tapped only otherwise. If neither is ready, the next round tries again.
            if (screen.uiSelection.ButtonList is [{ isTapPossible: true } answer, ..])
                yield return new Hand().Tap(answer.Owner);
            else if (screen.tapScreenObj.Active)
                yield return new Hand().Tap(screen.tapScreenObj);
        }
    }

    static IEnumerator OpenLog()
    {
        // At least three entries, so that the log has something to show. The condition also makes
        // sure that the screen exists on the next line.
        yield return new WaitUntil(static () => Screen is { TalkLog.Count: > 2 });
        Screen!.OnClickOpenLog();
    }
}
