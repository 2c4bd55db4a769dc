/*
 * Runs a name edit widget, built from a template, through typed texts and checks what its owner
 * hears. After the edit ends, one of two paths follows: no dialog is under way and the names
 * gathered by the owner's callback are compared, or an alert opens, is confirmed, and the field
 * must be in editing again.
 */
using Engine.UI;

namespace Game.Tests.Ui;

public class UserNameTests : CommonUIFixture
{
    readonly UIUserNameEdit edit;
    readonly List<string> accepted = [];

    public UserNameTests()
    {
        var draft = SceneObject.DraftRect("name");
        var made = draft.Add<UIUserNameEdit>();
        made.nameInputField = Box(draft, "field").Add<InputField>();
        made.editButton = Button(draft, "edit", 0);
        edit = Template.From(draft).Instantiate<UIUserNameEdit>();
        edit.Setup(new() { Name = "みけ", OnNameChanged = accepted.Add });
    }

    /// <summary>
    /// Eight characters pass and nine are too many; three blanks count as too few, although their
    /// length is three.
    /// </summary>
    [Theory]
    [InlineData("みけ", "", "みけ")]
    [InlineData("とら", "とら", "とら")]
    [InlineData("12345678", "12345678", "12345678")]
    [InlineData("123456789", "UserProfileNameEditErrorBodyMore", "みけ")]
    [InlineData("   ", "UserProfileNameEditErrorBodyLess", "みけ")]
    public void Only_a_good_new_name_reaches_the_owner(string typed, string outcome, string shown)
    {
        edit.nameInputField.Text = typed;
        edit.OnEndEditDirect(typed);
        Assert.Equal(shown, edit.nameInputField.Text);
        if (!Common.Stacker.IsProcessing)
        {
            // An unchanged name gives an empty outcome because the list stays empty;
            // SingleOrDefault would throw if the owner were told twice.
            Assert.Equal(outcome, accepted.SingleOrDefault() ?? "");
            // The field rests until its owner has dealt with the name.
            Assert.Equal(outcome == "", edit.nameInputField.Interactable);
            edit.Setup(new() { Name = shown });
            Assert.True(edit.nameInputField.Interactable);
            return;
        }
        var alert = Opened<UIUserNameAlertDialog>();
        Assert.Equal(outcome, alert.direction.Text);
        // The second click stands for a double tap; the stacker must still run empty afterwards.
        alert.OnClickOK();
        alert.OnClickOK();
        StepUntil(() => Common.Stacker.IsEmpty && !Common.Stacker.IsProcessing);
        Assert.True(edit.nameInputField.IsEditing);
    }
}
