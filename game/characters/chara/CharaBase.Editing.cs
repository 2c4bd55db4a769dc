using Multilingual;

namespace Mewkin2;

// Characters that stand in a place of their own can be moved about like decorations.
public abstract partial class CharaBase
{
    public bool IsEditMode => handling.IsEditMode;

    protected virtual bool IsEditable => false;
    protected virtual bool CanEditStart => true;

    /// <summary>Tells the player why it can't be moved now.</summary>
    protected virtual string CantEditDialogBodyText => "";

    public virtual bool IsCanEditApply => true;
    public bool CanStorage => false;
    public bool IsSelectStorage => false;

    protected virtual void OnBeginEditMode(EditModeParam param) { }
    protected virtual void OnEditApply() { }
    protected virtual void OnEditCancel() { }
    protected virtual void OnEndEditMode(bool isApply) { }

    public void SelectStorageObject() { }
    public void UnSelectStorageObject() { }
    public void OnChangeHideMode(bool isHideMode) { }
    public virtual void OnChangeFloorMode(bool isFloorMode) { }

    /// <summary>While decorations are put away or rearranged, nobody stands around.</summary>
    public virtual void OnChangeMultipleEditModeType(MultipleEditModeUtility.EditModeType type)
    {
        if (type == MultipleEditModeUtility.EditModeType.None)
            Show();
        else
            Hide();
    }

    /// <summary>The root alone; what is below it keeps its layer.</summary>
    public virtual void SetLayer(int layer) => Owner.Layer = layer;

    public void BeginEditMode()
    {
        RenewTapSequence().Append(CachedTransform.ScaleTo(DefaultScale, ReturnTime).Ease(Ease.OutBack));
        if (!Handling.IsEditShut && !Handling.IsPlayerBusy)
            StartEditMode(null);
    }

    public virtual void StartEditMode(EditModeParam? param)
    {
        if (!CanEditStart)
        {
            TellCantEdit();
            return;
        }
        handling.BeginEdit();
        param ??= new EditModeParam(EditModeFlag.None);
        param.Flag |= EditModeFlag.DisableStock | EditModeFlag.DisableRotation;
        OnBeginEditMode(param);
    }

    void TellCantEdit()
    {
        if (CommonUI.IsValid)
            CommonUI.I.Stacker.Open<UIDialog>(UIDialog.AssetPath, UIDialog.Param.Create(
                UIDialog.Type.OK, Text(TextIdEmbedded.CheckDialogTitle), CantEditDialogBodyText)).Forget();
    }

    public void EndEditMode(bool isApply, Action? onEndMoveControl = null)
    {
        handling.EndEdit(isApply ? OnEditApply : OnEditCancel, onEndMoveControl);
        OnEndEditMode(isApply);
    }
}
