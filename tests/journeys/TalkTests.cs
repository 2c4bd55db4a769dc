using System.Numerics;
using Engine.Input;
using Server;

namespace Journeys.Tests;

public sealed class TalkTests
{
    /// <summary>Everything that somebody may have to say.</summary>
    static IEnumerable<string> Talks
    {
        get
        {
            var tables = new GameTables().Master;
            return
            [
                .. tables.FreeTalks!.Select(static talk => talk.AssetName),
                .. tables.Conversation!.Select(static story => story.AssetId),
            ];
        }
    }

    [Fact]
    public void Every_talk_comes_to_its_end_whatever_is_answered_and_can_be_skipped_at_each_step()
    {
        using var stage = new ShowStage();
        stage.Open("talk");
        Assert.True(Talks.Count() >= 60);
        var casts = new GameTables().Stories.ToDictionary(static story => story.AssetId, static story => story.Cast);
        foreach (var name in Talks)
        {
            var script = Await(AdventureCtrl.TryLoad(name))!;
            if (casts.TryGetValue(name, out var cast))
                Assert.Equal(cast, script.commandList.OfType<CmdCharIn>().Where(
                    static entrance => entrance.charaType == CmdCharIn.CharaType.PlayerMewkin).Select(static entrance => entrance.charaId));
            // All at once: each of them waits for the same gestures. No step is played twice.
            var plays = Await(Task.WhenAll(Enumerable.Range(0, script.commandList.Length + 4).Select(_ => Load(script))));
            for (var answer = 0; answer < 3; answer++)
                Assert.True(Play(plays[^(answer + 1)], script, answer, int.MaxValue), $"{name} doesn't end");
            for (var steps = 0; !Play(plays[steps], script, steps % 2, steps); steps++)
            {
                plays[steps].Skip();
                Assert.IsType<CmdExit>(plays[steps].Provider!.GetNext());
            }
        }

        T Await<T>(Task<T> task)
        {
            while (!task.IsCompleted)
                stage.Play();
            return task.Result;
        }

        // True when the talk was over before so many steps.
        bool Play(AdventureCtrl talk, TalkScriptData script, int answer, int steps)
        {
            var ends = 0;
            foreach (var code in script.commandList.Select(static step => step.CommandCode).Distinct())
                talk.PlayCmds[code] = (_, onEnd) => { if (steps-- > 0) onEnd(); };
            talk.SelectCmds[(int)ReservedCmdCode.Select] = (command, choose) =>
            {
                if (steps-- > 0 && ((CmdSelect)command).Selection is { } answers)
                    choose(answers[Math.Min(answer, answers.Count - 1)].Label);
            };
            // Whether the player has what is wished for.
            talk.SelectCmds[(int)ReservedCmdCode.If] = (command, choose) =>
            {
                if (steps-- > 0)
                    choose(answer == 0 ? ((CmdIf)command).LabelThen : ((CmdIf)command).LabelElse);
            };
            talk.Play(() => ends++);
            Assert.InRange(ends, 0, 1);
            return ends == 1;
        }

        static async Task<AdventureCtrl> Load(TalkScriptData script)
        {
            var talk = new AdventureCtrl();
            await talk.LoadScript(script);
            return talk;
        }
    }

