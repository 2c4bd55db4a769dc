/*
 * Searches by the master's id, since the records are keyed by UserPuzzlePassId.
 */
using Mewkin2.Net;

namespace Mewkin2;

public class UserPuzzlePassData : ServerDataModel<UserPuzzlePass, string>
{
    public UserPuzzlePass? GetByPuzzlePassId(int puzzlePassId) => Find(record => record.PuzzlePassId == puzzlePassId);
}
