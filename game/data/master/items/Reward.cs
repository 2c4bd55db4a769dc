namespace Mewkin2.Net;

/// <summary>A grantable thing. The type decides what the id means; amounts of a currency don't read it.</summary>
[Serializable]
public partial class Reward
{
    public ItemCategory Type;
    public int Id;
    public int Amount;

    public Reward() { }

    public Reward(ItemCategory type, int id, int amount)
    {
        Type = type;
        Id = id;
        Amount = amount;
    }
}
