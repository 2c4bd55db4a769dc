namespace Mewkin2;

/// <summary>Somebody has something to tell. A tap listens.</summary>
public sealed class UIGameTopTalkIcon : Component
{
    const int None = -1;

    int conversationId = None;

    public void Setup(int conversationId)
    {
        this.conversationId = conversationId;
        Owner.SetActive(true);
    }

    public void OnClick()
    {
        Owner.SetActive(false);
        if (conversationId < 0)
            return;
        if (ServerDataManager.I.Conversation.Get(conversationId) is { } conversation)
            conversation.Play();
        else
            Faults.Report($"there is no conversation {conversationId}");
    }
}
