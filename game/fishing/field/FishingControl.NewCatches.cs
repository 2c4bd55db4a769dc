using Mewkin2.Net;
using Multilingual;

namespace Mewkin2;

// A fish that the player has never had before gets a page of the book, and the player sees it.
public sealed partial class FishingControl
{
    /// <summary>Judged while they hang on the line: once they are taken in, nothing about them is new.</summary>
    readonly HashSet<string> newCatches = [];

    /// <summary>On their way to the player.</summary>
    readonly Queue<UserFishingActivity> newCollectCreationQueue = new();

    /// <summary>Kinds of fish whose page has been shown, or is about to be; another one may still hang on the next line.</summary>
    readonly HashSet<int> introduced = [];

    /// <summary>So long the server may take to enter a fish into the book.</summary>
    const float Patience = 10f;

    bool isShowingNew;

    static UserResearch? PageOf(IUserFacilityCreation fish)
        => (fish as UserFishingActivity)?.LureReward?.Reward is { } reward
            ? ServerDataManager.I.UserResearch.Find(
                page => page.Research is { ObjectType: ItemCategory.Item } research && research.ObjectId == reward.Id)
            : null;

    static bool IsNewCollectCreation(IUserFacilityCreation fish) => PageOf(fish) is not { Status: UserResearchStatus.Acquired };

    protected override void UpdateCreationIcon(List<IUserFacilityCreation> creations)
    {
        foreach (var catches in creations.GroupBy(static creation => creation.GridNo))
        {
            var isNew = catches.Any(IsNewCollectCreation);
            newCatches.UnionWith(catches.Where(IsNewCollectCreation).Select(static fish => fish.UserFacilityCreationId));
            FindSpot(catches.Key)?.ControlCell.ShowCatch([.. catches], isNew);
        }
    }

    protected override void OnCollectCreation(IUserFacilityCreation creation)
    {
        base.OnCollectCreation(creation);
        if (!newCatches.Remove(creation.UserFacilityCreationId)
            || creation is not UserFishingActivity { LureReward.Reward: { } reward } fish || !introduced.Add(reward.Id))
            return;
        newCollectCreationQueue.Enqueue(fish);
        if (!isShowingNew)
            ShowNewCatches().Forget();
    }

    /// <summary>One after the other, as soon as all have landed and nothing else is on the screen.</summary>
    async Task ShowNewCatches()
    {
        isShowingNew = true;
        try
        {
            if (!TextHolder.I.IsLoaded(Category.CollectionUI))
                await TextHolder.I.LoadAwaitable([Category.CollectionUI]);
            while (newCollectCreationQueue.Count > 0)
            {
                var (fish, until) = (newCollectCreationQueue.Peek(), Clock.UnscaledNow + Patience);
                await Wait.Until(
                    () => !IsCollecting && CanTell && (!IsNewCollectCreation(fish) || Clock.UnscaledNow > until), DestroyToken);
                newCollectCreationQueue.Dequeue();
                if (PageOf(fish) is { Status: UserResearchStatus.Acquired } page)
                    await OpenNewCollectCreationDetailDialog(page);
            }
        }
        finally
        {
            isShowingNew = false;
        }
    }

    static bool CanTell => !CommonUI.I.Shield.IsFilled
        && (GameManager.I.CanShowPopup || CommonUI.I.Stacker.IsEmpty && GameUI.I.Stacker.Peek is UIFishingTop);

    static async Task OpenNewCollectCreationDetailDialog(UserResearch page)
    {
        var param = UICollectionDetailDialog.Param.Create();
        (param.UserResearch, param.IsNew) = (page, true);
        var dialog = await GameUI.I.Stacker.Open<UICollectionDetailDialog>(UICollectionDetailDialog.AssetPath, param);
        await Wait.Until(() => !dialog.IsAlive());
    }
}
