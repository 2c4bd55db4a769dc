using Mewkin2.Net;

namespace Mewkin2;

// The mayor has a word to say now and then, when nothing waits to be mended.
public sealed partial class MissionController
{
    const float WordEvery = 240, FirstWordAfter = 60, NewsAfter = 20, WordPatience = 90;

    /// <summary>Of so many words, one is about what stands there by now.</summary>
    const int WordsAndNews = 4;

    UIChatIcon? word;
    double nextWordAt = FirstWordAfter;
    bool hasNews;

    /// <summary>He has watched it rise, and can't keep that to himself for long.</summary>
    public void OnMended(int fixedAreaFacilityId)
    {
        if (FindTalk(FreeTalk.Mended, fixedAreaFacilityId) >= 0)
            (hasNews, nextWordAt) = (true, Time.time + NewsAfter);
    }

    void UpdateWord()
    {
        if (Time.time < nextWordAt || missionIcon is not null || !GameManager.I.IsInGameScene
            || ServiceLocator<ITutorials>.Instance is { IsTutorial: true })
            return;
        nextWordAt = Time.time + WordEvery;
        if (word.IsAlive() && word.Target == StandMewkinForRepairMission || StandMewkinForRepairMission is not { } mayor
            || ChooseWord(mayor) is not { } talk)
            return;
        hasNews = false;
        word = GameUI.I.WorldSpaceUI.OpenChatIcon(mayor, int.Parse(talk.AsSpan(talk.LastIndexOf('_') + 1)));
        word.CloseAfter(WordPatience);
    }

    string? ChooseWord(UniqueNPC mayor)
        => (hasNews || GlobalRandom.Range(0, WordsAndNews) == 0 ? FindNews() : null) ?? GetMisisonTalkID(FreeTalk.Inhabitant, mayor.Id);

    /// <summary>About the last of the steps that are done on this island.</summary>
    static string? FindNews()
        => Data.FixedAreaFacility.GetAllByList().Where(static place => place.AreaId == CurrentAreaId
            && place.Record is { IsRepaired: true } && FindTalk(FreeTalk.Mended, place.FixedAreaFacilityId) >= 0)
            .MaxBy(static place => place.FixedAreaFacilityId) is { } latest
                ? GetMisisonTalkID(FreeTalk.Mended, latest.FixedAreaFacilityId)
                : null;
}
