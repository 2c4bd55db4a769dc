using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting;

/// <summary>
/// Leads the player to a goal through several screens. In every frame it looks where the player is, and points at what
/// leads on from there; whoever strays is led back.
/// </summary>
public abstract class FollowArrowBase : TutorialBase
{
    /// <summary>How the arrow of a step looks. Steps without one show none.</summary>
    [Serializable]
    public abstract class FollowArrowData : IFollowArrowData
    {
        public TutorialUI.ArrowDirection ArrowDirection;
        public float OffsetDegree;
        public Vector3 OffsetPosition;

        /// <summary>Nothing else can be tapped.</summary>
        public bool ForceTap;

        public abstract int Key { get; }

        public TutorialUI.ArrowData ConvertTutorialUIArrowData() => new(ArrowDirection, OffsetDegree, OffsetPosition);
    }
}

public interface IFollowArrowData
{
    /// <summary>The step, as a number of the guide's own enumeration.</summary>
    int Key { get; }
}

/// <inheritdoc cref="FollowArrowBase"/>
public abstract class FollowArrowImplBase<TParam, TData> : TutorialBaseImpl<TParam> where TParam : FollowArrowBase
    where TData : FollowArrowBase.FollowArrowData
{
    protected const int NoStep = 0;
    protected const float CameraSpeed = 30;

    ParameterBinding<TData[]> m_DataList = "DataList";
    TData[] arrowDataList = [];
    protected int currentType, prevType;
    protected IUIHighlight? uiHighlight;
    protected ScrollView? scrollView;
    protected ISearchableScrollView<int>? searchableScrollView;
    float prevContentY;

    /// <summary>Seconds for which arrows on the island wait after a screen has closed.</summary>
    protected float arrowVisibleDelay;

    public int CurrentType => currentType;
    protected static bool CanVisibleInGameArrow => TutorialUtility.CanVisibleInGameArrow;
    protected static bool IsFading => GameUI.I.Stacker.Fader is { Owner.Active: true } && GameUI.I.Stacker.IsProcessing;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        SetTutorialUIRaycastTarget(false);
        ui.OrNull()?.IsAwaitingPlayer = true;
        (arrowDataList, currentType, arrowVisibleDelay) = (m_DataList.Resolve(this) ?? [], NoStep, 0);
    }

    protected override void OnTerminate()
    {
        Reset();
        ui.OrNull()?.IsAwaitingPlayer = false;
    }

    protected sealed override void OnUpdate()
    {
        if (arrowVisibleDelay >= 0)
            arrowVisibleDelay -= Time.deltaTime;
        if (!ui.IsAlive() || IsOver())
            Terminate();
        else if (!Follow() && currentType != NoStep)
            Reset();
    }

    /// <summary>The player has reached the goal.</summary>
    protected abstract bool IsOver();

    /// <summary>Points at what leads on from here, nearest to the goal first.</summary>
    /// <returns>False when nothing does.</returns>
    protected abstract bool Follow();

    /// <summary>Without an arrow.</summary>
    protected virtual void Reset()
    {
        (scrollView, uiHighlight, searchableScrollView) = (null, null, null);
        ChangeType(NoStep);
        HideArrow();
    }

    protected void HideArrow()
    {
        if (!ui.IsAlive())
            return;
        ui.SetForceTap(false);
        ui.HideArrow();
    }

    protected void ChangeType(int next)
    {
        if (next == currentType)
            return;
        (prevType, currentType) = (currentType, next);
        OnChangeType(prevType, next);
    }

    protected virtual void OnChangeType(int prev, int next) { }

    protected void SetTarget(Rect? place)
    {
        if (place is { } rect)
            ui!.SetTarget(rect, Vector4.Zero);
    }

    protected void SetTarget(RectTransform target) => ui!.SetTarget(target, Vector4.Zero);

    protected TData? GetArrowData(int step) => Array.Find(arrowDataList, data => data.Key == step);
    protected bool IsExistArrowData(int step) => GetArrowData(step) is not null;
    protected bool IsForceTapArrowData(int step) => GetArrowData(step) is { ForceTap: true };

    RectTransformMarker? Find(MarkerName name)
        => Manager?.GetMarker(name) is RectTransformMarker { Owner.Active: true, RectTransform: not null } marker ? marker : null;

    /// <summary>The arrow of the step at a button. Once it is there it only follows.</summary>
    protected bool Point(MarkerName name, int step) => currentType == step ? UpdateArrow2DPos(name) : ShowArrow2D(name, step);

    protected bool ShowArrow2D(MarkerName name, int step)
    {
        if (Find(name) is not { } marker || GetArrowData(step) is not { } data)
            return false;
        uiHighlight = marker;
        SetTarget(marker.RectTransform!);
        Show(data);
        ui!.SetEnableScrollButton(false);
        ChangeType(step);
        return true;
    }

    protected bool UpdateArrow2DPos(MarkerName name)
    {
        if (Find(name) is not { } marker)
            return false;
        SetTarget(marker.RectTransform!);
        return true;
    }

    void Show(TData data)
    {
        ui!.SetForceTap(data.ForceTap);
        ui.ShowArrow(data.ConvertTutorialUIArrowData());
        if (data.ForceTap)
            LockToolsDuaringShowArrows();
    }

    /// <summary>The step's arrow where the hole is now.</summary>
    protected bool ShowArrow(int step)
    {
        if (GetArrowData(step) is not { } data)
            return false;
        ui!.SetSpotlightType(TutorialUI.SpotlightType.Rectangle, null);
        Show(data);
        ChangeType(step);
        return true;
    }

    /// <summary>The arrow of the step at something on the field, which moves with the camera.</summary>
    protected bool Point(Rect? place, int step)
    {
        if (place is null)
            return false;
        SetTarget(place);
        return currentType == step || ShowArrow(step);
    }

    protected bool ShowMultiArrow(int step, Rect place, string identifier)
    {
        if (GetArrowData(step)?.ConvertTutorialUIArrowData() is not { } data)
            return false;
        data.IsMulti = true;
        ui!.AddMultiArrow(data, place, identifier);
        return true;
    }

    protected void UpdateMultiArrow(string identifier, Rect place) => ui!.UpdateMultiArrowData(place, identifier);

    /// <summary>Finds a list and the thing in it.</summary>
    protected bool InitializeScrollView(MarkerName name, int id, bool isNeedScroll)
    {
        if (Manager?.GetMarker(name) is not ScrollViewMarker { Owner.Active: true, ScrollView: { } view })
            return false;
        scrollView = view;
        searchableScrollView ??= view.Owner.FindInParents<ISearchableScrollView<int>>();
        if (searchableScrollView is not { IsInitialized: true } list || list.GetIndex(id) is not (>= 0 and var index))
            return false;
        if (isNeedScroll)
            view.ScrollTo(index, 0.5f);
        return true;
    }

    /// <summary>The arrow at a cell, as soon as its list has come to rest.</summary>
    /// <param name="useOnButton">A tap on the hole does what the cell's button does.</param>
    protected bool ShowScrollViewArrow(ChildMarkerName name, int id, int step, bool useOnButton)
    {
        if (scrollView.OrNull() is not { Owner.Active: true, Content: { } content } || GetArrowData(step) is not { } data)
            return false;
        if (Math.Abs(content.LocalPosition.Y - prevContentY) > 0.01f)
        {
            prevContentY = content.LocalPosition.Y;
            return true;
        }
        if (searchableScrollView?.GetElement(id).GetMarker(name) is not { RectTransform: { } place } cell)
            return false;
        uiHighlight = cell;
        SetTarget(place);
        if (currentType != step || !ui!.ArrowParent.ActiveSelf)
            Show(data);
        if (useOnButton)
            ui!.SetEnableScrollButton(true, cell);
        ChangeType(step);
        return true;
    }

    protected static Rect? GetBuildingSpaceRect(ObjectBase? target) => target.OrNull() is { } house ? GetRect(house.GetFullBounds()) : null;
    protected static Rect? GetRect(MewkinBase? mewkin)
        => mewkin.OrNull()?.Owner.Find<Engine.Physics.Collider>() is { } collider ? GetRect(collider.Bounds) : null;
    protected static Rect GetRect(Bounds bounds)
        => TutorialUtility.ToOverlay(TutorialUtility.CalcRect(TutorialUtility.GetVertices(bounds)));

    /// <param name="onEnd">Called also when somebody else takes the camera.</param>
    protected static void MoveCameraToPosition(Vector3 position, Vector3 offset, float distance, Action onEnd)
    {
        if (TutorialManager.MoveCamera(CameraSpeed, position, offset, distance, onEnd) is { } move)
            move.Killed += onEnd;
    }

    protected static void LockToolsDuaringShowArrows() => Manager?.AddTempFeatureLock(GameFeature.Carpenter);

    /// <summary>A hand shows a gesture, again and again.</summary>
    protected void PlayGesture(TweenSequence? sequence)
    {
        if (sequence is not null)
            ui!.PlayLoopTweenSequence(sequence);
    }

    protected void StopGesture()
    {
        if (ui.IsAlive() && ui.IsPlayTweenSequence)
            ui.StopTweenSequence();
    }
}
