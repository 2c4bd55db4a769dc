/*
 * Registers the calls for the collection book and the present box. Each handler wraps the calling
 * player in a new CollectionBook or PresentBox, so this class holds no state between calls.
 */
namespace Server;

/// <summary>The collection book and the present box.</summary>
static class CollectionEndpoints
{
    public static void AddCollection(this ApiEndpoints api)
    {
        api.Answer(new ResearchListApi(), static (player, _) =>
        {
            var storage = new UserStorage();
            var pages = new CollectionBook(player).Read();
            // Send writes into the storage made empty above, so it has to run before that storage
            // goes out in the response.
            CollectionBook.Send(storage, pages, pages, player.Tables);
            return new ResearchListResponse { UserStorage = storage };
        });
        api.Answer(
            new ResearchReceiveApi(),
            static (player, request) => new ResearchReceiveResponse { Rewards = new CollectionBook(player).Receive(request.ResearchId) });
        api.Answer(new PresentListApi(), static (player, request) =>
        {
            var (presents, pages) = new PresentBox(player).Page(request.Page, isHistory: false);
            return new PresentListResponse { UserPresents = presents, PageCount = pages };
        });
        api.Answer(new PresentHistoryApi(), static (player, request) =>
        {
            // Reads through the same Page method as the present list; isHistory alone picks which
            // presents are paged.
            var (presents, pages) = new PresentBox(player).Page(request.Page, isHistory: true);
            return new PresentHistoryResponse { UserPresents = presents, PageCount = pages };
        });
        api.Answer(new PresentReceiveApi(), static (player, request) => new PresentBox(player).Receive(request.UserPresentIds));
    }
}
