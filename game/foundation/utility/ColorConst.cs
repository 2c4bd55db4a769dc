namespace Mewkin2;

/// <summary>The colours of panels and texts that code sets by itself.</summary>
public static class ColorConst
{
    public static readonly Color color01 = new(0.9490f, 0.9137f, 0.8078f);
    public static readonly Color color02 = new(0.8392f, 0.6627f, 0.3569f);
    public static readonly Color color03 = new(0.9000f, 0.8482f, 0.6930f);
    public static readonly Color color04 = new(0.9900f, 0.9677f, 0.9009f);
    public static readonly Color color05 = new(0.6353f, 0.5226f, 0.3289f);
    public static readonly Color color06 = new(1.0000f, 0.9137f, 0.6588f);
    public static readonly Color text01 = new(0.5686f, 0.3333f, 0.1686f);
    public static readonly Color text02 = new(1.0000f, 1.0000f, 1.0000f);
    public static readonly Color text03 = new(0.2314f, 0.6588f, 0.5019f);
    public static readonly Color text04 = new(1.0000f, 0.3451f, 0.5255f);

    /// <summary>Behind something of which the player has too little.</summary>
    public static readonly Color NotEnough = Color.Hex("#FF9DB8");
}
