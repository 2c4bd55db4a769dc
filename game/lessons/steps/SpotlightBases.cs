using Engine.UI;
using Vorneth.CanvasUIExtension;
using Vorneth.CanvasUIExtension.Scroll;
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting;

/// <summary>A step that leaves the player one thing to touch.</summary>
public abstract class SpotlightBase : TutorialBase
{
    [Slot("WithArrow"), Desc("矢印を出す")] public bool withArrow;
    [Slot("HideSpotlight"), Desc("まわりを暗くしない")] public bool hideSpotlight;
    [Slot("ArrowDirection"), Desc("矢印の向き")] public TutorialUI.ArrowDirection arrowDirection;
    [Slot("Degree"), Desc("矢印の角度")] public float degree;
    [Slot("Offset"), Desc("矢印の位置のずれ")] public Vector2 Offset;
}

/// <inheritdoc cref="SpotlightBase"/>
public abstract class SpotlightMarker : SpotlightBase
{
    [Slot("Key"), Desc("マーカー")] public MarkerName key;
    [Slot("Padding"), Desc("左、右、上、下の広げ方")] public Vector4 padding;
}

/// <summary>For a cell of a recycling list, which is scrolled into view.</summary>
public abstract class SpotlightScrollViewBase<T> : SpotlightBase
{
    [Slot("Key"), Desc("リストのマーカー")] public MarkerName key;
    [Slot("ChildMarkerName"), Desc("項目の中のマーカー")] public ChildMarkerName childMarkerName;
    [Slot("Id"), Desc("項目のID")] public T? Id;
}

/// <summary>Gives back at its end what it has dimmed and covered.</summary>
public abstract class SpotlightBaseImpl<T> : TutorialBaseImpl<T> where T : SpotlightBase
{
    ParameterBinding<bool> m_WithArrow = "WithArrow", m_HideSpotlight = "HideSpotlight";
    ParameterBinding<TutorialUI.ArrowDirection> m_ArrowDirection = "ArrowDirection";
    ParameterBinding<float> m_Degree = "Degree";
    ParameterBinding<Vector2> m_Offset = "Offset";

    protected bool withArrow, hideSpotlight;
    protected TutorialUI.ArrowDirection arrowDirection;
    protected float arrowDegree;
    protected Vector2 offset;

    /// <summary>What stands out now.</summary>
    protected IUIHighlight? uiHighlight;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        withArrow = m_WithArrow.Resolve(this);
        hideSpotlight = m_HideSpotlight.Resolve(this);
        arrowDirection = m_ArrowDirection.Resolve(this);
        (arrowDegree, offset, uiHighlight) = (m_Degree.Resolve(this), m_Offset.Resolve(this), null);
    }

    protected void Show(IUIHighlight target, bool isRaycastUnmask, Vector4 padding = default, bool isReverse = false)
    {
        uiHighlight = target;
        ui.OrNull()?.ShowSpotlight(new TutorialUI.SpotlightData(
            target, isRaycastUnmask, withArrow, hideSpotlight, padding, arrowDirection, arrowDegree, offset,
            ReverseArrow: isReverse));
    }

    protected override void OnTerminate()
    {
        ui.OrNull()?.HideSpotlight(isFadeOut: true);
        if (uiHighlight is not null && !hideSpotlight)
            Utility.EndGlobalUIFade();
        uiHighlight = null;
    }
}

public abstract class SpotlightMarkerImpl<T> : SpotlightBaseImpl<T> where T : SpotlightMarker
{
    ParameterBinding<Vector4> m_Padding = "Padding";
    ParameterBinding<MarkerName> m_Key = "Key";

    protected Vector4 padding;
    protected MarkerName key;
    protected Marker? marker;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        (marker, padding, key) = (null, m_Padding.Resolve(this), m_Key.Resolve(this));
    }

    protected override void OnUpdate() => marker = marker.OrNull() ?? Manager?.GetMarker(key);
}

