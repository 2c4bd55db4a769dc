using Engine.Rendering;

namespace Mewkin2.Net;

public interface IIconRecord
{
    /// <summary>With <paramref name="cache"/> the record keeps the icon, and gives it at once from then on.</summary>
    Task<Sprite?> LoadIconAsync(bool cache = true, CancellationToken cancellation = default);
}

public static class IconRecordExtensions
{
    /// <summary>Hands over the icon when it is there; nobody is called when it can't be loaded.</summary>
    public static void LoadIcon(this IIconRecord record, Action<Sprite?>? callback = null, bool cache = true) =>
        record.LoadIconAsync(cache).HandTo(callback);
}
