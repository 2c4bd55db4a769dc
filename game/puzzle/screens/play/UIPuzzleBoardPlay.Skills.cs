using Mewkin2.Net;
using Mewkin2.Puzzle;

namespace Mewkin2;

// Helpers. One is used up only once it has helped.
public sealed partial class UIPuzzleBoardPlay
{
    SkillType bootSkillType;
    CancellationTokenSource? skillCancelToken;
    bool enableSkillCancel;

    static UserPuzzleSkill HeldOf(SkillType type)
        => ServerDataManager.I.UserPuzzleSkill.GetById((int)type) ?? new UserPuzzleSkill { PuzzleSkillId = (int)type };

    public void OnClickSkillList()
    {
        Game.SetFadeBoard(true, selectDisable: true);
        Board.Header.OpenSkillList();
        Board.BlockEnable(true);
        Board.SetOneShotAction(OnClickCancelSkillList);
    }

    public void OnClickCancelSkillList()
    {
        Game.SetFadeBoard(false, selectDisable: true);
        Board.Header.CloseSkillList();
        Board.BlockEnable(false);
        Board.ReleaseOneShotAction();
    }

    public void OnClickSkill(int index)
    {
        var type = Data.PuzzleSkillConfig.UseSkillTypes[index];
        if (IsEntryWait || isFinish || Game.Board.IsSkill)
            return;
        if (HeldOf(type).Amount < 1)
        {
            OpenEmptySkillItemDialog(HeldOf(type)).Forget();
            return;
        }
        Game.SelectDisable();
        BootSkill(type).Forget();
    }

    async Task BootSkill(SkillType type)
    {
        Board.BlockEnable(true);
        Board.Header.StartSkill(type);
        (bootSkillType, enableSkillCancel) = (type, true);
        await Wait.NextFrame(DestroyToken);
        skillCancelToken = CancellationTokenSource.CreateLinkedTokenSource(DestroyToken);
        Game.BootSkill(type, DecideSkill, end =>
        {
            EndSkill(type, isCancel: false, end, DestroyToken).Forget();
            skillCancelToken = null;
        }, skillCancelToken.Token).Forget();
    }

    void DecideSkill()
    {
        Board.SetClickBackgroundAction(null);
        Board.Header.HideMewkinBalloon(isImmediate: false);
        enableSkillCancel = false;
    }

    async Task EndSkill(SkillType type, bool isCancel, Action? onFadeFinish, CancellationToken token)
    {
        if (isCancel)
        {
            if (Game.IsSkillCancelBlock || !enableSkillCancel)
                return;
            enableSkillCancel = false;
            skillCancelToken?.Cancel();
            skillCancelToken = null;
            Board.SetClickBackgroundAction(null);
        }
        else
        {
            SaveUse(type);
            await CallUseSkillItemApi(type);
        }
        // Nobody touches a piece that is still on its way back.
        Board.BlockEnable(true);
        await Wait.Until(() => !Game.IsSkillCancelBlock, token);
        if (type != SkillType.Undo)
            puzzleBG.EndSkill(type);
        Board.Header.HideMewkinBalloon(isImmediate: false);
        await Wait.For(done => Board.FadeIn(done, Data.PuzzleSkillConfig.EndFadeTime), token);
        if (isCancel)
            Board.Header.CancelSkill(type);
        else
            Board.Header.EndSkill(type);
        onFadeFinish?.Invoke();
        Board.BlockForceDisable();
        Board.Header.SetEnable(true);
        Game.EndSkill(isCancel);
    }

    /// <summary>Whoever ends the program before the board is bright again has used it all the same.</summary>
    static void SaveUse(SkillType type)
    {
        var (counts, used) = (Board.Header.GetSkillUsableCounts(), Data.PuzzleSkillConfig.GetUseSkillIndex(type));
        if (counts[used] > 0)
            counts[used]--;
        Board.SaveSkillUsableCount(counts);
    }

    /// <summary>The server takes the helper; what it has done stays, even if that fails.</summary>
    async Task CallUseSkillItemApi(SkillType type)
    {
        var held = HeldOf(type);
        var api = new PuzzleUseSkillApi
        {
            Param = { UserPuzzleId = param.UserPuzzleId, SkillId = held.PuzzleSkillId, BeforeAmount = held.Amount },
        };
        try
        {
            await ServiceLocator<INetworkManager>.Instance.RequestAwaitable(api, isSheild: true);
        }
        catch (Exception error) when (this.IsAlive())
        {
            Faults.Report(error, this, $"{type} could not be paid");
        }
    }

    public void OnClickCancelSkill() => EndSkill(bootSkillType, isCancel: true, null, DestroyToken).Forget();

    public void BootBoardResetSkill()
    {
        Board.Header.SetEnable(true);
        InitInGame(param.Data, Ticket);
    }

    public async Task OpenUseSkillItemDialog(UserPuzzleSkill skill)
        => await Stacker!.Open<UIPuzzleUseSkillItem>(UIPuzzleUseSkillItem.AssetPath, new UIPuzzleUseSkillItem.Param
        {
            IsDialog = true, UserPuzzleSkill = skill, OnClickOk = () => BootSkill(skill.Type).Forget(),
        });

    async Task OpenEmptySkillItemDialog(UserPuzzleSkill skill)
        => await Stacker!.Open<UIPuzzleEmptySkillDialog>(UIPuzzleEmptySkillDialog.AssetPath, new UIPuzzleEmptySkillDialog.Param
        {
            IsDialog = true, UserPuzzleSkill = skill, OnClose = Board.Header.RefreshSkillList,
        });
}
