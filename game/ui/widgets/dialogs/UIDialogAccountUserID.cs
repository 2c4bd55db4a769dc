using System.Collections;
using Engine.UI;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Shows the name by which the player is known, to be copied, and the id that goes with it.</summary>
public sealed class UIDialogAccountUserID : AppStackableUIBase<AppUIStackerDefaultParam>
{
    public const string AssetPath = "UI/Account/AccountUserID";

    public UIWindow window = null!;
    public UITransitionBase transition = null!;
    public Label userNameText = null!;

    /// <summary>The same as on the player's card.</summary>
    public Label userCodeText = null!;

    /// <summary>Tells that the name was copied.</summary>
    public SceneObject doneCopyTextObj = null!;

    static string UserName => ServerDataManager.I.User?.Name ?? "";

    public override UITransitionBase? GetTransition() => transition;

    public override IEnumerator? OnOpen(AppUIStackerDefaultParam? param)
    {
        window.Setup(Leave, Leave);
        (userNameText.Text, userCodeText.Text) = (UserName, $"ID　{ServerDataManager.I.UserSearchingIndex?.UserCode}");
        doneCopyTextObj.SetActive(false);
        return null;
    }

    void Leave() => OnEscape(null);

    public void OnClickCopy()
    {
        Utility.CopyToClipboard(UserName);
        doneCopyTextObj.SetActive(true);
    }
}
