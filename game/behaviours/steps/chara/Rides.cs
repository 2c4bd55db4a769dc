using Vorneth.Sequences;
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.Chara;

[UniversalAction(PathPrefix.RandomAction + "おもちゃに乗る"), Desc("乗り物を出して、決めた秒数だけ乗ります。")]
public sealed class RideToy : CharaActionParam, IBringsThings
{
    [Slot("Toy"), Desc("乗り物"), DontOverride] public Template? Toy;
    [Slot("Seconds"), Desc("乗っている秒数")] public float Seconds = 6f;

    /// <summary>Toys in which nobody sits any more.</summary>
    internal readonly Stack<Vehicle> Waiting = [];

    /// <summary>One for each of two friends.</summary>
    void IBringsThings.Prepare(Transform field)
    {
        Waiting.Clear();
        for (var i = 0; i < 2; i++)
            if (Make(field) is { } toy)
            {
                toy.Owner.PutAside();
                Waiting.Push(toy);
            }
    }

    internal Vehicle? Make(Transform? parent)
    {
        var toy = Toy?.Instantiate<Vehicle>(parent);
        toy?.Init();
        return toy;
    }

    public override IUniversalAction Derive() => new RideToyImpl();
}

/// <summary>The toy is there for as long as somebody sits in it.</summary>
public sealed class RideToyImpl : LastingMewkinAction<RideToy>
{
    const float LeaveTime = 0.4f;

    ParameterBinding<float> m_Seconds = "Seconds";
    Vehicle? vehicle;
    float remaining;

    static RideToyImpl() => FrameTask.Expect(typeof(RideToyImpl));

    protected override void OnBegin(MewkinBase mewkin)
    {
        var place = mewkin.CachedTransform;
        vehicle = BringBack() ?? Param.Make(place.Parent);
        if (vehicle is null)
        {
            Terminate();
            return;
        }
        (vehicle.CachedTransform.Position, vehicle.CachedTransform.Rotation) = (place.Position, place.Rotation);
        ServiceLocator<IFieldEffects>.Instance?.PlayOneShot(IFieldEffects.MewkinWarp, place.Position);
        vehicle.Ride(mewkin);
        if (vehicle.loopSequence is { } sit)
            mewkin.Director?.Play(sit, PlayerMode.Loop);
        remaining = m_Seconds.Resolve(this);
    }

    /// <summary>Those of an island that was left are gone with it.</summary>
    Vehicle? BringBack()
    {
        while (Param.Waiting.TryPop(out var toy))
        {
            toy.Owner.BringBack();
            if (toy.IsGone)
                continue;
            toy.Restore();
            return toy;
        }
        return null;
    }

    protected override void OnContinue(MewkinBase mewkin)
    {
        remaining -= Time.deltaTime;
        if (remaining <= 0f)
            Terminate();
    }

    /// <summary>Called away in the middle of a wave, it stands upright all the same.</summary>
    protected override void OnEnd(MewkinBase mewkin)
    {
        if (vehicle is not { IsGone: false } toy)
            return;
        vehicle = null;
        mewkin.Director?.Stop();
        toy.GetOff();
        var place = mewkin.CachedTransform;
        (place.Position, place.LocalEuler) = (toy.CachedTransform.Position, new Vector3(0, place.LocalEuler.Y, 0));
        PutAside(toy, Param.Waiting).Forget();
    }

    static async FrameTask PutAside(Vehicle toy, Stack<Vehicle> waiting)
    {
        toy.Hide(immediate: false);
        await Wait.Seconds(LeaveTime);
        toy.Owner.PutAside();
        waiting.Push(toy);
    }

    /// <summary>The rider's island has been left. The toy doesn't come along to the next one.</summary>
    protected override void OnGone()
    {
        vehicle.OrNull()?.Owner.Destroy();
        vehicle = null;
    }
}
