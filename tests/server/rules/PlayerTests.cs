namespace Server.Tests;

/// <summary>Levels, missions, clothes and names.</summary>
public sealed class PlayerTests : IDisposable
{
    const int Raincoat = 1203;

    readonly Settled island = new();

    Missions Missions => island.Player.MissionBoard;

    [Fact]
    public void Experience_brings_levels_with_their_rewards_and_missions()
    {
        new Belongings(island.Player).Learn(12 + 30 + 5);
        var response = island.Save();

        Assert.Equal((3, 5, 60), (island.Area.Level, island.Area.Exp, island.Area.NextExp));
        Assert.Equal([2, 3], response.UserLevelUpPopUpList!.Select(popup => popup.Level));
        Assert.NotNull(island.Player.Possessions.Find(1005));
        Assert.Equal(300 + 100 + 150, island.Area.Coin);
        Assert.Contains("7", response.MissionPopUpInfo!.AchievedUserMissionIds!);
        Assert.Contains("13", response.MissionPopUpInfo.UnlockedUserMissionIds!);
    }

    [Fact]
    public void The_last_wish_counts_what_stands_on_its_list_and_nothing_that_somebody_tells_of()
    {
        const int last = 34, told = 501, listed = 9;
        foreach (var (mission, count) in new[] { (told, 0), (listed, 1) })
        {
            if (island.Player.Missions.Find(mission) is { } begun)
                island.Player.Missions.Remove(begun);
            island.Player.Missions.Add(new MissionState { MissionId = mission, Status = UserMissionStatus.Achieved });
            Missions.Receive($"{mission}");
            Assert.Equal(count, island.Player.Missions.Find(last)!.Count);
        }
    }

    [Theory, InlineData(106, false), InlineData(522, true)]
    public void A_wish_for_grown_houses_can_still_be_fulfilled_when_all_have_grown(int wish, bool isTold)
    {
        island.Player.Missions.Add(new MissionState
        {
            MissionId = wish,
            Status = isTold ? UserMissionStatus.NotInProgress : UserMissionStatus.InProgress,
        });
        island.Player.Facilities.First().Level = 5;
        if (isTold)
            Missions.Order($"{wish}");
        else
            Missions.StartDay();
        Assert.Equal(UserMissionStatus.Achieved, island.Player.Missions.Find(wish)!.Status);
    }

    [Fact]
    public void Who_comes_back_on_another_day_gets_one_stamp_and_its_gift()
    {
        int? Return()
        {
            Arrival.Return(island.Player);
            return island.Save().LoginBonusPopUps?.Single().Day;
        }

        Assert.Null(Return());
        island.Wait(24 * 3600);
        Assert.Equal((1, 400), (Return(), island.Area.Coin));
        Assert.Equal((null, 400), (Return(), island.Area.Coin));
        island.Wait(5 * 24 * 3600); // away for a while: the card goes on where it was
        Assert.Equal(2, Return());
    }

    [Fact]
    public void A_story_is_given_to_a_friend_who_has_no_part_in_it_and_after_the_last_one_they_come_weekly()
    {
        var (player, talks) = (island.Player, new Talks(island.Player));
        var stories = island.Tables.Stories;
        for (var day = 0; day < stories.Length; day++)
        {
            talks.StartDay();
            var told = Assert.Single(player.Stories);
            Assert.Equal(stories[day].ConversationId, told.ConversationId);
            foreach (var role in player.User.UserRoleCharas ?? [])
                Assert.DoesNotContain(player.Mewkins.Get(role.UserCharaId).CharaId, stories[day].Cast);
            talks.Hear(told);
            Assert.Empty(player.User.UserRoleCharas ?? []);
            island.Wait(24 * 3600);
        }

        talks.StartDay();
        Assert.Empty(player.Stories);
        island.Wait(6 * 24 * 3600);
        talks.StartDay();
        Assert.Equal(stories[1].ConversationId, Assert.Single(player.Stories).ConversationId);
    }

