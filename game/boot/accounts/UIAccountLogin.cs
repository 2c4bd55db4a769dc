using System.Collections;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Lets the player choose how an island comes here: by the device's game service, or by a number.</summary>
public sealed class UIAccountLogin : AppStackableUIBase<AppUIStackerDefaultParam>
{
    public const string AssetPath = "UI/Account/AccountLogin";

    public UIWindow window = null!;
    public UITransitionBase transition = null!;

    /// <summary>What each kind of device calls its game service.</summary>
    public SceneObject iOSParent = null!, AndroidParent = null!;

    public override UITransitionBase? GetTransition() => transition;

    public override IEnumerator? OnOpen(AppUIStackerDefaultParam? param)
    {
        // No game service keeps islands.
        iOSParent.SetActive(false);
        AndroidParent.SetActive(false);
        window.Setup(Text(TextIdTitle.AccountLogin), null, null, () => OnEscape(null));
        return null;
    }

    public void OnClickLoginByMigrationNumber()
        => Stacker!.Open<UIAccountLoginMigrationNumber>(
            UIAccountLoginMigrationNumber.AssetPath, new UIAccountLoginMigrationNumber.Param()).Forget();

    public void OnClickLoginByGameService() => LoginByGameService();

    public void LoginByGameService() { }
}
