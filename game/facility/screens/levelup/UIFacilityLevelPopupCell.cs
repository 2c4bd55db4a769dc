using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

public sealed class UIFacilityLevelPopupCell : ScrollViewItemBase<UIFacilityLevelPopupCell.Data>
{
    public sealed record Data(IFacilityLevel FacilityLevel, IUserFacility UserFacility);

    public UIFacilityNextLevelInfo info = null!;
    public SceneObject completeBadge = null!;

    /// <summary>The player must rise first.</summary>
    public SceneObject lvRoot = null!;

    public Label lvText = null!;

    public override bool UpdateData(Data? data)
    {
        if (data is null)
            return false;
        info.Setup(data.UserFacility, data.FacilityLevel);
        completeBadge.SetActive(data.UserFacility.Level >= data.FacilityLevel.Level);
        lvRoot.SetActive(!data.FacilityLevel.CanLevelUp);
        lvText.Text = $"レベル {data.FacilityLevel.NeedUserLevel} で";
        return false;
    }
}
