/*
 * Turns a lambda such as wait => wait.Duration into a slot name and appends an entry that binds
 * this slot to a blackboard key, changing and returning the same step.
 */
using System.Linq.Expressions;
using Vorneth.VisualScripting;

namespace Authoring.Behaviours;

public static class Reading
{
    /// <summary>
    /// Lets a slot read a key of the blackboard: <c>new WaitActionParam().Reads(wait =&gt; wait.Duration, "NapTime")</c>.
    /// </summary>
    public static TStep Reads<TStep, T>(this TStep step, Expression<Func<TStep, T>> slot, string key) where TStep : UniversalElementParam
    {
        // Only a plain member access survives this cast.
        var member = ((MemberExpression)slot.Body).Member.Name;
        var entry = SlotAttributeCache.Get(step.GetType()).OrderedEntries.Find(entry => entry.MemberName == member);
        if (entry is null || entry.DontOverride)
            throw new ArgumentException($"{member} of {step.GetType().Name} can't be read from the blackboard");
        step.Overridables = [.. step.Overridables, new OverridableEntry(entry.Name, key)];
        return step;
    }
}
