using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>Lets badges beat, and arrows hop, in one rhythm: whoever comes waits for the next beat of the others.</summary>
public sealed class TweenSequenceSyncObject : Component
{
    public enum SyncGroup
    {
        Badge = 1,
        Arrow = 2,
    }

    /// <summary>Those of one kind that are on show. The first one sets the beat.</summary>
    sealed class Choir
    {
        readonly List<TweenSequenceSyncObject> members = [];
        bool hasNewcomers;

        public void Join(TweenSequenceSyncObject member)
        {
            members.Add(member);
            if (members.Count == 1)
                member.sequencePlayer.Play(0);
            else
            {
                member.sequencePlayer.Stop();
                hasNewcomers = true;
            }
        }

        public void Leave(TweenSequenceSyncObject member)
        {
            var wasFirst = members.IndexOf(member) == 0;
            members.Remove(member);
            if (wasFirst)
                Beat();
        }

        public void OnBeat(TweenSequenceSyncObject member)
        {
            if (hasNewcomers && members[0] == member)
                Beat();
        }

        void Beat()
        {
            hasNewcomers = false;
            foreach (var member in members)
                member.sequencePlayer.Play(0);
        }
    }

    static readonly Dictionary<SyncGroup, Choir> choirs = [];

    static TweenSequenceSyncObject() => World.Ended += choirs.Clear;

    public SyncGroup syncGroup = SyncGroup.Badge;

    SimpleTweenSequencePlayer sequencePlayer = null!;

    Choir Others => choirs.TryGetValue(syncGroup, out var choir) ? choir : choirs[syncGroup] = new Choir();

    protected override void OnCreate()
    {
        sequencePlayer = Get<SimpleTweenSequencePlayer>()!;
        sequencePlayer.isPlayOnEnable = false;
        sequencePlayer.OnStepCompleteEvent += _ => Others.OnBeat(this);
    }

    protected override void OnEnable() => Others.Join(this);
    protected override void OnDisable() => Others.Leave(this);
}
