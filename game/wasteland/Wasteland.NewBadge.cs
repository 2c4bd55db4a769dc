/*
 * Remembers in the device's preferences which wastelands the player has opened, as one
 * comma-separated list of identifiers that OnOpenUIScene adds to and Removal takes from.
 */
namespace Mewkin2;

// Which of them the player has had a look at. Kept on the device.
public partial class Wasteland
{
    const string KeyWastelandNewList = "WastelandNewList", FormatWastelandNewBadge = "{0}_{1:D4}_{2:D4}";
    const char KeyWastelandSplitChar = ',';

    static string[] ReadList
        => Preferences.GetText(KeyWastelandNewList).Split(KeyWastelandSplitChar, StringSplitOptions.RemoveEmptyEntries);

    /// <summary>
    /// Area 3 with cell 12, 7 gives "3_0012_0007". DismantlingObject must be set before.
    /// </summary>
    public string GetNewBadgeIdentifier()
        => string.Format(
            System.Globalization.CultureInfo.InvariantCulture, FormatWastelandNewBadge, DismantlingObject!.AreaId,
            DismantlingObject.PositionInfo.PosX, DismantlingObject.PositionInfo.PosY);

    public static bool IsNewBadge(Wasteland wasteland) => !ReadList.Contains(wasteland.GetNewBadgeIdentifier());

    public static void AddReadNewBadge(Wasteland wasteland)
    {
        // Checked first, so an identifier isn't listed twice however often the screen opens.
        if (IsNewBadge(wasteland))
            Save([.. ReadList, wasteland.GetNewBadgeIdentifier()]);
    }

    public static void RemoveNewBadge(Wasteland wasteland)
    {
        if (ReadList is { Length: > 0 } read)
            Save([.. read.Where(known => known != wasteland.GetNewBadgeIdentifier())]);
    }

    static void Save(string[] read) => Preferences.SetText(KeyWastelandNewList, string.Join(KeyWastelandSplitChar, read));
}
