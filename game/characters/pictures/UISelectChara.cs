namespace Mewkin2;

// What the pictures of Mewkins know of the screen on which one of them is chosen.
public sealed partial class UISelectChara
{
    /// <summary>What a picture may tell besides the name.</summary>
    public enum SubMessageType
    {
        None = 0,
        Nora = 1,
    }
}
