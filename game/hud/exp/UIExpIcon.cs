/*
 * Supplies an area icon with its image and with the name of its experience sprite, which follows
 * from the chosen variant.
 */
using Engine.Rendering;
using Engine.UI;

namespace Mewkin2;

/// <summary>The area's picture of experience.</summary>
public sealed class UIExpIcon : AreaIcon
{
    public enum Type { S = 0, M = 1, L = 2, TextCount = 3, Btn = 4, Light = 5, Shadow = 6 }

    const string IconNameFormat = "UI_Icon_Exp_{0}";

    public Type expType;
    public Image? expImage;

    protected override Image Picture => expImage ??= Get<Image>()!;
    protected override string SpriteName => GetSpriteName(expType);
    protected override Sprite? Common => CommonUI.I.ExpSprite;

    /// <summary>
    /// The member's own name goes into the format: Type.TextCount gives UI_Icon_Exp_TextCount, so
    /// renaming a member changes the sprite that is asked for.
    /// </summary>
    public static string GetSpriteName(Type type) => string.Format(IconNameFormat, type);
}
