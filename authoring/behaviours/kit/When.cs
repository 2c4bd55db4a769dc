using Mewkin2.VisualScripting;
using Vorneth.StateMachineAssets.Conditions;
using Vorneth.VisualScripting;
using Vorneth.VisualScripting.UniversalConditions;

namespace Authoring.Behaviours;

/// <summary>The questions that most ways out of a state ask.</summary>
public static class When
{
    /// <summary>All steps of the state have ended.</summary>
    public static UniversalConditionParam Done => new FinishAllActionsConditionParam { Name = "done" };

    /// <summary>The machine within the state has come to an exit.</summary>
    public static UniversalConditionParam InnerDone => new FinishSubStateParam { Name = "inner done" };

    /// <param name="seconds">Since the state began.</param>
    /// <param name="more">Up to so many more, by chance.</param>
    public static UniversalConditionParam After(float seconds, float more = 0f)
        => new WaitConditionParam { Name = "after", Duration = seconds, Error = more };

    public static UniversalConditionParam Event(string name) => new EventConditionParam { Name = "event", Event = name };

    /// <summary>Drawn anew in each tick, so it belongs behind a condition that holds only now and then.</summary>
    public static UniversalConditionParam Chance(int percent) => new RandomConditionInt { Name = "chance", Percent = percent };

    /// <summary>The key holds yes.</summary>
    public static UniversalConditionParam True(string key) => new BoolConditionParam { Name = key }.Reads(p => p.Condition, key);

    /// <summary>The key holds no, or nothing at all.</summary>
    public static UniversalConditionParam False(string key) => Not(True(key));

    /// <summary>Something lies under the key.</summary>
    public static UniversalConditionParam Exists(string key) => new ExistsKeyConditionParam { Name = "exists", Key = key };

    public static UniversalConditionParam Not(UniversalConditionParam condition)
    {
        condition.Reverse = !condition.Reverse;
        return condition;
    }
}
