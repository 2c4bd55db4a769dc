namespace Authoring.Talks;

/// <summary>Every talk of the game. Those who tell them stand in files of their own.</summary>
sealed partial class TalkContent : IContent
{
    static IEnumerable<Talk> All => [.. Chats(), .. Tempers(), .. Stories(), .. Wishes().Concat(Errands()).Select(Close), .. MayorTalks()];

    /// <summary>Anybody may tell of a wish, and takes leave in a way of its own.</summary>
    static Talk Close(Talk wish) => wish.Say($"${{{MissionController.ClosingWords}}}");

    public void Declare(ContentList list)
    {
        foreach (var talk in All)
            list.Add(string.Format(AdventureCtrl.Format_TalkScriptFile, talk.Name), talk.Make);
    }
}
