/*
 * Shows a piece's reward item, or the disabled look when there is no piece or no item for its
 * reward id.
 */
using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

public sealed class UIPuzzleTopPiece : Component
{
    public SceneObject enableRoot = null!;
    public SceneObject disableRoot = null!;
    public Image itemIcon = null!;

    readonly LatestIcon icon = new();

    /// <summary>
    /// Exactly one root is active afterwards.
    /// </summary>
    public void Setup(PuzzlePiece? piece)
    {
        var item = piece is null ? null : ServerDataManager.I.Item.Get(piece.RewardId);
        enableRoot.SetActive(item is not null);
        disableRoot.SetActive(item is null);
        icon.Load(item, itemIcon.ShowLoaded);
    }
}
