using Vorneth.Sequences;

namespace Mewkin2;

/// <summary>Something that Mewkins eat in a way of its own.</summary>
public sealed class EatableObject : Component
{
    public Sequence? eatSequence;

    public Sequence? EatSequence => eatSequence;
}
