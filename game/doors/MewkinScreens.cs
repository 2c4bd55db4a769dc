namespace Mewkin2;

// The screens on which the player looks after Mewkins, as those who lead there see them.

/// <summary>Where one Mewkin is chosen for something.</summary>
public partial class UISelectChara
{
    /// <summary>What a picture there may tell besides the name.</summary>
    public enum SubMessageType
    {
        None = 0,
        Nora = 1,
    }
}
