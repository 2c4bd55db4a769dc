namespace Mewkin2;

// What Mewkins show over their heads.
public sealed partial class WorldSpaceUIManager
{
    /// <param name="mewkin">Who wants to talk.</param>
    /// <param name="talkID">What about; -1 for anything.</param>
    public UIChatIcon OpenChatIcon(MewkinBase mewkin, int talkID)
        => (UIChatIcon)Open(WorldSpaceUIType.ChatIcon, new UIChatIcon.Param(mewkin, talkID));

    public void ShowCharaBallon()
    {
        foreach (var marker in rentList)
            (marker as UICharaBalloonBase)?.Show();
    }

    public void HideCharaBallon()
    {
        foreach (var marker in rentList)
            (marker as UICharaBalloonBase)?.Hide();
    }
}
