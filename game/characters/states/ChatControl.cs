namespace Mewkin2;

/// <summary>Knows who of the player's Mewkins has something to say: as many as there are rewards for listening.</summary>
public sealed class ChatControl
{
    readonly record struct Data(PlayerMewkin Mewkin, UIChatIcon ChatIcon);

    /// <summary>Seconds after which others may take over from those who have begun to play.</summary>
    const double LookAgainTime = 60;

    readonly List<Data> needTalkMewkins = [];
    double lookAgainAt;
    int maxTalkMewkin;
    PlayerMewkin? prevMewkin;

    public bool IsNeedChat(PlayerMewkin mewkin) => IndexOf(mewkin) >= 0;

    /// <summary>One of those who wait to be heard.</summary>
    public PlayerMewkin? Talker => needTalkMewkins.Find(static data => !data.Mewkin.IsGone && data.ChatIcon.Target == data.Mewkin).Mewkin;

    public void StartTalk(PlayerMewkin mewkin)
    {
        if (GameManager.IsValid && GameManager.I.IsInGameScene)
            ServiceLocator<ITalks>.Instance?.Start(mewkin, mewkin.Data.FreeTalkAssetNames is [_, var talk, ..] ? talk : "");
    }

    /// <summary>The rewards that the player could get now, by the server's clock.</summary>
    public static int CalcExpTalkCount()
        => ServerDataManager.I.FreeTalkExpTimes?.Count(static time => ServerDataManager.I.Time.GetRemainingTime(time) < TimeSpan.Zero) ?? 0;

    /// <summary>Nobody has to leave the island's view to be called again.</summary>
    public void Update()
    {
        if (Clock.Now >= lookAgainAt && GameManager.IsValid && GameManager.I.CanShowPopup)
            UpdateChatMewkin();
    }

    /// <summary>Others may join those who wait already.</summary>
    public void UpdateChatMewkin()
    {
        lookAgainAt = Clock.Now + LookAgainTime;
        maxTalkMewkin = CalcExpTalkCount();
        SelectMewkin();
    }

    /// <summary>Somebody else's turn.</summary>
    public void ReselectChatMewkin()
    {
        ClearAll();
        UpdateChatMewkin();
    }

    public void ClearAll()
    {
        for (var i = needTalkMewkins.Count - 1; i >= 0; i--)
            Close(i);
    }

    /// <param name="mewkin">Has something else to do now.</param>
    /// <param name="isSavePreb">It had its chance, and is passed over until another one has lost its own.</param>
    public void CloseChatIcon(PlayerMewkin? mewkin, bool isSavePreb)
    {
        if (mewkin is null || IndexOf(mewkin) is not (>= 0 and var index))
            return;
        if (isSavePreb)
            prevMewkin = mewkin;
        Close(index);
    }

    /// <summary>By chance, so that there may be fewer than could be.</summary>
    void SelectMewkin()
    {
        // A sign that went with its Mewkin may be somebody else's by now.
        needTalkMewkins.RemoveAll(static data => data.Mewkin.IsGone || data.ChatIcon.Target != data.Mewkin);
        var mewkins = ServiceLocator<ICharaManager>.Instance.GetAllPlayerMewkin();
        for (var draws = mewkins.Length; draws > 0 && needTalkMewkins.Count < maxTalkMewkin; draws--)
            if (mewkins[GlobalRandom.Range(0, mewkins.Length)] is { IsFree: true } mewkin && mewkin != prevMewkin && !IsNeedChat(mewkin))
                RegistChatMewkin(mewkin);
    }

    void RegistChatMewkin(PlayerMewkin mewkin)
    {
        if (GameUI.IsValid && GameUI.I.WorldSpaceUI is { } markers)
            needTalkMewkins.Add(new Data(mewkin, markers.OpenChatIcon(mewkin, talkID: -1)));
    }

    void Close(int index)
    {
        if (needTalkMewkins[index] is var (mewkin, icon) && icon.IsAlive() && icon.Target == mewkin)
            icon.Close();
        needTalkMewkins.RemoveAt(index);
    }

    int IndexOf(PlayerMewkin mewkin)
    {
        for (var i = 0; i < needTalkMewkins.Count; i++)
            if (needTalkMewkins[i].Mewkin == mewkin)
                return i;
        return -1;
    }
}
