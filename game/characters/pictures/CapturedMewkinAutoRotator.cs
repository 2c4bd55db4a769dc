using Engine.UI;

namespace Mewkin2;

/// <summary>The same for one that begins to turn by itself when it is left alone for a while.</summary>
public sealed class CapturedMewkinAutoRotator : CapturedMewkinRotator, IBeginDrag, IEndDrag
{
    public enum State
    {
        Wait = 0,
        ManualRot = 1,
        AutoRot = 2,
    }

    /// <summary>Degrees a second.</summary>
    public float autoRotSpeed = 30f;

    public float waitTimeMax = 1.5f;

    float waitTime;

    public State Current { get; private set; }

    public void OnBeginDrag(PointerEvent e) => (Current, waitTime) = (State.ManualRot, 0f);
    public void OnEndDrag(PointerEvent e) => Current = State.Wait;

    protected override void OnUpdate()
    {
        if (Current == State.Wait && (waitTime += Time.deltaTime) > waitTimeMax)
            Current = State.AutoRot;
        else if (Current == State.AutoRot)
            Turn(autoRotSpeed * Time.deltaTime);
    }
}