    [Fact]
    public void A_Mewkin_that_calls_is_listened_to_and_has_something_else_to_say_next_time()
    {
        using var game = PlayedGame.OnIsland("talk");
        var journey = game.Journey;
        var mewkins = ServiceLocator<ICharaManager>.Instance.GetAllPlayerMewkin();
        PlayerMewkin? caller = null;
        journey.Until(
            () => (caller = Array.Find(mewkins, ServiceLocator<ICharaManager>.Instance.ChatControl!.IsNeedChat)) is not null,
            "somebody has something to say");
        var (told, lessons) = (caller!.Data.FreeTalkAssetNames![1], ChatControl.CalcExpTalkCount());
        UIOpen.Transition(ServerDataManager.I.UserMission.Get("180")!.Hint!.TransitionSetting!).Forget();
        journey.Until(static () => PlayedGame.IsFree && ServiceLocator<ICharaManager>.Instance.ChatControl!.Talker is { } waiting
            && Vector3.Distance(waiting.CachedTransform.Position, CameraManager.I.Control.LookAtPosition) < 4,
            "a wish for talks leads to whoever calls");
        game.TakePicture("calls");
        ServiceLocator<ICharaManager>.Instance.ChatControl!.StartTalk(caller);
        journey.Until(static () => Screen is { tapScreenObj.Active: true } && !CommonUI.I.Shield.IsFilled, "the Mewkin talks");
        game.TakePicture("talks");

        journey.Tap("Log");
        journey.Until(static () => GameUI.I.Stacker is { Peek: UITalkLog, IsProcessing: false }, "what was said can be read again");
        game.TakePicture("log");
        Screen!.CloseTalkLog();

        HearOut(journey);
        journey.Until(() => caller.Data.FreeTalkAssetNames![1] != told, "it thinks of something else");
        Assert.Equal(lessons - 1, ChatControl.CalcExpTalkCount());

        // The player calls on it, too, while it still answers the touch.
        var info = GameUI.I.Top.MewkinInfo;
        game.Greet(caller, () => info.Mewkin == caller && info.TransitionState == Vorneth.CanvasUIExtension.UITransitionState.Show);
        journey.Tap(info.btnTalk!.Owner);
        journey.Until(static () => Next is not null, "it talks again");
        // In a hurry the player taps the first button that comes back.
        HearOut(journey, static () => Hand.TryFind("Left/Store") is { } store && Journey.IsInReach(store));
        journey.Play(journey.Hand.Tap("Left/Store"));
        game.Await<UIStoreTop>("store");
        Assert.IsType<CameraControlStateStore>(CameraManager.I.Control.CurrentState);

        // Another day, one says thanks for a wish that came true, and another one has a new one.
        game.Restart(() => game.Change(static player =>
        {
            player.Missions.Add(new MissionState { MissionId = 502, Status = UserMissionStatus.Achieved, Count = 2 });
            player.Missions.Add(new MissionState { MissionId = 504, Status = UserMissionStatus.NotInProgress });
        }));
        FirstPlay.AwaitIsland(game, "another-day");
        var coins = ServerDataManager.I.User!.Coin;
        ListenAbout(game, "502", UserMissionStatus.Received, "thanks");
        Assert.Equal(coins + 120, ServerDataManager.I.User!.Coin);
        var wisher = ListenAbout(game, "504", UserMissionStatus.InProgress, "wish");
        Assert.Equal(wisher, ServerDataManager.I.UserMission.Get("504")!.UserCharaId);

        // What the player has already changes hands in the talk that asks for it, with whoever has told of the wish.
        game.Restart(() => game.Change(static player =>
        {
            // What is fulfilled would be told first.
            foreach (var done in player.Missions.Where(static state => state.Status == UserMissionStatus.Achieved))
                done.Status = UserMissionStatus.Received;
            player.Missions.Add(new MissionState
            {
                MissionId = 507,
                Status = UserMissionStatus.InProgress,
                UserCharaId = player.Mewkins.Last().UserCharaId,
            });
            new Belongings(player).Give([new Reward { Type = ItemCategory.Item, Id = 10100002, Amount = 3 }]);
        }));
        FirstPlay.AwaitIsland(game, "wish-at-hand");
        var bread = ServerDataManager.I.UserItem.Get(10100002)!.Amount;
        FollowHint(game);
        Assert.Equal(
            ServerDataManager.I.UserMission.Get("507")!.UserCharaId,
            ListenAbout(game, "507", UserMissionStatus.Received, "hand-over"));
        Assert.Equal(bread - 3, ServerDataManager.I.UserItem.Get(10100002)?.Amount ?? 0);
    }

    /// <summary>What they wish for lies in store anyway, but the player needs it.</summary>
    [Fact]
    public void Those_who_are_asked_to_wait_with_their_wishes_do_not_take_turns()
    {
        using var game = PlayedGame.OnIsland("put-off");
        game.Restart(() => game.Change(static player =>
        {
            foreach (var done in player.Missions.Where(static state => state.Status == UserMissionStatus.Achieved))
                done.Status = UserMissionStatus.Received;
            foreach (var (wish, thing) in ((int, int)[])[(507, 10100002), (508, 10100019)])
            {
                player.Missions.Add(new MissionState
                {
                    MissionId = wish, Status = UserMissionStatus.InProgress, UserCharaId = player.Mewkins.First().UserCharaId,
                });
                new Belongings(player).Give([new Reward { Type = ItemCategory.Item, Id = thing, Amount = 5 }]);
            }
        }));
        FirstPlay.AwaitIsland(game, "wishes");
        var journey = game.Journey;
        for (var wish = 0; wish < 2; wish++)
        {
            journey.Until(static () => PlayedGame.IsFree && Call is UIMissionCompleteIcon, "somebody calls");
            Call!.TakeTap((PlayerMewkin)Call.Target!);
            journey.Until(static () => Next is not null, "it talks");
            HearOut(journey, isPuttingOff: true);
        }
        var later = Engine.Clock.Now + 20;
        journey.Until(() => Engine.Clock.Now > later || Call is UIMissionCompleteIcon, "some time passes");
        Assert.Null(Call as UIMissionCompleteIcon);
    }

