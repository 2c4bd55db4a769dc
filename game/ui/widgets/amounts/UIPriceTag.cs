/*
 * Shows a ready-made price text beside the coin picture, in one of two fixed colours.
 */
using Engine.UI;

namespace Mewkin2;

/// <summary>A price in coins.</summary>
public sealed class UIPriceTag : Component
{
    public enum ColorType
    {
        Normal = 0,
        Positive = 1,
    }

    static readonly Color normal = new(0.53f, 0.27f, 0.13f), positive = new(0.24f, 0.67f, 0.19f);

    public Image icon = null!;
    public Label textPrice = null!;

    public Label PriceLabel => textPrice;

    public void Setup(string priceText, ColorType colorType)
    {
        // While CommonUI or its coin sprite is missing, the icon keeps the picture it already has.
        if (CommonUI.IsValid && CommonUI.I.CoinSprite is { } coin)
            icon.Sprite = coin;
        textPrice.Text = priceText;
        textPrice.Color = colorType == ColorType.Positive ? positive : normal;
    }
}
