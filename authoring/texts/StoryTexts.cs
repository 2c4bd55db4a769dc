using Multilingual;
using static Multilingual.TextIdStory;

namespace Authoring.Texts;

sealed class StoryTexts : IContent
{
    internal static readonly Dictionary<TextIdStory, string> All = new()
    {
        [Download_01] = "ようこそ！ みんなが\nまっていたニャ。",
        [Download_02] = "じゅんびの あいだ、\nなでても いいニャ。",
        [Download_03] = "あさは、パンの\nにおいで おきるニャ。",
        [Download_04] = "ひるは、みんなで\nひるねを するニャ。",
        [Download_05] = "よるは……\nほんきで ねるニャ。",
        [Story_0101_00_01] = "あらしの つぎの朝、島は しずかでした。",
        [Story_0101_00_02] = "こわれた かんばんを ひろって、みゅーきんは いいました。",
        [Story_0101_00_03] = "「ここから、また はじめるニャ」",
        [Story_0101_01_01] = "トンカン、トンカン。マストが もういちど 空を さしました。",
        [Story_0101_01_02] = "「むこうには、だれが いるニャ？」",
        [Story_0101_01_03] = "船は もう、うずうずしています。",
        [Story_0102_00_01] = "ゆげの むこうに、まっかな 島が 見えてきました。",
        [Story_0102_00_02] = "さんばしで、しらない みゅーきんたちが 手を ふっています。",
        [Story_0102_00_03] = "「いらっしゃいニャ！ まずは ひとふろ あびるニャ！」",

        // Spare: nobody should have to wait for a longer story.
        [None] = "",
        [Download_06] = "",
        [Download_07] = "",
        [Download_08] = "",
        [Download_09] = "",
    };

    public void Declare(ContentList list) => list.AddTexts(Category.Story, All);
}
