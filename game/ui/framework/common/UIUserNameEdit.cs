using Engine.UI;
using Multilingual;
using static Multilingual.TextIdUserProfile;

namespace Mewkin2;

/// <summary>The player's name with a way to change it. A name that can't be never reaches the owner.</summary>
public sealed class UIUserNameEdit : Component
{
    public const int UserNameMaxLength = 8;

    static readonly Category[] texts = [Category.UserProfile];

    public sealed class SetupParam
    {
        public string Name { get; set; } = "";

        /// <summary>Gets the accepted name; the field rests until the owner makes it interactable again.</summary>
        public Action<string>? OnNameChanged { get; set; }

        /// <summary>What the pencil writes for those who don't type.</summary>
        public string[] Ideas { get; set; } = [];
    }

    /// <summary>None where the field itself shows the name.</summary>
    public Label? nameText;

    public InputField nameInputField = null!;
    public Button editButton = null!;

    SetupParam? param;
    string currentUserName = "";
    bool usesTexts, isReady;

    protected override void OnCreate()
    {
        editButton.Click.Add(OnClickPencil);
        nameInputField.Ended.Add(OnEndEditDirect);
        if (CommonUI.IsValid)
            CommonUI.I.OnClosedUserNameAlertDialog += OnClickChangeName;
    }

    protected override void OnDestroy()
    {
        if (CommonUI.IsValid)
            CommonUI.I.OnClosedUserNameAlertDialog -= OnClickChangeName;
        if (usesTexts)
            TextHolder.I.Unload(texts);
    }

    public void Setup(SetupParam param)
    {
        this.param = param;
        SetShowName(param.Name);
        SetInteractable(isReady);
        if (usesTexts)
            return;
        usesTexts = true;
        // Without the texts a wrong name is explained less well, but can still be corrected.
        TextHolder.I.Load(texts, OnTexts, _ => OnTexts());
    }

    void OnTexts()
    {
        isReady = true;
        if (this.IsAlive())
            SetInteractable(true);
    }

    public void SetShowName(string name)
    {
        currentUserName = name;
        // What an input method still has in hand would come twice.
        if (nameInputField.ShownText != name)
            nameInputField.SetWithoutEvent(name);
        if (nameText is not null)
            nameText.Text = name;
    }

    public void SetInteractable(bool on) => (editButton.Interactable, nameInputField.Interactable) = (on, on);

    public void OnClickChangeName() => nameInputField.BeginEditing();

    void OnClickPencil()
    {
        if (param is { Ideas: { Length: > 0 } ideas })
            OnChangeName(ideas[(Array.IndexOf(ideas, nameInputField.Text) + 1) % ideas.Length]);
        else
            OnClickChangeName();
    }

    /// <summary>An emptied field takes the old name back: whoever did that is about to choose another one.</summary>
    public void OnEndEditDirect(string name)
    {
        if (name == currentUserName || CommonUI.IsValid && CommonUI.I.Stacker.IsStacked<UIUserNameAlertDialog>())
            return;
        if (name != "" && IsValidInput(name))
            OnChangeName(name);
        else
            SetShowName(currentUserName);
    }

    /// <summary>Tells the player what is wrong with the name, if anything is.</summary>
    public bool IsValidInput(string? text)
    {
        if (string.IsNullOrWhiteSpace(text))
            return Refuse(UserProfileNameEditErrorBodyLess);
        return text.Length <= UserNameMaxLength || Refuse(UserProfileNameEditErrorBodyMore);
    }

    static bool Refuse(TextIdUserProfile why)
    {
        CommonUI.I.OpenUserNameAlertDialog(Text(why));
        return false;
    }

    public void OnChangeName(string name)
    {
        SetShowName(name);
        SetInteractable(false);
        param?.OnNameChanged?.Invoke(name);
    }
}
