/*
 * Takes the player from the chosen ticket to the puzzle board and back to the ticket list. A new
 * game goes through StartPuzzle, which asks the server for a board, while Resume uses the answer
 * kept in the save data. Both hide the screen, close the curtain and end in OpenBoard. The board
 * gets ReloadTicketList as its callback, which resets the selection and loads the tickets anew.
 */
using Mewkin2.Net;
using Multilingual;

namespace Mewkin2;

// From the ticket to the board and back.
public sealed partial class UIPuzzleTop
{
    /// <summary>A game that was left; the screen opens only to go on with it.</summary>
    PuzzleSaveData? resumeData;

    public void OnPushStart()
    {
        // IsStartPuzzle keeps a second push from starting another game; ReloadTicketList clears
        // it.
        if (CommonUI.I.Shield.IsFilled || IsStartPuzzle)
            return;
        if (SelectedPass is not { } pass)
        {
            noNeedOpenAnim = true;
            OpenDialog(UIDialog.Param.Create(UIDialog.Type.OK, "エラー", "メモが選択されてませんね"));
            return;
        }
        StartPuzzle(pass).Forget();
    }

    async Task StartPuzzle(UserPuzzlePass pass)
    {
        IsStartPuzzle = true;
        using var hold = CommonUI.KeepTouchesOff();
        SoundEffects.Play(SE_ID.Puzzle_Start_Button);
        // Not awaited yet, so that the screen slides out while the curtain closes; the board waits
        // for both.
        var hidden = HideAll();
        await Wait.Until(() => puzzleBgData is not null, DestroyToken);
        await PuzzleCurtain.Close(pass.PuzzlePass, UILoadingAnimation.Type.Start, puzzleBgData);
        try
        {
            var puzzleStartResponse = await RequestStartApi(pass);
            await hidden;
            await OpenBoard(puzzleStartResponse, pass);
        }
        catch (Exception) when (this.IsAlive())
        {
            // The player has heard why. Nothing is lost: the tickets lie there as before.
            await ReloadTicketList();
            await PuzzleCurtain.Open();
        }
    }

    async Task HideAll()
    {
        Collecting?.ChangeVisible(false, false);
        itemInventory.Close();
        var isHidden = false;
        Play(Transition.HideMainUI, LeftTransition.Out, onEnd: () => isHidden = true);
        HideHeaderFooter();
        // An inactive screen ends the wait as well, so it does not depend on the animation's
        // callback alone.
        await Wait.Until(() => isHidden || !Owner.Active, DestroyToken);
    }

    /// <summary>The server takes a ticket and deals the board. Whoever ends the program now finds it there.</summary>
    public static async Task<PuzzleStartResponse> RequestStartApi(UserPuzzlePass pass)
    {
        var api = new PuzzleStartApi { Param = { UserPuzzlePassId = pass.UserPuzzlePassId } };
        var answer = await ServiceLocator<INetworkManager>.Instance.RequestAwaitable(api, isSheild: true);
        answer.PuzzlePassId = pass.PuzzlePassId;
        SaveData.Save(PuzzleSaveData.Key, new PuzzleSaveData { StartResponse = answer, SelectedPass = pass });
        // Resume repeats this step on the answer it takes from the save data.
        answer.SetupPieceRewardInfo(pass.PuzzlePass);
        return answer;
    }

    async Task OpenBoard(PuzzleStartResponse puzzleStartResponse, UserPuzzlePass pass)
    {
        Assets.DropUnused();
        await Stacker!.Open<UIPuzzleBoardPlay>(UIPuzzleBoardPlay.AssetPath, new UIPuzzleBoardPlay.Param
        {
            Data = puzzleStartResponse, UserPuzzleId = puzzleStartResponse.UserPuzzleId, UserPuzzlePass = pass,
            OnCompletePuzzle = ReloadTicketList, PuzzleBgs = puzzleBgData,
        });
        (canvas.Enabled, isShowed) = (false, false);
    }

    /// <summary>
    /// Reached from RequestApi when a kept game was found. It asks the server for no new board, so
    /// no further ticket is spent.
    /// </summary>
    async Task Resume(PuzzleSaveData kept, CancellationToken token)
    {
        IsStartPuzzle = true;
        using var hold = CommonUI.KeepTouchesOff();
        var hidden = HideAll();
        try
        {
            await Wait.Until(() => puzzleBgData is not null, token);
            await PuzzleCurtain.Close(kept.SelectedPass.PuzzlePass, UILoadingAnimation.Type.Start, puzzleBgData);
            await hidden;
            kept.StartResponse.SetupPieceRewardInfo(kept.SelectedPass.PuzzlePass);
            await OpenBoard(kept.StartResponse, kept.SelectedPass);
        }
        catch when (this.IsAlive())
        {
            PuzzleCurtain.Open().Forget();
            throw;
        }
        finally
        {
            // Cleared on success and failure alike: as long as it is set, OnEscape does not leave
            // the screen, and the next RequestApi would resume the same game again.
            resumeData = null;
        }
    }

    /// <summary>The player comes back from a game.</summary>
    async Task ReloadTicketList()
    {
        // OpenBoard switched the canvas off.
        canvas.Enabled = true;
        (SelectedPass, IsStartPuzzle) = (null, false);
        bottom.UpdateInfo(null, isGradeUp: false);
        await RequestApi(isFirst: false, puzzleTopAPICTM.CreateToken());
        ShowHeaderFooter(Text(TextIdPuzzleUI.UITitle));
        ShowCollecting();
        // Has to follow ShowCollecting, which puts the panel back at its usual anchor.
        PutCollectingAside();
    }
}
