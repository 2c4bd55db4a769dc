using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Asks a new player for a name, until the server accepts one.</summary>
public sealed class UITitleNameCheckDialog : UIQuestion<UITitleNameCheckDialog.Param, string>
{
    public const string AssetPath = "UI/Title/Title_Dialog_Name";

    const float TypingPause = 0.3f;

    public sealed class Param : AppUIStackerDefaultParam
    {
        /// <summary>Gets the last name that the server accepted.</summary>
        public Action<string>? OnRegist { get; set; }
    }

    public UITransitionBase transition = null!;
    public UIUserNameEdit userNameEdit = null!;
    public Button button = null!;
    public string[] ideas = [];

    Param? param;
    string registName = "";
    string typed = "";

    public override UITransitionBase? GetTransition() => transition;

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param;
        userNameEdit.Setup(new UIUserNameEdit.SetupParam { OnNameChanged = OnNameComplete, Ideas = ideas });
        button.Interactable = false;
        IsPlayCancelSE = false;
        return null;
    }

    /// <summary>The player may type at once.</summary>
    public override IEnumerator? OnShow()
    {
        yield return new WaitUntil(() => userNameEdit.nameInputField.Interactable);
        userNameEdit.OnClickChangeName();
    }

    /// <summary>A name counts as it stands there, whether or not an input method calls it finished.</summary>
    protected override void OnUpdate()
    {
        var name = userNameEdit.nameInputField.ShownText;
        if (name == typed)
            return;
        typed = name;
        button.Interactable = name != "" && (button.Interactable || name == registName);
        CheckWhileTyping(name).Forget();
    }

    /// <summary>
    /// A good name lights the button before the player has left the field. What is wrong with a bad one is told afterwards.
    /// </summary>
    async Task CheckWhileTyping(string name)
    {
        await Wait.UnscaledSeconds(TypingPause, DestroyToken);
        if (!IsStillTyped(name) || string.IsNullOrWhiteSpace(name) || name.Length > UIUserNameEdit.UserNameMaxLength)
            return;
        var check = new UserValidateNameApi { Param = { Name = name }, IgnoreError = true };
        check.OnSuccess = _ =>
        {
            if (!IsStillTyped(name))
                return;
            registName = name;
            userNameEdit.SetShowName(name);
            button.Interactable = true;
        };
        await ServiceLocator<INetworkManager>.Instance.RequestAwaitable(check, isSheild: false);
    }

    bool IsStillTyped(string name)
        => this.IsAlive() && userNameEdit.nameInputField is { IsEditing: true, ShownText: var text } && text == name;

    public void OnNameComplete(string name)
    {
        button.Interactable = false;
        var check = new UserValidateNameApi { Param = { Name = name } };
        check.OnSuccess = _ => registName = name;
        Check(check).Forget();
    }

    async Task Check(UserValidateNameApi check)
    {
        try
        {
            // The pencil takes taps at any speed.
            await ServiceLocator<INetworkManager>.Instance.RequestAwaitable(check, isSheild: false);
        }
        catch (NetworkManager.NetworkException)
        {
            // The player was told why.
            if (this.IsAlive())
                userNameEdit.SetShowName(registName);
        }
        if (!this.IsAlive())
            return;
        button.Interactable = registName != "";
        userNameEdit.SetInteractable(true);
    }

    public void OnClick()
    {
        if (!CommonUI.I.Shield.IsFilled)
            Answer(registName);
    }

    protected override void OnAnswered(string name) => param?.OnRegist?.Invoke(name);

    /// <summary>There is no way around a name.</summary>
    protected override bool TryDecline(out string answer)
    {
        answer = "";
        return false;
    }
}
