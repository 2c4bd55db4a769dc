/*
 * Holds the numbers that set the pace, rules and look of the puzzle as plain fields of one asset,
 * which Data.PuzzleConfig loads and shares. The values written here are what a field starts with.
 * The lookups in the other part of the class turn a group's size into a rating, a delay or a list
 * of steps, and read some of these fields by their Lv order. Such rows therefore have to be
 * changed together.
 */
namespace Mewkin2.Puzzle;

/// <summary>The puzzle's times, in seconds, and its other numbers.</summary>
public sealed partial class PuzzleConfig : DataAsset
{
    /// <summary>
    /// The numbers are written out, so a level added between them does not shift the others. Easy
    /// is 0 and thus the level of a config on which none was set.
    /// </summary>
    public enum Level
    {
        Easy = 0,
        Normal = 1,
        Hard = 2,
    }

    // The board and its rules
    public BoardPosition Size = new(10, 10); // x: the pieces across the layer at their own size
    /// <summary>
    /// At the defaults, 10 pieces of 90 make the board 900 wide and 900 high.
    /// </summary>
    public BoardPosition PieceSize = new(90, 90);
    /// <summary>
    /// May be missing; ItemCount is then 0.
    /// </summary>
    public PuzzleItemGroup? UseGroup;
    public PuzzleScoreRate? ScoreRate;
    /// <summary>
    /// The default comes from PuzzleRules, so a change there moves it too, as with
    /// ScoreMainPieceCoeff.
    /// </summary>
    public int DeleteMinCount = PuzzleRules.SmallestGroup;
    public Curve MoveCurve = Curve.Linear();

    // Falling and sliding
    public float FallDuration = 0.4f;
    public float FallWaitTime = 0.4f;
    public float FallRandomDelay = 0.2f;
    public float BoundWaitTime = 0.3f;
    public float SlideDuration = 0.4f;
    public float SlideDelay = 0.04f;

    // Score and header
    public float ScoreShowTime = 1f;
    public int ScoreMainPieceCoeff = PuzzleRules.MainPieceCoeff;
    public float HeaderScoreAddAnimTime = 0.5f;
    public float HeaderRewardAddAnimTime = 0.5f;

    // The main piece, and coins
    public float MainPieceBlinkInterval = 1f;
    /// <summary>
    /// A whole percentage: 60, not 0.6.
    /// </summary>
    public int MainPieceBlinkPercent = 60;
    public float MainPieceAllConnectTime = 1f;
    public float CoinDeleteFallWait = 0.2f;

    // The board's place
    public int BoardSpaceTopOffsetPercent = 33;
    public float BoardTransparentAlpha = 0.3f;

    // The board plays by itself
    public float AutoPlayFallDuration = 0.2f;
    /// <summary>
    /// Starts at 0, as no value is given, while FallWaitTime starts at 0.4.
    /// </summary>
    public float AutoPlayFallWaitTime;
    public float AutoPlaySlideDuration = 0.2f;
    public float AutoPlayDeleteDuration = 0.1f;
    public float AutoPlaySpeedScale = 2f;
    public float AutoPlaySpeedScaleHigh = 3f;

    /// <summary>The sizes that part small groups from large ones: four that rise.</summary>
    public int[] LinkRatingEffectPieceCount = new int[4];

    // The opening and the last sweep
    public float BoardAnimationDelay = 1f;
    public float SweepStartDelay = 0.6f;
    public float SweepPieceDeleteDelay = 0.2f;
    public float SweepPieceDeleteHighSpeedDelay = 0.1f;
    public int SweepHighSpeedChangeCount = 6;
    public int SweepPieceScore = 1;
    public float StartFixedPieceDelay = 1.5f;
    public float StartMainPieceAnimDelay = 4f;

    // Items and coins that a group yields
    public float CreateItemDelay = 0.5f;
    public float CreateItemNextInterval = 0.1f;
    public float CreateItemPosOffsetValue = 160f;
    public float CreateItemGoldEffectDelay = 2f;
    public int CreateCoinEffectChangeCount = 25;
    public float CreateCoinAnimDelay = 0.1f;
    public float CreateCoinAnimOffsetCoef = 0.8f;
    public float CreateItemAnimDelay = 0.1f;
    public float CreateItemAnimOffsetCoef = 0.6f;
    public float DeleteOtherAnimDelay = 0.1f;
    public float DeleteOtherAnimOffsetCoef = 0.8f;
    /// <summary>
    /// CreateItemBGEffectCounts puts these four into a new array at each read, from Lv0 to Lv3. A
    /// changed field shows at the next read, but writing into that array changes nothing here.
    /// </summary>
    public int CreateItemBGEffectCountLv0 = 2;
    public int CreateItemBGEffectCountLv1 = 5;
    public int CreateItemBGEffectCountLv2 = 10;
    public int CreateItemBGEffectCountLv3 = 15;
    public float CreateItemSpeedOnAuto = 4f;
    public float CreateItemTimeOnAuto = 0.1f;
    public float CreateItemStartEffectDelay = 1f;
    public float CreateItemDeleteDelay = 2f;
    public float CreateItemDeleteCountDelay = 1f;
    public float CreateItemRatingEffectCoef = 0.9f;
    public float CreateItemIconGradient = 10f;

