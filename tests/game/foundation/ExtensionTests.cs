using System.Numerics;
using Game.Tests.Island;

namespace Game.Tests.Foundation;

public class ExtensionTests
{
    readonly World world = new();

    [Fact]
    public void Colours_change_in_brightness_and_saturation_alone()
    {
        var colour = new Color(0.8f, 0.4f, 0.2f, 0.5f);
        AssertNear(new Color(0.4f, 0.2f, 0.1f), colour.SetBrightNess(0.4f));
        AssertNear(new Color(0.8f, 0.8f, 0.8f), colour.AddSaturation(-1));
        AssertNear(new Color(0.2f, 0.4f, 0.8f), new Color(0.1f, 0.2f, 0.4f).AddBrightNess(0.4f));
        AssertNear(new Color(2, 2, 2), Color.White.SetBrightNess(2));

        static void AssertNear(Color expected, Color actual)
            => Assert.True(Vector4.Distance(expected, actual) < 1e-4f, $"expected {expected}, got {actual}");
    }

    [Fact]
    public void A_shore_finds_the_players_ears_once_they_are_there()
    {
        var lookout = new Lookout();
        var shore = new SceneObject("shore").Add<TransformFollowAudioListenerOnLine>();
        lookout.Step();
        Assert.Null(shore.Target);

        lookout.Cameras.audioListenerFollowLookAt = new SceneObject("ears").Add<LookAtFollower>();
        lookout.Step(2);
        Assert.Same(lookout.Cameras.audioListenerFollowLookAt.Transform, shore.Target);
    }

    [Fact]
    public void A_follower_on_a_line_stays_as_near_as_it_can()
    {
        var root = new SceneObject("line");
        foreach (var x in (float[])[0, 10])
            new SceneObject("point", root.Transform).Transform.Position = new Vector3(x, 0, 0);
        var target = new SceneObject("target").Transform;
        var template = new SceneObject("listener");
        template.Add<TransformFollowOnLine>().root = root.Transform;
        template.Get<TransformFollowOnLine>()!.Target = target;
        var follower = template.Copy().Transform;

        foreach (var (wanted, found) in new[] { (4f, 4f), (-5f, 0f), (50f, 10f) })
        {
            target.Position = new Vector3(wanted, 7, 0);
            world.Step(0.1f);
            Assert.Equal(new Vector3(found, 0, 0), follower.Position);
        }
    }

    [Fact]
    public void A_snapshot_puts_an_object_back_where_it_was()
    {
        var (home, away) = (new SceneObject("home").Transform, new SceneObject("away").Transform);
        var cat = new SceneObject("cat", home).Transform;
        cat.LocalPosition = new Vector3(1, 2, 3);
        away.Position = new Vector3(9, 9, 9);
        var snapshot = new TransformSnapshot(cat);

        cat.SetParent(away);
        cat.AddLocalPositionX(5);
        cat.Owner.SetActive(false);
        snapshot.Resume();

        Assert.Same(home, cat.Parent);
        Assert.Equal(new Vector3(1, 2, 3), cat.LocalPosition);
        Assert.True(cat.Owner.Active);
    }
}
