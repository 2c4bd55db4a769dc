using System.Text;

namespace Mewkin2;

// The player's own choice is remembered: who worked in a house last comes first when it needs somebody.
public sealed partial class FacilityManager
{
    const string Key_AutoAssignHistory = "AutoAssignHistory";
    const int RememberedWorkers = 3;

    /// <summary>By house, the latest worker first.</summary>
    readonly Dictionary<string, List<string>> autoAssignHistories = [];

    /// <summary>A line for each house: its id and the workers', each with a comma behind it.</summary>
    void InitAutoAssignHistory()
    {
        autoAssignHistories.Clear();
        foreach (var line in Preferences.GetText(Key_AutoAssignHistory).Split('\n'))
            if (line.Split(',', StringSplitOptions.RemoveEmptyEntries) is [var facility, .. var workers] && !line.StartsWith(',')
                && ServerDataManager.I.UserFacility.ContainsKey(facility))
                autoAssignHistories[facility] = [.. workers];
    }

    /// <summary>The player has put this Mewkin to work here.</summary>
    public void RegistAutoAssignHistory(string uFacilityId, string uCharaId)
    {
        if (!autoAssignHistories.TryGetValue(uFacilityId, out var workers))
            autoAssignHistories[uFacilityId] = workers = [];
        workers.Insert(0, uCharaId);
        if (workers.Count > RememberedWorkers)
            workers.RemoveAt(workers.Count - 1);
        SaveAutoAssignHistory();
    }

    /// <summary>Who worked there before and has time now.</summary>
    public PlayerMewkin? GetRecommentAutoAssign(string uFacilityId)
    {
        if (!autoAssignHistories.TryGetValue(uFacilityId, out var workers) || ServiceLocator<ICharaManager>.Instance is not { } charas)
            return null;
        var record = ServerDataManager.I.UserFacility.Get(uFacilityId);
        foreach (var id in workers)
            if (charas.GetPlayerMewkinById(id) is { IsWorkable: true } mewkin && record?.GetSlot(mewkin.Data) is null)
                return mewkin;
        return null;
    }

    void SaveAutoAssignHistory()
    {
        var text = new StringBuilder();
        foreach (var (facility, workers) in autoAssignHistories)
            text.Append(facility).Append(',').AppendJoin("", workers.Select(static worker => $"{worker},")).Append('\n');
        Preferences.SetText(Key_AutoAssignHistory, text.ToString());
    }
}
