namespace Mewkin2;

// What it takes up for a performance. The things come and go with it.
public abstract partial class MewkinBase
{
    readonly Dictionary<string, HoldObjectGroup> randomActionHoldObjectGroups = [];

    void SetupRandomActionHoldObject(RandomActionData action)
    {
        foreach (var template in action.HoldObjectGroups)
        {
            if (randomActionHoldObjectGroups.ContainsKey(template.Label))
                continue;
            var group = Utility.InstantiateGetComponent<HoldObjectGroup>(template.Owner, CachedTransform, true)!;
            group.Owner.Name = template.Owner.Name;
            group.Init();
            group.Owner.SetActive(false);
            randomActionHoldObjectGroups.Add(group.Label, group);
        }
    }

    public void CleanPrevRandomActionHoldObjects()
    {
        foreach (var group in randomActionHoldObjectGroups.Values)
        {
            // Also what has changed paws meanwhile.
            group.RestoreHoldObjectAll();
            Utility.DestroySceneObject(group, immediate: true);
        }
        randomActionHoldObjectGroups.Clear();
    }

    public HoldObject? GetHoldObjectForRandomAction(string label, string key)
        => randomActionHoldObjectGroups.TryGetValue(label, out var group) ? group.GetHoldObject(key) : null;

    public HoldObject? HoldObjectForRandomAction(string label, string key, JointType joint)
        => HoldObject(GetHoldObjectForRandomAction(label, key), joint);
}
