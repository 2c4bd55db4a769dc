using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>A Mewkin in a list of those who have a skill that a house can use.</summary>
public sealed class UIPlacementSkillListItem : ScrollViewItemBase<UIPlacementSkillListItem.Data>
{
    public sealed record Data(IAssignableFacilityControl AssignableFacility, PlayerMewkin mewkin);

    public Mewkin2DIcon skillOnMewkinIcon = null!;

    public override bool UpdateData(Data? data)
    {
        if (data is not null)
            skillOnMewkinIcon.Setup(data.mewkin.Data);
        return true;
    }
}
