namespace Mewkin2;

/// <summary>A thing within a house that is tapped on its own while the player looks inside. It answers, and may lead to a screen.</summary>
public sealed class FacilityObject : ObjectBase
{
    /// <summary>The name of the screen; most things are only there to be touched.</summary>
    public string action = "";

    SkinObjectTapAction? answer;

    protected override void OnCompleteInit()
    {
        answer = Get<SkinObjectTapAction>();
        foreach (var collider in Colliders)
        {
            var receiver = collider.Owner.GetOrAdd<TapEventReceiver>();
            receiver.IsTarget = true;
            receiver.SetOnTapDown(OnTapDown);
            receiver.SetOnTapLeave(OnTapLeave);
            receiver.SetOnTapUp(OnTapUp);
        }
    }

    protected override void OnTapDown() => SetColor(TapDownColor);
    protected override void OnTapLeave() => SetDefaultColor();

    protected override void OnTapUp()
    {
        SetDefaultColor();
        OnTapAction();
    }

    protected override void OnTapAction()
    {
        answer?.OnTap();
        if (IsPlayerIdle)
            UIOpen.Open(action);
    }

    /// <summary>A lesson leads elsewhere, and so do the list of workers and a look around.</summary>
    static bool IsPlayerIdle => ServiceLocator<ITutorials>.Instance is not ({ IsTutorial: true } or { IsFeatureTutorial: true })
        && GameUI.I.Stacker.Peek is UIAssign { CurrentState: IAssignGradeupableUI.State.CreateAssign, IsViewMode: false };
}
