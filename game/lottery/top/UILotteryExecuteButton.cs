/*
 * A button for drawing lots that shows the price and hands its LotteryHandle back when pressed.
 * Screens hide their buttons first and then call Take for a handle, which picks, shows and fills a
 * fitting one. Colour and interactability are set separately, so a button can look disabled and
 * still react.
 */
using Engine.Rendering;
using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Draws in one certain way. The screens have one for each size and currency, and show those that are wanted.</summary>
public sealed class UILotteryExecuteButton : Component
{
    public enum Size
    {
        Free = 0,
        Default = 1,
        Large = 2,
    }

    const int LargeDrawCount = 11;

    public Size buttonSize;
    public ItemCategory costType = ItemCategory.LotteryTicket;
    public Button executeButton = null!;
    public Label? buttonText;
    public Label priceText = null!;
    public Image icon = null!;
    public Sprite? ticketSprite, aquamarineSprite;
    public SceneObject? shadow;
    public Color interactableDisableColor = new(0.7f, 0.7f, 0.7f);

    Graphic[] graphics = [];
    Color[] colors = [];
    Action<LotteryHandle>? onExecuteLottery;

    public LotteryHandle? LotteryHandle { get; private set; }

    protected override void OnCreate()
    {
        graphics = [.. Owner.FindAll<Graphic>(inactive: true)];
        // Stays parallel to graphics: the same index means the same graphic.
        colors = Array.ConvertAll(graphics, static graphic => graphic.Color);
    }

    public void SetupButton(LotteryHandle handle, Action<LotteryHandle> onExecute)
    {
        (LotteryHandle, onExecuteLottery) = (handle, onExecute);
        if (buttonText is not null)
            buttonText.Text = handle.ButtonText;
        priceText.Text = $"{handle.Costs[0].Amount}";
        // Other currencies keep the sprite that is already there.
        icon.Sprite = handle.Costs[0].ObjectType switch
        {
            ItemCategory.StarRuby or ItemCategory.AnyStarRuby => aquamarineSprite,
            ItemCategory.LotteryTicket => ticketSprite,
            _ => icon.Sprite,
        };
    }

    /// <summary>
    /// A draw of 11 or more counts as Large, and 10 or 1 as Default.
    /// </summary>
    public bool IsMuchButtonSetting(int drawCount, ItemCategory cost)
        => IsMuchButtonSetting(drawCount >= LargeDrawCount ? Size.Large : Size.Default, cost);
    /// <summary>
    /// A Free button suits any size and currency; the others must match in both.
    /// </summary>
    public bool IsMuchButtonSetting(Size size, ItemCategory cost) => buttonSize == Size.Free || buttonSize == size && costType == cost;

    /// <summary>Among hidden buttons, the first one that suits the handle appears.</summary>
    public static UILotteryExecuteButton? Take(UILotteryExecuteButton[] buttons, LotteryHandle handle, Action<LotteryHandle> onExecute)
    {
        // Buttons already showing are passed over, so repeated calls fill different ones. Null
        // comes back when none is left that fits.
        var button = Array.Find(
            buttons,
            button => !button.Owner.ActiveSelf && button.IsMuchButtonSetting(handle.DrawCount, handle.Costs[0].ObjectType));
        button?.Owner.SetActive(true);
        button?.SetupButton(handle, onExecute);
        return button;
    }

    /// <summary>A pale one can still be pressed: it tells why.</summary>
    public void SetActiveColor(bool interactable)
    {
        // Reckons from the stored colours, so repeated calls don't darken further: a channel of
        // 0.8 becomes 0.56 each time with the default factor 0.7.
        for (var i = 0; i < graphics.Length; i++)
            if (graphics[i].IsAlive())
                graphics[i].Color = interactable ? colors[i] : colors[i] * interactableDisableColor;
    }

    public void UpdateInteractable(bool interactable) => executeButton.Interactable = interactable;
    public void ShadowActive(bool isActive) => shadow.SetActiveCheck(isActive);

    public void OnPressButton()
    {
        // A press is ignored while the shield is filled, or before SetupButton has given a handle.
        if (!CommonUI.I.Shield.IsFilled && LotteryHandle is { } handle)
            onExecuteLottery?.Invoke(handle);
    }
}
