namespace Mewkin2;

/// <summary>Scenery of an area. Some of it answers a tap, and some of it Mewkins can play with.</summary>
public sealed class SkinObjectControl : ObjectBase
{
    public SkinObjectTapAction? TapAction { get; private set; }
    public DecoPlayable? Playable { get; private set; }

    public bool IsTapAction => TapAction is not null;
    public bool IsPlayable => Playable is not null;

    protected override bool IsTapable => IsTapAction || IsPlayable;
    protected override bool IsTapableMewkinPlayingObject => true;
    protected override bool IsFixture => IsPlayable;

    protected override void OnInit() => (Playable, TapAction) = (Get<DecoPlayable>(), Get<SkinObjectTapAction>());

    /// <summary>The whole object is the model.</summary>
    protected override Transform? GetModelRoot() => CachedTransform;

    // What answers taps itself does so at once, without being pressed first.

    protected override void OnTapDown()
    {
        if (!IsTapAction)
            base.OnTapDown();
    }

    protected override void OnTapLeave()
    {
        if (!IsTapAction)
            base.OnTapLeave();
    }

    protected override void OnTapUp()
    {
        if (IsTapAction)
            OnTapAction();
        else
            base.OnTapUp();
    }

    protected override void OnTapAction()
    {
        Playable?.PublicBlackboard?.Set(BlackboardKey.Deco_Tap, true);
        Playable?.OnTap();
        TapAction?.OnTap();
    }
}
