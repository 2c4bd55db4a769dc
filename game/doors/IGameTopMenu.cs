namespace Mewkin2;

/// <summary>The menu of the main screen.</summary>
public interface IGameTopMenu
{
    bool IsOpen { get; }

    /// <summary>The open screens were reached through the menu; it comes back when they are closed.</summary>
    bool IsFromMenu { get; set; }

    /// <summary>Does nothing while screens are open.</summary>
    void Open(bool isImmediate);
}
