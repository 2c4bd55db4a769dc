using Engine.Rendering;
using Engine.UI;

namespace Mewkin2;

/// <summary>What a column shows in every row. Values of another kind are left out.</summary>
public abstract class UIScrollViewTableListItemContentBase : Component
{
    public float GetWidth => Owner.RectTransform.Size.X;

    public abstract void Setup<T>(T value);
}

public sealed class UIScrollViewTableListItemContentIcon : UIScrollViewTableListItemContentBase
{
    public Image icon = null!;

    public override void Setup<T>(T value) => icon.ShowLoaded(value as Sprite);
}

public sealed class UIScrollViewTableListItemContentMultiIconGauge : UIScrollViewTableListItemContentBase
{
    /// <param name="Value">What the gauge shows.</param>
    /// <param name="ValuePerOneIcon">What a full icon stands for.</param>
    /// <param name="NecessaryGaugeIconNum">How many icons it has; by default those that are laid out.</param>
    public sealed record Param(float Value, float ValuePerOneIcon, int NecessaryGaugeIconNum = -1);

    public UIMultiIconGauge multiIconGauge = null!;

    public override void Setup<T>(T value)
    {
        if (value is not Param gauge)
            return;
        multiIconGauge.Setup(gauge.ValuePerOneIcon, gauge.NecessaryGaugeIconNum);
        multiIconGauge.UpdateGauge(gauge.Value);
    }
}

public sealed class UIScrollViewTableListItemContentPercentText : UIScrollViewTableListItemContentBase
{
    public Label numberText = null!;

    public override void Setup<T>(T value)
    {
        if (value is string or int)
            numberText.Text = value.ToString()!;
    }
}
