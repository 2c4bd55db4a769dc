namespace Mewkin2.Net;

/// <summary>One choice of a weighted draw.</summary>
[Serializable]
public class WeightValuePair
{
    public int Weight;
    public int Value;
}
