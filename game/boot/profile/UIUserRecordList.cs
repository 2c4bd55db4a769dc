/*
 * Asks the server for the player's records and gives the scroll view one cell for each. A missing
 * list counts as an empty one, and nothing is built if the component has gone by the time the
 * answer arrives.
 */
using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>What the server tells of the player's days.</summary>
public sealed class UIUserRecordList : Component
{
    const int DefaultListPool = 30;

    public ScrollView scrollView = null!;
    public Template listItem = null!;

    public async Task Setup()
    {
        var profile = await ServiceLocator<INetworkManager>.Instance.RequestAwaitable(new UserProfileApi(), isSheild: true);
        if (this.IsAlive())
            scrollView.Build(
                (profile.UserRecords ?? []).Select(static record => new UIUserRecordListItem.Data(record)), listItem.Root,
                DefaultListPool);
    }
}

public sealed class UIUserRecordListItem : ScrollViewItemBase<UIUserRecordListItem.Data>
{
    public sealed record Data(UserRecord Record);

    public Label title = null!;
    public Label value = null!;

    /// <summary>
    /// Without data both labels become empty rather than keep the text of an earlier record.
    /// </summary>
    public override bool UpdateData(Data? data)
    {
        (title.Text, value.Text) = (data?.Record.Name ?? "", data?.Record.GetRecordText() ?? "");
        return false;
    }
}
