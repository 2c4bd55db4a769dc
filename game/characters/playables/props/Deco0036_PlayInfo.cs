namespace Mewkin2;

/// <summary>What the scripts of one decoration agree on: whether somebody stands there.</summary>
public sealed class Deco0036_PlayInfo : PlayableObjectBase
{
    [field: NotSaved] public bool IsStand { get; private set; }

    public override void OnStop() => IsStand = false;
    public void SetStandState(bool isStand) => IsStand = isStand;
}
