using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>Lets the animation beside it go in step with all others of its group. Where no game runs, it plays on its own.</summary>
public sealed class TweenSequenceSyncObject : Component
{
    public TweenSequenceSyncController.SyncGroup syncGroup = TweenSequenceSyncController.SyncGroup.Badge;

    SimpleTweenSequencePlayer sequencePlayer = null!;
    bool isValid;

    static TweenSequenceSyncController? Controller => GameManager.GetInstance().OrNull()?.TweenSequenceSyncController;

    protected override void OnCreate()
    {
        sequencePlayer = Get<SimpleTweenSequencePlayer>()!;
        isValid = sequencePlayer.list.Length > 0;
        if (!isValid)
            Enabled = false;
    }

    protected override void OnEnable()
    {
        if (isValid)
            Join().Forget();
    }

    /// <summary>Whoever is hidden again within the frame never joins.</summary>
    async Task Join()
    {
        await Wait.EndOfFrame(DestroyToken);
        if (ActiveAndEnabled)
            Controller?.AddTweenSequencePlayer(syncGroup, sequencePlayer);
    }

    protected override void OnDisable()
    {
        if (isValid)
            Controller?.RemoveTweenSequencePlayer(syncGroup, sequencePlayer);
    }
}
