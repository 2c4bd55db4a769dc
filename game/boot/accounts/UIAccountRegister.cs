/*
 * Shows the number by which the island moves to another device, or offers to make one.
 * SetupMigrationNumber builds that part from two SaveData entries, the number and its expiry,
 * which UIAccountRegisterMigrationNumber writes once the server has made a number. It runs in
 * OnOpen after the texts are loaded and again in OnShow, so newly saved entries are picked up.
 * StayHere withdraws the number at the server and removes the saved expiry.
 */
using System.Collections;
using System.Globalization;
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;
using VornethNative;

namespace Mewkin2;

/// <summary>How the player takes the island along to another device: by an outside service, or by a number.</summary>
public sealed class UIAccountRegister : AppStackableUIBase<AppUIStackerDefaultParam>
{
    public const string AssetPath = "UI/Account/AccountRegister";
    public const string MigrationNumberKey = "MigrationNumber";
    public const string MigrationExpireAtKey = "MigrationExpireAt";

    const int LongestDays = 8;

    static readonly Category[] texts = [Category.AccountRegister];

    public UIWindow window = null!;
    public UITransitionBase transition = null!;
    public SceneObject gameServiceParent = null!;
    public SceneObject migrationNumberParent = null!;
    public Label migrationNumberText = null!;
    public Label expireAtText = null!;
    public Button createMigrationNumberButton = null!;
    public Button copyMigrationNumberButton = null!;

    /// <summary>Names the file in which the island travels.</summary>
    public Label fileText = null!;

    public Button folderButton = null!;

    /// <summary>
    /// Filled only when the saved number holds, which is also the only case in which
    /// SetupMigrationNumber shows the copy button.
    /// </summary>
    string migrationNumber = "";

    public override UITransitionBase? GetTransition() => transition;

    public override IEnumerator? OnOpen(AppUIStackerDefaultParam? param)
    {
        // The texts have to be there before the window and labels below are filled from them.
        // OnDestroy unloads the same categories.
        yield return TaskSteps.Run(static () => TextHolder.I.LoadAwaitable(texts, static error => Faults.Warn(error.Message)));
        window.Setup(Text(TextIdAccountRegister.AccountRegister), null, null, () => OnEscape(null));
        SetupMigrationNumber();
    }

    public override IEnumerator? OnShow()
    {
        SetupMigrationNumber();
        return null;
    }

    protected override void OnDestroy() => TextHolder.I.Unload(texts);

    /// <summary>Gives the move up: the number opens nothing any more.</summary>
    public static async Task StayHere()
    {
        // The server comes first: if the request throws, the expiry stays saved and the number
        // goes on being shown. The number's own entry is left behind, but it is read only while a
        // saved expiry holds.
        await ServiceLocator<INetworkManager>.Instance.RequestAwaitable(new AccountAuthDeleteMigrationNumberApi(), isSheild: true);
        SaveData.Delete(MigrationExpireAtKey);
    }

    /// <summary>A number that still holds can be copied; otherwise one can be made.</summary>
    void SetupMigrationNumber()
    {
        // Compared with server time, the expiry has to lie from now up to, but not including,
        // LongestDays later. At noon on 1 March, an expiry at noon on 8 March holds and one at
        // noon on 9 March does not.
        var now = ServerDataManager.I.Time.Now;
        // One that was made while the clock was wrong would seem to hold for years.
        var holds = DateTime.TryParse(
            SaveData.Load(MigrationExpireAtKey), CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind, out var expireAt)
            && expireAt >= now && expireAt < now.AddDays(LongestDays);
        createMigrationNumberButton.Owner.SetActive(!holds);
        copyMigrationNumberButton.Owner.SetActive(holds);
        migrationNumberText.Owner.SetActive(holds);
        expireAtText.Owner.SetActive(holds);
        // Stands when no number holds; otherwise it is replaced below by the text that names the
        // file.
        fileText.Text = Text(TextIdAccountRegister.AccountMigrationFileComes);
        folderButton.Owner.SetActive(holds);
        if (!holds)
            return;
        migrationNumber = SaveData.Load(MigrationNumberKey);
        // Create saves the number before the expiry, so an expiry that holds has a number beside
        // it to parse.
        var number = long.Parse(migrationNumber, CultureInfo.InvariantCulture);
        var file = Path.Combine(AppFolders.Suitcases, AccountAuthCreateMigrationNumberResponse.FileOf(number));
        fileText.Text = string.Format(
            TextHolder.I.Get(TextIdAccountRegister.AccountMigrationFile) ?? "{0}", AppFolders.NameOf(AppFolders.Suitcases),
            Path.GetFileName(file));
        // Pads to twelve digits in groups of four: 12345678 is shown as 0000 1234 5678. The copy
        // button hands out the saved digits without padding or spaces.
        migrationNumberText.Text = string.Format(
            TextHolder.I.Get(TextIdAccountRegister.AccountMigrationNumber) ?? "{0}",
            number.ToString("0000 0000 0000", CultureInfo.InvariantCulture));
        expireAtText.Text = string.Format(
            CultureInfo.InvariantCulture, TextHolder.I.Get(TextIdAccountRegister.AccountMigrationExpireAt) ?? "{0}",
            expireAt.ToLocalTime());
    }

    public void OnClickFolder() => SystemBrowser.ShowFolder(AppFolders.Suitcases);

    /// <summary>
    /// Index 0 shows the game service and 1 the migration number; any other index hides both.
    /// </summary>
    public void OnClickTab(int index)
    {
        gameServiceParent.SetActive(index == 0);
        migrationNumberParent.SetActive(index == 1);
    }

    public void OnClickCreateMigrationNumber()
        => Stacker!.Open<UIAccountRegisterMigrationNumber>(UIAccountRegisterMigrationNumber.AssetPath, new AppUIStackerDefaultParam
        {
            enableFader = true, canHideAnimation = false,
        }).Forget();

    public void OnClickCopyMigrationNumber()
    {
        Utility.CopyToClipboard(migrationNumber);
        Tell(TextIdAccountRegister.AccountMigrationNumberCopyComplete).Forget();
    }

    internal static Task<UIDialog.Result> Tell(TextIdAccountRegister body)
        => CommonUI.I.OpenDialogAsync(UIDialog.Type.OK, Text(TextIdEmbedded.DefaultDialogTitle), Text(body));
}
