namespace Mewkin2;

// Fading: out of the camera's way, and on request.
public abstract partial class ObjectBase
{
    const string DitherKeyword = "ENABLE_DITHER";
    const float UsualVanishDuration = 0.25f;
    const float SHOW_SCALE_TIME = 0.3f, SHOW_APPEAR_TIME = 0.4f, HIDE_SCALE_TIME = 0.3f;

    /// <summary>Fades when the camera comes near.</summary>
    public bool isVanish;

    bool isApplyVanish, isFadingBack;
    float vanishAlpha = 1f;
    Tween? vanishTween;

    static ObjectBase() => FrameTask.Expect(typeof(ObjectBase));

    /// <summary>Faded, wherever the camera is.</summary>
    public bool IsForceVanish { get; set; }

    /// <summary>How much of it stays when it fades.</summary>
    public float VanishTargetValue { get; set; }

    public bool IsDisableVanish { get; set; }

    /// <summary>It is faded, or on the way there or back.</summary>
    public bool IsApplyVanish => isApplyVanish;

    public bool IsShow { get; private set; } = true;
    public static float VanishDuration => Camera?.VanishDuration ?? UsualVanishDuration;

    protected virtual float VanishStartDistance => Camera?.VanishStartDistance ?? 0f;

    protected virtual bool IsVanish => isVanish;

    protected virtual bool IsUpdateVanish => true;

    // How a kind may show and hide by growing and shrinking.
    protected virtual float ShowScaleTime => SHOW_SCALE_TIME;
    protected virtual float ShowAppearTime => SHOW_APPEAR_TIME;
    protected virtual float HideScaleTime => HIDE_SCALE_TIME;
    protected virtual Vector3 HideScaleValue => new(0.001f);

    protected virtual void OnBeginStartVanish() { }
    protected virtual void OnChangeVanish(float val) { }
    protected virtual void OnBeginEndVanish(bool isImmediate) { }
    protected virtual void OnCompleteEndVanish() { }
    protected virtual void OnShow(bool isImmediate) { }
    protected virtual void OnHide(bool isImmediate) { }

    public bool IsVanishDistance()
    {
        if (Camera is not { } camera)
            return false;
        var eye = camera.CachedTransform;
        var distance = Vector3.DistanceSquared(eye.LocalPosition, CachedTransform.Position)
            - (fullBounds.IsEmpty ? 0f : Extents.LengthSquared());
        var (far, start) = (camera.NotVanishDistance, VanishStartDistance);
        // From high up, things hide nothing.
        if (distance >= far * far && eye.LocalEuler.X >= camera.NotVanishAngleX)
            return false;
        return distance <= start * start;
    }

    /// <summary>Right before the camera, it is faded from the start.</summary>
    void CheckInitialVanish()
    {
        if (IsVanish && IsVanishDistance())
            StartVanish(true, false);
    }

    public void UpdateVanishForce(bool isImmediate) => UpdateVanish(isImmediate, true);

    public void UpdateVanish(bool isImmediate, bool isForceRefresh)
    {
        if (!IsForceVanish && (!IsVanish || !IsUpdateVanish && !isForceRefresh))
            return;
        var isNear = IsVanishDistance();
        if (IsDisableVanish || !isNear && !IsForceVanish)
        {
            if (isApplyVanish && !isFadingBack || isForceRefresh)
                EndVanish(isImmediate);
        }
        else if (!isApplyVanish || isFadingBack || isForceRefresh)
            StartVanish(isImmediate || Screens?.IsStoreOpen == true, isNear);
    }

    /// <param name="isDistanceReason">It comes back by itself if the camera has left when it is gone.</param>
    public void StartVanish(bool isImmediate, bool isDistanceReason)
    {
        if (IsDisableVanish)
            return;
        SetEnableCollider(false);
        OnBeginStartVanish();
        vanishTween?.Kill();
        (isApplyVanish, isFadingBack) = (true, false);
        if (isImmediate)
        {
            Fade(VanishTargetValue);
            EndFadeOut();
            return;
        }
        vanishTween = Tweens.FromTo(vanishAlpha, VanishTargetValue, VanishDuration, Fade).Ease(Ease.Linear).EndWith(this).OnComplete(() =>
        {
            EndFadeOut();
            if (isDistanceReason && !IsForceVanish && !IsVanishDistance())
                EndVanish(true);
        });
    }

