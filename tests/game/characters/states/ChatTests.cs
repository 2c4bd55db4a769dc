/*
 * Checks which of four Mewkins get a chat icon, given the times at which rewards fall due. The
 * constructor prepares the server data and the icon canvas before it creates the Mewkins. Promise
 * sets the reward times relative to the server's clock, and ChatControl then draws who may speak.
 * As the draws are random, the tests repeat them.
 */
using Game.Tests.Hud;
using Mewkin2.Net;
using Vorneth;

namespace Game.Tests.Characters;

public sealed class ChatTests : IDisposable
{
    readonly Village village = new();
    readonly ChatControl chats = new();
    readonly PlayerMewkin[] mewkins;

    public ChatTests()
    {
        ServerDataManager.Create(new SceneObject("data").Transform);
        var icon = SceneObject.DraftRect("icon").Add<UIChatIcon>();
        icon.paper = icon.Owner.RectTransform;
        MarkerCanvas.Open((WorldSpaceUIType.ChatIcon, icon));
        var manager = village.Meadow.Manager;
        manager.StartRoutine(manager.CreatePlayerMewkins([.. Enumerable.Range(0, 4).Select(static _ => new UserChara())]));
        // The Mewkins are created by a routine, so time has to pass before they can be fetched.
        village.Meadow.Step(0.5f);
        mewkins = manager.GetAllPlayerMewkin();
    }

    public void Dispose() => village.Dispose();

    /// <summary>Rewards that have been there for some minutes, or come in some.</summary>
    static void Promise(params int[] minutes)
        => ServerDataManager.I.FreeTalkExpTimes = [.. minutes.Select(static minute => ServerDataManager.I.Time.Now.AddMinutes(minute))];

    /// <summary>The draws may miss: asked often enough, everybody who could has had a turn.</summary>
    HashSet<PlayerMewkin> WhoeverMaySpeak()
    {
        var seen = new HashSet<PlayerMewkin>();
        for (var i = 0; i < 60; i++)
        {
            chats.ReselectChatMewkin();
            seen.UnionWith(mewkins.Where(chats.IsNeedChat));
        }
        return seen;
    }

    [Fact]
    public void As_many_have_something_to_say_as_the_servers_clock_allows()
    {
        // Must come before Promise, which counts its minutes from this clock.
        ServerDataManager.I.Time.SetServerTime(new DateTime(2001, 1, 1)); // the device is far ahead
        Promise(-5, -1, 10);
        // Two rewards are due and one lies ahead. Repeated updates must fill both chances and
        // never exceed them.
        for (var i = 0; i < 20; i++)
            chats.UpdateChatMewkin();
        Assert.Equal(2, mewkins.Count(chats.IsNeedChat));
        Promise(10);
        chats.ReselectChatMewkin();
        Assert.DoesNotContain(mewkins, chats.IsNeedChat);
    }

    [Fact]
    public void Who_is_busy_or_had_its_chance_is_passed_over()
    {
        Promise(-1);
        Assert.Equal(4, WhoeverMaySpeak().Count);
        // Draws until the first Mewkin has the icon, since only then can closing it use up its
        // chance.
        while (!chats.IsNeedChat(mewkins[0]))
            chats.ReselectChatMewkin();
        chats.CloseChatIcon(mewkins[0], isSavePreb: true);
        mewkins[1].StartJoin(new StateJoin.Param());
        // The first has had its turn and the second is busy joining, so 60 draws may only find the
        // other two.
        Assert.Equal([mewkins[2], mewkins[3]], WhoeverMaySpeak().OrderBy(static mewkin => mewkin.Owner.Name));
    }

    [Fact]
    public void The_sign_goes_with_its_Mewkin_and_makes_room_for_another()
    {
        Promise(-1);
        while (!chats.IsNeedChat(mewkins[0]))
            chats.ReselectChatMewkin();
        mewkins[0].Owner.DestroyNow();
        village.Meadow.Step(0.5f);
        Assert.Equal(0, GameUI.I.WorldSpaceUI.Rented.Length);
        // The only chance was held by the destroyed Mewkin; one of the other three must get it
        // now.
        for (var i = 0; i < 20; i++)
            chats.UpdateChatMewkin();
        Assert.Single(mewkins.Skip(1), chats.IsNeedChat);
    }
}
