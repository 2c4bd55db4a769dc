using Engine;
using Mewkin2;
using Mewkin2.Net;
using Server;

namespace App;

/// <summary>The game with the server that it brings along, unless <c>MEWKIN_SERVER</c> names another one.</summary>
public sealed class LocalGame : IDisposable
{
    readonly Task<GameServer>? server;

    /// <summary>The server starts in the background while the window opens.</summary>
    public LocalGame(GameServerOptions? options = null)
    {
        if (AppSettings.Get("SERVER", "") == "")
            server = Task.Run(() => GameServer.StartAsync(options ?? new GameServerOptions { ContentFolder = BuiltContent.Folder }));
    }

    /// <summary>Opens the first scene.</summary>
    public void Begin()
    {
        BuiltContent.MountBuiltIn();
        if (server?.GetAwaiter().GetResult() is { } running)
            ServerHosts.Use(running.Address, running.Authority);
        new SceneObject("Scenes").Add<AppGameSceneManager>();
    }

    /// <summary>The first scene that waits for the player: the title, or the island of who is registered.</summary>
    public static bool IsReady => CommonUI.IsValid && CommonUI.I.Stacker.Get<UITitle>() is { IsReady: true }
        || GameManager.IsValid && GameManager.I is { IsGameStart: true, IsInGameScene: true };

    public void Dispose()
    {
        if (server is not null)
            Task.Run(async () => await (await server).DisposeAsync()).Wait();
    }
}