    [Fact]
    public void What_a_Mewkin_has_not_told_yet_stays_on_its_mind()
    {
        var talks = new Talks(island.Player);
        talks.StartDay();
        var mewkin = island.Player.Mewkins.First();
        var (called, kept) = (mewkin.FreeTalkAssetNames![1], mewkin.FreeTalkAssetNames[0]);
        talks.Hear(mewkin, hasCalled: true);
        Assert.Equal(kept, mewkin.FreeTalkAssetNames[0]);
        Assert.NotEqual(called, mewkin.FreeTalkAssetNames[1]);
    }

    [Fact]
    public void Within_a_day_nobody_tells_what_the_player_has_heard_from_another()
    {
        new Talks(island.Player).StartDay();
        var heard = new List<string>();
        for (var i = 0; i < 12; i++)
        {
            var mewkin = island.Player.Mewkins.ElementAt(i / 4);
            heard.Add(mewkin.FreeTalkAssetNames![1]);
            new Talks(island.Player).Hear(mewkin, hasCalled: true);
            island.Save();
        }

        Assert.Equal(heard.Distinct(), heard);
    }

    [Fact]
    public void Missions_count_and_pay_once()
    {
        Missions.Count(MissionGoal.Make, 10100008, 3);
        Missions.Count(MissionGoal.Make, 10100002, 2);
        island.Refuses(() => Missions.Receive("1"));
        Missions.Count(MissionGoal.Make, 10100002, 2);
        var progress = Missions.Receive("1");

        Assert.Equal((0, 1), (progress.BeforeReceivedCount, progress.AfterReceivedCount));
        Assert.Equal(360, island.Area.Coin);
        Assert.Contains("2", island.Save().MissionPopUpInfo!.UnlockedUserMissionIds!);
        island.Refuses(() => Missions.Receive("1"));
    }

    [Fact]
    public void Who_has_built_a_house_before_it_was_wished_for_fulfils_the_wish()
    {
        const int FishingHut = 1003;
        new Construction(island.Player).Build(FishingHut, 101, island.RoomFor(FishingHut));
        Missions.Count(MissionGoal.Make, 10100002, 4);
        Missions.Receive("1");

        Assert.Equal(UserMissionStatus.Achieved, island.Player.Missions.Find(2)!.Status);
    }

    [Fact]
    public void The_missions_of_the_day_pay_where_the_player_is()
    {
        var abroad = new UserArea { AreaId = 102, Level = 1 };
        island.Player.Areas.Add(abroad);
        island.Player.User.CurrentAreaId = abroad.AreaId;
        var state = island.Player.Missions.First(
            state => state.EndAt != default && island.Tables.Mission(state.MissionId).Rewards[0].Type == ItemCategory.Coin);
        state.Status = UserMissionStatus.Achieved;
        var before = island.Area.Coin;
        Missions.Receive($"{state.MissionId}");
        Assert.Equal((before, island.Tables.Mission(state.MissionId).Rewards[0].Amount), (island.Area.Coin, abroad.Coin));
    }

    [Fact]
    public void Each_day_deals_other_missions_and_a_bonus_for_all_of_them()
    {
        MissionState[] Daily() => [.. island.Player.Missions.Where(state => state.EndAt != default)];
        var (today, first) = (Daily(), Missions.Today());
        Assert.Equal((5, 0, 5), (today.Length, first.ReceivedCount, first.CompleteCount));
        int rubies = island.Player.Gold.FreeGold;

        foreach (var state in today)
        {
            state.Status = UserMissionStatus.Achieved;
            Assert.False(Missions.Today().IsComplete);
            Missions.Receive($"{state.MissionId}");
        }
        Assert.True(Missions.Today().IsComplete);
        if (first.Rewards is [{ Type: ItemCategory.Item } bonus])
            Assert.True(island.Holds(bonus.Id) >= bonus.Amount);
        else
            Assert.True(island.Player.Gold.FreeGold >= rubies + first.Rewards![0].Amount);

        Missions.StartDay();
        Assert.Equal(5, Missions.Today().ReceivedCount);
        island.Wait(24 * 3600);
        Assert.Same(first.Rewards[0], Missions.Today().Rewards![0]);
        Missions.StartDay();
        Assert.Equal(
            (0, 5),
            (
                Missions.Today().ReceivedCount,
                Daily().Select(state => island.Tables.Mission(state.MissionId).DailyPlace).Distinct().Count()));
    }

