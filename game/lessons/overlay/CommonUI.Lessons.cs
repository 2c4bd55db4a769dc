namespace Mewkin2;

public partial class CommonUI
{
    /// <summary>The player has nothing before them but the game, and maybe a lesson that leads through it.</summary>
    public bool IsFree => !Stacker.IsPushing && (Stacker.IsEmpty || Stacker is { Count: 1, Peek: TutorialUI });

    /// <summary>There is one at a time: a new one comes when the last one has gone.</summary>
    public async Task<TutorialUI> OpenTutorial()
    {
        await Wait.Until(() => !Stacker.IsStacked<TutorialUI>(), DestroyToken);
        // What lies below stays in sight: the lesson may wait until the player has closed it.
        return await Stacker.Open<TutorialUI>(TutorialUI.AssetPath, new AppUIStackerDefaultParam
        {
            canHideAnimation = false, canHideCallback = false,
        });
    }
}
