/*
 * Shows popups, the help book, a shield with a hole, a blur and a stamp, over the sample player's
 * game. Shows that need data save missions or research first and then open a popup whose param
 * carries the same ids. Those that need a finger or a repeat start a routine or a task after the
 * setup and return at once. Most of the timing is in these routines, in seconds.
 */
using System.Collections;
using System.Numerics;
using Engine.Input;
using Mewkin2.Net;

namespace App.Shows;

/// <summary>What tells the player something, or leads the eye.</summary>
static class LeadingShows
{
    /// <summary>A finger reads the picture book to its end.</summary>
    [Show("help-menu")]
    static void Help()
    {
        SamplePlayer.Open();
        UIOpen.OpenHelpMenuForMain();
        GameUI.I.StartRoutine(TurnPages());
    }

    static IEnumerator TurnPages()
    {
        while (true)
        {
            yield return new WaitSeconds(1.5f);
            // On the last page, or whenever there is no such button, nothing is tapped and the
            // loop simply tries again 1.5 seconds later.
            if (Hand.TryFind("Window/Next") is { } next)
                yield return new Hand().Tap(next);
        }
    }

    [Show("popup-news")]
    static void News()
    {
        SamplePlayer.Open();
        // The mission is saved under the id that the popup's param names further down. The two
        // strings have to stay the same.
        SamplePlayer.Data.UserMission.Save([new UserMission
        {
            UserMissionId = "bread",
            Name = "まるパンを 5こ つくろう",
            Status = UserMissionStatus.Achieved,
            Category = MissionCategory.Daily,
        }]);
        // The research lies in area 101, the area the popup is given as well.
        SamplePlayer.Data.Research.Save([new Research { ResearchId = 1, Category = ResearchCategory.Fish, AreaId = 101 }]);
        var popup = GameUI.I.PopupController.GetPopup(PopupController.PopupLayoutType.MissionAchieved)!;
        popup.Open(new UIPopupAchievedModeless.Param
        {
            UserMissionId = "bread", Message = "まるパンを 5こ つくろう", AreaId = 101, OnClick = static _ => Task.CompletedTask,
        });
    }

    /// <summary>Something is mended, on an island whose pictures are still to come.</summary>
    [Show("popup-repair")]
    static void Repair()
    {
        SamplePlayer.Open();
        // Differs from the popup above in its category, Objective in place of Daily, and saves no
        // research.
        SamplePlayer.Data.UserMission.Save([new UserMission
        {
            UserMissionId = "bridge",
            Name = "はしを なおそう",
            Status = UserMissionStatus.Achieved,
            Category = MissionCategory.Objective,
        }]);
        var popup = GameUI.I.PopupController.GetPopup(PopupController.PopupLayoutType.MissionAchieved)!;
        popup.Open(new UIPopupAchievedModeless.Param
        {
            UserMissionId = "bridge", Message = "はしを なおそう", AreaId = 101, OnClick = static _ => Task.CompletedTask,
        });
    }

    /// <summary>A find on the second island.</summary>
    [Show("popup-find")]
    static void Find()
    {
        SamplePlayer.Open();
        // No mission is saved here: the popup is tied to the find by ResearchId 1, and both the
        // row and the param name area 102.
        SamplePlayer.Data.Research.Save([new Research { ResearchId = 1, Category = ResearchCategory.Fish, AreaId = 102 }]);
        var popup = GameUI.I.PopupController.GetPopup(PopupController.PopupLayoutType.MissionAchieved)!;
        popup.Open(new UIPopupAchievedModeless.Param
        {
            ResearchId = 1, Message = "ゆげたてウオ", ShowType = UIPopupAchievedModeless.ShowType.Collection, AreaId = 102,
        });
    }

    /// <summary>What the server wants to be read is opened as soon as the island is in view.</summary>
    [Show("popup-server")]
    static void FromServer() => HudShows.Open(static () => ServerDataManager.I.SaveGeneralPopupInfo([new GeneralPurposePopup
    {
        AppearTiming = PopupAppearTiming.AfterLevelUp, Type = GeneralPurposePopupType.Text, Title = "おしらせ",
        Content = "あたらしい おみせが ひらいたニャ！\nちずから いってみてね。",
    }]));

