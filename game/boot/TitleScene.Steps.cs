using Mewkin2.Net;
using Multilingual;
using VornethNative;

namespace Mewkin2;

/// <summary>Between the first tap and the island: registration, the first download, login.</summary>
public partial class TitleScene
{
    string userName = "";
    Task? m_Player;

    async Task RegisterImpl()
    {
        while (RegisterUtil.IsTokenDamaged() && !await AskToBeginAnew() || !await OpenTermConfirmDialog())
            await AnotherTap();
        userName = await OpenNameCheckDialog();
        await ForgetFormerPlayer();
        var register = new UserRegisterApi { Param = { Name = userName } };
        register.OnSuccess = static _ => SaveData.Save(Key_SaveInitialStory, true);
        await Network.RequestAwaitable(register, isSheild: true);
    }

    /// <summary>
    /// Who begins anew has read no lesson yet, and has nothing half done. The key to an island
    /// that can't be entered any more would keep the new one out.
    /// </summary>
    static async Task ForgetFormerPlayer()
    {
        if (!RegisterUtil.IsRegisterd() && !RegisterUtil.IsTokenDamaged())
            return;
        SaveDataManager.ForgetPlayer();
        // Whether they are current was noted there, too.
        SaveData.Save(Key_SaveFixedDataUpdate, true);
        await Network.Init(Network.ManifestHash, userToken: null);
    }

    /// <summary>There was a player on this device, who may still come back by a sign-in.</summary>
    static async Task<bool> AskToBeginAnew()
        => await CommonUI.I.OpenDialogAsync(
            UIDialog.Type.YesNo,
            Text(TextIdEmbedded.CheckDialogTitle),
            Text(TextIdEmbedded.LostPlayer),
            Text(TextIdEmbedded.BeginAnew)) == UIDialog.Result.YES;

    /// <summary>Whether the player agrees.</summary>
    static Task<bool> OpenTermConfirmDialog()
        => CommonUI.I.Stacker.Ask<UITitleTermDialog, bool>(UITitleTermDialog.AssetPath, new UITitleTermDialog.Param { enableFader = true });

    static Task<string> OpenNameCheckDialog()
        => CommonUI.I.Stacker.Ask<UITitleNameCheckDialog, string>(
            UITitleNameCheckDialog.AssetPath, new UITitleNameCheckDialog.Param { enableFader = true });

    /// <summary>Whether the player agrees to the size of what is still missing.</summary>
    static async Task<bool> OpenDownloadConfirmDialog() => !PreDownloader.IsNeedPredownload
        || await CommonUI.I.Stacker.Ask<UITitleDownloadConfirmDialog, bool>(UITitleDownloadConfirmDialog.AssetPath, new UITitleDownloadConfirmDialog.Param
        {
            AssetSize = PreDownloader.GetPreDownloadSize(), enableFader = true,
        });

    /// <summary>
    /// From the player's consent to the flight towards the island; false without that
    /// consent. To newcomers everything is on its way already.
    /// </summary>
    async Task<bool> Download()
    {
        if (!m_ExecuteRegister && !await OpenDownloadConfirmDialog())
            return false;
        var title = CommonUI.I.Stacker.Get<UITitle>()!;
        var hiding = title.HideUI();
        if (PreDownloader.IsNeedPredownload)
        {
            await hiding;
            await PreDownload();
        }
        // Whoever had everything by now is no newcomer when the next update comes.
        SaveData.Delete(Key_SaveInitialStory);
        // The server answers during the flight.
        FetchPlayer().Forget();
        await Task.WhenAll(hiding, MoveCameraModel(title.CamaeraDelayTime));
        return true;
    }

    /// <summary>New players are told a story meanwhile, once.</summary>
    async Task PreDownload()
    {
        var isFinished = false;
        await CommonUI.I.Stacker.Open<UIFirstDownload>(UIFirstDownload.AssetPath, new UIFirstDownload.Param
        {
            IsInitial = SaveData.HasData(Key_SaveInitialStory), OnFinish = () => isFinished = true, OnPet = () => Pet().Forget(),
        });
        await Wait.Until(() => isFinished, DestroyToken);
    }

    async Task LogIn()
    {
        if (!m_ExecuteRegister && SaveData.LoadFlag(Key_SaveRecommendVersionUpdate))
            await RecommendUpdate();
        await FetchPlayer();
    }

    /// <summary>The game's tables and the player's own things, which may be on their way already.</summary>
    Task FetchPlayer() => m_Player ??= RequestPlayer();

    async Task RequestPlayer()
    {
        InGameScene.Foresee<CharaResourceHolder>(CharaResourceHolder.AssetPath).Forget();
        await UpdateFixedData();
        var top = await Network.RequestAwaitable(new UserTopApi(), isSheild: true);
        ServerDataManager.I.Time.SetServerTime(top.ServerTime);
        InGameScene.Foresee<Template>(FieldManager.GetAreaPath(FieldManager.DefaultArea)).Forget();
    }

    static async Task RecommendUpdate()
    {
        var answer = await CommonUI.I.OpenDialogAsync(
            UIDialog.Type.YesNo,
            Text(TextIdEmbedded.AppUpdateTitle),
            Text(TextIdEmbedded.RecommendAppUpdate),
            Text(TextIdEmbedded.GoToStore));
        if (answer == UIDialog.Result.YES)
            NativeUtil.LaunchMyselfMarket();
    }
}
