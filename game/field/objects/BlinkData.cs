namespace Mewkin2;

/// <summary>How things on the field blink, and the colours that edits know by name.</summary>
public sealed class BlinkData : DataAsset
{
    [Serializable]
    public sealed class ColorData
    {
        public string Key = "";
        public Color Color;
    }

    [Saved] float maxBright;
    [Saved] float minBright;
    [Saved] float speed = 6f; // radians a second
    [Saved] ColorData[] colorDatas = [];

    public BlinkData() { }

    public BlinkData(float minBright, float maxBright, float speed, params ColorData[] colors)
        => (this.minBright, this.maxBright, this.speed, colorDatas) = (minBright, maxBright, speed, colors);

    public float MaxBright => maxBright;
    public float MinBright => minBright;
    public float Speed => speed;

    public Color? GetColor(string key)
    {
        foreach (var data in colorDatas)
            if (data.Key == key)
                return data.Color;
        return null;
    }
}
