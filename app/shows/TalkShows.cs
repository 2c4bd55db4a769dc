/*
 * Plays talks, stories and filmed scenes over the island. Open starts a chat by its script and
 * Tell a story by its number; both then start Listen, which taps through the talk like a player.
 * Screen gives the routines the current talk screen, or null while there is none. The opening and
 * the flight run as tasks of their own and don't use Listen.
 */
using System.Collections;
using Engine;
using Engine.Input;
using Mewkin2;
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
        // Runs beside Listen, whose taps bring the lines that this routine waits for.
        GameUI.I.StartRoutine(OpenLog());
    }

    [Show("story")]
    static void Story() => Tell(1);

    static void Tell(int story)
    {
        HudShows.Open();
        // Set before the story starts, so the name is there when its texts are filled in.
        UITalkTop.CommonReplaceParams["USER_NAME"] = "みかん";
        ServiceLocator<ITalks>.Instance!.Start(new Mewkin2.Net.Conversation { ConversationId = story }, null, shouldSendFinish: false);
        GameUI.I.StartRoutine(Listen());
    }

    static void Open(string script)
    {
        HudShows.Open();
        // Takes the first of the player's mewkins, so there has to be at least one.
        var mewkin = ServiceLocator<ICharaManager>.Instance.GetAllPlayerMewkin()[0];
        GameManager.StartTalk(new TalkUISceneBase.TalkUIParam(mewkin, TalkType.Chat) { StrTalkId = script, IsGetExp = false });
        GameUI.I.StartRoutine(Listen());
    }

    [Show("story-stars")]
    static void Stars() => Tell(8);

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
        GameUI.I.Top.ChangeVisible(TransitionAnchor.None, isSkip: true);
        FlyAround().Forget();
    }

    static async Task FlyAround()
    {
        // The viewer's camera is made only after the scene has ended, so the two don't lead the
        // view at the same time.
        await TimelinePlayer.Show("around_the_island");
        new SceneObject("viewer").Add<ViewerCameraManager>().InitCameraControl(FieldManager.I.CurrentArea!.MissionAchievedTalkData!.Point);
    }

    [Show("story-dialog")]
    static void Pictures()
    {
        HudShows.Open();
        GameUI.I.Stacker.Open<UIStoryDialog>(UIStoryDialog.AssetPath, new UIStoryDialog.Param(UIStoryDialog.PagesOf(101))).Forget();
    }

    static UITalkTop? Screen => GameUI.I.Stacker.Get<UITalkTop>();

    /// <summary>The first answer will do.</summary>
    static IEnumerator Listen()
    {
        while (true)
        {
            // The pause comes before each look at the screen, so a line stays readable for about a
            // second.
            yield return new WaitSeconds(1.1f);
            // Taps only while the talk is on top; if another screen covers it, or none is open
            // yet, the loop waits another round.
            if (Screen is not { } screen || GameUI.I.Stacker.Peek != screen)
                continue;
            // An answer goes before the tap on the screen. If the first answer can't be tapped
            // yet, the screen is tapped instead, provided its tap area is active.
            if (screen.uiSelection.ButtonList is [{ isTapPossible: true } answer, ..])
                yield return new Hand().Tap(answer.Owner);
            else if (screen.tapScreenObj.Active)
                yield return new Hand().Tap(screen.tapScreenObj);
        }
    }

    static IEnumerator OpenLog()
    {
        // Waits for at least three entries, so that the log has something to show.
        yield return new WaitUntil(static () => Screen is { TalkLog.Count: > 2 });
        Screen!.OnClickOpenLog();
    }
}
