using Engine.UI;
using Vorneth.CanvasUIExtension;
using Ease = Vorneth.CanvasUIExtension.Ease;

namespace Mewkin2;

/// <summary>Grows a little while it appears.</summary>
public sealed class UITransitionMewkinDialog : UITransitionMewkinFadeOutBase
{
    const float SmallestScale = 0.8f;

    protected override void Apply(float value)
    {
        SetAlpha(value);
        SetScale(value, SmallestScale, 1f);
    }

    public void SetScale(float value, float start, float end)
        => Transform.LocalScale = new Vector3(start + (end - start) * Math.Clamp(value, 0f, 1f));
}

/// <summary>Rises from below, and is clearly seen long before it arrives.</summary>
public sealed class UITransitionMewkinCommonDialog : UITransitionMewkinBase
{
    public RectTransform targetRect = null!;
    public float startAndEndLocalPosY = -300f;
    public CanvasGroup? canvasGroup;
    public float alphaMag = 5f;

    protected override void OnCreate()
    {
        canvasGroup ??= Owner.FindInParents<CanvasGroup>(inactive: true);
        base.OnCreate();
    }

    protected override void Apply(float value)
    {
        targetRect.LocalPosition = targetRect.LocalPosition with { Y = (1f - value) * startAndEndLocalPosY };
        if (canvasGroup is not null)
            canvasGroup.Alpha = alphaMag * value;
    }
}

/// <summary>Grows out of a point and shrinks back into it.</summary>
public sealed class UITransitionMewkinScale : UITransitionMewkinBase
{
    /// <summary>A size of nothing has no way back.</summary>
    const float SmallestScale = 0.001f;

    public RectTransform targetRect = null!;

    protected override void Apply(float value) => SetScale(value);

    public void SetScale(float scale)
    {
        scale = Math.Max(scale, SmallestScale);
        targetRect.LocalScale = new Vector3(scale, scale, targetRect.LocalScale.Z);
    }
}

/// <summary>Its groups come in from the edges, and fade out where they are.</summary>
public sealed class UITransitionMewkinCommon : UITransitionMewkinFadeOutBase
{
    public AnchorTarget left = new();
    public AnchorTarget leftTop = new();
    public AnchorTarget right = new();
    public AnchorTarget top = new();
    public AnchorTarget buttom = new();
    public TransitionAnchor visible = TransitionAnchor.All;

    AnchorGroups? groups;

    protected override void OnCreate()
    {
        groups = new AnchorGroups(left, leftTop, right, top, buttom);
        groups.Initialize(Transform, isInitialShow);
        base.OnCreate();
    }

    /// <summary>A layout may have placed the groups meanwhile, and the canvas has its size now.</summary>
    protected override void OnStart()
    {
        if (!HasRun)
            groups!.Initialize(Transform, isInitialShow);
    }

    protected override bool IsPartial => visible != TransitionAnchor.All;

    public void SetVisible(TransitionAnchor anchors) => visible = anchors;

    /// <summary>The groups at these edges, to be moved by hand.</summary>
    public AnchorTarget[] GetList(TransitionAnchor anchors) => groups!.GetList(anchors);

    /// <summary>Never further out than they are.</summary>
    /// <param name="value">0 is hidden, 1 shown.</param>
    public void MoveIn(AnchorTarget[] targets, float value) => AnchorGroups.MoveIn(targets, value);

    /// <summary>Never further in than they are.</summary>
    /// <inheritdoc cref="MoveIn"/>
    public void MoveOut(AnchorTarget[] targets, float value) => AnchorGroups.MoveOut(targets, value);

    /// <summary>Moves in what is named and out what isn't.</summary>
    /// <param name="duration">Below 0 as long as a show.</param>
    /// <param name="ease">Unless it is to look like a show.</param>
    public void Change(
        TransitionAnchor anchors, float duration = -1f, Ease.Type? ease = null, OnStartTransotion? onStart = null,
        OnCompleteTransotion? onComplete = null)
    {
        visible = anchors;
        groups!.Change(this, anchors, duration < 0f ? showDuration : duration, ease ?? showEaseType, onStart, onComplete);
    }

    public override void Show(OnCompleteTransotion? onComplete = null)
    {
        if (CurrentState == UITransitionState.Hide)
            groups!.Move(TransitionAnchor.None, 1f);
        base.Show(onComplete);
    }

    protected override void Apply(float value)
    {
        SetAlpha(1f);
        groups!.Move(visible, value);
    }
}

/// <summary>Simply fades.</summary>
public sealed class UIEffectTransition : UITransitionMewkinFadeOutBase
{
    protected override void Apply(float value) => SetAlpha(value);
}
