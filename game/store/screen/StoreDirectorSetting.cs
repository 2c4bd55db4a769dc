namespace Mewkin2;

/// <summary>How rewards of the store fly, and how the camera leaves it.</summary>
public sealed class StoreDirectorSetting : DataAsset
{
    /// <summary>The way of a thing to where it is counted.</summary>
    [Serializable]
    public class AnimationData
    {
        public float rewardAnimDelay = 1f;
        public Curve rewardAnimCurveX = Curve.Linear(), rewardAnimCurveY = Curve.Linear(), rewardAnimCurveScale = Curve.Linear();

        /// <summary>In seconds.</summary>
        public float RewardAnimDelay => rewardAnimDelay;
        public Curve RewardAnimCurveX => rewardAnimCurveX;
        public Curve RewardAnimCurveY => rewardAnimCurveY;
        public Curve RewardAnimCurveScale => rewardAnimCurveScale;
    }

    [Serializable]
    public sealed class AnimationData_Token : AnimationData
    {
        public float delayShowCoinFromExItem;
        public float DelayShowCoinFromExItem => delayShowCoinFromExItem;
    }

    [Serializable]
    public sealed class PuzzlePassAnimData
    {
        public float rewardExItemAnimDelay = 1f;
        public Curve rewardExItemAnimCurveX = Curve.Linear(),
            rewardExItemAnimCurveY = Curve.Linear(),
            rewardExItemAnimCurveScale = Curve.Linear();
        public float delayShowCoinFromExItem;

        public float RewardExItemAnimDelay => rewardExItemAnimDelay;
        public Curve RewardExItemAnimCurveX => rewardExItemAnimCurveX;
        public Curve RewardExItemAnimCurveY => rewardExItemAnimCurveY;
        public Curve RewardExItemAnimCurveScale => rewardExItemAnimCurveScale;
        public float DelayShowCoinFromExItem => delayShowCoinFromExItem;
    }

    public float exitStoreAnimTime = 0.6f, exitStoreStartDistanceOffset = -6f;
    public Ease exitStoreEase = Ease.OutQuint;
    public float rewardScale = 1f;
    public AnimationData coinData = new();
    public AnimationData_Token tokenData = new();
    public PuzzlePassAnimData puzzlePassData = new();

    public float ExitStoreAnimTime => exitStoreAnimTime;
    public float ExitStoreStartDistanceOffset => exitStoreStartDistanceOffset;
    public Ease ExitStoreEase => exitStoreEase;
    public float RewardScale => rewardScale;
    public AnimationData CoinData => coinData;
    public AnimationData_Token TokenData => tokenData;
    public PuzzlePassAnimData PuzzlePassData => puzzlePassData;
}
