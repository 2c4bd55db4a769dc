using Engine.Rendering;

namespace Mewkin2;

/// <summary>The sun of what is on show.</summary>
public interface IAreaLightControl
{
    Light? Light { get; }
    bool Active { get; set; }

    /// <summary>The player looks into the store, which has a light of its own.</summary>
    void ChangeStore();

    void RestoreStore();
}