    [Fact]
    public void What_a_wish_of_yesterday_would_have_brought_waits_among_the_presents()
    {
        var done = island.Player.Missions.First(state => state.EndAt != default
            && island.Tables.Mission(state.MissionId).Rewards.Any(static reward => reward.Type == ItemCategory.Coin));
        done.Status = UserMissionStatus.Achieved;
        var before = island.Player.Presents.Count;
        island.Wait(24 * 3600);
        Missions.StartDay();
        Missions.StartDay();
        Assert.Contains(island.Player.Presents.Skip(before), present => present.Reward == island.Tables.Mission(done.MissionId).Rewards[0]);
        Assert.Equal(
            before + island.Tables.Mission(done.MissionId).Rewards.Count(static reward => reward.Type != ItemCategory.UserExp),
            island.Player.Presents.Count);
    }

    /// <summary>The fifth wish only wants three of the others reported.</summary>
    [Fact]
    public void Whoever_has_done_all_of_a_day_finds_its_box_among_the_presents_too_and_all_of_it_stays_counted()
    {
        var promised = Missions.Today().Rewards![0];
        string Granted() => Profile.Of(island.Player)[5].Value;
        var granted = int.Parse(Granted());
        foreach (var state in island.Player.Missions.Where(
            state => island.Tables.Mission(state.MissionId) is { Category: MissionCategory.Daily, Goal: not MissionGoal.Mission }))
            state.Status = UserMissionStatus.Achieved;
        var before = island.Player.Presents.Count;
        island.Wait(24 * 3600);
        Missions.StartDay();

        Assert.Contains(promised, island.Player.Presents.Skip(before).Select(static present => present.Reward));
        Assert.Equal($"{granted + 5}", Granted());
        Assert.Equal((0, 5), (Missions.Today().ReceivedCount, Missions.Today().CompleteCount));
    }

    [Fact]
    public void All_thanks_of_a_day_are_taken_at_once()
    {
        foreach (var state in island.Player.Missions.Where(
            state => island.Tables.Mission(state.MissionId) is { Category: MissionCategory.Daily, Goal: not MissionGoal.Mission }))
            state.Status = UserMissionStatus.Achieved;
        Assert.Equal(5, Missions.ReceiveAll(MissionCategory.Daily, 101).ReceivedMissionIds!.Length);
        Assert.True(Missions.Today().IsComplete);
    }

    [Fact]
    public void No_wish_of_a_day_is_part_of_another_or_comes_back_on_the_next_day()
    {
        island.RiseTo(9);
        var (yesterday, lists) = (Array.Empty<int>(), new HashSet<string>());
        for (var day = 0; day < 100; day++)
        {
            island.Wait(24 * 3600);
            Missions.StartDay();
            Mission[] today = [.. island.Player.Missions.Select(state => island.Tables.Mission(state.MissionId))
                .Where(static mission => mission.Category == MissionCategory.Daily)];
            Assert.Distinct(today.Select(static mission => (mission.Goal, mission.Target)));
            Assert.Empty(today.Select(static mission => mission.MissionId).Intersect(yesterday));
            yesterday = [.. today.Select(static mission => mission.MissionId)];
            lists.Add(string.Join(' ', yesterday.Order()));
        }
        Assert.True(lists.Count > 90, $"{lists.Count} lists in 100 days");
    }

