namespace Authoring.Talks;

/// <summary>Every talk of the game. Those who tell them stand in files of their own.</summary>
sealed partial class TalkContent : IContent
{
    static IEnumerable<Talk> All => [.. Chats(), .. Tempers(), .. Stories(), .. Wishes(), .. Errands(), .. MayorTalks()];

    public void Declare(ContentList list)
    {
        foreach (var talk in All)
            list.Add(string.Format(AdventureCtrl.Format_TalkScriptFile, talk.Name), talk.Make);
    }
}
