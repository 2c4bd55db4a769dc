using Multilingual;

namespace Mewkin2;

/// <summary>The device changes to another player, whom the server has recognised.</summary>
public static class AccountSwitch
{
    /// <summary>Ends on the way to the title, where the game begins anew as that player.</summary>
    /// <param name="userToken">The key to that player's island.</param>
    /// <param name="title">Of the welcome.</param>
    /// <param name="readLessons">What that player's former device had noted.</param>
    public static async Task To(string userToken, string? title, string? readLessons = null)
    {
        var network = ServiceLocator<INetworkManager>.Instance;
        // What the former player left half done is nobody's business any more.
        SaveDataManager.ForgetPlayer();
        if (readLessons is not null)
            Preferences.SetText(ITutorials.ReadsKey, readLessons);
        await network.Init(network.ManifestHash, userToken);
        await CommonUI.I.OpenDialogAsync(UIDialog.Type.OK, title, Text(TextIdTitle.AccountLoginComplete));
        AppGameScene.ReturnTitle();
    }
}
