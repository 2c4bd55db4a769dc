namespace Mewkin2;

// What it takes up for a performance. The things come and go with it.
public abstract partial class MewkinBase
{
    readonly Dictionary<string, HoldObjectGroup> randomActionHoldObjectGroups = new(4);

    private protected static CharaManager? Field => ServiceLocator<ICharaManager>.Instance as CharaManager;

    void SetupRandomActionHoldObject(RandomActionData action)
    {
        foreach (var template in action.HoldObjectGroups)
        {
            if (randomActionHoldObjectGroups.ContainsKey(template.Label))
                continue;
            randomActionHoldObjectGroups.Add(template.Label, Field!.TakeThings(template, CachedTransform));
        }
    }

    public void CleanPrevRandomActionHoldObjects()
    {
        foreach (var (_, group) in randomActionHoldObjectGroups)
        {
            // Also what has changed paws meanwhile.
            group.RestoreHoldObjectAll();
            Field?.PutAway(group);
        }
        randomActionHoldObjectGroups.Clear();
    }

    public HoldObject? GetHoldObjectForRandomAction(string label, string key)
        => randomActionHoldObjectGroups.TryGetValue(label, out var group) ? group.GetHoldObject(key) : null;

    public HoldObject? HoldObjectForRandomAction(string label, string key, JointType joint)
        => HoldObject(GetHoldObjectForRandomAction(label, key), joint);
}
