/*
 * Describes a login bonus by its art, its start and end dates and its rewards, each tied to a day
 * through DayCount.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class LoginBonus
{
    public int LoginBonusId;
    public string Name;
    public string TitleAssetName;
    public string BackgroundAssetName;
    public LoginBonusReward[] Rewards;
    public DateTime StartAt;
    public DateTime EndAt; // the smallest date: it never ends
}

[Serializable]
public class LoginBonusReward
{
    public int DayCount;
    public Reward Reward;
    public int BackgroundType;
}
