/*
 * Gives UserMission.DisplayType its two values, numbered from 1, so that 0 names neither.
 */
namespace Mewkin2.Net;

public enum MissionDisplayType
{
    Normal = 1,
    Complete = 2,
}
