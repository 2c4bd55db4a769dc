using Mewkin2.Net;

namespace Mewkin2;

/// <summary>One of the costumes that the player owns several times, perhaps: each hangs in the wardrobe, or somebody wears it.</summary>
/// <param name="Costume">All of the same model.</param>
/// <param name="WearChara">Who wears it here; nobody, or one on another island.</param>
/// <param name="WearingAreaId">Where it is worn; 0 for nowhere.</param>
public sealed record CostumeCopy(UserCharaModel Costume, UserChara? WearChara, int WearingAreaId)
{
    /// <summary>Counts those in the wardrobe, after the worn ones; the latest is the last. None for what is worn.</summary>
    public int? FreeNumber { get; init; }

    static int Here => ServiceLocator<IFieldAreas>.Instance?.CurrentAreaId ?? ServerDataManager.I.User?.CurrentAreaId ?? 0;

    public static IEnumerable<CostumeCopy> GetFree(UserCharaModel costume)
        => Enumerable.Range(costume.UseAmount, Math.Max(0, costume.Amount - costume.UseAmount))
            .Select(number => new CostumeCopy(costume, null, 0) { FreeNumber = number });

    public static IEnumerable<CostumeCopy> GetWornHere(UserCharaModel costume)
        => from mewkin in ServerDataManager.I.UserChara.GetAllByList()
           where mewkin.AreaId == Here && costume.CharaModel is { } model
               && mewkin.CharaModelSet.GetModelIdByGenreId(model.Type) == costume.CharaModelId
           select new CostumeCopy(costume, mewkin, Here);

    public static IEnumerable<CostumeCopy> GetWornElsewhere(UserCharaModel costume)
        => from area in costume.Detail ?? []
           where area.AreaId != Here
           from copy in Enumerable.Repeat(new CostumeCopy(costume, null, area.AreaId), area.UseAmount)
           select copy;
}
