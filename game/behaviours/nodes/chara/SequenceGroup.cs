/*
 * Holds a list of sequences and picks one at random.
 */
using Vorneth.Sequences;

namespace Mewkin2;

/// <summary>Shows of which any will do.</summary>
public sealed class SequenceGroup : DataAsset
{
    [Serializable]
    public sealed class Entry
    {
        public Sequence? Sequence;
        public bool IsLoop;
    }

    public Entry[] Entries = [];

    /// <summary>
    /// An empty list gives a null Sequence and false, so callers must expect null.
    /// </summary>
    public (Sequence? Sequence, bool IsLoop) GetRandom()
        => Entries is [] ? default : Entries[GlobalRandom.Range(0, Entries.Length)] is var entry ? (entry.Sequence, entry.IsLoop) : default;
}
