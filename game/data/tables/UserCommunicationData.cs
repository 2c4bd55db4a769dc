using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Which communication events are open to the player, told from the Mewkins that live on the island.</summary>
public class UserCommunicationData : ServerDataModel<UserCommunicationRecord, int>
{
    /// <summary>What opening the events of a Mewkin led to; the higher value wins.</summary>
    const int NothingNew = 0, OpenBefore = 1, NewEvent = 2, NewMewkin = 3;

    static CommunicationMstTbl? Events => ServerDataManager.I.CommuMstTbl;

    /// <summary>A new store in which the events of all these Mewkins are open.</summary>
    public static UserCommunicationData DebugLoad(UserCharaData charas)
    {
        var opened = new UserCommunicationData();
        foreach (var chara in charas.GetAll())
            opened.OpenCommunication(chara);
        return opened;
    }

    /// <summary>
    /// Opens the events that the Mewkin invites to. The result: 0 nothing new, 1 a repeatable event was open already,
    /// 2 a new event opened, 3 a new event opened about a Mewkin that had none.
    /// </summary>
    public int OpenCommunication(UserChara chara)
    {
        var result = NothingNew;
        foreach (var row in Events?.Get(row => row.inviter_mewkin_id == chara.CharaId) ?? [])
        {
            if (!ContainsKey(row.event_id))
            {
                result = Math.Max(result, HasOpenEventAbout(row.mewkin_id) ? NewEvent : NewMewkin);
                Save(new UserCommunicationRecord { event_id = row.event_id }, single: true);
            }
            else if (row.is_repeat)
            {
                result = Math.Max(result, OpenBefore);
            }
        }
        return result;
    }

    public void SetTalked(int event_id)
    {
        if (!TryGet(event_id, out var record))
            return;
        record.is_talked = true;
        Save(record, single: true);
    }

    /// <summary>The event to play for the Mewkin: the first one not talked through, else any that repeats.</summary>
    public CommunicationMst? GetCommunicationMst(int mewkin_id)
    {
        var open = Events?.Get(row => row.mewkin_id == mewkin_id && ContainsKey(row.event_id)) ?? [];
        if (open.Find(row => !Get(row.event_id)!.is_talked) is { } untold)
            return untold;
        open.RemoveAll(row => !row.is_repeat);
        return open.Count == 0 ? null : open[Random.Shared.Next(open.Count)];
    }

    public bool HasCommunication(int mewkin_id) => GetCommunicationMst(mewkin_id) is not null;

    bool HasOpenEventAbout(int mewkin_id) => Find(record => Events?.Get(record.event_id)?.mewkin_id == mewkin_id) is not null;
}
