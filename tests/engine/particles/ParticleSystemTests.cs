using System.Numerics;
using Engine.Particles;
using Engine.UI;
using Xunit;

namespace Engine.Tests.Particles;

public sealed class ParticleSystemTests
{
    readonly World world = new();

    static Emitter Sparks(float life = 1, params Burst[] bursts) => new() { Bursts = bursts, Lifetime = life, Speed = 2 };

    static ParticleSystem Place(Emitter emitter, Transform? parent = null, float seconds = 0.5f)
    {
        var system = new SceneObject("Sparks", parent).Add<ParticleSystem>();
        (system.Emitter, system.Duration) = (emitter, seconds);
        return system;
    }

    void Run(float seconds)
    {
        for (var left = seconds; left > 0.001f; left -= 0.05f)
            world.Step(0.05f);
    }

    [Fact]
    public void Plays_until_the_last_particle_is_gone()
    {
        var system = Place(Sparks(1, new Burst(3), new Burst(2, 0.2f, 2, 0.1f)));
        system.StartDelay = 0.2f;
        system.Play();
        Run(0.15f);
        Assert.True(system is { IsPlaying: true, Count: 0 });
        Run(0.15f);
        Assert.Equal(3, system.Count);
        Run(0.5f);
        Assert.True(system is { IsEmitting: false, IsPlaying: true, Count: 7 });
        Run(0.85f);
        Assert.True(system is { IsPlaying: false, Count: 0 });
    }

    [Fact]
    public void Stopped_its_particles_live_out_and_cleared_they_vanish()
    {
        var emitter = new Emitter { Rate = 40, Lifetime = 0.5f };
        var system = Place(emitter);
        system.Loop = true;
        var child = Place(emitter, system.Transform);
        child.Loop = true;
        system.Play();
        Run(2);
        Assert.InRange(system.Count, 18, 21); // over the ends of loops, too
        Assert.Equal(system.Count, child.Count);

        system.Play();
        system.Stop();
        Run(0.25f);
        Assert.True(system is { IsPlaying: true, Count: > 0 and < 15 });
        system.Clear();
        Assert.False(system.IsPlaying || child.IsPlaying);

        system.Play();
        Run(0.5f);
        system.Owner.SetActive(false);
        Assert.Equal(0, system.Count + child.Count);
    }

    [Fact]
    public void A_moment_looks_the_same_each_time_and_stays_until_it_is_played()
    {
        var system = Place(new Emitter { Rate = 30, Shape = EmitterShape.Ball(1), Lifetime = (0.3f, 1), Speed = (1, 3), Breeze = new(1) });
        system.Stop();
        system.Simulate(0.4f);
        var moment = Places();
        system.Simulate(0.1f);
        system.Simulate(0.4f);
        Assert.NotEmpty(moment);
        Assert.Equal(moment, Places());

        Run(0.5f);
        Assert.False(system.IsPlaying);
        Assert.Equal(moment, Places());

        system.Play();
        system.Simulate(0.05f, restart: false);
        Assert.True(system.IsPlaying);
        Assert.NotEqual(moment, Places());
        Run(1.5f);
        Assert.False(system.IsPlaying);

        Vector3[] Places() => [.. system.Cloud!.Living.ToArray().Select(p => p.Place)];
    }

    [Fact]
    public void Speed_lifetime_and_the_world_clock_count()
    {
        var slow = Place(Sparks(1, new Burst(1)));
        var unscaled = Place(Sparks(1, new Burst(1)));
        (slow.Speed, slow.LifetimeMultiplier, unscaled.Unscaled) = (0.5f, 2, true);
        Assert.Equal(2, slow.StartLifetime);
        slow.Play();
        unscaled.Play();
        Run(3.9f);
        Assert.True(slow.IsPlaying);
        Run(0.2f);
        Assert.False(slow.IsPlaying);

        unscaled.Play();
        Clock.Scale = 0;
        Run(1.1f);
        Clock.Scale = 1;
        Assert.Equal(0, unscaled.Count);
    }

    [Fact]
    public void Goes_on_when_it_is_moved_from_the_field_into_a_canvas()
    {
        var system = Place(new Emitter { Bursts = [new(1)], Lifetime = 5, Speed = 1, RateOverWay = 1 });
        system.LeavesBehind = true;
        system.Transform.Position = new Vector3(3, 0, 3);
        system.Play();
        Run(1);
        Assert.Equal(new Vector3(3, 1, 3), system.Cloud!.Living[0].Place, Near);

        var canvas = SceneObject.Rect("Canvas").Add<Canvas>();
        system.Transform.SetParent(canvas.Transform, keepWorld: false);
        (system.Transform.LocalPosition, system.Transform.LocalScale) = (new Vector3(200, 100, 0), new Vector3(50));
        Run(1);

        Assert.Equal(1, system.Count); // the leap is no way flown
        Assert.Equal(system.Transform.TransformPoint(new Vector3(0, 2, 0)), system.Cloud!.Living[0].Place, Near);
    }

    static readonly IEqualityComparer<Vector3> Near = EqualityComparer<Vector3>.Create(
        (a, b) => Vector3.Distance(a, b) < 0.01f * Math.Max(1, a.Length()));

    [Fact]
    public void Heirs_begin_where_particles_end_and_copies_have_their_own()
    {
        var drops = Place(Sparks(0.5f, new Burst(2)));
        drops.Heir = Place(new Emitter { Lifetime = 1 }, drops.Transform);
        drops.HeirCount = 3;
        var copy = Template.From(drops.Owner).Instantiate().Get<ParticleSystem>()!;
        copy.Transform.Position = new Vector3(5, 0, 0);
        copy.Play();
        Run(0.6f);
        Assert.Equal(6, copy.Heir!.Count);
        Assert.Equal(0, drops.Heir.Count);
        Assert.Same(drops.Emitter, copy.Emitter);
        foreach (var ring in copy.Heir.Cloud!.Living)
            Assert.Equal(new Vector3(0, 1, 0), ring.Place, Near);
    }
}
