/*
 * Fades a character and what it holds in and out. Show and Hide first finish the fade under way,
 * then set IsShow and call FadeTo, which runs one reused tween or, without a duration, jumps to
 * the goal. Both ways end in EndFade, which goes by IsShow to switch the collider or the renderers
 * and then calls whoever waits.
 */
namespace Mewkin2;

public abstract partial class CharaBase
{
    const float UsualVanishDuration = 0.2f;

    /// <summary>One for all fades.</summary>
    Tween? vanishTween;

    /// <summary>
    /// Kept in fields because the tween is made once: its lambda reads start and goal afresh at
    /// each step, so a restart can fade between other values.
    /// </summary>
    float vanishAlpha = 1f, vanishStart, vanishGoal;
    Action? onVanishEnd;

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
        // Has to come before IsShow changes: the fade that is cut short ends in EndFade, which
        // must still see the direction it was going.
        EndVanishTween();
        IsShow = true;
        SetEnableRenderer(true);
        SetVisibleAllHoldObject(true);
        FadeTo(1f, isImmediate ? 0f : ShowScaleTime, null);
    }

    public void Hide(bool isImmediate = false, Action? onComplete = null)
    {
        EndVanishTween();
        // Taps and casts lose it at once, while the renderers stay on until EndFade so that the
        // fade can be seen.
        CachedColliderEnabled = false;
        IsShow = false;
        OnHideAction?.Invoke();
        FadeTo(VanishTargetValue, isImmediate ? 0f : HideScaleTime, onComplete);
    }

    void FadeTo(float alpha, float duration, Action? onComplete)
    {
        (vanishStart, vanishGoal, onVanishEnd) = (vanishAlpha, alpha, onComplete);
        if (duration <= 0f)
        {
            SetVanishAlpha(alpha);
            EndFade();
            return;
        }
        if (vanishTween is null)
            vanishTween = Tweens.FromTo(0f, 1f, 1f, share => SetVanishAlpha(float.Lerp(vanishStart, vanishGoal, share)))
                .Ease(Ease.Linear).OnComplete(EndFade).EndWith(this);
        else
            vanishTween.Restart();
        // The tween takes 1 second at speed 1, so a fade of 0.2 seconds needs speed 5. Zero never
        // gets here, as it returned above.
        vanishTween.Speed = 1f / duration;
    }

    void EndFade()
    {
        if (IsShow)
        {
            CachedColliderEnabled = true;
            OnShowAction?.Invoke();
        }
        else if (VanishTargetValue <= 0f)
        {
            // Only for somebody wholly hidden: with a VanishTargetValue of 0.3 the renderers stay
            // on and it remains faintly visible.
            SetEnableRenderer(false);
            SetVisibleAllHoldObject(false);
        }
        var told = onVanishEnd;
        // Emptied before the call, so that a callback which begins another fade doesn't have its
        // new onVanishEnd wiped out.
        onVanishEnd = null;
        told?.Invoke();
    }

    /// <summary>Whoever waits for a fade hears of its end, also when the next one begins.</summary>
    void EndVanishTween() => vanishTween?.Kill(complete: true);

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
