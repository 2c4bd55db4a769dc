using System.Numerics;
using App;
using Engine.Animation;
using Engine.Input;
using Engine.Physics;
using Engine.UI;
using Server;
using Vorneth.CanvasUIExtension;

namespace Journeys.Tests;

/// <summary>What a new player does from the first title to the island. Only those who want to learn take the lessons.</summary>
static class FirstPlay
{
    public const string Name = "きなこ";

    /// <summary>The player knows everything already, and comes back to an island that holds nothing back.</summary>
    public static void Play(PlayedGame game)
    {
        ReachIsland(game);
        foreach (var feature in Enum.GetValues<FeatureTutorialType>())
            TutorialManager.I.ReadFeatureTutorial(feature);
        foreach (var area in (int[])[101, 102])
            TutorialManager.I.ReadAreaTutorial(area);
        QualityManager.WasAutoDedicated = false;
        game.Restart(() => game.Change(static player =>
        {
            LeaveLessons(player);
            Tidy(player);
        }));
        AwaitIsland(game, "island-again");
        game.Journey.Until(static () => GameManager.I.IsGameTop && !CommonUI.I.Shield.IsFilled
            && GameUI.I.Top.IsVisible(TransitionAnchor.All) && !GameUI.I.Top.IsChangingVisible, "the island is the player's");
    }

    static void LeaveLessons(Player player)
    {
        while (!player.User.IsTutorialEnd)
            Tutorials.Complete(player, player.User.CurrentTutorialId);
        foreach (var story in player.Stories.ToArray())
            new Server.Talks(player).Hear(story);
    }

    /// <summary>A weed would take the finger that means the bench behind it.</summary>
    static void Tidy(Player player)
    {
        foreach (var weed in player.Placements.Where(static place => place.Type == AreaPositionObjectType.Removal).ToArray())
            player.Placements.Remove(weed);
        (player.Diary.WeedsGrownAt, player.Diary.WeedsGrownIn) = (player.Clock.Now.AddYears(1), null);
    }

    public static void ReachIsland(PlayedGame game)
    {
        AgreeToTerms(game);
        EnterName(game);
        ConfirmName(game);
        AwaitDownload(game);
    }

    public static void AgreeToTerms(PlayedGame game)
    {
        LocalGame.AwaitStart(game.Journey);
        game.TakePicture("title");
        game.Tap("Start", "terms");
        ReadTerms(game);
    }

    public static void ReadTerms(PlayedGame game)
    {
        foreach (var document in (string[])["Term", "Policy"])
        {
            game.Journey.Tap(document);
            game.ReadPage(document.ToLowerInvariant());
            game.Tap("Dialog_L_Scroll_Webview/Window/Buttons/Yes", document.ToLowerInvariant() + "-agreed");
        }
        game.Tap("Title_Dialog_Terms/Window/Ok", "name");
    }

    public static void ConfirmName(PlayedGame game)
    {
        game.Journey.Until(static () => Hand.Find("Title_Dialog_Name/Window/Ok").Get<Button>()!.Interactable, "the name is accepted");
        game.TakePicture("name-entered");
        game.Tap("Title_Dialog_Name/Window/Ok", "name-chosen");
    }

    public static void EnterName(PlayedGame game) => game.Journey.Type("Edit/Name", Name);

    /// <summary>Everything was on its way while the player read and wrote. Whoever was faster is told a story.</summary>
    public static void AwaitDownload(PlayedGame game)
    {
        game.Journey.Until(static () => IsToldStory || IsPlaying, "the island, or somebody who tells a story meanwhile");
        if (IsToldStory)
        {
            game.Journey.Tap("FirstDownload/Touch");
            game.Journey.Until(
                static () => World.Current.FindByName("anm_root")?.Get<ClipPlayer>() is { Playing.Name: TitleScene.PetClip },
                "whoever tells it likes to be petted");
            game.Journey.Until(
                static () => CommonUI.I.Stacker.Get<UIFirstDownload>() is { tapTransition.CurrentState: UITransitionState.Show },
                "everything is downloaded and told");
            game.TakePicture("downloaded");
            game.Journey.Tap("FirstDownload/Touch");
        }
        AwaitIsland(game, "island");
    }

