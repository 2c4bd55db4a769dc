/*
 * Shows the build details of the planning data handed over in Param, which buildTopInfo is told to
 * show as not being delivered; the window's callback leads to OnEscape. Param can't be left out,
 * since OnOpen takes PlanningData from it in any case.
 */
using System.Collections;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>What a house takes to build, before its plan is bought.</summary>
public sealed class UIDialogShopBuildInfo : AppStackableUIBase<UIDialogShopBuildInfo.Param>
{
    public const string AssetPath = "UI/Shop/Dialog_Shop_BuildInfo";

    public sealed class Param : AppUIStackerDefaultParam
    {
        public IPlanningData PlanningData = null!;
    }

    public UIWindow window = null!;
    public UITransitionBase transition = null!;
    public UIBuildTopInfo buildTopInfo = null!;

    public override UITransitionBase GetTransition() => transition;

    public override IEnumerator? OnOpen(Param? param)
    {
        window.Setup(null, () => OnEscape(null));
        buildTopInfo.ReloadInfoContents(param!.PlanningData, isDelivering: false);
        return null;
    }
}
