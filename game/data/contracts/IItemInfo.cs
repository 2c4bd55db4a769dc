namespace Mewkin2.Net;

/// <summary>Something that screens show with its name and the amount the player holds.</summary>
public interface IItemInfo
{
    string GetName();
    int GetUserAmount();
    bool IsObtained { get; }
}
