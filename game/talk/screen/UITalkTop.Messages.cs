/*
 * Carries out the steps for lines, choices, conditions, stored values, pictures, sound, fades and
 * the info panel. Lines go through `ShowMessage`, which fills the balloon and the log and waits
 * for the player's tap, while `OpenSelectMenu` does the like for answers. Conditions and written
 * values name their target by a string, and the mission is looked up through `TalkMission` when it
 * is needed. Music and fades outlast their step, so `music` and `hasFadedOut` remember what
 * `SettleMusic` and `SettleFade` have to undo.
 */
using Engine.Rendering;
using Engine.UI;
using Mewkin2.Net;
using Vorneth.VisualScripting;

namespace Mewkin2;

// Words, answers, values, and pictures.
public sealed partial class UITalkTop
{
    const float PopInterval = 0.2f, InfoRoom = 80;
    const string Tutorial = "tutorial", Texts = "replaceString", Mission = "mission";

    /// <summary>Whether the player has what the talk's mission asks for.</summary>
    public const string Delivery = "delivery";

    /// <summary>Whether somebody else has told of the mission, who has no time.</summary>
    public const string StandIn = "stand-in";

    /// <summary>
    /// Commands carry these as plain integers and `WriteValue` casts them, so the numbers must stay
    /// as they are.
    /// </summary>
    public enum WriteValueType
    {
        Flag = 1,
        Integer = 2,
        String = 3,
    }

    /// <summary>
    /// An empty slot passes the line to the Mewkin that the talk is about.
    /// </summary>
    Task PlayCmdMessage(CmdMessageN command) => PlayLine(GetActor(command.SlotId) ?? param.Target, command);

    async Task PlayLine(MewkinBase? speaker, CmdMessageN command)
    {
        await ShowMessage(speaker, command, isWaitTap: true, isHideIcon: false, Playing);
        // The line stays while something else happens; no tap leads on meanwhile.
        uiMessage.ChangeVisibleShowCompleteMark(false);
        SoundEffects.Play(SE_ID.UI_TalkTap);
    }

    /// <summary>
    /// Goes the way of a spoken line but without a speaker, so nobody babbles and no actor lends a
    /// name.
    /// </summary>
    Task PlayCmdNarration(CmdNarration command) => PlayLine(null, MakeMessage(command.SlotId, command.Message, command.BalloonId));

    Task PlayCmdHideMessage(CmdHideMessage command) => HideMessage(Playing);

    Task PlayCmdDelay(CmdDelay command) => Wait.Seconds(command.Time, Playing).AsTask();

    CmdMessageN MakeMessage(int slotId, string text, BalloonID balloon)
    {
        var message = new CmdMessageN();
        message.Setup(slotId, "", text, balloon);
        message.Setup(ReplaceString);
        return message;
    }

    async Task ShowMessage(MewkinBase? speaker, CmdMessageN command, bool isWaitTap, bool isHideIcon, CancellationToken cancellation)
    {
        ShowTransition(isImmidiate: false, cancellation).Forget();
        // A name in the command wins over the speaker's own; with neither, the name is empty.
        var name = command.SpeakerName is { Length: > 0 } given ? given : speaker.OrNull()?.Name ?? "";
        // Replaced once for balloon, log and babble, so all three have the same words.
        var text = ReplaceString(command.Message ?? "");
        uiMessage.Init(name, text, command.BalloonId, isHideIcon);
        talklogList.Add(MewkinTalkLogDataBase.Create(speaker.OrNull(), name, text));
        uiMessage.PlayAnimation(null);
        speaker.OrNull()?.Babble(text).Forget();
        // The tap screen must be active before the wait: its going inactive is what counts as the
        // tap.
        SetActiveTapScreen(true);
        try
        {
            // Three things must hold: taps aren't blocked, the text has finished and, with
            // `isWaitTap`, the tap screen is gone. Without `isWaitTap` the line ends by itself
            // after its animation.
            await Wait.Until(
                () => !uiMessage.IsBlockedTap() && !uiMessage.IsAnimationPlay && !(isWaitTap && tapScreenObj.ActiveSelf),
                cancellation);
        }
        finally
        {
            // A cancelled line has to take the tap screen away too, unless the screen itself is
            // gone.
            if (!IsGone)
                SetActiveTapScreen(false);
        }
    }

