/*
 * Sums up the presents: their number, and whether an expiry is approaching.
 */
namespace Mewkin2.Net;

[Serializable]
public class UserPresentSummary
{
    public int PresentCount;
    public bool ExpireApproaching;
}
