using Mewkin2.Net;

namespace Mewkin2;

// A game that was left waits here until the player comes back.
public sealed partial class AreaControl
{
    /// <summary>One that the server doesn't know could never end, and would be in the way of all others.</summary>
    static void ForgetLostPuzzle(AreaTopResponse top)
    {
        if (SaveData.Load<PuzzleSaveData>(PuzzleSaveData.Key) is { } left && left.StartResponse.UserPuzzleId != top.UserPuzzleId)
            SaveData.Delete(PuzzleSaveData.Key);
    }
}
