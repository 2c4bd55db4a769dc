/*
 * Lets a Mewkin join the nearest deco around it that can still invite. OnUpdate calls Join, which
 * has FindNearest search a sphere, and then reports failure under the blackboard key, if one is
 * set.
 */
using Engine.Physics;
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.Chara;

[UniversalAction(PathPrefix.Chara + "移動/周りのデコを探す"), Desc("半径内で一番近い、遊べるデコに参加します。")]
public sealed class SearchDecoAround : CharaActionParam
{
    [Slot("Radius"), Desc("半径")] public float Radius;
    [Slot("CantPlayDecoKey"), Desc("見つからなければtrueになるキー"), BlackboardKey] public string CantPlayDecoKey = "";

    public override IUniversalAction Derive() => new SearchDecoAroundImpl();
}

public sealed class SearchDecoAroundImpl : CharaAction<SearchDecoAround>
{
    const int CheckCountMax = 10;

    /// <summary>
    /// Shared by all searches and overwritten by each, so results must be used before the next one.
    /// Colliders beyond ten aren't considered.
    /// </summary>
    static readonly Hit[] hits = new Hit[CheckCountMax];

    ParameterBinding<float> m_Radius = "Radius";

    protected override void OnUpdate()
    {
        var isPlayDeco = Join(Self, m_Radius.Resolve(this));
        // Written on success too, as false, so that no old true remains.
        if (!string.IsNullOrEmpty(Param.CantPlayDecoKey))
            Blackboard.Set(Param.CantPlayDecoKey, !isPlayDeco);
        Terminate();
    }

    /// <summary>False when there is nothing to play with.</summary>
    internal static bool Join(CharaBase? self, float radius)
    {
        if (self is not MewkinBase { IsGone: false } mewkin || radius <= 0f || FindNearest(mewkin, radius) is not { } found)
            return false;
        found.JoinDeco(mewkin);
        return true;
    }

    static DecoPlayable? FindNearest(MewkinBase mewkin, float radius)
    {
        var here = mewkin.CachedTransform;
        var (nearest, best) = ((DecoPlayable?)null, float.PositiveInfinity);
        // The cast covers no distance, so it finds what is around the Mewkin. Only a joinable deco
        // lowers the best distance: a plain collider at 1.5 doesn't hide a playable one at 2.
        foreach (var hit in hits.AsSpan(0, Cast.Sphere(here.Position, radius, here.Forward, 0f, hits)))
            if (Vector3.Distance(hit.Collider.Transform.Position, here.Position) is var distance && distance < best
                && hit.Collider.Owner.Get<TapEventReceiver>() is not null
                && hit.Collider.Owner.FindInParents<DecoPlayable>() is { CanInvite: true } playable)
                (nearest, best) = (playable, distance);
        return nearest;
    }
}
