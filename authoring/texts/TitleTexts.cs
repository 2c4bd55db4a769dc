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
        [AccountLoginWhich] = "この島は、ここにも あります。\n\nもってきた島：レベル{0}、{1}まで\nここの島：レベル{2}、{3}まで\n\n{4}の ほうが すすんでいます。\nどちらで つづけますか？\nもう ひとつは、ここから なくなります。",
        [AccountLoginBrought] = "もってきた島",
        [AccountLoginHere] = "ここの島",
        [AccountLoginError] = "サインインできませんでした。\n「ばんごうで ひきつぐ」なら だいじょうぶです。",
        [TermBody2] = "おとなの人と いっしょに 読んでくださいね。",
        [TermTitle] = "あそぶまえに",
        [AccountLoginMigrationButton] = "ひきつぐ",
        [AccountLoginMigrationNumber] = "ひきつぎ ばんごうを 入れてください。",
        [AccountLoginMigrationPassword] = "パスワードを 入れてください。",
        [ConfirmApplicationQuit] = "ゲームを おわりますか？",
        [AccountLoginInquiryMailto] = "mailto:support@example.com",

        // Spare: nothing says these.
        [TermBody1] = "あそぶまえに、りようきやくと\nプライバシーポリシーを 読んでください。",
        [AgreeTerm] = "りようきやくに どういする",
        [AgreePrivacyPolicy] = "プライバシーポリシーに どういする",
        [AccountLoginLinkedMailer] = "メールで といあわせる",
        [Tracking_Title] = "おねがい",
        [Tracking_Body] = "ゲームを よくするために、あそばれかたを しらべています。\nつぎの がめんで「きょか」を えらんでもらえると うれしいです。",
    };

    public void Declare(ContentList list) => list.AddTexts(Category.Title, All);
}
