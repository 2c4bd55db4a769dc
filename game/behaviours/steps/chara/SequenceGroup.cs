/*
 * Holds a list of sequences, each with its own loop flag, and hands one out by index or by chance,
 * with (null, false) standing for none.
 */
using Vorneth.Sequences;

namespace Mewkin2;

/// <summary>Shows of which any will do, or one by its number.</summary>
public sealed class SequenceGroup : DataAsset
{
    [Serializable]
    public sealed class SequenceData
    {
        public Sequence? sequence;
        public bool IsLoop;
    }

    [Saved] SequenceData[] sequenceDataList = [];

    public SequenceData[] SequenceDataList { get => sequenceDataList; set => sequenceDataList = value; }
    public bool IsEmpty => sequenceDataList is null or [];

    /// <summary>None of an empty group.</summary>
    public (Sequence? Sequence, bool IsLoop) GetRandom() => GetData(IsEmpty ? -1 : GlobalRandom.Range(0, sequenceDataList.Length));

    /// <summary>
    /// Any index is allowed: a negative one, which GetRandom passes for an empty group, or one past
    /// the end gives (null, false).
    /// </summary>
    public (Sequence? Sequence, bool IsLoop) GetData(int index)
        => !IsEmpty && index >= 0 && index < sequenceDataList.Length
            ? (sequenceDataList[index].sequence, sequenceDataList[index].IsLoop)
            : (null, false);
}
