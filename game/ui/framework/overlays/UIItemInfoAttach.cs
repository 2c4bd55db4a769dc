/*
 * Turns a touch on an icon into a balloon or a hint. OnStart finds the button and where the name
 * comes from; OnClick reads name, amount and whether it was obtained, and ShowBalloon picks the
 * overlay. The setters only store what the next touch reads. OnDestroy closes the overlays that
 * are still open for this icon.
 */
using Engine.UI;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Makes an icon tell its name when it is touched; what the player has never had stays a secret.</summary>
public sealed class UIItemInfoAttach : Component
{
    public enum Mode { Default, Lure }

    const float Offset_Secret = 80f;

    public Mode mode;
    public bool showUserAmount;

    /// <summary>Instead of the name of what was never obtained, a hint says that it is unknown.</summary>
    public bool needUnknown;

    public Vector2 offset = new(0, 20);

    /// <summary>Takes the touch; added to the icon when there is none.</summary>
    public Button? button;

    IItemInfoSource? source;
    Image? image;
    bool isCommonUI;
    /// <summary>
    /// Set while a hint is open and cleared by its close callback, so further touches open no
    /// second one.
    /// </summary>
    FrontUIBase? hintWindow;
    int? time;
    string? forceShowHintText;

    protected override void OnStart()
    {
        button ??= Owner.GetOrAdd<Button>();
        button.Click.Add(OnClick);
        isCommonUI = Owner.FindInParents<CommonUI>(inactive: true) is not null;
        source = Get<IItemInfoSource>();
        image = Get<IIconHolder>()?.IconImage ?? Get<Image>();
    }

    public void ChangeShowUserAmount(bool on) => showUserAmount = on;
    public void ChangeNeedUnknown(bool on) => needUnknown = on;
    public void SetForceHint(string? text) => forceShowHintText = text;
    public void SetTime(int? seconds) => time = seconds;

    public void OnClick()
    {
        if (CommonUI.IsValid && CommonUI.I.Shield.IsFilled)
            return;
        // A source goes before the sprite's name even when it shows no item; the name is then
        // empty and the touch does nothing.
        var (name, amount, isObtained) = source is not null
            ? (source.ShownItem?.GetName() ?? "", source.ShownItem?.GetUserAmount() ?? 0, source.ShownItem?.IsObtained ?? false)
            : IconRecords.Read(image?.Sprite?.Name, needUnknown && mode == Mode.Lure);
        if (name != "")
            ShowBalloon(name, amount, isObtained);
    }

    void ShowBalloon(string name, int amount, bool isObtained)
    {
        // A forced text wins over everything, even for an obtained item, but is reached only when
        // a name was found.
        if (!string.IsNullOrEmpty(forceShowHintText))
            ShowHint(forceShowHintText);
        else if (needUnknown && !isObtained)
            ShowHint(Text(mode == Mode.Lure ? TextIdGame.ItemInfo_UnknownFish : TextIdGame.ItemInfo_UnknownItem));
        else if (!OwnBalloons().Any())
            GameUI.I.FrontUI.Open(FrontUIType.ItemInfo, new UIItemInfo.InfoParam
            {
                Name = name,
                Amount = amount,
                ShowPosition = isCommonUI ? FrontUIPosition.CommonUI : FrontUIPosition.Default,
                Position = Transform.Position,
                Offset = new Vector3(offset, 0),
                Attach = this,
                EnableUserAmount = showUserAmount,
                Time = time,
            });
    }

    /// <summary>
    /// The hint stands higher than the balloon: with the default offset, 20 + 80 = 100 layout units
    /// above the icon.
    /// </summary>
    void ShowHint(string text)
    {
        if (hintWindow is not null)
            return;
        hintWindow = GameUI.I.FrontUI.Open(
            FrontUIType.HintWindow, new UIHintWindow.HintParam(text, Transform.Position.ToVector2(), () => hintWindow = null)
            {
                Offset = new Vector3(offset.X, offset.Y + Offset_Secret, 0),
            });
    }

    /// <summary>
    /// A balloon that is still closing counts too, as it stays rented until its closing steps end.
    /// </summary>
    IEnumerable<FrontUIBase> OwnBalloons()
        => GameUI.I.FrontUI.GetRented(FrontUIType.ItemInfo)
            .Where(overlay => overlay is UIItemInfo { Param.Attach: var attach } && attach == this);

    protected override void OnDestroy()
    {
        if (!GameUI.IsValid)
            return;
        hintWindow?.Close();
        // GetRented hands out a copy, so a balloon may leave the manager's list during this loop.
        foreach (var balloon in OwnBalloons())
            balloon.Close();
    }
}
