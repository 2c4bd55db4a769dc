/*
 * Opens the collection book with a mix of page states and then leafs through it, either by tapping
 * its tabs or by opening single pages. Open saves the tables and a record for each page, prepares
 * the server's answer and waits until the book is on top. Only then may GoThrough or OpenPages
 * start, as both expect it on the stack. Both routines repeat without end.
 */
using System.Collections;
using Engine.Input;
using Mewkin2.Net;
using Server;

namespace App.Shows;

/// <summary>The collection book of a player who has some of its things, sees the shape of others, and knows nothing of the rest.</summary>
static class BookShows
{
    /// <summary>Goes through its four parts.</summary>
    [Show("book")]
    static void Leaf()
    {
        Open();
        GameUI.I.StartRoutine(GoThrough());
    }

    static IEnumerator GoThrough()
    {
        // The tabs are fetched again in each round; the book must stay open, or there is nothing
        // to fetch them from.
        while (true)
            foreach (var tab in GameUI.I.Stacker.Get<UICollection>()!.tabRoot.tabs)
            {
                yield return new Hand().Tap(tab.Owner);
                yield return new WaitSeconds(1f);
            }
    }

    /// <summary>
    /// One page after the other: a house with its rewards, something made, a
    /// fish, and two treasures, one of which was found.
    /// </summary>
    [Show("book-pages")]
    static void Pages()
    {
        Open();
        GameUI.I.StartRoutine(OpenPages());
    }

    static IEnumerator OpenPages()
    {
        var stacker = GameUI.I.Stacker;
        while (true)
            foreach (var (category, status) in ((ResearchCategory, UserResearchStatus)[])[
                (ResearchCategory.Facility, UserResearchStatus.Acquired),
                (ResearchCategory.Recipe, UserResearchStatus.Acquired),
                (ResearchCategory.Fish, UserResearchStatus.Acquirable),
                (ResearchCategory.Treasure, UserResearchStatus.Acquirable),
                (ResearchCategory.Treasure, UserResearchStatus.Acquired),
            ])
            {
                // Takes the first record with this category and status, and throws if Record has
                // dealt out none. Changing the pattern there can therefore break this tour.
                UICollectionDetailDialog.Open(stacker, ServerDataManager.I.UserResearch.GetAllByList().First(
                    record => record.Research!.Category == category && record.Status == status), static () => { }).Forget();
                yield return new WaitSeconds(1.2f);
                // Houses of any status and treasures that were found have a record page, which is
                // opened on top. For these there are two pops, first the record page and then the
                // dialog; for the rest just the one below.
                if ((category, status) is (ResearchCategory.Facility, _) or (ResearchCategory.Treasure, UserResearchStatus.Acquired))
                {
                    ((UICollectionDetailDialog)stacker.Peek!).OnClickRecordInfo();
                    // The waits give each screen time to open or close before the next step acts
                    // on the top of the stack.
                    yield return new WaitSeconds(1.2f);
                    stacker.Pop();
                    yield return new WaitSeconds(0.6f);
                }
                stacker.Pop();
                yield return new WaitSeconds(0.6f);
            }
    }

    static void Open()
    {
        HudShows.Open(static () =>
        {
            var tables = new GameTables();
            SamplePlayer.FillTables(tables);
            var data = ServerDataManager.I;
            data.Lure.Save(tables.Fixed.Lure);
            data.LureReward.Save(tables.Fixed.LureReward);
            data.Research.Save(tables.Fixed.Research);
            data.UserResearch.Save([.. tables.Fixed.Research!.Select(Record)]);
            // The book gets its list from an answer, so this holds the same records that were just
            // saved.
            SampleIsland.Answers =
            [
                new ResearchListResponse { UserStorage = new UserStorage { UserResearch = [.. data.UserResearch.GetAllByList()] } },
            ];
        });
        UIOpen.OpenCollection();
        SampleIsland.WaitFor(static () => GameUI.I.Stacker is { Peek: UICollection, IsProcessing: false });
    }

    static UserResearch Record(Research page, int i)
    {
        // Status values go 2, 1, 0 and start over, so neighbouring pages differ.
        var status = (UserResearchStatus)(2 - i % 3);
        // Every third page has the same status, so i / 3 counts those pages and walks through
        // their steps: with two steps, pages 0, 3 and 6 take steps 0, 1 and 0. Steps are read only
        // for acquired pages, which must have at least one.
        var count = status == UserResearchStatus.Acquired ? page.Steps[i / 3 % page.Steps.Length].Count : 0;
        return new UserResearch { ResearchId = page.ResearchId, Status = status, Count = count, ReceivedCount = count };
    }
}
