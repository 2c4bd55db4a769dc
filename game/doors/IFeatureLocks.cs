using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Features that a running tutorial keeps from the player.</summary>
public interface IFeatureLocks
{
    bool IsTempLocked(GameFeature feature);
}
