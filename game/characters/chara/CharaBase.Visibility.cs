namespace Mewkin2;

public abstract partial class CharaBase
{
    const float UsualVanishDuration = 0.2f;

    Tween? vanishTween;
    float vanishAlpha = 1f;

    public bool IsShow { get; private set; }

    /// <summary>How much of a hidden character is still to be seen.</summary>
    public float VanishTargetValue { get; set; }

    public event Action? OnShowAction;
    public event Action? OnHideAction;

    /// <summary>In seconds; the camera sets the pace.</summary>
    public static float ShowScaleTime => ServiceLocator<IFieldCamera>.Instance?.VanishDuration ?? UsualVanishDuration;
    public static float HideScaleTime => ShowScaleTime;

    /// <summary>Not while decorations are being edited: all characters stay away then.</summary>
    public void Show(bool isImmediate = false)
    {
        if (FieldManager.IsValid && FieldManager.I.CurrentEditModeType != MultipleEditModeUtility.EditModeType.None)
            return;
        EndVanishTween();
        IsShow = true;
        SetEnableRenderer(true);
        SetVisibleAllHoldObject(true);
        FadeTo(1f, isImmediate ? 0f : ShowScaleTime, () =>
        {
            CachedColliderEnabled = true;
            OnShowAction?.Invoke();
        });
    }

    public void Hide(bool isImmediate = false, Action? onComplete = null)
    {
        EndVanishTween();
        CachedColliderEnabled = false;
        IsShow = false;
        OnHideAction?.Invoke();
        FadeTo(VanishTargetValue, isImmediate ? 0f : HideScaleTime, () =>
        {
            if (VanishTargetValue <= 0f)
            {
                SetEnableRenderer(false);
                SetVisibleAllHoldObject(false);
            }
            onComplete?.Invoke();
        });
    }

    void FadeTo(float alpha, float duration, Action onComplete)
    {
        if (duration > 0f)
        {
            vanishTween = Tweens.FromTo(vanishAlpha, alpha, duration, SetVanishAlpha).Ease(Ease.Linear).OnComplete(onComplete).EndWith(this);
            return;
        }
        SetVanishAlpha(alpha);
        onComplete();
    }

    /// <summary>Whoever waits for a fade hears of its end, also when the next one begins.</summary>
    void EndVanishTween()
    {
        var tween = vanishTween;
        vanishTween = null;
        tween?.Kill(complete: true);
    }

    void SetVanishAlpha(float alpha)
    {
        vanishAlpha = alpha;
        ApplyVanish();
    }

    void ApplyVanish()
    {
        Model.ApplyVanish(vanishAlpha);
        foreach (var obj in holdingObjectList)
            obj.ApplyVanish(vanishAlpha);
    }

    public virtual void SetEnableRenderer(bool enabled) => Model.SetEnableRenderer(enabled);

    public void SetColor(Color color)
    {
        Model.SetColor(color);
        foreach (var obj in holdingObjectList)
            obj.SetColor(color);
    }

    public void SetDefaultColor()
    {
        Model.SetDefaultColor();
        foreach (var obj in holdingObjectList)
            obj.SetDefaultColor();
    }
}
