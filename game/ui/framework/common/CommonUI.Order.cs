namespace Mewkin2;

/// <summary>What lies above what.</summary>
public partial class CommonUI
{
    sealed class Raise(CommonUI ui) : IDisposable
    {
        public void Dispose()
        {
            ui.awaitedAnswers--;
            ui.PlaceStacker();
        }
    }

    int awaitedAnswers, stackerPlace;

    /// <summary>
    /// Whoever waits for the player's answer with the shield down would lock the player out of the very dialog that ends
    /// the wait, so that one lies above the shield.
    /// </summary>
    bool IsAskingAboveShield => awaitedAnswers > 0;

    IDisposable AskAboveShield()
    {
        awaitedAnswers++;
        PlaceStacker();
        return new Raise(this);
    }

    /// <summary>The system's screens lie beneath clouds and fades, but a question must be seen.</summary>
    public void PlaceStacker()
    {
        if (!Stacker.IsAlive())
            return;
        var place = Stacker.Transform;
        if (IsAskingAboveShield)
            place.SetAsLastSibling();
        else
        {
            place.SiblingIndex = stackerPlace;
            if (Stacker.Peek is UIDialog && FrontUI.IsAlive())
                place.SiblingIndex = FrontUI.SiblingIndex - 1;
        }
    }
}
