using Authoring.Art;
using Authoring.Behaviours;
using Authoring.Characters;
using Authoring.Clay;
using Authoring.Models;
using Authoring.Models.Costumes;
using Engine.Rendering;
using Mewkin2.Net;
using Mewkin2.Puzzle;
using UI.TweenAnimation;
using static Authoring.Painter;

namespace Authoring.Screens;

/// <summary>Somebody who comes by with advice: the visitor, the ticket that it holds up, and two balloons.</summary>
sealed class BoardVisitor : IContent
{
    static readonly (PuzzlePassRarity Rarity, string Card)[] Grades =
    [
        (PuzzlePassRarity.Normal, "normal"),
        (PuzzlePassRarity.Silver, "silver"),
        (PuzzlePassRarity.Gold, "gold"),
        (PuzzlePassRarity.Rainbow, "rainbow"),
    ];

    public void Declare(ContentList list)
    {
        list.Add("facility/seq_mk_puzzle_hint", static () => Acts.Of("seq_mk_puzzle_hint", "salute", 2).Make());
        list.Add("facility/seq_mk_puzzle_nohint", static () => Acts.Of("seq_mk_puzzle_nohint", "pause_shy").Make());
        list.BuiltIn("puzzle/ticket_in_paw", MakeCard);
        list.BuiltIn("puzzle/ticket_stars", static () => Sheets.Make("puzzle_ticket_stars", (0.16f, 0.04f, 0)));
        CharaContent.Inhabitant(list, "chara/chr_20099", MewkinFur.Patches, new Waistcoat("#9178CF"), UniqueNPC.TouchEvent.Default);
    }

    /// <summary>A card as large as the visitor's head, with a picture of what can be won on it.</summary>
    static Mesh MakeCard() => Sheets.Make("puzzle_ticket", (0.2f, 0.245f, 0), (0.12f, 0.12f, 0.005f));

    /// <summary>As many as the ticket's grade has.</summary>
    static SceneObject Stars(Transform card, int count)
    {
        var picture = Draw(256, 64, canvas =>
        {
            for (var i = 0; i < count; i++)
                canvas.At(128 + 60 * (i - (count - 1) / 2f), 32, 0.44f, static star => Signs.Star(star, Color.Hex("#FFD34D")));
        });
        var stars = Workshop.Add(
            $"Stars{count}", ContentBuild.Get<Mesh>("puzzle/ticket_stars"),
            Workshop.Printed($"mat_ticket_stars_{count}", picture.Texture, clear: true), card, far: false);
        stars.Transform.LocalPosition = new Vector3(0, -0.19f, 0.01f);
        return stars.Owner;
    }

    public static CanvasUIPuzzleInGameHint Make(SceneObject top)
    {
        var owner = top.Box("Visitor", Place.Center(0, 0, 600, 600));
        var visitor = owner.Add<CanvasUIPuzzleInGameHint>();
        // It looks in from the left.
        visitor._mewkinCaptureImage = owner.LiveMewkin("Head", Place.Center(500, 0, 420, 520));
        visitor._ticketCaptureImage = visitor._mewkinCaptureImage;
        // There is no floor to stand on.
        owner.FindByName("Shadow")!.SetActive(false);

        visitor._ticketObject = owner.Box("Ticket", Place.Center(0, 0, 0, 0));
        var card = new SceneObject("Card", visitor._ticketObject.Transform);
        (card.Transform.LocalPosition, card.Transform.LocalEuler) = (new Vector3(0.26f, 0.34f, 0.42f), new Vector3(0, 0, 8));
        var renderer = card.Add<MeshRenderer>();
        renderer.Mesh = ContentBuild.Get<Mesh>("puzzle/ticket_in_paw");
        visitor._ticketMaterialData = [.. Grades.Select(grade => new CanvasUIPuzzleInGameHint.MaterialData
        {
            Rarity = grade.Rarity,
            Material = Workshop.Printed($"mat_ticket_{grade.Card}", TicketCards.Paint(grade.Card).Texture, clear: true),
            Star = Stars(card.Transform, (int)grade.Rarity),
        })];
        renderer.SetMaterials([
            visitor._ticketMaterialData[0].Material,
            Workshop.Printed("mat_ticket_picture", TicketCards.Paint("normal").Texture, clear: true),
        ]);
        visitor._ticketRenderer = renderer;
        visitor._ticketObject.SetActive(false);

        visitor._popUpObject = [.. new[] { "いい手が あるよ！", "！" }.Select((words, i) =>
        {
            var balloon = owner.Box($"Balloon{i}", Place.Center(150 - 300 * i, 300, 420 - 250 * i, 130));
            balloon.Tag($"balloon{i}");
            balloon.Balloon("Words", Place.Fill(), words, tailAt: i == 0 ? 0.15f : 0.5f);
            balloon.Moving(Moves.PopIn($"balloon{i}"), Moves.PopOut($"balloon{i}"));
            return balloon;
        })];
        visitor._sequencePlayer = [.. visitor._popUpObject.Select(static balloon => balloon.Get<SimpleTweenSequencePlayer>()!)];
        owner.SetActive(false);
        return visitor;
    }
}
