using Mewkin2.Net;
using Vorneth;

namespace Mewkin2;

// Making a Mewkin takes thousands of objects. So whoever leaves waits out of sight, dressed as they were and with all that belongs
// to them, until they are to come again; and so does what somebody takes up for a while.
public sealed partial class CharaManager
{
    /// <summary>So many Mewkins and things may wait here.</summary>
    const int MostAtHome = 256;

    /// <summary>By the numbers of their characters.</summary>
    [field: NotSaved] internal SceneObjectPool<int, NPCMewkin> Visitors => field ??= new(CachedTransform);

    /// <summary>By their templates.</summary>
    [field: NotSaved] SceneObjectPool<HoldObjectGroup, HoldObjectGroup> Things => field ??= new(CachedTransform, minCount: 3);

    /// <summary>What some fancy needs.</summary>
    void PrepareThings()
    {
        CachedTransform.MakeRoomForChildren(MostAtHome);
        foreach (var action in Resource!.randomActions)
        {
            PrepareThings(action);
            foreach (var step in action.MainAI?.States.SelectMany(static state => state.Actions).OfType<IBringsThings>() ?? [])
                step.Prepare(CachedTransform);
        }
    }

    void PrepareThings(RandomActionData action)
    {
        foreach (var template in action.HoldObjectGroups)
            Things.Add(template, template.Owner);
    }

    /// <summary>Some clothes bring along something to do.</summary>
    async Task PrepareThings(CharaModel clothes)
    {
        await clothes.LoadUniqueClothesActionData();
        if (this.IsAlive() && clothes.UniqueClothesActionData is { IsGone: false } action)
            PrepareThings(action);
    }

    /// <summary>Out of sight, until somebody takes something out of it.</summary>
    public HoldObjectGroup TakeThings(HoldObjectGroup template, Transform owner)
    {
        var group = Things.RentOrPool(template, template.Owner)!;
        group.Transform.SetParent(owner, keepWorld: false);
        return group;
    }

    public void PutAway(HoldObjectGroup group)
    {
        if (!group.IsAlive())
        {
            Things.Forget(group);
            return;
        }
        if (EffectManager.IsValid)
            EffectManager.I.TakeBackAll(group.Owner);
        Things.Return(group);
        group.Transform.SetParent(CachedTransform, keepWorld: false);
    }
}
