using System.Numerics;
using Engine.Particles;
using Engine.Text;
using Engine.UI;

namespace Game.Tests.Ui;

public class TextParticleTests
{
    /// <summary>The letters that fly may have to be drawn anew, somewhere else, when many others need room.</summary>
    [Fact]
    public void A_text_keeps_its_letters_while_it_flies()
    {
        var world = new World();
        var canvas = SceneObject.Rect("Canvas").Add<Canvas>();
        var draft = SceneObject.DraftRect("Cheer");
        var cheer = draft.Add<TextParticleSystem>();
        cheer.particle = draft.Add<ParticleSystem>();
        draft.Add<ParticleRenderer>();
        cheer.text = SceneObject.Rect("Text", draft.Transform).Add<Label>();
        (cheer.text.Text, cheer.text.Rect.SizeDelta) = ("ニャ！", new Vector2(400, 100));
        var flying = Template.From(draft).Instantiate<TextParticleSystem>(canvas.Transform);
        world.Step(0.1f);
        var letters = flying.Get<ParticleRenderer>()!.Mesh!;
        Assert.Equal((12, false), (letters.Positions.Length, flying.text!.Enabled));

        var (face, before) = (FontFace.For(FontWeight.Bold), GlyphPages.Generation);
        for (var size = 200f; GlyphPages.Generation == before && size < 500f; size += 0.25f)
            GlyphPages.Get(face, face.Glyph('ニ').Id, size);
        Assert.NotEqual(before, GlyphPages.Generation);
        world.Step(0.1f);

        var drawn = flying.text.Block;
        Assert.Equal(GlyphPages.Generation, drawn.Generation);
        Assert.Equal(drawn.Quads.Select(static quad => quad.UvMin), letters.Uvs.Where(static (_, corner) => corner % 4 == 0));
    }
}
