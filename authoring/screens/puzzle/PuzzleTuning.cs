using Mewkin2.Puzzle;

namespace Authoring.Screens;

/// <summary>The pace of the puzzle. A tap answers at once; the greater the group, the more time there is to enjoy it.</summary>
sealed class PuzzleTuning : IContent
{
    public void Declare(ContentList list)
    {
        list.BuiltIn(Data.ConfigPath, MakeConfig);
        list.BuiltIn(Data.SkillConfigPath, MakeSkillConfig);
        list.BuiltIn(Data.SpritePath, static () => new UISpriteResources());
    }

    /// <summary>Falls like felt: slow at first, and then all at once.</summary>
    static Curve Falling => new(new CurveKey(0, 0, 0, 0), new CurveKey(1, 1, 2.2f, 2.2f));

    static PuzzleConfig MakeConfig() => new()
    {
        UseGroup = new PuzzleItemGroup
        {
            Sprites = PuzzlePictures.PlainPieces,
            PuzzleCoverSprites = PuzzlePictures.PlainPieces,
            Names = ["かに", "もぐら", "ほし", "はっぱ"],
            ItemSelectEffectId = Effects.NumberedEffects.ChosenPiece,
        },
        ScoreRate = new PuzzleScoreRate(),
        MoveCurve = Falling,
        FallDuration = 0.22f, FallWaitTime = 0.06f, FallRandomDelay = 0.03f, BoundWaitTime = 0.1f, SlideDuration = 0.2f, SlideDelay = 0.02f,
        LinkRatingEffectPieceCount = [4, 8, 13, 20],
        BoardAnimationDelay = 0.2f, StartFixedPieceDelay = 0.1f, StartMainPieceAnimDelay = 0.3f, MainPieceAllConnectTime = 0.4f,
        CoinDeleteFallWait = 0.08f, DeleteOtherAnimDelay = 0.035f, CreateCoinAnimDelay = 0.04f, CreateItemAnimDelay = 0.05f,
        CreateItemStartEffectDelay = 0.1f, CreateItemDeleteDelay = 0.18f, CreateItemDeleteCountDelay = 0.12f,
        CreateItemHeaderMoveDelayLv1 = 0.05f, CreateItemHeaderMoveDelayLv2 = 0.12f, CreateItemHeaderMoveDelayLv3 = 0.3f,
        CreateItemHeaderMoveDelayLv4 = 0.45f, CreateItemHeaderMoveDelayLv5 = 0.6f,
        CreateItemHeaderMoveEffectDelay = 0.05f, CreateItemHeaderMoveTime = 0.34f, CreateItemHeaderMoveInterval = 0.04f,
        CreateItemAddRewardCurve = Curve.Linear(), CreateItemAnimCurveX = Curve.Smooth(),
        CreateItemAnimCurveY = new Curve(new CurveKey(0, 0, 0, 0), new CurveKey(1, 1, 2, 2)),
        CreateItemAnimCurveScale = Moves.Through((0, 1), (0.3f, 1.25f), (1, 0.6f)),
        StartFeelingOfRunningEffetctDelay = 0.3f, StartPuzzleBGScrollDelay_Lv3 = 0.2f, StartPuzzleBGScrollDelay_Lv4 = 0.2f,
        StartPuzzleBGScrollDelay_Lv5 = 0.2f,
        StartBGScrollEffectLv3_Lv3 = 0.2f, StartBGScrollEffectLv3_Lv4 = 0.2f, StartBGScrollEffectLv3_Lv5 = 0.2f,
        StartBGScrollEffectLv4 = 0.4f, StartBGScrollEffectLv5 = 0.5f,
        LastRewardImageOutDelay_Lv3 = 0.9f, LastRewardImageOutDelay_Lv4 = 1.2f, LastRewardImageOutDelay_Lv5 = 1.6f,
        // No ticket has as many coins on its board, with those of the wheel: however many go at once, they are worth a show.
        CreateCoinEffectChangeCount = 40,
        ClearEffectDelay = 0.5f, AllDeleteEffectDelay = 0.8f,
    };

    static PuzzleSkillConfig MakeSkillConfig()
    {
        var shade = Style.Shadow.WithAlpha(0.55f);
        return new PuzzleSkillConfig
        {
            FadeColor = shade, MainBoostFadeColor = shade, UndoFadeColor = shade,
            MainBoostRouletteFinishCurve = new Curve(new CurveKey(0, 0, 2.6f, 2.6f), new CurveKey(1, 1, 0, 0)),
            MainBoostRandomSets =
            [
                .. new (int Fields, int Weight)[] { (2, 30), (3, 28), (4, 20), (5, 12), (7, 7), (PuzzleRules.MostBoosted, 3) }.Select(
                    static drawn => new PuzzleSkillConfig.MainBoostRandomSet { Count = drawn.Fields, RandomValue = drawn.Weight }),
            ],
            MainBoostRouletteLoopTime = 1f, MainBoostRouletteMaxSpinSpeed = 30f, AdjacentExchangeTime = 0.4f,
            AdjacentExchangeParabolicCurve = Moves.Through((0, 0), (0.5f, 60), (1, 0)), AdjacentExchangeMoveCurve = Curve.Smooth(),
        };
    }
}
