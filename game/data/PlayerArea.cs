namespace Mewkin2.Net;

/// <summary>The area that the player is in, as the records judge by it.</summary>
static class PlayerArea
{
    /// <summary>Where everybody begins.</summary>
    public const int Home = 101;

    public static int Id => ServerDataManager.I.User?.CurrentAreaId ?? 0;

    public static int Level => ServerDataManager.I.User?.Level ?? 0;

    /// <summary>The thing belongs to another area; area 0 stands for all.</summary>
    public static bool IsOther(int areaId) => areaId != 0 && areaId != Id;
}