    // The screen turns into another picture for a moment
    public float ConversionTransitionTime = 0.6f;
    /// <summary>
    /// Without a value of its own it starts at 0, unlike ConversionEndDelay with 2.
    /// </summary>
    public float ConversionStartDelay;
    public float ConversionEndDelay = 2f;
    public int ConversionEnableLv = 3;

    // Items fly to the header
    public float CreateItemHeaderMoveDelayLv1 = 1f;
    public float CreateItemHeaderMoveDelayLv2 = 1f;
    public float CreateItemHeaderMoveDelayLv3 = 1f;
    public float CreateItemHeaderMoveDelayLv4 = 1f;
    public float CreateItemHeaderMoveDelayLv5 = 1f;
    public float CreateItemHeaderMoveEffectDelay = 1f;
    public float CreateItemHeaderMoveTime = 0.6f;
    public float CreateItemHeaderMoveInterval = 0.1f;
    public float CreateItemHeaderMoveCoef = 0.9f;
    /// <summary>
    /// At the defaults, ten intervals of 0.1 add up to this 1 second; changing either field shifts
    /// that number.
    /// </summary>
    public float CreateItemHeaderMoveIntervalTotalLimit = 1f;
    /// <summary>
    /// These sizes are separate from LinkRatingEffectPieceCount, and the delay lookup does not read
    /// them. Moving a step there leaves these where they are.
    /// </summary>
    public int CreateItemHeaderMoveEffectPieceCountLv1 = 4;
    public int CreateItemHeaderMoveEffectPieceCountLv2 = 11;
    public int CreateItemHeaderMoveEffectPieceCountLv3 = 21;
    public int CreateItemHeaderMoveEffectPieceCountLv4 = 31;
    public int CreateItemHeaderMoveEffectPieceCountLv5 = 41;
    public Curve CreateItemAddRewardCurve = Curve.Linear();
    /// <summary>
    /// X, Y and scale have a curve each, so one can be reshaped without touching the others. All
    /// start linear.
    /// </summary>
    public Curve CreateItemAnimCurveX = Curve.Linear();
    public Curve CreateItemAnimCurveY = Curve.Linear();
    public Curve CreateItemAnimCurveScale = Curve.Linear();

    // The background races
    public float StartFeelingOfRunningEffetctDelay = 1f;
    /// <summary>
    /// There are values for Lv3 to Lv5 only, so code that picks by level has nothing to read here
    /// for a lower one.
    /// </summary>
    public float StartPuzzleBGScrollDelay_Lv3 = 1f;
    public float StartPuzzleBGScrollDelay_Lv4 = 1.2f;
    public float StartPuzzleBGScrollDelay_Lv5 = 1.5f;
    public float LastRewardEffetctDelay = 0.1f;
    public float LastRewardImageOutDelay_Lv3 = 4f;
    public float LastRewardImageOutDelay_Lv4 = 4.5f;
    public float LastRewardImageOutDelay_Lv5 = 5f;
    /// <summary>
    /// The three Lv3 fields start with the same 1, 1.2 and 1.5 as StartPuzzleBGScrollDelay, but
    /// they are fields of their own. Tuning one row does not carry over to the other.
    /// </summary>
    public float StartBGScrollEffectLv3_Lv3 = 1f;
    public float StartBGScrollEffectLv3_Lv4 = 1.2f;
    public float StartBGScrollEffectLv3_Lv5 = 1.5f;
    public float StartBGScrollEffectLv4 = 1f;
    public float StartBGScrollEffectLv5 = 1f;
    public float StartComeOutsideDelay;

    // The end and the result
    public float ClearEffectDelay = 0.66f;
    /// <summary>
    /// Half a second shorter than ClearEffectDelay at the defaults.
    /// </summary>
    public float ClearEffectDelayOnAuto = 0.16f;
    public float AllDeleteEffectDelay = 1f;
    public float ResultRewardDelay = 0.26f;
    public float ResultScoreBonusDelay = 0.2f;
    public float MoveToHeaderSEDelay = 0.2f;
    public float MoveToHeaderSEGradeUpTime = 0.5f;
    /// <summary>
    /// SetLevel writes this field; until then it is Easy, unless the loaded asset brings another
    /// level.
    /// </summary>
    public Level _level;

    // Spare: nothing reads these. What a cleared board brings is up to the server.
    public float ScoreMewderfulBonusCoeff = 1.2f;
    public float AutoPlayShowResultWaitTime = 0.6f;
    public float StartRandomPieceDelay = 0.7f;
    public int CreateItemLimitCountOnAuto = 3;
    public float CreateItemIconOffsetMin = 40f;
    public float CreateItemIconOffsetMax = 120f;
    public float CreateItemIconAngleOffsetMin = 40f;
    public float CreateItemIconAngleOffsetMax = 180f;
    public int CreateItemIconScatterMaxCount = 80;
    public float CreateItemHeaderIconChangeEntryDelay = 0.2f;
    public float CreateItemHeaderIconChangeExitDelay = 0.2f;
    public float CreateItemHeaderMoveAutoWaitScale = 0.1f;
    public float MissionChangeChanceDelay = 2.2f;
    public float MissionChanceCreateEffectDelay = 3f;
    public int EasyBoardTilt = -70;
    public float ResultScrollSpeed = 20f;
    public float ResultStartScrollDelay = 0.6f;
}
