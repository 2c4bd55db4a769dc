namespace Engine.Rendering;

/// <summary>
/// Faults of drivers that the game works around, by the names that drivers give themselves. Each says where it was seen, so
/// that it can go once nobody has such a driver any more.
/// </summary>
static class DriverFaults
{
    /// <summary>
    /// Mesa's llvmpipe 22.3.6 frees the sign of a finished piece of drawing (a fence) while one of its threads still writes
    /// there. That can end the program. See <see cref="HeldSigns"/>.
    /// </summary>
    public static bool FreesSignsTooSoon(string driver) => driver.StartsWith("llvmpipe", StringComparison.Ordinal);

    /// <summary>Apple's, since macOS 12: images that come by way of a buffer may show what it holds later. Known from others.</summary>
    public static bool ScramblesStagedImages => OperatingSystem.IsMacOS();

    /// <summary>
    /// Mesa's zink 22.3.6, which draws by way of Vulkan: where a picture draws shadows into one map to keep them, and then
    /// others into the next, the kept ones mostly lie in the wrong places.
    /// </summary>
    public static bool MisplacesKeptShadows(string driver) => driver.StartsWith("zink", StringComparison.Ordinal);
}
