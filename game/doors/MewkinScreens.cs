namespace Mewkin2;

// The screens on which the player looks after Mewkins, as those who lead there see them.

/// <summary>The shelf on which all Mewkins of the player stand.</summary>
public partial class UIMewkinManekinList
{
    public const string AssetPath = "UI/WorkerList/MewkinMenu/MewkinMenu";

    /// <summary>Told true when another scene covers the shelf, and false when it is back.</summary>
    public Action<bool>? OnPauseOrResume { get; set; }

    public class Param : AppUIStackerDefaultParam
    {
        /// <summary>The menu opens again when the player goes back.</summary>
        public bool IsFromMenu;
    }
}

/// <summary>One Mewkin and its clothes.</summary>
public partial class UIMewkinDetail
{
    public const string AssetPath = "UI/WorkerDetail/MewkinDetail/MewkinDetail";
}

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
