/*
 * Builds the options list, the cell it is filled with, and the window that asks for a password.
 * The list screen holds no options itself: it gets a scroll view and a template, fetched by the
 * path under which Declare registers it. One cell carries a hidden card for every kind of option
 * it knows, made through Content, and the cards are put together from the row helpers Line and
 * Volume. Labels are left empty here for the running screen to fill.
 */
using Engine.Text;
using Engine.UI;

namespace Authoring.Screens;

/// <summary>The options: sound, picture, notices, and what grown-ups set.</summary>
sealed class OptionScreens : IContent
{
    /// <summary>
    /// Used both to register the template and to fetch it in MakeList, so the two can't drift
    /// apart.
    /// </summary>
    const string CellPath = "UI/Setting/SettingDetailCell";
    /// <summary>
    /// Shared by the cell and its cards, which therefore line up exactly.
    /// </summary>
    const float Width = 832;

    public void Declare(ContentList list)
    {
        list.Screen<UISettingDetail>(UISettingDetail.AssetPath, MakeList);
        list.BuiltIn(CellPath, static () => Template.From(MakeCell()));
        list.Screen<UISettingDetailPassword>(UISettingDetailPassword.AssetPath, MakePassword);
    }

    static void MakeList(SceneObject top, UISettingDetail screen)
    {
        var panel = SettingScreens.Frame(top, screen, new(Style.MediumFrame.X, 1240));
        screen.scrollView = panel.List("Options", Place.Fill(24, 40, 24, 84));
        // Comes after the list is made and stored, because the window is fitted to that very list.
        screen.window.FitsList(screen.scrollView);
        screen.listItem = ContentBuild.Get<Template>(CellPath);
    }

    static SceneObject MakeCell()
    {
        // The height of 180 is only nominal: the cards range from 196 to 420. Whoever shows a card
        // has to take its height from the card's root and not from this object.
        var top = Kit.New("Option", Place.Center(0, 0, Width, 180));
        var cell = top.Add<UISettingDetailCell>();
        // Rows of 130 start at 26 and 176, so they end at 156 and 306 and leave 24 below in a card
        // of 330. When a row is added, the height has to grow with it.
        cell.soundCell = Content<UISettingDetailCellSound>(top, 330, static (card, content) =>
        {
            (content.soundBGMLabel, content.soundBGMVolume) = Volume(card, "Music", 26, "music");
            (content.soundSELabel, content.soundSEVolume) = Volume(card, "Sounds", 176, "news");
        });
        cell.qualityCell = Content<UISettingDetailCellQuality>(top, 250, static (card, content) =>
        {
            content.qualityLabel = card.Text("Name", Place.Top(24, 60, 40), "", Style.Body);
            // The number of empty strings is the number of tabs, so five levels. Another level
            // needs another string here.
            content.qualityTabRoot = card.Tabs("Levels", Place.Bottom(28, 116, 20), "", "", "", "", "");
            // A tab can hold several texts, so SelectMany goes through them all. The style is
            // replaced by a changed copy, which keeps a style shared with other labels as it was.
            foreach (var text in content.qualityTabRoot.tabs.SelectMany(static tab => tab.texts))
                text.Style = text.Style with { Size = 30, LineHeight = 1.1f, Wrap = true };
        });
        // Two rows of 112, at 20 and 144, end at 256 and leave 24 below.
        cell.notificationCell = Content<UISettingDetailCellNotification>(top, 280, static (card, content) =>
        {
            (content.notificationLabelAdmin, content.notificationAdminSwitch) = Line(card, "News", 20);
            (content.notificationLabelProduct, content.notificationProductSwitch) = Line(card, "Products", 144);
        });
        cell.normalSwitchCell = Content<UISettingDetailCellNormalSwitch>(top, 196, static (card, content) =>
        {
            (content.label, content.toggleSwitch) = Line(card, "Switch", 20);
            content.labelDescription = card.Text("Why", Place.Bottom(20, 56, 40), "", Style.Small, Style.Faint);
        });
        // Two switches with a heading above and an explanation under the first. The offsets are
        // counted by hand from the top: the last row runs from 276 to 388 in a card of 420.
        cell.editModeCell = Content<UISettingDetailCellEditMode>(top, 420, static (card, content) =>
        {
            content.notificationTitle = card.Text("Title", Place.Top(20, 60, 40), "", Style.Body with { Weight = FontWeight.ExtraBold });
            (content.notificationLabelOverWrite, content.notificationOverWriteSwitch) = Line(card, "Cover", 92);
            content.notificationDirectionOverWrite = card.Text("Why", Place.Top(200, 56, 40), "", Style.Small, Style.Faint);
            (content.notificationLabelSHowShelf, content.notificationShowShelfSwitch) = Line(card, "Shelf", 276);
        });
        return top;
    }