    async Task PlayCmdSelect(CmdSelect command, Action<string> onSelect)
    {
        var chosen = await OpenSelectMenu(command);
        // The log gets the answer as it was shown, with its texts replaced, while the talk
        // branches by its label.
        talklogList.Add(new SelectTalkLogData(chosen));
        onSelect(chosen.Label);
    }

    /// <summary>Ends when the player has seen the answer taken.</summary>
    async Task<CmdSelect.SelectorInfo> OpenSelectMenu(CmdSelect command)
    {
        CmdSelect.SelectorInfo? chosen = null;
        // Works on copies, so the command keeps its placeholders and can be shown again with other
        // values. The first answer counts; `??=` ignores later taps.
        uiSelection.Init(
            new CmdSelect { selections = [.. command.Selection.Select(answer => answer with { text = ReplaceString(answer.text) })] },
            answer => chosen ??= answer);
        uiMessage.ChangeVisibleShowCompleteMark(false);
        var buttons = uiSelection.ButtonList;
        // The buttons pop up one after another, three of them after 0, 0.2 and 0.4 seconds. Taps
        // are allowed when the last has finished, so nobody answers before all can be seen.
        await Task.WhenAll(buttons.Select((button, i) => button.PlayPopAnim(i * PopInterval, Playing)));
        buttons.ForEach(static button => button.SetTapEnable(true));
        await Wait.Until(() => chosen is not null, Playing);
        // Compared by index, since two answers may have the same text.
        await Task.WhenAll(buttons.Select(button => button.SelectInfo.Index == chosen!.Value.Index
            ? button.PlaySelectedAnim(Playing)
            : button.PlayNotSelectedAnim(Playing)));
        // The buttons go before the label is handed on, because the next step may open a choice of
        // its own.
        uiSelection.Clear();
        return chosen!.Value;
    }

    void PlayCmdIf(CmdIf command, Action<string> onSelect)
        => onSelect(GetValueFlag(command.Type, command.Key) ? command.LabelThen : command.LabelElse);

    static Blackboard? Lesson => ServiceLocator<ITutorials>.Instance?.Blackboard;

    /// <summary>
    /// The key matters for missions and tutorials; the other two targets look at the talk's
    /// mission. An unknown target, a missing mission or no running tutorial gives false, and so
    /// `LabelElse`.
    /// </summary>
    bool GetValueFlag(string target, string key) => target switch
    {
        Delivery => TalkMission is { CanBeHandedOver: true },
        StandIn => TalkMission is { } mission && MissionController.FindAbsentWisher(mission, param.TargetUID) is not null,
        Mission => MissionController.GetFragFromKey(key),
        Tutorial => Lesson?.Get<bool>(key) ?? false,
        _ => false,
    };

    void PlayCmdWriteValue(CmdWriteValue command) => WriteValue(command.WriteTargetType, command.ValueType, command.Key, command.Value);

    /// <summary>What can't be read is not written.</summary>
    void WriteValue(string target, int valueType, string key, string value)
    {
        // Target and type have to match together. A tutorial integer "12" is stored as 12, while
        // "12a" fits no case and leaves the old value, as does an unknown type such as 4.
        // Replacement texts are kept as strings whatever their type.
        switch (target, (WriteValueType)valueType)
        {
            case (Texts, WriteValueType.Flag or WriteValueType.Integer or WriteValueType.String):
                AddTempReplaceStrings(key, value);
                break;
            case (Tutorial, WriteValueType.Flag) when bool.TryParse(value, out var flag):
                Lesson?.Set(key, flag);
                break;
            case (Tutorial, WriteValueType.Integer) when int.TryParse(value, out var number):
                Lesson?.Set(key, number);
                break;
            case (Tutorial, WriteValueType.String):
                Lesson?.Set(key, value);
                break;
        }
    }

    /// <summary>The player hands over what the talk's mission asks for. Nothing lies before the two meanwhile.</summary>
    async Task PlayCmdSelectItem(CmdSelectItem command)
    {
        transition?.SetVisible(TransitionAnchor.None);
        if (transition is { CanHide: true })
            transition.Hide();
        // Asked again here, because the items may have changed since the talk branched. Without a
        // deliverable mission the screen goes and comes back at once.
        if (TalkMission is { CanBeHandedOver: true } mission)
            await Missions.DeliveryRequest(mission);
        transition?.SetVisible(TransitionAnchor.All);
        if (transition is { CanShow: true })
            transition.Show();
    }