    static bool IsToldStory => CommonUI.I.Stacker is { IsEmptyQueue: true } screens && screens.Get<UIFirstDownload>() is not null;
    static bool IsPlaying => GameManager.IsValid && GameManager.I is { IsGameStart: true, IsInGameScene: true };

    public static void LookAtPictures(PlayedGame game)
    {
        var journey = game.Journey;
        var isHurried = false;
        while (!IsWelcomed)
        {
            SceneObject? picture = null;
            journey.Until(() => IsWelcomed || (picture = Picture) is not null || IsLanding && !isHurried, "somebody welcomes the player");
            if (picture is not null)
            {
                journey.Play(journey.Hand.Tap(picture));
                journey.Until(static () => Picture is null, "a tap goes on to the next picture");
            }
            else if (!IsWelcomed)
            {
                // One tap too many falls on the house that the camera flies to.
                isHurried = true;
                journey.Play(journey.Hand.Wait(75).Tap(Display.Size / 2));
            }
        }
        Assert.Null(GameUI.I.Stacker.Get<UIAssign>());
        game.TakePicture("welcome");
    }

    /// <summary>From the first word to the last.</summary>
    public static void Listen(PlayedGame game)
    {
        var journey = game.Journey;
        while (GameUI.I.Stacker.Get<UITalkTop>() is { } talk)
        {
            journey.Until(() => talk.IsGone || talk.tapScreenObj.Active, "a tap goes on");
            Assert.DoesNotContain(Enumerable.Range(0, 3).Select(talk.GetActor).OfType<MewkinBase>(), IsInGround);
            if (!talk.IsGone)
                journey.Play(journey.Hand.Tap(talk.tapScreenObj).Wait(10));
        }
    }

    static bool IsInGround(MewkinBase actor)
        => Cast.Ray(
            new Ray(actor.CachedTransform.Position + Vector3.UnitY, -Vector3.UnitY), 0.97f, out _,
            1 << LayerDefine.FieldDragTarget);

    static bool IsWelcomed
        => GameUI.I.Stacker is { Peek: UITalkTop { tapScreenObj.Active: true }, IsProcessing: false } && !CommonUI.I.Shield.IsFilled;

    /// <summary>Of how it all began: a tap goes on.</summary>
    static SceneObject? Picture
        => OpeningManager.IsValid && OpeningManager.I.pictureStory is { Owner.Active: true, touchArea: { Interactable: true } touch }
            ? touch.Owner
            : null;

    /// <summary>The pictures have been seen.</summary>
    static bool IsLanding => OpeningManager.IsValid && !OpeningManager.I.pictureStory.Owner.Active;

    /// <summary>The player is told, and tries again once the server is back.</summary>
    public static void Retry(PlayedGame game, string picture)
    {
        AwaitQuestion(game, picture);
        game.StartServer();
        game.Journey.Tap("Dialog/Window/Buttons/Yes");
    }

    public static void AwaitQuestion(PlayedGame game, string picture)
    {
        game.Journey.Until(
            static () => CommonUI.IsValid && CommonUI.I.Stacker is { Peek: UIDialog, IsProcessing: false },
            "the player is asked");
        game.TakePicture(picture);
    }

    public static void AwaitIsland(PlayedGame game, string picture)
    {
        game.Journey.Until(static () => IsPlaying, "the island");
        game.Journey.Until(static () => !CommonUI.I.TransitionCloud.IsActive, "the clouds are gone");
        game.TakePicture(picture);
        Assert.Equal(Name, ServerDataManager.I.User!.Name);
    }
}
