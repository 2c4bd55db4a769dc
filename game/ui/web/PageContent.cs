namespace Mewkin2;

public enum PageBlockKind { Title, Heading, Text, Item, Picture, Line }

/// <summary>A piece of a page that stands on its own. Its text carries the interface's own marks.</summary>
/// <param name="Address">Of a picture.</param>
public sealed record PageBlock(PageBlockKind Kind, string Text, Uri? Address = null);

/// <summary>What a page shows, and what it tells the game.</summary>
/// <param name="Links">By the numbers that the texts know them by.</param>
/// <param name="Messages">Commands for the game, to be followed when the page appears.</param>
public sealed record PageContent(IReadOnlyList<PageBlock> Blocks, IReadOnlyList<string> Links, IReadOnlyList<string> Messages);
