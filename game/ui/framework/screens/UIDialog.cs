using Engine.UI;

namespace Mewkin2;

/// <summary>The game's message dialog.</summary>
public partial class UIDialog : AppStackableUIBase<UIDialog.Param>
{
    public const string AssetPath = "Common/UI/Dialog";

    public enum Type { OK, Yes, OKNo, YesNo, YesNoNegative }

    public enum Result { YES, NO }

    public partial class Param : AppUIStackerDefaultParam
    {
        public Type Type { get; set; }
        public string? Title { get; set; }
        public string? Body { get; set; }

        /// <summary>Shown in place of the body text.</summary>
        public RectTransform? BodyRect { get; set; }

        public Action<Result>? OnClosed { get; set; }
    }
}
