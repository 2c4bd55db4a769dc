using System.Globalization;

namespace Mewkin2.Net;

/// <summary>A kind of Mewkin stands in lists like a Mewkin that nobody has met: a mannequin without abilities.</summary>
public partial class Chara : IMewkinData
{
    public string UniqueCharaId => field ??= CharaId.ToString(CultureInfo.InvariantCulture);
    public string CharaName => Name;
    public Chara CharaMaster => this;
    public int CharaMasterId => CharaId;
    public CharaUniqueProfile? UniqueProfile => null;
    public UserCharaParamView[]? CharaParams => null;
    public UserCharaParamView[]? CharaLimitParams => null;
    public DateTime CharaMeetAt => DateTime.MinValue;
    public int CharaParamsTotalPoint => 0;
    public UserCharaParamView? GetParam(int id) => null;
    public UserCharaParamView? GetLimitParam(int id) => null;
    public int GetParamVal(int id) => 0;
    public CharaModelSet GetCharaModelSet() => CharaModelSet;
    public int CharaSkinId => UseSkinId;
    public CharaFlag CharaFlag => CharaFlag.Manekin;

    public int SortId => CharaId;
    public string SortName => Name;
    public int SortNum => CharaId;
    public DateTime SortDate => DateTime.MinValue;
    public int SortRarity => (int)Rarity;
    public int SortParamTotal => 0;
    public int SortParam(int id) => 0;

    /// <summary>Its own coat, or any that it may wear: another one on every call. 0 when it may wear none.</summary>
    public int SelectSkinId()
    {
        if (UseSkinId > 0)
            return UseSkinId;
        var skins = ServerDataManager.I.CharaSkin.GetAllByList()
            .Where(skin => !(NoUseSkinIds ?? []).Contains(skin.CharaSkinId))
            .ToArray();
        return skins.Length == 0 ? 0 : skins[Random.Shared.Next(skins.Length)].CharaSkinId;
    }
}
