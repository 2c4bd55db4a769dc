/*
 * Presents a production run's stored fields as an IUserFacilityCreation. The times, progress and
 * item lookups are default members of that interface, so they are reached through it and not
 * through this class.
 */
namespace Mewkin2.Net;

public partial class UserFacilityCreation : IUserFacilityCreation
{
    string IUserFacilityCreation.UserFacilityCreationId => UserFacilityCreationId;
    string IUserFacilityCreation.UserFacilityId => UserFacilityId;
    string? IUserFacilityCreation.UserAreaPositionId => UserAreaPositionId;
    int IUserFacilityCreation.GridNo => GridNo;
    int IUserFacilityCreation.RecipeId => RecipeId;
    int IUserFacilityCreation.CreationCount => CreationCount;
    int IUserFacilityCreation.UseTime => UseTime;
    int IUserFacilityCreation.UseTimeDetail => UseTimeDetail;
    int IUserFacilityCreation.Exp => Exp;
    /// <summary>
    /// A missing list becomes an empty one, so readers of the interface never meet null.
    /// </summary>
    string[] IUserFacilityCreation.LvUpUserCharaIds => LvUpUserCharaIds ?? [];
    DateTime IUserFacilityCreation.CreationStartDate => CreationStartDate;
    DateTime IUserFacilityCreation.CreationEndDate => CreationEndDate;

    public string GetKey() => UserFacilityCreationId;

    /// <summary>
    /// Looked up at each call; while it is null, GetItem gives null and ItemDic is empty.
    /// </summary>
    public Recipe? Recipe => ServerDataManager.I.Recipe.Get(RecipeId);
}
