namespace Server;

/// <summary>The main tutorial's steps come one after the other, in the order of their table.</summary>
public static class Tutorials
{
    public static void Complete(Player player, int tutorialId)
    {
        var steps = player.Tables.Fixed.Tutorial ?? [];
        int step = Array.FindIndex(steps, step => step.Id == tutorialId);
        var user = player.User;
        if (step < 0 || user.IsTutorialEnd || user.CurrentTutorialId != tutorialId)
            throw Refusal.NotPossible();
        user.IsTutorialEnd = step == steps.Length - 1;
        if (!user.IsTutorialEnd)
            user.CurrentTutorialId = steps[step + 1].Id;
    }
}
