using Multilingual;
using static Multilingual.TextIdEmbedded;

namespace Authoring.Texts;

sealed class EmbeddedTexts : IContent
{
    internal static readonly Dictionary<TextIdEmbedded, string> All = new()
    {
        [YES] = "はい",
        [NO] = "いいえ",
        [OK] = "OK",
        [DefaultDialogTitle] = "おしらせ",
        [ErrorDialogTitle] = "うまくいきませんでした",
        [ConnectionErrorMessage] = "つうしんが できませんでした。\nすこし まってから、\nもういちど ためしてください。",
        [Retry] = "もういちど",
        [GoToTitle] = "タイトルへ",
        [CheckDialogTitle] = "あのね",
        [GoToTitleButtonText] = "タイトルへ",
        [AppUpdateTitle] = "アップデートの おしらせ",
        [RecommendAppUpdate] = "あたらしい バージョンが あります。\nアップデートしますか？",
        [GoToStore] = "ストアへ",
        [QualityCheck_Title] = "がめんを ととのえました",
        [QualityCheck_Body] = "がめんは「{0}」に しておいたニャ。\nせっていで いつでも かえられるニャ。",
        [QualityCheck_OK] = "わかりました",
        [BQ] = "とても きれい",
        [HQ] = "きれい",
        [MQ] = "ふつう",
        [LQ] = "かるい",
        [StorageFull] = "この コンピューターに ほぞん できませんでした。\n空きが たりない ときは、\nいらない ファイルを けしてください。",
        [StorageBlocked] = "ゲームの ファイル\n「{0}」を\nよみかき できませんでした。\nつかえるように してから、\nもういちど ためしてください。",
        [StayHere] = "ひきつぎを やめる",
        [EndGame] = "ゲームを おわる",
        [LostPlayer] = "まえの 島の カギが こわれていて、\nはいれませんでした。\nあたらしい 島で はじめますか？",
        [BeginAnew] = "はじめる",
        [StartFailed] = "じゅんびの とちゅうで\nつまずいてしまいました。\nもういちど ためしてください。",
        [UnreadableAnswer] = "サーバーの へんじが よめませんでした。\nすこし まってから、\nもういちど ためしてください。",

        // Spare: nothing says these.
        [CompatibilityCheck_Title] = "コンピューターについて",
        [Compatibility_Body] = "この コンピューターでは、\nうごきが ゆっくりに なることが あります。",
        [CompatibilityCheck_OK] = "わかりました",
    };

    public void Declare(ContentList list) => list.AddTexts(Category.Embedded, All);
}
