namespace Mewkin2;

/// <summary>The groups of the main screen, by the edge at which they lie.</summary>
[Flags]
public enum TransitionAnchor
{
    None = 0,
    Left = 1,
    LeftTop = 2,
    Header = 4,
    Menu = 8,
    Right = 16,
    Exp = 32,
    All = Left | LeftTop | Header | Menu | Right | Exp,
}
