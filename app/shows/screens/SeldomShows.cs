/*
 * Opens rarely seen dialogs and screens, from the title's questions to the profile and the item
 * storage, on the sample player's island. The shows use the private Open, which sets up the
 * player, runs an optional preparation with new game tables and then starts the screen without
 * waiting for it. Resume is the exception and stands on the puzzle island instead, while
 * ProfileIcon continues from Profile.
 */
using Mewkin2.Net;
using Server;

namespace App.Shows;

/// <summary>What a player meets once, or hardly ever.</summary>
static class SeldomShows
{
    /// <summary>The first thing that a newcomer is asked.</summary>
    [Show("title-name")]
    static void Name() => Open<UITitleNameCheckDialog>(UITitleNameCheckDialog.AssetPath, new UITitleNameCheckDialog.Param());

    /// <summary>
    /// 128L &lt;&lt; 20 is 134,217,728, which is 128 MiB when counted in bytes.
    /// </summary>
    [Show("title-download")]
    static void Download() => Open<UITitleDownloadConfirmDialog>(
        UITitleDownloadConfirmDialog.AssetPath, new UITitleDownloadConfirmDialog.Param { AssetSize = 128L << 20 });

    [Show("title-tracking")]
    static void Tracking() => Open<UITitleTrackingDialog>(UITitleTrackingDialog.AssetPath, new UITitleTrackingDialog.Param());

    [Show("title-account")]
    static void Account() => Open<UITitleAccountDialog>(UITitleAccountDialog.AssetPath, new AppUIStackerDefaultParam());

    [Show("puzzle-resume")]
    static void Resume()
    {
        // Has to come first, because TicketOf reads the tickets that this call saves.
        PuzzleShows.OpenIsland();
        GameUI.I.Stacker.Open<UIPuzzleResumeDialog>(UIPuzzleResumeDialog.AssetPath, new UIPuzzleResumeDialog.Param
        {
            enableFader = true,
            PuzzlePass = PuzzleShows.TicketOf(2).PuzzlePass,
        });
    }

    [Show("profile")]
    static void Profile() => Open<UIUserProfile>(UIUserProfile.AssetPath, new AppUIStackerDefaultParam(), static tables =>
    {
        // Open only while this callback runs. Both answers are therefore built from the player
        // here, and a later request gets the finished response without touching the database.
        using var database = new Database(Path.Combine(AppFolders.Data, "profile.db"));
        var player = new Player(1, database, new Island(tables, new GameClock(), new Random(1)));
        SamplePlayer.Data.ProfileIcon.Save(tables.Fixed.ProfileIcon);
        SampleIsland.Answers =
        [
            new UserProfileResponse { UserRecords = Server.Profile.Of(player) },
            new UserProfileIconListResponse { ProfileIconIds = Server.Profile.IconsOf(player) },
        ];
    });

    [Show("profile-icon")]
    static void ProfileIcon()
    {
        Profile();
        // Profile only starts the opening, so this waits until the screen is on top and the
        // stacker is at rest. Without it, Get could find no screen to press.
        SampleIsland.WaitFor(static () => GameUI.I.Stacker is { Peek: UIUserProfile, IsProcessing: false });
        GameUI.I.Stacker.Get<UIUserProfile>()!.OnClickOpenEditProfileIconUI();
    }

    /// <summary>The brook runs again.</summary>
    [Show("brook-open")]
    static void Brook() => Open<UIRemovalUniqueWastelandDialog>("UI/Wasteland/OpenRiverDialog", new UIRemovalUniqueWastelandDialog.Param());

    [Show("port-levels")]
    static void PortLevels() => Open<UIShippingLevelPopup>(
        UIShippingLevelPopup.AssetPath, new UIShippingLevelPopup.Param(new UserShipping { ShippingId = 1, Level = 2 }),
        static tables => SamplePlayer.Data.ShippingLevel.Save(tables.Fixed.ShippingLevel));

    [Show("item-storage")]
    static void Storage() => Open<UIItemStorage>(UIItemStorage.AssetPath, new AppUIStackerDefaultParam());

    [Show("shop-words")]
    static void Package() => Open<UIDialogItemInformation>(UIDialogItemInformation.AssetPath, new UIDialogItemInformation.Param
    {
        ItemPackage = new ShopItemPackage
        {
            PackageName = "ごほうびの つめあわせ",
            PackageDescription = "パンと くぎと ビンが 入っています。\nどれも まいにち つかいます。",
            Content = [new ShopItem { ItemCategory = (int)ItemCategory.Item, ContentId = 10100002 }],
        },
    });

    /// <summary>
    /// The order is fixed: the preparation writes into the data that SamplePlayer.Open sets up, and
    /// the screen reads it once opened. When prepare is null, the ?. skips its argument as well, so
    /// no tables are built.
    /// </summary>
    static void Open<T>(string path, AppUIStackerDefaultParam param, Action<GameTables>? prepare = null) where T : class
    {
        SamplePlayer.Open();
        prepare?.Invoke(new GameTables());
        // Set here for every caller, on the very param object that was passed in.
        param.enableFader = true;
        GameUI.I.Stacker.Open<T>(path, param).Forget();
    }
}
