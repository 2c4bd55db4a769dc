using UI.TweenAnimation;

namespace Authoring.Screens;

/// <summary>How puzzle tickets fly to the puzzle, on screens that hide its button.</summary>
static class TicketFlight
{
    /// <param name="parent">Holds it.</param>
    /// <param name="from">Where tickets come from, measured from the middle.</param>
    /// <param name="button">Where the button comes in, measured from there.</param>
    public static UIShopTopGetPuzzlePassAnimation Add(SceneObject parent, Vector2 from, Vector2 button)
    {
        var owner = parent.Box("Ticket", Place.Center(from.X, from.Y, 0, 0));
        var flight = owner.Add<UIShopTopGetPuzzlePassAnimation>();
        flight.homePuzzleButton = AddButton(owner, button);
        flight.ticketAnimDistTarget = flight.homePuzzleButton.Owner.RectTransform;
        flight.ticket = owner.PuzzleTicket("Flying", Place.Center(0, 0, 176, 216));
        flight.ticketAnimDelay = 1.1f;
        flight.ticketAnimCurveX = Moves.Through((0, 0), (0.5f, 0), (1.1f, 1));
        flight.ticketAnimCurveY = Moves.Through((0, 0), (0.3f, 60), (0.5f, 60), (0.8f, 160), (1.1f, 0));
        flight.ticketAnimCurveScale = Moves.Through((0, 0), (0.25f, 1.35f), (0.5f, 1.2f), (1.1f, 0.4f));
        return flight;
    }

    /// <summary>The puzzle's button, which is only there to catch tickets.</summary>
    public static UIHomePuzzleButton AddButton(SceneObject parent, Vector2 at)
    {
        const string Face = "puzzle";
        var owner = parent.Surface("Puzzle", Place.Center(at.X, at.Y, 200, 200), "card").Owner;
        owner.Picture("Icon", Place.Center(0, 0, 150, 150), Icons.Get("puzzle"));
        owner.Tag(Face);
        var button = owner.Add<UIHomePuzzleButton>();
        button.pauseObj = owner.Picture("Pause", Place.At(1, 1, 14, 14, 60, 60), Icons.Get("clock")).Owner;
        button.pauseObj.SetActive(false);
        button.tweenPlayer = owner.Add<SimpleTweenSequencePlayer>();
        (button.tweenPlayer.list, button.tweenPlayer.isPlayOnEnable)
            = ([
                Moves.PopIn(Face),
                Moves.PopOut(Face),
                Moves.Of("catch", new TweenDataScale { TargetTag = Face, Curve = Moves.Through((0, 1), (0.08f, 1.3f), (0.22f, 1)) }),
            ], false);
        return button;
    }
}
