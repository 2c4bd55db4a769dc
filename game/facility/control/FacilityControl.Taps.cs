namespace Mewkin2;

// A tap brings the products in, or leads inside.
public partial class FacilityControl
{
    /// <summary>Seconds from one product to the next.</summary>
    const float HurriedInterval = 0.1f;

    protected override bool CanTapDownDerived() => !IsFacilityView && base.CanTapDownDerived();
    protected override bool CanTapDownAfterChangingColor() => !IsFacilityView;

    protected virtual bool IsEnableOnTap => !TapLog.Refuses(IsFacilityView) && !TapLog.Refuses(IsInParcel)
        && !TapLog.Refuses(ServiceLocator<ITutorials>.Instance?.IsLockedTapFacility(Data?.FacilityId ?? -1) == true);

    protected override void OnTapAction() => TapAction();

    /// <summary>Those that follow the first one hurry: as long as something floats there, a tap doesn't mean the house.</summary>
    public bool HasFloatingProducts => CollectIcon.OrNull() is { IsIconsActiveSelf: true };

    public void TapAction()
    {
        if (!IsEnableOnTap)
            return;
        if (HasProductsInSight)
            CollectCreationAll();
        else if (HasFloatingProducts)
            CollectIcon!.SetCollectTimerGradually(HurriedInterval, isStartCurrentTime: true);
        else
            OpenFacilityTarget(isPlaySE: true);
    }

    public virtual void OpenFacilityTarget(bool isPlaySE)
    {
        if (isPlaySE)
        {
            SoundEffects.Play(SE_ID.UI_FacilityTap);
            SoundEffects.Play(SE_ID.Field_Facility_IN);
        }
        GameManager.I.StartFacilityView(this);
    }
}
