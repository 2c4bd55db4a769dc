namespace Mewkin2;

/// <summary>Shows its object or hides it, as the life around it starts and stops.</summary>
public abstract class PlayableSwitch : PlayableObjectBase
{
    /// <summary>Before the first start it stays as the template has it.</summary>
    public bool stopDefaultMove;

    protected abstract bool IsActiveWhileRunning { get; }

    protected override void OnCreate() => Rest();
    public override void OnInit(ObjectBase owner) => Rest();
    public override void OnRun() => Owner.SetActive(IsActiveWhileRunning);
    public override void OnStop() => Owner.SetActive(!IsActiveWhileRunning);

    void Rest()
    {
        if (!stopDefaultMove)
            Owner.SetActive(!IsActiveWhileRunning);
    }
}

/// <summary>Is there only while there is life.</summary>
public class PlayableActiveObject : PlayableSwitch
{
    protected override bool IsActiveWhileRunning => true;
}

/// <summary>Makes room while there is life.</summary>
public class PlayableDeactiveObject : PlayableSwitch
{
    protected override bool IsActiveWhileRunning => false;
}

/// <summary>Closed while nobody works.</summary>
public sealed class FacilityShutter : PlayableDeactiveObject;
