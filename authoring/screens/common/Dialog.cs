/*
 * Builds the templates of the common dialogs: a framed window with title, body and buttons, the
 * same with a picture, and two contents to put into a dialog. Declare registers a builder under
 * each asset path. Make fills the fields of UIDialog and returns its panel; MakeWithImage calls it
 * first and then extends that panel, so a change in Make reaches both dialogs.
 */
using Engine.Text;
using Engine.UI;
using Multilingual;

namespace Authoring.Screens;

sealed class Dialog : IContent
{
    public void Declare(ContentList list)
    {
        // Make returns the panel, so a lambda drops its result; the void builders below can be
        // passed as they are.
        list.Screen<UIDialog>(UIDialog.AssetPath, (top, dialog) => Make(top, dialog));
        list.Screen<UIDialogImage>(UIDialogImage.ImageDialogAssetPath, MakeWithImage);
        list.BuiltIn(DialogContentIcon.AssetPath, () => Template.From(MakeIconContent()));
        list.Screen<DialogContentInputName>(DialogContentInputName.AssetPath, MakeNameContent, Place.Center(0, 0, 760, 132));
    }

    /// <returns>The column of what the dialog shows.</returns>
    static SceneObject Make(SceneObject top, UIDialog dialog)
    {
        // Made before the window, so it lies behind it and covers the rest of the screen.
        top.Box("Behind", Place.Fill()).Add<TouchArea>();

        dialog.window = top.GrowingFrame(Style.SmallFrame.X, "", canClose: false);
        var panel = dialog.window.Owner;
        dialog.m_Transition = panel.PopTransition();

        dialog.m_Title = dialog.window.headerText!;
        dialog.m_Body = panel.Paragraph("Body", "");
        // Holds the body at 200 or higher, even for an empty or one-line message.
        dialog.m_Body.Owner.Add<LayoutElement>().Min = new Vector2(-1, 200);
        dialog.m_BodyRectRoot = panel.Box("Content", Place.Fill()).Add<LayoutElement>();

        var buttons = panel.Box("Buttons", Place.Fill()).Add<HorizontalLayout>();
        (buttons.Spacing, buttons.Align) = (40, new Vector2(0.5f));
        buttons.Owner.Add<LayoutElement>().Preferred = new Vector2(-1, 124);
        Button Add(string name, ButtonKind kind, string text) => buttons.Owner.Button(name, Place.Center(0, 0, 340, 116), kind, text);
        dialog.m_NOButton = Add("No", Style.No, TextIdStoreUI.NO.Word()).Marked(MarkerName.Dialog_Button_No);
        dialog.m_OKButton = Add("Ok", Style.Go, TextIdStoreUI.OK.Word()).Marked(MarkerName.Dialog_Button_Ok);
        dialog.m_YESButton = Add("Yes", Style.Go, TextIdStoreUI.YES.Word()).Marked(MarkerName.Dialog_Button_Yes);
        dialog.m_NegativeButton = Add("Negative", Style.Calm, TextIdStoreUI.YES.Word()).Marked(MarkerName.Dialog_Button_Negative);
        (dialog.m_NOButtonText, dialog.m_YESButtonText, dialog.m_NegativeButtonText)
            = (TextOf(dialog.m_NOButton), TextOf(dialog.m_YESButton), TextOf(dialog.m_NegativeButton));
        return panel;
    }

    static void MakeWithImage(SceneObject top, UIDialogImage dialog)
    {
        var place = Make(top, dialog).Box("Picture", Place.Fill());
        // Taking the body's index pushes the body down by one: Body, Content, Buttons, Picture
        // becomes Picture, Body, Content, Buttons.
        place.Transform.SiblingIndex = dialog.m_Body.Transform.SiblingIndex;
        dialog.imageRoot = place.Add<LayoutElement>();
        dialog.mainImage = place.Picture("Image", Place.Center(0, 0, 0, 0), null);
    }

    static void MakeNameContent(SceneObject top, DialogContentInputName content)
    {
        content.inputField = top.Input("Name", Place.Top(0, 132), "なまえを 入れてね", UIUserNameEdit.UserNameMaxLength);
    }

    /// <summary>
    /// Finds the label by the name "Text"; if a button has no such child, the build fails here.
    /// </summary>
    static Label TextOf(Button button) => button.Owner.FindByName("Text")!.Get<Label>()!;

    static SceneObject MakeIconContent()
    {
        var top = Kit.New("DialogContentIcon", Place.Center(0, 0, 760, 420));
        var content = top.Add<DialogContentIcon>();
        // The icon, 180 wide, starts 20 below the top and so sits centred in this well of 220.
        // Title and body follow at 236 and 304, and the body ends at 304 + 116 = 420, the full
        // height.
        top.Surface("Well", Place.At(0.5f, 1, 0, 0, 220, 220), "well");
        content.icon = top.Picture("Icon", Place.At(0.5f, 1, 0, -20, 180, 180), null);
        content.icon.KeepAspect = true;
        content.textTitle = top.Text(
            "Title", Place.Top(236, 64), "", Style.Body.Centered() with { Size = 44, Weight = FontWeight.ExtraBold });
        content.textBody = top.Text("Body", Place.Top(304, 116), "", Style.Body.Centered(), Style.Faint);
        return top;
    }
}
