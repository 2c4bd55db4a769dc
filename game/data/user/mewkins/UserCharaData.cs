/*
 * Stores the player's Mewkins and links each saved record to its Chara.
 */
using Mewkin2.Net;

namespace Mewkin2;

public class UserCharaData : ServerDataModel<UserChara, string>
{
    /// <summary>
    /// Empty while there is no user, as no area equals null.
    /// </summary>
    public UserChara[] GetAllCurrentArea() =>
        Array.FindAll(GetAll(), chara => chara.AreaId == ServerDataManager.I.User?.CurrentAreaId);

    protected override void OnSaveItem(UserChara chara)
    {
        chara.Chara = ServerDataManager.I.Chara.Get(chara.CharaId);
        // A Mewkin already on the field would otherwise keep the previous record.
        if (ServiceLocator<IFieldMewkins>.Instance?.GetPlayerMewkinById(chara.UserCharaId) is { } mewkin)
            mewkin.Data = chara;
    }
}
