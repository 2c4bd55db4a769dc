using Engine.Input;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>A screen that decides by itself whether the back key reaches it.</summary>
public interface IBackKeyScreen
{
    bool TakesBackKey(bool isTutorial);
}

/// <summary>The player looks something up, also in the midst of a lesson, and closes it as at any time.</summary>
public interface ILookUpScreen : IBackKeyScreen
{
    bool IBackKeyScreen.TakesBackKey(bool isTutorial) => true;
}

/// <summary>There is nothing to choose: it is read, and closed. The enter key does that like the back key.</summary>
public interface INoticeScreen;

/// <summary>The back key goes to the uppermost screen, one press after the other.</summary>
public partial class CommonUI
{
    readonly List<UIStacker> m_OtherStackerList = [];

    /// <summary>Still owes an answer to the last press.</summary>
    IStackableUI? escaping;

    /// <summary>A screen hasn't answered the last press yet. One that is gone never will.</summary>
    public bool IsProcessingEscape => escaping is Component screen ? screen.IsAlive() : escaping is not null;

    static ITutorials? Lessons => ServiceLocator<ITutorials>.Instance;

    /// <summary>A lesson that waits for the player only lies over the game: the key means what is beneath.</summary>
    public bool IsLetThrough => Stacker.Count == 1 && Lessons is { IsAwaitingPlayer: true };

    public bool IsIgnoreEscapeKey
    {
        get
        {
            if (IsLetThrough)
                return Shield.IsFilled;
            var isTutorial = Lessons is { IsTutorial: true } or { IsFeatureTutorial: true, IsAwaitingPlayer: false };
            var takesKey = (Stacker.Peek as IBackKeyScreen)?.TakesBackKey(isTutorial) ?? !isTutorial;
            return !takesKey || (IsAskingAboveShield && !Stacker.IsEmpty ? Stacker.IsProcessing : Shield.IsFilled);
        }
    }

    /// <summary>Of these stackers the latest one that holds a screen takes the key, unless a system screen is open.</summary>
    public void AddEscapableStacker(UIStacker stacker) => m_OtherStackerList.Add(stacker);

    public void RemoveEscapableStacker(UIStacker stacker) => m_OtherStackerList.Remove(stacker);

    /// <summary>Who answers with the keyboard means the main button.</summary>
    void UpdateEnter()
    {
        if (!PlayerInput.WasPressed(Key.Enter) || Uppermost is not { IsProcessing: false } stacker)
            return;
        if (stacker.Peek is UIDialog dialog)
            dialog.Confirm();
        else if (stacker.Peek is INoticeScreen && !IsIgnoreEscapeKey)
            Escape(stacker);
    }

    void UpdateEscape()
    {
        if (PlayerInput.BackPressed && !IsIgnoreEscapeKey && Uppermost is { } stacker)
            Escape(stacker);
    }

    UIStacker? Uppermost => !Stacker.IsEmpty && !IsLetThrough
        ? Stacker
        : m_OtherStackerList.FindLast(static stacker => stacker.IsAlive() && !stacker.IsEmpty);

    /// <summary>What the back key does, for buttons that mean the same: the top screen answers, unless one still owes an answer.</summary>
    public void Escape(UIStacker stacker)
    {
        if (IsProcessingEscape || stacker.Peek is not { } screen)
            return;
        escaping = screen;
        try
        {
            screen.OnEscape(Answered);
        }
        catch
        {
            Answered();
            throw;
        }

        void Answered()
        {
            if (escaping == screen)
                escaping = null;
        }
    }
}
