using System.Collections;
using Engine.UI;

namespace Mewkin2;

public partial class UIDialog
{
    public enum Type { OK, Yes, OKNo, YesNo, YesNoNegative }

    public enum Result { YES, NO }

    /// <summary>The values are the numbers of the sounds.</summary>
    public enum OpenSE { None = 0, ReceivingReward = 5, Default = 20, BuyGem = 29 }

    public delegate IEnumerator OnWaitHideRoutine(Result result);

    public class Param : AppUIStackerDefaultParam
    {
        public Type Type { get; set; }
        public string? Title { get; set; }
        public string? Body { get; set; }

        /// <summary>The body carries reading aids. Every label shows them.</summary>
        public bool HasRuby { get; set; }

        /// <summary>On the YES button, or on the warning one.</summary>
        public string? YesButtonText { get; set; }

        /// <summary>None for the button's own text.</summary>
        public string? NoButtonText { get; set; }

        /// <summary>Shown in place of the body text.</summary>
        public RectTransform? BodyRect { get; set; }

        public OpenSE OpenSE { get; set; } = OpenSE.Default;
        public bool ButtonInteractable { get; set; } = true;
        public Action? OnOpened { get; set; }
        public Action<Result>? OnHide { get; set; }
        public Action<Result>? OnClosed { get; set; }

        /// <summary>Runs to its end before the dialog disappears.</summary>
        public OnWaitHideRoutine? OnWaitHide { get; set; }

        public static Param Create(Type type, string? title, string? body, string? yesButtonText = null, string? NoButtonText = null)
            => new() { Type = type, Title = title, Body = body, YesButtonText = yesButtonText, NoButtonText = NoButtonText };

        public static Param Create(Type type, string? title, RectTransform rect, string? yesButtonText = null, string? NoButtonText = null)
            => new() { Type = type, Title = title, BodyRect = rect, YesButtonText = yesButtonText, NoButtonText = NoButtonText };
    }
}
