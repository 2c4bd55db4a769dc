/*
 * Packs the conditions of an edit into one value, and gives each bit except None a method that
 * asks for it. The values are distinct powers of two, so they can be joined: NewPlacement | Buy is
 * 3, and both methods then answer true. A new condition needs an unused bit, the next being 256.
 */
namespace Mewkin2;

[Flags]
public enum EditModeFlag
{
    None = 0,

    /// <summary>It has never stood anywhere before.</summary>
    NewPlacement = 1,

    /// <summary>It is paid for when it is put down.</summary>
    Buy = 2,

    FirstBuyFacility = 4,
    DisableStock = 8,
    DisableRotation = 16,
    PlacedFromStock = 32,

    /// <summary>The next copy follows when it is put down.</summary>
    ContinuousArrangement = 64,

    PlacedFromShelf = 128,
}

public static class EditModeExtension
{
    public static bool IsNewPlacement(this EditModeFlag flag) => flag.HasFlag(EditModeFlag.NewPlacement);
    public static bool IsBuy(this EditModeFlag flag) => flag.HasFlag(EditModeFlag.Buy);
    public static bool IsFirstBuyFacility(this EditModeFlag flag) => flag.HasFlag(EditModeFlag.FirstBuyFacility);
    /// <summary>
    /// Stock and rotation are allowed unless forbidden, so these two answers are negated: None
    /// gives true, 8 gives false here.
    /// </summary>
    public static bool IsEnableStock(this EditModeFlag flag) => !flag.HasFlag(EditModeFlag.DisableStock);
    public static bool IsEnableRotation(this EditModeFlag flag) => !flag.HasFlag(EditModeFlag.DisableRotation);
    public static bool IsPlacedFromStock(this EditModeFlag flag) => flag.HasFlag(EditModeFlag.PlacedFromStock);
    public static bool IsContinuousArrangement(this EditModeFlag flag) => flag.HasFlag(EditModeFlag.ContinuousArrangement);
    public static bool IsPlacedFromShelf(this EditModeFlag flag) => flag.HasFlag(EditModeFlag.PlacedFromShelf);
}
