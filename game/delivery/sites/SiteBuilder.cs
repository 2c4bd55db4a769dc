using Vorneth.VisualScripting;

namespace Mewkin2;

/// <summary>
/// The carpenter of one building site. It comes when the site stands, lives by the site's script, and goes with the site.
/// The two talk through flags: what happens is told to the script, and the script says when there is something to see.
/// </summary>
public sealed class SiteBuilder(ObjectBase site, IPlanningControl target)
{
    const float AimDuration = 0.3f;
    const int AimOrder_Camera = -10;

    /// <summary>Its number among the props of a site.</summary>
    const int Tool = 0;

    public const int CarpenterId = 9;

    // What the site tells.
    public const string BlackboardKey_OpenScene = "OpenScene", BlackboardKey_TapAction = "TapAction", BlackboardKey_ThrowItem = "ThrowItem",
        BlackboardKey_BuildStart = "BuildStart", BlackboardKey_BuildComplete = "BuildComplete", BlackboardKey_OnEndEdit = "OnEndEdit";

    // What the script wants to be seen.
    public const string BlackboardKey_Effect = "Effect", BlackboardKey_HideFacility = "HideFacility", BlackboardKey_HideChara = "HideChara",
        BlackboardKey_ChangeFacility = "ChangeFacility", BlackboardKey_RepairComplete = "RepairComplete";

    Blackboard? blackboard;

    /// <summary>Where it works, with what lies there for that.</summary>
    SceneObject? corner;

    /// <summary>Nothing bursts in before the player has seen what was built. Whoever shows it gives it back.</summary>
    public Holds.Hold? Quiet { get; private set; }

    /// <summary>Somebody was sent for.</summary>
    public bool IsRequested { get; private set; }

    /// <summary>None until it is there.</summary>
    public MewkinBase? Mewkin { get; private set; }

    /// <param name="npcId">Who.</param>
    /// <param name="place">Where it stands.</param>
    /// <param name="playable">The props of its script.</param>
    /// <param name="ai">What it does there.</param>
    public async Task Call(int npcId, Transform place, PlayableHolder? playable, IRootAI? ai)
    {
        if (IsRequested)
            return;
        IsRequested = true;
        if (await Fetch(site, npcId) is not { } mewkin)
            return;
        Mewkin = mewkin;
        if (mewkin is UniqueNPC npc)
            npc.BuildingTarget = target;
        StandAt(place);
        if (place != site.CachedTransform)
            (corner = place.Owner).SetActive(true);
        mewkin.HoldObject(playable?.GetHoldObject(Tool), CharaBase.JointType.RightGrip);
        if (ai is not null)
            Begin(mewkin, playable, ai);
        if (site.IsEditMode)
            mewkin.Hide(isImmediate: true);
    }

    /// <summary>Somebody who only comes for this. If the one who called has gone meanwhile, so has the builder.</summary>
    public static async Task<MewkinBase?> Fetch(Component caller, int npcId)
    {
        await Wait.Until(() => caller.IsGone || ServiceLocator<ICharaManager>.Instance?.Resource is not null);
        if (caller.IsGone || await ServiceLocator<ICharaManager>.Instance!.CreateBuildingMewkin(npcId) is not { } mewkin)
            return null;
        await Wait.Until(() => caller.IsGone || mewkin.IsGone || mewkin.IsUpdate);
        await Wait.NextFrame();
        if (!caller.IsGone)
            return mewkin.OrNull();
        Remove(mewkin);
        return null;
    }

    void Begin(MewkinBase mewkin, PlayableHolder? playable, IRootAI ai)
    {
        blackboard = new Blackboard();
        blackboard.Set<CharaBase>(BlackboardKey.Self, mewkin);
        blackboard.Set(BlackboardKey.Facility, site);
        blackboard.Set<IPlayableHolder?>(BlackboardKey.PlayableHolder, playable);
        var behaviour = mewkin.AIRunner.Push(ai, blackboard);
        mewkin.Director?.UserData = behaviour.Context;
    }

    public void StandAt(Transform place)
    {
        if (Mewkin.OrNull() is { } mewkin)
            (mewkin.CachedTransform.Position, mewkin.CachedTransform.Rotation) = (place.Position, place.Rotation);
    }

    /// <summary>Once a frame.</summary>
    /// <returns>Whether the script has come to its end.</returns>
    public bool Tick() => blackboard is not null && Mewkin is { IsGone: false } mewkin && mewkin.AIRunner.Tick();

    public void Tell(string what) => blackboard?.Set(what, true);

    /// <returns>Whether the script has asked for it since it was asked last.</returns>
    public bool Take(string what)
    {
        if (blackboard?.Get<bool>(what) != true)
            return false;
        blackboard.Set(what, false);
        return true;
    }

    /// <summary>All that it takes is there.</summary>
    /// <param name="show">Shows what becomes of it, for want of a builder who would say when.</param>
    public void Complete(Action show)
    {
        Quiet ??= GameManager.KeepPopupsOff();
        if (Mewkin is null)
            show();
        else
            Tell(BlackboardKey_BuildComplete);
    }

    public void LookAtPlayer()
        => Mewkin.OrNull()?.Model.AimStart(new LookAtFeature.Data(CameraManager.I.Control.CachedTransform), AimDuration, AimOrder_Camera);

    public void Dismiss()
    {
        if (Mewkin.OrNull() is { } mewkin)
            Remove(mewkin);
        corner.OrNull()?.SetActive(false);
        Quiet?.Dispose();
        (Mewkin, blackboard, corner, IsRequested) = (null, null, null, false);
    }

    public static void Remove(MewkinBase mewkin) => ServiceLocator<ICharaManager>.Instance?.RemoveMewkin(mewkin, isDestroy: true);
}
