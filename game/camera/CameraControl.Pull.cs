using Mewkin2.Net;
using Anchor = Mewkin2.EdgeLineSegment.Anchor;

namespace Mewkin2;

// A short way to the neighbouring island. A drag that ends against the edge brings its picture out; the next one pulls the view over.
public sealed partial class CameraControl
{
    /// <summary>Of the display's height or width.</summary>
    const float PullShare = 0.25f;

    /// <summary>In units beyond the edge; less is no push.</summary>
    const float LeastPush = 1f;

    /// <summary>Whoever only wanted to look at the shore has the buttons back after these seconds.</summary>
    const float OfferTime = 3f;

    const TransitionAnchor BesideOffer = TransitionAnchor.LeftTop | TransitionAnchor.Header;

    EdgeLineSegment? touchedEdge;
    bool isPullMode, canMoveArea, isMovingArea;
    float pullDelta, pullThreshold, offerLeft;

    static UIScreenPull? ScreenPull => GameUI.IsValid ? GameUI.I.ScreenPull.OrNull() : null;
    static IGameHud? Hud => ServiceLocator<IGameHud>.Instance;

    bool IsFreeToMoveArea
        => isEnableDrag && !isMovingArea && CurrentState is { IsAllowedToMoveArea: true } && GameManager.IsValid && GameManager.I.IsGameTop;

    /// <summary>The edge beyond which the finger holds the view.</summary>
    Anchor PushedEdge
    {
        get
        {
            var beyond = LookAtPosition - cameraLookAtBoundsPoints.Clamp(LookAtPosition, DistanceRate, 0);
            return Math.Max(Math.Abs(beyond.X), Math.Abs(beyond.Z)) < LeastPush ? Anchor.None
                : Math.Abs(beyond.X) > Math.Abs(beyond.Z) ? beyond.X < 0 ? Anchor.Left : Anchor.Right
                : beyond.Z < 0 ? Anchor.Bottom : Anchor.Top;
        }
    }

    /// <summary>Offers the island behind this edge, or takes the offer back. The first voyage to one is the map's.</summary>
    public void CheckTouchEdgeLineSegment(Anchor anchor)
    {
        if (FindEdge(anchor) is not { } edge || !ServerDataManager.I.UserArea.TryGetByAreaId(edge.areaId, out _)
            || ServiceLocator<IFieldAreas>.Instance?.IsArrivedArea(edge.areaId) != true)
        {
            LeaveEdge();
            return;
        }
        offerLeft = OfferTime;
        if (touchedEdge?.areaId == edge.areaId)
            return;
        touchedEdge = edge;
        ServerDataManager.I.Area.Get(edge.areaId)?.LoadIcon(icon =>
        {
            if (touchedEdge?.areaId != edge.areaId)
                return;
            ScreenPull?.SetIcon(edge.anchor, icon, () => MoveArea().Forget());
            if (!isPullMode)
                Hud?.ChangeVisible(BesideOffer);
        });
    }

    void LeaveEdge()
    {
        if (touchedEdge is null)
            return;
        touchedEdge = null;
        ScreenPull?.HideIcon();
        // A screen that has opened meanwhile knows better what is to be seen.
        if (Hud is { VisibleAnchor: not TransitionAnchor.None and var visible } hud && (visible & ~BesideOffer) == 0)
            hud.ChangeVisible(TransitionAnchor.All);
    }

    void UpdateEdge()
    {
        if (touchedEdge is not null && !isPullMode && ((offerLeft -= Clock.Delta) <= 0 || !IsFreeToMoveArea))
            LeaveEdge();
    }

    /// <param name="delta">The finger's step on the display.</param>
    public void ProcessPullScreen(Vector2 delta)
    {
        if (touchedEdge is not { } edge || !IsFreeToMoveArea || delta == Vector2.Zero)
            return;
        var away = edge.anchor switch { Anchor.Top => -delta.Y, Anchor.Bottom => delta.Y, Anchor.Left => delta.X, _ => -delta.X };
        if (!isPullMode)
        {
            if (IsControlStop || InputManager.IsMultiTouching || away <= Math.Abs(edge.IsSideEdge ? delta.Y : delta.X))
            {
                LeaveEdge();
                return;
            }
            isPullMode = true;
            IsControlStop = true;
            pullDelta = 0;
            pullThreshold = PullShare * (edge.IsSideEdge ? Display.Width : Display.Height);
            Hud?.ChangeVisible(TransitionAnchor.None, isImmediate: true);
        }
        pullDelta += away;
        if (pullDelta < 0)
        {
            GiveUpPull();
            return;
        }
        ScreenPull?.SetAnchorSize(edge.anchor, pullDelta / pullThreshold);
        if (pullDelta > pullThreshold && !canMoveArea)
            VibrationUtil.Impact(VibrationUtil.ImpactFeedback.Light);
        canMoveArea = pullDelta > pullThreshold;
    }

    void EndPull()
    {
        if (!canMoveArea)
        {
            GiveUpPull();
            return;
        }
        ResetPullMode();
        MoveArea().Forget();
    }

    void GiveUpPull()
    {
        if (!isPullMode)
            return;
        ResetPullMode();
        LeaveEdge();
        ScreenPull?.HideGauge();
        Hud?.ChangeVisible(TransitionAnchor.All, isImmediate: true);
    }

    public void ResetPullMode()
    {
        if (isPullMode)
        {
            isPullMode = false;
            canMoveArea = false;
            pullThreshold = 0;
            IsControlStop = false;
        }
    }

    /// <summary>To the island that is on offer.</summary>
    public async Task MoveArea()
    {
        if (isMovingArea || touchedEdge is not { } edge || ServiceLocator<IMapView>.Instance is not { } way)
            return;
        (isMovingArea, touchedEdge) = (true, null);
        try
        {
            await Task.WhenAll(Answer(), way.TravelTo(edge.areaId));
        }
        finally
        {
            isMovingArea = false;
        }

        async Task Answer()
        {
            if (ScreenPull is not { } pull)
                return;
            await pull.PlayAnimation(edge.anchor);
            pull.ResetAnimation(edge.anchor);
            pull.HideIcon();
        }
    }
}
