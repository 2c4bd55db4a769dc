namespace Mewkin2;

/// <summary>An island where Mewkins only live.</summary>
public sealed class MapViewUnitResidentialArea : MapViewUnitBase
{
    public override void UpdateContents(UpdateType type) { }
}
