namespace Mewkin2;

/// <summary>A thing within a facility that is tapped on its own. The folder of the facilities fills it.</summary>
public partial class FacilityObject : ObjectBase;
