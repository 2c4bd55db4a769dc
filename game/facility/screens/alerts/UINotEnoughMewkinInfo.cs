using Engine.UI;

namespace Mewkin2;

/// <summary>Takes the place of a recipe while a house lacks Mewkins who work there.</summary>
public sealed class UINotEnoughMewkinInfo : Component
{
    /// <param name="AssignMewkinNum">Those who work there.</param>
    /// <param name="NeedMewkinNum">Those whom it needs.</param>
    public sealed record Param(int AssignMewkinNum, int NeedMewkinNum);

    const string WarningTextColorCode = "#FF5886";
    const int FontSize = 70;

    public SceneObject root = null!;
    public Label mainText = null!, countText = null!;

    Param? param;

    public bool IsShow => root.ActiveSelf;
    public int NeedMewkinNum => param?.NeedMewkinNum ?? 0;
    public int AssignMewkinNum => param?.AssignMewkinNum ?? 0;
    public int RemainMewkinNum => NeedMewkinNum - AssignMewkinNum;

    protected override void OnCreate() => root.SetActive(false);

    public void Setup(Param? param)
    {
        if (param is null)
            return;
        this.param = param;
        root.SetActive(RemainMewkinNum > 0);
        if (RemainMewkinNum <= 0)
            return;
        mainText.Text = $"あと<size={FontSize}><color={WarningTextColorCode}> {RemainMewkinNum} </color></size>ひき\nはたらけるみゅーきんが\n<color={WarningTextColorCode}>たりないよ！</color>";
        countText.Text = $"<color={WarningTextColorCode}>{AssignMewkinNum}</color>/{NeedMewkinNum}";
    }
}
