namespace Mewkin2;

/// <summary>The same with the mark of what it does in the puzzle, which its layout brings along.</summary>
public sealed class Mewkin2DIconWithSkillIcon : Mewkin2DIcon;
