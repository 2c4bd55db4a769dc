namespace Mewkin2;

/// <summary>Where one Mewkin is chosen for something.</summary>
public static class UISelectChara
{
    /// <summary>What a picture there may tell besides the name.</summary>
    public enum SubMessageType
    {
        None = 0,
        Nora = 1,
    }
}
