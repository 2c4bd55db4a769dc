using Engine.Rendering;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Loads icons for a place that shows one thing after the other: only the one asked for last arrives.</summary>
sealed class LatestIcon
{
    int request;

    /// <param name="onLoad">Gets none when there is no icon to be had.</param>
    public void Load(IIconRecord? record, Action<Sprite?> onLoad) => Load(record, onLoad, ++request).Forget();

    public void Cancel() => request++;

    async Task Load(IIconRecord? record, Action<Sprite?> onLoad, int number)
    {
        var icon = await record.LoadIconOrNone(cache: true);
        if (number == request)
            onLoad(icon);
    }
}
