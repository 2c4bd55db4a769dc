using Mewkin2.Net;

namespace Mewkin2;

/// <summary>What the islanders tell the player, and each other in front of the player.</summary>
public interface ITalks
{
    /// <param name="mewkin">Whom the player wants to hear.</param>
    /// <param name="talkId">What it has to tell; empty for anything.</param>
    /// <param name="isGetExp">Listening brings experience.</param>
    void Start(PlayerMewkin mewkin, string talkId, bool isGetExp = true);

    /// <summary>An inhabitant tells something where it stands.</summary>
    void Start(UniqueNPC inhabitant, int talkId);

    void Start(Conversation conversation, string? userCharaId, bool shouldSendFinish);

    /// <summary>A name that the scripts fill in.</summary>
    void SetVariable(string name, string text);
}
