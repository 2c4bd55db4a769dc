/*
 * Numbers a mission's states in order; UserMission.SortNum sorts by these numbers, but turns
 * Received into -1.
 */
namespace Mewkin2.Net;

public enum UserMissionStatus
{
    NotInProgress = 0,
    InProgress = 1,
    Achieved = 2,
    Received = 3,
}
