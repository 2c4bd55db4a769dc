using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Tells how a mission can be done, and leads there.</summary>
public sealed class UIDialogMissionHint : AppStackableUIBase<UIDialogMissionHint.Param>
{
    public static readonly string AssetPath = "UI/Mission/Dialog_MissionHint";

    public sealed class Param : AppUIStackerDefaultParam
    {
        public readonly UserMission Mission;

        public Param(UserMission mission) => (Mission, IsDialog) = (mission, true);
    }

    public UIWindow window = null!;
    public UITransitionBase transition = null!;
    public Label missionText = null!;
    public UIMissionContentPartsBase progressBar = null!;
    public MissionHint hint = new();

    Hint? way;

    public override UITransitionBase? GetTransition() => transition;

    public override IEnumerator? OnOpen(Param? param)
    {
        window.Setup(null, () => OnEscape(null));
        var mission = param!.Mission;
        missionText.Text = mission.GetMissionText(isMultiLine: true);
        progressBar.SetMissionData(mission, isClearDataCast: false);
        progressBar.UpdateData();
        way = UIOpen.HintOf(mission);
        hint.Show(way, OnClickTransition);
        return null;
    }

    public void OnClickTransition()
    {
        IsPlayCancelSE = false;
        MissionEffects.GoThere(way!.TransitionSetting).Forget();
    }
}
