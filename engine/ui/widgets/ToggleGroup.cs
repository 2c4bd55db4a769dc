/*
 * Keeps the toggles that have joined and serves their Set: IsLast tells whether one must stay on,
 * and TurnOthersOff puts out the rest once one is on.
 */
namespace Engine.UI;

/// <summary>Toggles of which at most one is on.</summary>
public sealed class ToggleGroup : Component
{
    readonly List<Toggle> members = [];

    /// <summary>The one that is on can be turned off.</summary>
    public bool AllowsNone;

    public Toggle? Active => members.Find(static t => t.IsOn);

    internal void Join(Toggle toggle)
    {
        if (!members.Contains(toggle))
            members.Add(toggle);
    }

    internal void Leave(Toggle toggle) => members.Remove(toggle);

    internal bool IsLast(Toggle toggle) => toggle.IsOn && members.Contains(toggle) && !members.Exists(t => t != toggle && t.IsOn);

    internal void TurnOthersOff(Toggle on, bool tell)
    {
        // Listeners to Changed run inside this loop and may make toggles join or leave; a foreach
        // would then throw.
        for (var i = 0; i < members.Count; i++)
        {
            if (members[i] == on || !members[i].IsOn)
                continue;
            if (tell)
                members[i].IsOn = false;
            else
                members[i].SetWithoutEvent(false);
        }
    }
}
