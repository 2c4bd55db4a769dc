using System.Numerics;
using Engine.Particles;

namespace Game.Tests.Rendering;

public class EffectManagerTests
{
    readonly World world = new();
    readonly EffectManager effects = new SceneObject("Effects").Add<EffectManager>();

    public EffectManagerTests()
    {
        var draft = SceneObject.Draft("puff");
        var system = new SceneObject("system", draft.Transform).Add<ParticleSystem>();
        (system.Emitter, system.Duration) = (new Emitter { Bursts = [new(3)], Lifetime = 0.2f }, 0.1f);
        effects.AddPool(1, Template.From(draft).Root);
    }

    void Wait(float seconds)
    {
        for (var i = 0; i < seconds * 30; i++)
            world.Step(1 / 30f);
    }

    [Fact]
    public void What_is_played_once_comes_back_and_is_used_again()
    {
        var ended = 0;
        var first = effects.PlayOneShot(1, new Vector3(1, 2, 3));
        var second = effects.PlayOneShotForUI(1, world.FindByName("Effects")!.Transform, Vector3.One, isWorld: false, () => ended++);
        second.SetScale(new Vector3(5));
        Assert.NotSame(first, second);
        Assert.Equal(new Vector3(1, 2, 3), first.Transform.Position);
        world.Step(1 / 30f);
        Assert.True(first.IsPlaying && first.Owner.Active);

        Wait(1);
        Assert.Equal(1, ended);
        Assert.False(first.Owner.Active || effects.Return(first));
        Assert.Equal([first, second], new[] { effects.Rent(1)!, effects.Rent(1)! }.OrderBy(copy => copy == second));
        Assert.Equal(Vector3.One, second.Owner.Find<ParticleSystem>(inactive: true)!.Transform.LocalScale);
    }

    [Fact]
    public void What_is_destroyed_with_what_carried_it_is_never_lent_out_again()
    {
        var carrier = new SceneObject("Cat");
        var effect = effects.PlayOneShot(1, carrier.Transform);
        carrier.DestroyNow();
        Wait(1);
        Assert.False(effects.Return(effect));
        Assert.All(new[] { effects.Rent(1)!, effects.Rent(1)! }, copy => Assert.True(copy.IsAlive()));
    }

    [Fact]
    public void Whoever_ends_a_play_too_late_ends_no_other()
    {
        var over = new EffectPlay(effects.PlayOneShot(1, Vector3.Zero));
        Wait(1);
        var next = effects.PlayOneShot(1, Vector3.Zero);
        over.Stop();
        Assert.True(next.Owner.Active);
        new EffectPlay(next).Stop();
        Assert.False(next.Owner.Active);
    }

    [Fact]
    public void An_effect_that_is_not_loaded_is_an_error_of_the_caller()
        => Assert.Throws<InvalidOperationException>(() => effects.PlayOneShot(2, Vector3.Zero));

    [Fact]
    public void What_nobody_has_loaded_is_told_once_with_whoever_wants_it()
    {
        var loads = new AskedLoads("effect");
        using var reports = new Hearing();
        loads.Miss(1);
        loads.Watch();
        loads.Add(2);
        foreach (var id in (int[])[0, 2, 3, 3])
            loads.Miss(id);
        Assert.Matches($"effect 3 .*\n.*{nameof(What_nobody_has_loaded_is_told_once_with_whoever_wants_it)}", Assert.Single(reports));
    }
}
