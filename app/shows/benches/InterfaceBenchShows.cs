/*
 * Fills the interface with many moving parts, so that the cost of a frame can be measured: a
 * thousand turning pictures, or a list of 200 rows that keeps scrolling. Each show builds its page
 * once, and the small components at the end then change something at every update.
 */
using System.Numerics;
using Engine.UI;
using static App.Shows.Page;

namespace App.Shows;

/// <summary>Fixed pages whose costs are watched.</summary>
static class InterfaceBenchShows
{
    const int Columns = 25;

    [Show("bench-interface")]
    static void Spinning()
    {
        var canvas = SceneObject.Rect("Canvas").Add<Canvas>();
        var cats = new[] { Icon("cat"), Icon("friends"), Icon("cat-asleep") };
        for (var i = 0; i < 1000; i++)
        {
            // Fills rows of 25 from the corner at zero: picture 26 stands in column 1 of row 1, at
            // (65, 72).
            var cat = Box<Image>(
                "Cat", canvas.Transform, Vector2.Zero, new Vector2(i % Columns * 43 + 22, i / Columns * 48 + 24),
                new Vector2(44));
            cat.Sprite = cats[i % cats.Length];
            cat.Owner.Add<Spin>();
        }
    }

    [Show("bench-list")]
    static void LongList()
    {
        var canvas = SceneObject.Rect("Canvas").Add<Canvas>();
        var panel = Box<Image>("Panel", canvas.Transform, new Vector2(0.5f), default, new Vector2(1008, 1700));
        Dress(panel, Skin("panel"));
        var rows = List<VerticalLayout>(panel.Transform, new Vector2(0, -850), new Vector2(900, 1560));
        (rows.Spacing, rows.ControlWidth, rows.ExpandWidth) = (16, true, true);
        var (skin, cat) = (Skin("card"), Icon("cat"));
        for (var i = 0; i < 200; i++)
        {
            var row = SceneObject.Rect($"Row{i}", rows.Transform).Add<Image>();
            row.Rect.SizeDelta = new Vector2(800, 150);
            Dress(row, skin);
            Box<Image>("Cat", row.Transform, new Vector2(0, 0.5f), new Vector2(90, 0), new Vector2(110)).Sprite = cat;
            Write("Name", row.Transform, $"{i + 1}ばんめの ねこ", 38, Ink);
        }
        // The rows' layout lies somewhere inside the scrolling part, so that is looked up among
        // the parents. Wander must sit on the same object, as it asks its own object for the
        // ScrollRect.
        rows.Owner.FindInParents<ScrollRect>()!.Owner.Add<Wander>();
    }

    sealed class Spin : Component
    {
        /// <summary>
        /// The remainder is taken before the cast to float, so the angle stays exact however long
        /// the bench runs. One turn takes about 3.1 seconds.
        /// </summary>
        protected override void OnUpdate()
            => Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, (float)(Clock.Now * 2 % MathF.Tau));
    }

    /// <summary>Scrolls up and down for ever.</summary>
    sealed class Wander : Component
    {
        /// <summary>
        /// The cosine is moved into the range 0 to 1; a full trip there and back takes about 12.6
        /// seconds.
        /// </summary>
        protected override void OnUpdate() => Get<ScrollRect>()!.SetNormalized(1, 0.5f + 0.5f * MathF.Cos((float)Clock.Now * 0.5f));
    }
}
