/*
 * Chooses which asset each animated member shows, since assets can't be blended like numbers. For
 * each layer Pose calls Add for its clips and then Lay, and once all layers are laid, Apply writes
 * the outcome. Add gathers a candidate per place, Lay promotes it to the choice, and Apply also
 * remembers the resting asset and gives it back. Restore returns held places to rest.
 */
using System.Collections.Concurrent;
using System.Linq.Expressions;

namespace Engine.Animation;

/// <summary>
/// The assets that clips exchange on their objects. Of several clips the heavier
/// one decides, and an upper layer over a lower one.
/// </summary>
sealed class SwapPose(Func<TrackTarget, object?> find, bool keepsLast)
{
    sealed record Way(Func<object, Asset?> Get, Action<object, Asset?> Set);

    sealed class Place(object target, Way way)
    {
        public readonly object Target = target;
        public readonly Way Way = way;
        public Asset? Rest, Chosen, Candidate;
        public float Weight;
        public bool Held, Used;
    }

    static readonly ConcurrentDictionary<(Type Owner, string Property), Way?> Ways = new();

    /// <summary>
    /// A null place is kept for a track that could not be bound, so the search for it is not
    /// repeated.
    /// </summary>
    readonly Dictionary<SwapTrack, Place?> places = [];
    readonly List<Place> all = [];

    public void Add(SwapTrack[] tracks, float time, float weight)
    {
        foreach (var track in tracks)
        {
            if (!places.TryGetValue(track, out var place))
                places.Add(track, place = Bind(track.Target));
            // With equal weights the clip added later wins; after 0.6, one of 0.4 changes nothing.
            if (place is not null && weight >= place.Weight)
                (place.Candidate, place.Weight) = (track.At(time), weight);
        }
    }

    public void Lay(float weight)
    {
        foreach (var place in all)
        {
            // A candidate of weight 0.8 on a layer of 0.5 reaches only 0.4, so the choice of the
            // layer below stands.
            if (place.Weight * weight >= 0.5f)
                (place.Chosen, place.Used) = (place.Candidate, true);
            // Cleared even when the candidate lost, so that the next layer starts its own
            // comparison from zero.
            place.Weight = 0f;
        }
    }

    public void Apply()
    {
        foreach (var place in all)
        {
            // An unused place matters only if it was held and must now go back; with keepsLast it
            // is left as it is and stays held.
            if (!place.Target.IsAlive() || !place.Used && (!place.Held || keepsLast))
                continue;
            // The rest is read just before the first write, and not again while the place is held,
            // or an animated asset would be taken for it.
            if (!place.Held)
                place.Rest = place.Way.Get(place.Target);
            var wanted = place.Used ? place.Chosen : place.Rest;
            if (place.Way.Get(place.Target) != wanted)
                place.Way.Set(place.Target, wanted);
            (place.Held, place.Used) = (place.Used, false);
        }
    }

    public void Restore()
    {
        foreach (var place in all)
            if (place.Held && place.Target.IsAlive())
                place.Way.Set(place.Target, place.Rest);
    }

    /// <summary>Tracks of several clips for the same property share its place.</summary>
    Place? Bind(in TrackTarget track)
    {
        if (find(track) is not { } target || Find(target.GetType(), track.Property) is not { } way)
            return null;
        // Ways come from the shared cache, so two tracks for the same member of one object find
        // the same place and compete there.
        var place = all.Find(p => p.Target == target && p.Way == way);
        if (place is null)
            all.Add(place = new Place(target, way));
        return place;
    }

    public static bool Knows(Type owner, string property) => Find(owner, property) is not null;

    static Way? Find(Type owner, string property) => Ways.GetOrAdd((owner, property), static key =>
    {
        var target = Expression.Parameter(typeof(object));
        var value = Expression.Parameter(typeof(Asset));
        var member = AnimatedProperty.Member(Expression.Convert(target, key.Owner), key.Property);
        // The write casts the asset down to the member's own type, so an asset of another kind
        // throws when it is set.
        return member is null || !member.Type.IsAssignableTo(typeof(Asset)) ? null : new Way(
            Expression.Lambda<Func<object, Asset?>>(member, target).Compile(),
            Expression.Lambda<Action<object, Asset?>>(
                Expression.Assign(member, Expression.Convert(value, member.Type)), target, value).Compile());
    });
}
