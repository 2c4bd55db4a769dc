using System.Numerics;
using Engine.Physics;
using Engine.Rendering;
using Vorneth;

namespace Game.Tests.Field;

public sealed class PlacedObjectTests : IDisposable
{
    sealed class Thing : ObjectBase
    {
        public int Taps, Edits;
        protected override bool IsEditable => true;
        protected override float MewkinWaitPointZoneScale => 1.2f;
        protected override void OnTapAction() => Taps++;
        public override void StartEditMode(EditModeParam? data) => Edits++;
    }

    readonly Island island = new();
    readonly Thing thing;
    readonly Material paint;

    public PlacedObjectTests()
    {
        island.Data.UserUnlockedGameFeature.Save([
            new Mewkin2.Net.UserUnlockedGameFeature { GameFeature = (int)Mewkin2.Net.GameFeature.FacilityEdit },
        ]);
        thing = new SceneObject("thing").Add<Thing>();
        thing.Owner.Add<BoxCollider>();
        var model = new SceneObject("mdl_thing", thing.Transform).Add<MeshRenderer>();
        model.SharedMaterial = new Material("Toon") { Color = new Color(0.8f, 0.6f, 0.4f) };
        thing.Init();
        thing.SetUpRendering();
        thing.SetUpPhysics();
        paint = model.SharedMaterial!;
    }

    public void Dispose() => island.Dispose();

    void Run(float seconds)
    {
        for (var time = 0f; time < seconds; time += 1 / 30f)
        {
            thing.Execute();
            island.Step();
        }
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(3, false)]
    public void What_hides_somebody_who_talks_fades_until_the_talk_is_over(float aside, bool isHiding)
    {
        var area = new SceneObject("area").Add<AreaControl>();
        thing.Transform.SetParent(area.Transform);
        using (var sight = new FreeSight(area, width: 0.4f))
        {
            sight.Look(new Vector3(aside, 2.5f, -4), new Vector3(aside, 0, 1));
            Run(0.5f);
            Assert.Equal(isHiding, thing.IsApplyVanish);
        }
        Run(0.5f);
        Assert.False(thing.IsApplyVanish);
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(0, false)]
    public void A_house_fades_for_those_behind_it_not_for_those_inside(float behind, bool isHiding)
    {
        ServiceLocator<IFacilityManager>.Bind(new FieldFacilities { Houses = [thing] });
        using var sight = new FreeSight(new SceneObject("area").Add<AreaControl>(), width: 0.2f);
        sight.Look(new Vector3(0, 2.5f, -4), new Vector3(0, -0.2f, behind));
        Assert.Equal(isHiding, thing.IsForceVanish);
    }

    [Fact]
    public void A_cart_that_hides_somebody_who_talks_leaves_with_its_wheels()
    {
        var area = new SceneObject("area").Add<AreaControl>();
        var cart = new SceneObject("cart", area.Transform);
        var (body, wheel, neighbour) = (Part(cart, 0), Part(cart, 0.9f), Part(area.Owner, 1.8f));
        using (var sight = new FreeSight(area, width: 0.2f))
        {
            sight.Look(new Vector3(0, 1, -4), new Vector3(0, 0, 1));
            Assert.Equal((false, false, true), (body.Enabled, wheel.Enabled, neighbour.Enabled));
        }
        Assert.True(body.Enabled && wheel.Enabled);

        static MeshRenderer Part(SceneObject thing, float x)
        {
            var part = new SceneObject("part", thing.Transform).Add<MeshRenderer>();
            part.Mesh = new Mesh { Positions = [new(-0.5f, 0, -0.5f), new(0.5f, 2, 0.5f), new(0.5f, 0, 0)], Triangles = [0, 1, 2] };
            part.Mesh.Changed();
            part.Transform.LocalPosition = new Vector3(x, 0, 0);
            return part;
        }
    }

    void Press(float seconds)
    {
        var finger = thing.Owner.Get<ITapHandler>()!;
        finger.OnTapDown();
        Run(seconds);
        finger.OnTapLeave();
        if (seconds <= 0.3f)
            finger.OnTapUp();
    }

    [Fact]
    public void A_short_tap_uses_it_and_a_long_one_moves_it()
    {
        Press(0.1f);
        Assert.Equal((1, 0), (thing.Taps, thing.Edits));
        Press(0.5f);
        Assert.Equal((1, 0), (thing.Taps, thing.Edits));
        Press(0.9f);
        Assert.Equal((1, 1), (thing.Taps, thing.Edits));
        Run(0.3f);
        Assert.Equal(Vector3.One, thing.Model.LocalScale);
    }

    [Fact]
    public void Tints_and_fades_keep_out_of_each_others_way()
    {
        thing.VanishTargetValue = 0.5f;
        thing.Hide(true);
        thing.SetColor(new Color(1f, 0f, 0f, 0.3f));
        Assert.Equal(new Color(1f, 0f, 0f, 0.5f), paint.Color);
        Assert.True(paint.IsEnabled("ENABLE_DITHER"));

        thing.SetDefaultColor();
        Assert.Equal(new Color(0.8f, 0.6f, 0.4f, 0.5f), paint.Color);
        thing.EndVanish(true);
        Assert.Equal(new Color(0.8f, 0.6f, 0.4f), paint.Color);
    }

    [Fact]
    public void Hiding_takes_it_away_whatever_part_of_it_is_just_appearing()
    {
        thing.RegistOverrideVanishObject(thing.Model.Owner, 0f, 0f);
        thing.RegistOverrideVanishObject(thing.Model.Owner, 1f, 0.5f);
        Run(0.2f);
        thing.Hide(false);
        Run(1f);
        Assert.False(thing.Renderers[0].Enabled);
        thing.EndVanish(true);
        Assert.Equal(1f, paint.Color.A);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_was_hidden_is_solid_again_whether_or_not_it_fades_for_the_camera(bool isVanish)
    {
        thing.isVanish = isVanish;
        thing.Hide(false);
        Run(1f);
        thing.Show(false);
        Run(1f);
        Assert.Equal((false, true, 1f), (thing.IsApplyVanish, thing.Colliders[0].Enabled, paint.Color.A));
    }

    [Fact]
    public void Mewkins_wait_around_it_and_not_on_it()
    {
        island.Enter();
        thing.Transform.Position = new Vector3(0.5f, 0, 0.5f);
        thing.SetUpPhysicsAgain();

        thing.UpdateMewkinWaitPoints();

        var path = island.Field.Path;
        Assert.False(thing.IsMewkinWaitPoint(path.GetNearPoint(new Vector3(0.5f, 0, 0.5f))));
        var first = thing.GetMewkinWaitPoint()!;
        Assert.Equal(1f, Vector3.Distance(first.WorldPos, thing.Transform.Position), 3);
        first.Lock(new Walker());
        Assert.NotSame(first, thing.GetMewkinWaitPoint());
    }
}
