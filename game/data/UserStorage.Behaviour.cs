namespace Mewkin2.Net;

public partial class UserStorage
{
    /// <summary>The level that this storage brings for the area on the field; 0 when it brings none.</summary>
    public int Level
    {
        get
        {
            var areaId = ServiceLocator<IFieldAreas>.Instance?.CurrentAreaId;
            return Array.Find(UserArea ?? [], area => area.AreaId == areaId)?.Level ?? 0;
        }
    }
}
