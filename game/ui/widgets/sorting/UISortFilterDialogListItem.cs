/*
 * Shows one entry of the dialog's list in two prepared looks, normal and selected. UpdateData
 * fills both from the same entry, and UpdateLook then only switches which root is active. The cell
 * holds no selected state: it asks SelectInfoGetter each time, so after a choice changes somebody
 * must call UpdateLook again, as the dialog does after a click.
 */
using Engine.UI;
using Multilingual;
using Vorneth.CanvasUIExtension;
using static Mewkin2.UISortFilterDialog_Old;

namespace Mewkin2;

/// <summary>An order or a rank of the dialog.</summary>
public sealed class UISortFilterDialogListItem : ScrollViewItemBase<UISortFilterDialogListItem.Param>
{
    public sealed record Param(SortFilterInfo SortFilterInfo, Func<SortFilterInfo> SelectInfoGetter, Action<SortFilterInfo> OnClick);

    public SceneObject buttonNormalRoot = null!;
    public Label buttonNormalText = null!;
    public Image buttonNormalIcon = null!;
    public SceneObject buttonSelectedRoot = null!;
    public Label buttonSelectedText = null!;
    public Image buttonSelectedIcon = null!;

    Param? param;

    public override bool UpdateData(Param? data)
    {
        param = data;
        Fill(buttonNormalText, buttonNormalIcon);
        Fill(buttonSelectedText, buttonSelectedIcon);
        UpdateLook();
        return false;
    }

    void Fill(Label text, Image icon)
    {
        icon.Sprite = param?.SortFilterInfo.NameSprite;
        // Switched both ways, because a cell given new data may still carry the badge of its
        // previous entry.
        icon.Owner.SetActive(icon.Sprite is not null);
        // All ranks together have neither a badge nor a name of their own.
        text.Text = param?.SortFilterInfo is { Name: "", NameSprite: null }
            ? Text(TextIdSortFilter.Fillter_DisplayAll)
            : param?.SortFilterInfo.Name ?? "";
    }

    public void UpdateLook()
    {
        // A cell without data counts as not selected.
        var isSelected = param is not null && param.SortFilterInfo.IsSameChoice(param.SelectInfoGetter());
        buttonNormalRoot.SetActive(!isSelected);
        buttonSelectedRoot.SetActive(isSelected);
    }

    public void OnClick() => param?.OnClick(param.SortFilterInfo);
}
