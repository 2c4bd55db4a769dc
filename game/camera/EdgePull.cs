using Mewkin2.Net;
using Anchor = Mewkin2.EdgeLineSegment.Anchor;

namespace Mewkin2;

/// <summary>
/// A short way to the neighbouring island. A drag that ends against the edge brings its picture out; the next one pulls the
/// view over.
/// </summary>
sealed class EdgePull(CameraControl camera)
{
    /// <summary>Of the display's height or width.</summary>
    const float PullShare = 0.25f;

    /// <summary>In units beyond the edge; less is no push.</summary>
    const float LeastPush = 1f;

    /// <summary>Whoever only wanted to look at the shore has the buttons back after these seconds.</summary>
    const float OfferTime = 3f;

    const TransitionAnchor BesideOffer = TransitionAnchor.LeftTop | TransitionAnchor.Header;

    EdgeLineSegment? touchedEdge;
    Holds.Hold? pulling;
    bool canMoveArea, isMovingArea;
    float pullDelta, pullThreshold, offerLeft;

    public bool IsPullMode => pulling is not null;

    static UIScreenPull? ScreenPull => GameUI.IsValid ? GameUI.I.ScreenPull.OrNull() : null;
    static IGameHud? Hud => ServiceLocator<IGameHud>.Instance;

    bool IsFreeToMoveArea
        => camera is { IsEnableDrag: true, CurrentState.IsAllowedToMoveArea: true } && !isMovingArea
            && GameManager.IsValid && GameManager.I.IsGameTop;

    /// <summary>The edge beyond which the finger holds the view.</summary>
    Anchor PushedEdge
    {
        get
        {
            var beyond = camera.BeyondBounds;
            return Math.Max(Math.Abs(beyond.X), Math.Abs(beyond.Z)) < LeastPush ? Anchor.None
                : Math.Abs(beyond.X) > Math.Abs(beyond.Z) ? beyond.X < 0 ? Anchor.Left : Anchor.Right
                : beyond.Z < 0 ? Anchor.Bottom : Anchor.Top;
        }
    }

    /// <summary>Offers the island behind this edge, or takes the offer back. The first voyage to one is the map's.</summary>
    public void Offer(Anchor anchor)
    {
        if (camera.FindEdge(anchor) is not { } edge || !ServerDataManager.I.UserArea.TryGetByAreaId(edge.areaId, out _)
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
            if (!IsPullMode)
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

    /// <summary>Once a frame.</summary>
    public void Update()
    {
        if (touchedEdge is not null && !IsPullMode && ((offerLeft -= Clock.Delta) <= 0 || !IsFreeToMoveArea))
            LeaveEdge();
    }

    /// <param name="delta">The finger's step on the display.</param>
    public void Drag(Vector2 delta)
    {
        if (touchedEdge is not { } edge || !IsFreeToMoveArea || delta == Vector2.Zero)
            return;
        var away = edge.anchor switch { Anchor.Top => -delta.Y, Anchor.Bottom => delta.Y, Anchor.Left => delta.X, _ => -delta.X };
        if (!IsPullMode)
        {
            if (camera.IsControlStop || InputManager.IsMultiTouching || away <= Math.Abs(edge.IsSideEdge ? delta.Y : delta.X))
            {
                LeaveEdge();
                return;
            }
            pulling = camera.StopControl().Lasting();
            pullDelta = 0;
            pullThreshold = PullShare * (edge.IsSideEdge ? Display.Width : Display.Height);
            Hud?.ChangeVisible(TransitionAnchor.None, isImmediate: true);
        }
        pullDelta += away;
        if (pullDelta < 0)
        {
            GiveUp();
            return;
        }
        ScreenPull?.SetAnchorSize(edge.anchor, pullDelta / pullThreshold);
        if (pullDelta > pullThreshold && !canMoveArea)
            VibrationUtil.Impact(VibrationUtil.ImpactFeedback.Light);
        canMoveArea = pullDelta > pullThreshold;
    }

    /// <summary>The finger has let go: of a pull, or of a view that it held beyond an edge.</summary>
    public void EndDrag()
    {
        if (canMoveArea)
        {
            Reset();
            MoveArea().Forget();
        }
        else if (IsPullMode)
            GiveUp();
        else if (!camera.IsControlStop && IsFreeToMoveArea)
            Offer(PushedEdge);
    }

    public void GiveUp()
    {
        if (!IsPullMode)
            return;
        Reset();
        LeaveEdge();
        ScreenPull?.HideGauge();
        Hud?.ChangeVisible(TransitionAnchor.All, isImmediate: true);
    }

    /// <summary>The camera is the player's again; what is to be seen stays.</summary>
    public void Reset()
    {
        pulling?.Dispose();
        (pulling, canMoveArea) = (null, false);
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
