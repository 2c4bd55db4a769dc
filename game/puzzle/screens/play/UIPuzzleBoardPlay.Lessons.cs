using Engine.Rendering;
using Multilingual;

namespace Mewkin2;

// What lessons can explain about the game.
public sealed partial class UIPuzzleBoardPlay
{
    const string TutorialDialogImagePath = "tutorial/banner/tutorial_2021_08_001",
        MultiPieceTutorialDialogImagePath = "tutorial/banner/tutorial_2021_08_002",
        GoldTicketTutorialDialogImagePath = "tutorial/banner/tutorial_2021_08_003", ChanceTutorialDialogMoviePath = "movie_puzzle_0010",
        ChanceTutorialDialogMessage = "チャンスのアイテムは高く売れるよ！\nあいてむいちらんで確認しよう！";

    /// <param name="onClose">Called when the player has read it.</param>
    /// <param name="cancellation">Keeps it from opening.</param>
    public static Task OpenTutorialDialog(Action? onClose, CancellationToken cancellation = default)
        => Explain(TutorialDialogImagePath, TextIdPuzzleUI.Dialog_Tutorial_Text, onClose, cancellation);

    /// <inheritdoc cref="OpenTutorialDialog"/>
    public static Task OpenMultiPieceTutorialDialog(Action? onClose, CancellationToken cancellation = default)
        => Explain(MultiPieceTutorialDialogImagePath, TextIdPuzzleUI.Dialog_Tutorial_Text_Multi, onClose, cancellation);

    /// <inheritdoc cref="OpenTutorialDialog"/>
    public static Task OpenRareTicketTutorialDialog(Action? onClose, CancellationToken cancellation = default)
        => Explain(GoldTicketTutorialDialogImagePath, TextIdPuzzleUI.Dialog_Tutorial_Text_Silver, onClose, cancellation);

    /// <inheritdoc cref="OpenTutorialDialog"/>
    public static async Task OpenChanceTutorialDialog(Action? onClose, CancellationToken cancellation = default)
    {
        cancellation.ThrowIfCancellationRequested();
        await CommonUI.I.Stacker.Open<TutorialMovieDialog>(TutorialMovieDialog.AssetPath, new TutorialMovieDialog.Param
        {
            Title = Text(TextIdCommon.CommonDialogTitle), Description = ChanceTutorialDialogMessage,
            FileName = ChanceTutorialDialogMoviePath, OnClick = onClose, canHideAnimation = false,
        });
    }

    static async Task Explain(string picture, TextIdPuzzleUI text, Action? onClose, CancellationToken cancellation)
    {
        var sprite = await ServiceLocator<IContentLoader>.Instance.LoadAsync<Sprite>(picture);
        cancellation.ThrowIfCancellationRequested();
        await CommonUI.I.Stacker.Open<TutorialDialog>(TutorialDialog.AssetPath, new TutorialDialog.Param
        {
            Title = Text(TextIdCommon.CommonDialogTitle), Desctiption = Text(text), Sprite = sprite, OnClick = onClose,
            canHideAnimation = false,
        });
    }
}