    void EndFadeOut()
    {
        if (VanishTargetValue <= 0f)
            SetEnableRenderer(false);
    }

    public void EndVanish(bool isImmediate)
    {
        SetEnableRenderer(true);
        vanishTween?.Kill();
        isFadingBack = true;
        OnBeginEndVanish(isImmediate);
        if (isImmediate)
        {
            Fade(1f);
            EndFadeIn();
        }
        else
            vanishTween = Tweens.FromTo(vanishAlpha, 1f, VanishDuration, Fade).Ease(Ease.Linear).EndWith(this).OnComplete(EndFadeIn);
    }

    void ForgetVanish()
    {
        vanishTween?.Kill();
        isApplyVanish = false;
        isFadingBack = false;
        IsForceVanish = false;
        IsShow = true;
        foreach (var coat in coats)
            coat.Alpha = 1f;
        SetEnableRenderer(true);
        SetEnableCollider(true);
        Fade(1f);
    }

    void EndFadeIn()
    {
        isApplyVanish = isFadingBack = false;
        SetEnableCollider(true);
        OnCompleteEndVanish();
    }

    void Fade(float alpha)
    {
        vanishAlpha = alpha;
        ApplyVanish();
        OnChangeVanish(alpha);
    }

    internal void ApplyVanish()
    {
        foreach (var coat in coats)
        {
            var alpha = vanishAlpha * coat.Alpha;
            coat.Material.Switch(DitherKeyword, alpha < 1f);
            if (coat.HasColor)
                coat.Material.Set(ShaderPropertyId._Color, coat.Material.GetColor(ShaderPropertyId._Color) with { A = alpha });
        }
        foreach (var renderer in ParticleSystemRenderers)
            renderer.SetEnableCheck(vanishAlpha > 0f);
    }

    /// <summary>Makes a part of the object fainter than the rest, until it is told to be as solid again.</summary>
    public void RegistOverrideVanishObject(SceneObject target, float alpha, float duration)
        => FadePart(target, Math.Min(alpha, 1f), duration).Forget();

    async FrameTask FadePart(SceneObject target, float alpha, float duration)
    {
        for (var passed = 0f; passed < duration; passed += Time.deltaTime)
        {
            Approach(target, alpha, passed / duration);
            await Wait.NextFrame();
            if (!this.IsAlive())
                return;
        }
        Approach(target, alpha, 1f);
    }

    /// <summary>Goes a share of the way that is left.</summary>
    void Approach(SceneObject target, float alpha, float share)
    {
        foreach (var coat in coats)
            if (coat.Renderer.IsAlive() && coat.Renderer.Transform.IsChildOf(target.Transform))
                coat.Alpha = float.Lerp(coat.Alpha, alpha, share);
        ApplyVanish();
    }

    public void Show(bool isImmediate, Action<ObjectBase>? onComplete = null)
    {
        (IsShow, IsForceVanish) = (true, false);
        // What never fades for the camera doesn't notice by itself that it may come back.
        if (!IsVanish && isApplyVanish)
            EndVanish(isImmediate);
        if (isImmediate)
        {
            UpdateVanish(true, true);
            onComplete?.Invoke(this);
        }
        else if (onComplete is not null)
            this.CallWaitForSeconds(VanishDuration, () => onComplete(this));
        OnShow(isImmediate);
    }

    public void Hide(bool isImmediate, Action? onTweenComplete = null)
    {
        (IsShow, IsForceVanish) = (false, true);
        if (isImmediate)
        {
            UpdateVanish(true, true);
            onTweenComplete?.Invoke();
        }
        else if (onTweenComplete is not null)
            this.CallWaitForSeconds(VanishDuration, onTweenComplete);
        OnHide(isImmediate);
    }

    /// <summary>It is being put away.</summary>
    public virtual void OnStartStockDirector() => Hide(true);
}
