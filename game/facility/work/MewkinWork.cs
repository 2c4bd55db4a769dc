using Vorneth.VisualScripting;

namespace Mewkin2;

/// <summary>One Mewkin at work in one place of a house.</summary>
public abstract class MewkinWork(FacilityControl facility, PlayerMewkin worker)
{
    const float NearDistance = 0.17f;

    /// <summary>Of the abilities that a place may ask for.</summary>
    static readonly string[] workTypeNames = ["なし", "調理", "接客", "力仕事", "製造", "工芸", "デスクワーク"];

    public FacilityControl Facility { get; set; } = facility;
    public PlayerMewkin Worker { get; set; } = worker;
    public int Slot { get; set; }

    /// <summary>Where the work begins; none in a house without an inside.</summary>
    public Transform? WorkStartPoint { get; private set; }

    public virtual WorkAIType Type => WorkAIType.Production;

    protected virtual void OnInitWork() { }
    protected virtual void OnUpdate() { }
    protected virtual void OnEnd() { }

    public static string GetWorkTypeJapan(Net.CharaParam param) => workTypeNames[(int)param];

    public void InitWork(int slot)
    {
        Slot = slot;
        WorkStartPoint = Facility.Playable?.WorkStartPoint(slot);
        OnInitWork();
    }

    /// <summary>What the worker's behaviour knows of its work.</summary>
    public virtual void OnCreateWorkEval(Blackboard blackboard, MewkinBase mewkin)
    {
        blackboard.Set<CharaBase>(BlackboardKey.Self, mewkin);
        blackboard.SetProvider(BlackboardKey.Slot, () => Slot);
        blackboard.Set(BlackboardKey.Facility, Facility);
        blackboard.Set<IPlayableHolder?>(BlackboardKey.PlayableHolder, Facility.Playable);
        blackboard.Set(BlackboardKey.MewkinWork, this);
    }

    /// <summary>Once a frame while the house works.</summary>
    public void Update() => OnUpdate();

    public bool IsNearStartPosition()
        => WorkStartPoint.IsAlive() && Utility.InDistance(Worker.CachedTransform.Position, WorkStartPoint.Position, NearDistance);

    /// <summary>Its work can begin anew: it stands where that starts, and nothing carries it along.</summary>
    public virtual bool CanRest => Worker is { IsGone: false, StateWork.Parameter.rootAI.WorkStyleType: WorkStylePostureType.Standing }
        && IsNearStartPosition() && Worker.Get<TransformFollow>() is null;

    /// <summary>The Mewkin is glad that it is done, for as long as it stays.</summary>
    public void CompleteWork()
    {
        if (!Worker.IsAlive())
            return;
        Worker.Reset(isNeedWarp: false);
        if (Worker.StateWork is not { Parameter: { } place } state)
            return;
        state.CompleteWork();
        if (ServiceLocator<ICharaManager>.Instance?.Resource?.GetEndWorkSequence(
            place.rootAI?.WorkStyleType ?? WorkStylePostureType.Standing) is { } farewell)
            Worker.Director?.Play(farewell);
    }

    /// <summary>The Mewkin leaves its place.</summary>
    public void End()
    {
        if (!Worker.IsAlive())
            return;
        if (Worker.Work == this)
            Worker.Reset(isNeedWarp: false);
        Worker.ForceEndWork(this);
        OnEnd();
    }

    public void OnBeginEditMode(EditModeParam param) => Worker.OrNull()?.StateWork?.OnBeginEditMode(param);
    public void OnEndEditMode(bool isApply) => Worker.OrNull()?.StateWork?.OnEndEditMode(isApply);
}

/// <summary>Makes products.</summary>
public class WorkProduction(FacilityControl facility, PlayerMewkin worker) : MewkinWork(facility, worker);
