namespace Mewkin2.Puzzle;

/// <summary>A visitor who comes by with advice.</summary>
public sealed class CanvasUIPuzzleInGameHint : CanvasUIBase;
