/*
 * Builds the dialog that says why no work is done, with one picture, two texts and a choice of
 * buttons. Make lays out more than can be seen at once, and the dialog has to pick what to show.
 */
using Engine.UI;
using Multilingual;

namespace Authoring.Screens;

/// <summary>Tells that nobody can work, with a cat that feels for the player.</summary>
static class WorkAlert
{
    public static void Make(SceneObject top, UIAssignAlertDialog dialog)
    {
        (dialog.window, dialog.transition) = top.Dialog(new(Style.SmallFrame.X, 800), "あれれ？");
        var panel = dialog.window.Owner;
        // House and cat stand on the same spot, so one has to be hidden.
        dialog.thumbnailBuilding = panel.ThingIcon<UIThumbnailBase>("House", Place.At(0.5f, 1, 0, -104, 260, 260));
        dialog.mewkinManekin = panel.Mewkin("Mewkin", Place.At(0.5f, 1, 0, -104, 250, 250));
        dialog.cautionText = panel.Text("Caution", Place.Top(380, 100, 56), "", Style.Body.Centered() with { Size = 42 });
        dialog.hintText = panel.Text("Hint", Place.Top(488, 90, 56), "", Style.Body.Centered(), Style.Faint);
        // OK stands alone in the middle and would cover the pair. Cancel goes with either Shop or
        // Sub, which share the right place: 412 from middle to middle less 372 of width leaves 40
        // between them.
        dialog.acceptButton = panel.Button("Ok", Place.At(0.5f, 0, 0, 60, 420, 124), Style.Go, "OK").Calls(dialog.window.OnClickOk);
        dialog.cancelButton = panel.Button(
            "Cancel", Place.At(0.5f, 0, -206, 60, 372, 124), Style.No,
            TextIdFacilityAndExpedition.AssignAlertDialog_CancelFacilityWorking_Button_Yes.Word()).Calls(dialog.window.OnClickCancel);
        dialog.shopButton = Go("Shop").Calls(dialog.OnClickOpenMewkinShop);
        dialog.subButton = Go("Sub").Calls(dialog.OnClickSub);
        (dialog.shopButtonText, dialog.subButtonText) = (TextOf(dialog.shopButton), TextOf(dialog.subButton));

        Button Go(string name) => panel.Button(name, Place.At(0.5f, 0, 206, 60, 372, 124), Style.Go, "");
        static Label TextOf(Button button) => button.Owner.FindByName("Text")!.Get<Label>()!;
    }
}
