using Engine.UI;
using Multilingual;

namespace Mewkin2;

/// <summary>What the button says with which things are ordered: the first order reads another way than the next.</summary>
public sealed class UICreateReserveButton : Component
{
    public Label reserveBtnText = null!;

    /// <param name="count">Orders that the house has already.</param>
    public void SetRecipe(int count)
        => reserveBtnText.Text = Text(count < 1 ? TextIdFacilityAndExpedition.WorkTypeText_2 : TextIdFacilityAndExpedition.WorkTypeText_0);
}
