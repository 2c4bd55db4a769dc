/*
 * Changes what Mewkins wear and their coats, and keeps the costume counts in step. Dress sends
 * each requested change through Change, which checks the stock and may undress another wearer,
 * then has CountWorn recount everything. Those counts are derived from the Mewkins' clothes, so
 * they need a recount after every change of costume. Dye only swaps the coat, for coins.
 */
namespace Server;

/// <summary>What Mewkins wear. A costume is worn by as many Mewkins as the player owns of it.</summary>
public sealed class Wardrobe(Player player)
{
    /// <summary>A Mewkin brings along what it wears.</summary>
    internal static void Add(Player player, CharaModelSet worn)
    {
        foreach (var id in PartsOf(worn))
            new Belongings(player).Give(ItemCategory.CharaModel, id, 1);
        // Only those in player.Mewkins are counted, so the newcomer must be among them before this
        // for its clothes to count.
        new Wardrobe(player).CountWorn();
    }

    public void Dress(string? mewkinId, CostumeData?[]? changes)
    {
        var mewkin = player.Mewkins.Get(mewkinId);
        // Taken before the changes: a request that ends in the same clothes brings no friendship
        // or mission count.
        int[] before = [.. PartsOf(mewkin.CharaModelSet)];
        foreach (var change in changes ?? [])
            Change(mewkin, change ?? throw Refusal.NotPossible());
        if (PartsOf(mewkin.CharaModelSet).SequenceEqual(before))
            return;
        mewkin.EquipChangedAt = player.Clock.Now;
        CountWorn();
        Friendship.Grow(player, mewkin);
        player.MissionBoard.Count(MissionGoal.Dress, 0);
    }

    void Change(UserChara mewkin, CostumeData change)
    {
        // Zero takes the piece off, which needs no stock.
        if (change.CharaModelId != 0)
        {
            var owned = player.Costumes.Find(change.CharaModelId) ?? throw Refusal.NotFound();
            if (player.Tables.Costume(change.CharaModelId).Type != change.CostumeType)
                throw Refusal.NotPossible();
            var wearers = player.Mewkins.Where(other => Part(other.CharaModelSet, change.CostumeType) == change.CharaModelId).ToArray();
            if (wearers.Contains(mewkin))
                return;
            // The named wearer gives it up, or else one in the named area, even while spares are
            // left. Without a giver, 2 owned and 2 worn is refused; 2 owned and 1 worn passes.
            if ((Array.Find(wearers, other => other.UserCharaId == change.UnEquipUserCharaId)
                ?? Array.Find(wearers, other => other.AreaId == change.UnEquipAreaId)) is { } giver)
                Part(giver.CharaModelSet, change.CostumeType) = 0;
            else if (wearers.Length >= owned.Amount)
                throw new Refusal("のこりが ありません。");
        }
        Part(mewkin.CharaModelSet, change.CostumeType) = change.CharaModelId;
    }

    internal void CountWorn()
    {
        foreach (var owned in player.Costumes)
        {
            owned.Detail = [.. player.Mewkins.Where(mewkin => PartsOf(mewkin.CharaModelSet).Contains(owned.CharaModelId))
                .GroupBy(
                    mewkin => mewkin.AreaId,
                    (areaId, wearers) => new UserCharaModelUseDetail { AreaId = areaId, UseAmount = wearers.Count() })];
            int worn = owned.Detail.Sum(area => area.UseAmount);
            // Only a higher count moves the date; a piece handed from one Mewkin to another leaves
            // it.
            if (worn > owned.UseAmount)
                owned.LastEquipAt = player.Clock.Now;
            owned.UseAmount = worn;
        }
    }

    /// <summary>
    /// Hands out the field itself, so that callers can assign to it as well as read it.
    /// </summary>
    static ref int Part(CharaModelSet worn, CharaModelType type)
    {
        switch (type)
        {
            case CharaModelType.Head: return ref worn.HeadModelId;
            case CharaModelType.Body: return ref worn.BodyModelId;
            case CharaModelType.FaceAccessory: return ref worn.FaceAccessoryId;
            default: throw Refusal.NotPossible();
        }
    }

    /// <summary>The costumes among what is worn; head and body as they were born are none.</summary>
    static IEnumerable<int> PartsOf(CharaModelSet worn)
        => ((int[])[worn.HeadModelId, worn.BodyModelId, worn.FaceAccessoryId])
            .Where(id => id is not (0 or CharaModel.DefaultHeadId or CharaModel.DefaultBodyId));

    public void Dye(string? mewkinId, int coatId)
    {
        var mewkin = player.Mewkins.Get(mewkinId);
        var coat = Array.Find(player.Tables.Coats, coat => coat.CharaSkinId == coatId) ?? throw Refusal.NotFound();
        if (!coat.Changeable || player.Coats.Find(coatId) is null || mewkin.SkinId == coatId)
            throw Refusal.NotPossible();
        // Paid first: if this throws, the old coat stays.
        new Belongings(player, mewkin.AreaId).Pay(null, coat.ChangeCostCoin);
        mewkin.SkinId = coatId;
    }
}
