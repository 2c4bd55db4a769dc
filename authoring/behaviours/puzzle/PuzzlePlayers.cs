namespace Authoring.Behaviours.Puzzles;

/// <summary>Those who come along to a puzzle: they can hardly wait, and cheer when it begins.</summary>
sealed class PuzzlePlayers : IContent
{
    public void Declare(ContentList list) => list.Add(UIPuzzleMewkinDeck.StmAssetBundlePath, static () => Play().Make());

    static Machine<WorkerRootStateMachine> Play()
    {
        var play = new Machine<WorkerRootStateMachine>("puzzle player").Given(UIPuzzleMewkinDeck.BlackboardKey_IsStart);
        var wait = play.Start("wait", Steps.Wait(1.5f, 2.5f));
        var fidget = play.State("fidget", Steps.Play(Acts.Of("seq_puzzle_stretch", "stretch")));
        var look = play.State("look", Steps.Play(Acts.Of("seq_puzzle_gaze", "gaze")));
        var cheer = play.State(
            "cheer", Steps.Write(UIPuzzleMewkinDeck.BlackboardKey_IsStart, false),
            Steps.Play(Acts.Of("seq_puzzle_hop", "hop", 3)));
        foreach (var state in (StateMaker[])[wait, fidget, look])
            state.To(cheer, When.True(UIPuzzleMewkinDeck.BlackboardKey_IsStart));
        wait.To(fidget, When.Done, When.Chance(50)).To(look, When.Done);
        fidget.To(wait, When.Done);
        look.To(wait, When.Done);
        cheer.To(wait, When.Done);
        return play;
    }
}
