/*
 * Gathers constants and prebuilt vectors, colours and dates; none of them changes once set. The
 * const members are copied into the code that uses them when that is compiled, so an assembly
 * built against an old value keeps it until rebuilt, while the static readonly fields are read at
 * run time. ScreenDpi alone is worked out anew at each read.
 */
namespace Mewkin2;

/// <summary>The game's fixed values.</summary>
public static class Constant
{
    public const string StoreURL = "";
    public const int GameFrameRate = 30;
    public const int LoadFrameRate = 60;
    /// <summary>
    /// Seconds a frame, not frames a second: 1f / 30 is about 0.033. The 1f matters, since 1 / 30
    /// in whole numbers is 0.
    /// </summary>
    public const float GameFramePerSecond = 1f / GameFrameRate;
    public const float LoadFramePerSecond = 1f / LoadFrameRate;
    public const float Epsilon = 0.001f;
    public const string StringEmpty = "";

    /// <summary>What player input may not hold: control characters and the zero-width space.</summary>
    public const string InputRegexString = @"[\u0000-\u001F\u0080-\u009F\u007F\u200B]+";

    /// <summary>
    /// The names give x first, then y: Vector2_Half_One is (0.5, 1).
    /// </summary>
    public static readonly Vector2 Vector2_Zero = new(0, 0);
    public static readonly Vector2 Vector2_Zero_Half = new(0, 0.5f);
    public static readonly Vector2 Vector2_Zero_One = new(0, 1);
    public static readonly Vector2 Vector2_Half = new(0.5f, 0.5f);
    public static readonly Vector2 Vector2_Half_Zero = new(0.5f, 0);
    public static readonly Vector2 Vector2_Half_One = new(0.5f, 1);
    public static readonly Vector2 Vector2_One = new(1, 1);
    public static readonly Vector2 Vector2_One_Zero = new(1, 0);
    public static readonly Vector2 Vector2_One_Half = new(1, 0.5f);
    public static readonly Vector2 Vector2_Up = new(0, 1);
    public static readonly Vector2 Vector2_Down = new(0, -1);
    public static readonly Vector2 Vector2_Left = new(-1, 0);
    public static readonly Vector2 Vector2_Right = new(1, 0);

    public static readonly Vector3 Vector3_Zero = new(0, 0, 0);
    public static readonly Vector3 Vector3_One = new(1, 1, 1);
    public static readonly Vector3 Vector3_Up = new(0, 1, 0);
    public static readonly Vector3 Vector3_Down = new(0, -1, 0);
    public static readonly Vector3 Vector3_Left = new(-1, 0, 0);
    public static readonly Vector3 Vector3_Right = new(1, 0, 0);
    /// <summary>
    /// Forward is +z here, so code that takes -z as forward needs Vector3_Back.
    /// </summary>
    public static readonly Vector3 Vector3_Forward = new(0, 0, 1);
    public static readonly Vector3 Vector3_Back = new(0, 0, -1);
    public static readonly Vector3 Vector3_Small = new(0.001f, 0.001f, 0.001f);
    public static readonly Vector3 Vector3_Small_UI = new(0.001f, 0.001f, 1);
    /// <summary>
    /// The most negative finite float, not the one nearest zero, so a running maximum can start
    /// from it.
    /// </summary>
    public static readonly Vector3 Vector3_MinValue = new(float.MinValue);
    public static readonly Vector3 Vector3_MaxValue = new(float.MaxValue);
    public static readonly Quaternion QuaternionIdentity = Quaternion.Identity;

    public static readonly Vector2Int Vector2Int_Up = new(0, 1);
    public static readonly Vector2Int Vector2Int_Right = new(1, 0);
    public static readonly Vector2Int Vector2Int_Down = new(0, -1);
    public static readonly Vector2Int Vector2Int_Left = new(-1, 0);
    public static readonly Vector2Int Vector2Int_One = new(1, 1);

    /// <summary>What the window and the menus of the desktop show.</summary>
    public const string AppIconPath = "app/icon";

    public static readonly DateTime DefaultDate = DateTime.MinValue;
    /// <summary>
    /// Its Kind is Unspecified, so ToUniversalTime would treat it as local time; subtracting one
    /// DateTime from another ignores the Kind.
    /// </summary>
    public static readonly DateTime UnixEpoch = new(1970, 1, 1);

    public static readonly Color ColorWhite = new(1, 1, 1);
    public static readonly Color ColorBlack = new(0, 0, 0);
    public static readonly Color ColorBlackAlphaZero = new(0, 0, 0, 0);
    /// <summary>
    /// Same red, green and blue as ColorWhite, so blending between the two changes only the alpha.
    /// </summary>
    public static readonly Color ColorWhiteAlphaZero = new(1, 1, 1, 0);

    /// <summary>Pixels an inch of the phone's screen, on which fingers were measured; as much of the picture here.</summary>
    public static float ScreenDpi => 192 * Display.PhonePixel;
}
