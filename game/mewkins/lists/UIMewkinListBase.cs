/*
 * Runs a list screen that is either in normal mode, where one Mewkin is marked, or in farewell
 * mode, where several are. OnOpen fills the window and enters normal mode through ChangeMode,
 * which drops the marks of both modes and has UpdateList build the grid. The grid hands taps to
 * OnClickListItem, and both that and OnClickDecide branch on isDeleteMode. A mark is kept twice,
 * as isSelected in the row for the cell to draw and in selectedChara or deleteTargetMewkinList for
 * the decision, so the two must change together.
 */
using System.Collections;
using Engine.UI;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>
/// A list in which the player marks one Mewkin and decides for it. In farewell mode several are marked, to leave together.
/// </summary>
public abstract class UIMewkinListBase : AppStackableUIBase<UIMewkinListBase.Param>
{
    const int DeleteTargetMewkinsNumMax = 20;
    const string FarewellTitle = "お別れ不可", FarewellModeText = "まとめてお別れする", NormalModeText = "やっぱりやめる";

    public class Param : AppUIStackerDefaultParam
    {
        /// <summary>Told who is marked, and who was decided for once the list is gone.</summary>
        public Action<IMewkinData>? OnSelect, OnDecide;

        public Action? onClose;
        public bool IsUseDeleteButton = true;
        public string Title = "みゅーきん一覧", OkBtnStr = "OK";
    }

    public UIWindow window = null!;
    public UITransitionBase m_Transition = null!;
    public UIMewkinManekinGrid grid = null!;
    public Button decideButton = null!, deleteButton = null!;
    public Label deleteButtonText = null!;

    readonly List<IMewkinData> deleteTargetMewkinList = [];
    protected Param param = new();

    /// <summary>Those who are marked are to leave.</summary>
    protected bool isDeleteMode;

    /// <summary>Who is marked outside farewell mode.</summary>
    protected IMewkinData? selectedChara;

    public override UITransitionBase? GetTransition() => m_Transition;

    /// <summary>Everybody, in the order of the list.</summary>
    protected abstract IEnumerable<IMewkinData> SortData();

    /// <summary>The player may decide for whoever is marked.</summary>
    protected virtual bool CanDecide => false;

    /// <summary>Who can't be marked at present.</summary>
    protected virtual bool GrayOutCheck(IMewkinData mewkin) => false;

    protected virtual void OnCompleteOpen(Param param) { }

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param ?? this.param;
        window.Setup(this.param.Title, this.param.OkBtnStr, OnClickDecide, OnClickClose);
        // Comes before ChangeMode, so a subclass can prepare whatever its SortData and
        // GrayOutCheck rely on before the grid is first built.
        OnCompleteOpen(this.param);
        deleteButton.Owner.SetActive(this.param.IsUseDeleteButton);
        ChangeMode(isDelete: false);
        return null;
    }

    public void UpdateList()
    {
        // Show makes new rows, all unmarked, which is why the decide button goes off with them.
        // The stored marks aren't touched here; callers in this class clear them first.
        grid.Show(SortData(), OnClickListItem, GrayOutCheck);
        decideButton.Interactable = false;
    }

    public void OnClickDelete() => ChangeMode(!isDeleteMode);

    /// <summary>Either way it begins without marks.</summary>
    void ChangeMode(bool isDelete)
    {
        (isDeleteMode, selectedChara) = (isDelete, null);
        deleteTargetMewkinList.Clear();
        // Farewell mode needs the button in any case; normal mode shows it only if somebody
        // listens for the decision.
        decideButton.Owner.SetActive(isDelete || param.OnDecide is not null);
        // The label names the mode that the next press leads to, not the present one.
        deleteButtonText.Text = isDelete ? NormalModeText : FarewellModeText;
        UpdateList();
    }

    void OnClickListItem(UIMewkinListItemBase.Data row)
    {
        if (isDeleteMode)
            OnClickDeleteTarget(row);
        else if (!row.isGrayOut)
            OnClickListItemWithNotDeleteMode(row);
        // The handlers only change rows, so the cells must be told to draw them again.
        grid.Refresh();
    }

    protected virtual void OnClickListItemWithNotDeleteMode(UIMewkinListItemBase.Data row)
    {
        selectedChara = row.mewkinData;
        // Rows are compared by reference, so exactly the tapped one stays marked.
        foreach (var other in grid.DataList)
            other.isSelected = other == row;
        param.OnSelect?.Invoke(row.mewkinData);
        // Read after OnSelect has run, so CanDecide sees whatever the listener changed.
        decideButton.Interactable = CanDecide;
    }

    void OnClickDeleteTarget(UIMewkinListItemBase.Data row)
    {
        // Unmarking is tested first so that it still works at the limit: with 20 marked, a tap on
        // a marked row leaves 19, while a tap on another is refused. The refusals return before
        // the flag is flipped, which keeps row and list in step.
        if (row.isSelected)
            deleteTargetMewkinList.Remove(row.mewkinData);
        else if (deleteTargetMewkinList.Count >= DeleteTargetMewkinsNumMax)
        {
            Refuse($"一度に選択できるのは{DeleteTargetMewkinsNumMax}までです");
            return;
        }
        else if (ServerDataManager.I.User?.IsRoleChara(row.mewkinData.UniqueCharaId) == true)
        {
            Refuse("このみゅーきんはお別れできません");
            return;
        }
        else
            deleteTargetMewkinList.Add(row.mewkinData);
        row.isSelected = !row.isSelected;
        decideButton.Interactable = deleteTargetMewkinList.Count > 0;
    }

    void Refuse(string why) => OpenDialog(UIDialog.Param.Create(UIDialog.Type.OK, FarewellTitle, why));

    public virtual void OnClickDecide()
    {
        if (isDeleteMode)
            OpenDeleteCharasConfirmationDialog();
        else if (selectedChara is not null)
            DecideAndClose();
    }

    void OpenDeleteCharasConfirmationDialog()
        => ServiceLocator<ICharaManager>.Instance.CreateDeleteCharasConfirmationDialog(
            [.. deleteTargetMewkinList], OpenDialog, OnCompleteDeleteCharas);

    /// <summary>Farewell mode stays on: there may be more to say goodbye to.</summary>
    void OnCompleteDeleteCharas()
    {
        // The answer may come after the screen is gone, so the grid is touched only while this is
        // alive.
        deleteTargetMewkinList.Clear();
        if (this.IsAlive())
            UpdateList();
    }

    /// <summary>
    /// Needs selectedChara to be set; OnClickDecide checks that, and a subclass calling this must
    /// do so too.
    /// </summary>
    protected void DecideAndClose()
    {
        // Kept in a local so that the callback reports the one marked at the press, whatever
        // happens to the field meanwhile.
        var chosen = selectedChara!;
        IsPlayCancelSE = false;
        OnEscape(() => param.OnDecide?.Invoke(chosen));
    }

    public void OnClickClose() => OnEscape(null);

    public override IEnumerator? OnClose()
    {
        param.onClose?.Invoke();
        return null;
    }
}
