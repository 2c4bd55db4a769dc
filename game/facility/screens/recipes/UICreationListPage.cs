using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>One page of recipes. A few on a first page are shown larger.</summary>
public sealed class UICreationListPage : ScrollViewItemBase<UICreationListPage.Data>
{
    /// <param name="UserRecipes">One a place; null where the page has more places than recipes.</param>
    /// <param name="Page">Counts from 0.</param>
    public sealed record Data(Recipe?[] UserRecipes, int Page);

    const int ScaleChangeIconCount = 3;

    public UICreateListItem[] createItems = [];
    public GridLayout gridGroup = null!;
    public float ScaleChangeIconValue = 1.3f;

    Vector2 gridDefaultCellSize;

    public UICreateListItem[] CreateItems => createItems;
    public Data? Content { get; private set; }

    protected override void OnCreate() => gridDefaultCellSize = gridGroup.CellSize;

    public override bool UpdateData(Data? data)
    {
        Content = data;
        for (var i = 0; i < createItems.Length; i++)
        {
            // One of them may have come to the front.
            createItems[i].Transform.SiblingIndex = i;
            createItems[i].Setup(data?.UserRecipes.ElementAtOrDefault(i));
        }
        UpdateLayout(data?.Page ?? 0);
        return false;
    }

    void UpdateLayout(int page)
    {
        var shown = createItems.Count(static item => item.Owner.ActiveSelf);
        var scale = page == 0 && shown <= ScaleChangeIconCount ? ScaleChangeIconValue : 1f;
        foreach (var item in createItems)
            item.SetScale(scale);
        gridGroup.Enabled = true;
        gridGroup.CellSize = gridDefaultCellSize * scale;
        gridGroup.Align = page == 0 ? new Vector2(0.5f) : new Vector2(0f, 1f);
    }

    /// <summary>The item of the recipe, if it is on this page; it is drawn above the others.</summary>
    public UICreateListItem? Select(int recipeId)
    {
        // Who comes to the front must not change places. A page that has only just come finds its own first.
        Layout.RebuildNow(Owner.RectTransform);
        gridGroup.Enabled = false;
        UICreateListItem? selected = null;
        foreach (var item in createItems)
        {
            var isMeant = recipeId > 0 && item.RecipeId == recipeId;
            item.SetSelectedFlag(isMeant);
            if (isMeant)
                selected = item;
        }
        selected?.Transform.SetAsLastSibling();
        return selected;
    }
}
