/*
 * Builds two separate things around the player's name: the alert that explains a problem with it,
 * and a row with an input field and an edit button. Declare registers the alert as a screen, while
 * Add is called by other builders to put the row into their own.
 */
using Engine.Text;
using Engine.UI;

namespace Authoring.Screens;

/// <summary>Where the player's name is entered, and what says why one can't be.</summary>
sealed class UserName : IContent
{
    public void Declare(ContentList list) => list.Screen<UIUserNameAlertDialog>(UIUserNameAlertDialog.AssetPath, MakeAlert);

    static void MakeAlert(SceneObject top, UIUserNameAlertDialog alert)
    {
        top.Box("Behind", Place.Fill()).Add<TouchArea>();
        var panel = top.Panel("Window", Place.Center(0, 0, Style.SmallFrame.X, 500));
        alert.transition = panel.PopTransition();
        // Rises 96 above the panel and reaches 124 into it; the text below keeps an inset of 136
        // to stay clear.
        panel.Picture("Cat", Place.At(0.5f, 1, 0, 96, 220, 220), Icons.Get("cat"));
        alert.direction = panel.Text("Direction", Place.Fill(64, 196, 64, 136), "", Style.Body.Centered());
        alert.okButton = panel.Button("Ok", Place.At(0.5f, 0, 0, 56, 340, 116), Style.Go, "OK");
    }

    /// <summary>A field for the name with a pencil beside it.</summary>
    public static UIUserNameEdit Add(SceneObject parent, string name, Place place, string hint)
    {
        var row = parent.Box(name, place);
        var edit = row.Add<UIUserNameEdit>();
        // The right inset is the button's 120 and a gap of 24.
        edit.nameInputField = row.Input("Name", Place.Fill(0, 0, 144, 0), hint);
        // Changes a copy of the style, and without wrapping the name stays on one line.
        edit.nameInputField.Label!.Style = edit.nameInputField.Label.Style with { Size = 48, Weight = FontWeight.ExtraBold, Wrap = false };
        edit.editButton = row.IconButton("Edit", Place.At(1, 0.5f, 0, 0, 120, 116), Style.Calm, Icons.Get("edit"));
        return edit;
    }
}
