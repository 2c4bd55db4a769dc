using System.Collections;

namespace Mewkin2;

/// <summary>The decorations on the field.</summary>
public interface IDecoManager
{
    IEnumerator? Prepare();

    /// <summary>The player hasn't seen this decoration in the menu yet.</summary>
    void MarkNew(int decoId);
}
