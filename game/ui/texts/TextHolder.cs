using System.Runtime.CompilerServices;
using Mewkin2;

namespace Multilingual;

/// <summary>
/// Every text that the player reads, by category and id. A category stays as long as somebody who loaded it hasn't
/// unloaded it.
/// </summary>
public sealed class TextHolder
{
    public const string EmbeddedCategoryName = nameof(Category.Embedded);

    /// <summary>A category that somebody uses or that is on its way.</summary>
    sealed class Entry
    {
        public TextSet? Set;
        public int Users;
        public readonly List<Action<Exception?>> Waiting = [];
    }

    static TextHolder? instance;

    readonly Dictionary<Category, Entry> m_CategoryToTextSet = [];
    ITextSetLoader m_Loader = new TextSetLoader();

    static TextHolder() => World.Ended += static () => instance = null;

    TextHolder() { }

    public static TextHolder I => instance ??= new TextHolder();

    public Language CurrentLanguage { get; private set; }

    public void Initialize(ITextSetLoader loader, Language defaultLanguage) => (m_Loader, CurrentLanguage) = (loader, defaultLanguage);

    /// <summary>None while the category isn't loaded, and for an id that it lacks.</summary>
    public string? Get(Category category, int id) => m_CategoryToTextSet.GetValueOrDefault(category)?.Set?.Get(id);

    /// <param name="id">Its type tells the category.</param>
    public string? Get<TId>(TId id) where TId : struct, Enum => Get(CategoryOf<TId>.Value, Unsafe.As<TId, int>(ref id));

    static class CategoryOf<TId>
    {
        public static readonly Category Value = Enum.Parse<Category>(typeof(TId).Name["TextId".Length..]);
    }

    /// <summary>Who uses a category loads it even then: that is what keeps it.</summary>
    public bool IsLoaded(Category category) => m_CategoryToTextSet.GetValueOrDefault(category)?.Set is not null;

    /// <summary>
    /// Loads the categories one after the other. The caller uses all of them from now on, until it unloads them, whether
    /// they could be loaded or not.
    /// </summary>
    /// <param name="onComplete">Runs at once when all of them are there.</param>
    public void Load(IReadOnlyList<Category> categories, Action? onComplete = null, Action<Exception>? onError = null)
    {
        foreach (var category in categories)
        {
            if (!m_CategoryToTextSet.TryGetValue(category, out var entry))
                m_CategoryToTextSet.Add(category, entry = new Entry());
            entry.Users++;
        }
        LoadFrom(0, categories, onComplete, onError);
    }

    /// <summary>Ends when the categories are there, or after an error.</summary>
    public Task LoadAwaitable(IReadOnlyList<Category> categories, Action<Exception>? onError = null)
    {
        var done = new TaskCompletionSource();
        Load(categories, done.SetResult, error =>
        {
            onError?.Invoke(error);
            done.SetResult();
        });
        return done.Task;
    }

    /// <summary>To be called once for each load.</summary>
    public void Unload(IReadOnlyList<Category> categories)
    {
        foreach (var category in categories)
            if (m_CategoryToTextSet.TryGetValue(category, out var entry) && --entry.Users <= 0 && entry.Waiting.Count == 0)
                m_CategoryToTextSet.Remove(category);
    }

    public void ChangeLanguage(Language language, Action? onComplete = null, Action<Exception>? onError = null)
    {
        CurrentLanguage = language;
        Category[] loaded = [.. m_CategoryToTextSet.Where(static c => c.Value.Set is not null).Select(static c => c.Key)];
        Reload(0, loaded, onComplete, onError);
    }

    void LoadFrom(int index, IReadOnlyList<Category> categories, Action? onComplete, Action<Exception>? onError)
    {
        for (; index < categories.Count; index++)
        {
            var category = categories[index];
            // It is there, or whoever wanted it has left meanwhile.
            if (!m_CategoryToTextSet.TryGetValue(category, out var entry) || entry.Set is not null)
                continue;
            var next = index + 1;
            entry.Waiting.Add(error =>
            {
                if (error is null)
                    LoadFrom(next, categories, onComplete, onError);
                else
                    onError?.Invoke(error);
            });
            if (entry.Waiting.Count == 1)
                m_Loader.Load(
                    CurrentLanguage, category, set => Finish(category, entry, set, null),
                    error => Finish(category, entry, null, error));
            return;
        }
        onComplete?.Invoke();
    }

    void Finish(Category category, Entry entry, TextSet? set, Exception? error)
    {
        entry.Set = set;
        Action<Exception?>[] waiting = [.. entry.Waiting];
        entry.Waiting.Clear();
        if (entry.Users <= 0)
            m_CategoryToTextSet.Remove(category);
        waiting.ForEachGuarded(told => told(error));
    }

    void Reload(int index, Category[] categories, Action? onComplete, Action<Exception>? onError)
    {
        if (index == categories.Length)
        {
            onComplete?.Invoke();
            return;
        }
        m_Loader.Load(CurrentLanguage, categories[index], set =>
        {
            if (m_CategoryToTextSet.TryGetValue(categories[index], out var entry))
                entry.Set = set;
            Reload(index + 1, categories, onComplete, onError);
        }, onError);
    }
}
