/*
 * Sorts missions into kinds; UserMission.IsHere accepts Daily and Event ones in whichever area the
 * player is.
 */
namespace Mewkin2.Net;

public enum MissionCategory
{
    Fixed = 1,
    Daily = 2,
    Objective = 3,
    Event = 4,
    FixedComplete = 5,
}
