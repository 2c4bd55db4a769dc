using Engine.UI;

namespace Mewkin2;

/// <summary>Turns the pages of a list whose owner changes the list itself. Pages count from 1.</summary>
public sealed class UIPaging : Component
{
    const int minPage = 1;

    public Label currentPageText = null!;
    public Label maxPageText = null!;
    public Button? prevButton;
    public Button? nextButton;
    public Button? firstButton;
    public Button? lastButton;

    Action<int>? onPaging;
    int currentPage, maxPage;

    /// <param name="current">The page to begin with; nobody is told of it.</param>
    /// <param name="max">The last page.</param>
    /// <param name="onPaging">Gets every page that the player turns to.</param>
    public void Setup(int current, int max, Action<int>? onPaging)
    {
        UpdatePage(current, max);
        this.onPaging = onPaging;
    }

    public void UpdatePage(int current, int? max = null)
    {
        if (max is { } last)
        {
            maxPage = last;
            maxPageText.Text = last.ToString();
        }
        OnPaging(current, withoutNotice: true);
    }

    public void OnClickPrev() => OnPaging(currentPage - 1);
    public void OnClickNext() => OnPaging(currentPage + 1);
    public void OnClickFirst() => OnPaging(minPage);
    public void OnClickLast() => OnPaging(maxPage);

    public void OnPaging(int value, bool withoutNotice = false)
    {
        currentPage = value;
        currentPageText.Text = value.ToString();
        Allow(prevButton, value > minPage);
        Allow(firstButton, value > minPage);
        Allow(nextButton, value < maxPage);
        Allow(lastButton, value < maxPage);
        if (!withoutNotice)
            onPaging?.Invoke(value);
    }

    static void Allow(Button? button, bool isAllowed)
    {
        if (button is not null)
            button.Interactable = isAllowed;
    }
}
