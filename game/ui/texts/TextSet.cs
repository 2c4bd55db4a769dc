namespace Multilingual;

/// <summary>The texts of one category in one language.</summary>
public sealed class TextSet : DataAsset, ISaveHooks
{
    [Saved] List<int> m_Key = [];
    [Saved] List<string> m_Text = [];

    readonly Dictionary<int, int> m_KeyToTextIndex = [];

    public TextSet() { }

    public TextSet(IEnumerable<KeyValuePair<int, string>> texts)
    {
        foreach (var (key, text) in texts)
        {
            m_Key.Add(key);
            m_Text.Add(text);
        }
        RefreshMap();
    }

    public IReadOnlyList<int> Keys => m_Key;

    /// <summary>None for an id that the set lacks.</summary>
    public string? Get(int id) => m_KeyToTextIndex.TryGetValue(id, out var index) ? m_Text[index] : null;

    void ISaveHooks.AfterLoad() => RefreshMap();

    void RefreshMap()
    {
        m_KeyToTextIndex.Clear();
        for (var i = 0; i < m_Key.Count; i++)
            m_KeyToTextIndex.Add(m_Key[i], i);
    }
}
