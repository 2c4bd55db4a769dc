namespace Server;

/// <summary>What the Mewkins have to say. Listening teaches a little, now and then; a new story comes every day.</summary>
public sealed class Talks(Player player)
{
    const int Lesson = 3, Lessons = 2;
    static readonly TimeSpan pause = TimeSpan.FromHours(3), untilNextStory = TimeSpan.FromDays(6);

    public void StartDay()
    {
        player.Diary.ListenAgainAt ??= [.. Enumerable.Repeat(player.Clock.Second, Lessons)];
        // What nobody has listened to stays on a mind, as long as there is such a talk.
        foreach (var mewkin in player.Mewkins)
            if (mewkin.FreeTalkAssetNames is not { Length: > 0 } thoughts || !Array.TrueForAll(thoughts, IsKnown))
                Think(mewkin);
        TellNext();

        bool IsKnown(string thought) => Array.Exists(player.Tables.Master.FreeTalks!, talk => talk.AssetName == thought);
    }

    /// <summary>Of one talk for whoever calls on it, and one to call the player for. One of them suits its temper.</summary>
    public void Think(UserChara mewkin)
    {
        mewkin.FreeTalkAssetNames = [];
        int[] tempers = TurnOf(mewkin) % 2 == 0 ? [mewkin.PersonalityId, 0] : [0, mewkin.PersonalityId];
        mewkin.FreeTalkAssetNames = [Choose(mewkin, tempers[0])];
        mewkin.FreeTalkAssetNames = [mewkin.FreeTalkAssetNames[0], Choose(mewkin, tempers[1])];
    }

    int TurnOf(UserChara mewkin) => mewkin.CharaId + player.Clock.Today.DayNumber + player.Diary.Heard;

    /// <summary>What nobody has told yet, or else what was told longest ago; and rather something that isn't on another's mind.</summary>
    string Choose(UserChara mewkin, int temper)
    {
        var told = player.Diary.Thoughts;
        var talks = Array.FindAll(player.Tables.Master.FreeTalks!, static talk => talk.Type == FreeTalk.Chat);
        var fitting = Array.FindAll(talks, talk => talk.ConditionId == temper);
        // Before anybody tells an old one, it takes to whatever else it might say.
        if (Array.TrueForAll(fitting, talk => told.Contains(talk.AssetName)))
            fitting = Array.FindAll(talks, talk => talk.ConditionId == 0 || talk.ConditionId == mewkin.PersonalityId);
        HashSet<string> waiting = [.. player.Mewkins.SelectMany(static other => other.FreeTalkAssetNames ?? [])];
        var turn = TurnOf(mewkin);
        return Enumerable.Range(turn, fitting.Length).Select(place => fitting[place % fitting.Length].AssetName).MinBy(
            talk => (told.IndexOf(talk), waiting.Contains(talk)))!;
    }

    /// <param name="mewkin">Has told what it had on its mind.</param>
    /// <param name="hasCalled">It wanted to tell it by itself.</param>
    public void Hear(UserChara mewkin, bool hasCalled)
    {
        player.Diary.Heard++;
        Forget(mewkin.FreeTalkAssetNames?.ElementAtOrDefault(hasCalled ? 1 : 0));
        Friendship.Grow(player, mewkin);
        player.MissionBoard.Count(MissionGoal.Listen, mewkin.CharaId);
        var times = player.Diary.ListenAgainAt!;
        if (!hasCalled || Array.FindIndex(times, player.Clock.HasPassed) is not (>= 0 and var lesson))
            return;
        times[lesson] = player.Clock.Second + pause;
        new Belongings(player).Learn(Lesson);
    }

    /// <summary>Whoever had it on its mind thinks of something else. What it hasn't told yet stays there.</summary>
    void Forget(string? told)
    {
        if (told is null)
            return;
        player.Diary.Thoughts.Remove(told);
        player.Diary.Thoughts.Add(told);
        var temper = Array.Find(player.Tables.Master.FreeTalks!, talk => talk.AssetName == told)?.ConditionId ?? 0;
        foreach (var mewkin in player.Mewkins)
            if (mewkin.FreeTalkAssetNames is { } thoughts && thoughts.Contains(told))
                mewkin.FreeTalkAssetNames = Array.ConvertAll(thoughts, thought => thought == told ? Choose(mewkin, temper) : thought);
    }

    /// <summary>One a day, in their order. The first one welcomes the player. When all are told, they begin anew, one a week.</summary>
    void TellNext()
    {
        var diary = player.Diary;
        if (player.Stories.Count > 0 || !player.Clock.HasPassed(diary.NextStoryAt))
            return;
        var stories = player.Tables.Stories;
        var next = Array.Find(stories, story => story.ConversationId > diary.LastStory)
            ?? Array.Find(stories, static story => story.ConversationId != Conversation.Welcome)!;
        player.Stories.Add(new UserConversation { UserConversationId = $"{next.ConversationId}", ConversationId = next.ConversationId });
        GiveRole(next);
    }

    /// <summary>Another friend leads each time, who has no part in the story.</summary>
    void GiveRole(StoryRow story)
    {
        UserChara[] friends =
        [
            .. player.Mewkins.Where(mewkin => mewkin.AreaId == player.User.CurrentAreaId && !story.Cast.Contains(mewkin.CharaId)),
        ];
        if (friends.Length > 0 && story.RoleCharaTypes is [var role, ..])
            player.User.UserRoleCharas =
            [
                .. RolesBut(role),
                new UserRoleChara
                {
                    RoleCharaType = role,
                    UserCharaId = friends[(story.ConversationId + player.Diary.Heard) % friends.Length].UserCharaId,
                },
            ];
    }

    IEnumerable<UserRoleChara> RolesBut(int type) => (player.User.UserRoleCharas ?? []).Where(role => role.RoleCharaType != type);

    public void Hear(UserConversation story)
    {
        var (diary, stories) = (player.Diary, player.Tables.Stories);
        player.Stories.Remove(story);
        // The role ends with the story: nobody with a role may move away.
        if (Array.Find(stories, known => known.ConversationId == story.ConversationId)?.RoleCharaTypes is [var role, ..])
            player.User.UserRoleCharas = [.. RolesBut(role)];
        diary.HasHeardAllStories |= story.ConversationId == stories[^1].ConversationId;
        (diary.LastStory, diary.NextStoryAt) =
            (story.ConversationId, diary.HasHeardAllStories ? player.Clock.Tomorrow + untilNextStory : player.Clock.Tomorrow);
        player.MissionBoard.Count(MissionGoal.Listen, 0);
        new Belongings(player).Learn(Lesson);
    }
}
