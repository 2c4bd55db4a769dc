namespace Mewkin2;

// Short talks in balloons, for as long as nobody offers talks of another kind.
public sealed partial class CharaManager : IMewkinTalks
{
    void IMewkinTalks.Start(PlayerMewkin mewkin, string talkId) => Talk(mewkin).Forget();

    /// <summary>The camera comes closer while it begins. Afterwards somebody else may have something to say.</summary>
    async Task Talk(PlayerMewkin mewkin)
    {
        ChatControl?.ClearAll();
        GoToSee(mewkin);
        await Attend(mewkin, Resource?.GetRandomSmallTalk(), mewkin.DestroyToken);
        ChatControl?.UpdateChatMewkin();
    }
}
