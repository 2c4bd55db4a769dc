using Engine.UI;

namespace Mewkin2;

/// <summary>One sound for on, another for off; 0 is silence.</summary>
public sealed class ToggleObjectSE : Component
{
    /// <summary>Sounds that are in memory only for toggles, with the number of toggles that still need them.</summary>
    static readonly Dictionary<int, int> users = [];

    public int ON_SE_ID;
    public int OFF_SE_ID;

    readonly List<int> loadSEIDs = new(2);

    protected override void OnCreate()
    {
        foreach (var id in new[] { ON_SE_ID, OFF_SE_ID })
            if (id > 0)
                Load(id);
        Get<Toggle>()?.Changed.Add(OnValueChanged);
    }

    void Load(int id)
    {
        if (!users.ContainsKey(id) && SoundEffects.IsLoaded(id))
            return;
        users[id] = users.GetValueOrDefault(id) + 1;
        loadSEIDs.Add(id);
        SoundEffects.Prepare(id);
    }

    protected override void OnDestroy()
    {
        Get<Toggle>()?.Changed.Remove(OnValueChanged);
        foreach (var id in loadSEIDs)
            if (--users[id] == 0)
            {
                users.Remove(id);
                SoundEffects.Unload(id);
            }
    }

    public void OnValueChanged(bool on)
    {
        var id = on ? ON_SE_ID : OFF_SE_ID;
        if (id > 0)
            SoundEffects.Play(id);
    }
}
