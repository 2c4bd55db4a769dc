/*
 * Shows how many pieces of a group have vanished, either at the place of the pieces or at a fixed
 * place near them. Init stretches the places over the board and sets the grades, and
 * SetPositionRoot chooses the kind of place before a group goes. Show then takes only rising
 * numbers, while the base class picks the look and calls OnStart or OnGradeUp for the effects.
 * PlayFinishTween closes the count, and after it Show is ignored until Stop.
 */
using Engine.UI;
using Mewkin2.Puzzle;

namespace Mewkin2;

/// <summary>Counts the pieces of a group while they vanish, beside it.</summary>
public sealed class UIPuzzleDeleteImageCount : UIPuzzleGradeImageCount
{
    static readonly int[] EffectIds = [.. Enumerable.Range(EffectId.Puzzle_DeleteCount_Lv1, 5)];

    /// <summary>
    /// For small groups and for large ones: places from which the nearest is
    /// taken. The first also keeps numbers on the board.
    /// </summary>
    public RectTransform[] positionRoots = [];

    public bool useLowLvPos, useHighLvPos;

    ParticleEffect? currentEffect;
    /// <summary>
    /// Index into positionRoots of the fixed places in use; -1 means that the number follows the
    /// position it is given.
    /// </summary>
    int positionRootIndex = -1;
    bool isFinish;

    public void Init()
    {
        var board = UIManager.I.LayerRoot;
        positionRoots[0].Parent!.LocalPosition = board.LocalPosition;
        // The first two roots are stretched only if their switch is on; any further ones always
        // are.
        for (var i = 0; i < positionRoots.Length; i++)
            if (i > 1 || (i == 0 ? useLowLvPos : useHighLvPos))
                (positionRoots[i].LocalPosition, positionRoots[i].Size) = (Vector3.Zero, board.Size);
        Init([.. Data.PuzzleConfig.LinkRatingEffectPieceCount, ThresholdTable.Beyond]);
    }

    public override void Stop()
    {
        base.Stop();
        StopEffect();
        Transform.LocalPosition = Vector3.Zero;
        (positionRootIndex, isFinish) = (-1, false);
    }

    /// <summary>A group of this size is about to go.</summary>
    public void SetPositionRoot(int count)
    {
        // The limit itself still counts as small: if it were 8, a group of 8 would be small and
        // one of 9 large.
        var isLowLv = count <= Data.PuzzleConfig.LinkRatingEffectPieceCount[1];
        positionRootIndex = isLowLv ? useLowLvPos ? 0 : -1 : useHighLvPos ? 1 : -1;
        Transform.LocalPosition = Vector3.Zero;
        // With a fixed place this object is moved as a whole, so the numbers inside it must stay
        // at zero and not follow the position as well.
        foreach (var grade in gradeRoots)
            (grade.IsChangePos, grade.Transform.LocalPosition) = (positionRootIndex < 0, Vector3.Zero);
    }

    public override void Show(Vector2 position, int count)
    {
        if (count > currentCount && !isFinish)
            base.Show(GetCorrectPos(position), count);
    }

    /// <summary>Beside the finger, but not beyond the board's edge.</summary>
    public Vector2 GetCorrectPos(Vector2 position)
    {
        if (positionRootIndex >= 0)
            return position;
        // Clamped in the root's own space, where its rectangle is given, then turned back to world
        // space. With an edge at 300, a local X of 350 becomes 300.
        var (local, bounds) = (positionRoots[0].ToLocal(position), positionRoots[0].Rect);
        var inside = Vector2.Clamp(local, bounds.Min, bounds.Max);
        if (inside == local)
            return position;
        var world = positionRoots[0].TransformPoint(new Vector3(inside, 0));
        return new Vector2(world.X, world.Y);
    }

    public override void OnStart(Vector2 position)
    {
        // Taken when the first number appears and kept until the place is chosen anew or Stop, so
        // the number does not jump between places during a count.
        if (positionRootIndex >= 0
            && positionRoots[positionRootIndex].Children.MinBy(
                child => Vector2.Distance(new(child.Position.X, child.Position.Y), position)) is { } nearest)
            Transform.LocalPosition = nearest.LocalPosition;
        PlayEffect();
    }

    public override void OnGradeUp(Vector2 position)
    {
        if (isFinish)
            return;
        PlayEffect();
        PlayTween(UIPuzzleImageCount.AnimType.GradeUp);
    }

    /// <summary>
    /// Reads the position of the shown number, so it has to come after that number was placed, as
    /// it does in the base class's Show.
    /// </summary>
    public void PlayEffect()
        => Change(ref currentEffect, PuzzleEffectManager.PlayShared(EffectIds[currentGrade], Transform, Shown.Transform.LocalPosition));
    public void StopEffect() => Change(ref currentEffect, null);

    /// <summary>The last look is that of the whole group, however far the count has come.</summary>
    public void PlayFinishTween(Vector2 position, int count, int totalCount, Action? onComplete)
    {
        isFinish = true;
        var before = currentGrade;
        // The look follows totalCount, the digits do not: with 7 shown, a count of 5 and a total
        // of 12, the number reads 7 in the look for 12. A total below the first grade takes the
        // lowest look.
        currentGrade = Math.Max(0, GetGrade(totalCount));
        ChangeLook(before);
        Shown.Show(GetCorrectPos(position), Math.Max(currentCount, count), mix: currentGrade == gradeRoots.Length - 1);
        PlayTween(UIPuzzleImageCount.AnimType.Finish, onComplete);
        StopEffect();
    }
}
