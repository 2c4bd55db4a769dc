using Mewkin2.Net;

namespace Mewkin2;

/// <summary>A decoration in a park. The folder of placement adds its editing and what Mewkins do with it.</summary>
public partial class DecoControl : GridObjectBase
{
    /// <summary>Marks ground where nothing can be put.</summary>
    public bool isNonInstallableAreaDeco;

    public int Id { get; private set; }
    public string UserDecoId { get; private set; } = "";

    public void SetUp(ParkControl park, DecoPosition placement, Deco? master)
    {
        (Id, UserDecoId) = (placement.DecoId, placement.UserDecoId);
        Stand(park, placement.PositionInfo, master?.ObjectSize, placement.PositionInfo.Direction);
    }
}
