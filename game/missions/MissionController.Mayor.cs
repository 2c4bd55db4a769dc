using Mewkin2.Net;

namespace Mewkin2;

// The mayor has a word to say now and then, when nothing waits to be mended.
public sealed partial class MissionController
{
    const float WordEvery = 240, FirstWordAfter = 60, WordPatience = 90;

    UIChatIcon? word;
    double nextWordAt = FirstWordAfter;

    void UpdateWord()
    {
        if (Time.time < nextWordAt || missionIcon is not null || !GameManager.I.IsInGameScene || ServiceLocator<ITutorials>.Instance is { IsTutorial: true })
            return;
        nextWordAt = Time.time + WordEvery;
        if (word.IsAlive() && word.Target == StandMewkinForRepairMission || StandMewkinForRepairMission is not { } mayor || GetMisisonTalkID(FreeTalk.Inhabitant, mayor.Id) is not { } talk)
            return;
        word = GameUI.I.WorldSpaceUI.OpenChatIcon(mayor, int.Parse(talk.AsSpan(talk.LastIndexOf('_') + 1)));
        word.CloseAfter(WordPatience);
    }
}
