using Engine.UI;

namespace Authoring.Screens;

/// <summary>A mission's rewards on their way to the player, with a counter for tickets.</summary>
sealed class RewardFlights : IContent
{
    public void Declare(ContentList list)
        => list.Screen<MissionRewardCollectIconController>("UI/Mission/MissionRewardCollectIconController", Make);

    static void Make(SceneObject top, MissionRewardCollectIconController flights)
    {
        var counter = top.Box("Tickets", Place.At(1, 1, -36, -180, 260, 84));
        flights.ticketUITransition = counter.PopTransition();
        flights.uiExItemCount = counter.Add<UIExItemCount>();
        var amount = counter.CurrencyPill("Pill", Place.Fill(), "ticket", "0");
        flights.uiExItemCount.ticketViews = [new() { textCount = amount, icon = counter.FindByName("Icon")!.Get<Image>()! }];
        flights.ticketIconRectTransform = counter.FindByName("Icon")!.RectTransform;
        flights.missionRewardCollectIconRoot = top.Box("Icons", Place.Fill()).RectTransform;
        flights.missionRewardCollectIcon = flights.missionRewardCollectIconRoot.Owner.Picture(
            "Icon", Place.Center(0, 0, 112, 112), Icons.Get("ticket")).Owner.Add<UIMissionRewardCollectIcon>();
    }
}
