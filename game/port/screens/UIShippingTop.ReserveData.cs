using Mewkin2.Net;

namespace Mewkin2;

public sealed partial class UIShippingTop
{
    /// <summary>
    /// The loads that the ship will take, one for each place in its hold. What they are made of is reckoned from the player's
    /// things, which stay as they are until the server has taken them.
    /// </summary>
    public sealed class ReserveData
    {
        public List<ShippingReward> List { get; } = [];
        public event Action? OnChangeReserve;

        public void Add(ShippingReward load)
        {
            List.Add(load);
            SetDirty();
        }

        public void Cancel(int index)
        {
            if (index >= List.Count)
                return;
            List.RemoveAt(index);
            SetDirty();
        }

        /// <returns>False when there is no such load.</returns>
        public bool Cancel(ShippingReward load)
        {
            if (!List.Remove(load))
                return false;
            SetDirty();
            return true;
        }

        /// <summary>What a load is made of may have been used for something else. Nobody is told.</summary>
        public void PutBackUncovered()
        {
            while (List.FindLastIndex(load => Array.Exists(load.RequiredItems, item => GetStock(item.ItemId) < 0)) is >= 0
                and var uncovered)
                List.RemoveAt(uncovered);
        }

        /// <summary>Nobody is told.</summary>
        public void Clear() => List.Clear();

        public void SetDirty() => OnChangeReserve?.Invoke();

        public int CountOf(ShippingReward load) => List.Count(other => other.ShippingRewardId == load.ShippingRewardId);

        /// <summary>How many of the player's things no load takes.</summary>
        public int GetStock(int itemId)
            => (ServerDataManager.I.UserItem.Get(itemId)?.Amount ?? 0)
                - List.SelectMany(static load => load.RequiredItems).Where(item => item.ItemId == itemId).Sum(static item => item.Amount);

        public bool IsCovered(ShippingReward load) => Array.TrueForAll(load.RequiredItems, item => GetStock(item.ItemId) >= item.Amount);
    }
}
