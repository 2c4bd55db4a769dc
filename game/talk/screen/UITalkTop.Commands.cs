/*
 * Fills the tables of the `AdventureCtrl` that tell how a command is played, answered or skipped.
 * Most entries are made by `OnStep` or `OnEffect`, which cast the command to its type and see to
 * it that `onEnd` leads the talk on. `OnStep` goes on when the step is over, while `OnEffect` lets
 * the command decide through `NextCommand`. Work that is still waiting when `Playing` is cancelled
 * doesn't lead on.
 */
namespace Mewkin2;

// Which step is carried out by whom.
public sealed partial class UITalkTop
{
    public void SetupCommand()
    {
        // A controller that is already there is kept and its entries are written again. Until this
        // has run, `adventureCtrl` may be null, and the steps use it without a check.
        adventureCtrl ??= new AdventureCtrl();
        // The two branching commands get a callback that takes a label instead of a plain end. A
        // choice gives its label when the player has answered, a condition within the call.
        adventureCtrl.SelectCmds[(int)ReservedCmdCode.Select] = (command, onSelect) => PlayCmdSelect((CmdSelect)command, onSelect).Forget();
        adventureCtrl.SelectCmds[(int)ReservedCmdCode.If] = (command, onSelect) => PlayCmdIf((CmdIf)command, onSelect);

        OnEffect<CmdAnimation>(CmdCode.Animation, PlayCmdMotion);
        OnEffect<CmdRandomAnimation>(CmdCode.RandomAnimation, PlayCmdRandomAnimation);
        OnEffect<CmdEmotion>(CmdCode.Emotion, PlayCmdEmotion);
        OnStep<CmdWaitEmotion>(CmdCode.WaitEmotion, PlayCmdWaitEmotion);
        OnEffect<CmdMove>(CmdCode.Move, PlayCmdCharMove);
        OnStep<CmdCharIn>(CmdCode.CharIn, PlayCmdCharIn);
        // The return type picks the overload: a void method goes on at once, one that returns a
        // task is waited for. Changing a step from void to `Task` therefore changes the pace of
        // the talk.
        OnStep<CmdCharOut>(CmdCode.CharOut, PlayCmdCharOut);
        OnStep<CmdBindFieldMewkin>(CmdCode.BindFieldMewkin, PlayCmdBindMewkin);
        OnStep<CmdSetFace>(CmdCode.SetFace, PlayCmdSetFace);
        OnEffect<CmdLookCamera>(CmdCode.LookCamera, PlayCmdLookCamera);
        OnEffect<CmdLookMewkin>(CmdCode.LookMewkin, PlayCmdLookMewkin);

        OnStep<CmdMessageN>(CmdCode.MessageN, PlayCmdMessage);
        OnStep<CmdNarration>(CmdCode.Narration, PlayCmdNarration);
        OnEffect<CmdHideMessage>(CmdCode.HideMessage, PlayCmdHideMessage);
        OnStep<CmdSelectItem>(CmdCode.SelectItem, PlayCmdSelectItem);
        OnStep<CmdWriteValue>(CmdCode.WriteValue, PlayCmdWriteValue);
        OnStep<CmdDelay>(CmdCode.Delay, PlayCmdDelay);
        OnStep<CmdShowInfo>(CmdCode.ShowInfo, PlayCmdShowInfo);

        OnStep<CmdSoundBGM>(CmdCode.SoundBGM, PlayCmdBGM);
        OnStep<CmdSoundSE>(CmdCode.SoundSE, PlayCmdSE);
        OnStep<CmdImageIcon>(CmdCode.ImageIcon, PlayCmdImageIcon);
        OnStep<CmdImageBG>(CmdCode.ImageBG, PlayCmdBG);
        OnEffect<CmdFade>(CmdCode.Fade, PlayCmdFade);

        // `OnEffect` needs a command derived from `WaitableCmdBase`, since it is the command that
        // knows whether to wait.
        OnEffect<CmdMoveCamera>(CmdCode.MoveCamera, PlayCmdMoveCamera);
        OnEffect<CmdMoveRotateCamera>(CmdCode.MoveRotateCamera, PlayCmdMoveRotateCamera);
        OnEffect<CmdCameraReset>(CmdCode.CameraReset, PlayCmdCameraReset);
        OnEffect<CmdAnimationCamera>(CmdCode.AnimationCamera, PlayCmdAnimationCamera);
        // The three moves whose end the camera has to show after a skip have an entry here as
        // well. An authored flight has none; `SettleCamera` skips it.
        adventureCtrl.SkipCmds[(int)CmdCode.MoveCamera] = command => SkipCmdMoveCamera((CmdMoveCamera)command);
        adventureCtrl.SkipCmds[(int)CmdCode.MoveRotateCamera] = command => SkipCmdMoveRotateCamera((CmdMoveRotateCamera)command);
        adventureCtrl.SkipCmds[(int)CmdCode.CameraReset] = command => SkipCmdCameraCamera((CmdCameraReset)command);

        OnStep<CmdOrderMissionSetting>(CmdCode.OrderMissionSetting, PlayCmdOrderMissionSetting);
        OnStep<CmdOrderMission>(CmdCode.OrderMission, PlayCmdOrderMission);
        OnStep<CmdAchievedMission>(CmdCode.AchievedMission, PlayCmdAchievedMission);
        OnEffect<CmdMissionReward>(CmdCode.MissionReward, PlayCmdMissionReward);
        OnStep<CmdRename>(CmdCode.Rename, PlayCmdRename);
    }

    /// <summary>The talk goes on at once.</summary>
    void OnStep<T>(CmdCode code, Action<T> play) where T : CmdBase => adventureCtrl!.PlayCmds[(int)code] = (command, onEnd) =>
    {
        play((T)command);
        // Comes after the step, so the next command finds its effect already in place.
        onEnd();
    };

    /// <summary>The talk goes on when the step is over, also when it has failed.</summary>
    void OnStep<T>(CmdCode code, Func<T, Task> play) where T : CmdBase
        => adventureCtrl!.PlayCmds[(int)code] = (command, onEnd) => GoOnAfter(play((T)command), onEnd).Forget();

    async Task GoOnAfter(Task step, Action onEnd)
    {
        try
        {
            await step;
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            error.Report("a step of a talk failed");
        }
        // A reported failure arrives here too, so one broken step doesn't hold up the talk. After
        // a cancellation `onEnd` stays away, because it would start the next step of a talk that
        // is over.
        if (!Playing.IsCancellationRequested)
            onEnd();
    }

    /// <summary>The step itself says whether the talk waits for it.</summary>
    void OnEffect<T>(CmdCode code, Func<T, Task> play) where T : WaitableCmdBase => adventureCtrl!.PlayCmds[(int)code] = (command, onEnd) =>
    {
        // Started once and kept, as `NextCommand` asks the same task whether it is completed. That
        // is also true of a failed or cancelled task, so a failure can't hold the talk.
        var effect = play((T)command);
        effect.Forget();
        ((T)command).NextCommand(onEnd, () => effect.IsCompleted, Playing).Forget();
    };
}
