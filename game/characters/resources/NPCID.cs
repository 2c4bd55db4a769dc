namespace Mewkin2;

/// <summary>The numbers of those whom everyone knows.</summary>
public static class NPCID
{
    public const int SHOP_KEEPER_ID = 1;
    public const int VISITOR_3_ID = 3;
    public const int VISITOR_5_ID = 5;
    public const int FERRYMAN_ID = 7;
    public const int FUNADAIKU_ID = 8;
    public const int DAIKU_ID = 9;
    public const int MEWKIN_SHOP_KEEPER_ID = 11;
    public const int EXPLORER_ID = 14;
    public const int SAILOR_ID = 15;
    public const int STORE_WORKER = 17;
    public const int Village_Mayor_ID = 18;
    public const int EXPLORER_WITH_MAP_ID = 19;
    public const int STORE_CUSTOMER_VIP = 20;
    public const int STORE_CUSTOMER = 21;
}
