using System.Numerics;

namespace Engine.Input;

public enum TouchPhase { Began, Moved, Still, Ended, Cancelled }

/// <summary>A finger on the screen during one frame; the held mouse is one too. Positions are pixels from the bottom left.</summary>
public readonly record struct Touch(long Id, TouchPhase Phase, Vector2 Position, Vector2 Delta, Vector2 Start)
{
    /// <summary>Reported for the last time.</summary>
    public bool IsOver => Phase is TouchPhase.Ended or TouchPhase.Cancelled;
}
