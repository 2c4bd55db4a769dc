/*
 * Shows the state of an ITripBase, which it asks anew in each update. OnUpdate closes the icon
 * when the target is gone, has SetStateRoot switch balloons when the state changes, and redraws
 * text and gauge only when the number of seconds left differs from the last one drawn. shownState
 * and shownSeconds hold what is on show, and null in either forces a redraw. The reward balloon is
 * a child with its own transition and zoom, so it is handled apart from the other state roots.
 */
using System.Collections;
using Engine.UI;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>What the port or the expedition's base is doing: waiting to leave, under way, back with something, or resting.</summary>
public abstract class UITripStatusIcon : WorldSpaceUIBase
{
    /// <param name="Target">The place.</param>
    /// <param name="OnClickAction">What a tap on the balloon does.</param>
    public sealed record IconParam(ITripBase Target, Action? OnClickAction);

    /// <summary>From the balloon to the face of the ship, or the basket.</summary>
    const float WayDown = 1.5f;

    public Vector3 worldOffset;

    /// <summary>One for each state.</summary>
    public SceneObject[] stateRoots = [];

    public SlicedImageFillHorizon timeProgress = null!;
    public Label timeText = null!;
    public SlicedImageFillHorizon cooltimeProgress = null!;
    public Label cooltimeText = null!;
    public AdjustWorldUIDirectionObject[] adjustDirectionObjects = [];

    UIExpeditionRewardIcon reward = null!;
    ITripBase.TripState? shownState;
    int? shownSeconds;

    new IconParam? Given => base.Given as IconParam;
    ITripBase? Target => Given?.Target is { IsGone: false } target ? target : null;

    public override bool GivesWay => true;

    /// <summary>
    /// The reward balloon grows with the camera, so its room is scaled along with it; the other
    /// balloons keep a fixed one.
    /// </summary>
    public override Rect Room => shownState == ITripBase.TripState.Result
        ? AdjustWorldUIDirectionObject.Add(new Rect(-75f, 0f, 150f, 165f), currentDirection).Scaled(reward.rootRect.LocalScale.X)
        : new Rect(-110f, 0f, 220f, 170f);

    /// <summary>What has come home is not to be missed.</summary>
    protected override bool IsAdjustScreenBounds => Target?.State == ITripBase.TripState.Result;

    protected override void Init() => reward = Owner.Find<UIExpeditionRewardIcon>(inactive: true)!;

    protected override IEnumerator? OnOpen(object? param)
    {
        // Makes the next update call SetStateRoot even if the state is the one shown before.
        shownState = null;
        return null;
    }

    protected override void OnUpdate()
    {
        if (Target is not { } target)
        {
            Close();
            return;
        }
        // Comes before the times because it clears shownSeconds. If a trip ended at 30 and the
        // rest began at 30, the rest would otherwise not be drawn until 29.
        if (target.State != shownState)
            SetStateRoot(target.State);
        if (target.State == ITripBase.TripState.Running && target.LeftTimeSecond is var left && left != shownSeconds)
            UpdateView(timeText, timeProgress, left, target.ProgressRate);
        else if (target.State == ITripBase.TripState.CoolTime && target.LeftCoolTimeSecond is var rest && rest != shownSeconds)
            UpdateView(cooltimeText, cooltimeProgress, rest, target.CoolTimeProgressRate);
    }

    /// <summary>
    /// The number of the state is the index into stateRoots, so the array must keep the order of
    /// TripState.
    /// </summary>
    void SetStateRoot(ITripBase.TripState state)
    {
        (shownState, shownSeconds) = (state, null);
        for (var i = 0; i < stateRoots.Length; i++)
        {
            var isShown = i == (int)state;
            // The reward is hidden through its transition, and switching its object off would cut
            // that short.
            if (stateRoots[i] == reward.Owner)
                reward.SetVisible(isShown);
            else
                stateRoots[i].SetActiveCheck(isShown);
        }
        // Drops the direction that the former state's balloon was given at the edge of the screen.
        SetAdjustDirection(AdjustWorldUIDirection.None);
    }

    void UpdateView(Label text, SlicedImageFillHorizon gauge, int seconds, float progress)
    {
        UpdateGuage(gauge, progress);
        UpdateText(text, seconds);
    }

    static void UpdateGuage(SlicedImageFillHorizon gauge, float progress)
    {
        // Skips changes too small to see. If a trip of 1250 seconds advances 0.0008 each second,
        // the gauge moves every third second.
        if (MathF.Abs(gauge.FillAmount - progress) > 0.002f)
            gauge.FillAmount = progress;
    }

    /// <summary>At the end the last second stays until the state changes.</summary>
    void UpdateText(Label text, int seconds)
    {
        // Kept at zero as well, or OnUpdate would come back here in each frame.
        shownSeconds = seconds;
        if (seconds > 0)
            text.Text = Utility.GetTimeTextWithSecondMarkOffColon(seconds);
    }

    protected override bool CanVisible() => Target is { IsRepaired: true } && Manager.IsVisibleByUI && IsInGameScene && IsIslandInView;

    public override void SetAdjustDirection(AdjustWorldUIDirection direction)
    {
        base.SetAdjustDirection(direction);
        AdjustWorldUIDirectionObject.Switch(adjustDirectionObjects, direction);
    }

    protected override bool CanUpdatePosition() => Target is not null;
    /// <summary>
    /// Relies on CanUpdatePosition for a living target, and GetScreenOffset, which calls this, does
    /// too.
    /// </summary>
    protected override Vector3 GetWorldPosition() => Target!.BalloonPositionTransform.Position + worldOffset;

    /// <summary>Near the upper edge it comes down over what has come home, as long as that is in sight.</summary>
    protected override Vector2 GetScreenOffset()
    {
        // With the edge at 1000, a balloon at 1200 whose lowest place is 900 moves by -200, down
        // to the edge. If the lowest place is 1100 it moves by -100 and stays above the edge. At
        // 800 the sum is positive, and Min keeps it at 0.
        var place = GetWorldPosition();
        var (own, lowest) = (OnScreen(place).Y, OnScreen(place - new Vector3(0, WayDown, 0)).Y);
        return new Vector2(0, Math.Min(0, Math.Max(lowest, GameUI.I.Top.worldUIScreenAdjuster.Top) - own));

        static Vector2 OnScreen(Vector3 place) => CameraManager.I.Main.OnScreen(place);
    }

    public void OnClick()
    {
        if (IsClosing)
            return;
        if (IsReached)
            Given?.OnClickAction?.Invoke();
        else
            MoveCameraCenter();
    }

    public void OnClickRunningInfo()
    {
        // A missing scene manager counts as not busy. Unlike OnClick, this does not ask whether
        // the icon is reached.
        if (AppGameSceneManager.Instance is not { IsBusy: true })
            Target?.OnOpenRunningInfo();
    }
}

/// <summary>
/// Has no behaviour of its own, so a change in UITripStatusIcon reaches this type and
/// UIShippingStatusIcon alike.
/// </summary>
public sealed class UIExpeditionStatusIcon : UITripStatusIcon;

public sealed class UIShippingStatusIcon : UITripStatusIcon;
