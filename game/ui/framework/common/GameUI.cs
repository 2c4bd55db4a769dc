using Engine.UI;

namespace Mewkin2;

/// <summary>The island's canvas with its screens and the overlays above them.</summary>
public sealed partial class GameUI : Singleton<GameUI>
{
    [field: Saved]
    public GameUIStacker Stacker { get; set; } = null!;

    [field: Saved]
    public FrontUIManager FrontUI { get; set; } = null!;

    protected override void Init() => FrontUI.OrNull()?.Init();
}
