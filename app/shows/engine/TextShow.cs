/*
 * Stacks sample texts as cards in a scrolling column, one for each ability of the text engine. A
 * helper makes the card and its label and returns the label, so that a row can be given more, as
 * the last one is: it takes touches and carries a component that answers a tap on its link.
 */
using System.Numerics;
using Engine.Text;
using Engine.UI;
using static App.Shows.Page;

namespace App.Shows;

/// <summary>What texts can do: tags, readings, images, line ends, and what happens where there is no room.</summary>
static class TextShow
{
    [Show("texts")]
    static void Build()
    {
        var canvas = SceneObject.Rect("Canvas").Add<Canvas>();
        var panel = Box<Image>("Panel", canvas.Transform, new Vector2(0.5f), default, new Vector2(1008, 1480));
        Dress(panel, Skin("panel"));
        var rows = List<VerticalLayout>(panel.Transform, new Vector2(0, -740), new Vector2(920, 1400));
        rows.Spacing = 20;
        rows.ControlWidth = true;
        rows.ControlHeight = true;
        rows.ExpandWidth = true;
        // The name must be known before a row uses it in a sprite tag.
        TextSprites.Add("paw", Icon("paw"));

        Row(rows, "<size=52><b>おおきく</b></size> <size=26>ちいさく</size> <i>ななめ</i> <color=#FF497C>だいじ</color>");
        Row(rows, "<ruby=こうちゃ>紅茶</ruby>と <ruby=くだもの>果物</ruby>を <ruby=しま>島</ruby>の みんなに");
        Row(rows, "<sprite=paw> を <color=#FF7E3D>3こ</color> あつめてニャ <sprite=paw><sprite=paw><sprite=paw>");
        Row(rows, "「きょうは、はれ。」だから、おさんぽに いくニャ！あしたの てんきも きになる…と、とらの Mewkin が いったニャ。");
        Row(rows, "<align=left>ひだり</align><br><align=center>まんなか</align><br><align=right>みぎ</align>");
        Row(rows, "くっつく<space=-8>もじと<space=80>はなれる もじ");
        Row(rows, "ふちと かげ", new TextStyle
        {
            Weight = FontWeight.ExtraBold, Outline = 6, OutlineColor = Ink, ShadowOffset = new Vector2(0, -8),
            ShadowColor = Color.Hex("#7A6FA8"),
        }, 60, Color.White);
        // Wrapping is off in this row and the next, or the text would go on to a second line
        // instead of running out of room.
        Row(rows, "はいりきらない ながい なまえは てんてんに なるニャ", new TextStyle { Wrap = false, Overflow = TextOverflow.Ellipsis });
        Row(rows, "はいりきらない ながい なまえは ちいさく なるニャ", new TextStyle { Wrap = false, Overflow = TextOverflow.Shrink });
        var link = Row(rows, "<link=home><color=#44938B>ここを さわると</color></link> なにか おこるかも");
        // Makes the label itself catch the finger. The answering component sits on the same
        // object, where it looks for its label.
        link.TouchTarget = true;
        link.Owner.Add<LinkAnswer>();
    }

    /// <summary>
    /// The card has a layout of its own, so its height follows the text plus 20 above and below.
    /// Leaving out the colour gives Ink, which can't be a default value as it is no constant.
    /// </summary>
    static Label Row(VerticalLayout rows, string text, TextStyle? style = null, float size = 38, Color? color = null)
    {
        var card = SceneObject.Rect("Row", rows.Transform).Add<Image>();
        Dress(card, Skin("card"));
        var layout = card.Owner.Add<VerticalLayout>();
        layout.Padding = new Vector4(36, 20, 36, 20);
        layout.ControlWidth = true;
        layout.ControlHeight = true;
        layout.ExpandWidth = true;
        return Write("Text", card.Transform, text, size, color ?? Ink, style);
    }

    sealed class LinkAnswer : Component, IPointerClick
    {
        /// <summary>
        /// Taps beside the link do nothing. The new text has no link tag, so the answer comes once.
        /// </summary>
        public void OnPointerClick(PointerEvent e)
        {
            if (Owner.Get<Label>() is { } label && label.LinkAt(e.Position) is "home")
                label.Text = "おかえりニャ！";
        }
    }
}
