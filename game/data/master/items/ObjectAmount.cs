namespace Mewkin2.Net;

/// <summary>An amount of some thing in a price, a prize or the content of a package.</summary>
[Serializable]
public partial class ObjectAmount
{
    public ItemCategory ObjectType;
    public int ObjectId;
    public int Amount;
}
