/*
 * Explains something to the player, either as pages turned by buttons, the indicator or a swipe,
 * or as one picture with its text. OnOpen stores the parameters and picks the form. Page turns
 * then go through ChangePage, which moves currentIndex, refreshes buttons and text, and starts
 * loading the picture. The index and the page count together decide whether OK turns the page or
 * closes the dialog.
 */
using System.Collections;
using Engine.Rendering;
using Engine.UI;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Explains something in a few pages, each a picture and a sentence, or in a single picture.</summary>
public sealed class TutorialDialog : AppStackableUIBase<TutorialDialog.Param>, IBackKeyScreen, IBeginDrag, IDrag, IEndDrag
{
    public const string AssetPath = "UI/Tutorial/TutorialDialog";

    /// <summary>How far from straight across a swipe may be, in degrees.</summary>
    const float degreeLR = 30;

    public sealed class Param : AppUIStackerDefaultParam
    {
        public string Title = "";

        /// <summary>For a single picture.</summary>
        public string Desctiption = "";

        public PageData[]? Pages;
        public Sprite? Sprite;

        /// <summary>Called when the player has read it all and the dialog has closed.</summary>
        public Action? OnClick;
    }

    [Serializable]
    public sealed class PageData
    {
        public string ImagePath = "";
        public string Description = "";
    }

    public UITransitionBase transition = null!;
    public Label descriptionText = null!, buttonText = null!;
    public Image image = null!;
    public SceneObject loadingItem = null!, fade = null!, pagingLeft = null!, pagingRight = null!;
    public UIIndicator uIIndicator = null!;
    public UIWindow window = null!;

    Param param = new();
    int currentIndex;
    CancellationTokenSource? loadThumbnailCancellation;
    bool isEscaped;
    Vector2? dragStartPosition;

    /// <summary>
    /// A sprite wins over pages: with one set this is empty, and so the dialog takes its single
    /// form even if pages were given too.
    /// </summary>
    PageData[] Pages => param.Sprite is null ? param.Pages ?? [] : [];

    /// <summary>The player has seen the last page.</summary>
    public bool CanComplete => currentIndex >= Pages.Length - 1;

    bool IBackKeyScreen.TakesBackKey(bool isTutorial) => true;

    public override UITransitionBase GetTransition() => transition;

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param ?? this.param;
        window.Setup(this.param.Title, null, OnClickOK, null);
        if (Pages.Length > 0)
        {
            uIIndicator.SetCount(Pages.Length);
            uIIndicator.ChangeIndexEvent += index => ChangePage(index, isFirst: false);
            ChangePage(0, isFirst: true);
        }
        else
            ShowSingle();
        fade.Transform.SetAsFirstSibling();
        SoundEffects.Play(SE_ID.UI_TalkBaseUp);
        return null;
    }

    void ShowSingle()
    {
        descriptionText.Text = param.Desctiption;
        foreach (var part in new[] { pagingLeft, pagingRight, uIIndicator.Owner, loadingItem })
            part.SetActiveCheck(false);
        Utility.DrawSprite(image, param.Sprite, param.Sprite is not null);
    }

    public void ChangePage(int page, bool isFirst)
    {
        // Callers step by one without checking the ends, so going back from the first page or on
        // from the last stops here, before any sound or change.
        if (page < 0 || page >= Pages.Length)
            return;
        if (!isFirst)
            SoundEffects.Play(SE_ID.UI_ArrowClick);
        // Must come before the buttons are set, because CanComplete reads it.
        currentIndex = page;
        pagingLeft.SetActiveCheck(page > 0);
        pagingRight.SetActiveCheck(!CanComplete);
        buttonText.Text = Text(CanComplete ? TextIdCommon.OK : TextIdCommon.Next);
        // Only the newest page may fill the image. The link to DestroyToken also drops a picture
        // that arrives after the dialog is gone.
        loadThumbnailCancellation?.Cancel();
        loadThumbnailCancellation = CancellationTokenSource.CreateLinkedTokenSource(DestroyToken);
        LoadThumbnails(Pages[page].ImagePath, loadThumbnailCancellation.Token).Forget();
        descriptionText.Text = Pages[page].Description;
        uIIndicator.Owner.SetActiveCheck(Pages.Length > 1);
        if (Pages.Length > 1)
            uIIndicator.SetActiveIndex(page);
    }

    public void OnClickPrev() => OnPushPaging(isRight: false);
    public void OnClickNext() => OnPushPaging(isRight: true);
    public void OnPushPaging(bool isRight) => ChangePage(currentIndex + (isRight ? 1 : -1), isFirst: false);

    /// <summary>A picture that doesn't come leaves the words alone.</summary>
    public async Task LoadThumbnails(string path, CancellationToken token)
    {
        image.Owner.SetActiveCheck(false);
        loadingItem.SetActiveCheck(true);
        Sprite? picture = null;
        try
        {
            // The token isn't handed over, so a cancelled load still runs to its end and only its
            // result is ignored.
            picture = await ServiceLocator<IContentLoader>.Instance.FindAsync<Sprite>(path);
        }
        catch (Exception error)
        {
            Faults.Warn($"the picture {path} can't be loaded: {error.Message}");
        }
        // A later page shows its own.
        if (token.IsCancellationRequested)
            return;
        loadingItem.SetActiveCheck(false);
        image.DrawSprite(picture, picture is not null);
        image.Owner.SetActiveCheck(picture is not null);
    }

    public void OnClickOK()
    {
        if (CanComplete)
            OnEscape(param.OnClick);
        else
            OnPushPaging(isRight: true);
    }

    /// <summary>
    /// Closes only from the last page, and once. Earlier it turns to the next page instead: from
    /// index 0 of three it goes to 1, and onComplete is called right away.
    /// </summary>
    public override void OnEscape(Action? onComplete)
    {
        if (CanComplete && !isEscaped)
        {
            isEscaped = true;
            base.OnEscape(onComplete);
            return;
        }
        if (!CanComplete)
            OnPushPaging(isRight: true);
        onComplete?.Invoke();
    }

    /// <summary>
    /// A drag left to a button gets no start, which makes OnEndDrag ignore it.
    /// </summary>
    public void OnBeginDrag(PointerEvent e) => dragStartPosition = e.LeaveToButton(Owner) ? null : e.Position;
    public void OnDrag(PointerEvent e) { }

    public void OnEndDrag(PointerEvent e)
    {
        // Without any movement the angle would be 0 and count as a swipe to the previous page.
        if (dragStartPosition is not { } start || e.Position == start)
            return;
        var way = e.Position - start;
        // 0 is straight right, 180 straight left. A way of (-100, 20) gives about 169 and turns to
        // the next page, (100, 20) about 11 and turns back, (50, 50) gives 45 and is dropped as
        // too steep.
        var angle = Math.Abs(MathF.Atan2(way.Y, way.X) * 180 / MathF.PI);
        if (angle is > degreeLR and < 180 - degreeLR)
            return;
        dragStartPosition = null;
        OnPushPaging(isRight: angle > 90);
    }
}
