/*
 * Shows a running AI state machine as boxes and arrows on a canvas, joined to the character by
 * three puffs. Every late update GraphView finds the innermost machine and its active state,
 * rebuilds the card if the machine changed, recolours if the state changed, and then places
 * everything anew. Draw fills the boxes along with the Places and Lines of WayLines, which turns
 * them into arrow meshes. That order matters: Draw forgets the shown state, so Light always
 * follows it, and Place needs the panel that Draw made.
 */
using System.Numerics;
using Engine.Rendering;
using Engine.Text;
using Engine.UI;
using Vorneth.StateMachineAssets;

namespace App.Shows;

/// <summary>
/// Draws what somebody thinks, in the lower half of the screen: the innermost running machine of its AI from the start
/// downwards, with the active state lit and the way that led there.
/// </summary>
sealed class GraphView : Component
{
    const int MostInRow = 3;
    const float TitleHeight = 66, Margin = 34, Inset = 20;

    static readonly Color Card = Color.Hex("#FFFBF0"), Lit = Color.Hex("#FFC93C"), Calm = Color.Hex("#F3E3C3");
    static readonly Vector2 BoxSize = new(302, 100), Gap = new(26, 58);

    /// <summary>
    /// Holds the boxes of the drawn machine only; Draw empties it when the old card goes.
    /// </summary>
    readonly Dictionary<StateParam, Image> boxes = [];
    readonly Image[] puffs = new Image[3];
    /// <summary>
    /// Follow sets runner and camera after adding the component, so OnCreate does without them.
    /// </summary>
    AIRunner runner = null!;
    Camera camera = null!;
    /// <summary>
    /// What the card shows now, compared each frame to avoid needless rebuilding. A null shown
    /// state means that no way into the active one is known yet.
    /// </summary>
    StateMachineAsset? drawn;
    StateParam? shown;
    RectTransform? panel;
    WayLines ways = null!;

    public static void Follow(AIRunner runner, Camera camera)
    {
        var view = SceneObject.Rect("Thoughts").Add<Canvas>().Owner.Add<GraphView>();
        (view.runner, view.camera) = (runner, camera);
    }

    protected override void OnCreate()
    {
        var cloud = Assets.Load<SpriteSheet>("effect/paper")["thought"];
        for (var i = 0; i < puffs.Length; i++)
        {
            // The sizes grow from 46 over 72 to 98, so the puffs swell from the head towards the
            // card.
            puffs[i] = Page.Box<Image>("Puff", Transform, Vector2.Zero, Vector2.Zero, new Vector2(46 + 26 * i));
            puffs[i].Sprite = cloud;
        }
    }

    protected override void OnLateUpdate()
    {
        // A runner that is gone, has nothing on its stack or has no active child counts as not
        // thinking, and card and puffs are hidden.
        var evaluator = runner.IsAlive() ? runner.Peek()?.SMEvaluator : null;
        var isThinking = evaluator?.ActiveChild is not null;
        panel?.Owner.SetActive(isThinking);
        foreach (var puff in puffs)
            puff.Owner.SetActive(isThinking);
        if (!isThinking)
            return;
        var (machine, active) = Innermost(evaluator!.StateMachine, evaluator.ActiveChild!);
        if (machine != drawn)
            Draw(machine);
        // After a Draw shown is null, so this holds even if the active state is the same as
        // before.
        if (active != shown)
            Light(active);
        Place();
    }

    /// <summary>
    /// Goes down as long as a state has an active child and is a sub-state. If A in machine M runs
    /// S, and B is active in S, the result is S and B.
    /// </summary>
    static (StateMachineAsset, StateParam) Innermost(StateMachineAsset machine, StateInstance state)
        => state is { ActiveChild: { } inner, Param: SubStateParam sub } ? Innermost(sub.InnerStateMachine, inner) : (machine, state.Param);

    void Light(StateParam active)
    {
        foreach (var (state, box) in boxes)
            box.Color = state == active || state.IsAnyState ? Lit : Calm;
        // Reads shown before it is overwritten below: the pair is the previous and the new state.
        // After a rebuild the first part is null, which matches no line.
        ways.Taken = (shown, active);
        ways.MarkVertices();
        shown = active;
    }

