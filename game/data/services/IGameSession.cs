using Mewkin2.Net;

namespace Mewkin2;

/// <summary>The running game; there is none on the title screen.</summary>
public interface IGameSession
{
    /// <summary>Everything is set up and the player is in control.</summary>
    bool IsGameStart { get; }

    /// <summary>The screens leave the back key alone.</summary>
    bool IsIgnoredEscape => false;

    /// <summary>What lives on the field stands still.</summary>
    bool IsPause => false;

    void Pause() { }
    void Resume() { }

    /// <summary>Shows the pop-ups that are due on the field, one after the other.</summary>
    Task TryShowFieldPopup() => Task.CompletedTask;

    void OnLevelUp();
    void ReloadMissionList();
    void UpdatePresentButton();

    /// <summary>Explains lottery tickets when the player gets the first ones.</summary>
    void PlayLotteryTicketTutorial();

    /// <summary>
    /// Starts the conversation with the player's Mewkin of this id in the lead, or with the first one on the field when
    /// that one isn't there. Without any Mewkin on the field nothing happens.
    /// </summary>
    void StartConversation(Conversation conversation, string? userCharaId, bool shouldSendFinish);
}