    /// <summary>The mission comes on, and is done a moment later.</summary>
    [Show("popup-progress")]
    static void Progress()
    {
        SamplePlayer.Open();
        SamplePlayer.Data.UserMission.Save([
            new UserMission { UserMissionId = "bread", Name = "まるパンを 12こ つくろう", Status = UserMissionStatus.InProgress },
        ]);
        var popup = GameUI.I.PopupController.GetPopup(PopupController.PopupLayoutType.BasicModeless)!;
        var news = new UIPopupBasicModeless.Param
        {
            UserMissionId = "bread",
            Message = "まるパンを 12こ つくろう",
            ProgressBarParam = new(3, 12, 12, isComma: false, UIPopupBasicModeless.ProgressBarParam.ColorType.Normal),
        };
        // The second state starts as a copy, so it keeps the mission's id, and only what changes
        // is set: a new message, no progress bar, and the badge with its animation and effect.
        var done = news.Clone();
        (done.Message, done.ProgressBarParam, done.BadgeType, done.IsBadgeAnimation, done.IsEffectEnable) =
            ("やったニャ！ ぜんぶ できた", null, UIPopupBasicModeless.BadgeType.Clear, true, true);
        // The follow-up is registered before the popup opens, so the first param already carries
        // its successor and the 1.8 that goes with it.
        news.RegistNextParam(done, 1.8f);
        popup.Open(news);
    }

    /// <summary>Nothing but the menu's button can be touched.</summary>
    [Show("shield-hole")]
    static void Hole()
    {
        SamplePlayer.Open();
        GameUI.I.StartRoutine(PointAtMenu());
    }

    /// <summary>
    /// Waits add up to 0.8 seconds before the shield comes, then 2 more before the first tap and 1
    /// more before the second, not counting the taps themselves.
    /// </summary>
    static IEnumerator PointAtMenu()
    {
        yield return new WaitSeconds(0.3f);
        // The top of the screen is made visible first, and gets half a second to arrive, because
        // the hole is laid round its menu button.
        GameUI.I.Top.ChangeVisible(TransitionAnchor.All);
        yield return new WaitSeconds(0.5f);
        var target = GameUI.I.Top.Menu.openButton;
        CommonUI.I.Stacker.Open<UIShieldWithRectHole>(UIShieldWithRectHole.AssetPath, new UIShieldWithRectHole.Param
        {
            HoleTarget = target.Owner.RectTransform, HoleOffset = new Vector2(16), OnTap = () => CommonUI.I.Stacker.Pop(),
        });
        yield return new WaitSeconds(2f);
        // The first tap goes to the middle of the screen, away from the target, and the second to
        // the button in the hole. Together they show both sides of the shield.
        yield return new Hand().Tap(Display.Size / 2);
        yield return new WaitSeconds(1f);
        yield return new Hand().Tap(target.Owner);
    }

    [Show("blur")]
    static void Blur()
    {
        SamplePlayer.Open();
        // The dialog is handed over as a callback, so it is the blur that decides when it opens.
        GameUI.I.Stacker.Open<UIBlur>(
            UIBlur.AssetPath,
            new UIBlur.Param(static () => CommonUI.I.OpenDialogAsync(UIDialog.Type.OK, "おかえり！", "きょうも いいてんき だニャ。").Forget()));
    }

    /// <summary>The stamp comes down again and again.</summary>
    [Show("clear-stamp")]
    static void Stamp()
    {
        SamplePlayer.Open();
        // The show brings its own EffectManager, set up before the stamp is first played.
        new SceneObject("Effects").Add<EffectManager>();
        var card = Assets.Load<Template>("show/stamp").Instantiate(GameUI.I.Stacker.Transform);
        // The search includes inactive objects, so the stamp is found even if the template has it
        // switched off.
        StampForEver(card.Find<ClearStamp>(inactive: true)!).Forget();
    }

    /// <summary>
    /// Hides the picture, waits half a second, plays the effect to its end and leaves the result
    /// for two seconds. Whether the stamp still lives is asked once a round, which ends the loop
    /// after the card is gone.
    /// </summary>
    static async Task StampForEver(ClearStamp stamp)
    {
        while (stamp.IsAlive())
        {
            stamp.SetActiveImage(false);
            await Wait.Seconds(0.5f);
            await stamp.PlayEffect();
            await Wait.Seconds(2f);
        }
    }
}
