/*
 * Heads one column: it writes to the first label found beneath it, even an inactive one, and takes
 * its width from the table.
 */
using Engine.UI;

namespace Mewkin2;

public sealed class UIScrollViewTableColumnNameItem : Component
{
    Label? columNameText;

    protected override void OnCreate() => columNameText = Owner.Find<Label>(inactive: true);

    public void SetColumnName(string name)
    {
        if (columNameText is not null)
            columNameText.Text = name;
    }

    public void SetSizeDeltaX(float x) => Owner.RectTransform.SizeDelta = Owner.RectTransform.SizeDelta with { X = x };
}
