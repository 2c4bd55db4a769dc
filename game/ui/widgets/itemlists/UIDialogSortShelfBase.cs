using Engine.UI;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>A shelf with the player's things, which can be sorted.</summary>
public abstract class UIDialogSortShelfBase : Component
{
    protected const int DefaultListPool = 24;

    public ScrollView scrollView = null!;
    public Template listItem = null!;
    public CanvasGroup canvasGroup = null!;
    public Label? amountText;

    public abstract void Initiazlie();
    public abstract void UpdateSortOrder(bool isAscending);

    /// <summary>Shelves lie above each other; one of them is seen.</summary>
    public virtual void DisplaySwitching(bool isShow) => (canvasGroup.Alpha, canvasGroup.BlocksTouches) = (isShow ? 1f : 0f, isShow);

    public abstract void Close();
    public abstract void OnClickSort(UISortButton.SortType sortType);

    public virtual void UpdateAmount(int amount)
    {
        if (amountText is not null)
            amountText.Text = amount.ToString();
    }

    public virtual void OpenDetail(int id) { }
}
