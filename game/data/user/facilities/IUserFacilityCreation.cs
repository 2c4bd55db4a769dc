namespace Mewkin2.Net;

/// <summary>
/// One order that a facility works on, or one catch at a fishing spot.
/// Its times are Unix seconds, judged against the server's clock.
/// </summary>
public partial interface IUserFacilityCreation : IServerData<string>
{
    string UserFacilityCreationId { get; }
    string UserFacilityId { get; }
    string? UserAreaPositionId { get; }
    int GridNo { get; }
    int RecipeId { get; }
    int CreationCount { get; }
    int UseTime { get; }
    int UseTimeDetail { get; }
    int Exp { get; }
    string[] LvUpUserCharaIds { get; }
    DateTime CreationStartDate { get; }
    DateTime CreationEndDate { get; }

    /// <summary>-1 while the date is unset.</summary>
    long CreationStartAt => ToUnixTime(CreationStartDate);
    long CreationEndAt => ToUnixTime(CreationEndDate);

    Recipe? Recipe { get; }

    /// <summary>What the run yields, by item id. Empty as long as the recipe isn't there.</summary>
    Dictionary<int, int> ItemDic => GetItem() is { } item ? new() { [item.ItemId] = CreationCount } : [];

    IUserFacility? Owner => ServerDataManager.I.UserFacility.Get(UserFacilityId);

    /// <summary>The field decides when a run has ended, so that its end is seen; the times alone don't.</summary>
    bool IsCreationEnd => ServiceLocator<IFacilityManager>.Instance?.IsCreationEnd(UserFacilityCreationId) ?? false;

    bool IsCollecting => ServiceLocator<IFacilityManager>.Instance?.IsCollecting(UserFacilityCreationId) ?? false;

    /// <summary>From 0 to 1, and beyond 1 while the end is past and not yet seen.</summary>
    float ProductProgress
    {
        get
        {
            if (IsCreationEnd)
                return 1;
            if (CreationEndAt < 0)
                return 0;
            return UseTime <= 0 ? 1 : (float)(int)(Now - CreationStartAt) / UseTime;
        }
    }

    int RemainTime => IsCreationEnd ? 0 : Math.Min(Math.Max((int)(CreationEndAt - Now), 0), UseTime);

    Item? GetItem() => Recipe?.GetCreateItem();

    /// <summary>The item to show for the run: a hidden catch shows its lure.</summary>
    Item? GetDisplayItem() => Recipe is { IsHideResult: true } recipe ? recipe.GetMaterials()[0] : GetItem();

    private static long Now => ServerDataManager.I.Time.CurrentUnixTime;

    private static long ToUnixTime(DateTime date) => date == DateTime.MinValue ? -1 : ServerTime.ToUnixTime(date);
}
