using Mewkin2.Net;

namespace Mewkin2;

/// <summary>One of the costumes that the player owns several times, perhaps: each hangs in the wardrobe, or somebody wears it.</summary>
/// <param name="Costume">All of the same model.</param>
/// <param name="WearChara">Who wears it here; nobody, or one on another island.</param>
/// <param name="WearingAreaId">Where it is worn; 0 for nowhere.</param>
public sealed record CostumeCopy(UserCharaModel Costume, UserChara? WearChara, int WearingAreaId)
{
    /// <summary>Counts the copies of a costume: those worn here, those worn elsewhere, then the free ones, the latest last.</summary>
    public int Number { get; init; }

    static int Here => ServiceLocator<IFieldAreas>.Instance?.CurrentAreaId ?? ServerDataManager.I.User?.CurrentAreaId ?? 0;

    public static IEnumerable<CostumeCopy> GetFree(UserCharaModel costume)
        => Enumerable.Range(costume.UseAmount, Math.Max(0, costume.Amount - costume.UseAmount))
            .Select(number => new CostumeCopy(costume, null, 0) { Number = number });

    public static IEnumerable<CostumeCopy> GetWornHere(UserCharaModel costume)
        => ServerDataManager.I.UserChara.GetAllByList()
            .Where(mewkin => mewkin.AreaId == Here && costume.CharaModel is { } model
                && mewkin.CharaModelSet.GetModelIdByGenreId(model.Type) == costume.CharaModelId)
            .Select((mewkin, number) => new CostumeCopy(costume, mewkin, Here) { Number = number });

    public static IEnumerable<CostumeCopy> GetWornElsewhere(UserCharaModel costume)
        => (costume.Detail ?? []).Where(static area => area.AreaId != Here)
            .SelectMany(static area => Enumerable.Repeat(area.AreaId, area.UseAmount))
            .Select((areaId, place) => new CostumeCopy(costume, null, areaId) { Number = costume.UseAmount - 1 - place });
}