    /// <summary>A wish of the island can wait until there is room; tomorrow, one of the day is gone.</summary>
    [Fact]
    public void Thanks_that_do_not_fit_in_wait_on_the_list_or_among_the_presents()
    {
        const int Nail = 10100026, WeedsOfToday = 37, Told = 512;
        var ofTheIsland = island.Tables.Missions.First(static mission => mission is { Category: MissionCategory.Fixed, IsTold: false }
            && mission.Rewards.Any(static reward => reward.Id == Nail)).MissionId;
        island.Give(ItemCategory.Item, Nail, Item.ItemAmountMax - island.Holds(Nail));
        foreach (var id in (int[])[ofTheIsland, WeedsOfToday, Told])
        {
            var state = island.Player.Missions.GetOrAdd(new MissionState { MissionId = id });
            (state.Status, state.EndAt) = (UserMissionStatus.Achieved, id == WeedsOfToday ? island.Clock.Tomorrow : default);
        }
        Missions.Receive($"{WeedsOfToday}");
        Missions.Receive($"{Told}");
        Assert.Equal(3, island.Player.Presents.Single(static present => present.Reward.Id == Nail).Reward.Amount);
        island.Refuses(() => Missions.Receive($"{ofTheIsland}"));
    }

    [Fact]
    public void On_a_lawn_without_gaps_nobody_asks_for_weeds()
    {
        island.RiseTo(9);
        var path = island.Tables.Fixed.Deco!.First(static deco => deco.GetCategory() == DecoCategory.Floor);
        island.Give(ItemCategory.Deco, path.DecoId, 1);
        var owned = island.Player.Decos.First(deco => deco.DecoId == path.DecoId).UserDecoId;
        foreach (var park in island.Tables.Parks.Where(static park => park.AreaId == 101))
            for (var cell = 0; cell < park.Columns * park.Rows; cell++)
            {
                var position = Settled.At(cell % park.Columns, cell / park.Columns, park.ParkId);
                position.UserAreaPositionId = Belongings.NewId();
                island.Player.Placements.Add(new Placement
                {
                    Type = AreaPositionObjectType.Deco, AreaId = park.AreaId, Id = owned, Position = position,
                });
            }
        for (var day = 0; day < 10; day++)
        {
            island.Wait(24 * 3600);
            Missions.StartDay();
            Assert.DoesNotContain(
                island.Player.Missions,
                state => island.Tables.Mission(state.MissionId) is { Category: MissionCategory.Daily, Goal: MissionGoal.Clear
                    or MissionGoal.Tap });
        }
    }

    [Fact]
    public void Friends_who_came_before_anybody_wished_for_them_count()
    {
        foreach (var friend in (int[])[1021, 1022, 1023, 1024, 1025])
            new Belongings(island.Player).Meet(friend);
        new Farewells(island.Player).Release([island.Player.Mewkins.First(static mewkin => mewkin.CharaId == 1025).UserCharaId]);
        Missions.Receive("107");
        Assert.Equal(3, island.Player.Missions.Find(33)!.Count);
    }

    [Fact]
    public void A_feast_wishes_for_more_and_more_ends_with_its_week_and_comes_back()
    {
        const int day = 24 * 3600;
        island.Area.Level = 20;
        MissionState[] Feast() => [.. island.Player.Missions.Where(state => island.Tables.Mission(state.MissionId).Feast != 0)];
        var nextWeek = GameClock.WeekOf(island.Player.Clock.Today) + 1;
        island.Wait((int)Math.Ceiling(island.Player.Clock.SecondsUntil(GameClock.StartOfWeek(nextWeek))));
        Missions.StartDay();
        var first = Assert.Single(Feast());
        first.Status = UserMissionStatus.Received;

        island.Wait(6 * day);
        Missions.StartDay();
        var all = Feast();
        Assert.True(all.Length > 1);
        Assert.All(all, state => Assert.Equal(GameClock.StartOfWeek(nextWeek + 1), state.EndAt));
        Assert.Equal(UserMissionStatus.Received, all.Single(state => state.MissionId == first.MissionId).Status);

        island.Wait(day);
        Missions.StartDay();
        Assert.DoesNotContain(Feast(), state => all.Any(old => old.MissionId == state.MissionId));
        island.Wait((island.Tables.Feasts.Length - 1) * 7 * day);
        Missions.StartDay();
        Assert.Equal((first.MissionId, UserMissionStatus.InProgress), (Feast().Single().MissionId, Feast().Single().Status));
    }

