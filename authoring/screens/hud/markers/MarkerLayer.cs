/*
 * Ties each kind of marker to the method that builds it, and makes the manager that shows them.
 * Declare registers one template for each entry of Kinds, and Make loads them again by the same
 * paths for the manager, so both have to agree on PathOf. The builders in the other classes get
 * their root object from Marker.
 */
using Engine.UI;

namespace Authoring.Screens;

/// <summary>The markers over the island, one template a kind.</summary>
sealed class MarkerLayer : IContent
{
    /// <summary>
    /// Declare and Make both walk this table, so a kind added here is registered and handed to the
    /// manager without further changes. The values are methods, not objects: filling the table
    /// builds no marker.
    /// </summary>
    static readonly Dictionary<WorldSpaceUIType, Func<SceneObject>> Kinds = new()
    {
        [WorldSpaceUIType.CollectItem] = CollectIcon.Make,
        [WorldSpaceUIType.ChatIcon] = CharaBalloons.MakeChat,
        [WorldSpaceUIType.TextBalloon] = CharaBalloons.MakeText,
        [WorldSpaceUIType.HintWindowIcon] = static () => Marker<UIHintWorldIcon>("HintWindowIcon"),
        [WorldSpaceUIType.TapAndHoldGage] = HoldGauge.Make,
        [WorldSpaceUIType.MissionBalloon] = Bubbles.MissionBalloon,
        [WorldSpaceUIType.MissionNotification] = Bubbles.MissionNotification,
        [WorldSpaceUIType.MissionComplete] = Bubbles.MissionComplete,
        [WorldSpaceUIType.MissionCompleteIconForObject] = Bubbles.MissionCompleteForObject,
        [WorldSpaceUIType.MissionNew] = Bubbles.MissionNew,
        [WorldSpaceUIType.CharaDetail] = Bubbles.CharaDetail,
        [WorldSpaceUIType.DecoReward] = Bubbles.DecoReward,
        [WorldSpaceUIType.FarmlandPlanting] = Bubbles.Planting,
        [WorldSpaceUIType.FieldSpawnTapCount] = TapCount.Make,
        [WorldSpaceUIType.CommonTapAction] = Bubbles.TapRect,
        [WorldSpaceUIType.CoinConsumptionIcon] = Bubbles.Consumption,
        [WorldSpaceUIType.ContentsLockHint] = Bubbles.LockHint,
        [WorldSpaceUIType.ArrowIcon] = static () => Marker<UIArrowWorldIcon>("ArrowIcon"),
        [WorldSpaceUIType.ExpeditionStatus] = static () => Bubbles.Trip<UIExpeditionStatusIcon>("ExpeditionStatus", "journey"),
        [WorldSpaceUIType.ShippingStatus] = static () => Bubbles.Trip<UIShippingStatusIcon>("ShippingStatus", "ship"),
        [WorldSpaceUIType.AssignMewkinSlotIcon] = WorkMarkers.MakeSlot,
        [WorldSpaceUIType.AssignMekwinInfo] = WorkMarkers.MakeName,
        [WorldSpaceUIType.PlacementAssignAlertIcon] = WorkMarkers.MakeAlert,
        [WorldSpaceUIType.CanBuildingIcon] = WorkMarkers.MakeCanBuild,
        [WorldSpaceUIType.CreationGridProgress] = TrayScreen.MakeProgress,
        [WorldSpaceUIType.AssignAnimalFarm] = WorkMarkers.MakeRest,
    };

    /// <summary>
    /// The enum member's name is part of the path: ChatIcon is kept under UI/World/ChatIcon.
    /// Renaming a member moves its template.
    /// </summary>
    static string PathOf(WorldSpaceUIType kind) => $"UI/World/{kind}";

    public void Declare(ContentList list)
    {
        foreach (var (kind, make) in Kinds)
            list.BuiltIn(PathOf(kind), () =>
            {
                // Each turn of a foreach has its own kind and make, so the lambda can hold them
                // without a copy.
                var marker = make();
                // A swipe collects what is ready. From any other marker it moves the island.
                if (kind != WorldSpaceUIType.CollectItem)
                    marker.Add<FieldDrag>();
                return Template.From(marker);
            });
    }

    /// <summary>A marker's own point is the middle of nothing: what it shows hangs around that.</summary>
    public static SceneObject Marker<T>(string name) where T : WorldSpaceUIBase, new()
    {
        // The component goes on the root, which is why builders can fetch it with top.Get right
        // after this call. HintWindowIcon and ArrowIcon use the bare result, with no pictures of
        // their own.
        var top = Kit.New(name, Place.Center(0, 0, 0, 0));
        top.Add<CanvasGroup>();
        top.Add<T>();
        return top;
    }

    public static WorldSpaceUIManager Make(SceneObject layer)
    {
        var manager = layer.Add<WorldSpaceUIManager>();
        manager.canvasGroup = layer.Add<CanvasGroup>();
        manager.dragController = layer.Add<DragController>();
        manager.rentRootTrans = layer.Box("Open", Place.Fill()).RectTransform;
        // They move all the time: nothing else is to be put together anew for them.
        manager.rentRootTrans.Owner.Add<Canvas>();
        // A box that is switched off hides what is put under it, so markers parented here don't
        // show. It is a sibling of Open, not a child, so switching it off leaves the open markers
        // alone.
        manager.poolRootTrans = layer.Box("Pool", Place.Fill()).RectTransform;
        manager.poolRootTrans.Owner.SetActive(false);
        // Each template travels with its kind, so the manager can tell them apart without relying
        // on their order.
        manager.templates = [.. Kinds.Keys.Select(
            static kind => new WorldSpaceUIManager.MarkerData { Type = kind, Template = ContentBuild.Get<Template>(PathOf(kind)) })];
        return manager;
    }
}
