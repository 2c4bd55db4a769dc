using Engine.UI;

namespace Mewkin2;

/// <summary>Lets the player choose a number with a plus and a minus. While one of them is held, the number goes on by itself.</summary>
public sealed class UIQuantity : Component
{
    public sealed class Param
    {
        public int DefaultCount { get; set; } = 1;
        public int MinCount { get; set; } = 1;
        public int MaxCount { get; set; } = 999;
        public string Format { get; set; } = "D3";
        public Action<int>? OnCountChanged { get; set; }
    }

    const float HoldTime = 0.4f, StepTime = 0.1f;

    /// <summary>After so many steps they become larger.</summary>
    const int StepsOfASize = 10;

    public Label countText = null!;
    public Button minusButton = null!;
    public Button plusButton = null!;

    Param param = new();
    float heldFor;
    int heldSteps;

    public int Count { get; private set; }

    public void Setup(Param param)
    {
        this.param = param;
        SetCount(param.DefaultCount, null);
    }

    public void SetCount(int count, Action<int>? onCountChanged)
    {
        Count = count;
        countText.Text = count.ToString(param.Format);
        minusButton.Interactable = param.MinCount < count;
        plusButton.Interactable = count < param.MaxCount;
        onCountChanged?.Invoke(count);
    }

    public void Plus() => OnClick(1);
    public void Minus() => OnClick(-1);

    /// <summary>To let go of a button that was held changes nothing any more.</summary>
    void OnClick(int change)
    {
        if (heldSteps == 0)
            Change(change);
    }

    void Change(int change)
    {
        var count = Math.Clamp(Count + change, param.MinCount, Math.Max(param.MinCount, param.MaxCount));
        if (count != Count)
            SetCount(count, param.OnCountChanged);
    }

    protected override void OnUpdate()
    {
        var direction = plusButton.IsPressed ? 1 : minusButton.IsPressed ? -1 : 0;
        if (direction == 0)
        {
            (heldFor, heldSteps) = (0, 0);
            return;
        }
        heldFor += Clock.UnscaledDelta;
        for (; heldFor >= HoldTime + heldSteps * StepTime; heldSteps++)
            Change(direction * (1 + heldSteps / StepsOfASize));
    }
}
