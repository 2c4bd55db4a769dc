using System.Collections;
using System.Numerics;
using Engine.Input;
using Vorneth;

namespace App.Shows;

/// <summary>Mewkins in the player's hand.</summary>
static class CarryingShows
{
    const int Bakery = 1001;

    /// <summary>One is lifted, looks down on the busy bakery, and is let go.</summary>
    [Show("carried")]
    static void Carry() => Begin(static () => FacilityManager.I.GetFacilityByFacilityId(Bakery)!.GetFullBounds().Center);

    /// <summary>The same, but it falls into the grass.</summary>
    [Show("carried-grass")]
    static void Drop()
        => Begin(static () => FacilityManager.I.GetFacilityByFacilityId(Bakery)!.CachedTransform.Position + new Vector3(4, 0, -5));

    /// <summary>And into the sea.</summary>
    [Show("carried-sea")]
    static void Splash()
        => Begin(static () => FacilityManager.I.GetFacilityByFacilityId(Bakery)!.CachedTransform.Position + new Vector3(-9, 0, 12));

    static PlayerMewkin Mewkin => ServiceLocator<ICharaManager>.Instance.GetAllPlayerMewkin().Last(
        static mewkin => mewkin.IsFree || mewkin.CachedTransform.LocalScale.X < 1);

    static void Begin(Func<Vector3> goal)
    {
        CameraShows.Open(HouseShows.BeginWork);
        SampleIsland.WaitFor(static () => GameManager.I.IsGameStart);
        var house = FacilityManager.I.GetFacilityByFacilityId(Bakery)!;
        var mewkin = Mewkin;
        mewkin.ForceFree();
        mewkin.Claims.Take();
        mewkin.MoveControl.MoveStop(false);
        mewkin.SetMovePoint(FieldManager.I.Path.GetNearFreePoint(house.CachedTransform.Position + new Vector3(-1, 0, -6), false), true);
        mewkin.ApplyPositionByMovePoint();
        var place = goal();
        CameraManager.I.Control.LookAtPosition = Vector3.Lerp(house.CachedTransform.Position, place, 0.4f) - new Vector3(0, 0, 2);
        CameraManager.I.Control.Distance = 26;
        SampleIsland.WaitFor(static () => !CameraManager.I.Control.IsControlStop);
        GameManager.I.StartRoutine(Play(mewkin, place));
    }

    static IEnumerator Play(PlayerMewkin mewkin, Vector3 goal)
    {
        yield return new WaitSeconds(1);
        var (hand, from) = (new Hand(), OnScreen(mewkin.CachedTransform.Position + new Vector3(0, 0.5f, 0)));
        yield return hand.Press(from).Wait(4);
        GameUI.I.Stacker.Push<UIPickup>(UIPickup.AssetPath, new UIPickup.Param { Target = mewkin });
        yield return hand.Wait(26);
        yield return hand.Move(OnScreen(goal) - from, 40).Wait(50);
        yield return hand.Lift();
    }

    static Vector2 OnScreen(Vector3 place) => CameraManager.I.Main.OnScreen(place);
}
