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
        journey.Until(static () => IsQuiet() && PlayedGame.IsFree, "the island is free");
        foreach (var key in UIOpen.Keys)
        {
            var before = Island;
            UIOpen.Open(key);
            journey.Until(IsQuiet, $"{key} has opened");
            var takesCamera = Island.Camera != before.Camera || Island.IsCameraHeld;
            if (!GameManager.I.IsGameTop || !CommonUI.I.Stacker.IsEmpty)
                game.TakePicture(key);
            for (var tries = 0; tries < 5 && !IsHome; tries++)
            {
                var seen = Sight;
                journey.Play(journey.Hand.Strike(Key.Escape));
                journey.Until(() => IsQuiet() && Sight != seen, $"{key} has answered the back key");
            }
            Assert.True(IsHome, $"{key} leads nowhere back: {CommonUI.I.Stacker.Peek ?? GameUI.I.Stacker.Peek}");
            journey.Until(() => Island == before, $"{key} has given back all that it took");
            if (!takesCamera)
                continue;
            // Somebody else closes it.
            UIOpen.Open(key);
            journey.Until(IsQuiet, $"{key} has opened again");
            GameUI.I.Stacker.PopAll().Forget();
            var back = GameManager.I.ForceBackToGameTop();
            journey.Until(
                () => back.IsCompleted && IsQuiet() && Island == before,
                $"{key} gives back all that it took when it is taken away");
        }
    }

    /// <summary>What screens take from it, and give back however they go.</summary>
    static (Type? Camera, bool IsCameraHeld, TransitionAnchor Buttons, UIGameTopHeader.ViewType Counter, bool HasMusic, bool IsLimited, bool IsStill, bool CanCollect) Island
        => (
            CameraManager.I.Control.CurrentState?.GetType(), CameraManager.I.Control.IsControlStop, GameUI.I.Top.Visible,
            GameUI.I.Top.Header.View, SoundManager.I.BGM.GetCurrentID() == FieldManager.Here!.GetBGMId(),
            InputManager.I.IsLimitTapObject, GameManager.I.IsPause, FacilityManager.I.CanTouchCollect);

    static bool IsHome => GameManager.I.IsGameTop && CommonUI.I.Stacker.IsEmpty;

    static (object? Dialog, object? Screen, bool IsHome) Sight => (CommonUI.I.Stacker.Peek, GameUI.I.Stacker.Peek, IsHome);

    static bool IsQuiet()
        => !GameUI.I.Stacker.IsProcessing && !CommonUI.I.Stacker.IsProcessing && !AppGameSceneManager.Instance!.IsBusy
            && !CommonUI.I.Shield.IsFilled && !CommonUI.I.IsProcessingEscape;
}
