namespace Mewkin2;

/// <summary>An asset that can be run as the will of a character.</summary>
public interface IRootAI;
