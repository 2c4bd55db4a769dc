/*
 * One-shot steps for a Mewkin that plays with a decoration: stand at the entry point, invite
 * others, or end the play. InstantPlayDecoAction fetches the play state, hands it to the
 * subclass's Act and then terminates, so a subclass writes only the effect.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.PlayDeco;

/// <summary>Done at once, also at a moment of a sequence.</summary>
public abstract class InstantPlayDecoAction<T> : PlayDecoAction<T>, ISequenceAction where T : PlayDecoActionParam
{
    /// <summary>
    /// A sequence event runs the same body as a normal update, including the Terminate at its end.
    /// </summary>
    void ISequenceAction.OnFire() => OnUpdate();

    protected sealed override void OnUpdate()
    {
        // Without a play state there is nothing to act on, yet the step still terminates so that
        // the script can go on.
        if (StatePlayDecoParts is { } play)
            Act(play);
        Terminate();
    }

    protected abstract void Act(StatePlayDeco play);
}

[UniversalAction(PathPrefix.PlayDeco + "開始位置へ"), Desc("スロットの開始位置に立たせます。")]
public sealed class TransformFromEntryPoint : PlayDecoActionParam
{
    [Slot("IgnoreRotation"), Desc("向きは変えない")] public bool IgnoreRotation;

    public override IUniversalAction Derive() => new TransformFromEntryPointImpl();
}

public sealed class TransformFromEntryPointImpl : InstantPlayDecoAction<TransformFromEntryPoint>
{
    ParameterBinding<bool> m_IgnoreRotation = "IgnoreRotation";

    protected override void Act(StatePlayDeco play)
    {
        // Returning here only skips the move; the base class terminates the step all the same. The
        // Mewkin is checked too because the base class checks only the play state.
        if (play.EntryPoint is not { } entry || Self is not { IsGone: false } self)
            return;
        self.CachedTransform.Position = entry.Position;
        if (!m_IgnoreRotation.Resolve(this))
            self.CachedTransform.Rotation = entry.Rotation;
    }
}

[UniversalAction(PathPrefix.PlayDeco + "他のミュウキンを誘う"), Desc("デコがタップされた時と同じように誘います。")]
public sealed class InviteMewkin : PlayDecoActionParam
{
    public override IUniversalAction Derive() => new InviteMewkinImpl();
}

public sealed class InviteMewkinImpl : InstantPlayDecoAction<InviteMewkin>
{
    protected override void Act(StatePlayDeco play) => play.Playable.OnTap();
}

[UniversalAction(PathPrefix.PlayDeco + "終了の準備"), Desc("きりのいい所で遊びを終えさせます。")]
public sealed class PrepareEnd : PlayDecoActionParam
{
    public override IUniversalAction Derive() => new PrepareEndImpl();
}

public sealed class PrepareEndImpl : InstantPlayDecoAction<PrepareEnd>
{
    protected override void Act(StatePlayDeco play) => play.PrepareEndPlayDecoParts();
}

[UniversalAction(PathPrefix.PlayDeco + "終了"), Desc("遊びを終えます。")]
public sealed class SafeEnd : PlayDecoActionParam
{
    public override IUniversalAction Derive() => new SafeEndImpl();
}

public sealed class SafeEndImpl : InstantPlayDecoAction<SafeEnd>
{
    protected override void Act(StatePlayDeco play) => play.SafeEnd();
}
