using Mewkin2.Net;

namespace Mewkin2;

/// <summary>A Mewkin as lists and icons show it: one of the player's, a kind of Mewkin, or a visitor.</summary>
public interface IMewkinData : ISortableData
{
    string UniqueCharaId { get; }
    string CharaName { get; }
    Chara? CharaMaster { get; }
    int CharaMasterId { get; }
    CharaUniqueProfile? UniqueProfile { get; }
    UserCharaParamView[]? CharaParams { get; }
    UserCharaParamView[]? CharaLimitParams { get; }
    DateTime CharaMeetAt { get; }
    int CharaParamsTotalPoint { get; }
    UserCharaParamView? GetParam(int id);
    UserCharaParamView? GetLimitParam(int id);
    CharaModelSet? GetCharaModelSet();
    int CharaSkinId { get; }
    CharaFlag CharaFlag { get; }
}

[Flags]
public enum CharaFlag
{
    All = 0,
    Mewkin = 2,
    PlayerMewkin = 4,
    NPCMewkin = 8,
    UniqueNPC = 16,
    Manekin = 64,
    StoreCustomer = 256,
    Duplicate = 512,
}
