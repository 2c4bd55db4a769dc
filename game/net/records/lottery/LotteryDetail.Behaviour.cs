namespace Mewkin2.Net;

public partial class LotteryDetailResponse : ILotteryDetail
{
    LotteryAppearanceGroup[] ILotteryDetail.ItemGroups => AppearanceGroups ?? [];
    LotteryItem[] ILotteryDetail.Items => Items ?? [];
    bool ILotteryDetail.IsShowRemaining => true;
}

/// <summary>The prizes of a lottery and the groups in which they show.</summary>
public interface ILotteryDetail
{
    LotteryAppearanceGroup[] ItemGroups { get; }
    LotteryItem[] Items { get; }
    bool IsShowRemaining { get; }

    List<LotteryItem> GetGroupItems(int groupId) => [.. Items.Where(item => item.LotteryAppearanceGroupId == groupId)];
}
