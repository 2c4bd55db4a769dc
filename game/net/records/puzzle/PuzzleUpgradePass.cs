/*
 * Upgrades a ticket to the target kind; the id returned is the one to use for the upgraded ticket.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class PuzzleUpgradePassRequest
{
    public string UserPuzzlePassId;
    public int TargetPuzzlePassId;
}

[Serializable]
public partial class PuzzleUpgradePassResponse : AppResponse
{
    public string UpgradedUserPuzzlePassId;
}
