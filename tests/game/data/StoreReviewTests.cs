using VornethNative;

namespace Game.Tests.Data;

public sealed class StoreReviewTests : IDisposable
{
    readonly GameData data = new();
    readonly Action<Uri> before = SystemBrowser.Opener;
    readonly List<string> opened = [];

    public StoreReviewTests()
    {
        SystemBrowser.Opener = page => opened.Add(page.AbsoluteUri);
        StoreReviewUtil.ResetAchievedCondition();
    }

    public void Dispose()
    {
        SystemBrowser.Opener = before;
        Environment.SetEnvironmentVariable("MEWKIN_STORE_PAGE", null);
        data.Dispose();
    }

    static bool AskAfterAPuzzle()
    {
        StoreReviewUtil.AchieveCondition(StoreReviewUtil.Conditions.ClearProblemPuzzle);
        return StoreReviewUtil.TryRequestInAppReview();
    }

    [Fact]
    public void Players_are_asked_once_after_a_good_moment_and_never_where_there_is_no_store()
    {
        Assert.False(AskAfterAPuzzle());
        Environment.SetEnvironmentVariable("MEWKIN_STORE_PAGE", "https://example.com/mewkin");
        // That moment is over.
        Assert.False(StoreReviewUtil.TryRequestInAppReview());
        Assert.Equal((true, false), (AskAfterAPuzzle(), AskAfterAPuzzle()));
        Assert.Equal(["https://example.com/mewkin"], opened);
    }
}
