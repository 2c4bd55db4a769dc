using System.Collections;
using Engine.Rendering;
using Engine.UI;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>
/// A picture book that explains something of the game. Three pages are enough for any
/// number: the farthest one moves to where the next is needed.
/// </summary>
public sealed partial class UIHelpMenu : AppStackableUIBase<UIHelpMenu.Param>
{
    public const string AssetPath = "UI/HelpMenu";

    public enum HelpType
    {
        Main = 0,
        Store = 1,
        PuzzleSelect = 2,
        Puzzle = 3,
        LimitPuzzle = 4,
        Expedition = 5,
    }

    public sealed class Param : AppUIStackerDefaultParam
    {
        public HelpType Type;
    }

    [Serializable]
    public sealed class HelpMenuParam
    {
        public HelpType Type;

        /// <summary>The pictures, in the order of the pages.</summary>
        public int[] IdList = [];
    }

    /// <summary>A page on the screen, whatever it shows.</summary>
    [Serializable]
    public sealed class HelpMenuPageParam
    {
        public RectTransform Root = null!;
        public Image PageImage = null!;
        public SceneObject LoadingIcon = null!;

        /// <summary>The page of the book that it shows.</summary>
        [NotSaved] public int Index;
    }

    public UITransitionBase transition = null!;

    /// <summary>In the order of <see cref="HelpType"/>.</summary>
    public HelpMenuParam[] helpMenuParamList = [];

    public RectTransform pageRoot = null!;
    public HelpMenuPageParam[] pageParams = [];
    public Label pageCountText = null!;
    public Button prevButton = null!, nextButton = null!;
    public float pageSpace = 50f, changePageDuration = 0.15f;

    /// <summary>The share of a page's width that a finger must pass to turn it.</summary>
    public float swipeRaito = 0.25f;

    readonly Dictionary<int, Sprite> pageImageList = [];
    int[] pages = [];
    int currentPageIndex;

    /// <summary>Where the player is in the book; halfway between two pages while one is turned.</summary>
    float offset;

    bool isMoving;

    int DisplayPageMax => pageParams.Length;
    float PageWidth => pageRoot.Rect.Width;
    float Step => PageWidth + pageSpace;

    public static string GetPath(int id) => $"help/icn_help_{id:D4}";

    public override UITransitionBase? GetTransition() => transition;

    public override IEnumerator? OnOpen(Param? param)
    {
        pages = Array.Find(helpMenuParamList, topic => topic.Type == (param?.Type ?? HelpType.Main))?.IdList ?? [];
        for (var i = 0; i < pageParams.Length; i++)
            Show(pageParams[i], i);
        Settle();
        return null;
    }

    public void OnClickPrev() => ChangePage(-1);
    public void OnClickNext() => ChangePage(1);
    public void OnClickClose() => OnEscape(null);

    bool Exists(int page) => page >= 0 && page < pages.Length;

    /// <summary>Goes on, back, or to the present page. Does nothing while a page is being turned.</summary>
    public void ChangePage(int addCount)
    {
        if (!isMoving && Exists(currentPageIndex + addCount))
            UpdatePage(addCount).Forget();
    }

    async Task UpdatePage(int addCount)
    {
        isMoving = true;
        try
        {
            await Tweens.FromTo(offset, currentPageIndex + addCount, changePageDuration, Place).Ease(Engine.Ease.Linear).EndWith(Transform);
        }
        finally
        {
            isMoving = false;
        }
        currentPageIndex += addCount;
        Settle();
    }

    void Settle()
    {
        foreach (var page in pageParams)
            if (Math.Abs(page.Index - currentPageIndex) > DisplayPageMax / 2
                && Exists(page.Index + Math.Sign(currentPageIndex - page.Index) * DisplayPageMax))
                Show(page, page.Index + Math.Sign(currentPageIndex - page.Index) * DisplayPageMax);
        Place(currentPageIndex);
        UpdatePageCountText();
        UpdateButtonState();
    }

    void UpdatePageCountText() => pageCountText.Text = $"{currentPageIndex + 1}/{pages.Length}";

    void UpdateButtonState()
    {
        prevButton.Owner.SetActiveCheck(pages.Length > 1);
        nextButton.Owner.SetActiveCheck(pages.Length > 1);
        (prevButton.Interactable, nextButton.Interactable) = (Exists(currentPageIndex - 1), Exists(currentPageIndex + 1));
    }

    void Place(float at)
    {
        offset = at;
        foreach (var page in pageParams)
            page.Root.AnchoredPosition = page.Root.AnchoredPosition with { X = (page.Index - at) * Step };
    }

    void Show(HelpMenuPageParam page, int index)
    {
        page.Index = index;
        page.Root.Owner.SetActiveCheck(Exists(index));
        if (Exists(index))
            Load(page, pages[index]).Forget();
    }

    /// <summary>A picture that doesn't come leaves the cat running; the book can be read on.</summary>
    async Task Load(HelpMenuPageParam page, int id)
    {
        var index = page.Index;
        if (!pageImageList.TryGetValue(id, out var picture))
        {
            page.PageImage.Enabled = false;
            page.LoadingIcon.SetActiveCheck(true);
            picture = await ServiceLocator<IContentLoader>.Instance.LoadAsync<Sprite>(GetPath(id));
            if (page.PageImage.IsAlive())
                await page.PageImage.Prepare(picture);
            pageImageList[id] = picture;
        }
        if (page.Index != index || !page.PageImage.IsAlive())
            return;
        (page.PageImage.Sprite, page.PageImage.Enabled) = (picture, true);
        page.LoadingIcon.SetActiveCheck(false);
    }
}
