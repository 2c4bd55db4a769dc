using Multilingual;

namespace Mewkin2;

// Some places belong to the island itself. Whoever tries to move one hears why it stays.
public abstract partial class FacilityControlBase
{
    /// <summary>In passing while several things are being moved, and else in a dialog, without anything around it.</summary>
    /// <param name="category">The texts that must be there for it.</param>
    /// <param name="why">What the player reads.</param>
    protected async Task TellThatItStays(Category category, Func<string> why)
    {
        if (!TextHolder.I.IsLoaded(category))
            await TextHolder.I.LoadAwaitable([category]);
        if (!this.IsAlive())
            return;
        if (FieldManager.I.CurrentEditModeType != MultipleEditModeUtility.EditModeType.None)
        {
            OpenHintWindow(why());
            return;
        }
        var hud = ServiceLocator<IGameHud>.Instance;
        var shown = hud?.VisibleAnchor;
        hud?.ChangeVisible(TransitionAnchor.None);
        try
        {
            await CommonUI.I.OpenDialogAsync(UIDialog.Type.OK, Text(TextIdCommon.CommonDialogTitle), why());
        }
        finally
        {
            hud?.ChangeVisible(shown ?? TransitionAnchor.All);
        }
    }

    protected Task TellThatItStays()
        => TellThatItStays(Category.FacilityAndExpedition, static () => Text(TextIdFacilityAndExpedition.FixFacility_Error_Move));
}
