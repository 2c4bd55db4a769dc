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

    /// <summary>What nobody has thought of yet, or else what came to a mind longest ago. Whatever is still on one isn't told by another.</summary>
    string Choose(UserChara mewkin, int temper)
    {
        var thoughts = player.Diary.Thoughts;
        var talks = Array.FindAll(player.Tables.Master.FreeTalks!, static talk => talk.Type == FreeTalk.Chat);
        var fitting = Array.FindAll(talks, talk => talk.ConditionId == temper);
        // Whoever has told all that suits its temper takes to what anybody might say.
        if (Array.TrueForAll(fitting, talk => thoughts.Contains(talk.AssetName)))
            fitting = [.. fitting, .. talks.Where(static talk => talk.ConditionId == 0)];
        HashSet<string> waiting = [.. player.Mewkins.SelectMany(static other => other.FreeTalkAssetNames ?? [])];
        var turn = TurnOf(mewkin);
        var next = Enumerable.Range(turn, fitting.Length).Select(place => fitting[place % fitting.Length].AssetName).MinBy(talk => (waiting.Contains(talk), thoughts.IndexOf(talk)))!;
        thoughts.Remove(next);
        thoughts.Add(next);
        return next;
    }

    /// <param name="mewkin">Has told what it had on its mind.</param>
    /// <param name="hasCalled">It wanted to tell it by itself.</param>
    public void Hear(UserChara mewkin, bool hasCalled)
    {
        player.Diary.Heard++;
        ThinkAgain(mewkin, hasCalled ? 1 : 0);
        player.MissionBoard.Count(MissionGoal.Listen, mewkin.CharaId);
        var times = player.Diary.ListenAgainAt!;
        if (!hasCalled || Array.FindIndex(times, player.Clock.HasPassed) is not (>= 0 and var lesson))
            return;
        times[lesson] = player.Clock.Second + pause;
        new Belongings(player).Learn(Lesson);
    }

    /// <summary>What it hasn't told yet stays on its mind.</summary>
    void ThinkAgain(UserChara mewkin, int told)
    {
        if (mewkin.FreeTalkAssetNames is not { Length: 2 } thoughts)
        {
            Think(mewkin);
            return;
        }
        var temper = Array.Find(player.Tables.Master.FreeTalks!, talk => talk.AssetName == thoughts[told])?.ConditionId ?? 0;
        var next = Choose(mewkin, temper);
        mewkin.FreeTalkAssetNames = told == 0 ? [next, thoughts[1]] : [thoughts[0], next];
    }

    /// <summary>One a day, in their order. The first one welcomes the player. When all are told, they begin anew, one a week.</summary>
    void TellNext()
    {
        var diary = player.Diary;
        if (player.Stories.Count > 0 || !player.Clock.HasPassed(diary.NextStoryAt))
            return;
        var stories = player.Tables.Stories;
        var next = Array.Find(stories, story => story.ConversationId > diary.LastStory) ?? Array.Find(stories, static story => story.ConversationId != Conversation.Welcome)!;
        player.Stories.Add(new UserConversation { UserConversationId = $"{next.ConversationId}", ConversationId = next.ConversationId });
        GiveRole(next);
    }

    /// <summary>Another friend leads each time, who has no part in the story.</summary>
    void GiveRole(StoryRow story)
    {
        UserChara[] friends = [.. player.Mewkins.Where(mewkin => mewkin.AreaId == player.User.CurrentAreaId && !story.Cast.Contains(mewkin.CharaId))];
        if (friends.Length > 0 && story.RoleCharaTypes is [var role, ..])
            player.User.UserRoleCharas = [.. RolesBut(role), new UserRoleChara { RoleCharaType = role, UserCharaId = friends[(story.ConversationId + player.Diary.Heard) % friends.Length].UserCharaId }];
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
        (diary.LastStory, diary.NextStoryAt) = (story.ConversationId, diary.HasHeardAllStories ? player.Clock.Tomorrow + untilNextStory : player.Clock.Tomorrow);
        player.MissionBoard.Count(MissionGoal.Listen, 0);
        new Belongings(player).Learn(Lesson);
    }
}
