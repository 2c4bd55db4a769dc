using Multilingual;

namespace Mewkin2;

/// <summary>The words of all screens that show missions. Once loaded they stay: the player comes back all the time.</summary>
static class MissionScreenTexts
{
    static readonly Category[] category = [Category.MissionUI];

    /// <summary>A screen without its words is of no use, and had better not open.</summary>
    public static async Task Load()
    {
        if (TextHolder.I.IsLoaded(Category.MissionUI))
            return;
        Exception? failure = null;
        await TextHolder.I.LoadAwaitable(category, error => failure = error);
        if (failure is null)
            return;
        TextHolder.I.Unload(category);
        throw new InvalidOperationException("The texts of the missions can't be loaded.", failure);
    }
}
