/*
 * Names the motions that PlayTween is asked for by number; the values are tied to the order of the
 * template, so a new motion belongs at the end and none may be renumbered.
 */
namespace Mewkin2.Puzzle;

/// <summary>The motions of a piece, in the order of its template.</summary>
public enum CellAnim
{
    Fall = 0,
    Touch = 1,
    Change = 2,
    Start = 3,
    DeleteSelect = 4,
    MainNotice = 5,
    RewardScale = 6,
    FloatingIn = 7,
    FloatingIdle = 8,
    FloatingOut = 9,
    ExchangeAdjacent = 10,
    ExchangeRoulette = 11,
    UndoMoveX = 12,
    UndoMoveY = 13,
    UndoRevival = 14,
    UndoIdle = 15,
    UndoConfirm = 16,
    UndoCancelMoveX = 17,
    UndoCancelMoveY = 18,
    UndoCancelRevival = 19,
    DeleteOther = 20,
    Slide = 21,
    Stepped = 22,
    TouchIdle = 23,
    MainNoticeAll = 24,
    StartMainNotice = 25,
}
