/*
 * Shows a byte count in megabytes and gives the player's choice back as a bool. The confirm button
 * answers true, cancel takes the same way as the back key, and OnAnswered runs the matching
 * callback if there is one.
 */
using System.Collections;
using System.Globalization;
using Engine.UI;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Asks whether so much may be downloaded now.</summary>
public sealed class UITitleDownloadConfirmDialog : UIQuestion<UITitleDownloadConfirmDialog.Param, bool>
{
    public const string AssetPath = "UI/Title/Title_Dialog_DownloadConfirm";

    /// <summary>
    /// As a double, Megabyte keeps the fraction in Format's division: 1572864 bytes read 1.50MB.
    /// Smallest is the least that two decimals can show, so 1 byte reads 0.01MB, while 0 stays
    /// 0.00MB.
    /// </summary>
    const double Megabyte = 1 << 20, Smallest = 0.01;

    public sealed class Param : AppUIStackerDefaultParam
    {
        public long AssetSize { get; set; } // bytes
        public Action? OnClickAction { get; set; }
        public Action? OnCancelAction { get; set; }
    }

    public UITransitionBase transition = null!;
    public Label sizeText = null!;

    Param? param;

    public override UITransitionBase? GetTransition() => transition;

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param;
        sizeText.Text = Format(param?.AssetSize ?? 0);
        return null;
    }

    /// <summary>Even the smallest parcel weighs something.</summary>
    public static string Format(long bytes)
        => string.Create(CultureInfo.InvariantCulture, $"{Math.Max(bytes / Megabyte, bytes > 0 ? Smallest : 0):#,##0.00}MB");

    public void OnClick() => Answer(true);

    public void OnCancel() => OnEscape(null);

    protected override void OnAnswered(bool isAgreed) => (isAgreed ? param?.OnClickAction : param?.OnCancelAction)?.Invoke();
}
