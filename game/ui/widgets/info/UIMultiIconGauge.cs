namespace Mewkin2;

/// <summary>A gauge made of icons, each of which stands for the same share of the value.</summary>
public sealed class UIMultiIconGauge : Component
{
    /// <summary>For more icons than are laid out.</summary>
    public Template? icon;
    public SceneObject gaugeIconRoot = null!;

    /// <summary>Filled in this order.</summary>
    public List<UIMultiIconGaugeIcon> gaugeIconList = [];

    float valuePerOneIcon = -1f;

    protected override void OnCreate() => Gather();

    void Gather()
    {
        if (gaugeIconList.Count == 0)
            gaugeIconList = [.. gaugeIconRoot.FindAll<UIMultiIconGaugeIcon>(inactive: true)];
    }

    /// <param name="valuePerOneIcon">What a full icon stands for.</param>
    /// <param name="necessaryGaugeIconNum">How many icons are shown; a negative number leaves them as they are.</param>
    public void Setup(float valuePerOneIcon, int necessaryGaugeIconNum = -1)
    {
        this.valuePerOneIcon = valuePerOneIcon;
        if (necessaryGaugeIconNum < 0)
            return;
        Gather();
        while (icon is not null && gaugeIconList.Count < necessaryGaugeIconNum)
            gaugeIconList.Add(icon.Instantiate<UIMultiIconGaugeIcon>(gaugeIconRoot.Transform));
        for (var i = 0; i < gaugeIconList.Count; i++)
            gaugeIconList[i].SetActive(i < necessaryGaugeIconNum);
    }

    public void UpdateGauge(float value)
    {
        var rest = Math.Max(value, 0f);
        foreach (var icon in gaugeIconList)
        {
            if (!icon.IsActive)
                continue;
            icon.SetFillAmount(valuePerOneIcon > 0f ? Math.Min(rest / valuePerOneIcon, 1f) : 0f);
            rest = Math.Max(rest - valuePerOneIcon, 0f);
        }
    }
}
