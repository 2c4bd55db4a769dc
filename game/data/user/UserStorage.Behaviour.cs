namespace Mewkin2.Net;

public partial class UserStorage
{
    /// <summary>The level that this brings for the area on the field; 0 when it brings none.</summary>
    public int Level => ServiceLocator<IFieldAreas>.Instance is { } areas
        ? Array.Find(UserArea ?? [], area => area.AreaId == areas.CurrentAreaId)?.Level ?? 0
        : 0;
}
