/*
 * Builds the settings menu and the screens reached from it: news pages, data, deleting the
 * account, inquiries and links elsewhere. Declare registers a build method per screen, and these
 * begin with Frame, which makes the window, stores it with its transition in the screen and
 * returns the object to build in. Frame is public because the account and option screens use it
 * too. The menu and the links are made from tables, whose order is the order on the screen. Many
 * buttons are made without words, and their labels are handed to the screen to be filled.
 */
using Engine.Text;
using Engine.UI;
using Multilingual;
using static Mewkin2.UISettingTop;

namespace Authoring.Screens;

/// <summary>Everything behind the gear, but for the options themselves.</summary>
sealed class SettingScreens : IContent
{
    /// <summary>
    /// The page template is registered and fetched under this one path.
    /// </summary>
    const string PagePath = "UI/Setting/SettingInformationCell";

    /// <summary>
    /// Fills the menu from left to right, three in a row. The name of the Type also makes the
    /// text's name, so a new entry needs a member such as Top_Button_Game in TextIdSetting; without
    /// it, building the menu throws in Enum.Parse.
    /// </summary>
    static readonly (MenuType Type, string Icon)[] Entries =
    [
        (MenuType.Game, "music"),
        (MenuType.System, "news"),
        (MenuType.Account, "island"),
        (MenuType.Help, "book"),
        (MenuType.Information, "cat"),
        (MenuType.Inquiry, "mail"),
        (MenuType.Data, "bag"),
        (MenuType.ReturnToTitle, "cat-asleep"),
        (MenuType.SNS, "heart"),
    ];

    /// <summary>
    /// Shown from the top down in this order; the Text is written on the button as it stands.
    /// </summary>
    static readonly (UISettingSNSDialog.SNSTYpe Type, string Text)[] Places =
        [
            (UISettingSNSDialog.SNSTYpe.X, "X"),
            (UISettingSNSDialog.SNSTYpe.Instagram, "Instagram"),
            (UISettingSNSDialog.SNSTYpe.Youtube, "YouTube"),
            (UISettingSNSDialog.SNSTYpe.Line, "LINE"),
        ];

    public void Declare(ContentList list)
    {
        // AssetPath without a class in front is the one of UISettingTop, by way of the using
        // static above.
        list.Screen<UISettingTop>(AssetPath, MakeTop);
        list.Screen<UISettingInformation>(UISettingInformation.AssetPath, MakeInformation);
        list.BuiltIn(PagePath, static () => Template.From(MakePage()));
        list.Screen<UISettingData>(UISettingData.AssetPath, MakeData);
        list.Screen<UISettingDataDeleteAccount>(UISettingDataDeleteAccount.AssetPath, MakeFarewell);
        list.Screen<UISettingInquiryDialog>(UISettingInquiryDialog.AssetPath, MakeInquiry);
        list.Screen<UISettingInquiry_RequestFormDialog>(UISettingInquiry_RequestFormDialog.AssetPath, MakeLetter);
        list.Screen<UISettingSNSDialog>(UISettingSNSDialog.AssetPath, MakeElsewhere);
    }

    /// <summary>The frame of a screen of the settings; whoever opens it dims what is behind.</summary>
    public static SceneObject Frame<TParam>(SceneObject top, UISettingScreen<TParam> screen, Vector2 size) where TParam : class
    {
        (screen.window, screen.transition) = top.Dialog(size, "");
        // Callers may use screen.window at once, as MakeLetter does for its send button.
        return screen.window.Owner;
    }

    static void MakeTop(SceneObject top, UISettingTop screen)
    {
        // This screen dims the background itself, and does so before making the panel, so that the
        // dimming lies behind it.
        top.Picture("Dim", Place.Fill(-4, -4, -4, -4), null, Style.Dim);
        // Rounds up to whole rows: 9 entries give 11 / 3 = 3, and 10 would give 4. The window's
        // height follows from it, here 158 + 3 * 284 = 1010.
        var rows = (Entries.Length + 2) / 3;
        var panel = Frame(top, screen, new(Style.MediumFrame.X, 158 + rows * 284));
        screen.buttonDatas = [.. Entries.Select((entry, i) =>
        {
            // The remainder picks the column, at -290, 0 or 290 from the middle, and the quotient
            // picks the row. Entry 5, for example, gives 5 % 3 - 1 = 1 and 5 / 3 = 1, so it stands
            // at 290, -394. With buttons of 274 by 260 the gaps are 16 across and 24 down.
            var button = panel.MenuButton(
                $"{entry.Type}", Place.At(0.5f, 1, (i % 3 - 1) * 290, -110 - i / 3 * 284, 274, 260), Icons.Get(entry.Icon),
                WordNamed($"Top_Button_{entry.Type}"));
            // MenuButton names its children "Text" and "Icon", and this code relies on those
            // names: a missing child would end in a null reference here.
            var text = button.Owner.FindByName("Text")!.Get<Label>()!;
            text.Style = text.Style with { Size = 26 };
            var icon = button.Owner.FindByName("Icon")!;
            (icon.RectTransform.SizeDelta, icon.RectTransform.AnchoredPosition) = (new Vector2(150), new Vector2(0, -32));
            // Only the information entry gets a badge. For the others it is null, so code that
            // reads Badge has to check for that.
            return new ButtonData
            {
                MenuType = entry.Type, Root = button.Owner, Button = button, Text = text, Icon = icon.Get<Image>()!,
                Badge = entry.Type == MenuType.Information ? button.Owner.NewMark() : null,
            };
        })];
    }

