using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Shows one mission by whatever parts a layout has for it.</summary>
public sealed class UIMissionContent : Component
{
    public UIMissionContentPartsBase[] parts = [];

    public bool IsContentUpdateComplete => Array.TrueForAll(parts, static part => part.IsUpdateComplete);

    /// <param name="mission">Is read now; later changes don't show.</param>
    /// <param name="isClearDataCast">As if its goal had just been reached.</param>
    public void SetUp(UserMission mission, bool isClearDataCast)
    {
        foreach (var part in parts)
            part.SetMissionData(mission, isClearDataCast);
    }

    public void UpdateContent()
    {
        foreach (var part in parts)
            part.UpdateData();
    }

    public void Show(UserMission mission, bool isClearDataCast = false)
    {
        SetUp(mission, isClearDataCast);
        UpdateContent();
    }
}

/// <summary>Shows one thing about a mission. It keeps what it needs until it is given another one.</summary>
public abstract class UIMissionContentPartsBase : Component
{
    /// <summary>False while it still moves.</summary>
    public virtual bool IsUpdateComplete => true;

    public abstract void SetMissionData(UserMission mission, bool isClearDataCast);
    public abstract void UpdateData();
}
