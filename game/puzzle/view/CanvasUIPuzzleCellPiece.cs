using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2.Puzzle;

/// <summary>A piece that brings something: its icon on a ground of its own colour.</summary>
public sealed class CanvasUIPuzzleCellPiece : Component
{
    public Image _itemImage = null!;
    public Image? _itemBg;

    readonly LatestIcon icon = new();

    public Image ItemImage => _itemImage;

    public void Setup(PuzzlePiece? piece)
    {
        icon.Load(piece, _itemImage.ShowLoaded);
        if (_itemBg is not null && UIManager.IsValid)
            _itemBg.DrawSprite(UIManager.I.GetGamePieceBGSprite(piece?.RewardId ?? 0));
    }
}
