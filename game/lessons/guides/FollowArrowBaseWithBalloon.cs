/*
 * Lets a character comment on a tutorial arrow guide, with a text balloon that fits how production
 * in one facility stands. A derived guide hands its counts to UpdateBalloonState, which picks a
 * ProductState, finds the configured entry for it and starts or rewrites the balloon. The
 * configured values sit in FollowArrowBaseWithBalloon, and the generic class resolves them through
 * bindings that carry the same slot names. The speaking character and the state last shown are
 * kept between calls, so a balloon is started anew only when the state changes or the character no
 * longer speaks.
 */
using Mewkin2.Net;
using Vorneth.Sequences;
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting;

/// <summary>A guide to making things, beside which somebody comments on how it goes.</summary>
public abstract class FollowArrowBaseWithBalloon : FollowArrowBase
{
    /// <summary>
    /// UnSetup is only the starting value: StateOf does not return it, so the first state that is
    /// found differs from it and starts a balloon.
    /// </summary>
    public enum ProductState
    {
        UnSetup = 0,
        None = 1,
        Productiong = 2,
        WaitCollect = 3,
        CountDown = 4,
        OtherProducting = 5,
        NothingFacility = 6,
        NothingFreeBuildingSpace = 7,
        WaitAssign = 8,
    }

    /// <summary>Who comments.</summary>
    [Serializable]
    public sealed class BalloonTargetData
    {
        public TutorialManager.CharaSelectType Type;
        public int npcId;
        public string charaName = "";
        public int playerCharaId;
    }

    [Serializable]
    public sealed class BalloonData
    {
        /// <summary>
        /// Key of the entry. The lookup takes the first match, so a later entry with the same state
        /// is not reached.
        /// </summary>
        public ProductState State;

        /// <summary>May hold variables, and the number that is left.</summary>
        public string Text = "";

        public Sequence? Sequence;
    }

    [Slot("BalloonTarget")] public BalloonTargetData? balloonTarget;
    [Slot("BalloonDataList")] public BalloonData[] balloonDataList = [];
    [Slot("SettingFacilityType_FacilityId")] public int settingFacilityType_FacilityId;
}