    [Fact]
    public void Whoever_is_at_work_sends_one_double_to_a_story_under_its_own_name()
    {
        using var stage = new ShowStage();
        stage.Open("talk");
        var mewkins = ServiceLocator<ICharaManager>.Instance.GetAllPlayerMewkin();
        Assert.True(mewkins.Length >= 3);
        foreach (var mewkin in mewkins)
            (mewkin.IsWorkingOthersArea, mewkin.Data.Name) = (true, $"{mewkin.Data.CharaId}");
        Await(static () => Screen is { AdventureCtrl: not null } screen && screen.GetActor(0) is not null);

        // None of them lives here, so that others take the parts.
        var talk = Screen!;
        for (var slot = 1; slot <= 2; slot++)
        {
            talk.AdventureCtrl!.PlayCmds[(int)CmdCode.CharIn](new CmdCharIn { slotId = slot, charaId = -slot }, static () => { });
            Await(() => talk.GetActor(slot) is not null);
        }
        string[] names = [.. Enumerable.Range(0, 3).Select(slot => talk.GetActor(slot)!.Name)];
        Assert.Equal(3, names.Distinct().Count());
        Assert.All(names, name => Assert.Contains(mewkins, mewkin => mewkin.Name == name));
        Assert.Equal(names[2], talk.ReplaceString("${SLOT2_NAME}"));

        void Await(Func<bool> isReached) => TalkTests.Await(stage, isReached);
    }

    [Fact]
    public void When_all_are_at_work_a_double_leads_the_story()
    {
        using var stage = new ShowStage();
        stage.Open("hud");
        foreach (var mewkin in ServiceLocator<ICharaManager>.Instance.GetAllPlayerMewkin())
            mewkin.IsWorkingOthersArea = true;
        ServiceLocator<ITalks>.Instance!.Start(new Conversation { ConversationId = 1 }, null, shouldSendFinish: false);
        Await(stage, static () => Screen?.GetActor(0) is not null);
        Assert.IsType<ManekinMewkin>(Screen!.GetActor(0));
    }

    /// <summary>Life on the island goes on: others need the places where they stood, and one has a wish and waits for the player.</summary>
    [Fact]
    public void Nobody_leaves_a_story_before_its_end()
    {
        using var stage = new ShowStage();
        stage.Open("hud");
        var (charas, story) = (ServiceLocator<ICharaManager>.Instance, new GameTables().Stories.First(static story => story.Cast.Length == 2));
        var friends = charas.GetAllPlayerMewkin();
        PlayerMewkin[] players = [.. story.Cast.Select(id => friends.First(friend => friend.Data.CharaId == id))];
        var toys = FieldManager.I.CurrentArea!.GetDecoAll().Where(static deco => deco.Playable is { MaxCapacity: > 0 });
        foreach (var (player, toy) in players.Zip(toys))
        {
            player.ForceFree();
            toy.Playable!.ReleaseAllPlayingMewkin();
            Assert.True(toy.Playable.JoinDeco(player));
        }
        charas.WaitForPlayer(players[0], players[0].DestroyToken).Forget();
        ServiceLocator<ITalks>.Instance!.Start(story, null, shouldSendFinish: false);
        Await(stage, () => Screen?.GetActor(players.Length) is not null);

        var places = players.Select(static player => player.CachedTransform.Position).ToArray();
        friends.First(static friend => friend.IsAvailable).SendAway(players[1].MovePoint);
        for (var frame = 0; frame < 60; frame++)
        {
            Assert.Equal(places, players.Select(static player => player.CachedTransform.Position));
            Assert.All(players, static player => Assert.True(player.IsShow));
            ShowStage.Step();
        }
    }

