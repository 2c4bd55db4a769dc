/*
 * Shows the tap-down colour while floor mode or the edit mode rules the object out; both mode
 * callbacks work that out afresh for SetStepsBack.
 */
using EditModeType = Mewkin2.MultipleEditModeUtility.EditModeType;

namespace Mewkin2;

// While the player rearranges many things, whatever has to stay as it is steps back.
public abstract partial class FacilityControlBase
{
    /// <summary>
    /// Floor mode comes first: there even a storable object steps back, whatever the type.
    /// </summary>
    protected virtual bool CanChangeNotEditColor(EditModeType type) => FieldManager.I.IsFloorMode || type switch
    {
        EditModeType.Storage => !CanStorage,
        EditModeType.Remodeling => !CanEditStart,
        _ => false,
    };

    public override void OnChangeMultipleEditModeType(EditModeType type)
    {
        base.OnChangeMultipleEditModeType(type);
        SetStepsBack(CanChangeNotEditColor(type));
    }

    public override void OnChangeFloorMode(bool isFloorMode)
    {
        base.OnChangeFloorMode(isFloorMode);
        // The answer rests on FieldManager's IsFloorMode, not on the argument, so FieldManager
        // must be up to date before this call.
        SetStepsBack(CanChangeNotEditColor(FieldManager.I.CurrentEditModeType));
    }

    protected virtual void SetStepsBack(bool isBack)
    {
        if (isBack)
            SetColor(TapDownColor);
        else
            SetDefaultColor();
    }
}
