using Engine.Rendering;
using Vorneth.CanvasUIExtension;
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting;

// Steps that show a screen and last until the player has closed it.

[UniversalAction(PathPrefix.Tutorial + "画面/ものがたり"), Desc("絵のものがたりを見せます。")]
public sealed class OpenStoryDialog : TutorialBase
{
    [Slot("TemplatePathes"), Desc("ページ")] public string[] TemplatePathes = [];
    [Slot("KeepBlur"), Desc("終わってもぼかしたままにする")] public bool KeepBlur;

    public override IUniversalAction Derive() => new OpenStoryDialogImpl();
}

public sealed class OpenStoryDialogImpl : AsyncTutorialImpl<OpenStoryDialog>
{
    /// <summary>The main screen stays away, and somebody is to bring it back.</summary>
    public const string Curtain = "main screen away";

    ParameterBinding<string[]> m_TemplatePathes = "TemplatePathes";
    ParameterBinding<bool> m_KeepBlur = "KeepBlur";

    protected override async Task Run(CancellationToken token)
    {
        if (m_TemplatePathes.Resolve(this) is not { Length: > 0 } templatePathes)
            return;
        var keepBlur = m_KeepBlur.Resolve(this);
        SetTutorialUIRaycastTarget(false);
        Manager?.Holds.Take(Curtain, Lower, Raise);
        if (keepBlur)
            await GameUI.I.Stacker.Open<UIBlur>(UIBlur.AssetPath);
        var isOver = false;
        await GameUI.I.Stacker.Open<UIStoryDialog>(
            UIStoryDialog.AssetPath, new UIStoryDialog.Param(templatePathes, () => isOver = true, !keepBlur));
        await Wait.Until(() => isOver, token);
        SetTutorialUIRaycastTarget(true);
        if (!keepBlur)
            Manager?.Holds.Release(Curtain);
    }

    static void Lower()
    {
        GameUI.I.IsIgnoreAutoChangeTopVisible = true;
        GameUI.I.Top.Header.ChangeVisible(UIGameTopHeader.ViewType.Coin);
        GameUI.I.Top.ChangeVisible(TransitionAnchor.None);
    }

    static void Raise()
    {
        if (!GameUI.IsValid)
            return;
        GameUI.I.IsIgnoreAutoChangeTopVisible = false;
        if (GameUI.I.Stacker.Peek is UIBlur blur)
            blur.OnEscape(null);
        GameUI.I.Top.OrNull()?.ChangeVisible(TransitionAnchor.All);
    }
}

[UniversalAction(PathPrefix.Tutorial + "画面/せつめい"), Desc("絵や動画のせつめいを見せます。")]
public sealed class OpenTutorialDialog : TutorialBase
{
    public enum Type
    {
        Image = 0,
        Movie = 1,
        FullImage = 2,
    }

    [Slot("Type")] public Type type;
    [Slot("Pages")] public TutorialDialog.PageData[] Pages = [];
    [Slot("FileName"), Desc("動画")] public string FileName = "";
    [Slot("ImagePath"), Desc("1枚絵")] public string ImagePath = "";
    [Slot("Title")] public string Title = "";
    [Slot("Description")] public string Description = "";
    [Slot("EnableFade"), Desc("うしろを暗くする")] public bool EnableFade;

    public override IUniversalAction Derive() => new OpenTutorialDialogImpl();
}

public sealed class OpenTutorialDialogImpl : AsyncTutorialImpl<OpenTutorialDialog>
{
    ParameterBinding<OpenTutorialDialog.Type> m_Type = "Type";
    ParameterBinding<TutorialDialog.PageData[]> m_Pages = "Pages";
    ParameterBinding<string> m_FileName = "FileName", m_ImagePath = "ImagePath", m_Title = "Title", m_Description = "Description";
    ParameterBinding<bool> m_EnableFade = "EnableFade";

    string Text(ParameterBinding<string> text) => text.Resolve(this) ?? "";

    protected override async Task Run(CancellationToken token)
    {
        var (stacker, isDimmed) = (CommonUI.I.Stacker, m_EnableFade.Resolve(this));
        IStackableUI? dialog = m_Type.Resolve(this) switch
        {
            OpenTutorialDialog.Type.Image => await stacker.Open<TutorialDialog>(TutorialDialog.AssetPath,
                new TutorialDialog.Param
                {
                    canHideAnimation = false, enableFader = isDimmed, Title = Text(m_Title), Desctiption = Text(m_Description),
                    Pages = m_Pages.Resolve(this),
                }),
            OpenTutorialDialog.Type.Movie => await stacker.Open<TutorialMovieDialog>(TutorialMovieDialog.AssetPath,
                new TutorialMovieDialog.Param
                {
                    canHideAnimation = false, enableFader = isDimmed, Title = Text(m_Title), Description = Text(m_Description),
                    FileName = Text(m_FileName),
                }),
            _ => await ShowPicture(stacker),
        };
        await Wait.Until(() => dialog is null || !stacker.Holds(dialog), token);
    }