    /// <summary>The game looks the same texts up by these names: what has none is found here.</summary>
    static string WordNamed(string name) => Enum.Parse<TextIdSetting>(name).Word();

    static void MakeInformation(SceneObject top, UISettingInformation screen)
    {
        var panel = Frame(top, screen, new(Style.MediumFrame.X, 1270));
        screen.scrollView = panel.List("Pages", Place.Fill(36, 48, 36, 96));
        screen.listItem = ContentBuild.Get<Template>(PagePath);
    }

    static SceneObject MakePage()
    {
        // The page is one large button. Its height of 132 is what the list stacks.
        var top = Kit.New("Page", Place.Center(0, 0, 800, 132));
        var cell = top.Add<UISettingInformationCell>();
        var card = top.Surface("Card", Place.Fill(-8, -8, -8, -8), "card");
        cell.buttonText = top.Text("Text", Place.Fill(44, 12, 110, 12), "", Style.Body);
        top.Picture("Open", Place.At(1, 0.5f, -36, 0, 52, 52), Icons.Get("next"), Style.Faint);
        var button = top.Add<Button>();
        // The button sits on the page, while the visible surface is a child of it, so the surface
        // has to be named as the target for the button's look to change with a press.
        button.Target = card;
        button.Calls(cell.OnClick).Heard();
        cell.badge = top.NewMark();
        return top;
    }

    static void MakeData(SceneObject top, UISettingData screen)
    {
        var panel = Frame(top, screen, new(Style.SmallFrame.X, 620));
        screen.windowOutButton = top.Outside(screen.OnClickOutside);
        panel.Picture("Cat", Place.At(0.5f, 1, 0, -84, 150, 150), Icons.Get("bag"));
        // The button is kept only to find its label further down; the screen's fields take the
        // label of this button but both button and label of the one for deleting.
        var clean = panel.Button("Clean", Place.At(0.5f, 0, 0, 214, 640, 124), Style.Calm, "").Calls(screen.OnClickCacheClean);
        screen.accountDeleteButton = panel.Button("Delete", Place.At(0.5f, 0, 0, 64, 640, 124), Style.No, "")
            .Calls(screen.OnClickDeleteAccount);
        (screen.textCacheClean, screen.textDeleteAccount) =
            (clean.Owner.FindByName("Text")!.Get<Label>()!, screen.accountDeleteButton.Owner.FindByName("Text")!.Get<Label>()!);
    }

    static void MakeFarewell(SceneObject top, UISettingDataDeleteAccount screen)
    {
        var panel = Frame(top, screen, new(Style.MediumFrame.X, 1080));
        panel.Picture("Cat", Place.At(0.5f, 1, 0, -84, 170, 170), Icons.Get("cat-sad"));
        screen.labelMain = panel.Text("Main", Place.Top(270, 110, 64), "", Style.Body.Centered());
        // The index ties four things together: the slot in this array, the text
        // Data_DeleteAccount_Label_0 to _2, the card's place, and the number passed to OnClick.
        // Another card needs another text of that pattern, and room: the third ends at 814, and
        // the delete button begins at 900 in a window of 1080.
        screen.textDatas = new UISettingDataDeleteAccount.TextData[3];
        for (var i = 0; i < screen.textDatas.Length; i++)
        {
            var card = panel.Card($"Agree{i}", Place.Top(410 + i * 140, 124, 56));
            // The empty and the ticked box lie in the same spot, and both are active here; the
            // screen gets both to switch between them.
            var off = card.Owner.Picture("Off", Place.At(0, 0.5f, 36, 0, 84, 84), Skins.Get("check-off")).Owner;
            var on = card.Owner.Picture("On", Place.At(0, 0.5f, 36, 0, 84, 84), Skins.Get("check-on")).Owner;
            screen.textDatas[i] = new()
            {
                Label = card.Owner.Text("Text", Place.Fill(144, 8, 36, 8), WordNamed($"Data_DeleteAccount_Label_{i}"), Style.Body),
                OffButton = off,
                OnButton = on,
            };
            var button = card.Owner.Add<Button>().Heard();
            button.Target = card;
            // The index is passed as a value, so each card keeps its own number. A lambda reading
            // i would see 3 for all of them once the loop is over.
            button.Click.Bind(screen.OnClick, i);
        }
        screen.deleteButton = panel.Button("Delete", Place.At(0.5f, 0, 0, 56, 420, 124), Style.No, "").Calls(screen.OnApply);
        screen.deleteButtonText = screen.deleteButton.Owner.FindByName("Text")!.Get<Label>()!;
    }

