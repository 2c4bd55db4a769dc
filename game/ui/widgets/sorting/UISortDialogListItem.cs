/*
 * Shows one order in a normal or a selected look, by comparing it with the choice that the dialog
 * holds. UpdateData binds the cell to its order, and the dialog calls UpdateLook after a tap.
 */
using Engine.UI;
using Vorneth.CanvasUIExtension;
using static Mewkin2.UISortDialog;

namespace Mewkin2;

/// <summary>One order of the dialog.</summary>
public sealed class UISortDialogListItem : ScrollViewItemBase<UISortDialogListItem.Param>
{
    public sealed record Param(SortInfo SortInfo, Func<SortInfo> SelectInfoGetter, Action<SortInfo> OnClick);

    public SceneObject buttonNormalRoot = null!;
    public Label buttonNormalText = null!;
    public SceneObject buttonSelectedRoot = null!;
    public Label buttonSelectedText = null!;

    Param? param;

    public override bool UpdateData(Param? data)
    {
        param = data;
        (buttonNormalText.Text, buttonSelectedText.Text) = (data?.SortInfo.Name ?? "", data?.SortInfo.Name ?? "");
        UpdateLook();
        return false;
    }

    public void UpdateLook()
    {
        // A chosen SubType below 0 matches by Type alone. Otherwise both have to agree: Param with
        // 2 marks Param with 2, but not Param with 3.
        var isSelected = param is { SortInfo: var info } && param.SelectInfoGetter() is var chosen
            && info.Type == chosen.Type && (chosen.SubType < 0 || info.SubType == chosen.SubType);
        buttonNormalRoot.SetActive(!isSelected);
        buttonSelectedRoot.SetActive(isSelected);
    }

    public void OnClick() => param?.OnClick(param.SortInfo);
}
