/*
 * Sizes the board within its layer, fades its ground and assigns backgrounds to pieces that bring
 * something. Both scale methods end in SetBoardSize, which keeps the picture and the tap area
 * equally large. RegistGamePieces must run before GetGamePieceBGSprite can find a sprite.
 */
using Engine.Rendering;
using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2.Puzzle;

// The board's size, and the colours that belong to its pieces.
public sealed partial class UIManager
{
    const float TransparentTime = 0.3f;

    public Color[] rewardUIChangeColors = [];
    public Sprite[] pieceBgs = [];

    int[] gamePieceItemIds = [];
    Vector2 _layerSize, _layerPosition;
    Tween? transparency;

    float PieceUnit => _layerSize.X / Data.PuzzleConfig.Size.x;

    /// <summary>As large as the layer allows, with square pieces.</summary>
    public void SetBoardFitScaleByPieceCount(int x, int y)
    {
        var size = new Vector2(x, y) * PieceUnit;
        // The tighter direction decides: 5 by 5 pieces in a layer of 700 by 900 become 700 by 700.
        SetBoardSize(size * MathF.Min(_layerSize.X / size.X, _layerSize.Y / size.Y));
    }

    /// <summary>Pieces keep their size; what is left above and below is shared out.</summary>
    public void SetBoardFixScaleByPieceCount(int x, int y)
    {
        SetBoardSize(new Vector2(x, y) * PieceUnit);
        // With a layer height of 900, pieces of 100, 7 rows and 50 percent, 200 is left over, half
        // is 100, and the board moves up by 50.
        var up = _layerPosition.Y + (_layerSize.Y - PieceUnit * y) * 0.5f * Data.PuzzleConfig.BoardSpaceTopOffsetPercent / 100f;
        _layerRoot.AnchoredPosition = _layerRoot.AnchoredPosition with { Y = up };
        _tapBoard.Rect.AnchoredPosition = _tapBoard.Rect.AnchoredPosition with { Y = up };
    }

    void SetBoardSize(Vector2 size)
    {
        _layerRoot.Size = size;
        if (_layerRoot.ChildCount > 0 && _layerRoot.Child(0) is RectTransform first)
            first.Size = size;
        _tapBoard.Rect.Size = size;
    }

    public void StartBoardTransparent(float alpha) => SetBoardAlpha(1f, MathF.Min(alpha, 1f));
    public void EndBoardTransparent() => SetBoardAlpha(null, 1f);

    void SetBoardAlpha(float? from, float to)
    {
        if (_layers.Count == 0 || _layers[0].Get<Image>() is not { } ground)
            return;
        // A fade still running would write to the same colour, so it is ended first. Without a
        // start value the new one begins at the present alpha.
        transparency?.Kill();
        transparency = Tweens.FromTo(from ?? ground.Color.A, to, TransparentTime, alpha => ground.Color = ground.Color.WithAlpha(alpha))
            .EndWith(ground);
    }

    /// <summary>Each piece that brings something gets a colour of its own.</summary>
    public void RegistGamePieces(Net.PuzzleBoard board)
        => gamePieceItemIds = [.. board.GetPieces().Where(static piece => piece.IsItem || piece.PuzzlePieceType == PuzzlePieceType.Coin)
            .Select(static piece => piece.RewardId)];

    public Sprite? GetGamePieceBGSprite(int rewardId)
        => Array.IndexOf(gamePieceItemIds, rewardId) is >= 0 and var index && pieceBgs.Length > 0
            ? pieceBgs[Math.Min(index, pieceBgs.Length - 1)]
            : null;

    public Color GetRewardUIColor(int level) => rewardUIChangeColors[Math.Clamp(level, 0, rewardUIChangeColors.Length - 1)];

    /// <summary>Beyond the last colour there is gold.</summary>
    public bool IsRewardUIColoGold(int level) => level >= rewardUIChangeColors.Length;
}
