using Engine.Input;

namespace Journeys.Tests;

public sealed class WaysTests
{
    /// <summary>Whatever a button leads to, the player can answer or close it and is back on the island.</summary>
    [Fact]
    public void Every_way_leads_somewhere_and_back()
    {
        using var game = new PlayedGame("ways");
        FirstPlay.Play(game);
        var journey = game.Journey;
        foreach (var key in UIOpen.Keys)
        {
            UIOpen.Open(key);
            journey.Until(IsQuiet, $"{key} has opened");
            if (!GameManager.I.IsGameTop || !CommonUI.I.Stacker.IsEmpty)
                game.TakePicture(key);
            for (var tries = 0; tries < 5 && !IsHome; tries++)
            {
                var before = Sight;
                journey.Play(journey.Hand.Strike(Key.Escape));
                journey.Until(() => IsQuiet() && Sight != before, $"{key} has answered the back key");
            }
            Assert.True(IsHome, $"{key} leads nowhere back: {CommonUI.I.Stacker.Peek ?? GameUI.I.Stacker.Peek}");
        }
    }

    static bool IsHome => GameManager.I.IsGameTop && CommonUI.I.Stacker.IsEmpty;

    static (object? Dialog, object? Screen, bool IsHome) Sight => (CommonUI.I.Stacker.Peek, GameUI.I.Stacker.Peek, IsHome);

    static bool IsQuiet()
        => !GameUI.I.Stacker.IsProcessing && !CommonUI.I.Stacker.IsProcessing && !AppGameSceneManager.Instance!.IsBusy && !CommonUI.I.Shield.IsFilled && !CommonUI.I.IsProcessingEscape;
}
