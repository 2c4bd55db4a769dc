using System.Collections;
using Engine.UI;

namespace Mewkin2;

/// <summary>Somebody waits to hand out a reward. Out of sight, the balloon waits at the edge of the screen and leads there.</summary>
public sealed class UIMissionCompleteIcon : UICharaBalloonBase
{
    public sealed record Param(MewkinBase Target, Action? OnPlay);

    const float WaitForPlayer = 4;

    public RectTransform rootRect = null!;
    public AdjustWorldUIDirectionObject[] adjustDirectionObjects = [];
    public float zoomScaleMax = 1f, zoomStartValue = 40f;

    new Param? Given => base.Given as Param;
    public override int ShowPriority => (int)MewkinBalloonPriority.MissionCompleteIcon;
    public override MewkinBase? Target => Given?.Target;
    public override Rect Room => AdjustWorldUIDirectionObject.Add(base.Room, currentDirection).Scaled(rootRect.LocalScale.X);
    protected override bool IsAdjustScreenBounds => true;
    protected override bool StaysWhole => true;
    protected override bool StaysWithTarget => false;

    protected override IEnumerator? OnOpen(object? param) => Begin();

    bool CanBeTaken => ServiceLocator<ITutorials>.Instance is not { IsTutorial: true }
        && Target is not PlayerMewkin { IsWorkable: false } && IsIslandInView && IsInGameScene;

    protected override bool CanVisible() => CanShow() && CanBeTaken;
    public override bool IsCall => IsPossible && CanBeTaken;

    public override bool TakeTap(MewkinBase owner)
    {
        owner.Mew();
        Given?.OnPlay?.Invoke();
        return true;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        ReloadIconSize();
    }

    void ReloadIconSize()
    {
        if (CameraManager.IsValid)
            rootRect.SetTweenScale(MarkerZoom.ScaleOf(this, zoomStartValue, zoomScaleMax));
    }

    public override void OnClick()
    {
        if (IsClosing)
            return;
        if (IsReached)
        {
            SoundEffects.Play(SE_ID.UI_ApplyDown);
            Given?.OnPlay?.Invoke();
            return;
        }
        MoveCameraCenter();
        // Whoever was strolling stays until the player is there.
        if (Target is PlayerMewkin { IsPlayingDecoParts: false } stroller)
            stroller.StateFree?.StartOver(WaitForPlayer);
    }

    public override void SetAdjustDirection(AdjustWorldUIDirection direction)
    {
        base.SetAdjustDirection(direction);
        AdjustWorldUIDirectionObject.Switch(adjustDirectionObjects, direction);
    }
}