    /// <summary>Below the middle, with small clouds that lead up to the head.</summary>
    void Place()
    {
        var area = Owner.RectTransform.Rect;
        // The tighter of two fits: full width, or lower half. An area of 1080 by 1920 and a card
        // of 1026 by 392 give 1.01 and 2.40, so 1.01 is used; the next line caps it at 1.15.
        var scale = Math.Min((area.Width - 2 * Inset) / panel!.Size.X, (area.Height / 2 - Inset) / panel.Size.Y);
        panel.LocalScale = new Vector3(Math.Min(scale, 1.15f));
        panel.AnchoredPosition = new Vector2(area.Width / 2, Inset);
        var head = camera.WorldToScreen(runner.Transform.Position + new Vector3(0, 0.9f, 0));
        // Subtracting area.Min turns local coordinates into distances from the lower left corner,
        // which the puffs' positions use.
        var from = Owner.RectTransform.ToLocal(new Vector2(head.X, head.Y)) - area.Min + new Vector2(130, -40);
        var to = new Vector2(area.Width * 0.7f, Inset + panel.Size.Y * panel.LocalScale.Y);
        // The fractions are about 0.13, 0.47 and 0.8, so no puff sits right on the head or on the
        // card's edge.
        for (var i = 0; i < puffs.Length; i++)
            puffs[i].Rect.AnchoredPosition = Vector2.Lerp(from, to, (i + 0.4f) / puffs.Length);
    }

    void Draw(StateMachineAsset machine)
    {
        // Boxes and arrows are children of the panel and go with it, hence the cleared dictionary
        // and the new WayLines below.
        panel?.Owner.Destroy();
        boxes.Clear();
        (drawn, shown) = (machine, null);
        // Turns the asset's layout on its side: states with the same X form a row, rows follow X
        // downwards, and Y orders them from left to right because GroupBy keeps the sorted order.
        // Five states with one X become rows of three and two.
        var rows = machine.States
            .OrderBy(static state => state.Rect.Min.Y)
            .GroupBy(static state => state.Rect.Min.X)
            .OrderBy(static row => row.Key)
            .SelectMany(static row => row.Chunk(MostInRow)).ToArray();
        // The last box has no gap after it: three boxes take 3 * 328 - 26 = 958. The height below
        // is worked out the same way.
        var width = rows.Max(static row => row.Length) * (BoxSize.X + Gap.X) - Gap.X;
        var card = Page.Box<Image>(
            "Card", Transform, Vector2.Zero, Vector2.Zero,
            new Vector2(width + 2 * Margin, rows.Length * (BoxSize.Y + Gap.Y) - Gap.Y + 2 * Margin + TitleHeight));
        Page.Dress(card, Page.Skin("card"));
        (card.Color, panel) = (Card, card.Rect);
        panel.Pivot = new Vector2(0.5f, 0);
        var title = Page.Write("Title", panel, machine.Name, 44, Page.Ink, new TextStyle { Weight = FontWeight.ExtraBold });
        title.Rect.OffsetMin = new Vector2(0, panel.Size.Y - TitleHeight - Margin);
        ways = SceneObject.Rect("Ways", panel).Add<WayLines>();
        ways.Rect.Stretch();
        ways.Half = BoxSize / 2;
        // Each row is centred by itself: three boxes sit at -328, 0 and 328 from the middle, two
        // at -164 and 164.
        for (var row = 0; row < rows.Length; row++)
            for (var i = 0; i < rows[row].Length; i++)
                AddBox(rows[row][i], new Vector2(panel.Size.X / 2 + (i - (rows[row].Length - 1) / 2f) * (BoxSize.X + Gap.X),
                    panel.Size.Y - TitleHeight - Margin - BoxSize.Y / 2 - row * (BoxSize.Y + Gap.Y)));
        // Each NextState must be among the machine's states, since WayLines looks up both ends in
        // Places.
        foreach (var state in machine.States)
            foreach (var way in state.Transitions)
                ways.Lines.Add((state, way.NextState));
    }

