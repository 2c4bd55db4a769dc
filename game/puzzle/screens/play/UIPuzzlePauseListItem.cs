using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

public sealed class UIPuzzlePauseListItem : Component
{
    public Image icon = null!;
    public Label amount = null!;

    readonly LatestIcon latest = new();
    int count;

    public Reward? Reward { get; private set; }

    public void SetUp(Reward reward)
    {
        Owner.SetActive(true);
        Reward = reward;
        latest.Load(reward, icon.ShowLoaded);
        count = 0;
        AddAmount(reward.Amount);
    }

    public void AddAmount(int more) => amount.Text = Utility.FormatNumber(count += more);
}
