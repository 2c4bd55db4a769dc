/*
 * Opens the rearranging screen and passes its changes of mode on to the field, the characters and
 * the BBS. StartMultipleEditMode only opens the screen; the field hears of the mode through Begin,
 * Change and the two switches, until End takes it back. Begin and End also change the camera and
 * the place of the experience display. Characters and BBS are skipped where there are none.
 */
namespace Mewkin2;

/// <summary>Opens the screen on which the player rearranges the island, and tells everybody on the field what it does.</summary>
public static class MultipleEditModeUtility
{
    public enum EditModeType
    {
        /// <summary>
        /// While this type is current, GridObjectEditParam.ShowGrid darkens the cells of objects
        /// that can't be stored.
        /// </summary>
        Storage = 0,
        Remodeling = 1,

        /// <summary>The screen isn't open.</summary>
        None = 999,
    }

    /// <param name="startPos">What the camera looks at first.</param>
    public static void StartMultipleEditMode(Vector3? startPos = null)
    {
        // A second call while the screen is stacked does nothing, so its startPos is dropped too.
        if (!GameUI.I.Stacker.IsStacked<UIMultipleEditModeTop>())
            GameUI.I.Stacker.Open<UIMultipleEditModeTop>(
                UIMultipleEditModeTop.AssetPath, new UIMultipleEditModeTop.Param { StartPos = startPos }).Forget();
    }

    internal static void Begin(Vector3? startPos, Action<IGridObject> onSelectStorageObject)
    {
        FieldManager.I.OnStartMultipleEditMode(onSelectStorageObject);
        ServiceLocator<ICharaManager>.Instance?.OnStartMultipleEditMode();
        // The BBS gets no start call of its own; it learns of the start by this type, and of the
        // end by None.
        DecoManager.I.BBS?.OnChangeMultipleEditModeType(EditModeType.Remodeling);
        DecoManager.I.EndGatherings();
        CameraManager.I.Control.StartMultipleEditMode(startPos);
        // Experience that something new brings is counted below the screen's own title.
        GameUI.I.Top.UIExp.ChangeAnchor(UIExpController.AnchorPosition.MultipleEditMode);
    }

    internal static void Change(EditModeType type)
    {
        FieldManager.I.OnChangeMultipleEditModeType(type);
        ServiceLocator<ICharaManager>.Instance?.OnChangeMultipleEditModeType(type);
        DecoManager.I.BBS?.OnChangeMultipleEditModeType(type);
    }

    internal static void ChangeFloorMode(bool isFloorMode)
    {
        FieldManager.I.OnChangeFloorMode(isFloorMode);
        ServiceLocator<ICharaManager>.Instance?.OnChangeFloorMode(isFloorMode);
        DecoManager.I.BBS?.OnChangeFloorMode(isFloorMode);
    }

    internal static void ChangeHideMode(bool isHideMode)
    {
        FieldManager.I.OnChangeHideMode(isHideMode);
        DecoManager.I.BBS?.OnChangeHideMode(isHideMode);
    }

    internal static void End()
    {
        // Both switches go off while the field is still in the mode, so nothing stays hidden or in
        // floor mode afterwards. They are sent even if neither was on, so receivers must bear a
        // repeated false.
        ChangeFloorMode(false);
        ChangeHideMode(false);
        FieldManager.I.OnEndMultipleEditMode();
        ServiceLocator<ICharaManager>.Instance?.OnEndMultipleEditMode();
        DecoManager.I.BBS?.OnChangeMultipleEditModeType(EditModeType.None);
        CameraManager.I.Control.SetDefaultState();
        GameUI.I.Top.UIExp.ChangeAnchor(UIExpController.AnchorPosition.Default);
    }
}
