using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Changes the ticket at the moment when nobody can see it.</summary>
public sealed class UIPuzzleTicketGradeUpAnimationReceiver : Component
{
    public UIPuzzleTicket puzzleTicket = null!;

    UserPuzzlePass? gradeupPuzzlePass;

    public void Setup(UserPuzzlePass gradeupPuzzlePass) => this.gradeupPuzzlePass = gradeupPuzzlePass;

    /// <summary>Called by the animation.</summary>
    public void GradeUpTicket()
    {
        SoundEffects.Play(SE_ID.Puzzle_Ticket_GradeUp);
        puzzleTicket.Setup(gradeupPuzzlePass?.PuzzlePass);
    }
}
