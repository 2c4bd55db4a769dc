using Multilingual;
using static Multilingual.TextIdAccountRegister;

namespace Authoring.Texts;

sealed class AccountRegisterTexts : IContent
{
    internal static readonly Dictionary<TextIdAccountRegister, string> All = new()
    {
        [AccountRegister] = "ひきつぎ",
        [AccountMigrationNumber] = "ひきつぎ ばんごう：{0}",
        [AccountMigrationExpireAt] = "{0:M月d日 H:mm}まで つかえます",
        [AccountMigrationNumberCreate] = "ばんごうを つくる",
        [AccountMigrationNumberCopy] = "ばんごうを コピーする",
        [AccountMigrationPassword] = "パスワード",
        [AccountMigrationPasswordConfirm] = "パスワード（もういちど）",
        [AccountMigrationNumberCreateComplete] = "ひきつぎ ばんごうが できました。\nパスワードと いっしょに メモしてください。",
        [AccountMigrationFileComes] = "ばんごうと いっしょに、\n島を 入れた ファイルも できます。\nわすれずに つれていってください。",
        [AccountMigrationFile] = "ひっこす日に、この ファイルも\nあたらしい コンピューターの おなじ フォルダーへ\nコピーして、つづきは むこうで あそんでください。\n「{0}」の「{1}」",
        [AccountMigrationNumberCopyComplete] = "ひきつぎ ばんごうを コピーしました。",
        [AccountMigrationErrorMatch] = "ふたつの パスワードが ちがうようです。\nもういちど 入れてください。",
        [AccountMigrationErrorLength] = "パスワードが みじかいようです。\nもうすこし ながくしてください。",

        // Spare: nothing says these.
        [AccountRegisterComplete] = "れんけいが できました。\nこれで あんしんですね。",
        [AccountRegisterGameServiceMessage] = "れんけいしておくと、あたらしい コンピューターでも\nこの島の つづきから あそべます。",
        [AccountRegisterGameCenterDiscription] = "ゲームサービスの アカウントで\nデータを まもります。",
        [AccountRegisterGameCenterButton] = "ゲームサービスと れんけい",
        [AccountRegisterGooglePlayDiscription] = "ゲームサービスの アカウントで\nデータを まもります。",
        [AccountRegisterGooglePlayButton] = "ゲームサービスと れんけい",
        [AccountRegisterErrorSignin] = "サインインできませんでした。\n時間をおいて もういちど ためしてください。",
    };

    public void Declare(ContentList list) => list.AddTexts(Category.AccountRegister, All);
}
