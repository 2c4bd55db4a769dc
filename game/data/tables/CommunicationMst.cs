using Mewkin2.Net;

namespace Mewkin2;

/// <summary>An event in which one Mewkin invites another.</summary>
[Serializable]
public class CommunicationMst : IServerData<int>, IMasterDataRecord
{
    public int event_id;
    public int mewkin_id; // who the event is about
    public int inviter_mewkin_id; // whose presence opens it
    public int invite_by_friendship;
    public bool is_repeat;

    public int GetKey() => event_id;
}

/// <summary>An event that is open, and whether it was talked through.</summary>
public class UserCommunicationRecord : IServerData<int>
{
    public int event_id;
    public bool is_talked;

    public int GetKey() => event_id;
}
