/*
 * Lets ItemHints choose a single way to the missing thing and shows the button for it with an
 * explanation. OnOpen loads the texts, finds the hint, writes its type into the Param and only
 * then runs the base, whose contents depend on that type. ShowWay comes last and overrides the
 * buttons that the base switched on. Presses go through the inherited OnClickOK, which also sends
 * the facility stored in transitionTargetId.
 */
using System.Collections;
using Engine.Rendering;
using Engine.UI;
using Multilingual;
using static Multilingual.TextIdGame;

namespace Mewkin2;

/// <summary>The dialog that knows the best way itself, and says why.</summary>
public sealed class UIItemLackDialogHint : UIItemLackDialog
{
    public enum HintType
    {
        Full = 0,
        Half = 1,
    }

    /// <summary>Where something is to be had that nobody makes.</summary>
    [Serializable]
    public sealed class WayIcon
    {
        public ButtonType Type;
        public Sprite Icon = null!;
    }

    public const string ObjectiveMissionIconName = "UI_Icon_RepairMission_M";

    public Label hintText = null!;
    public Button? makeButton;
    public Label? makeButtonText;
    public Image? makeIcon;
    /// <summary>
    /// Pictures for makeIcon by way. A way without an entry leaves the picture as it is.
    /// </summary>
    public WayIcon[] wayIcons = [];
    public Button? rubyShopButton;
    public Label? rubyButtonText;
    public Button? itemShopButton;
    public Label? itemShopButtonText;
    public Button? objectiveMissionButton;
    public Label? objectiveMissionText;
    public Image? objectiveMissionIcon;

    public static string Error_NoEnoghItem_Puzzle => Text(Dialog_Item_NoEnough_FromPuzzle);

    public static string GetAssetPath(HintType type) => type switch
    {
        HintType.Full => "UI/Common/Dialog/Dialog_Explanation/Dialog_ItemLackHint",
        HintType.Half => "UI/Common/Dialog/Dialog_Explanation/Dialog_ItemLackHintHalf",
        _ => "",
    };

    public override IEnumerator? OnOpen(Param? param)
    {
        // The hint and the contents take words from these categories, so they must be loaded
        // before any text is asked for.
        yield return TaskSteps.Run(static () => LoadTexts());
        this.param = param ?? this.param;
        var hint = GetTypeAndHintText(this.param);
        // Changes the caller's own Param. ShowMaterials reads the type to decide on the OK button,
        // and ShowRubies to decide whether only bought rubies count.
        this.param.ButtonType = hint.Type;
        if (base.OnOpen(this.param) is { } steps)
            yield return steps;
        // Must follow the base: for an item it shows the puzzle group, which a hint of type
        // Facility has to hide again.
        ShowWay(hint);
        hintText.Text = hint.Text;
        hintText.Owner.SetActive(hint.Text.Length > 0);
    }

    static Task LoadTexts()
    {
        Category[] missing =
        [
            .. new[] { Category.StoreUI, Category.FacilityAndExpedition }.Where(static category => !TextHolder.I.IsLoaded(category)),
        ];
        return missing.Length == 0 ? Task.CompletedTask : TextHolder.I.LoadAwaitable(missing);
    }

    /// <summary>Finds the way to what is missing, and the facility to which it leads.</summary>
    public ItemHint GetTypeAndHintText(Param param)
    {
        var hint = ItemHints.Find(param);
        // A negative id means no certain facility and leaves the target unchanged; otherwise
        // OnClickOK will send this one.
        if (hint.FacilityId >= 0)
            transitionTargetId = hint.FacilityId;
        return hint;
    }

    void ShowWay(ItemHint hint)
    {
        // One button serves four ways, so it reports the hint's type and takes the hint's wording
        // if there is one.
        Offer(
            makeButton, makeButtonText,
            hint.Type is ButtonType.Facility or ButtonType.Shipping or ButtonType.Fishing or ButtonType.Expedition, hint.Type,
            hint.ButtonText ?? Text(TextIdStoreUI.ItemHint_Button_ToMake));
        Offer(
            objectiveMissionButton, objectiveMissionText, hint.Type == ButtonType.ObjectiveMission, ButtonType.ObjectiveMission,
            hint.ButtonText);
        Offer(itemShopButton, itemShopButtonText, hint.Type == ButtonType.Token, ButtonType.Token, Text(Dialog_Button_ToRubyItemShop));
        // Answers Ruby even if the hint was PaidRuby.
        Offer(rubyShopButton, null, hint.Type is ButtonType.Ruby or ButtonType.PaidRuby, ButtonType.Ruby, null);
        // The base has already bound this button and the puzzle button, so only their visibility
        // is set here.
        shopButton?.Owner.SetActive(hint.Type == ButtonType.Shop);
        PuzzleGroup.SetActiveCheck(hint.Type == ButtonType.Puzzle);
        if (hint.Type == ButtonType.ObjectiveMission)
            ShowMissionIcon();
        if (Array.Find(wayIcons, way => way.Type == hint.Type) is { } way)
            makeIcon?.Sprite = way.Icon;
    }

    void Offer(Button? button, Label? label, bool isOffered, ButtonType type, string? text)
    {
        if (button is null)
            return;
        button.Owner.SetActive(isOffered);
        button.Click.Add(() => OnClickOK(type));
        // Without a text the label keeps the wording of the layout.
        if (label is not null && !string.IsNullOrEmpty(text))
            label.Text = text;
    }

    /// <summary>It looks different in every area. The dialog doesn't wait for an area that isn't there.</summary>
    void ShowMissionIcon()
    {
        if (objectiveMissionIcon is not null && AreaImageResourceHolder.Current?.GetSprite(ObjectiveMissionIconName) is { } icon)
            objectiveMissionIcon.Sprite = icon;
    }

    public void Close() => Stacker?.Pop(this).Forget();
}
