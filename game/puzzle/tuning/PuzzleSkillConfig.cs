namespace Mewkin2.Puzzle;

/// <summary>The times of the skills, in seconds, and their other numbers.</summary>
public sealed class PuzzleSkillConfig : DataAsset
{
    /// <summary>One field of the wheel: so many pieces, and how often it comes.</summary>
    [Serializable]
    public sealed class MainBoostRandomSet
    {
        public int Count;
        public int RandomValue;
    }

    public float EndFadeTime = 0.2f;
    public Color FadeColor = Color.Black;
    public float ChangePieceTime = 1.25f;
    public float ExchangePieceAMoveStartTime = 1f;
    public float ExchangePieceAMoveTime = 1f;
    public float ExchangePieceBMoveStartTime = 1f;
    public float ExchangePieceBMoveTime = 1f;
    public float ExchangeEndWaitTime = 1f;
    public float DeletePieceFrameAnimTime = 1f;
    public int MagnetMoveCount = 8;
    public float MagnetMoveDelay = 0.4f;
    public Color MainBoostFadeColor = Color.Black;
    public MainBoostRandomSet[] MainBoostRandomSets = [];
    public float MainBoostRouletteStartTime = 0.6f;
    public float MainBoostRouletteLoopTime = 2f;
    public float MainBoostRouletteFinishTime = 1.4f;
    public float MainBoostRouletteMaxSpinSpeed = 80f;
    public Curve MainBoostRouletteFinishCurve = Curve.Linear();
    public float MainBoostRouletteResultNumDelay = 0.6f;
    public float MainBoostRouletteResultWaitTime = 1f;
    public float MainBoostRouletteResultSEDelay = 0.2f;
    public SkillType[] UseSkillTypes = [.. PuzzleRules.Helpers];
    public float UndoEndFadeTime = 0.36f;
    public Color UndoFadeColor = Color.Black;
    public float UndoSlideDelay = 0.2f;
    public float UndoFallRiseDelay = 0.2f;
    public float UndoIdleTweenRandomDelay = 0.1f;
    public float UndoFinishDelay = 0.3f;
    public float AdjacentExchangeTime = 0.6f;
    public float AdjacentExchangeWaitDelay = 0.2f;
    public Curve AdjacentExchangeParabolicCurve = Curve.Linear();
    public Curve AdjacentExchangeMoveCurve = Curve.Linear();

    // Spare: nothing reads it.
    public Curve ExchangeMoveCurve = Curve.Linear();

    /// <summary>
    /// Where a field of the wheel lies, in degrees with the clock from the top. Each is as wide as it is likely; the last but one
    /// stands at the top while the wheel rests.
    /// </summary>
    public (float Middle, float Width) GetMainBoostField(int index)
    {
        var full = MainBoostRandomSets.Sum(static set => set.RandomValue) / 360f;
        float MiddleOf(int field)
            => (MainBoostRandomSets.Take(field).Sum(static set => set.RandomValue) + MainBoostRandomSets[field].RandomValue / 2f) / full;
        return ((MiddleOf(index) - MiddleOf(MainBoostRandomSets.Length - 2) + 360) % 360, MainBoostRandomSets[index].RandomValue / full);
    }

    public int[] GetMainBoostCounts() => [.. MainBoostRandomSets.Select(static set => set.Count)];
    public int GetUseSkillIndex(SkillType skillType) => Math.Max(0, Array.IndexOf(UseSkillTypes, skillType));
}
