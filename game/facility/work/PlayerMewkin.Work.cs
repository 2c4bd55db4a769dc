using System.Collections;

namespace Mewkin2;

// How it comes to its work, and away from it.
public partial class PlayerMewkin
{
    static readonly int ASH_Break = Engine.Animation.Animator.Hash("Break");

    (FacilityControl Facility, int Slot)? nextPlace;
    Routine? beginning, breakRoutine;

    /// <summary>Null while it doesn't work on this island.</summary>
    public StateWork? StateWork => CurrentState as StateWork;

    public MewkinWork? Work => StateWork?.Parameter?.work;
    public FacilityControl? WorkingFacility => Work?.Facility;

    /// <summary>It stands at its place, and nobody has begun yet.</summary>
    public bool IsWaitingWorkStart => StateWork is { IsWaitingStart: true };

    /// <summary>At work it is only touched while the player looks into the house.</summary>
    protected override bool CanChangeColliderEnabled => StateWork is null or { IsLeaving: true } || CachedColliderEnabled || IsFacilityView;

    static bool IsFacilityView => GameManager.IsFacilityView;

    public bool IsWorkIn(FacilityControl facility) => WorkingFacility == facility;

    /// <summary>Leaves whatever it does for a place in a house. Only the last one who asks gets it.</summary>
    public void BeginWhenFree(FacilityControl facility, int slot, Action begin)
    {
        StopBeginning();
        if (!IsFree)
            ForceFree();
        nextPlace = (facility, slot);
        beginning = this.CallWaitForUntil(new WaitUntil(() => IsFree), () =>
        {
            (nextPlace, beginning) = (null, null);
            begin();
        });
    }

    /// <returns>False when it isn't on its way there.</returns>
    public bool CancelBeginning(FacilityControl facility, int slot)
    {
        if (nextPlace != (facility, slot))
            return false;
        StopBeginning();
        return true;
    }

    void StopBeginning()
    {
        StopRoutine(beginning);
        (nextPlace, beginning) = (null, null);
    }

    public void StartWork(StateWork.Param param)
    {
        Show(isImmediate: true);
        ForceEndChangeableStates();
        ServiceLocator<ICharaManager>.Instance?.ChatControl?.CloseChatIcon(this, isSavePreb: false);
        WaitFreeDispatch(Event.ToWork, param);
    }

    /// <summary>The work goes on, or begins at last.</summary>
    /// <param name="ai">How it is done from now on.</param>
    /// <param name="slot">Where.</param>
    /// <param name="isRoger">The Mewkin says that it has understood.</param>
    /// <param name="offset">From the place's own point.</param>
    public void ResumeWork(IWorkerAI? ai, int slot, bool isRoger, Vector3 offset = default)
    {
        if (StateWork is not { Parameter: { } param } state)
            return;
        (param.rootAI, param.slot, param.startPositionOffset) = (ai, slot, offset);
        state.Resume();
        if (isRoger)
            StartRoutine(StartWorkMotion(ai?.WorkStyleType ?? WorkStylePostureType.Standing));
    }

    IEnumerator StartWorkMotion(WorkStylePostureType style)
    {
        Pause();
        try
        {
            yield return PlayRogerSequence(style);
        }
        finally
        {
            Resume();
        }
        ResetWorkRotation();
    }

    IEnumerator? PlayRogerSequence(WorkStylePostureType style)
    {
        var resource = ServiceLocator<ICharaManager>.Instance?.Resource;
        if ((style == WorkStylePostureType.Sitting ? resource?.SequenceRogerSitting : resource?.SequenceRogerStanding) is not { } roger)
            return null;
        if (style != WorkStylePostureType.Sitting && CameraManager.IsValid)
            MoveControl.RotationToPosition(CameraManager.I.Control.CachedTransform.Position);
        return TaskSteps.Run(async () => await PlaySequence(roger, adjustTime: 0.05f, token: DestroyToken));
    }

    /// <summary>Back to the field.</summary>
    /// <param name="work">Which it leaves, also when it has not begun yet.</param>
    public void ForceEndWork(MewkinWork work)
    {
        StopWaitingToBeFree();
        if (Work != work)
            return;
        Dispatch(Event.ToFree);
        Hide(isImmediate: true, () =>
        {
            if (!IsFacilityView)
                ShowOnField();
        });
    }

    public void PauseWork()
    {
        if (StateWork is { IsPaused: false } state)
            state.Pause();
    }

    /// <summary>From the beginning.</summary>
    public void RestartWork()
    {
        if (StateWork is not { } state)
            return;
        RestoreAllHoldingObject(byPause: true);
        MoveControl.MoveStop(false);
        state.ChangeWorkingLoopClip(null);
        AIRunner.Peek()?.ResetHard();
    }

    public void ResetWorkRotation()
    {
        if (Work?.WorkStartPoint.OrNull() is { } place)
            CachedTransform.LocalRotation = place.Rotation;
    }

    /// <summary>A moment to breathe; then the work begins anew.</summary>
    public void PlayBreak()
    {
        if (StateWork is not { IsPaused: false } || !IsUpdate)
            return;
        Pause();
        RestartWork();
        breakRoutine = StartRoutine(PlayBreakMotion());
    }

    IEnumerator PlayBreakMotion()
    {
        StopSequence();
        // Colleagues still need the machines.
        if (WorkingFacility is { } house && house.MewkinWorks.All(work => work is null || work.Worker == this))
            house.Playable?.StopAnimators();
        PlayAnimation(ASH_Break, 0f, false);
        yield return null;
        while (IsPlayAnimation(ASH_Break, checkNormalizedTime: true))
            yield return null;
        breakRoutine = null;
        ResetWorkRotation();
        Resume();
    }

    /// <summary>Whoever stops it meanwhile also says when it goes on.</summary>
    void StopBreak()
    {
        StopRoutine(breakRoutine);
        breakRoutine = null;
    }
}
