using Mewkin2.Net;

namespace Mewkin2;

/// <summary>The player's Mewkins on the field.</summary>
public interface IFieldMewkins
{
    IPlayerMewkin? GetPlayerMewkinById(string userCharaId);
}

/// <summary>A Mewkin on the field, which always knows its latest record.</summary>
public interface IPlayerMewkin
{
    UserChara Data { get; set; }
}
