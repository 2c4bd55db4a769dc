using System.Numerics;
using Engine;
using Engine.Rendering;
using Engine.Text;
using Engine.UI;
using Mewkin2;
using Vorneth.StateMachineAssets;
using Vorneth.VisualScripting;

namespace App.Shows;

/// <summary>Draws what somebody thinks: the innermost running machine of its AI, with the active state lit, beside its head.</summary>
sealed class GraphView : Component
{
    static readonly Color Card = Color.Hex("#FFFBF0"), Lit = Color.Hex("#FFC93C"), Calm = Color.Hex("#F0DDB8");
    static readonly Vector2 Margin = new(36, 32);
    const float TitleHeight = 52;

    readonly Dictionary<StateParam, Image> boxes = [];
    AIRunner runner = null!;
    Camera camera = null!;
    StateMachineAsset? drawn;
    RectTransform? panel;

    public static void Follow(AIRunner runner, Camera camera)
    {
        var view = SceneObject.Rect("Thoughts").Add<Canvas>().Owner.Add<GraphView>();
        (view.runner, view.camera) = (runner, camera);
    }

    protected override void OnLateUpdate()
    {
        if (!runner.IsAlive() || runner.Peek()?.SMEvaluator is not { ActiveChild: { } outermost } evaluator)
        {
            panel?.Owner.SetActive(false);
            return;
        }
        var (machine, active) = Innermost(evaluator.StateMachine, outermost);
        if (machine != drawn)
            Draw(machine);
        panel!.Owner.SetActive(true);
        foreach (var (state, box) in boxes)
            box.Color = state == active || state.IsAnyState ? Lit : Calm;
        Place();
    }

    static (StateMachineAsset, StateParam) Innermost(StateMachineAsset machine, StateInstance state)
        => state is { ActiveChild: { } inner, Param: SubStateParam sub } ? Innermost(sub.InnerStateMachine, inner) : (machine, state.Param);

    /// <summary>To the upper right of the head, but within the screen.</summary>
    void Place()
    {
        var head = camera.WorldToScreen(runner.Transform.Position + new Vector3(0, 1.3f, 0));
        var area = Owner.RectTransform.Rect;
        var scale = Math.Min(1f, area.Width / panel!.Size.X);
        panel.LocalScale = new Vector3(scale);
        var at = Owner.RectTransform.ToLocal(new Vector2(head.X, head.Y));
        panel.AnchoredPosition = Vector2.Clamp(at - area.Min, Vector2.Zero, Vector2.Max(Vector2.Zero, area.Size - panel.Size * scale));
    }

    void Draw(StateMachineAsset machine)
    {
        panel?.Owner.Destroy();
        boxes.Clear();
        drawn = machine;
        var size = machine.States.Aggregate(Vector2.Zero, static (most, state) => Vector2.Max(most, state.Rect.Max));
        var card = Page.Box<Image>("Card", Transform, Vector2.Zero, Vector2.Zero, size + 2 * Margin + new Vector2(0, TitleHeight));
        Page.Dress(card, Page.Skin("card"));
        (card.Color, panel) = (Card, card.Rect);
        panel.Pivot = Vector2.Zero;
        var title = Page.Write("Title", panel, machine.Name, 36, Page.Ink, new TextStyle { Weight = FontWeight.ExtraBold });
        title.Rect.OffsetMin = new Vector2(0, size.Y + 2 * Margin.Y - 8);
        var arrows = SceneObject.Rect("Ways", panel).Add<WayLines>();
        arrows.Rect.Stretch();
        foreach (var state in machine.States)
        {
            boxes[state] = AddBox(state, size.Y);
            foreach (var way in state.Transitions)
                arrows.Lines.Add((CentreOf(state, size.Y), CentreOf(way.NextState, size.Y)));
        }
    }

    /// <summary>Drawings of machines grow downwards, the interface upwards.</summary>
    static Vector2 CentreOf(StateParam state, float height) => Margin + new Vector2(state.Rect.Center.X, height - state.Rect.Center.Y);

    Image AddBox(StateParam state, float height)
    {
        var box = Page.Box<Image>(state.Name, panel!, Vector2.Zero, CentreOf(state, height), state.Rect.Size);
        Page.Dress(box, Page.Skin("card"));
        var steps = string.Join(", ", state.Actions.Select(static step => step.GetReadableString()).Where(static text => text.Length > 0));
        Page.Write("Name", box.Transform, steps.Length > 0 ? $"{state.Name}\n<size=19>{steps}</size>" : state.Name, 27, Page.Ink, new TextStyle { Weight = FontWeight.Bold, Overflow = TextOverflow.Shrink, SmallestSize = 14 });
        return box;
    }
}

/// <summary>Thin arrows from box to box.</summary>
sealed class WayLines : Graphic
{
    const float Thickness = 3f, Head = 11f;

    public readonly List<(Vector2 From, Vector2 To)> Lines = [];

    protected override void Draw(CanvasMesh mesh)
    {
        mesh.Use(null);
        var corner = Rect.Rect.Min;
        foreach (var (from, to) in Lines)
        {
            var along = Vector2.Normalize(to - from);
            if (float.IsNaN(along.X))
                continue;
            // Two ways between the same boxes run side by side.
            var side = new Vector2(-along.Y, along.X);
            var shift = corner + side * Head;
            var middle = (from + to) / 2 + shift;
            AddTriangles(mesh, from + shift - side * Thickness / 2, from + shift + side * Thickness / 2, to + shift + side * Thickness / 2, to + shift - side * Thickness / 2);
            AddTriangles(mesh, middle - along * Head + side * Head, middle + along * Head, middle - along * Head - side * Head, middle - along * Head);
        }
    }

    void AddTriangles(CanvasMesh mesh, Vector2 a, Vector2 b, Vector2 c, Vector2 d)
    {
        var color = Page.Faint.Packed();
        var first = mesh.Add(a, Vector2.Zero, color);
        mesh.Add(b, Vector2.Zero, color);
        mesh.Add(c, Vector2.Zero, color);
        mesh.Add(d, Vector2.Zero, color);
        mesh.AddTriangle(first, first + 1, first + 2);
        mesh.AddTriangle(first, first + 2, first + 3);
    }
}