    static void MakeInquiry(SceneObject top, UISettingInquiryDialog screen)
    {
        var panel = Frame(top, screen, new(Style.SmallFrame.X, 790));
        panel.Picture("Letter", Place.At(0.5f, 1, 0, -84, 160, 160), Icons.Get("mail"));
        // Only the label is stored, since the click is already bound and the words are all that is
        // left to set. The three buttons stand 150 apart, at 64, 214 and 364 from the bottom.
        screen.inquiryButtonText = panel.Button(
            "Question", Place.At(0.5f, 0, 0, 364, 640, 124), Style.Calm,
            "").Calls(screen.OnClickInquiryButton).Owner.FindByName("Text")!.Get<Label>()!;
        screen.requestButtonText = panel.Button(
            "Wish", Place.At(0.5f, 0, 0, 214, 640, 124), Style.Go,
            "").Calls(screen.OnClickRequestButton).Owner.FindByName("Text")!.Get<Label>()!;
        // Opens another screen by the name of a UIOpen method, so the inquiry screen needs no
        // handler for it.
        var who = panel.Button("Who", Place.At(0.5f, 0, 0, 64, 640, 124), Style.No, "ユーザーID").Owner.Add<OpenUIButton>();
        (who.button, who.action) = (who.Get<Button>()!, nameof(UIOpen.OpenAccountUserID));
    }

    static void MakeLetter(SceneObject top, UISettingInquiry_RequestFormDialog screen)
    {
        var panel = Frame(top, screen, new(Style.MediumFrame.X, 1120));
        screen.infoLabel = panel.Text("Info", Place.Top(100, 120, 56), "", Style.Body.Centered() with { Size = 34 });
        screen.inputField = panel.Input("Letter", Place.Fill(56, 210, 56, 244), "");
        screen.inputField.Multiline = true;
        // A letter has many lines, so the text starts at the top of the field. The placeholder
        // gets the same setting below, otherwise the words would jump when typing begins.
        screen.inputField.Label!.Style = screen.inputField.Label.Style with { Place = TextPlace.Top };
        // The cast throws if the input's placeholder is ever something other than a Label.
        screen.placeholderLabel = (Label)screen.inputField.Placeholder!;
        screen.placeholderLabel.Style = screen.placeholderLabel.Style with { Place = TextPlace.Top };
        // Gives the hint and the typed text the same insets. For the typed text the label's parent
        // is moved instead of the label, so the label keeps its place within that parent.
        foreach (var part in (SceneObject[])[screen.placeholderLabel.Owner, screen.inputField.Label.Transform.Parent!.Owner])
            Place.Fill(36, 32, 36, 32).Apply(part.RectTransform);
        screen.sendButton = panel.Button("Send", Place.At(0.5f, 0, 0, 56, 420, 124), Style.Go, "").Calls(screen.window.OnClickOk);
        screen.window.buttonText = screen.sendButton.Owner.FindByName("Text")!.Get<Label>();
    }

    static void MakeElsewhere(SceneObject top, UISettingSNSDialog screen)
    {
        var panel = Frame(top, screen, new(Style.SmallFrame.X, 880));
        screen.messageText = panel.Text("Message", Place.Top(104, 90, 56), "", Style.Body.Centered());
        // Buttons of 120 stand 148 apart, from -230 down to -674. No click is bound here; the
        // screen gets each button with its Type.
        screen.snsSettings = [.. Places.Select((place, i) => new UISettingSNSDialog.SNSSetting
        {
            Type = place.Type,
            Button = panel.Button($"{place.Type}", Place.At(0.5f, 1, 0, -230 - i * 148, 560, 120), Style.Calm, place.Text),
        })];
    }
}
