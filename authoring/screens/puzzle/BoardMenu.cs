/*
 * Builds the menu button of a running game and the list it unfolds. Make adds the component first,
 * because the open and close buttons call its methods, then stacks the entries, with Beside
 * putting a problem's variant into the same line as the normal one. giveUp goes out separately so
 * that BoardHeader can list it with its other buttons.
 */
using Engine.UI;
using Mewkin2.Puzzle;

namespace Authoring.Screens;

/// <summary>The other things to do during a game: a round button unfolds them.</summary>
static class BoardMenu
{
    const string List = "list";

    public static CanvasUIPuzzleHeaderEtc Make(SceneObject top, UIPuzzleBoardPlay screen, out Button giveUp)
    {
        // 258 + 62 puts the middle at 320, level with the Auto and Retry buttons, whose box is
        // centred at 250 + 70.
        var owner = top.Box("Menu", Place.At(1, 0, -Style.Gap, 258, 124, 124));
        var menu = owner.Add<CanvasUIPuzzleHeaderEtc>();
        menu.openBtn = owner.IconButton("Open", Place.Center(0, 0, 124, 116), Style.No, Icons.Get("menu")).Calls(menu.OnClickOpen)
            .Marked(MarkerName.Puzzle_Game_Button_Menu);
        menu.closeBtn = owner.IconButton("Close", Place.Center(0, 0, 124, 116), Style.No, Icons.Get("cross")).Calls(menu.OnClickClose);
        var list = menu.etcRoot = owner.Box("List", Place.At(1, 1, 0, 24, 470, 416));
        // With its lower right corner as pivot, the list stands 24 above the button and reaches
        // upwards. Three lines of 116 and two gaps of 28 take 404 of its 416.
        list.RectTransform.Pivot = new(1, 0);
        list.Tag(List);
        var column = list.Column(default, 28);
        column.Align = new(1, 0);
        Button Add(string name, ButtonKind kind, string text, string icon, Action onClick)
        {
            // Beside finds this line as the button's parent, so the button has to stay its direct
            // child.
            var line = list.Line(name, 116);
            return line.Button("Button", Place.Fill(), kind, text, Icons.Get(icon)).Calls(onClick);
        }
        Add("Pause", Style.Calm, "いったん おやすみ", "clock", screen.OnClickPause);
        menu.overviewBtn = Add("Overview", Style.Calm, "いまの ようす", "search", screen.OnClickOverview);
        // In its place, for problems: those bring nothing on the way.
        giveUp = Beside(menu.overviewBtn, "GiveUp", Style.No, "あきらめる", "cross", screen.OnClickCancel);
        menu.helpBtn = Add("Help", Style.Calm, "あそびかた", "help", screen.OnClickHelp);
        menu.helpProblemBtn = Beside(menu.helpBtn, "ProblemButton", Style.Calm, "あそびかた", "help", screen.OnClickProblemHelp);
        menu.sequencePlayer = owner.Moving(Moves.PopIn(List), Moves.PopOut(List));
        return menu;

        // One of both is there, in the same place.
        static Button Beside(Button other, string name, ButtonKind kind, string text, string icon, Action onClick)
            => other.Transform.Parent!.Owner.Button(name, Place.Fill(), kind, text, Icons.Get(icon)).Calls(onClick);
    }
}
