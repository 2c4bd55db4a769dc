/*
 * Fixes the strings under which blackboard entries are written and read. Blackboard compares keys
 * exactly, case included, and a key that is found nowhere reads as the default instead of failing,
 * so a changed string goes unnoticed.
 */
using Vorneth.VisualScripting;

namespace Mewkin2;

/// <summary>What the game's code and the behaviours tell each other, by these names.</summary>
[ScriptNames(NameKind.Key)]
public static class BlackboardKey
{
    public const string IsTapped = "IsTapped";
    public const string Self = "Self";
    public const string Target = "Target";
    public const string PlayableHolder = "PlayableHolder";
    public const string Slot = "Slot";
    public const string CurrentMovePoint = "CurrentMovePoint";
    public const string CurrentMoveDir = "CurrentMoveDir";
    public const string CurrentPathId = "CurrentPathId";
    public const string StatePlayDecoParts = "StatePlayDecoParts";
    public const string Facility = "Facility";
    public const string Deco_Tap = "Deco_Tap";
    public const string MewkinWork = "MewkinWork";
    /// <summary>
    /// The string, not the constant's name, is what an OverridableEntry must hold: "Mewkin_Meet"
    /// finds this entry, "MewkinMeet" doesn't.
    /// </summary>
    public const string MewkinMeet = "Mewkin_Meet";
    public const string StateWork = "MewkinStateWork";
    public const string Transaction = "Transaction";
    public const string SaledObject = "SaledObject";
    public const string HoldObjects = "HoldObjects";
    public const string StateCommunication = "StateCommunication";
    public const string BindingHolder = "BindingHolder";
    /// <summary>
    /// Here too string and name differ: a key typed by hand has to be "UCA_Start".
    /// </summary>
    public const string UniqueClothesStart = "UCA_Start";
    public const string UniqueClothesEnd = "UCA_End";

    /// <summary>For whom it had to make way last.</summary>
    public const string Passer = "Passer";
}
