using Mewkin2.Net;

namespace Mewkin2;

// The player comes back to the program: the content may have changed meanwhile.
public sealed partial class GameManager
{
    bool hasToldOfNewContent;

    void OnReturned()
    {
        if (ServiceLocator<INetworkManager>.Instance is { } network)
            CheckContent(network).Forget();
    }

    async Task CheckContent(INetworkManager network)
    {
        GameProvisionResponse response;
        using (CommonUI.KeepTouchesOff())
            response = await network.RequestAwaitable(new GameProvisionApi(), isSheild: true);
        ServerDataManager.I.Time.SetServerTime(response.ServerTime);
        if (network.Settings.ImageHost == "" && network.ManifestHash != response.AssetManifestHash)
            TellOfNewContent(network, response.AssetManifestHash);
    }

    void TellOfNewContent(INetworkManager network, string manifestHash)
    {
        // Who comes and goes while the dialog is open knows already.
        if (hasToldOfNewContent)
            return;
        hasToldOfNewContent = true;
        var param = UIDialog.Param.Create(UIDialog.Type.OK, "メッセージ", "データが更新されました\nタイトルに戻ります");
        param.OnClosed += async _ =>
        {
            await network.Init(manifestHash);
            AppGameScene.ReturnTitle();
        };
        CommonUI.I.Stacker.Open<UIDialog>(UIDialog.AssetPath, param).Forget();
    }
}
