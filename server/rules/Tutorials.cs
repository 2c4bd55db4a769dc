namespace Server;

/// <summary>The main tutorial's steps come one after the other, in the order of their table. Each one brings features.</summary>
public static class Tutorials
{
    static Tutorial[] StepsOf(Player player) => player.Tables.Fixed.Tutorial ?? [];

    public static void Complete(Player player, int tutorialId)
    {
        var steps = StepsOf(player);
        int step = Array.FindIndex(steps, step => step.Id == tutorialId);
        var user = player.User;
        if (step < 0 || user.IsTutorialEnd || user.CurrentTutorialId != tutorialId)
            throw Refusal.NotPossible();
        user.IsTutorialEnd = step == steps.Length - 1;
        if (!user.IsTutorialEnd)
            user.CurrentTutorialId = steps[step + 1].Id;
        Unlock(player);
        // The box comes with a lesson: nothing in it runs out before, however long the player stays away.
        new PresentBox(player).KeepOpen([.. player.Presents]);
    }

    /// <summary>Every feature but those that a lesson still to come will bring. Nobody loses one.</summary>
    public static void Unlock(Player player)
    {
        var user = player.User;
        var ahead = user.IsTutorialEnd
            ? []
            : StepsOf(player).SkipWhile(step => step.Id != user.CurrentTutorialId)
                .OfType<TutorialRow>().SelectMany(static step => step.Features).ToHashSet();
        foreach (var feature in Enum.GetValues<GameFeature>())
            if (!ahead.Contains(feature) && player.Features.Find((int)feature) is null)
                player.Features.Add(new UserUnlockedGameFeature { GameFeature = (int)feature });
    }
}
