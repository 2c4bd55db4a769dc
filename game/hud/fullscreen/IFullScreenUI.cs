namespace Mewkin2;

// What a screen may want of the frame around it. All of it is read when the screen comes to the top.

/// <summary>Has a title in the frame's header.</summary>
public interface IFullScreenUI
{
    string Title { get; }

    /// <summary>Otherwise the header keeps the title of the screen below.</summary>
    bool UseHeader { get; }
}

/// <summary>Tells its feature which of the screens it is.</summary>
public interface IFullScreenUI<T>
{
    T Type { get; }
}

/// <summary>Has buttons or the like at the frame's bottom.</summary>
public interface IFullScreenUIFooter
{
    FullScreenUIFooter.Param FooterParam { get; }
}

/// <summary>Has words for the guide at the frame's side, or something to put up beside it.</summary>
public interface IFullScreenUILeft
{
    FullScreenUILeft.WallType WallType { get; }

    /// <summary>What is put up on the wall, if anything.</summary>
    Transform? WallRoot { get; }

    FullScreenUILeft.BalloonType BalloonType { get; }
    string BalloonText { get; }

    /// <summary>Receives the guide.</summary>
    UniqueNPC? NpcMewkin { set; }
}
