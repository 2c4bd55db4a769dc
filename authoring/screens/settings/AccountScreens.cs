/*
 * Builds the screens for linking an island to an outside account or moving it by number and
 * password. Declare gives the content list a build method for each screen class. Such a method
 * receives the empty top object and the screen component, makes the window first, hangs widgets in
 * it, and stores in the screen's fields the ones it has to reach later. Clicks go to methods of
 * the screen or of its window, so no account logic lives here. The two screens that ask for a
 * password share Field, which keeps their rows alike.
 */
using Engine.UI;
using Mewkin2.Net;
using Multilingual;

namespace Authoring.Screens;

/// <summary>How the player's island gets to another device.</summary>
sealed class AccountScreens : IContent
{
    /// <summary>
    /// The order here is the order on the screen, from the top down, since MakeLinks places a
    /// button by its index. Name serves both as the object's name and as the words on the button,
    /// while Type is what the screen gets to tell the services apart.
    /// </summary>
    static readonly (LinkSnsId Type, string Name)[] Services =
    [
        (LinkSnsId.Line, "LINE"),
        (LinkSnsId.Siwaimplicit, "Apple"),
        (LinkSnsId.Google, "Google"),
        (LinkSnsId.Facebook, "Facebook"),
    ];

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
        // Frame has already stored the window and its transition in the screen when it returns, so
        // only the contents are left to make.
        var panel = SettingScreens.Frame(top, screen, new(Style.MediumFrame.X, 1140));
        panel.Text("Wish", Place.Top(104, 110, 56), "べつの コンピューターでも この島で あそべるように、\nれんけいして おけます。", Style.Small.Centered());
        // Buttons hang from the top edge 146 apart and are 120 high, which leaves gaps of 26: the
        // offsets run -250, -396, -542, -688. A further service takes another 146 of the 1140 high
        // window, so check it against the number button at the bottom. No click is bound here; the
        // screen gets the button together with its Type.
        screen.snsButtons = [.. Services.Select((service, i) =>
        {
            var button = panel.Button(service.Name, Place.At(0.5f, 1, 0, -250 - i * 146, 640, 120), Style.Calm, service.Name);
            return new UISettingAccountRegistMigration.SnsButton
            {
                Type = service.Type,
                Button = button,
                OnCheckObject = button.Owner.Picture("Linked", Place.At(1, 0.5f, 24, 10, 88, 88), Skins.Get("check-on")).Owner,
            };
        })];
        // The variable holds the OpenUIButton, not the button itself. That component needs the
        // Button on the same object, and the name of the UIOpen method to run. The name is kept as
        // text, and nameof makes the compiler notice when the method is renamed.
        var number = panel.Button("Number", Place.At(0.5f, 0, 0, 64, 640, 124), Style.Go, "ばんごうで ひきつぐ").Owner.Add<OpenUIButton>();
        (number.button, number.action) = (number.Get<Button>()!, nameof(UIOpen.OpenAccountRegister));
    }

    static void MakeRegister(SceneObject top, UIAccountRegister screen)
    {
        (screen.window, screen.transition) = top.GrowingDialog(Style.SmallFrame.X, "");
        var panel = screen.window.Owner;
        // The box stays empty and hidden, but the screen's field still points at a real object,
        // beside the migration page that fills the same window.
        screen.gameServiceParent = panel.Box("Service", Place.Fill());
        screen.gameServiceParent.SetActive(false);
        // The local function Way below adds its buttons to this page, so page has to be set before
        // the first call of Way.
        var page = screen.migrationNumberParent = panel.Box("Migration", Place.Fill());

        // With a number it is as tall as a wide window.
        page.Column(Vector4.Zero, 20);
        page.Line("Picture", 130).Picture("Island", Place.Center(0, 0, 150, 150), Icons.Get("island"));
        page.Paragraph("How", "ばんごうと パスワードを\nあたらしい コンピューターの タイトルで 入れると、\nこの島が そっくり ひっこします。", Style.Small.Centered());
        page.Paragraph("Taken", "むこうに もう 島が あるときは、\nさきに タイトルの「島を けす」を おしてください。", Style.Small.Centered(), Style.Faint);
        // Number, date and file start as empty texts because they are known only while the game
        // runs; the screen gets the labels to write into.
        screen.migrationNumberText = page.Paragraph("Number", "", Style.Body.Centered() with { Size = 38 });
        screen.expireAtText = page.Paragraph("Until", "", Style.Small.Centered(), Style.Faint);
        screen.fileText = page.Paragraph("File", "", Style.Small.Centered());
        // Calls and Says hand the button back, which is why a whole chain can be stored in the
        // field.
        screen.folderButton = Way("Folder", Style.No, "フォルダーを ひらく").Calls(screen.OnClickFolder);
        screen.createMigrationNumberButton = Way("Create", Style.Go).Says(TextIdAccountRegister.AccountMigrationNumberCreate)
            .Calls(screen.OnClickCreateMigrationNumber);
        screen.copyMigrationNumberButton = Way("Copy", Style.Calm).Says(TextIdAccountRegister.AccountMigrationNumberCopy)
            .Calls(screen.OnClickCopyMigrationNumber);

        // One that isn't needed leaves no gap.
        Button Way(string name, ButtonKind kind, string text = "")
        {
            // The place given here is only a start, as the column arranges the page. The layout
            // element asks for a height of 124, and the -1 stands where a width would be.
            var button = page.Button(name, Place.Fill(), kind, text);
            button.Owner.Add<LayoutElement>().Preferred = new Vector2(-1, 124);
            return button;
        }
    }

    static void MakeSecret(SceneObject top, UIAccountRegisterMigrationNumber screen)
    {
        (screen.window, screen.transition) = top.Dialog(new Vector2(Style.SmallFrame.X, 780), "");
        var panel = screen.window.Owner;
        // Field takes 190 from its start, so the first one ends at 294 and the second begins at
        // 320. The minimum of eight characters is said in the label alone and has to be kept in
        // step with the rule by hand.
        screen.password = Field(panel, "Password", 104, "パスワード（8もじ いじょう）", isSecret: true);
        screen.confirmPassword = Field(panel, "Again", 320, TextIdAccountRegister.AccountMigrationPasswordConfirm.Word(), isSecret: true);
        panel.Button("Ok", Place.At(0.5f, 0, 0, 56, 420, 124), Style.Go, "きめる").Calls(screen.window.OnClickOk);
    }

    static void MakeChoice(SceneObject top, UIAccountLogin screen)
    {
        (screen.window, screen.transition) = top.GrowingDialog(Style.SmallFrame.X, "");
        var panel = screen.window.Owner;
        // Rows go straight into the growing window, while MakeRegister lays out a page of its own
        // inside it. The order of these calls is the order of the rows.
        panel.Line("Picture", 190).Picture("Island", Place.Center(0, 0, 190, 190), Icons.Get("island"));
        panel.Paragraph("How", "べつの コンピューターの 島を\nここに よびよせます。", Style.Small.Centered());
        panel.Line("Way", 124).Button("Number", Place.Center(0, 0, 560, 124), Style.Go, "ばんごうで ひきつぐ")
            .Calls(screen.OnClickLoginByMigrationNumber);
        // Both rows have the same words and the same handler. They are separate so that the screen
        // can treat the row of one kind of device without touching the other.
        screen.iOSParent = Service("iOS", "ゲームサービス");
        screen.AndroidParent = Service("Android", "ゲームサービス");

        SceneObject Service(string device, string name)
        {
            var section = panel.Line(device, 124);
            var button = section.Button("Service", Place.Center(0, 0, 560, 124), Style.Calm, name).Calls(screen.OnClickLoginByGameService);
            button.Interactable = false;
            // The whole row is returned, not the button, so hiding it takes its height of 124 away
            // as well.
            return section;
        }
    }

    static void MakeLogin(SceneObject top, UIAccountLoginMigrationNumber screen)
    {
        (screen.window, screen.transition) = top.Dialog(new Vector2(Style.SmallFrame.X, 1120), "");
        var panel = screen.window.Owner;
        screen.windowOutButton = top.Outside(screen.OnClickOutside);
        // The text stands between the password, which ends at 510, and the folder button, whose
        // upper edge is 328 above the bottom, or 792 from the top of the 1120 high window.
        screen.fileText = panel.Text("File", Place.Top(540, 150, 48), "", Style.Small.Centered());
        panel.Button("Folder", Place.At(0.5f, 0, 0, 204, 460, 124), Style.No, "フォルダーを ひらく").Calls(screen.OnClickFolder);
        screen.migrationNumber = Field(panel, "Number", 104, "ひきつぎ ばんごう", isSecret: false);
        screen.password = Field(panel, "Password", 320, TextIdAccountRegister.AccountMigrationPassword.Word(), isSecret: true);
        panel.Button("Ok", Place.At(0.5f, 0, 0, 56, 420, 124), Style.Go, TextIdTitle.AccountLoginMigrationButton.Word())
            .Calls(screen.window.OnClickOk);
    }

    /// <summary>
    /// Makes a label with its input below: 60 for the label, a gap of 6, then 124 for the input, so
    /// 190 in all from the given start. The input keeps the plain name and the label gets "Label"
    /// added, as in "Password" and "PasswordLabel".
    /// </summary>
    static InputField Field(SceneObject panel, string name, float from, string label, bool isSecret)
    {
        panel.Text(name + "Label", Place.Top(from, 60, 64), label, Style.Body);
        var field = panel.Input(name, Place.Top(from + 66, 124, 56), "");
        field.IsSecret = isSecret;
        return field;
    }
}
