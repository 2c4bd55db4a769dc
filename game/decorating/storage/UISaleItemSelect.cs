using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>What the player has chosen for sale, and what that brings.</summary>
public sealed class UISaleItemSelect : Component
{
    /// <summary>Of different kinds.</summary>
    public const int MaxItemCount = 10;

    public Label rubyAmountText = null!;
    public Label coinAmountText = null!;
    public Label selectedCountText = null!;
    public Button resetButton = null!;

    /// <summary>Nothing is chosen any more.</summary>
    [NotSaved] public Action? OnReset;

    /// <summary>In the order in which they were chosen.</summary>
    [field: NotSaved] public List<UserDeco> DataList { get; } = [];

    public (int Rubies, int Coins) Worth => (
        DataList.Sum(static owned => owned.Deco!.GetSellRewardRubys() * owned.SaleAmount),
        DataList.Sum(static owned => owned.Deco!.GetSellRewardCoins() * owned.SaleAmount));

    public bool IsSelectable(UserDeco owned) => DataList.Count < MaxItemCount || DataList.Contains(owned);

    /// <summary>Another number of it is to be sold.</summary>
    public void UpdateItem(UserDeco owned)
    {
        if (owned.SaleAmount == 0)
            DataList.Remove(owned);
        else if (!DataList.Contains(owned))
            DataList.Add(owned);
        UpdateData();
    }

    public void UpdateData()
    {
        var (rubies, coins) = Worth;
        rubyAmountText.Text = $"{rubies}";
        coinAmountText.Text = $"{coins:#,0}";
        selectedCountText.Text = $"{DataList.Count}/{MaxItemCount}";
        rubyAmountText.Transform.Parent!.Owner.SetActiveCheck(rubies > 0);
        resetButton.Interactable = DataList.Count > 0;
    }

    public void OnClickReset()
    {
        foreach (var owned in DataList)
            owned.SaleAmount = 0;
        DataList.Clear();
        UpdateData();
        OnReset?.Invoke();
    }

    // However the list is left, nothing stays chosen that nobody sees.
    protected override void OnDestroy() => DataList.ForEach(static owned => owned.SaleAmount = 0);
}
