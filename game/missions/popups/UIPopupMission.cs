using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Tells in passing of a mission that has come up, or is done.</summary>
public sealed class UIPopupMissionModeless : UIPopupModeless
{
    public sealed class Param(UserMission mission, bool isClearCast) : DefaultParam
    {
        public readonly UserMission Mission = mission;

        /// <summary>As if its goal had just been reached.</summary>
        public readonly bool IsClearCast = isClearCast;
    }

    public UIMissionContent missionContent = null!;
    public Image? newIcon, clearIcon;

    protected override void OnOpen(DefaultParam param)
    {
        base.OnOpen(param);
        if (param is not Param { Mission: { } mission, IsClearCast: var isClearCast })
            return;
        UpdateSpecialIcon(mission.Status, isClearCast);
        missionContent.Show(mission, isClearCast);
    }

    /// <summary>A mission that has not begun, or is paid, leaves the signs as they are.</summary>
    public void UpdateSpecialIcon(UserMissionStatus status, bool isClearCast)
    {
        var isClear = isClearCast || status == UserMissionStatus.Achieved;
        if (!isClear && status != UserMissionStatus.InProgress)
            return;
        newIcon?.Owner.SetActive(!isClear);
        clearIcon?.Owner.SetActive(isClear);
    }
}

/// <summary>Shows a mission until the player has read of it.</summary>
public class UIPopupMissionModal : UIPopupModal
{
    public UIMissionContent missionContent = null!;

    protected override void OnOpen(DefaultParam param)
    {
        if (param is UIPopupMissionModeless.Param data)
            missionContent.Show(data.Mission, data.IsClearCast);
    }
}

/// <summary>Stands at the left of other news.</summary>
public sealed class UIPopupMissionModelessLeftContent : UIPopupBasicModelessLeftContentBase
{
    public sealed class Param(UserMission mission, bool isClearCast) : DefaultParam
    {
        public readonly UserMission Mission = mission;
        public readonly bool IsClearCast = isClearCast;
    }

    public UIMissionContent missionContent = null!;

    public override void OnOpen(DefaultParam? param)
    {
        if (param is Param data)
            missionContent.Show(data.Mission, data.IsClearCast);
    }
}
