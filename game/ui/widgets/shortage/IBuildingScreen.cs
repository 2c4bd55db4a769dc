namespace Mewkin2;

/// <summary>A screen on which something is built from items.</summary>
public interface IBuildingScreen
{
    bool IsBuilding => true;
}