    /// <summary>A card that an option makes its own copy of.</summary>
    static T Content<T>(SceneObject top, float height, Action<SceneObject, T> fill) where T : UISettingDetailCellBase, new()
    {
        // The object is named after the component type, so the cards can be told apart in the
        // tree.
        var root = top.Box(typeof(T).Name, Place.Center(0, 0, Width, height));
        // Negative insets let the surface reach 8 past the box on all sides, while the box keeps
        // the size used for layout.
        root.Surface("Card", Place.Fill(-8, -8, -8, -8), "card");
        var content = root.Add<T>();
        // The root is set before fill runs, so the callback already gets a content that knows its
        // own rectangle.
        content.root = root.RectTransform;
        fill(root, content);
        // A new card is hidden, otherwise all kinds would lie on top of each other in one cell.
        // Showing the right one is left to the code that uses the cell.
        root.SetActive(false);
        return content;
    }

    /// <summary>
    /// Makes a row with a name on the left and a switch on the right, and returns both for the
    /// caller to store. The touch box of 180 by 112 is larger than the picture of 148 by 88, and
    /// the name stops 200 from the right, 20 short of that box.
    /// </summary>
    static (Label, UISettingToggleSwitch) Line(SceneObject card, string name, float from)
    {
        var line = card.Box(name, Place.Top(from, 112, 40));
        var touch = line.Box("Switch", Place.At(1, 0.5f, 0, 0, 180, 112));
        touch.Add<TouchArea>();
        var toggle = touch.Add<UISettingToggleSwitch>();
        // Both pictures lie in the same spot and both are active here; the switch component holds
        // them so that it can show the one that fits its state.
        toggle.switchOff = touch.Picture("Off", Place.Center(0, 0, 148, 88), Skins.Get("switch-off")).Owner;
        toggle.switchON = touch.Picture("On", Place.Center(0, 0, 148, 88), Skins.Get("switch-on")).Owner;
        touch.Add<ButtonSE>().button = touch.Add<Button>().Calls(toggle.OnClick);
        return (line.Text("Name", Place.Fill(0, 0, 200, 0), "", Style.Body), toggle);
    }

    static (Label, UISettingVolumeControl) Volume(SceneObject card, string name, float from, string icon)
    {
        const float length = 560;
        var line = card.Box(name, Place.Top(from, 130, 40));
        line.Picture("Icon", Place.At(0, 0.5f, 0, 0, 88, 88), Icons.Get(icon));
        var text = line.Text("Name", Place.Fill(116, 78, 0, 0), "", Style.Body);
        // The box is 120 wider than the track, so 60 is free at either end. The knob is 96 wide
        // and reaches 48 past the end of the track, which keeps it inside the touch area even at
        // the lowest and highest volume.
        var way = line.Box("Way", Place.At(0, 0, 66, 0, length + 120, 84));
        way.Add<TouchArea>();
        var control = way.Add<UISettingVolumeControl>();
        control.slider = way.Slider("Track", Place.Center(0, 0, length, 40));
        // The gauge is the slider's own rectangle, so a change of length reaches the control
        // without a second number to adjust.
        control.gaugeBase = control.slider.Owner.RectTransform;
        control.button = way.Picture("Knob", Place.Center(0, 0, 96, 96), Skins.Get("knob")).Owner;
        return (text, control);
    }

    static void MakePassword(SceneObject top, UISettingDetailPassword screen)
    {
        var panel = SettingScreens.Frame(top, screen, new Vector2(Style.SmallFrame.X, 760));
        // The screen gets only this box, so it has to find the rows as its children. The height
        // left is 760 - 210 - 96 = 454, and the two rows of 200 at 0 and 220 end at 420.
        screen.passwordRoot = panel.Box("Rows", Place.Fill(56, 210, 56, 96));
        for (var i = 0; i < 2; i++)
        {
            var row = screen.passwordRoot.Box($"Row{i}", Place.Top(i * 220, 200)).Add<UISettingInputPassword>();
            row.label = row.Owner.Text("Label", Place.Top(0, 60), "", Style.Body);
            // The input takes at most as many characters as the row's own class names, so the
            // limit is kept in one place.
            row.form = row.Owner.Input("Password", Place.Top(68, 124), "", UISettingInputPassword.Length);
            row.form.IsSecret = true;
        }
        panel.Button("Ok", Place.At(0.5f, 0, 0, 56, 420, 124), Style.Go, "OK").Calls(screen.window.OnClickOk);
    }
}
