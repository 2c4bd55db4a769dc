using System.Collections;
using System.Text;

namespace Vorneth.Net;

/// <summary>One field of a header: its name as first given, and its values in order.</summary>
public sealed class HttpHeaderField(string key, List<string> values)
{
    public readonly string Key = key;
    public readonly List<string> Values = values;
}

/// <summary>The header of a request or a response. Names are found whatever their case, and keep the order they came in.</summary>
public sealed class HttpHeaders : IEnumerable<HttpHeaderField>
{
    readonly OrderedDictionary<string, HttpHeaderField> fields = [];

    public HttpHeaders() { }

    public HttpHeaders(IDictionary<string, List<string>> headers)
    {
        foreach (var (name, values) in headers)
            fields[name.ToLowerInvariant()] = new HttpHeaderField(name, values);
    }

    public int Length => fields.Count;
    public IEnumerable<string> Keys => fields.Keys;
    public List<string> this[string name] => Get(name);

    public void Add(string name, string value)
    {
        if (fields.TryGetValue(name.ToLowerInvariant(), out var field))
            field.Values.Add(value);
        else
            fields.Add(name.ToLowerInvariant(), new HttpHeaderField(name, [value]));
    }

    public void Set(string name, string value)
    {
        name = name.ToLowerInvariant();
        if (fields.TryGetValue(name, out var field))
            field.Values.Clear();
        Add(name, value);
    }

    public bool Remove(string name) => fields.Remove(name.ToLowerInvariant());
    public bool Contains(string name) => fields.ContainsKey(name.ToLowerInvariant());
    public bool Contains(string name, string value) => Contains(name) && Get(name).Contains(value);
    public bool NotContains(string name) => !Contains(name);
    public List<string> Get(string name) => fields[name.ToLowerInvariant()].Values;
    public string GetFirst(string name) => Get(name)[0];
    public string? GetFirstOrNull(string name) => Contains(name) ? GetFirst(name) : null;

    public override string ToString() => ToString(false);

    /// <summary>A line for each field, or for each value when names may repeat.</summary>
    public string ToString(bool allowRepeatedNames)
    {
        var text = new StringBuilder();
        foreach (var field in this)
        {
            if (!allowRepeatedNames)
                text.Append($"{field.Key}: {string.Join(", ", field.Values)}\r\n");
            else
                foreach (string value in field.Values)
                    text.Append($"{field.Key}: {value}\r\n");
        }
        return text.ToString();
    }

    public IEnumerator<HttpHeaderField> GetEnumerator() => fields.Values.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
