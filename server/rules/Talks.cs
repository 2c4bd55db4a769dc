namespace Server;

/// <summary>What the Mewkins have to say. Listening teaches a little, now and then; a new story comes every day.</summary>
public sealed class Talks(Player player)
{
    const int Lesson = 3, Lessons = 2;
    static readonly TimeSpan pause = TimeSpan.FromHours(3);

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
        var talks = Array.FindAll(player.Tables.Master.FreeTalks!, static talk => talk.Type == FreeTalk.Chat);
        var (diary, turn) = (player.Diary, mewkin.CharaId + player.Clock.Today.DayNumber + player.Diary.Heard);
        string[] thoughts = [Choose(mewkin.PersonalityId), Choose(0)];
        mewkin.FreeTalkAssetNames = turn % 2 == 0 ? thoughts : [thoughts[1], thoughts[0]];

        // What came to a mind longest ago, so that nobody tells what the player has just heard from another.
        string Choose(int temper)
        {
            var fitting = Array.FindAll(talks, talk => talk.ConditionId == temper);
            var next = Enumerable.Range(turn, fitting.Length).Select(place => fitting[place % fitting.Length].AssetName).MinBy(diary.Thoughts.IndexOf)!;
            diary.Thoughts.Remove(next);
            diary.Thoughts.Add(next);
            return next;
        }
    }

    /// <param name="mewkin">Has told what it had on its mind.</param>
    /// <param name="hasCalled">It wanted to tell it by itself.</param>
    public void Hear(UserChara mewkin, bool hasCalled)
    {
        player.Diary.Heard++;
        Friendship.Grow(player, mewkin);
        Think(mewkin);
        player.MissionBoard.Count(MissionGoal.Listen, mewkin.CharaId);
        var times = player.Diary.ListenAgainAt!;
        if (!hasCalled || Array.FindIndex(times, player.Clock.HasPassed) is not (>= 0 and var lesson))
            return;
        times[lesson] = player.Clock.Second + pause;
        new Belongings(player).Learn(Lesson);
    }

    /// <summary>One a day, in their order. The first one welcomes the player.</summary>
    void TellNext()
    {
        var diary = player.Diary;
        if (player.Stories.Count == 0 && player.Clock.HasPassed(diary.NextStoryAt) && Array.Find(player.Tables.Master.Conversation!, story => story.ConversationId > diary.LastStory) is { } next)
            player.Stories.Add(new UserConversation { UserConversationId = $"{next.ConversationId}", ConversationId = next.ConversationId });
    }

    public void Hear(UserConversation story)
    {
        player.Stories.Remove(story);
        (player.Diary.LastStory, player.Diary.NextStoryAt) = (story.ConversationId, player.Clock.Tomorrow);
        player.MissionBoard.Count(MissionGoal.Listen, 0);
        new Belongings(player).Learn(Lesson);
    }
}
