namespace Mewkin2.Net;

public partial class Recipe
{
    /// <summary>A running job shows its first material, not its product: so fishing shows the lure.</summary>
    public bool IsHideResult { get; set; }
}