    void PlayCmdImageIcon(CmdImageIcon command) => ShowIcon(command.Type, command.Layer, command.Position, command.Id);
    void PlayCmdBG(CmdImageBG command) => ShowBG(command.Type, command.Layer, command.Position, command.Path);

    void ShowIcon(ImageIconType type, int layer, Vector3 position, string id)
        => Draw(
            imageIconList.ElementAtOrDefault(layer),
            type == ImageIconType.Null || id == "" ? null : adventureCtrl!.ResourceManager!.ResourceImageIcon.GetImage(type, id),
            position, isNativeSize: false);

    void ShowBG(ImageBgType type, int layer, Vector3 position, string path)
        => Draw(
            imageBgList.ElementAtOrDefault(layer),
            type == ImageBgType.Null || path == "" ? null : adventureCtrl!.ResourceManager!.ResourceImageBG.GetImage(path),
            position, isNativeSize: true);

    static void Draw(Image? image, Sprite? picture, Vector3 position, bool isNativeSize)
    {
        if (image is null)
            return;
        image.Transform.LocalPosition = position;
        // A null picture also passes false as the second argument, so type `Null` or an empty id
        // empties a layer.
        image.DrawSprite(picture, picture is not null, isNativeSize);
    }

    static void PlayCmdSE(CmdSoundSE command) => SoundEffects.Play(command.SeId);

    void PlayCmdBGM(CmdSoundBGM command)
    {
        // Without a sound manager there is no piece to remember. Otherwise it is kept, as the talk
        // has to give it back.
        if (SoundManager.GetInstance()?.BGM.Bring(command.BgmId).EndWith(this) is { } piece)
            music.Add(piece);
    }

    readonly List<Interlude> music = [];

    /// <summary>The island's own music comes back.</summary>
    void SettleMusic()
    {
        foreach (var piece in music)
            piece.Dispose();
        // Emptied so that a second call doesn't dispose the same pieces again.
        music.Clear();
    }

    async Task PlayCmdFade(CmdFade command)
    {
        var (fade, isDone) = (CommonUI.I.Fade, false);
        // A negative time becomes null, which leaves the length to the fade; 0 stays 0.
        float? seconds = command.FadeTime < 0 ? null : command.FadeTime;
        if (command.FadeType == CmdFade.In)
        {
            fade.IsFadeLock = false;
            fade.FadeIn(() => isDone = true, seconds);
        }
        else
        {
            fade.FadeOut(() => isDone = true, seconds);
            (hasFadedOut, fade.IsFadeLock) = (true, true);
        }
        await Wait.Until(() => isDone, Playing);
    }

    bool hasFadedOut;

    /// <summary>A talk that ends behind its own curtain opens it.</summary>
    void SettleFade()
    {
        // The lock is tested besides the flag: after a fade out and a fade in the flag is still
        // true but the lock is off, and no second fade in is started.
        if (!hasFadedOut || !CommonUI.IsValid || CommonUI.I.Fade is not { IsFadeLock: true } fade)
            return;
        // The lock is taken off before the fade starts, in the same order as in `PlayCmdFade`.
        hasFadedOut = fade.IsFadeLock = false;
        fade.FadeIn();
    }

    void PlayCmdShowInfo(CmdShowInfo command)
    {
        if (infoControl is null)
            return;
        if (command.IsShow)
            ShowInfo(infoControl, command);
        else
            infoControl.Close();
        // Makes room by 80 when the panel is shown and takes it back when it is closed. The shift
        // adds up, so showing twice without closing moves the answers by 160.
        uiSelection.AddAnchoredPosition(0, command.IsShow ? InfoRoom : -InfoRoom);
    }

    void ShowInfo(UIMessageInfoControl info, CmdShowInfo command)
    {
        // Without an actor's data or a mission no panel is made, though the answers still move, so
        // that the later close evens it out.
        if (GetActor(command.SlotId)?.MewkinData is not { } mewkin || TalkMission is not { } mission)
            return;
        info.Create(command.Type == CmdShowInfo.ShowInfoType.MissionDelivery
            ? new UIMessageInfoMissionDelivery.Param(mewkin, mission)
            : new UIMessageInfoMissionReward.Param(mewkin, mission));
    }

    /// <summary>
    /// Looked up anew with each use, so a step sees what the server has changed since the last one.
    /// Null when there is no such mission.
    /// </summary>
    UserMission? TalkMission => ServerDataManager.I.UserMission.Get(param.UserMissionId);
}
