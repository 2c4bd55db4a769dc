namespace Mewkin2;

/// <summary>Which decorations are marked new.</summary>
public interface IDecoBadges
{
    void MarkNew(int decoId);
}
