using Multilingual;
using static Multilingual.TextIdTitle;

namespace Authoring.Texts;

sealed class TitleTexts : IContent
{
    internal static readonly Dictionary<TextIdTitle, string> All = new()
    {
        [AccountLogin] = "ひきつぎ",
        [AccountLoginComplete] = "島が みつかりました。\nはいると ここへ ひっこしてきます。\nおかえりなさい！",
        [AccountLoginFile] = "もとの コンピューターの\n{0}に できた ファイルを、\nここの おなじ フォルダーに 入れておいてください。",
        [AccountLoginError] = "サインインできませんでした。\n「番号で ひきつぐ」なら だいじょうぶです。",
        [TermBody1] = "あそぶまえに、利用規約と\nプライバシーポリシーを 読んでください。",
        [TermBody2] = "おとなの人と いっしょに 読んでくださいね。",
        [AgreeTerm] = "利用規約に 同意する",
        [AgreePrivacyPolicy] = "プライバシーポリシーに 同意する",
        [TermTitle] = "あそぶまえに",
        [AccountLoginLinkedMailer] = "メールで 問い合わせる",
        [AccountLoginMigrationButton] = "ひきつぐ",
        [AccountLoginMigrationNumber] = "ひきつぎ番号を 入れてください。",
        [AccountLoginMigrationPassword] = "パスワードを 入れてください。",
        [ConfirmApplicationQuit] = "ゲームを おわりますか？",
        [Tracking_Title] = "おねがい",
        [Tracking_Body] = "ゲームを よくするために、あそばれかたを しらべています。\nつぎの画面で「許可」を えらんでもらえると うれしいです。",
        [AccountLoginInquiryMailto] = "mailto:support@example.com",
    };

    public void Declare(ContentList list) => list.AddTexts(Category.Title, All);
}
