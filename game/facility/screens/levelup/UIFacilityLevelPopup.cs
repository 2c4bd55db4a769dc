using System.Collections;
using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Every level of a house, and what it brings.</summary>
public sealed class UIFacilityLevelPopup : AppStackableUIBase<UIFacilityLevelPopup.Param>
{
    public sealed class Param : AppUIStackerDefaultParam
    {
        public readonly IUserFacility UserFacility;

        public Param(IUserFacility userFacility)
            => (UserFacility, IsDialog) = (userFacility, true);
    }

    public const string AssetPath = "UI/Assign/LevelUp/FacilityLevel_ListDialog";

    public UIWindow window = null!;
    public UITransitionBase transitionPopup = null!;
    public ScrollView scrollView = null!;
    public UIFacilityLevelPopupCell cell = null!;

    public override UITransitionBase GetTransition() => transitionPopup;

    public override IEnumerator? OnOpen(Param? param)
    {
        window.Setup(Text(TextIdFacilityAndExpedition.Facility_LevelUp_Info_Dialog_Title), null, null, () => OnEscape(null));
        InitCells(param!.UserFacility);
        return null;
    }

    void InitCells(IUserFacility facility)
    {
        var levels = ServerDataManager.I.FacilityLevel.GetAllLevels(facility.TypeOfIFacility, facility.FacilityId).ToArray();
        // What the next level brings is in view.
        var passed = Math.Min(facility.Level / Math.Max(levels.Length - 1f, 1f), 1f);
        scrollView.Build(
            levels.Select(level => new UIFacilityLevelPopupCell.Data(level, facility)), cell.Owner,
            startPosition: new Vector2(0f, 1f - passed));
    }
}
