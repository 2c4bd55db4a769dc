namespace Mewkin2;

// Products fly into the queue from the list, and hop out of it into their box.
public sealed partial class UICreateReserveItem
{
    const int EffectId_Tap = 58, EffectId_Traile = 57, EffectId_MoveEnd = 43;

    public float JumpDuration = 0.4f;
    public Curve JumpXEasingCurve = Curve.Linear(), JumpYEasingCurve = Curve.Smooth();
    public Curve JumpItemScaleXEasingCurve = Curve.Smooth(), JumpItemScaleYEasingCurve = Curve.Smooth();

    bool isFlying;

    internal static void PreloadEffects() => UIEffects.Preload(EffectId_Tap, EffectId_Traile, EffectId_MoveEnd);

    /// <summary>Brings the product here from where the player tapped it. The place is taken at once.</summary>
    public async Task AddSequence(UICreateListItem from)
    {
        Show(Status.Enable);
        SetUpItemIcon(from.TargetItem);
        UIEffects.Play(EffectId_Tap, owner!.Transform, from.IconPosition);
        var (home, place, size) = (createIconRoot.Parent!, createIconRoot.SiblingIndex, createIconRoot.LocalScale);
        var to = createIconRoot.Position;
        isFlying = true;
        try
        {
            createIconRoot.SetParent(owner.Transform);
            createIconRoot.SetAsLastSibling();
            UIEffects.Play(EffectId_Traile, createIconRoot, from.IconPosition);
            await Jump(from.IconPosition, to);
            SoundEffects.Play(SE_ID.UI_FacilityCreateReserveItem);
            UIEffects.Play(EffectId_MoveEnd, owner.Transform, to);
        }
        finally
        {
            isFlying = false;
            SoundEffects.Play(SE_ID.UI_ApplyClick);
            if (this.IsAlive())
            {
                createIconRoot.SetParent(home, keepWorld: false);
                (createIconRoot.SiblingIndex, createIconRoot.LocalPosition, createIconRoot.LocalScale) = (place, iconDefaultLocalPos, size);
            }
        }
    }

    Tween Jump(Vector3 from, Vector3 to) => Tweens.FromTo(0f, 1f, JumpDuration, share =>
    {
        createIconRoot.Position = new Vector3(
            float.Lerp(from.X, to.X, JumpXEasingCurve.Evaluate(share)), float.Lerp(from.Y, to.Y, JumpYEasingCurve.Evaluate(share)), to.Z);
        createIconRoot.LocalScale = new Vector3(JumpItemScaleXEasingCurve.Evaluate(share), JumpItemScaleYEasingCurve.Evaluate(share), 1f);
    }).Ease(Ease.Linear).EndWith(this);

    /// <summary>Hops into the box; afterwards the place is free.</summary>
    /// <param name="target">The box, on the screen.</param>
    public async Task CompleteSequence(Vector3 target)
    {
        var rise = 50f * rootTrans.LossyScale.Y;
        isFlying = true;
        try
        {
            await createIconRoot.JumpTo(new Vector3(target.X, createIconRoot.Position.Y + rise, 0f), rise, jumps: 2, 0.6f)
                .Ease(Ease.Linear);
            await Wait.Seconds(0.1f, DestroyToken);
        }
        finally
        {
            isFlying = false;
            if (this.IsAlive())
            {
                createIconRoot.LocalPosition = iconDefaultLocalPos;
                Creation = null;
                Show(Status.Empty);
            }
        }
    }
}
