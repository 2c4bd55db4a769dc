/*
 * Fills one row of the present list, in one of two states chosen by whether ReceivedAt is set. The
 * row requests nothing itself: a tap hands the present's id to the callback in its Param, which
 * UIPresentBox points at its own Receive.
 */
using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>One present: what it is, who sent it, and how long it waits or since when it is the player's.</summary>
public sealed class UIPresentBoxListItem : ScrollViewItemBase<UIPresentBoxListItem.Param>
{
    public sealed record Param(UserPresent UserPresent, Action<string> OnClickReceive);

    public UIMissionItem rewardItem = null!;
    public SceneObject recieveButton = null!;
    public UIMissionContentPartRemainingTime remainingTime = null!;
    public SceneObject historyTextRoot = null!;
    public Label receivedAtLabel = null!;
    public Label itemNameLabel = null!;
    public Label descriptionLabel = null!;

    /// <summary>
    /// Kept for OnClickReceive; while it is null, a tap does nothing.
    /// </summary>
    Param? param;

    public override bool UpdateData(Param? data)
    {
        param = data;
        if (data is not { UserPresent: var present })
            return false;
        var isReceived = present.ReceivedAt is not null;
        rewardItem.Setup(present.Reward, isReceived ? UserMissionStatus.Received : UserMissionStatus.Achieved);
        (itemNameLabel.Text, descriptionLabel.Text) = (present.Reward.GetName() ?? "", present.Description);
        // All three parts are switched in both states, because a row can be given another present
        // and would otherwise keep parts of the last one.
        recieveButton.SetActive(!isReceived);
        remainingTime.Owner.SetActive(!isReceived);
        historyTextRoot.SetActive(isReceived);
        // The time is turned into the player's local time first. Month, day, hour and minute are
        // padded to two digits, so five past nine reads 09:05.
        if (present.ReceivedAt?.ToLocalTime() is { } day)
            receivedAtLabel.Text = $"{day.Year}.{day.Month:D2}.{day.Day:D2}    {day.Hour:D2}:{day.Minute:D2}";
        else
            remainingTime.SetupByEndTime(present.ExpireAt ?? Constant.DefaultDate);
        return false;
    }

    public void OnClickReceive() => param?.OnClickReceive(param.UserPresent.UserPresentId);
}
