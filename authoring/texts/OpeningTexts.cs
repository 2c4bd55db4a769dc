using Multilingual;
using static Multilingual.TextIdOpening;

namespace Authoring.Texts;

sealed class OpeningTexts : IContent
{
    internal static readonly Dictionary<TextIdOpening, string> All = new()
    {
        [PictureStoryText_1] = "むかし むかし、海の まんなかに\nみゅーきんたちの くらす 島が ありました。",
        [PictureStoryText_2] = "みゅーきんは はたらきもの。\nパンを やき、さかなを つり、\nうたを うたって くらします。",
        [PictureStoryText_3_1] = "ところが ある夜、大きな あらしが やってきて……",
        [PictureStoryText_3_2] = "島は あちこち こわれました。\nパンの 家は、なんとか ぶじでした。",
        [PictureStoryText_4] = "「だいじょうぶニャ。みんなで なおすニャ！」",
        [PictureStoryText_5] = "そこへ 小さな船で やってきたのが、あなたでした。",
    };

    public void Declare(ContentList list) => list.AddTexts(Category.Opening, All);
}
