using System.Collections;
using Engine.UI;

namespace Mewkin2.Puzzle;

/// <summary>Lies under the board while a game runs, and shows itself together with it.</summary>
public sealed class UILayerInGame : UILayer
{
    protected override IEnumerator Open(IUIBase ui, object? param)
    {
        var ground = Get<Image>()!;
        Transform.LocalPosition = Vector3.Zero;
        ground.Color = ground.Color.WithAlpha(0f);
        yield return null;
        ground.Color = ground.Color.WithAlpha(1f);
        UIManager.I.ShowEdgeBand();
        yield return ui.Open(this, param);
    }
}
