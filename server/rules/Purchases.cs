namespace Server;

/// <summary>How many of a limited good the player has bought.</summary>
[Serializable]
public class Purchase
{
    public int GoodId;
    public int Amount;
}

/// <summary>What the shops remember of a player.</summary>
public sealed class Purchases(Player player)
{
    public int Of(int goodId) => player.Purchases.Find(goodId)?.Amount ?? 0;

    public void Add(int goodId, int amount) => player.Purchases.GetOrAdd(new Purchase { GoodId = goodId }).Amount += amount;
}
