using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Offers to go on with a game that was left in the middle.</summary>
public sealed class UIPuzzleResumeDialog : AppStackableUIBase<UIPuzzleResumeDialog.Param>
{
    public const string AssetPath = "UI/Puzzle/Dialog/Dialog_Puzzle_Resume";

    public sealed class Param : AppUIStackerDefaultParam
    {
        public PuzzlePass? PuzzlePass;
        public Action<PuzzlePass?>? OnResume;
    }

    static readonly Category[] texts = [Category.PuzzleUI];

    public UIWindow window = null!;
    public UITransitionBase transition = null!;
    public UIPuzzleTicket ticket = null!;
    public Label titleText = null!;
    public Label bodyText = null!;
    public Label okText = null!;

    Param param = null!;

    /// <summary>Called when the player goes on with it.</summary>
    public Action? onClickOKAction { get; set; }

    /// <summary>Called when the player leaves it for later.</summary>
    public Action? OnClickCloseAction { get; set; }

    public override UITransitionBase? GetTransition() => transition;

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param!;
        window.Setup(OnClickOk, OnClickClose);
        ticket.Setup(param!.PuzzlePass);
        return Fill();
    }

    /// <summary>On the island, the puzzle's words are not at hand.</summary>
    IEnumerator Fill()
    {
        var loading = TextHolder.I.LoadAwaitable(texts);
        yield return new WaitUntil(() => loading.IsCompleted);
        titleText.Text = Text(TextIdCommon.CommonDialogTitle);
        (bodyText.Text, okText.Text) = (Text(TextIdPuzzleUI.Dialog_Resume_Body), Text(TextIdPuzzleUI.Dialog_Resume_OK));
    }

    protected override void OnDestroy() => TextHolder.I.Unload(texts);

    public void OnClickOk()
    {
        param.OnResume?.Invoke(null);
        onClickOKAction?.Invoke();
        OnEscape(null);
    }

    public void OnClickClose()
    {
        OnClickCloseAction?.Invoke();
        OnEscape(null);
    }
}