    [Theory]
    [InlineData("Asia/Tokyo")]
    [InlineData("America/New_York")]
    public void A_present_waits_for_two_weeks_wherever_the_player_is(string place)
    {
        using var zone = new DeviceZone(place);
        using var island = new Settled();
        island.Wait(14 * 24 * 3600 - 60);
        Assert.Equal(island.Player.Presents.Count, new PresentBox(island.Player).Summary().PresentCount);
        island.Wait(120);
        Assert.Equal(0, new PresentBox(island.Player).Summary().PresentCount);
        // Nobody was there on its last day.
        Arrival.StartDay(island.Player);
        Assert.True(new PresentBox(island.Player).Summary().ExpireApproaching);
    }

    [Fact]
    public void A_present_that_is_gone_keeps_no_other_back_and_none_comes_twice()
    {
        var box = new PresentBox(island.Player);
        box.Send([new Reward { Type = ItemCategory.Coin, Amount = 5 }, new Reward { Type = ItemCategory.Coin, Amount = 7 }], "");
        var sent = island.Player.Presents.TakeLast(2).ToArray();
        sent[0].ExpireAt = island.Player.Clock.Now.AddSeconds(-1);
        string[] ids = [.. sent.Select(static present => present.UserPresentId)];
        Assert.Equal([7], box.Receive(ids).ReceivedRewards!.Select(static reward => reward.Amount));
        Assert.Throws<Refusal>(() => box.Receive(ids));
    }

    [Fact]
    public void A_wish_that_somebody_tells_begins_with_the_talk_and_is_that_Mewkins_from_then_on()
    {
        string[] friends = [.. island.Player.Mewkins.Select(static friend => friend.UserCharaId)];
        island.Tables.Missions = [.. island.Tables.Missions, new Mission { MissionId = 97, Goal = MissionGoal.Tap, IsTold = true }];
        Missions.Unlock();
        Missions.Count(MissionGoal.Tap, 0);
        Assert.Equal(UserMissionStatus.NotInProgress, island.Player.Missions.Get("97").Status);
        Missions.Order("97", friends[1]);
        Missions.Count(MissionGoal.Tap, 0);
        Missions.Order("97", friends[0]); // heard again: nothing changes
        var wish = island.Player.Missions.Get("97");
        Assert.Equal((UserMissionStatus.Achieved, friends[1]), (wish.Status, Missions.Describe([wish]).Single().UserCharaId));
    }

    [Fact]
    public void An_island_outlives_missions_and_weeds_that_the_game_no_longer_has()
    {
        island.Wait(10 * 60);
        Assert.NotEmpty(new Wastelands(island.Player).Grow(101, [Settled.At(1, 1)]));
        island.Save();
        island.Tables.Missions = Array.FindAll(island.Tables.Missions, mission => mission.MissionId != 1);
        island.Tables.Weeds = [];

        Arrival.Return(island.Player);
        Assert.DoesNotContain(island.Player.Everything().UserMission!, mission => mission.UserMissionId == "1");
        Assert.Empty(new Field(island.Player).Enter(101).WastelandInfo!);
    }

