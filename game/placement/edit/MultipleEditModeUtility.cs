/*
 * Tells the edit modes apart, with None kept at 999.
 */
namespace Mewkin2;

public static partial class MultipleEditModeUtility
{
    public enum EditModeType
    {
        Storage = 0,
        Remodeling = 1,
        None = 999,
    }
}
