namespace Vorneth;

/// <summary>What the player has been told by the time it is thrown.</summary>
public interface IToldFailure;
