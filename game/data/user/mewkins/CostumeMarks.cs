/*
 * Holds the indexes of new copies for each costume id and converts them to and from one preference
 * text. Add and Remove change only what is in memory and return whether anything changed, so the
 * caller can tell when Save is needed.
 */
using System.Globalization;

namespace Mewkin2;

/// <summary>Which copies of which costumes are new to the player, kept in the preferences as "id,index,id,index".</summary>
class CostumeMarks
{
    const string Key_Prefs_CharaModelId = "CharaModel_New_Get_Ids";

    /// <summary>
    /// An id stays here only while it has at least one index, so the keys are exactly the costumes
    /// with something new.
    /// </summary>
    readonly Dictionary<string, List<int>> clothesNewGetIds = [];

    public IReadOnlyCollection<string> Ids => clothesNewGetIds.Keys;

    /// <summary>Marks of costumes that are gone, and damaged ones, are left out.</summary>
    public static CostumeMarks Load(Predicate<string> isOwned)
    {
        var marks = new CostumeMarks();
        var parts = Preferences.GetText(Key_Prefs_CharaModelId).Split(',');
        // Reads in pairs and drops an incomplete last one: "a,0,a,2,b" gives a the indexes 0 and
        // 2, and b is ignored.
        for (var place = 0; place + 1 < parts.Length; place += 2)
            if (int.TryParse(parts[place + 1], CultureInfo.InvariantCulture, out var index) && isOwned(parts[place]))
                marks.Add(parts[place], index);
        return marks;
    }

    public void Save()
    {
        var pairs = clothesNewGetIds.SelectMany(mark => mark.Value.Select(index => $"{mark.Key},{index}"));
        Preferences.SetText(Key_Prefs_CharaModelId, string.Join(',', pairs));
        Preferences.Flush();
    }

    /// <summary>
    /// A null index asks for any copy; the id's presence is enough, because no list is left empty.
    /// </summary>
    public bool Has(string id, int? index) =>
        clothesNewGetIds.TryGetValue(id, out var indexes) && (index is null || indexes.Contains(index.Value));

    public bool Add(string id, int index)
    {
        if (Has(id, index))
            return false;
        if (!clothesNewGetIds.TryGetValue(id, out var indexes))
            clothesNewGetIds.Add(id, indexes = []);
        indexes.Add(index);
        return true;
    }

    public bool Remove(string id, int index)
    {
        if (!clothesNewGetIds.TryGetValue(id, out var indexes) || !indexes.Remove(index))
            return false;
        // An empty list left behind would keep the id in Ids and make Has true for a costume
        // without marks.
        if (indexes.Count == 0)
            clothesNewGetIds.Remove(id);
        return true;
    }
}
