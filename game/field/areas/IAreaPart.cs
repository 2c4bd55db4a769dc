using System.Collections;

namespace Mewkin2;

/// <summary>A thing of an area's scene that has more to do than to stand there when the area is prepared.</summary>
public interface IAreaPart
{
    /// <summary>Right after its <see cref="ObjectBase.Init"/>: builds itself, and tells its manager that it is there.</summary>
    void OnPrepareArea(AreaControl area);

    /// <summary>False when there is nothing left of it to see or touch.</summary>
    bool IsSetUpNeeded => true;

    /// <summary>False when its manager ticks it.</summary>
    bool IsTickedByArea => true;

    /// <summary>Steps that the preparation waits for.</summary>
    IEnumerator? Preload() => null;
}
