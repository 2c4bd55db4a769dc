namespace Mewkin2;

/// <summary>The colours in which times and prices of work are written.</summary>
public static class CreationCalculator
{
    public static readonly Color ColorPositive = new(0.24f, 0.67f, 0.19f), ColorNormal = new(0.53f, 0.27f, 0.13f);
}
