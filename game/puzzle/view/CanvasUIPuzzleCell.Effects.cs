/*
 * Borrows particle effects from the shared EffectManager: a mark for a chosen piece, and an appeal
 * whose strength follows the size of a connected group of items. A field for each remembers what
 * is on loan, and both go back through GiveBack. OnDestroy returns what is still out.
 */
namespace Mewkin2.Puzzle;

// What shines on a piece.
public sealed partial class CanvasUIPuzzleCell
{
    ThresholdTable? linkAppealEffectIds;
    ParticleEffect? currentAppealEffect;

    public ParticleEffect? SelectEffect { get; set; }

    /// <summary>
    /// Enabling twice keeps the first effect with its first scale.
    /// </summary>
    public void SetEffect(bool enable, float scale = 1f)
    {
        if (!enable)
        {
            GiveBack(SelectEffect);
            SelectEffect = null;
        }
        else if (SelectEffect is null && Data.PuzzleConfig.UseGroup is { } group
            && UIManager.I.EffectManager.Rent(group.ItemSelectEffectId) is { } effect)
        {
            SelectEffect = effect;
            effect.Transform.SetParent(Transform);
            (effect.Transform.LocalPosition, effect.Transform.LocalScale) = (Vector3.Zero, new Vector3(scale));
            effect.Play();
        }
    }

    /// <summary>Tells how much a group of items is worth.</summary>
    public void PlayAppeal(PuzzleBoard board)
    {
        StopAppeal();
        if (!Piece.IsItem || board.GetConnectCells(this) is not { Count: > 1 } group)
            return;
        // Built once per piece, at the first appeal. With limits 3, 5, 8 and 12, a group of 6
        // passes the first two and gets Lv3, and a group of 13 gets Lv5.
        linkAppealEffectIds ??= ThresholdTable.Of(
            Data.PuzzleConfig.LinkRatingEffectPieceCount, EffectId.Puzzle_Piece_Link_Appeal_Lv1,
            EffectId.Puzzle_Piece_Link_Appeal_Lv2,
            EffectId.Puzzle_Piece_Link_Appeal_Lv3, EffectId.Puzzle_Piece_Link_Appeal_Lv4, EffectId.Puzzle_Piece_Link_Appeal_Lv5);
        if (linkAppealEffectIds.Find(group.Count) is not { } id || UIManager.I.EffectManager.Rent(id) is not { } effect)
            return;
        currentAppealEffect = effect;
        (effect.Transform.Position, effect.Transform.LocalScale) = (Transform.Position, new Vector3(board.PieceScale));
        effect.Play();
    }

    public void StopAppeal()
    {
        GiveBack(currentAppealEffect);
        currentAppealEffect = null;
    }

    static void GiveBack(ParticleEffect? effect)
    {
        if (!effect.IsAlive())
            return;
        effect.Clean();
        // The manager may be gone before the piece is; then the effect is only cleaned.
        if (UIManager.IsValid)
            UIManager.I.EffectManager.Return(effect, isChangeParent: true);
    }

    protected override void OnDestroy()
    {
        SetEffect(false);
        StopAppeal();
    }
}
