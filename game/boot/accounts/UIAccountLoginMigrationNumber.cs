/*
 * Moves an island to this device by its migration number and password. Confirming the window leads
 * through LoginByMigrationNumber and LogIn, which checks the fields, to Switch, which asks the
 * server. If the answer carries a play time both for an island here and for the one brought, the
 * player chooses and the server is asked again with that choice. AccountSwitch.To then changes the
 * player. While Switch runs, isBusy blocks a second attempt and keeps the screen from being left.
 */
using System.Collections;
using System.Globalization;
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;
using VornethNative;

namespace Mewkin2;

/// <summary>Brings an island here by the number and the password that were made where it was.</summary>
public sealed class UIAccountLoginMigrationNumber : AppStackableUIBase<UIAccountLoginMigrationNumber.Param>
{
    public const string AssetPath = "UI/Account/AccountLoginMigrationNumber";

    public sealed class Param : AppUIStackerDefaultParam
    {
        public Action? OnClose { get; set; }
    }

    public UIWindow window = null!;
    public UITransitionBase transition = null!;
    /// <summary>
    /// OnCreate gives this field a filter that turns a decimal digit of any script into 0 to 9, so
    /// a full-width seven becomes a plain 7, and answers '\0' for any other character.
    /// </summary>
    public InputField migrationNumber = null!;
    public InputField password = null!;

    /// <summary>Around the window.</summary>
    public Button windowOutButton = null!;

    /// <summary>Says where the island's file has to lie.</summary>
    public Label fileText = null!;

    Param? param;
    bool isBusy;

    public override UITransitionBase? GetTransition() => transition;

    /// <summary>People copy it with the spaces by which it is shown, and type it with whatever keyboard they have.</summary>
    protected override void OnCreate()
        => migrationNumber.Filter = static (_, _, typed) => char.IsDigit(typed) ? (char)('0' + (int)char.GetNumericValue(typed)) : '\0';

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param;
        window.Setup(Text(TextIdTitle.AccountLogin), null, LoginByMigrationNumber, () => OnEscape(null));
        fileText.Text = string.Format(
            TextHolder.I.Get(TextIdTitle.AccountLoginFile) ?? "{0}", $"「{AppFolders.NameOf(AppFolders.Suitcases)}」");
        return null;
    }

    /// <summary>Nobody has been here before: there may be none yet.</summary>
    public void OnClickFolder()
    {
        Directory.CreateDirectory(AppFolders.Suitcases);
        SystemBrowser.ShowFolder(AppFolders.Suitcases);
    }

    public void OnClickOutside() => OnEscape(null);

    public void OnClickPassword() => password.BeginEditing();
    public void ONClickMigratioinNumber() => migrationNumber.BeginEditing();

    public void LoginByMigrationNumber()
    {
        if (!isBusy && !CommonUI.I.Shield.IsFilled)
            LogIn().Forget();
    }

    /// <summary>
    /// NumberStyles.None takes digits alone, without sign or spaces. Twenty nines would overflow a
    /// long, so they fail to parse and Switch is not reached.
    /// </summary>
    async Task LogIn()
    {
        // The number is looked at first, so with both fields empty the player is told about the
        // number. Null means that nothing is lacking.
        var lacking = migrationNumber.Text.Length == 0
            ? TextIdTitle.AccountLoginMigrationNumber
            : password.Text.Length == 0 ? TextIdTitle.AccountLoginMigrationPassword : (TextIdTitle?)null;
        if (lacking is { } what)
            await CommonUI.I.OpenDialogAsync(UIDialog.Type.OK, Text(TextIdTitle.AccountLogin), Text(what));
        else if (long.TryParse(migrationNumber.Text, NumberStyles.None, CultureInfo.InvariantCulture, out var number))
            await Switch(number);
    }

    async Task Switch(long number)
    {
        isBusy = true;
        try
        {
            var account = await Ask(number, IslandChoice.None);
            if (account is { HerePlayedAt: { } here, BroughtPlayedAt: { } brought })
            {
                var choice = await Choose((account.HereLevel, here), (account.BroughtLevel, brought));
                // Keeping the island that is here needs no switch, provided this device is
                // registered and its user is not refused. Otherwise even that choice goes to the
                // server, and the token in its answer is used below.
                if (choice == IslandChoice.Here && RegisterUtil.IsRegisterd() && !UserAuth.IsRefused)
                    return;
                account = await Ask(number, choice);
            }
            await AccountSwitch.To(account.UserToken, Text(TextIdEmbedded.DefaultDialogTitle), account.ReadLessons);
        }
        finally
        {
            isBusy = false;
        }
    }

    async Task<AccountAuthAuthMigrationNumberResponse> Ask(long number, IslandChoice choice)
        => await ServiceLocator<INetworkManager>.Instance.RequestAwaitable(new AccountAuthAuthMigrationNumberApi
        {
            Param =
            {
                MigrationNumber = number,
                MigrationPassword = password.Text,
                Resident = RegisterUtil.GetRegisteredUserToken(),
                Choice = choice,
            },
        }, isSheild: true);

    /// <summary>Who took the island along without a word to this computer finds it twice.</summary>
    static async Task<IslandChoice> Choose((int Level, DateTime Time) here, (int Level, DateTime Time) brought)
    {
        string words = Text(TextIdTitle.AccountLoginBrought), hereWords = Text(TextIdTitle.AccountLoginHere);
        // Tuples compare by Level first and by Time only on a tie. A brought island at level 12 is
        // named over one here at level 10 even if the latter was played later; a complete tie
        // names the one here.
        var question = string.Format(
            TextHolder.I.Get(TextIdTitle.AccountLoginWhich) ?? "{0} {1} {2} {3} {4}", brought.Level, Tell(brought.Time), here.Level,
            Tell(here.Time), brought.CompareTo(here) > 0 ? words : hereWords);
        // The Yes button carries the words for the brought island. Any result other than YES
        // counts as Here.
        return await CommonUI.I.OpenDialogAsync(
            UIDialog.Type.YesNo, Text(TextIdTitle.AccountLogin), question, words, hereWords) == UIDialog.Result.YES
            ? IslandChoice.Brought
            : IslandChoice.Here;
    }

    /// <summary>
    /// Gives local time without the year, for example 3月5日 9:05.
    /// </summary>
    static string Tell(DateTime time) => time.ToLocalTime().ToString("M月d日 H:mm", CultureInfo.InvariantCulture);

    protected override bool TryLeave() => !isBusy;

    /// <summary>
    /// Tied to destruction rather than to a button, so OnClose runs whichever way the screen went
    /// away.
    /// </summary>
    protected override void OnDestroy() => param?.OnClose?.Invoke();
}