    [Fact]
    public void An_island_outlives_friends_houses_and_decorations_that_the_game_no_longer_has()
    {
        const int Hut = 1005;
        island.RiseTo(3);
        new Construction(island.Player).Build(Hut, 101, island.RoomFor(Hut));
        var friend = island.Player.Mewkins.Last();
        var bench = island.Player.Placements.First(static place => place.Type == AreaPositionObjectType.Deco);
        var decoId = island.Player.Decos.Get(bench.Id).DecoId;
        island.Save();
        var tables = island.Tables;
        tables.Master.Chara = Array.FindAll((MewkinRow[])tables.Master.Chara!, kind => kind.CharaId != friend.CharaId);
        tables.Fixed.Facilities = Array.FindAll(tables.Fixed.Facilities!, static kind => kind.FacilityId != Hut);
        tables.Fixed.Deco = Array.FindAll(tables.Fixed.Deco!, kind => kind.DecoId != decoId);
        tables.Missions = [];

        Arrival.Return(island.Player);
        Assert.Equal(friend.Name, island.Player.Mewkins.Get(friend.UserCharaId).Name);
        Assert.Null(island.Player.Placements.Find(bench.Position.UserAreaPositionId));
        Assert.NotNull(island.RoomFor(1003));
    }

    [Theory]
    [InlineData("1001", "はじまりの島")]
    [InlineData("1005", "たてましょう")]
    public void A_wish_tells_where_its_house_is_to_be_found(string house, string expected)
    {
        var wish = Array.Find(
            island.Tables.Missions, mission => mission.Way == TransitionDestinationType.Facility && mission.WayTo == house)!;
        Assert.Contains(expected, Missions.Describe([new MissionState { MissionId = wish.MissionId }])[0].Hint!.CannotTransitionMessage);
    }

    [Fact]
    public void The_picture_of_a_thing_comes_with_the_thing()
    {
        var icons = island.Tables.Fixed.ProfileIcon!;
        var thing = icons.First(icon => icon.Category == ProfileIconCategory.Item && island.Player.Items.Find(icon.AssetName) is null);
        Assert.DoesNotContain(thing.ProfileIconId, Profile.IconsOf(island.Player));
        island.Give(ItemCategory.Item, int.Parse(thing.AssetName), 1);
        new Belongings(island.Player).Pay([new ItemAmount { ItemId = int.Parse(thing.AssetName), Amount = 1 }], 0);
        island.Save();
        Assert.Contains(thing.ProfileIconId, Profile.IconsOf(island.Player));
        Assert.All(
            icons.Where(static icon => icon.Category == ProfileIconCategory.Normal),
            icon => Assert.Contains(icon.ProfileIconId, Profile.IconsOf(island.Player)));
    }

    [Fact]
    public void Missions_can_ask_for_a_delivery()
    {
        island.Tables.Missions =
        [
            .. island.Tables.Missions, new Mission { MissionId = 99, Goal = MissionGoal.Deliver, Target = 10100001, Count = 4 },
        ];
        Missions.Unlock();
        Missions.Deliver("99");
        Missions.Receive("99");
        Assert.Equal(6, island.Holds(10100001));
        island.Refuses(() => Missions.Deliver("99"));
    }

    [Fact]
    public void A_costume_is_worn_by_as_many_as_there_are()
    {
        string[] mewkins = [.. island.Player.Mewkins.Take(2).Select(mewkin => mewkin.UserCharaId)];
        void Dress(string mewkin, int takenFrom = 0, string? giver = null)
            => new Wardrobe(island.Player).Dress(mewkin, [new CostumeData
            {
                CostumeType = CharaModelType.Body,
                CharaModelId = Raincoat,
                UnEquipAreaId = takenFrom,
                UnEquipUserCharaId = giver,
            }]);

        island.Refuses(() => Dress(mewkins[0]));
        island.Give(ItemCategory.CharaModel, Raincoat, 1);
        Dress(mewkins[0]);
        island.Refuses(() => Dress(mewkins[1]));
        Dress(mewkins[1], takenFrom: 101);

        Assert.Equal([0, Raincoat], mewkins.Select(mewkin => island.Player.Mewkins.Get(mewkin).CharaModelSet.BodyModelId));
        Assert.Equal(1, island.Player.Costumes.Find(Raincoat)!.UseAmount);

        island.Tables.Missions = [.. island.Tables.Missions, new Mission { MissionId = 98, Goal = MissionGoal.Dress, Count = 1 }];
        Missions.Unlock();
        Dress(mewkins[1]);
        // It wears that already.
        island.Refuses(() => Missions.Receive("98"));

        // Whoever is asked for the very one that somebody wears gets it, also while another hangs in the wardrobe.
        island.Give(ItemCategory.CharaModel, Raincoat, 1);
        Dress(mewkins[0], takenFrom: 101);
        Assert.Equal(0, island.Player.Mewkins.Get(mewkins[1]).CharaModelSet.BodyModelId);

        // Of two who wear it here, the one whom the player has chosen gives it away.
        Dress(mewkins[1]);
        island.Give(ItemCategory.Chara, island.Player.Mewkins.First().CharaId, 1);
        var friend = island.Player.Mewkins.Last().UserCharaId;
        Dress(friend, takenFrom: 101, giver: mewkins[1]);
        Assert.Equal(
            [Raincoat, 0, Raincoat],
            mewkins.Append(friend).Select(mewkin => island.Player.Mewkins.Get(mewkin).CharaModelSet.BodyModelId));
    }