    /// <summary>Behind a tree or a house only its balloon could be tapped.</summary>
    [Fact]
    public void Whoever_has_a_wish_waits_for_the_player_where_a_finger_finds_it()
    {
        using var stage = new ShowStage();
        stage.Open("hud");
        var charas = ServiceLocator<ICharaManager>.Instance;
        Await(stage, () => charas.GetAllPlayerMewkin().Count(static friend => friend.IsFree) >= 6);
        var friends = charas.GetAllPlayerMewkin().Where(static friend => friend.IsFree).Take(6).ToArray();
        var places = FieldManager.I.Path.MovePoints.Where(
            static point => point.IsFree(isPassThrough: false) && IsHidden(point.WorldPos)).ToArray();
        Assert.NotEmpty(places);
        // Each of them once, and those of one round far apart.
        var (hidden, rounds) = (0, (places.Length + friends.Length - 1) / friends.Length);
        for (var round = 0; round < rounds; round++)
        {
            using var end = new CancellationTokenSource();
            var waiting = friends.Zip(places.Where((_, i) => i % rounds == round)).ToArray();
            foreach (var (friend, place) in waiting)
            {
                friend.ForceFree();
                friend.SetMovePoint(place, true);
                friend.ApplyPositionByMovePoint();
                charas.WaitForPlayer(friend, end.Token).Forget();
            }
            for (var frame = 0; frame < 400; frame++)
                ShowStage.Step();
            hidden += waiting.Count(static pair => IsHidden(pair.First.CachedTransform.Position));
            end.Cancel();
        }
        // At the edge of a roof a finger may go either way, and behind some houses there is nowhere to go: some five of two hundred.
        // If nobody took a step, it would be eighty.
        Assert.InRange(hidden, 0, places.Length / 10);
    }

    /// <summary>What hides it makes way then.</summary>
    [Fact]
    public void Whoever_the_player_comes_to_look_for_is_still_there_on_arrival()
    {
        using var stage = new ShowStage();
        stage.Open("hud");
        var charas = ServiceLocator<ICharaManager>.Instance;
        var places = FieldManager.I.Path.MovePoints.Where(
            static point => point.IsFree(isPassThrough: false) && IsHidden(point.WorldPos)).ToArray();
        foreach (var place in places.Where((_, i) => i % (places.Length / 8) == 0))
        {
            PlayerMewkin? friend = null;
            Await(stage, () => (friend = Array.Find(charas.GetAllPlayerMewkin(), static friend => friend.IsFree)) is not null);
            friend!.ForceFree();
            friend.SetMovePoint(place, true);
            friend.ApplyPositionByMovePoint();
            var before = friend.CachedTransform.Position;
            CameraManager.I.Control.LookAtPosition = -before;
            using var end = new CancellationTokenSource();
            charas.WaitForPlayer(friend, end.Token, isSought: true).Forget();
            charas.GoToSeeAndReaction(friend);
            for (var frame = 0; frame < 200; frame++)
                ShowStage.Step();
            Assert.InRange(Vector3.Distance(before, friend.CachedTransform.Position), 0, 0.3f);
            end.Cancel();
        }
    }

    static bool IsHidden(Vector3 place)
    {
        var camera = CameraManager.I.Control;
        if (camera.FindMainView(place, farthest: 18) is not { } view)
            return false;
        (camera.LookAtPosition, camera.Distance) = (view.LookAt, view.Distance);
        camera.ForceCalcPositionRotation();
        return InputManager.I.ThingAt(PlayedGame.OnScreen(place + new Vector3(0, 0.6f, 0))) is { } thing
            && thing.FindInParents<CharaBase>() is null;
    }

    static void Await(ShowStage stage, Func<bool> isReached)
    {
        for (var frames = 0; !isReached(); frames++)
        {
            Assert.InRange(frames, 0, 3000);
            stage.Play();
        }
    }

