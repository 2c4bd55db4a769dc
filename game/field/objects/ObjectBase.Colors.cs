using Engine.Rendering;

namespace Mewkin2;

// Tints, highlights and blinking.
public abstract partial class ObjectBase
{
    public enum BlinkType
    {
        None = 0,
        Dark = 1,
        Light = 2,
    }

    static readonly Color NoAddColor = new(0, 0, 0);

    public BlinkData? blinkData;
    BlinkType blinkType;
    bool isPauseBlinkColor;
    float blinkColorTime;

    /// <summary>A tint or a highlight lies on the object.</summary>
    public bool IsChangeColor { get; private set; }

    protected virtual bool IsEnabelChangeColor => true;

    protected virtual void OnSetColor(Color color) { }
    protected virtual void OnSetAddColor(Color addColor) { }
    protected virtual void OnSetDefaultColor() { }

    /// <summary>The colour's alpha stays out of it: that belongs to the fade.</summary>
    public void SetColor(Color color)
    {
        if (!IsEnabelChangeColor)
            return;
        if (this.IsAlive())
            foreach (var coat in coats)
                if (!coat.IgnoresTints)
                    coat.Material.Set(ShaderPropertyId._Color, color with { A = vanishAlpha * coat.Alpha });
        OnSetColor(color);
        IsChangeColor = true;
    }

    public void SetAddColor(Color addColor)
    {
        if (!IsEnabelChangeColor)
            return;
        if (this.IsAlive())
            foreach (var coat in coats)
                if (!coat.IgnoresTints)
                    coat.Material.Set(ShaderPropertyId._AddColor_ForHightlight, addColor with { A = addColor.A * coat.Alpha });
        OnSetAddColor(addColor);
        IsChangeColor = true;
    }

    /// <summary>Highlights stay.</summary>
    public void SetDefaultColor()
    {
        if (!IsEnabelChangeColor)
            return;
        if (this.IsAlive())
            foreach (var coat in coats)
                if (coat.HasColor)
                    coat.Material.Set(
                        ShaderPropertyId._Color,
                        coat.Default with { A = (isApplyVanish ? vanishAlpha : coat.Default.A) * coat.Alpha });
        IsChangeColor = false;
        OnSetDefaultColor();
    }

    public void StartBlinkColor(BlinkType type)
    {
        blinkData ??= Screens?.CommonBlinkData;
        SetDefaultColor();
        (blinkType, blinkColorTime, isPauseBlinkColor) = (type, 0f, false);
    }

    public void EndBlinkColor()
    {
        (blinkType, isPauseBlinkColor) = (BlinkType.None, false);
        SetDefaultColor();
        SetAddColor(NoAddColor);
    }

    public void PauseBlinkColor() => isPauseBlinkColor = true;
    public void UnPauseBlinkColor() => isPauseBlinkColor = false;
    public void ChangeBlinkData(BlinkData? data) => blinkData = data;

    /// <summary>Where the object can't stay, it stops blinking.</summary>
    void UpdateEditModeColor()
    {
        if (IsEditMode && !IsCanEditApply)
            isPauseBlinkColor = true;
        else if (isPauseBlinkColor)
        {
            isPauseBlinkColor = false;
            SetDefaultColor();
        }
    }

    void UpdateBlinkColor()
    {
        if (blinkType == BlinkType.None || isPauseBlinkColor || !blinkData.IsAlive())
            return;
        blinkColorTime += Time.deltaTime * blinkData.Speed;
        var wave = MathF.Sin(blinkColorTime) + 1f;
        if (blinkType == BlinkType.Light)
        {
            var bright = blinkData.MinBright + wave * 0.5f * (blinkData.MaxBright - blinkData.MinBright);
            SetAddColor(new Color(bright, bright, bright));
        }
        else
        {
            var bright = 0.9f - 0.25f * wave;
            SetColor(new Color(bright, bright, bright));
        }
    }
}
