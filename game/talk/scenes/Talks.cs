using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Begins talks, from wherever somebody wants to talk.</summary>
public sealed class Talks : ITalks
{
    public void Start(PlayerMewkin mewkin, string talkId, bool isGetExp)
        => GameManager.StartTalk(new TalkUISceneBase.TalkUIParam(mewkin, TalkType.Chat)
        {
            StrTalkId = talkId, TargetUID = mewkin.Data.UserCharaId, IsGetExp = isGetExp,
        });

    public void Start(UniqueNPC inhabitant, int talkId)
        => GameManager.StartTalk(new TalkUISceneBase.TalkUIParam(inhabitant, TalkType.Chat)
        {
            TalkId = talkId, IsGetExp = false, ShouldSendFinish = false,
        });

    public void Start(Conversation conversation, string? userCharaId, bool shouldSendFinish)
    {
        var charas = ServiceLocator<ICharaManager>.Instance;
        var mewkin = userCharaId is null ? null : charas.GetPlayerMewkinById(userCharaId);
        // Nobody is called away from work for it.
        if (mewkin is not { IsFree: true } || mewkin.Data.AreaId != ServerDataManager.I.User?.CurrentAreaId)
            mewkin = charas.GetAllPlayerMewkin().OrderBy(static other => !other.IsFree).FirstOrDefault() ?? mewkin;
        GameManager.StartTalk(new TalkUISceneBase.TalkUIParam(mewkin, TalkType.Conversation)
        {
            TargetUID = mewkin?.Data.UserCharaId, TalkId = conversation.ConversationId, ShouldSendFinish = shouldSendFinish,
            IsGetExp = false,
        });
    }

    public void SetVariable(string name, string text) => UITalkTop.CommonReplaceParams[name] = text;
}
