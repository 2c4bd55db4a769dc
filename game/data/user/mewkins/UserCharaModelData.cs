/*
 * Stores the player's costumes by model and keeps the marks for new copies. OnSaveItem compares
 * each amount with the last one seen and, once the game has started, marks a copy through
 * AddNotiveBadge; RemoveNoticeBadge takes a mark away. Both write the marks only if they changed,
 * then refresh the badge on the HUD.
 */
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>The player's costumes. Copies that came during the game are marked new until they are looked at.</summary>
public class UserCharaModelData : ServerDataModel<UserCharaModel, int>
{
    /// <summary>
    /// The last amount seen for each CharaModelId, the baseline for spotting a rise.
    /// </summary>
    readonly Dictionary<int, int> currentCountList = [];
    CostumeMarks? marks;

    /// <summary>
    /// Loading drops the marks of costumes that aren't stored at that moment, so the records must
    /// be in place before the first use, or the next save loses those marks.
    /// </summary>
    CostumeMarks Marks => marks ??= CostumeMarks.Load(id => GetByUserCharaModelId(id) is not null);

    public UserCharaModel? GetByUserCharaModelId(string userCharaModelId) =>
        Find(record => record.UserCharaModelId == userCharaModelId);

    public List<UserCharaModel> GetByType(CharaModelType type) =>
        [.. GetAllByList().Where(record => record.CharaModel is { IsDefault: false } model && model.Type == type)];

    /// <summary>
    /// Searches all costume models, not just the owned ones, and throws where the other lookups
    /// return null.
    /// </summary>
    public CharaModel GetByAssetPrefixId(int assetPrefixId) =>
        ServerDataManager.I.CharaModel.Find(model => model.AssetPrefixId == assetPrefixId)
        ?? throw new KeyNotFoundException($"No costume has the assets {assetPrefixId}.");

    /// <summary>Reads the marks of earlier runs, once.</summary>
    public void InitNoticeBadges()
    {
        // The update reads Marks and so loads them; once they are there, nothing is left to do.
        if (marks is null)
            UpdateNoticeBadges();
    }

    public void AddNotiveBadge(UserCharaModel record, int index)
    {
        if (Marks.Add(record.UserCharaModelId, index))
            Marks.Save();
        UpdateNoticeBadges();
    }

    public void RemoveNoticeBadge(string userCharaModelId, int index)
    {
        if (Marks.Remove(userCharaModelId, index))
            Marks.Save();
        UpdateNoticeBadges();
    }

    /// <summary>Whether a copy is new, any copy of a costume, any costume of a type, or any at all.</summary>
    public bool NeedNoticeBadge(CharaModelType? type = null, string? userCharaModelId = null, int? index = null)
    {
        // An id overrides the type, and the index matters only together with an id.
        if (userCharaModelId is not null)
            return Marks.Has(userCharaModelId, index);
        if (type is null)
            return Marks.Ids.Count > 0;
        // Marks hold only ids, so the type is found through the record; an id without a record or
        // model matches no type.
        foreach (var id in Marks.Ids)
            if (GetByUserCharaModelId(id)?.CharaModel?.Type == type)
                return true;
        return false;
    }

    public void UpdateNoticeBadges() => ServiceLocator<IGameHud>.Instance?.SetClothesBadge(NeedNoticeBadge());

    public void SaveNotice() => Marks.Save();

    protected override void OnSaveItem(UserCharaModel record)
    {
        var isMore = !currentCountList.TryGetValue(record.CharaModelId, out var count) || count < record.Amount;
        // Copies count from 0, so when the amount becomes 3 the mark gets index 2.
        if (isMore && ServiceLocator<IGameSession>.Instance is { IsGameStart: true })
            AddNotiveBadge(record, record.Amount - 1);
        // Also stored before the game starts, so that costumes owned by then aren't taken for new
        // ones at a later save.
        currentCountList[record.CharaModelId] = record.Amount;
    }
}
