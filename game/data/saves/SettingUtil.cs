namespace Mewkin2;

// What the player set on this device.
public static partial class SettingUtil
{
    const string NotificationKey = "NotificationEnable", VibrationKey = "VibrationEnable";

    [Flags]
    public enum NotificationType
    {
        /// <summary>News of the game.</summary>
        Admin = 2,

        /// <summary>Something is done on the island.</summary>
        Product = 4,

        All = Admin | Product,
    }

    public static bool VibratioEnable
    {
        get => Preferences.GetInt(VibrationKey, 1) == 1;
        set => Preferences.SetInt(VibrationKey, value ? 1 : 0);
    }

    public static bool NotificationEnable(NotificationType type) => IsOn(NotificationKey, (int)type, (int)NotificationType.All);

    public static void SetNotificationEnable(NotificationType type, bool on)
        => Switch(NotificationKey, (int)type, on, (int)NotificationType.All);

    public static void SetEditModeTypeEnable(EditModeType type, bool on) => Switch(EditModeKey, (int)type, on);

    static bool IsOn(string key, int bits, int standard = 0) => (Preferences.GetInt(key, standard) & bits) == bits;

    static void Switch(string key, int bits, bool on, int standard = 0)
    {
        var all = Preferences.GetInt(key, standard);
        Preferences.SetInt(key, on ? all | bits : all & ~bits);
    }
}
