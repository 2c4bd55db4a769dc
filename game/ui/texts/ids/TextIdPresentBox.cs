namespace Multilingual;

public enum TextIdPresentBox
{
    ExpireApproaching = 0,
    CannotReceive,
}
