using Engine.UI;

namespace Mewkin2;

/// <summary>An amount that counts up to its new value, and warns while it is less than what is needed.</summary>
public class UIItemAmount : Component
{
    const int COUNT_CAP = 999;

    public Label? amountText;

    /// <summary>Takes the colour of the text.</summary>
    public Image? icon;

    /// <summary>Stands in front of the number.</summary>
    public string amountPrefix = "";

    public bool isUseAlertColor = true;
    public Color amountTextAlertColor = new(1f, 0.275f, 0.39f);
    public bool isUseComma;
    public bool hasCountCap;

    Color defaultTextColor;
    bool isInitialized;
    Tween? tween;

    /// <summary>What was given last; the number on the screen may still be on its way there.</summary>
    public int Amount { get; private set; }

    public bool IsUseComma { get => isUseComma; set => isUseComma = value; }

    protected override void OnCreate() => Initialize();

    void Initialize()
    {
        if (isInitialized || amountText is null)
            return;
        isInitialized = true;
        SetCurrentTextColorTheDefault();
    }

    public void UpdateData(int amount, int needAmount, float animationDuration)
    {
        if (amountText is null)
            return;
        tween?.Kill();
        tween = null;
        Initialize();
        var start = Amount;
        Amount = amount;
        if (animationDuration <= 0f)
            UpdateText(amount, needAmount);
        else
            CountUp(start, needAmount, animationDuration);
    }

    void CountUp(int start, int needAmount, float duration)
    {
        var way = (long)Amount - start;
        tween = Tweens
            .FromTo(0f, 1f, duration, rate => UpdateText(rate >= 1f ? Amount : (int)(start + (long)(way * (double)rate)), needAmount))
            .Ease(Ease.Linear)
            .EndWith(this);
    }

    /// <summary>Shows no amount until the next one is given.</summary>
    public void Clear()
    {
        tween?.Kill();
        if (amountText is not null)
            amountText.Text = "";
    }

    public void UpdateText(int amount, int needAmount)
    {
        if (amountText is null)
            return;
        amountText.Text = FormatAmount(amount);
        if (!isUseAlertColor)
            return;
        amountText.Color = GetAmountTextColor(amount, needAmount);
        if (icon is not null)
            icon.Color = amountText.Color;
    }

    string FormatAmount(int amount)
    {
        var number = hasCountCap && amount > COUNT_CAP ? $"{COUNT_CAP}+" : isUseComma ? Utility.FormatNumber(amount) : amount.ToString();
        return amountPrefix.Length == 0 ? number : amountPrefix + number;
    }

    /// <summary>Having none of something is always worth a warning.</summary>
    public Color GetAmountTextColor(int amount, int needAmount)
        => amount != 0 && amount >= needAmount ? defaultTextColor : amountTextAlertColor;

    public void SetDefaultTextColor(Color color) => defaultTextColor = color;

    public void SetCurrentTextColorTheDefault() => defaultTextColor = amountText?.Color ?? Color.White;
}
