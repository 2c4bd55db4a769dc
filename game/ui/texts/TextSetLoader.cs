using Multilingual;

namespace Mewkin2;

/// <summary>Takes the embedded texts from what comes with the program, since they must be there before any download.</summary>
public sealed class TextSetLoader : ITextSetLoader
{
    public void Load(Language language, Category category, Action<TextSet>? onComplete, Action<Exception>? onError)
    {
        var path = CreatePath(language, category);
        if (category.ToString() == TextHolder.EmbeddedCategoryName && Assets.Find<TextSet>(path) is { } embedded)
            onComplete?.Invoke(embedded);
        else
            AssetBundleResources.Load<TextSet>(path).ObserveSuccess(onComplete).ObserveFail(onError);
    }

    public static string CreatePath(Language language, Category category) => $"text/{language}/{category}".ToLowerInvariant();
}
