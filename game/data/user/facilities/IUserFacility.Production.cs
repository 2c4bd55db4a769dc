namespace Mewkin2.Net;

public partial interface IUserFacility
{
    /// <summary>The production runs, kept until <see cref="ReloadUserCreations"/>.</summary>
    IUserFacilityCreation[] Creation { get; }

    void ReloadUserCreations();

    /// <summary>The runs go on side by side instead of one after another.</summary>
    bool IsParallelCreation { get; }

    /// <summary>Plots and animals ask every frame.</summary>
    IUserFacilityCreation? GetCreation(string userFacilityCreationId)
    {
        foreach (var creation in Creation)
            if (creation.UserFacilityCreationId == userFacilityCreationId)
                return creation;
        return null;
    }

    IUserFacilityCreation? GetCreation(int gridNo) => Array.Find(Creation, creation => creation.GridNo == gridNo);

    IUserFacilityCreation? GetCreationByPositionId(string userAreaPositionId) =>
        Array.Find(Creation, creation => creation.UserAreaPositionId == userAreaPositionId);

    /// <summary>The first run that has not ended.</summary>
    IUserFacilityCreation? CurrentCreation
    {
        get
        {
            foreach (var creation in Creation)
                if (!creation.IsCreationEnd)
                    return creation;
            return null;
        }
    }

    /// <summary>The run that ends last; of several, the first.</summary>
    IUserFacilityCreation? LastCreation
    {
        get
        {
            IUserFacilityCreation? last = null;
            foreach (var creation in Creation)
                if (last is null || creation.CreationEndAt > last.CreationEndAt)
                    last = creation;
            return last;
        }
    }

    /// <summary>The seconds of all runs together, ended ones included.</summary>
    int ProductsUseTimeSum
    {
        get
        {
            var sum = 0;
            foreach (var creation in Creation)
                sum += creation.UseTime;
            return sum;
        }
    }

    /// <summary>When all work ends, in Unix seconds; -1 without any.</summary>
    long EndAt => GetCreateAllEndDate();

    private long GetCreateAllEndDate()
    {
        if (Creation.Length == 0)
            return -1;
        if (IsParallelCreation)
            return LastCreation!.CreationEndAt;
        return CurrentCreation is { } current ? current.CreationStartAt + RemainingUseTimeSum : Creation[^1].CreationEndAt;
    }

    // Ended runs lie before the current one: they would push the end back while their products wait.
    private int RemainingUseTimeSum
    {
        get
        {
            var sum = 0;
            foreach (var creation in Creation)
                if (!creation.IsCreationEnd)
                    sum += creation.UseTime;
            return sum;
        }
    }

    bool IsWorking => EndAt is >= 1 and var end && ServerDataManager.I.Time.CurrentUnixTime < end;

    /// <summary>Some run has ended or is past its end.</summary>
    bool IsCollectable
    {
        get
        {
            var now = ServerDataManager.I.Time.CurrentUnixTime;
            foreach (var creation in Creation)
                if (creation.IsCreationEnd || creation.CreationEndAt < now)
                    return true;
            return false;
        }
    }

    bool IsAllCreationEnd => CurrentCreation is null;

    /// <summary>The ended runs whose products nobody is collecting yet.</summary>
    List<IUserFacilityCreation> FindCollectableCreation(List<string>? ignoredIds) =>
        [.. Creation.Where(creation =>
            creation.IsCreationEnd && !creation.IsCollecting
            && ignoredIds?.Contains(creation.UserFacilityCreationId) != true)];

    /// <summary>Loads the icons of what is being made.</summary>
    void LoadCreationIcon()
    {
        if (!Facility.IsCreateItemFacility)
            return;
        foreach (var creation in Creation)
            if (creation.GetItem() is { CachedIcon: null } item)
                item.LoadIcon();
    }
}
