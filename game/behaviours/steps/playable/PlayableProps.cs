/*
 * Steps that start, stop or adjust a numbered prop of a placed object. PropAction fetches the prop
 * by its slot and hands it to the subclass only if it is of the type that the step works on, so a
 * wrong number or kind of prop changes nothing. The step ends at once in all cases, even when
 * RunObjectImpl starts the prop after a delay.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.Playable.Object;

/// <summary>Something with one of the numbered props of a placed object.</summary>
public abstract class PropParam : PlayableActionParam
{
    [Slot("Slot"), Desc("プロップの番号")] public int Slot;

    public override string GetReadableString() => $"{Slot}";
}

/// <typeparam name="TProp">Others are left alone.</typeparam>
public abstract class PropAction<T, TProp> : InstantPlayableAction<T> where T : PropParam where TProp : PlayableObjectBase
{
    ParameterBinding<int> m_Slot = "Slot";

    /// <summary>
    /// Overrides the holder's Act and passes on to the one that takes a prop, so subclasses get a
    /// prop that exists and has the right type.
    /// </summary>
    protected sealed override void Act(IPlayableHolder holder)
    {
        if (holder.GetPlayableObject(m_Slot.Resolve(this)) is TProp prop)
            Act(prop);
    }

    protected abstract void Act(TProp prop);
}

[UniversalAction(PathPrefix.Playable + "オブジェクト/動かす"), Desc("プロップを動かします。")]
public sealed class RunObject : PropParam
{
    [Slot("DelaySecond"), Desc("遅らせる秒数")] public float DelaySecond;

    public override IUniversalAction Derive() => new RunObjectImpl();
}

public sealed class RunObjectImpl : PropAction<RunObject, PlayableObjectBase>
{
    ParameterBinding<float> m_DelaySecond = "DelaySecond";

    protected override void Act(PlayableObjectBase prop)
    {
        // Above 0 the run is left to a task that nobody waits for. With 0 or less the prop runs
        // within this call.
        if (m_DelaySecond.Resolve(this) is > 0f and var delay)
            RunLater(prop, delay).Forget();
        else
            prop.OnRun();
    }

    /// <summary>
    /// Static, with the prop and delay passed in, because the step has already ended by the time
    /// the wait is over and its bindings shouldn't be read then.
    /// </summary>
    static async Task RunLater(PlayableObjectBase prop, float delay)
    {
        try
        {
            // The token belongs to the prop, so destroying the prop cuts the wait short.
            await Wait.Seconds(delay, prop.DestroyToken);
        }
        catch (OperationCanceledException)
        {
            // A prop destroyed during the wait must not be run, so the cancellation ends the task
            // quietly.
            return;
        }
        prop.OnRun();
    }
}

[UniversalAction(PathPrefix.Playable + "オブジェクト/止める"), Desc("プロップを止めます。")]
public sealed class StopObject : PropParam
{
    public override IUniversalAction Derive() => new StopObjectImpl();
}

/// <summary>
/// Works on PlayableObjectBase, so it accepts any kind of prop, as RunObjectImpl does.
/// </summary>
public sealed class StopObjectImpl : PropAction<StopObject, PlayableObjectBase>
{
    protected override void Act(PlayableObjectBase prop) => prop.OnStop();
}

[UniversalAction(PathPrefix.Playable + "オブジェクト/回転速度の変更"), Desc("回転するプロップの速度を変更します。")]
public sealed class ChangeRotationSpeed : PropParam
{
    [Slot("Speed"), Desc("秒間の角度")] public Vector3 Speed;

    public override IUniversalAction Derive() => new ChangeRotationSpeedImpl();
}

public sealed class ChangeRotationSpeedImpl : PropAction<ChangeRotationSpeed, PlayableRotationObject>
{
    ParameterBinding<Vector3> m_Speed = "Speed";

    protected override void Act(PlayableRotationObject prop)
    {
        // Resolved once, so the three axes come from the same value.
        var speed = m_Speed.Resolve(this);
        prop.SetSpeed(speed.X, speed.Y, speed.Z);
    }
}

[UniversalAction(PathPrefix.Playable + "オブジェクト/UVスクロール速度の変更"), Desc("UVスクロールの速度を変更します。")]
public sealed class ChangeUvScrollSpeed : PropParam
{
    [Slot("UvSpeed"), Desc("秒間の移動量")] public Vector2 UvSpeed;

    public override IUniversalAction Derive() => new ChangeUvScrollSpeedImpl();
}

public sealed class ChangeUvScrollSpeedImpl : PropAction<ChangeUvScrollSpeed, PlayableMaterialUVScroll>
{
    ParameterBinding<Vector2> m_UvSpeed = "UvSpeed";

    /// <summary>
    /// Sets the speed of the scroll; SetUvScrollImpl sets its position on the same kind of prop.
    /// </summary>
    protected override void Act(PlayableMaterialUVScroll prop)
    {
        var speed = m_UvSpeed.Resolve(this);
        prop.SetUvSpeed(speed.X, speed.Y);
    }
}

[UniversalAction(PathPrefix.Playable + "オブジェクト/UVスクロールの設定"), Desc("UVスクロールの位置を設定します。")]
public sealed class SetUvScroll : PropParam
{
    [Slot("Scroll"), Desc("位置")] public Vector2 Scroll;

    public override IUniversalAction Derive() => new SetUvScrollImpl();
}

public sealed class SetUvScrollImpl : PropAction<SetUvScroll, PlayableMaterialUVScroll>
{
    ParameterBinding<Vector2> m_Scroll = "Scroll";

    protected override void Act(PlayableMaterialUVScroll prop)
    {
        var scroll = m_Scroll.Resolve(this);
        prop.SetUvScroll(scroll.X, scroll.Y);
    }
}

[UniversalAction(PathPrefix.Playable + "オブジェクト/UVスクロールを戻す"), Desc("UVスクロールの位置を戻します。")]
public sealed class ResetUvScroll : PropParam
{
    public override IUniversalAction Derive() => new ResetUvScrollImpl();
}

public sealed class ResetUvScrollImpl : PropAction<ResetUvScroll, PlayableMaterialUVScroll>
{
    /// <summary>
    /// Takes no value, so the prop itself decides what position it goes back to.
    /// </summary>
    protected override void Act(PlayableMaterialUVScroll prop) => prop.ResetUvScroll();
}
