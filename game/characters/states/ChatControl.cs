namespace Mewkin2;

/// <summary>Knows who of the player's Mewkins has something to say: as many as there are rewards for listening.</summary>
public sealed class ChatControl
{
    readonly record struct Data(PlayerMewkin Mewkin, UIChatIcon ChatIcon);

    readonly List<Data> needTalkMewkins = [];
    int maxTalkMewkin;
    PlayerMewkin? prevMewkin;

    public bool IsNeedChat(PlayerMewkin mewkin) => IndexOf(mewkin) >= 0;

    public void StartTalk(PlayerMewkin mewkin)
    {
        if (GameManager.IsValid && GameManager.I.IsInGameScene)
            ServiceLocator<ITalks>.Instance?.Start(mewkin, mewkin.Data.FreeTalkAssetNames is [_, var talk, ..] ? talk : "");
    }

    /// <summary>The rewards that the player could get now, by the server's clock.</summary>
    public static int CalcExpTalkCount()
        => ServerDataManager.I.FreeTalkExpTimes?.Count(static time => ServerDataManager.I.Time.GetRemainingTime(time) < TimeSpan.Zero) ?? 0;

    /// <summary>Others may join those who wait already.</summary>
    public void UpdateChatMewkin()
    {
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
        needTalkMewkins.RemoveAll(static data => !data.ChatIcon.IsAlive());
        var mewkins = ServiceLocator<ICharaManager>.Instance.GetAllPlayerMewkin();
        for (var draws = mewkins.Length; draws > 0 && needTalkMewkins.Count < maxTalkMewkin; draws--)
            if (mewkins[GlobalRandom.Range(0, mewkins.Length)] is { IsFree: true } mewkin && mewkin != prevMewkin && !IsNeedChat(mewkin))
                RegistChatMewkin(mewkin);
    }

    void RegistChatMewkin(PlayerMewkin mewkin)
    {
        if (UICharaBalloonBase.Make<UIChatIcon>(UIChatIcon.AssetPath) is not { } icon)
            return;
        icon.Open(mewkin);
        needTalkMewkins.Add(new Data(mewkin, icon));
    }

    void Close(int index)
    {
        needTalkMewkins[index].ChatIcon.OrNull()?.Close();
        needTalkMewkins.RemoveAt(index);
    }

    int IndexOf(PlayerMewkin mewkin) => needTalkMewkins.FindIndex(data => data.Mewkin == mewkin);
}
