namespace Multilingual;

public enum TextIdMewkinShopUI
{
    Title = 0,
    Error_Coin_Body,
    Error_Coin_Title,
    Error_Ruby_Body,
    Error_Ruby_Title,
    Clerk_Nobody,
    Clerk_Welcome,
    Clerk_ComeLater,
    Clerk_Praise,
    Clerk_LevelAnywhere,
    Clerk_LevelHere,
}
