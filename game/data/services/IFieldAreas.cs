namespace Mewkin2;

/// <summary>Which area the field shows and which ones the player has reached.</summary>
public interface IFieldAreas
{
    int CurrentAreaId { get; }
    bool IsArrivedArea(int areaId);
    void ReloadAreaIds();
}
