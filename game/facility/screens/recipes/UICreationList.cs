using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>What a house can make, page by page.</summary>
public sealed class UICreationList : Component
{
    public ScrollPagingBase scrollPaging = null!;

    /// <summary>How many places it has is how many recipes are on a page.</summary>
    public UICreationListPage pageTemplate = null!;

    public RectClip pageMask = null!;
    public SceneObject pagingRoot = null!;
    public Button leftButton = null!, rightButton = null!;
    public UIIndicator indicator = null!;

    UICreationListPage[] cells = [];
    List<UICreationListPage.Data> pages = [];
    UITransitionBase? transition;
    int maxPage;

    public int ItemCountPerPage => pageTemplate.createItems.Length;

    protected override void OnCreate() => transition = Get<UITransitionBase>();

    public void Setup(IUserFacility facility)
    {
        var recipes = facility.UserRecipes ?? [];
        pages = recipes.Chunk(ItemCountPerPage).Select(static (page, number) => new UICreationListPage.Data(page, number)).ToList();
        if (pages.Count == 0)
            pages.Add(new UICreationListPage.Data([], 0));
        maxPage = pages.Count - 1;
        if (cells.Length > 0)
            scrollPaging.Rebuild(pages, 0);
        else
            Build();
        var isPaged = maxPage > 0;
        pagingRoot.SetActive(isPaged);
        pageMask.Enabled = isPaged;
        for (var i = 1; i < cells.Length; i++)
            cells[i].Owner.SetActive(isPaged);
        if (!isPaged)
            return;
        indicator.SetCount(pages.Count);
        UpdatePageView(0);
    }

    void Build()
    {
        pageTemplate.Owner.SetActive(false);
        scrollPaging.Build(pages, pageTemplate.Owner, 0);
        cells = [.. scrollPaging.Owner.FindAll<UICreationListPage>(inactive: true).Where(cell => cell != pageTemplate)];
        scrollPaging.OnChangePage += UpdatePageView;
        indicator.ChangeIndexEvent += ChangePage;
    }

    public void Show()
    {
        if (transition is { CanShow: true })
            transition.Show();
    }

    public void Hide()
    {
        if (transition is { CanHide: true })
            transition.Hide();
    }

    public void ChangePage(int page)
    {
        scrollPaging.ChangePageFromOutside(page);
        UpdatePageView(page);
    }

    public void UpdatePageView(int page)
    {
        indicator.SetActiveIndex(page);
        leftButton.Interactable = page > 0;
        rightButton.Interactable = page < maxPage;
    }

    public void OnClickLeft() => ChangePage(Math.Max(scrollPaging.CurrentPage - 1, 0));
    public void OnClickRight() => ChangePage(Math.Min(scrollPaging.CurrentPage + 1, maxPage));

    /// <returns>The item that stands out now.</returns>
    public UICreateListItem? OnSelectedRecipe(int recipeId)
    {
        if (recipeId > 0 && PageOf(recipeId) is { } page && page != scrollPaging.CurrentPage)
            ChangePage(page);
        UICreateListItem? selected = null;
        foreach (var cell in cells)
            selected = cell.Select(recipeId) ?? selected;
        return selected;
    }

    public void UnSelect() => OnSelectedRecipe(-1);

    public void OnReserveSuccess(int recipeId) => GetListItem(recipeId)?.OnReserve();

    /// <summary>Null while its page is not in reach.</summary>
    public UICreateListItem? GetListItem(int recipeId)
        => recipeId == 0 ? null : cells.SelectMany(static cell => cell.createItems).FirstOrDefault(item => item.RecipeId == recipeId);

    int? PageOf(int recipeId) => pages.Find(page => Array.Exists(page.UserRecipes, recipe => recipe?.RecipeId == recipeId))?.Page;
}