public abstract class SpotlightScrollViewBaseImpl<T, TId> : SpotlightBaseImpl<T> where T : SpotlightScrollViewBase<TId>
{
    /// <summary>Where in the list's window the cell comes to rest.</summary>
    const float Anchor = 0.05f;

    ParameterBinding<MarkerName> m_Key = "Key";
    ParameterBinding<ChildMarkerName> m_ChildMarkerName = "ChildMarkerName";
    ParameterBinding<TId> m_Id = "Id";

    ISearchableScrollView<TId>? searchableScrollView;
    ScrollView? scrollView;
    Button? button;
    ScrollLimit? beforeMovementType;

    /// <summary>How the player could move the list before.</summary>
    (bool IsInvalidDrag, float WheelStep)? handling;

    int requiredLines;
    float prevContentY;
    bool isInitialized, isShowSpotlight;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        searchableScrollView = null;
        scrollView = null;
        button = null;
        beforeMovementType = null;
        handling = null;
        (prevContentY, isInitialized, isShowSpotlight) = (float.NegativeInfinity, false, false);
    }

    protected override void OnUpdate()
    {
        if (ui is { IsPlayingMessage: true } || FindList() is not { } list)
            return;
        if (!isInitialized && !TryScrollThere(list))
            Terminate();
        else if (!isShowSpotlight)
            ShowWhenStill(list);
        else if (ui is { IsClicked: true })
            Terminate();
    }

    ISearchableScrollView<TId>? FindList()
    {
        if (scrollView.OrNull() is null)
        {
            if (Manager?.GetMarker(m_Key.Resolve(this)) is not ScrollViewMarker { ScrollView: { } found } marker)
                return null;
            scrollView = found;
            searchableScrollView = found.Owner.FindInParents<ISearchableScrollView<TId>>();
            requiredLines = marker.RequiredScrollToLine;
        }
        return searchableScrollView is { IsInitialized: true } list ? list : null;
    }

    /// <summary>The player's finger would move the cell away from under the hole.</summary>
    bool TryScrollThere(ISearchableScrollView<TId> list)
    {
        var index = list.GetIndex(m_Id.Resolve(this)!);
        if (index < 0)
            return false;
        var view = scrollView!;
        if ((view.Get<ScrollViewLayoutHelper>()?.IndexShiftCount ?? 1) * (requiredLines - 1) < list.DataListCount)
        {
            (beforeMovementType, view.Limit) = (view.Limit, ScrollLimit.Clamped);
            view.ScrollTo(index, Anchor);
        }
        handling = (view.IsInvalidDrag, view.WheelStep);
        (view.IsInvalidDrag, view.WheelStep, isInitialized) = (true, 0, true);
        return true;
    }

    void ShowWhenStill(ISearchableScrollView<TId> list)
    {
        var y = scrollView!.Content!.LocalPosition.Y;
        if (Math.Abs(y - prevContentY) > 0.01f)
        {
            prevContentY = y;
            return;
        }
        if (list.GetElement(m_Id.Resolve(this)!).GetMarker(m_ChildMarkerName.Resolve(this)) is not { } cell)
            return;
        button = (cell as ChildButtonMarker)?.Button;
        Show(cell, button?.Interactable ?? true);
        if (ui is not null)
            button?.Click.Add(ui.OnClick);
        RestoreMovement();
        isShowSpotlight = true;
    }

    void RestoreMovement()
    {
        if (beforeMovementType is { } before && scrollView.OrNull() is { } view)
            view.Limit = before;
        beforeMovementType = null;
    }

    protected override void OnTerminate()
    {
        base.OnTerminate();
        RestoreMovement();
        if (handling is { } before && scrollView.OrNull() is { } view)
            (view.IsInvalidDrag, view.WheelStep) = before;
        handling = null;
        if (ui is not null && button.IsAlive())
            button.Click.Remove(ui.OnClick);
    }
}
