using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

public sealed class UIFacilityLevelPopupCell : ScrollViewItemBase<UIFacilityLevelPopupCell.Data>
{
    public sealed record Data(IFacilityLevel FacilityLevel, IUserFacility UserFacility);

    /// <summary>How much is seen of a level that the house doesn't have yet.</summary>
    public const float Pale = 0.85f;

    public CanvasGroup group = null!;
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
        var isReached = data.UserFacility.Level >= data.FacilityLevel.Level;
        completeBadge.SetActive(isReached);
        group.Alpha = isReached ? 1f : Pale;
        lvRoot.SetActive(!data.FacilityLevel.CanLevelUp);
        lvText.Text = Text(TextIdFacilityAndExpedition.Facility_LevelUp_Info_NeedLevel, data.FacilityLevel.NeedUserLevel);
        return true;
    }
}
