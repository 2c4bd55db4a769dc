using Engine.UI;

/// <summary>Lets everything that belongs to a button look disabled with it.</summary>
public sealed class UIButtonInteractableGroup : Component
{
    public Color defaultColor = Color.White;
    public Color disabledColor = new(0.7f, 0.7f, 0.7f);

    /// <summary>What a screen darkens leans to this.</summary>
    public Color shadowHue = Color.Black;

    /// <summary>For graphics that change more than their tint.</summary>
    public DisabledLook[] disabledLooks = [];

    [Saved] bool wearsDisabledLooks;
    Color defaultDisabledColor;
    Button? button;
    Graphic[] graphics = [];
    bool preInteractable;

    protected override void OnCreate()
    {
        button = Get<Button>();
        graphics = [.. Owner.FindAll<Graphic>(inactive: true)];
        defaultDisabledColor = disabledColor;
    }

    protected override void OnEnable() => Reload();

    protected override void OnLateUpdate()
    {
        if (button is not null && button.Interactable != preInteractable)
            Reload();
    }

    public void Reload()
    {
        preInteractable = button?.Interactable ?? true;
        foreach (var graphic in graphics)
            if (graphic.IsAlive())
                graphic.Tint = preInteractable ? defaultColor : disabledColor;
        if (wearsDisabledLooks != preInteractable)
            return;
        wearsDisabledLooks = !preInteractable;
        Get<ButtonAnimation>()?.OnChangeInteractable();
        foreach (var look in disabledLooks)
            if (look.graphic.IsAlive())
                look.Swap();
    }

    /// <summary>Seen from the next reload on.</summary>
    public void SetDisabledColor(Color color)
        => disabledColor = new Color(
            color.R + (1 - color.R) * shadowHue.R, color.G + (1 - color.G) * shadowHue.G, color.B + (1 - color.B) * shadowHue.B,
            color.A);

    public void ResetDisabledColor() => disabledColor = defaultDisabledColor;

    /// <summary>Only this group colours the button from now on.</summary>
    public void Reset()
    {
        if (button is not null)
            (button.NormalTint, button.PressedTint, button.DisabledTint) = (Color.White, Color.White, Color.White);
    }
}
