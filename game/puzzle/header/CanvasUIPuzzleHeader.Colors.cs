/*
 * Darkens buttons and covers for a while and puts their looks back. StartSkill sets both colours,
 * and EndSkill or CancelSkill resets them; each reset does nothing unless its flag says that a
 * change was made. The buttons' looks reset themselves, while the covers get back the colours that
 * OnStart read, paired by index.
 */
namespace Mewkin2.Puzzle;

// How dark what can't be used looks.
public sealed partial class CanvasUIPuzzleHeader
{
    public static readonly Color ButtonDisableColorMoreDarker = new(100 / 255f, 100 / 255f, 100 / 255f);
    public static readonly Color ObjectDisableColorMoreDarker = Color.Black.WithAlpha(165 / 255f);

    Color[] disableImageColorList = [];
    bool isChangeObjectDisabledColor, isChangeButtonDisabledColor;

    /// <summary>
    /// A button without the component yields null, which OfType drops.
    /// </summary>
    IEnumerable<UIButtonInteractableGroup> ButtonLooks
        => btnList.Select(static button => button.Get<UIButtonInteractableGroup>()).OfType<UIButtonInteractableGroup>();

    /// <param name="color">Of all buttons that can't be pressed.</param>
    /// <param name="ignoreSkill">Leaves out the skills that could not be used before.</param>
    public void SetButtonDisabledColorChange(Color color, bool ignoreSkill)
    {
        isChangeButtonDisabledColor = true;
        for (var type = ButtonType.Auto; type < ButtonType.Max; type++)
        {
            // The && binds tighter than the ||: a skill that is off is left out only with
            // ignoreSkill, a button without the component in either case. SkillB - SkillA gives 1,
            // the index of the second skill.
            if (ignoreSkill && IsSkill(type) && !skill.GetEnable(type - ButtonType.SkillA)
                || btnList[(int)type].Get<UIButtonInteractableGroup>() is not { } look)
                continue;
            look.SetDisabledColor(color);
            look.Reload();
        }
    }

    public void SetObjectDisabledColorChange(Color color)
    {
        isChangeObjectDisabledColor = true;
        foreach (var image in disableImageList)
            image.Color = color;
    }

    public void ResetButtonDisabledColor()
    {
        if (!isChangeButtonDisabledColor)
            return;
        isChangeButtonDisabledColor = false;
        foreach (var look in ButtonLooks)
        {
            look.ResetDisabledColor();
            look.Reload();
        }
    }

    public void ResetObjectDisabledColor()
    {
        if (!isChangeObjectDisabledColor)
            return;
        isChangeObjectDisabledColor = false;
        foreach (var (image, color) in disableImageList.Zip(disableImageColorList))
            image.Color = color;
    }

    public void ReloadButtonDisabled()
    {
        foreach (var look in ButtonLooks)
            look.Reload();
    }
}
