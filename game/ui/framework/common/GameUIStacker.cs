namespace Mewkin2;

/// <summary>Holds the screens of the island.</summary>
public sealed partial class GameUIStacker : AppUIStacker;
