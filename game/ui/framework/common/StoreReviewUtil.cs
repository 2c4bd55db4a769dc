using VornethNative;

namespace Mewkin2;

/// <summary>Asks once for a few kind words in the store, right after something went really well.</summary>
public static class StoreReviewUtil
{
    public enum Conditions { Non = 0, RemoveLargeRock = 1, ClearProblemPuzzle = 2, AchieveMaxComboInPuzzle = 3 }

    const string KEY_REQUEST_REVIEW_CNT = "RequestReviewCnt";
    const int REQUEST_REVIEW_CNT_LIMIT = 1;

    static Conditions achievedCondition;

    public static void AchieveCondition(Conditions condition) => achievedCondition = condition;
    public static void ResetAchievedCondition() => achievedCondition = Conditions.Non;

    /// <summary>A good moment is used up by it, whatever comes of it.</summary>
    public static bool TryRequestInAppReview()
    {
        var isGoodMoment = achievedCondition != Conditions.Non;
        ResetAchievedCondition();
        var count = SaveData.LoadInt(KEY_REQUEST_REVIEW_CNT);
        if (!isGoodMoment || count >= REQUEST_REVIEW_CNT_LIMIT || !NativeUtil.RequestStoreReview())
            return false;
        SaveData.Save(KEY_REQUEST_REVIEW_CNT, count + 1);
        return true;
    }
}
