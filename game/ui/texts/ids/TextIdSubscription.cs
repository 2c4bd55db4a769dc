namespace Multilingual;

public enum TextIdSubscription
{
    Detail_Title_Format = 0,
    Detail_Expiry,
    Detail_Remain,
}