/// <inheritdoc cref="FollowArrowBaseWithBalloon"/>
public abstract class FollowArrowImplBaseWithBalloon<TParam, TData> : FollowArrowImplBase<TParam, TData>
    where TParam : FollowArrowBaseWithBalloon where TData : FollowArrowBase.FollowArrowData
{
    protected const string Key_FacilityName = "FacilityName", Key_AssignCount = "AssignCount";

    ParameterBinding<FollowArrowBaseWithBalloon.BalloonTargetData> m_BalloonTarget = "BalloonTarget";
    ParameterBinding<FollowArrowBaseWithBalloon.BalloonData[]> m_BalloonDataList = "BalloonDataList";
    ParameterBinding<int> m_FacilityId = "SettingFacilityType_FacilityId";
    /// <summary>
    /// Values for the variables in balloon texts. The name is written when the facility is found,
    /// the assign count whenever StateOf answers WaitAssign.
    /// </summary>
    readonly Dictionary<string, string> replaceData = [];
    FollowArrowBaseWithBalloon.BalloonData[] balloonDataList = [];
    MewkinBase? balloonTarget;
    FollowArrowBaseWithBalloon.ProductState currentProductState;
    protected int facilityId;
    protected FacilityControl? targetFacility;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        // The order matters: SetupTargetFacility looks up facilityId, and SetupBalloonTarget looks
        // for nobody while balloonDataList is empty.
        facilityId = m_FacilityId.Resolve(this);
        balloonDataList = m_BalloonDataList.Resolve(this) ?? [];
        balloonTarget = null;
        currentProductState = FollowArrowBaseWithBalloon.ProductState.UnSetup;
        SetupBalloonTarget();
        SetupTargetFacility();
    }

    protected virtual void SetupTargetFacility()
    {
        // Becomes null when nothing is found or the result is no FacilityControl. The name in
        // replaceData is then left as it was.
        targetFacility = TutorialManager.GetFacility(facilityId) as FacilityControl;
        if (targetFacility is not null)
            replaceData[Key_FacilityName] = targetFacility.DisplayName;
    }

    void SetupBalloonTarget()
    {
        // If the settings, the entries or the character are missing, balloonTarget stays
        // unchanged, and UpdateBalloonState tries again on its next call.
        if (m_BalloonTarget.Resolve(this) is { } balloonTargetData && balloonDataList.Length > 0
            && TutorialManager.GetMewkin(
                balloonTargetData.Type, balloonTargetData.npcId, balloonTargetData.charaName,
                balloonTargetData.playerCharaId) is { } mewkin)
            balloonTarget = mewkin;
    }

    /// <summary>The number of products that are still to come.</summary>
    protected virtual string GetRemainCountText() => "";

    /// <param name="productCount">What the house has of the recipe.</param>
    /// <param name="completedCount">What was collected since the guide began.</param>
    /// <param name="isMaxProducting">There is no room for more.</param>
    protected virtual void UpdateBalloonState(int productCount, int completedCount, bool isMaxProducting)
    {
        if (balloonDataList.Length == 0)
            return;
        if (balloonTarget.OrNull() is null)
            SetupBalloonTarget();
        // OtherProducting is tried first, when nothing is being made or collected and there is no
        // room. Without an entry for it the call returns false, and StateOf decides after all.
        if (balloonTarget is not null
            && !(productCount == 0 && completedCount == 0 && isMaxProducting
                && SetMissionBalloonData(FollowArrowBaseWithBalloon.ProductState.OtherProducting)))
            SetMissionBalloonData(StateOf(productCount, completedCount));
    }

    /// <summary>
    /// The order of the checks ranks the states: with 2 collected and 1 still in the house, the
    /// answer is CountDown and not WaitCollect. It also stores the assign count, so it has to run
    /// before the text is put together.
    /// </summary>
    FollowArrowBaseWithBalloon.ProductState StateOf(int productCount, int completedCount)
    {
        if (targetFacility.OrNull()?.Data is not { } house)
            return HasRoom()
                ? FollowArrowBaseWithBalloon.ProductState.NothingFacility
                : FollowArrowBaseWithBalloon.ProductState.NothingFreeBuildingSpace;
        if (completedCount > 0)
            return FollowArrowBaseWithBalloon.ProductState.CountDown;
        if (productCount > 0)
            return targetFacility!.ReceivableItemCount > 0
                ? FollowArrowBaseWithBalloon.ProductState.WaitCollect
                : FollowArrowBaseWithBalloon.ProductState.Productiong;
        if (house.GetEmptySlotCount() is not (> 0 and var empty))
            return FollowArrowBaseWithBalloon.ProductState.None;
        replaceData[Key_AssignCount] = $"{empty}";
        return FollowArrowBaseWithBalloon.ProductState.WaitAssign;
    }

    /// <summary>Whoever commented goes about its own business again.</summary>
    protected override void OnTerminate()
    {
        base.OnTerminate();
        if (balloonTarget.IsAlive())
            balloonTarget.EndStateTutorial();
        balloonTarget = null;
    }

    /// <summary>
    /// Decides between the two states for a missing facility. An unknown facility kind or no
    /// current area counts as no room.
    /// </summary>
    bool HasRoom()
        => ServerDataManager.I.Facility.Get((TypeOfIFacility.Facility, facilityId)) is { } kind && FieldManager.Here is { } area
        && ParkControl.HasRoom(area.GetParkAll(), kind.ObjectSize.ToCells());

    /// <summary>
    /// The guide's own values are filled into the result of the common ones.
    /// </summary>
    protected string GetReplacedText(string text)
        => ScriptParseUtil.ReplaceVariables(ScriptParseUtil.ReplaceVariables(text, UITalkTop.CommonReplaceParams), replaceData);

    FollowArrowBaseWithBalloon.BalloonData? GetBalloonData(FollowArrowBaseWithBalloon.ProductState state)
        => Array.Find(balloonDataList, data => data.State == state);

    /// <summary>
    /// Returns false only if the list has no entry for the state. The balloon on show and
    /// currentProductState are then left alone.
    /// </summary>
    bool SetMissionBalloonData(FollowArrowBaseWithBalloon.ProductState state)
    {
        if (GetBalloonData(state) is not { } data)
            return false;
        // These texts hold a number that can change within one state, such as 3 empty slots
        // turning into 2, so they are rewritten on every call. Other texts stay as they are while
        // the character speaks.
        var isCounting = state is FollowArrowBaseWithBalloon.ProductState.WaitAssign or FollowArrowBaseWithBalloon.ProductState.CountDown;
        var isSpeaking = state == currentProductState && balloonTarget!.IsStateTutorial;
        if (isSpeaking && !isCounting)
            return true;
        var text = GetReplacedText(data.Text);
        // The remaining count comes from the derived guide and goes in after the variables are
        // replaced.
        if (state == FollowArrowBaseWithBalloon.ProductState.CountDown)
            text = text.Replace("{0}", GetRemainCountText());
        if (isSpeaking)
            balloonTarget!.StateTutorial?.ChangeText(text);
        else
            balloonTarget!.StartTutorial(new StateTutorial.Param(
                StateTutorial.Type.TextBalloon, new StateTutorial.TextBalloonParam { Text = text, LoopSequence = data.Sequence },
                null, true));
        currentProductState = state;
        return true;
    }
}
