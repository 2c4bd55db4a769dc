/*
 * Fills a dialog with the picture and name of one decoration, and gives its window two actions:
 * the caller's onCreate and OnClickClose. OnOpen sets the tap target layer to 0 and OnClose puts
 * the default back, so the two must stay a pair.
 */
using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Shows a decoration once more before it is made.</summary>
public sealed class UIParkDecoBuildingCheck : AppStackableUIBase<UIParkDecoBuildingCheck.Param>
{
    public sealed class Param : AppUIStackerDefaultParam
    {
        /// <summary>Makes it, and closes the dialog.</summary>
        public Action? onCreate;

        public int parkId;
        public Deco deco = null!;
    }

    public const string AssetPath = "UI/ParkDeco/Construction_Deco_DialogContent";

    public UIWindow window = null!;
    public UITransitionBase transition = null!;
    public Image? image;
    public Label? nameLabel;

    // For whoever opens it.
    public Label? usableAmountLabel, amountLabel;

    public override UITransitionBase GetTransition() => transition;

    public override IEnumerator? OnOpen(Param? param)
    {
        InputManager.I.TapTargetLayer = 0;
        ChangeTopUI();
        // The parameter must be there although its type allows null: onCreate and the decoration
        // are both read from it.
        window.Setup(Text(TextIdEmbedded.CheckDialogTitle), null, param!.onCreate, OnClickClose);
        // The image is switched off when the sprite is missing or destroyed, so that no blank
        // rectangle is drawn.
        if (image is not null)
            (image.Sprite, image.Enabled) = (param.deco.CachedSprite, param.deco.CachedSprite.IsAlive());
        nameLabel?.Text = param.deco.Name;
        return null;
    }

    public void ChangeTopUI() => ServiceLocator<IGameHud>.Instance?.ChangeVisible(TransitionAnchor.None);
    public void OnClickClose() => OnEscape(null);

    public override IEnumerator? OnClose()
    {
        InputManager.I.TapTargetLayer = InputManager.DefaultTapTargetLayer;
        return null;
    }
}
