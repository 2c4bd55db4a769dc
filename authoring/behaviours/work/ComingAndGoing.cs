using Authoring.Characters;

namespace Authoring.Behaviours.Work;

/// <summary>What Mewkins do when their work is done.</summary>
sealed class ComingAndGoing : IContent
{
    public void Declare(ContentList list)
    {
        list.Add(Gestures.PathOf("talk_goodjob"), static () => Acts.Of("seq_mk_talk_goodjob", "joy")
            .At(0, Steps.Mew()).At(0.1f, Steps.Feel(EmotionID.Kira)).At(0.1f, Steps.Mumble("できたニャ！", "ふう、はたらいたニャ", "いい かんじニャ！")).Make());
        list.Add(
            Gestures.PathOf("building_appear"),
            static () => Acts.Of("seq_mk_building_appear", "appear").At(0.2f, Steps.Feel(EmotionID.Happy)).Make());
        list.Add(
            Gestures.PathOf("cmn_happyjump"),
            static () => Acts.Of("seq_mk_cmn_happyjump", "hop", 2).At(0, Steps.Feel(EmotionID.Happy)).Make());
    }
}
