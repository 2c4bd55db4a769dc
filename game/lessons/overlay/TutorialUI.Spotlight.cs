using Engine.Rendering;
using Engine.UI;

namespace Mewkin2;

// A hole in what covers the game.
public sealed partial class TutorialUI
{
    /// <summary>The shape of the hole.</summary>
    public enum SpotlightType
    {
        Rectangle = 0,
        Circle = 1,
        Custom = 2,
    }

    /// <param name="Target">Stands out of the dimmed interface.</param>
    /// <param name="IsRaycastUnmask">Touches go through the hole, and nowhere else.</param>
    /// <param name="HideSpotlight">Nothing is dimmed.</param>
    /// <param name="Padding">How much larger the hole is than the target.</param>
    /// <param name="ScreenOffset">Moves the arrow.</param>
    /// <param name="ReverseArrow">Mirrors it.</param>
    public sealed record SpotlightData(
        IUIHighlight Target, bool IsRaycastUnmask, bool IsArrowEnabled, bool HideSpotlight, Padding Padding,
        ArrowDirection ArrowDirection, float ArrowDegree,
        Vector2 ScreenOffset, SpotlightType SpotlightType = SpotlightType.Rectangle, bool ReverseArrow = false);

    /// <summary>Negative sides make the hole smaller.</summary>
    public readonly record struct Padding(float Left, float Right, float Top, float Bottom)
    {
        /// <summary>The hole keeps its size and moves.</summary>
        public Padding(Vector2 offset) : this(-offset.X, offset.X, offset.Y, -offset.Y) { }

        public static implicit operator Vector4(Padding padding) => new(padding.Left, padding.Right, padding.Top, padding.Bottom);
        public static implicit operator Padding(Vector4 padding) => new(padding.X, padding.Y, padding.Z, padding.W);

        public override string ToString() => $"({Left}, {Right}, {Top}, {Bottom})";
    }

    static readonly Color transparentColor = new(0, 0, 0, 0), translucentColor = new(0, 0, 0, 0);

    /// <summary>Covers the game. It can't be seen, but it takes touches.</summary>
    public Image fade = null!;

    /// <summary>One for each <see cref="SpotlightType"/>.</summary>
    public Mask[] unmask = [];

    public TargetRectFitter unmaskRect = null!;

    /// <summary>A ring of light around the hole.</summary>
    public SceneObject shine = null!;

    /// <summary>Over the hole, for a cell that has to be tapped while its list stands still.</summary>
    public Button scrollSpotlightButton = null!;

    Holds.Hold? tapLimit;

    /// <summary>Touches reach the game only where the hole is.</summary>
    public bool RaycastTarget { get => fade.TouchTarget; set => fade.TouchTarget = value; }

    /// <summary>The hole follows its target.</summary>
    public bool FitOnLateUpdate { get => unmaskRect.FitOnLateUpdate; set => unmaskRect.FitOnLateUpdate = value; }

    public void FadeIn() => fade.Color = translucentColor;
    public void FadeOut() => fade.Color = transparentColor;

    public void ShowSpotlight(SpotlightData data)
    {
        if (!data.HideSpotlight)
        {
            Utility.StartGlobalUIFade();
            World.Current.FindAll<UITextBalloon>().ForEach(static words => words.StayReadable());
            data.Target.StartHighlight();
        }
        OpenHole(data.Target.RectTransform, data.SpotlightType, data.IsRaycastUnmask, data.Padding);
        shine.SetActiveCheck(!data.HideSpotlight);
        if (data.IsArrowEnabled)
            ShowArrow(
                new ArrowData(data.ArrowDirection, data.ArrowDegree, new Vector3(data.ScreenOffset, 0), isReverse: data.ReverseArrow));
        else
            HideArrow();
    }

    public void ShowSpotlight(RectTransform target, bool isRaycastUnmask, bool isArrowEnabled, bool hideSpotlight)
        => ShowSpotlight(target, isRaycastUnmask, isArrowEnabled, hideSpotlight, Vector4.Zero);

    public void ShowSpotlight(RectTransform target, bool isRaycastUnmask, bool isArrowEnabled, bool hideSpotlight, Vector4 padding)
    {
        ShowSpotlight(target, SpotlightType.Rectangle, isRaycastUnmask, isArrowEnabled, hideSpotlight, padding);
        if (!hideSpotlight)
            FadeIn();
    }

    /// <summary>Only the hole and the arrow.</summary>
    public void ShowSpotlight(
        RectTransform target, SpotlightType type, bool isRaycastUnmask, bool isArrowEnabled, bool hideSpotlight, Vector4 padding)
    {
        OpenHole(target, type, isRaycastUnmask, padding);
        if (isArrowEnabled)
            ShowArrow(new ArrowData(ArrowDirection.Auto, 0, null));
        else
            HideArrow();
    }

    void OpenHole(RectTransform? target, SpotlightType type, bool isRaycastUnmask, Vector4 padding)
    {
        button.Interactable = !isRaycastUnmask;
        if (isRaycastUnmask)
            tapLimit ??= InputManager.GetInstance()?.LimitTaps();
        SetSpotlightType(type, null);
        LetTouchesThrough(isRaycastUnmask);
        SetTarget(target, padding);
        // Most screens are still on their way when something of theirs is pointed at.
        FitOnLateUpdate = true;
    }

    void LetTouchesThrough(bool isOn)
    {
        foreach (var hole in unmask)
            hole.FiltersTouches = isOn;
    }

    public void HideSpotlight(bool isFadeOut)
    {
        tapLimit?.Dispose();
        tapLimit = null;
        if (IsGone)
            return;
        unmaskRect.Owner.SetActiveCheck(false);
        shine.SetActiveCheck(false);
        button.Interactable = true;
        HideArrow();
        if (isFadeOut)
            FadeOut();
    }

    public void SetSpotlightType(SpotlightType type, Sprite? sprite)
    {
        for (var i = 0; i < unmask.Length; i++)
            unmask[i].Owner.SetActiveCheck(i == (int)type);
        if (type == SpotlightType.Custom)
            unmask[(int)type].Sprite = sprite;
        unmaskRect.Owner.SetActiveCheck(true);
    }

    /// <summary>On, only the hole answers; off, everything does.</summary>
    public void SetForceTap(bool enable)
    {
        RaycastTarget = enable;
        button.Interactable = !enable;
        if (enable)
            SetSpotlightType(SpotlightType.Rectangle, null);
        LetTouchesThrough(enable);
    }

    public void SetTarget(RectTransform? target) => unmaskRect.FitTo(target);

    public void SetTarget(RectTransform? target, Vector4 padding)
    {
        SetPadding(padding);
        SetTarget(target);
    }

    /// <param name="place">In units of the overlay.</param>
    public void SetTarget(Rect place) => unmaskRect.FitTo(place);

    public void SetTarget(Rect place, Vector4 padding)
    {
        SetPadding(padding);
        SetTarget(place);
    }

    public void SetPadding(Vector4 padding) => unmaskRect.Padding = padding;

    /// <summary>A tap on the hole does what a tap on the cell would do.</summary>
    public void SetEnableScrollButton(bool isEnable, ChildMarker? cellMarker = null)
    {
        if (scrollSpotlightButton.Owner.ActiveSelf == isEnable)
            return;
        scrollSpotlightButton.Owner.SetActive(isEnable);
        var cell = isEnable ? cellMarker.OrNull()?.Get<Button>() ?? cellMarker.OrNull()?.Owner.Find<Button>() : null;
        scrollSpotlightButton.Click = cell?.Click ?? new SavedEvent();
    }
}