    void AddBox(StateParam state, Vector2 at)
    {
        var box = boxes[state] = Page.Box<Image>(state.Name, panel!, Vector2.Zero, at, BoxSize);
        ways.Places[state] = at;
        Page.Dress(box, Page.Skin("card"));
        // Actions without readable text are dropped; if none remain, the box shows just the
        // state's name.
        var steps = string.Join(", ", state.Actions.Select(static step => step.GetReadableString()).Where(static text => text.Length > 0));
        var name = Page.Write("Name", box.Transform, steps.Length > 0 ? $"{state.Name}\n<size=24>{steps}</size>" : state.Name, 33, Page.Ink,
            new TextStyle { Weight = FontWeight.Bold, Overflow = TextOverflow.Shrink, SmallestSize = 18 });
        (name.Rect.OffsetMin, name.Rect.OffsetMax) = (new Vector2(14, 8), new Vector2(-14, -8));
    }
}

/// <summary>Arrows from box to box; the one that was taken last stands out.</summary>
sealed class WayLines : Graphic
{
    const float Thickness = 4, Head = 13;

    static readonly Color Way = Color.Hex("#DCC9A6"), Last = Color.Hex("#FF8A47");

    public readonly List<(StateParam From, StateParam To)> Lines = [];
    public readonly Dictionary<StateParam, Vector2> Places = [];

    /// <summary>Of every box, from its middle to its corner.</summary>
    public Vector2 Half;

    public (StateParam? From, StateParam? To) Taken;

    protected override void Draw(CanvasMesh mesh)
    {
        mesh.Use(null);
        // Two passes put the taken way into the mesh last, after the ones it may cross.
        foreach (var (from, to) in Lines)
            if ((from, to) != Taken)
                Draw(mesh, from, to, Way, 1);
        foreach (var (from, to) in Lines)
            if ((from, to) == Taken)
                Draw(mesh, from, to, Last, 1.8f);
    }

    void Draw(CanvasMesh mesh, StateParam from, StateParam to, Color color, float weight)
    {
        // A way back to its own box has no direction, and normalizing a zero vector would give
        // NaN.
        if (from == to)
            return;
        var along = Vector2.Normalize(Places[to] - Places[from]);
        // Two ways between the same boxes run side by side.
        var side = new Vector2(-along.Y, along.X);
        // The side turns with the direction: going right shifts by +13 in Y, going left by -13, so
        // a pair lies 26 apart.
        var shift = Rect.Rect.Min + side * Head;
        // WayOut makes arrows begin and end at the box edges. With half sizes 151 and 50 it gives
        // 151 for a level way and 50 for an upright one; its 0.001 keeps the division from hitting
        // zero.
        var (start, end) = (Places[from] + shift + along * WayOut(along), Places[to] + shift - along * WayOut(along));
        var (neck, wide, thick) = (end - along * Head * 1.4f * weight, side * Head * 0.75f * weight, side * Thickness / 2 * weight);
        AddQuad(mesh, start - thick, start + thick, neck + thick, neck - thick, color);
        // The head is a triangle: the repeated last corner leaves the quad's second triangle
        // without area.
        AddQuad(mesh, neck + wide, end, neck - wide, neck - wide, color);
    }

    /// <summary>How far it is to the edge of a box from its middle.</summary>
    float WayOut(Vector2 along) => Math.Min(Half.X / Math.Max(MathF.Abs(along.X), 0.001f), Half.Y / Math.Max(MathF.Abs(along.Y), 0.001f));

    /// <summary>
    /// Corners must run around the outline, as both triangles share the diagonal from a to c.
    /// </summary>
    static void AddQuad(CanvasMesh mesh, Vector2 a, Vector2 b, Vector2 c, Vector2 d, Color color)
    {
        var packed = color.Packed();
        var first = mesh.Add(a, Vector2.Zero, packed);
        mesh.Add(b, Vector2.Zero, packed);
        mesh.Add(c, Vector2.Zero, packed);
        mesh.Add(d, Vector2.Zero, packed);
        mesh.AddTriangle(first, first + 1, first + 2);
        mesh.AddTriangle(first, first + 2, first + 3);
    }
}
