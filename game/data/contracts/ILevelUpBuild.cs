namespace Mewkin2.Net;

/// <summary>One step up of something that has levels.</summary>
public interface ILevelUpBuild : IPlanningData
{
    int Level { get; }
    int NeedUserLevel { get; }

    /// <summary>The player has come far enough.</summary>
    bool CanLevelUp { get; }

    /// <summary>Asks the server to raise the player's facility of this id to the level.</summary>
    Task<AppResponse> RequestApi(string userFacilityId, int level);
}

public interface ILevelUpBuild<T> : ILevelUpBuild
{
    int TargetId { get; }
    T? TargetData { get; }
}
