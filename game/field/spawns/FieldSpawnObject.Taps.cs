/*
 * Turns touches on a find into taps, and hands them on to the controller. A small find gets its
 * touch rectangle as soon as it is put on the field, a large one only after a first tap on its own
 * shape; both lead to Tap. AddTapCount rises with each tap and TapCount catches up when taps are
 * sent, so their difference is what the server has yet to hear.
 */
namespace Mewkin2;

public sealed partial class FieldSpawnObject
{
    UITapActionRect.Param tapAction = null!;

    protected override bool CanTapDownDerived() => ServiceLocator<IFieldScreens>.Instance is not { IsCameraMode: true };

    /// <summary>From the first tap on, a larger place than its own shape takes the others.</summary>
    protected override void OnTapDownAction()
    {
        if (!Data.IsLarge || uiTapActionRect is not null)
            return;
        Tap();
        InitTapAction();
    }

    void PrepareTapAction() => tapAction = new UITapActionRect.Param(CachedTransform, tapRectSize)
    {
        OnTap = Tap,
        CanVisible = static () => GameManager.I.IsInGameScene && GameUI.I.Stacker.Count < 1
            && ServiceLocator<IGameHud>.Instance is not { IsEditing: true },
    };

    void InitTapAction()
    {
        if (uiTapActionRect is not null || !GameUI.IsValid)
            return;
        // With its own collider off, a touch isn't taken by both the shape and the rectangle.
        boxCollider?.Enabled = false;
        uiTapActionRect = (UITapActionRect)GameUI.I.WorldSpaceUI.Open(WorldSpaceUIType.CommonTapAction, tapAction);
    }

    void EndTapAction()
    {
        uiTapActionRect?.Close();
        uiTapActionRect = null;
    }

    public void Tap()
    {
        if (!isTouchable || IsEnd || Now >= EndAt)
            return;
        VibrationUtil.Impact(VibrationUtil.ImpactFeedback.Light);
        ServiceLocator<IFieldEffects>.Instance?.PlayOneShot(TapEffect, CachedTransform.Position);
        // The delay set to zero below restarts the wait after which CountTappingTime sends the
        // taps; a negative one means that none is running.
        AddTapCount++;
        (tapDelay, TapEndAt) = (0f, Now);
        TapStartAt ??= TapEndAt;
        var isOver = AddTapCount >= Data.MaxTapCount;
        // A large find answers each tap, a small one only the tap that reaches MaxTapCount: with
        // 3, the first two return here without experience or a blackboard key.
        if (Data.IsLarge)
            CountOnScreen();
        else if (!isOver)
            return;
        if (isOver)
        {
            // End sends the taps, so TapCount has already caught up when ThrowExp runs below, and
            // the last tap adds no temporary experience.
            End();
            will.Blackboard.Set(Key_Blackboard_IsHitEnd, true);
            FadeOut(isHitEnd: true).Forget();
        }
        else
            will.Blackboard.Set(Key_Blackboard_IsHit, true);
        controller.ThrowExp(this);
        controller.IfNeedThrowItem(this);
    }

    void CountOnScreen()
    {
        if (!GameUI.IsValid)
            return;
        tapCountIcon ??= (UIFieldSpawnTapCount)GameUI.I.WorldSpaceUI.Open(
            WorldSpaceUIType.FieldSpawnTapCount, new UIFieldSpawnTapCount.Param(this));
        tapCountIcon.ChangeCount(AddTapCount);
    }

    protected override void OnEnable() => AppLife.Leaving += SendLastTaps;
    protected override void OnDisable() => AppLife.Leaving -= SendLastTaps;

    Task SendLastTaps()
    {
        RequestTapApi();
        return Task.CompletedTask;
    }

    void RequestTapApi()
    {
        if (AddTapCount < 1)
            return;
        // Without a tap number KeyOf gives a prefix: FieldSpawn_ab_ for the hash ab, which covers
        // FieldSpawn_ab_1 and those after it.
        if (IsEnd || TapCount >= AddTapCount)
            FieldSpawnObjectController.ForgetExp(KeyOf(Hash));
        else
            controller.RequestTapApi(this);
        tapCountIcon?.Close();
        tapCountIcon = null;
    }

    /// <summary>Later taps are told next time.</summary>
    public void OnStartTapApi() => TapCount = AddTapCount;
}
