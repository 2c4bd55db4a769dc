namespace Mewkin2;

// Those who talk, their names in the texts, and the log.
public sealed partial class UITalkTop
{
    /// <summary>Names that every text of the game may ask for.</summary>
    public static readonly Dictionary<string, string> CommonReplaceParams = [];

    readonly List<string> tempReplaceStrings = [];
    Dictionary<string, string>? replaceParams;
    TalkLogDataList talklogList = new();
    UITalkLog? uiTalkLog;

    public TalkLogDataList TalkLog => talklogList;

    bool IsSlot(int slotId) => slotId >= 0 && slotId < talkMewkinList.Length;

    /// <summary>An occupied place stays as it is.</summary>
    public void RegistMewkin(MewkinBase? mewkin, int slotId, bool isField, bool isStayEnd, bool isTemporaryMewkin, bool isRegistReplaceName)
    {
        if (GetTalkMewkinController(slotId) is not { IsEmpty: true } slot || mewkin is null)
            return;
        slot.Setup(mewkin, isField, isStayEnd, isTemporaryMewkin);
        if (isRegistReplaceName)
            AddMewkinNameTempReplaceString(slotId);
    }

    public void UnRegistMewkin(int slotId)
    {
        GetTalkMewkinController(slotId)?.Resume();
        RemoveMewkinNameTempReplaceString(slotId);
    }

    public void RemoveAllMewkin()
    {
        foreach (var slot in talkMewkinList)
            slot.Resume();
    }

    public TalkMewkinController? GetTalkMewkinController(int slotId) => IsSlot(slotId) ? talkMewkinList[slotId] : null;
    public TalkMewkinController? GetTalkMewkinController(MewkinBase mewkin) => Array.Find(talkMewkinList, slot => slot.Mewkin == mewkin);
    public MewkinBase? GetActor(int slotId) => GetTalkMewkinController(slotId)?.Mewkin;

    public void AddTempReplaceStrings(string key, string text)
    {
        (replaceParams ??= [])[key] = text;
        tempReplaceStrings.Add(key);
    }

    public void RemoveTempReplaceStrings(string key) => replaceParams?.Remove(key);

    /// <summary>What one talk calls somebody is none of the next one's business.</summary>
    public void CleanTempReplaceStrings()
    {
        foreach (var key in tempReplaceStrings)
            replaceParams?.Remove(key);
        tempReplaceStrings.Clear();
    }

    static string NameKey(int slotId) => $"SLOT{slotId}_NAME";

    public void AddMewkinNameTempReplaceString(int slotId)
    {
        if (GetActor(slotId) is { } mewkin and (PlayerMewkin or ManekinMewkin { Original: not null }))
            AddTempReplaceStrings(NameKey(slotId), mewkin.Name);
    }

    public void RemoveMewkinNameTempReplaceString(int slotId) => RemoveTempReplaceStrings(NameKey(slotId));

    public string ReplaceString(string text) => ScriptParseUtil.ReplaceVariables(text, replaceParams ?? CommonReplaceParams);

    public bool isOpenTalkLog => uiTalkLog.IsAlive();
    public bool canTapCloseTalkLogButton
        => !CommonUI.I.Fade.IsFadeLock && !CommonUI.I.Shield.IsFilled && !(InputManager.IsValid && InputManager.I.IsBlock);

    public void OnClickOpenLog() => OpenTalkLog().Forget();

    public async Task OpenTalkLog()
    {
        if (!isClosing && !isOpenTalkLog && Stacker is { } stacker)
            uiTalkLog = await stacker.Open<UITalkLog>(UITalkLog.AssetPath, new UITalkLog.Param
            {
                UITalkTop = this, TalkLog = talklogList, OnClose = () => uiTalkLog = null, IsDialog = true,
            });
    }

    public void CloseTalkLog() => uiTalkLog.OrNull()?.OnEscape(null);
}
