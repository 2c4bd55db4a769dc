/*
 * Adds ownership, icon, model and motion loading to a costume piece. Ownership is looked up in the
 * player's records by CharaModelId, while the asset paths are built from AssetPrefixId, so the two
 * ids must not be swapped. Icon and motion data are kept on the record after loading; templates
 * are not kept here.
 */
using Engine.Rendering;

namespace Mewkin2.Net;

public partial class CharaModel : IItemInfo, IIconRecord
{
    public const int DefaultHeadId = 1100;
    public const int DefaultBodyId = 1200;

    const int DummyIconId = 9999999;

    public Sprite? CachedIcon { get; private set; }

    /// <summary>The motions that only wearers of this costume have, once they are loaded.</summary>
    public UniqueClothesActionData? UniqueClothesActionData { get; private set; }

    /// <summary>
    /// Looked up again on each read, so a change in the player's records shows at once; null means
    /// the piece is not owned.
    /// </summary>
    UserCharaModel? Owned => ServerDataManager.I.UserCharaModel.Get(CharaModelId);

    public string GetName() => Name;

    /// <summary>The copies that no Mewkin wears.</summary>
    public int GetUserAmount() => Owned is { } owned ? owned.Amount - owned.UseAmount : 0;

    public bool IsObtained => Owned is not null;

    /// <summary>
    /// Types without a default get 0 from GetDefaultModelId; the first test keeps a piece with
    /// prefix 0 from matching that.
    /// </summary>
    public bool IsDefault => AssetPrefixId > 0 && AssetPrefixId == GetDefaultModelId(Type);

    public bool IsMotionModel => !string.IsNullOrEmpty(MotionAssetName) && CharaModelSeriesId > 0;

    public static int GetDefaultModelId(CharaModelType type) => type switch
    {
        CharaModelType.Head => DefaultHeadId,
        CharaModelType.Body => DefaultBodyId,
        _ => 0,
    };

    /// <summary>
    /// Walks through all models on each call. Series 0 would return the pieces that belong to no
    /// series.
    /// </summary>
    public static CharaModel[] GetBySeriesId(int seriesId) =>
        Array.FindAll(ServerDataManager.I.CharaModel.GetAll(), model => model.CharaModelSeriesId == seriesId);

    /// <summary>
    /// Padded to seven digits after a literal 1: 1100 gives chara/icn_chr_10001100.
    /// </summary>
    public static string GetIconPath(int number) => $"chara/icn_chr_1{number:D7}";

    public string GetIconPath() => GetIconPath(AssetPrefixId);

    public static string GetDummyIconPath() => GetIconPath(DummyIconId);

    public Task<Sprite?> LoadIconAsync(bool cache = true, CancellationToken cancellation = default) =>
        RecordAssets.LoadIcon(CachedIcon, GetIconPath(), GetDummyIconPath(), cache ? icon => CachedIcon = icon : null, cancellation);

    public void IconCacheClear() => CachedIcon = null;

    /// <summary>
    /// An icon that is already there wins; the given sprite only fills a gap.
    /// </summary>
    public void SetCachedSprite(Sprite? sprite) => CachedIcon = CachedIcon.OrNull() ?? sprite;

    public static string GetTemplatePath(int number) => $"chara/chr_1{number:D7}";

    public string GetTemplatePath() => GetTemplatePath(AssetPrefixId);

    /// <summary>None when there is no such model, or when the caller has given up meanwhile.</summary>
    public async Task<Template?> LoadTemplateAsync(CancellationToken cancellation = default)
    {
        try
        {
            var template = await RecordAssets.Load<Template>(GetTemplatePath());
            // Cancelling does not stop the load; its result is dropped once it has arrived.
            return cancellation.IsCancellationRequested ? null : template;
        }
        catch (Exception)
        {
            return null;
        }
    }

    public void LoadTemplate(Action<Template>? onLoad, Action? onFail) =>
        RecordAssets.Load<Template>(GetTemplatePath()).HandTo(onLoad, onFail);

    public string? GetUniqueAnimationPath() => IsMotionModel ? $"chara/{MotionAssetName}" : null;

    public async Task LoadUniqueClothesActionData()
    {
        // Loads only when no living data is held and the piece has a motion path. A failed load
        // throws to whoever awaits this.
        if (!UniqueClothesActionData.IsAlive() && GetUniqueAnimationPath() is { } path)
            UniqueClothesActionData = await RecordAssets.Load<UniqueClothesActionData>(path);
    }
}
