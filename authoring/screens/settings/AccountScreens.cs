using System.Numerics;
using Engine;
using Engine.UI;
using Mewkin2;
using Mewkin2.Net;
using Multilingual;

namespace Authoring.Screens;

/// <summary>How the player's island gets to another device.</summary>
sealed class AccountScreens : IContent
{
    static readonly (LinkSnsId Type, string Name)[] Services = [(LinkSnsId.Line, "LINE"), (LinkSnsId.Siwaimplicit, "Apple"), (LinkSnsId.Google, "Google"), (LinkSnsId.Facebook, "Facebook")];

    public void Declare(ContentList list)
    {
        list.Screen<UISettingAccountRegistMigration>(UISettingAccountRegistMigration.AssetPath, MakeLinks);
        list.Screen<UIAccountRegister>(UIAccountRegister.AssetPath, MakeRegister);
        list.Screen<UIAccountRegisterMigrationNumber>(UIAccountRegisterMigrationNumber.AssetPath, MakeSecret);
        list.Screen<UIAccountLogin>(UIAccountLogin.AssetPath, MakeChoice);
        list.Screen<UIAccountLoginMigrationNumber>(UIAccountLoginMigrationNumber.AssetPath, MakeLogin);
    }

    static void MakeLinks(SceneObject top, UISettingAccountRegistMigration screen)
    {
        var panel = SettingScreens.Frame(top, screen, new(Style.MediumFrame.X, 1140));
        panel.Text("Wish", Place.Top(104, 110, 56), "べつの コンピューターでも この島で あそべるように、\nれんけいして おけます。", Style.Small.Centered());
        screen.snsButtons = [.. Services.Select((service, i) =>
        {
            var button = panel.Button(service.Name, Place.At(0.5f, 1, 0, -250 - i * 146, 640, 120), Style.Calm, service.Name);
            return new UISettingAccountRegistMigration.SnsButton { Type = service.Type, Button = button, OnCheckObject = button.Owner.Picture("Linked", Place.At(1, 0.5f, 24, 10, 88, 88), Skins.Get("check-on")).Owner };
        })];
        var number = panel.Button("Number", Place.At(0.5f, 0, 0, 64, 640, 124), Style.Go, "番号で ひきつぐ").Owner.Add<OpenUIButton>();
        (number.button, number.action) = (number.Get<Button>()!, nameof(UIOpen.OpenAccountRegister));
    }

    static void MakeRegister(SceneObject top, UIAccountRegister screen)
    {
        (screen.window, screen.transition) = top.Dialog(new Vector2(Style.SmallFrame.X, 1200), "");
        var panel = screen.window.Owner;
        screen.gameServiceParent = panel.Box("Service", Place.Fill());
        screen.gameServiceParent.SetActive(false);
        screen.migrationNumberParent = panel.Box("Migration", Place.Fill(56, 56, 56, 96));
        var page = screen.migrationNumberParent;
        page.Picture("Island", Place.At(0.5f, 1, 0, 0, 190, 190), Icons.Get("island"));
        page.Text("How", Place.Top(200, 150), "番号と パスワードを\nあたらしい コンピューターの タイトルで 入れると、\nこの島が そっくり ひっこします。", Style.Small.Centered());
        var note = page.Box("Note", Place.Top(364, 160));
        screen.migrationNumberText = note.Text("Number", Place.Fill(20, 72, 20, 16), "", Style.Body.Centered() with { Size = 38 });
        screen.expireAtText = note.Text("Until", Place.Fill(20, 16, 20, 92), "", Style.Small.Centered(), Style.Faint);
        screen.fileText = page.Text("File", Place.Top(544, 190), "", Style.Small.Centered());
        screen.folderButton = page.Button("Folder", Place.At(0.5f, 0, 0, 148, 460, 124), Style.No, "フォルダーを ひらく").Calls(screen.OnClickFolder);
        screen.createMigrationNumberButton = page.Button("Create", Place.At(0.5f, 0, 0, 0, 460, 124), Style.Go, TextIdAccountRegister.AccountMigrationNumberCreate.Word()).Calls(screen.OnClickCreateMigrationNumber);
        screen.copyMigrationNumberButton = page.Button("Copy", Place.At(0.5f, 0, 0, 0, 460, 124), Style.Calm, TextIdAccountRegister.AccountMigrationNumberCopy.Word()).Calls(screen.OnClickCopyMigrationNumber);
    }

    static void MakeSecret(SceneObject top, UIAccountRegisterMigrationNumber screen)
    {
        (screen.window, screen.transition) = top.Dialog(new Vector2(Style.SmallFrame.X, 780), "");
        var panel = screen.window.Owner;
        screen.password = Field(panel, "Password", 104, "パスワード（8もじ いじょう）", isSecret: true);
        screen.confirmPassword = Field(panel, "Again", 320, TextIdAccountRegister.AccountMigrationPasswordConfirm.Word(), isSecret: true);
        panel.Button("Ok", Place.At(0.5f, 0, 0, 56, 420, 124), Style.Go, "きめる").Calls(screen.window.OnClickOk);
    }

    static void MakeChoice(SceneObject top, UIAccountLogin screen)
    {
        (screen.window, screen.transition) = top.GrowingDialog(Style.SmallFrame.X, "");
        var panel = screen.window.Owner;
        panel.Line("Picture", 190).Picture("Island", Place.Center(0, 0, 190, 190), Icons.Get("island"));
        panel.Paragraph("How", "べつの コンピューターの 島を\nここに よびよせます。", Style.Small.Centered());
        panel.Line("Way", 124).Button("Number", Place.Center(0, 0, 560, 124), Style.Go, "番号で ひきつぐ").Calls(screen.OnClickLoginByMigrationNumber);
        screen.iOSParent = Service("iOS", "ゲームサービス");
        screen.AndroidParent = Service("Android", "ゲームサービス");

        SceneObject Service(string device, string name)
        {
            var section = panel.Line(device, 124);
            var button = section.Button("Service", Place.Center(0, 0, 560, 124), Style.Calm, name).Calls(screen.OnClickLoginByGameService);
            button.Interactable = false;
            return section;
        }
    }

    static void MakeLogin(SceneObject top, UIAccountLoginMigrationNumber screen)
    {
        (screen.window, screen.transition) = top.Dialog(new Vector2(Style.SmallFrame.X, 1120), "");
        var panel = screen.window.Owner;
        screen.windowOutButton = top.Outside(screen.OnClickOutside);
        screen.fileText = panel.Text("File", Place.Top(540, 150, 48), "", Style.Small.Centered());
        panel.Button("Folder", Place.At(0.5f, 0, 0, 204, 460, 124), Style.No, "フォルダーを ひらく").Calls(screen.OnClickFolder);
        screen.migrationNumber = Field(panel, "Number", 104, "ひきつぎ番号", isSecret: false);
        screen.password = Field(panel, "Password", 320, TextIdAccountRegister.AccountMigrationPassword.Word(), isSecret: true);
        panel.Button("Ok", Place.At(0.5f, 0, 0, 56, 420, 124), Style.Go, TextIdTitle.AccountLoginMigrationButton.Word()).Calls(screen.window.OnClickOk);
    }

    static InputField Field(SceneObject panel, string name, float from, string label, bool isSecret)
    {
        panel.Text(name + "Label", Place.Top(from, 60, 64), label, Style.Body);
        var field = panel.Input(name, Place.Top(from + 66, 124, 56), "");
        field.IsSecret = isSecret;
        return field;
    }
}
