using System.Numerics;
using Engine;
using Engine.Input;
using Engine.UI;
using Mewkin2;

namespace Journeys.Tests;

/// <summary>Touches what shines and taps words away, without knowing any lesson.</summary>
/// <param name="game">What is played.</param>
/// <param name="naps">What the pupil is shown when the program ends, to begin anew.</param>
sealed class Pupil(PlayedGame game, params string[] naps)
{
    readonly HashSet<string> naps = [.. naps];

    /// <summary>Frames for which something must stand still.</summary>
    const int Still = 6;

    Vector2 last;
    int frames;
    string seen = "";

    /// <summary>Until all main lessons are over.</summary>
    public void Follow()
    {
        while (true)
        {
            var journey = game.Journey;
            (Vector2 Place, string Name)? next = null;
            journey.Until(() => !TutorialManager.I.IsTutorial || (next = Next()) is not null, "a lesson shows what to do");
            if (next is not var (place, name))
                return;
            if (name != seen)
                game.TakePicture(seen = name);
            if (naps.Remove(name))
            {
                game.Restart();
                FirstPlay.AwaitIsland(game, "again");
                continue;
            }
            journey.Play(journey.Hand.Tap(place));
            var answered = Clock.UnscaledNow + 0.5f;
            journey.Until(() => Clock.UnscaledNow > answered, "the game answers");
        }
    }

    (Vector2 Place, string Name)? Next()
    {
        if (CommonUI.I.Shield.IsFilled || CommonUI.I.Stacker.IsProcessing || GameUI.I.Stacker.IsProcessing || TutorialManager.I.UI is not { } overlay || Target(overlay) is not var (place, name))
            return null;
        frames = Vector2.Distance(place, last) < 1 ? frames + 1 : 0;
        last = place;
        return frames < Still ? null : (place, name);
    }

    static (Vector2 Place, string Name)? Target(TutorialUI overlay)
    {
        var lesson = TutorialManager.I.stateMachine?.Name ?? "";
        if (overlay.IsShowMessageBalloon)
            return overlay.IsPlayingMessage ? null : (Hand.CenterOf(overlay.Owner), $"{lesson}-words");
        if (GameUI.I.Stacker.Peek is UIBuildTop { dropItem.NextCell: { } material })
            return (Hand.CenterOf(material.Owner), $"{lesson}-material");
        return overlay is { ArrowParent.Active: true } ? (Hand.CenterOf(overlay.unmaskRect.Owner), $"{lesson}-{GameUI.I.Stacker.Peek?.GetType().Name ?? "island"}") : null;
    }
}
