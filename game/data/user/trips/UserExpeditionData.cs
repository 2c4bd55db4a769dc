using Mewkin2.Net;

namespace Mewkin2;

public class UserExpeditionData : ServerDataModel<UserExpeditionGroup, string>
{
    /// <summary>The running or last expedition of the area on the field.</summary>
    public UserExpeditionGroup? Get() => ServiceLocator<IFieldAreas>.Instance is { } field ? Get(field.CurrentAreaId) : null;

    public UserExpeditionGroup? Get(int areaId)
    {
        if (ServerDataManager.I.ExpeditionGroup.Find(group => group.AreaId == areaId) is not { } group)
            return null;
        return Find(record => record.ExpeditionId > 0 && record.Expedition?.ExpeditionGroupId == group.ExpeditionGroupId);
    }

    /// <summary>Forgets the expedition of the area on the field.</summary>
    public void Remove()
    {
        var record = Get() ?? throw new InvalidOperationException("The area has no expedition to remove.");
        Remove(record.UserExpeditionGroupId, single: true);
    }

    /// <summary>When the last expedition ends, in Unix seconds; -1 without any.</summary>
    public int GetAllFinishAt() => Count == 0 ? -1 : (int)Math.Max(0, GetAllByList().Max(record => ServerTime.ToUnixTime(record.FinishAt)));
}
