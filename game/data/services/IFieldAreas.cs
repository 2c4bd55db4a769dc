namespace Mewkin2;

/// <summary>Which area the field shows and which ones the player has reached.</summary>
public interface IFieldAreas
{
    int CurrentAreaId { get; }

    /// <summary>Where the one on show lies in the sea.</summary>
    Vector3 CurrentPlace => default;

    bool IsArrivedArea(int areaId);
    void ReloadAreaIds();
}
