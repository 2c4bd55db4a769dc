using System.Collections;
using Engine.UI;
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>What Mewkins have left at a decoration. A tap sends it to where it is counted.</summary>
public sealed partial class UIDecoRewardBalloon : WorldSpaceUIBase
{
    /// <param name="target">The decoration.</param>
    /// <param name="worldPosOffset">From its foot to the balloon.</param>
    /// <param name="screenOffset">In pixels.</param>
    public sealed class Param(DecoControl target, Vector3 worldPosOffset, Vector2 screenOffset = default)
    {
        public readonly DecoControl Target = target;
        public readonly Vector3 WorldPosOffset = worldPosOffset;
        public readonly Vector2 ScreenOffset = screenOffset;

        /// <summary>Where it stood last.</summary>
        public Vector3 WorldPos = target.CachedTransform.Position;
    }

    enum AnimType { In = 0, Out = 1, Loop = 2, Tap = 3 }

    /// <summary>How large it is by the camera's distance.</summary>
    public Curve scaleCurve = new();

    public SimpleTweenSequencePlayer seqAnimationPLayer = null!;

    /// <summary>Where the reward leaves from.</summary>
    public Image icon = null!;

    bool isClosed, isTapped;

    new Param? Given => base.Given as Param;
    public override bool GivesWay => true;
    public override Rect Room => new(-70f, 0f, 140f, 150f);

    protected override IEnumerator? OnOpen(object? param)
    {
        UIEffects.Preload(EffectId.ItemBoxTapEffect);
        ShowAgain().Forget();
        return null;
    }

    async Task ShowAgain()
    {
        isClosed = isTapped = false;
        await seqAnimationPLayer.PlayAsync((int)AnimType.In);
        if (!isClosed)
            seqAnimationPLayer.Play((int)AnimType.Loop);
    }

    public void OnTap()
    {
        if (isClosed || IsClosing)
            return;
        isTapped = true;
        Given?.Target.OrNull()?.RequestReceiveDecoReward();
    }

    /// <summary>The server is being asked; its answer ends in <see cref="ThrowReward"/> or <see cref="Refuse"/>.</summary>
    public void Take()
    {
        HoldCounters(true);
        Leave(isTapped: true).Forget();
    }

    async Task Leave(bool isTapped)
    {
        if (isClosed)
            return;
        isClosed = true;
        if (isTapped)
        {
            UIEffects.Play(EffectId.ItemBoxTapEffect, icon.Transform, icon.Transform.Position);
            await seqAnimationPLayer.PlayAsync((int)AnimType.Tap);
        }
        await seqAnimationPLayer.PlayAsync((int)AnimType.Out);
    }

    protected override IEnumerator? OnClose() => TaskSteps.Run(() => Leave(isTapped: false));

    protected override void OnUpdate()
    {
        if (CameraManager.IsValid)
            CachedTransform.SetTweenScale(scaleCurve.Evaluate(DistanceToCamera));
    }

    /// <summary>Whoever is finding a place for something sees the ground there.</summary>
    protected override bool CanVisible() => IsInGameScene && (Manager.IsVisibleByUI || IsMultipleEdit && !Top.IsEditing);

    protected override Vector2 GetScreenOffset() => Given?.ScreenOffset ?? default;

    protected override Vector3 GetWorldPosition()
    {
        if (Given is not { } given)
            return Vector3.Zero;
        if (given.Target.IsAlive())
            given.WorldPos = given.Target.CachedTransform.Position;
        else
            Close();
        return given.WorldPos + given.WorldPosOffset;
    }
}
