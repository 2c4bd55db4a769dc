using System.Collections;
using Engine.UI;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Shows the id by which the player is known, to be copied.</summary>
public sealed class UIDialogAccountUserID : AppStackableUIBase<AppUIStackerDefaultParam>
{
    public const string AssetPath = "UI/Account/AccountUserID";

    public UIWindow window = null!;
    public UITransitionBase transition = null!;
    public Label userNameText = null!;

    /// <summary>Tells that the id was copied.</summary>
    public SceneObject doneCopyTextObj = null!;

    static string UserId => ServerDataManager.I.User?.Id ?? "";

    public override UITransitionBase? GetTransition() => transition;

    public override IEnumerator? OnOpen(AppUIStackerDefaultParam? param)
    {
        window.Setup(Leave, Leave);
        userNameText.Text = UserId;
        doneCopyTextObj.SetActive(false);
        return null;
    }

    void Leave() => OnEscape(null);

    public void OnClickCopy()
    {
        Utility.CopyToClipboard(UserId);
        doneCopyTextObj.SetActive(true);
    }
}
