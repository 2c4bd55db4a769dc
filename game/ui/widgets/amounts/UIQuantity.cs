using Engine.UI;

namespace Mewkin2;

/// <summary>Lets the player choose a number with a plus and a minus.</summary>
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

    public Label countText = null!;
    public Button minusButton = null!;
    public Button plusButton = null!;

    Param param = new();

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

    public void Plus()
    {
        if (Count < param.MaxCount)
            SetCount(Count + 1, param.OnCountChanged);
    }

    public void Minus()
    {
        if (param.MinCount < Count)
            SetCount(Count - 1, param.OnCountChanged);
    }
}