    [Fact]
    public void Coats_cost_coins_and_must_have_been_seen()
    {
        string mewkin = island.Player.Mewkins.First().UserCharaId;
        new Wardrobe(island.Player).Dye(mewkin, 2);
        Assert.Equal(200, island.Area.Coin);
        Assert.Equal(2, island.Player.Mewkins.Get(mewkin).SkinId);
        island.Refuses(() => new Wardrobe(island.Player).Dye(mewkin, 9));
    }

    [Fact]
    public void Tutorials_end_step_by_step()
    {
        island.Tables.Fixed.Tutorial = [new Tutorial { Id = 3 }, new Tutorial { Id = 4 }];
        island.Refuses(() => Tutorials.Complete(island.Player, 3));
        (island.Player.User.IsTutorialEnd, island.Player.User.CurrentTutorialId) = (false, 3);
        island.Refuses(() => Tutorials.Complete(island.Player, 4));
        Tutorials.Complete(island.Player, 3);
        // The box comes with a lesson: what waits in it can't have run out before.
        island.Wait(20 * 24 * 3600);
        Tutorials.Complete(island.Player, 4);
        Assert.Equal(island.Player.Presents.Count, new PresentBox(island.Player).Summary().PresentCount);
        Assert.True(island.Player.User.IsTutorialEnd);
    }

    [Fact]
    public void Each_lesson_brings_its_features_and_nobody_loses_one()
    {
        var (player, user) = (island.Player, island.Player.User);
        island.Tables.Fixed.Tutorial =
        [
            new TutorialRow { Id = 1, Features = [GameFeature.Puzzle] },
            new TutorialRow { Id = 2, Features = [GameFeature.Store] },
        ];
        (user.IsTutorialEnd, user.CurrentTutorialId) = (false, 1);
        Arrival.Return(player);
        Assert.Equal("Deco", Known());
        Tutorials.Complete(player, 1);
        Assert.Equal("Deco Puzzle", Known());

        // Whoever had everything before there was something to win keeps it.
        player.Features.Add(new UserUnlockedGameFeature { GameFeature = (int)GameFeature.Store });
        Arrival.Return(player);
        Assert.Equal("Deco Puzzle Store", Known());

        string Known() => string.Join(' ', new[] { GameFeature.Deco, GameFeature.Puzzle, GameFeature.Store }.Where(
            feature => player.Features.Find((int)feature) is not null));
    }

    [Theory]
    [InlineData(null)]
    [InlineData("  ")]
    [InlineData("ながすぎるなまえですよ")]
    [InlineData("<size=9>")]
    [InlineData("a\nb")]
    [InlineData("モモ😀")]
    [InlineData("\u200b\u200b")]
    public void Some_names_are_refused(string? name) => Assert.Throws<Refusal>(() => Arrival.CheckName(name));

    public void Dispose() => island.Dispose();
}
