namespace Mewkin2;

// Mewkins play with it, and sometimes find something there.
public partial class DecoControl
{
    const int PlayTapSound = 20100009;

    /// <summary>None when nobody plays with it.</summary>
    public DecoPlayable? Playable { get; private set; }

    public bool IsPlayable => Playable is not null;

    protected override bool IsUseMewkinWaitPoints => IsPlayable && !isNonInstallableAreaDeco;
    protected override bool IsRoomToWait(Vector3 position) => Playable?.IsPlaceToPlay(position) != true;

    /// <summary>Where decorations are rearranged, a tap chooses them.</summary>
    protected override bool AnswersTaps
        => IsPlayable || IsExistDecoReward || Handling.EditModeType != MultipleEditModeUtility.EditModeType.None;

    /// <summary>Whoever watches a Mewkin may send it here, and whoever takes a picture may call somebody.</summary>
    protected override bool IsDisableTapAction()
        => !(IsPlayable && GameUI.IsValid
            && (GameUI.I.Stacker is { Count: 1, Peek: UIZoom } || ServiceLocator<IFieldScreens>.Instance?.IsCameraMode == true)
            && !InputManager.IsMultiTouching)
        && base.IsDisableTapAction();

    /// <summary>Somebody was taken away while playing.</summary>
    public virtual void OnAbort() { }

    protected override void OnTapDownAction()
    {
        if (IsPlayable)
            SoundEffects.Play(PlayTapSound);
    }

    protected override void OnTapAction()
    {
        Playable?.PublicBlackboard?.Set(BlackboardKey.Deco_Tap, true);
        if (IsExistDecoReward)
            RequestReceiveDecoReward();
        else if (!TapLog.Refuses(!IsPlayable))
            Playable?.OnTap();
    }

    protected override void OnBeginStartVanish()
    {
        base.OnBeginStartVanish();
        Playable?.OnStartVanish();
    }

    protected override void OnCompleteEndVanish()
    {
        base.OnCompleteEndVanish();
        Playable?.OnEndVanish();
    }
}
