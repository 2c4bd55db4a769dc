using Vorneth.Net;

namespace Journeys.Tests;

/// <summary>
/// Players don't wait for the server as journeys do. From here on each call takes 0.2 to 1.5 seconds of the game: sometimes it is
/// late in coming there, sometimes its answer is.
/// </summary>
sealed class FarServer(IApiMessenger messenger, Random chance) : IApiMessenger, IDisposable
{
    const float Shortest = 0.2f, Longest = 1.5f, Patience = 10f;

    /// <summary>The next answer to such a call gets lost on its way back.</summary>
    public static string? Loses { get; set; }

    static int underway;

    /// <summary>All that was asked has been answered, and heard.</summary>
    public static void AwaitSilence(PlayedGame game)
    {
        var silent = 0;
        game.Journey.Until(() => (silent = underway == 0 ? silent + 1 : 0) > 5, "the server has nothing more to say");
    }

    /// <summary>Until the program ends.</summary>
    public static void MoveAway()
    {
        underway = 0;
        var chance = new Random(1);
        foreach (var handler in World.Current.FindAll<Vorneth.Net.ApiHandler>())
            handler.Messenger = new FarServer(handler.Messenger, chance);
    }

    public void Send(ApiRequest request, Action<ApiResponse> callback) => Carry(request, callback).Forget();

    async Task Carry(ApiRequest request, Action<ApiResponse> callback)
    {
        underway++;
        var (way, back) = (Shortest + chance.NextSingle() * (Longest - Shortest), chance.NextSingle());
        await Wait.UnscaledSeconds(way * (1 - back));
        ApiResponse? answer = null;
        messenger.Send(request, told => answer = told);
        await Wait.Until(() => answer is not null);
        if (Loses is { } path && request.Uri.AbsolutePath.EndsWith(path, StringComparison.Ordinal))
        {
            Loses = null;
            await Wait.UnscaledSeconds(Patience);
            answer = ApiResponse.None(request);
        }
        else
            await Wait.UnscaledSeconds(way * back);
        underway--;
        callback(answer!);
    }

    public void Dispose() => (messenger as IDisposable)?.Dispose();
}
