using Mewkin2.Net;

namespace Mewkin2;

/// <summary>
/// While a Mewkin is carried, the houses that would have it shine softly; in a warmer light where it is good at the work.
/// The one below it shines brightly, and so does the Mewkin if that is what it does best.
/// </summary>
sealed class WorkplaceLights
{
    static readonly int[] all =
    [
        EffectId.PlacementMewkin_Facility_Assignable_S, EffectId.PlacementMewkin_Facility_Assignable_M,
        EffectId.PlacementMewkin_Facility_SkillEffective_S, EffectId.PlacementMewkin_Facility_SkillEffective_M,
        EffectId.PlacementMewkin_Facility_Assignable_PointerHover_M, EffectId.PlacementMewkin_Facility_Assignable_PointerHover_L,
        EffectId.PlacementMewkin_Mewkin_SkillEffective,
        EffectId.PlacementMewkin_SkillEffective_Eye, EffectId.PlacementMewkin_Skill, EffectId.PlaceMewkinSlot,
        EffectId.PlaceMewkinSlot_Skill,
        EffectId.PlacementMewkin_UIMewkin_Skill, EffectId.PlacementMewkin_Facility_PlacedReaction_M,
        EffectId.PlacementMewkin_Facility_PlacedReaction_L,
    ];

    readonly List<ParticleEffect> lights = [];
    ParticleEffect? below, halo, place;
    FacilityControl? house;

    /// <summary>What isn't there when the Mewkin is lifted is not seen this time.</summary>
    public static void Preload() => UIEffects.Preload(all);

    /// <param name="houses">All that would have it.</param>
    public void Begin(PlayerMewkin mewkin, IEnumerable<FacilityControl> houses)
    {
        End();
        foreach (var house in houses)
            if (Start(IdOf(house, IsGoodAt(mewkin, house)), house.CachedTransform) is { } light)
                lights.Add(light);
    }

    static int IdOf(FacilityControl house, bool isGood) => (house.FacilitySize == FacilitySize.S, isGood) switch
    {
        (true, false) => EffectId.PlacementMewkin_Facility_Assignable_S,
        (false, false) => EffectId.PlacementMewkin_Facility_Assignable_M,
        (true, true) => EffectId.PlacementMewkin_Facility_SkillEffective_S,
        (false, true) => EffectId.PlacementMewkin_Facility_SkillEffective_M,
    };

    /// <summary>The finger is over this house now, or over none.</summary>
    /// <param name="figure">The Mewkin, where it can be seen on the island.</param>
    public void Point(PlayerMewkin mewkin, FacilityControl? at, Transform? figure = null)
    {
        if (at == house)
            return;
        house = at;
        Stop(ref below);
        Stop(ref halo);
        if (at is null)
            return;
        below = Start(at.FacilitySize == FacilitySize.L
            ? EffectId.PlacementMewkin_Facility_Assignable_PointerHover_L
            : EffectId.PlacementMewkin_Facility_Assignable_PointerHover_M, at.CachedTransform);
        if (figure is null || !IsGoodAt(mewkin, at))
            return;
        halo = Start(EffectId.PlacementMewkin_Mewkin_SkillEffective, figure);
        Play(EffectId.PlacementMewkin_SkillEffective_Eye, mewkin.Model.HeadJoint ?? figure);
    }

    /// <summary>One of the places in a house.</summary>
    public void PointAtPlace(PlayerMewkin mewkin, FacilityControl at, int slot, Vector3 position)
    {
        EndPlace();
        place = Start(IsGoodAt(mewkin, at, slot) ? EffectId.PlaceMewkinSlot_Skill : EffectId.PlaceMewkinSlot, at.CachedTransform);
        place?.Transform.Position = position;
    }

    public void EndPlace() => Stop(ref place);

    public void End()
    {
        foreach (var light in lights)
            EffectManager.ReturnEffect(light);
        lights.Clear();
        house = null;
        Stop(ref below);
        Stop(ref halo);
        EndPlace();
    }

    /// <summary>It has come to the right house.</summary>
    public static void Greet(PlayerMewkin mewkin, FacilityControl house)
    {
        if (IsGoodAt(mewkin, house))
            Play(EffectId.PlacementMewkin_Skill, mewkin.CachedTransform);
    }

    /// <summary>Whether the house asks for what the Mewkin does best.</summary>
    public static bool IsGoodAt(PlayerMewkin mewkin, FacilityControl house)
        => house.Data?.Facility.GetSlotInfo().Any(slot => IsBest(mewkin.Data, slot.ParamType)) == true;

    public static bool IsGoodAt(PlayerMewkin mewkin, FacilityControl house, int slot)
        => house.Data?.Facility.GetSlotInfo().ElementAtOrDefault(slot) is { } place && IsBest(mewkin.Data, place.ParamType);

    static bool IsBest(UserChara mewkin, CharaParam talent)
        => mewkin.GetParamVal(talent) is > 0 and var level && Array.TrueForAll(mewkin.Params ?? [], other => other.Level <= level);

    internal static ParticleEffect? Start(int id, Transform on)
    {
        ParticleEffect? effect = null;
        if (EffectManager.IsValid && EffectManager.I.IsLoaded(id))
            EffectManager.StartEffect(ref effect, id, on);
        return effect;
    }

    static void Play(int id, Transform on) => ServiceLocator<IFieldEffects>.Instance?.PlayOneShot(id, on);

    internal static void Stop(ref ParticleEffect? effect)
    {
        if (effect is not null)
            EffectManager.ReturnEffect(effect);
        effect = null;
    }
}
