/*
 * Saves the running script's blackboard under a key and restores it from there. SnapshotAction
 * resolves the key, hands it to Act together with the blackboard, and terminates in the same
 * update; Save and Load each add one call. To get values back, Load has to name the key that an
 * earlier Save used.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.Blackboard;

/// <summary>Names the key under which a snapshot lies.</summary>
public abstract class SnapshotParam : UniversalActionParam
{
    [Slot("Target"), Desc("スナップショットのキー")] public string Target = "";
}

/// <summary>Entries are shared, not copied: a number that is only changed in place changes in the snapshot, too.</summary>
public abstract class SnapshotAction<T> : UniversalAction<T> where T : SnapshotParam
{
    ParameterBinding<string> m_Target = "Target";

    protected sealed override void OnUpdate()
    {
        // Without a key Act is skipped, but the step still terminates, so the script isn't held
        // up.
        if (m_Target.Resolve(this) is { } target)
            Act(Blackboard, target);
        Terminate();
    }

    /// <summary>
    /// The key is never null here, though it may be empty. Ending the step is left to the caller.
    /// </summary>
    protected abstract void Act(Vorneth.VisualScripting.Blackboard live, string target);
}

[UniversalAction(PathPrefix.Blackboard + "スナップショット/保存"), Desc("今の値を覚えます。")]
public sealed class Save : SnapshotParam
{
    public override IUniversalAction Derive() => new SaveImpl();
}

public sealed class SaveImpl : SnapshotAction<Save>
{
    protected override void OnPrepare() => Snapshot.Expect();

    protected override void Act(Vorneth.VisualScripting.Blackboard live, string target) => live.Save(target);
}

[UniversalAction(PathPrefix.Blackboard + "スナップショット/復元"), Desc("覚えた値に戻します。")]
public sealed class Load : SnapshotParam
{
    public override IUniversalAction Derive() => new LoadImpl();
}

public sealed class LoadImpl : SnapshotAction<Load>
{
    protected override void Act(Vorneth.VisualScripting.Blackboard live, string target) => live.Load(target);
}