    /// <summary>Without the picture there is nothing to see.</summary>
    async Task<IStackableUI?> ShowPicture(UIStacker stacker)
        => await ServiceLocator<IContentLoader>.Instance.FindAsync<Sprite>(Text(m_ImagePath)) is null ? null
        : await stacker.Open<UIDialogImage>(
            UIDialogImage.ImageDialogAssetPath, UIDialogImage.ImageParam.Create(UIDialog.Type.OK, Text(m_ImagePath)));
}

[UniversalAction(PathPrefix.Tutorial + "画面/ダイアログ"), Desc("文だけのダイアログを見せます。")]
public sealed class ShowDialog : TutorialBase
{
    [Slot("Title")] public string title = "";
    [Slot("Text")] public string text = "";

    public override IUniversalAction Derive() => new ShowDialogImpl();
}

public sealed class ShowDialogImpl : AsyncTutorialImpl<ShowDialog>
{
    ParameterBinding<string> m_Title = "Title", m_Text = "Text";

    protected override Task Run(CancellationToken token)
        => CommonUI.I.OpenDialogAsync(UIDialog.Type.OK, m_Title.Resolve(this), m_Text.Resolve(this));
}

[UniversalAction(PathPrefix.Tutorial + "画面/ムービー"), Desc("画面いっぱいに動画を流します。")]
public sealed class PlayMovie : TutorialBase
{
    [Slot("FileName")] public string FileName = "";

    public override IUniversalAction Derive() => new PlayMovieImpl();
}

public sealed class PlayMovieImpl : AsyncTutorialImpl<PlayMovie>
{
    ParameterBinding<string> m_FileName = "FileName";

    protected override async Task Run(CancellationToken token)
    {
        var isOver = false;
        await GameUI.I.Stacker.Open<UIMoviePlay>(UIMoviePlay.AssetPath, new UIMoviePlay.Param
        {
            MovieFileName = m_FileName.Resolve(this) ?? "",
            OnComplete = () => isOver = true,
        });
        // What comes next may open a screen, which the one that still closes would keep away.
        await Wait.Until(() => isOver && !GameUI.I.Stacker.IsProcessing, token);
    }
}

[UniversalAction(PathPrefix.Tutorial + "画面/レベルアップ"), Desc("レベルアップを見せます。")]
public sealed class ShowLevelup : TutorialBase
{
    public override IUniversalAction Derive() => new ShowLevelupImpl();
}

public sealed class ShowLevelupImpl : InstantTutorialImpl<ShowLevelup>
{
    protected override void Act() => GameUI.I.Top.UIExp.TryLevelUp(isForce: true);
}

[UniversalAction(PathPrefix.Tutorial + "画面/島への到着"), Desc("新しい島に着いた演出を見せます。")]
public sealed class ShowMoveAreaDirector : TutorialBase
{
    [Slot("RemoveBlur"), Desc("終わったらぼかしを取る")] public bool RemoveBlur;

    public override IUniversalAction Derive() => new ShowMoveAreaDirectorImpl();
}

public sealed class ShowMoveAreaDirectorImpl : AsyncTutorialImpl<ShowMoveAreaDirector>
{
    ParameterBinding<bool> m_RemoveBlur = "RemoveBlur";

    protected override async Task Run(CancellationToken token)
    {
        var isOver = false;
        await GameUI.I.Stacker.Open<UIMoveAreaDirector>(
            UIMoveAreaDirector.GetAssetPath(FieldManager.Here?.AreaId ?? 0), new UIMoveAreaDirector.Param(() => isOver = true));
        await Wait.Until(() => isOver, token);
    }

    protected override void OnTerminate()
    {
        base.OnTerminate();
        if (m_RemoveBlur.Resolve(this))
            Manager?.Holds.Release(OpenStoryDialogImpl.Curtain);
    }
}

[UniversalAction(PathPrefix.Tutorial + "画面/島に戻る"), Desc("開いている画面を全部閉じます。")]
public sealed class ReturnInGame : TutorialBase
{
    public override IUniversalAction Derive() => new ReturnInGameImpl();
}

public sealed class ReturnInGameImpl : AsyncTutorialImpl<ReturnInGame>
{
    protected override Task Run(CancellationToken token) => GameManager.I.ForceBackToGameTop();
}
