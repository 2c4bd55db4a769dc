using Multilingual;
using static Multilingual.TextIdStory;

namespace Authoring.Texts;

sealed class StoryTexts : IContent
{
    public void Declare(ContentList list) => list.AddTexts(Category.Story, new Dictionary<TextIdStory, string>
    {
        [None] = "",
        [Download_01] = "ここは ミューキンたちの くらす 島。",
        [Download_02] = "朝いちばんに おきるのは、パンやさん。",
        [Download_03] = "いいにおいに つられて、みんなも 目を さまします。",
        [Download_04] = "はたけでは、やさいが すくすく。",
        [Download_05] = "みなとには、とおくの島から 船が つきました。",
        [Download_06] = "「めずらしい おみやげが あるニャ！」",
        [Download_07] = "ひるねを する子、つりを する子、うたう子。",
        [Download_08] = "夜に なったら、星を かぞえて おやすみなさい。",
        [Download_09] = "さあ、あなたの 島の おはなしを はじめましょう。",
        [Story_0101_00_01] = "あらしの つぎの朝、島は しずかでした。",
        [Story_0101_00_02] = "こわれた かんばんを ひろって、ミューキンは いいました。",
        [Story_0101_00_03] = "「ここから、また はじめるニャ」",
        [Story_0101_01_01] = "トンカン、トンカン。マストが もういちど 空を さしました。",
        [Story_0101_01_02] = "「むこうには、だれが いるニャ？」",
        [Story_0101_01_03] = "ふねは もう、うずうずして いるようです。",
        [Story_0102_00_01] = "ゆげの むこうに、まっかな 島が 見えてきました。",
        [Story_0102_00_02] = "はしけで、しらない ミューキンたちが 手を ふっています。",
        [Story_0102_00_03] = "「いらっしゃいニャ！ まずは ひとふろ あびるニャ！」",
    });
}
