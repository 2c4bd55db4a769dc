/*
 * Lets a visitor fill the Mewkin and icon interfaces, so that lists can show and sort it. Only id
 * and name come from the record; the rest is null, zero or another fixed answer. Icon and field
 * model are loaded by paths built from NpcId, and CachedIcon holds the icon until IconCacheClear.
 */
using System.Globalization;
using Engine.Rendering;

namespace Mewkin2.Net;

/// <summary>A visitor stands in lists like a Mewkin without abilities.</summary>
public partial class Npc : IMewkinData, IIconRecord
{
    public Sprite? CachedIcon { get; private set; }

    public string UniqueCharaId => field ??= NpcId.ToString(CultureInfo.InvariantCulture);
    public string CharaName => Name;
    public Chara? CharaMaster => null;
    public int CharaMasterId => NpcId;
    public CharaUniqueProfile? UniqueProfile => null;
    public UserCharaParamView[]? CharaParams => null;
    public UserCharaParamView[]? CharaLimitParams => null;
    /// <summary>
    /// Read from the clock on each call, so two reads differ.
    /// </summary>
    public DateTime CharaMeetAt => DateTime.Now;
    public int CharaParamsTotalPoint => 0;
    public UserCharaParamView? GetParam(int id) => null;
    public UserCharaParamView? GetLimitParam(int id) => null;
    public CharaModelSet? GetCharaModelSet() => null;
    public int CharaSkinId => -1;
    public CharaFlag CharaFlag => CharaFlag.UniqueNPC;

    public int SortId => NpcId;
    public string SortName => Name;
    public int SortNum => 0;
    public DateTime SortDate => DateTime.Now;
    public int SortRarity => 0;
    public int SortParamTotal => 0;
    public int SortParam(int id) => 0;

    /// <summary>
    /// The 2 is a literal in front of at least four digits: NpcId 7 gives chara/icn_chr_20007.
    /// </summary>
    public string GetIconPath() => $"chara/icn_chr_2{NpcId:D4}";

    public string GetAssetPath() => $"chara/chr_2{NpcId:D4}";

    /// <summary>
    /// With cache false no callback is passed on, so CachedIcon stays as it was.
    /// </summary>
    public Task<Sprite?> LoadIconAsync(bool cache = true, CancellationToken cancellation = default) =>
        RecordAssets.LoadIcon(CachedIcon, GetIconPath(), null, cache ? icon => CachedIcon = icon : null, cancellation);

    public void IconCacheClear() => CachedIcon = null;

    /// <summary>Loads what stands on the field; nobody is called when there is none.</summary>
    public void LoadAsset(Action<Template>? callback) => RecordAssets.Load<Template>(GetAssetPath()).HandTo(callback);
}
