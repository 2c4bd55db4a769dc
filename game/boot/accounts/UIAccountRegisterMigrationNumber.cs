/*
 * Takes a password twice and has the server make a migration number protected by it.
 * CreateMigrationNumber checks the two entries, then Create sends the request, saves the number
 * and its expiry for UIAccountRegister to show, tells the player and leaves. From the first check
 * to the end isBusy is set, so a second press does nothing and TryLeave refuses.
 */
using System.Collections;
using System.Globalization;
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Asks for the password without which the number opens nothing, and has the number made.</summary>
public sealed class UIAccountRegisterMigrationNumber : AppStackableUIBase<AppUIStackerDefaultParam>
{
    public const string AssetPath = "UI/Account/AccountRegisterMigrationNumber";
    const int ShortestPassword = 8;

    public UIWindow window = null!;
    public UITransitionBase transition = null!;
    public InputField password = null!;
    public InputField confirmPassword = null!;

    bool isBusy;

    public override UITransitionBase? GetTransition() => transition;

    public override IEnumerator? OnOpen(AppUIStackerDefaultParam? param)
    {
        window.Setup(Text(TextIdAccountRegister.AccountRegister), null, () => CreateMigrationNumber().Forget(), () => OnEscape(null));
        return null;
    }

    public async Task CreateMigrationNumber()
    {
        if (isBusy)
            return;
        isBusy = true;
        try
        {
            // Equality is checked before length: two different short entries are reported as not
            // matching, the same seven characters twice as too short, and eight are enough.
            if (password.Text != confirmPassword.Text)
                await UIAccountRegister.Tell(TextIdAccountRegister.AccountMigrationErrorMatch);
            else if (password.Text.Length < ShortestPassword)
                await UIAccountRegister.Tell(TextIdAccountRegister.AccountMigrationErrorLength);
            else
                await Create(password.Text);
        }
        finally
        {
            isBusy = false;
        }
    }

    async Task Create(string secret)
    {
        // The lessons noted on this device travel along, and AccountSwitch.To writes them back on
        // the other one.
        var request = new AccountAuthCreateMigrationNumberApi
        {
            Param = { MigrationPassword = secret, ReadLessons = Preferences.GetText(ITutorials.ReadsKey) },
        };
        var made = await ServiceLocator<INetworkManager>.Instance.RequestAwaitable(request, isSheild: true);
        SaveData.Save(UIAccountRegister.MigrationNumberKey, made.MigrationNumber.ToString(CultureInfo.InvariantCulture));
        // The "O" format keeps the kind of the time, which UIAccountRegister relies on when it
        // parses with RoundtripKind.
        SaveData.Save(UIAccountRegister.MigrationExpireAtKey, made.ExpireAt.ToString("O", CultureInfo.InvariantCulture));
        await UIAccountRegister.Tell(TextIdAccountRegister.AccountMigrationNumberCreateComplete);
        // TryLeave refuses while this is set, and the finally block in CreateMigrationNumber runs
        // only after OnEscape, so it has to be cleared here.
        isBusy = false;
        OnEscape(null);
    }

    protected override bool TryLeave() => !isBusy;
}
