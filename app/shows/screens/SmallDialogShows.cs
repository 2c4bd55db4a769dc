/*
 * Opens single dialogs, a looping curtain and a page of masked pictures over the sample player's
 * island. Each show calls SamplePlayer.Open first, because the stacker and the player's data are
 * used right after it. The dialogs go through the stacker with made-up params; the curtain runs as
 * a task of its own, and the mask page is placed under the stacker by hand.
 */
using Engine.UI;
using Mewkin2.Net;
using Vorneth;

namespace App.Shows;

/// <summary>Dialogs and covers that features open now and then.</summary>
static class SmallDialogShows
{
    [Show("user-id")]
    static void UserId()
    {
        SamplePlayer.Open();
        SamplePlayer.Data.UserSearchingIndex = new UserSearchingIndex { UserCode = "7A31C0DE" };
        GameUI.I.Stacker.Open<UIDialogAccountUserID>(UIDialogAccountUserID.AssetPath);
    }

    [Show("tickets")]
    static void Tickets()
    {
        SamplePlayer.Open();
        var now = SamplePlayer.Data.Time.Now;
        // The expiry grows with the square of the number: ticket 1 ends in 5 hours, ticket 2 in 20
        // and ticket 12 in 720, which is 30 days. The list thus runs from hours to weeks.
        GameUI.I.Stacker.Open<UIExItemList>(UIExItemList.AssetPath, new UIExItemList.Param
        {
            DataList = [.. Enumerable.Range(1, 12)
                .Select(i => new UserLotteryTicket { LotteryTicketId = i, Amount = i, ExpireAt = now.AddHours(i * i * 5) })],
            Title = "チケット履歴", CautionText = "・きげんが ちかい チケットから つかわれます。", enableFader = true,
        });
    }

    [Show("sort-mewkins")]
    static void SortMewkins()
    {
        SamplePlayer.Open();
        // The selected entries come from the same template as the lists, at index 1, so each list
        // needs at least two entries.
        var (sorts, filters) = UISortFilterDialog_Old.GetSortFilterTemplete(UISortFilterDialog_Old.ViewType.Chara);
        GameUI.I.Stacker.Open<UISortFilterDialog_Old>(UISortFilterDialog_Old.AssetPath, new UISortFilterDialog_Old.Param
        {
            SortInfos = [.. sorts],
            FilterInfos = [.. filters],
            SortSelectedInfo = sorts[1],
            FilterSelectedInfo = filters[1],
        });
    }

    [Show("sort-decorations")]
    static void SortDecorations()
    {
        SamplePlayer.Open();
        var sorts = UISortDialog.GetSortTemplete(UISortDialog.ViewType.Item);
        GameUI.I.Stacker.Open<UISortDialog>(UISortDialog.AssetPath, new UISortDialog.Param
        {
            SortInfos = [.. sorts], SelectedInfo = sorts[2],
        });
    }

    [Show("complete")]
    static void Complete()
    {
        SamplePlayer.Open();
        GameUI.I.Stacker.Open<UICompleteDialog>(UICompleteDialog.AssetPath, new UICompleteDialog.Param());
    }

    /// <summary>Closes before a puzzle with each grade of ticket and before a problem, and opens again.</summary>
    [Show("curtain")]
    static void Curtain()
    {
        SamplePlayer.Open();
        // Must not be awaited, as the loop in CloseAndOpen has no end.
        CloseAndOpen().Forget();
    }

    static async Task CloseAndOpen()
    {
        // Loaded once before the loop and used again for each round.
        var backs = await AssetBundleResources.LoadAsync<PuzzleBg>(PuzzleBg.AssetPath);
        // Runs until the program ends. The remainder picks passes 1, 2, 3, 4 and 17 in turn, so
        // round 5 starts over with 1. Closing and opening are both awaited and never overlap.
        for (var i = 0; ; i++)
        {
            await PuzzleCurtain.Close(
                SamplePlayer.Data.PuzzlePass.Get(((int[])[1, 2, 3, 4, 17])[i % 5]), UILoadingAnimation.Type.Start, backs);
            await Wait.Seconds(3);
            await PuzzleCurtain.Open();
        }
    }

    /// <summary>Pictures cut to the shapes of a star, a balloon and the outside of a paw, and a ground that passes by.</summary>
    [Show("alpha-masks")]
    static void Masks()
    {
        SamplePlayer.Open();
        var page = Assets.Load<Template>("show/alpha-masks").Instantiate(GameUI.I.Stacker.Transform);
        // Every scrolling image on the page gets the same texture, so only the shapes of the masks
        // differ.
        foreach (var moving in page.FindAll<UVScrollRawImage>())
            moving.Get<RawImage>()!.Source = Assets.Load<Engine.Rendering.Sprite>("ui/loading/curtain").Texture;
    }
}
