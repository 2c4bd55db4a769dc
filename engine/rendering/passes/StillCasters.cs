namespace Engine.Rendering;

/// <summary>
/// Tells apart what has stood still for a while and what moves, as long as the sun's view stays the same: the shadows
/// of the former are drawn once and kept (a cached shadow map).
/// </summary>
sealed class StillCasters
{
    /// <summary>After so many pictures a thing, or the view, counts as still.</summary>
    const int Patience = 10;

    /// <summary>What comes to rest is not worth drawing all the others anew more often than once in so many pictures.</summary>
    const int Lasting = 240;

    readonly List<Renderer> still = [];
    Predicate<Renderer>? isKept;
    int rested, age, keptCount;

    /// <summary>What renderers bear as long as their shadow, as it is, lies among the kept ones; 0 while none are kept.</summary>
    int mark;
    static int lastMark;

    /// <summary>Whether there are kept shadows to begin with.</summary>
    public bool AreKept => mark != 0;

    /// <summary>The view is another one.</summary>
    public void Forget() => (rested, mark) = (0, 0);

    /// <summary>Takes out of a picture's casters those whose shadows are kept, or will be.</summary>
    /// <returns>What to draw and keep in place of the kept shadows; nothing while those hold.</returns>
    public List<Renderer> TakeFrom(List<Renderer> casters)
    {
        still.Clear();
        if (++rested < Patience)
            return still;
        var (kept, waiting) = (0, 0);
        foreach (var caster in casters)
            if (IsKept(caster))
                kept++;
            else if (caster.IsRigid && ++caster.Rested >= Patience)
                waiting++;
        if (!AreKept || kept != keptCount || waiting > 0 && ++age > Lasting)
            Keep(casters);
        casters.RemoveAll(isKept ??= IsKept);
        return still;
    }

    bool IsKept(Renderer caster) => AreKept && caster.Kept == mark;

    void Keep(List<Renderer> casters)
    {
        foreach (var caster in casters)
            if (caster.Rested >= Patience)
                still.Add(caster);
        (mark, keptCount, age) = (still.Count > 0 ? ++lastMark : 0, still.Count, 0);
        foreach (var caster in still)
            caster.Kept = mark;
    }
}
