/*
 * Turns a destination type into the call that opens its screen. GoTo first returns to the top of
 * the game with touches kept off, then hands over to Transition, which can also be called alone to
 * open a screen from where the player is.
 */
using Mewkin2.Net;

namespace Mewkin2;

// The places that the server's hints, pages and banners name.
public static partial class UIOpen
{
    /// <summary>Goes back to the island first, from wherever the player is.</summary>
    public static async Task GoTo(TransitionDestinationType destType, string? transitionParam)
    {
        using var hold = CommonUI.KeepTouchesOff();
        await GameManager.I.ForceBackToGameTop();
        // Let go before the screen is opened, so that this hold doesn't last into the transition.
        // The using still ends it when the way back throws.
        hold?.Dispose();
        await Transition(destType, transitionParam);
    }

    public static Task Transition(TransitionSetting setting) => Transition(setting.Type, setting.Parameter);

    public static async Task Transition(TransitionDestinationType transitionDestType, string? parameter)
    {
        // A type without a case opens nothing and raises no error. Nothing is awaited here, so the
        // task is already complete when it is returned.
        switch (transitionDestType)
        {
            case TransitionDestinationType.CharaList or TransitionDestinationType.CharaModelList:
                OpenForceMewkinList();
                break;
            case TransitionDestinationType.FacilityList:
                OpenFacilityBuildingMenu();
                break;
            case TransitionDestinationType.DecoList:
                OpenDecoBuildingMenu();
                break;
            case TransitionDestinationType.MissionList:
                OpenMission();
                break;
            case TransitionDestinationType.Lottery:
                OpenLottery();
                break;
            case TransitionDestinationType.GoldShop:
                OpenRubyShop();
                break;
            case TransitionDestinationType.Shop:
                OpenShop();
                break;
            case TransitionDestinationType.Puzzle:
                OpenPuzzle();
                break;
        }
    }
}
