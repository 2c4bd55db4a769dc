using System.Numerics;
using Authoring.Models;
using Authoring.Models.Costumes;
using Engine;
using Engine.Rendering;
using Mewkin2;
using Xunit;

namespace Authoring.Tests.Clay;

public class MewkinModelTests
{
    static readonly MewkinWardrobe Wardrobe = new();

    /// <summary>The head turns about its joint. While that point lies well inside both, no turn can open a gap between them.</summary>
    [Fact]
    public void Head_and_body_meet_at_any_turn()
    {
        var joint = Mewkin.Skeleton["j_head"].Position;
        Assert.True(Mewkin.Body.Distance(joint) < -0.08f);
        Assert.True(Mewkin.Head.Distance(joint + new Vector3(0, 0.05f, 0)) < -0.03f);
    }

    [Fact]
    public void Each_vertex_follows_the_joints_beside_it()
    {
        Assert.All(Wardrobe.Head.Weights, w => Assert.Equal(1f, w.W0 + w.W1 + w.W2 + w.W3, 0.001f));
        Assert.StartsWith("j_hand_r", Strongest(Wardrobe.Body, Mewkin.AlongArm(1.3f)));
        Assert.StartsWith("j_tail3", Strongest(Wardrobe.Body, new(0, 0.45f, -0.35f)));
        Assert.StartsWith("j_leg_l", Strongest(Wardrobe.Body, new(-0.09f, 0, 0.08f)));
        Assert.StartsWith("j_ear_l", Strongest(Wardrobe.Head, new(-0.25f, 1.02f, 0)));
        Assert.StartsWith("j_head", Strongest(Wardrobe.Head, new(0, 0.6f, 0.25f)));
    }

    /// <summary>The game's own code finds everything by name, and changes clothes at run time.</summary>
    [Fact]
    public void The_game_can_move_and_dress_the_model()
    {
        _ = new World();
        var mewkin = Wardrobe.Build(Wardrobe.Skin(MewkinFur.Plain), new SceneObject("chara").Transform);
        var model = mewkin.Add<CharaModelControl>();
        Assert.All([model.LeftGrip, model.RightGrip, model.TailJoint, model.FacialJoint, model.HipsJoint], Assert.NotNull);
        Assert.True(model is { HasHeadSkin: true, HasBodySkin: true, BodyDeco: null });

        var costume = SceneObject.Draft("costume");
        Wardrobe.AddBody(costume.Transform, Wardrobe.Skin(MewkinFur.Socks));
        MewkinWardrobe.Dress(costume.Transform, new Overalls());
        model.ChangeBody(Template.From(costume));
        Assert.True(model is { HasBodySkin: true, Body: not null, BodyDeco: not null });
        Assert.DoesNotContain(null, model.BodyDeco!.Bones);
    }

    static string Strongest(Mesh mesh, Vector3 near)
    {
        var vertex = Enumerable.Range(0, mesh.Positions.Length).MinBy(i => Vector3.DistanceSquared(mesh.Positions[i], near));
        return mesh.BoneNames[mesh.Weights[vertex].B0];
    }

    /// <summary>Were two places of the skin to share a spot of the texture, a white paw would leave its mark on the flank.</summary>
    [Fact]
    public void A_fur_wraps_the_body_without_overlap()
    {
        var fur = MewkinFur.Socks;
        var picture = Wardrobe.Skin(fur).MainTexture!;
        var (coat, mesh) = (fur.Body(), Wardrobe.Body);
        var wrong = 0;
        for (var t = 0; t < mesh.Triangles.Length; t += 3)
        {
            var corners = mesh.Triangles[t..(t + 3)];
            var painted = ColorOf(picture, corners.Aggregate(Vector2.Zero, (sum, v) => sum + mesh.Uvs[v]) / 3f);
            var meant = coat.ColorAt(coat.Snap(corners.Aggregate(Vector3.Zero, (sum, v) => sum + mesh.Positions[v]) / 3f));
            if (Vector4.Distance(painted, meant) > 0.25f)
                wrong++;
        }
        // Centres of slivers may lie a pixel beside a pattern's border.
        Assert.InRange(wrong, 0, mesh.Triangles.Length / 3 / 100);
    }

    /// <summary>
    /// Seen small or from the side, a surface takes in what lies around it in the
    /// texture: bare places there are dark dots here.
    /// </summary>
    [Fact]
    public void A_fur_leaves_no_place_of_its_texture_bare()
    {
        var picture = Wardrobe.Skin(MewkinFur.Plain).MainTexture!;
        Assert.DoesNotContain((byte)0, picture.Pixels.Where(static (_, i) => i % 4 == 3));
    }

    static Vector4 ColorOf(Texture picture, Vector2 uv)
    {
        var at = ((int)((1f - uv.Y) * picture.Height) * picture.Width + (int)(uv.X * picture.Width)) * 4;
        return new Vector4(picture.Pixels[at], picture.Pixels[at + 1], picture.Pixels[at + 2], picture.Pixels[at + 3]) / 255f;
    }
}
