using Vorneth.Sequences;

namespace Mewkin2;

/// <summary>How Mewkins answer a tap.</summary>
public sealed class TapActionData : DataAsset
{
    public enum StateType
    {
        Idle = 0,
        Walk = 1,
    }

    [Serializable]
    public sealed class Data
    {
        public Sequence MainSequence = null!;

        /// <summary>Those whom everyone knows do it, too.</summary>
        public bool IsEnableUniqueNPC;

        /// <summary>What the Mewkin does when it is tapped.</summary>
        public StateType StateType;

        /// <summary>Only for whoever is tapped again and again.</summary>
        public bool IsEnough;
    }

    /// <summary>So many taps, each within so many seconds of the one before, are enough.</summary>
    const int MostTaps = 3;
    const float Patience = 7f;

    public Data[] DataList = [];

    /// <summary>What each did last, by its object's name.</summary>
    [NotSaved] readonly Dictionary<string, int> prevRandomIndex = [];

    /// <summary>How often each was tapped in a row, and until when the next tap counts as well.</summary>
    [NotSaved] readonly Dictionary<string, (int Count, double Until)> taps = [];

    /// <summary>Never the same twice in a row. None when there is no other.</summary>
    public Data? GetRandom(bool isMoving, MewkinBase mewkin)
    {
        var isEnough = !isMoving && HasEnough(mewkin.Owner.Name) && Array.Exists(DataList, static answer => answer.IsEnough);
        var last = prevRandomIndex.GetValueOrDefault(mewkin.Owner.Name, -1);
        var state = isMoving ? StateType.Walk : StateType.Idle;
        var candidates = Enumerable.Range(0, DataList.Length)
            .Where(i => i != last && DataList[i].IsEnough == isEnough && DataList[i].StateType == state
                && (DataList[i].IsEnableUniqueNPC || !mewkin.IsUniqueNPC)).ToArray();
        if (candidates is [])
            return null;
        var chosen = candidates[GlobalRandom.Range(0, candidates.Length)];
        prevRandomIndex[mewkin.Owner.Name] = chosen;
        return DataList[chosen];
    }

    bool HasEnough(string name)
    {
        var (count, until) = taps.GetValueOrDefault(name);
        count = Clock.Now < until ? count + 1 : 1;
        taps[name] = (count % MostTaps, Clock.Now + Patience);
        return count == MostTaps;
    }
}