    /// <summary>The strip on the main screen leads to whoever waits for what the player has.</summary>
    static void FollowHint(PlayedGame game)
    {
        var hint = World.Current.Find<UIGameTopHint>()!.root;
        game.Journey.Until(() => PlayedGame.IsFree && hint.Active, "there is a hint");
        game.AwaitStill(hint);
        game.TakePicture("somebody-waits");
        game.Journey.Play(game.Journey.Hand.Tap(hint));
        game.Journey.Until(static () => PlayedGame.IsFree && Call is UIMissionCompleteIcon { Target: { } waiting }
            && Vector3.Distance(waiting.CachedTransform.Position, CameraManager.I.Control.LookAtPosition) < 4, "whoever waits is in view");
    }

    /// <summary>The player looks for whoever calls, taps it, and hears it out. Others may have something to tell first.</summary>
    /// <returns>Who has told of it.</returns>
    static string ListenAbout(PlayedGame game, string missionId, UserMissionStatus outcome, string picture)
    {
        var journey = game.Journey;
        var speaker = "";
        bool IsSettled() => ServerDataManager.I.UserMission.Get(missionId)!.Status == outcome;
        while (!IsSettled())
        {
            journey.Until(() => IsSettled() || PlayedGame.IsFree && Call is not null, "somebody calls");
            if (IsSettled())
                break;
            var (call, caller) = (Call!, Call!.Target!);
            bool IsCalling() => Call == call && call.Target == caller;
            game.Follow(
                caller,
                () => !IsCalling() || PlayedGame.IsFree && IsOnScreen(call.button!.Owner) && Journey.IsInReach(call.button.Owner));
            // Somebody with more important news calls instead.
            if (!IsCalling())
                continue;
            game.TakePicture($"{picture}-calls");
            var mewkin = (PlayerMewkin)caller;
            if (PlayedGame.IsAtHand(mewkin) && !mewkin.MoveControl.IsMove)
            {
                // Words hide the call, but it is what a tap means all the same.
                ServiceLocator<ICharaManager>.Instance.TextBalloonControl.Open(mewkin, "こっちニャ！");
                game.Greet(mewkin, static () => Next is not null);
            }
            else
            {
                // Whoever waits behind a tree is found by its balloon.
                var view = CameraManager.I.Control.LookAtPosition;
                journey.Tap(call.button!.Owner);
                journey.Until(
                    () => Next is not null || PlayedGame.IsFree && CameraManager.I.Control.LookAtPosition != view,
                    "it talks, or the balloon leads from the edge of the screen to its place");
                if (Next is null)
                    continue;
            }
            speaker = mewkin.Data.UserCharaId;
            game.TakePicture(picture);
            HearOut(journey);
        }
        return speaker;
    }

    /// <summary>A balloon goes with its Mewkin, wherever that is.</summary>
    static bool IsOnScreen(SceneObject button) => Rect.FromMinMax(default, Display.Size).Contains(Hand.CenterOf(button));

    /// <summary>One calls at a time.</summary>
    static UICharaBalloonBase? Call
        => World.Current.FindAll<UICharaBalloonBase>().Find(static balloon => balloon is (UIMissionCompleteIcon
            or UIMissionNotificationIcon) and { IsClosing: false, Target: PlayerMewkin });

    /// <param name="isPuttingOff">Gives the last answer, not the first.</param>
    static void HearOut(Journey journey, Func<bool>? isOver = null, bool isPuttingOff = false)
    {
        while (true)
        {
            SceneObject? next = null;
            journey.Until(() => Screen is null || (next = Next) is not null, "the talk goes on");
            if (next is null)
                break;
            if (isPuttingOff && Screen!.uiSelection.ButtonList is [.., { } last])
                next = last.Owner;
            Assert.DoesNotContain(
                Screen!.Owner.FindAll<Engine.UI.Label>(),
                static label => label.Owner.Active && label.Text.Contains("${", StringComparison.Ordinal));
            journey.Play(journey.Hand.Tap(next));
        }
        journey.Until(
            isOver ?? (static () => GameManager.I.IsGameTop && GameUI.I.Top.IsVisible(TransitionAnchor.All)),
            "the island is back");
    }

    static UITalkTop? Screen => GameUI.I.Stacker.Get<UITalkTop>();

    /// <summary>What the player may touch to go on.</summary>
    static SceneObject? Next => GameUI.I.Stacker is not { Peek: UITalkTop talk, IsProcessing: false } || CommonUI.I.Shield.IsFilled ? null
        : talk.uiSelection.ButtonList is [{ isTapPossible: true } answer, ..] ? answer.Owner
        : talk.tapScreenObj.Active ? talk.tapScreenObj : null;
}
