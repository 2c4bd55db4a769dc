using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>A heavy list: beyond its ends it hardly follows the finger.</summary>
public sealed class MissionListScrollView : ScrollView
{
    public MissionListScrollView() => RubberStrength = 0.2f;
}
