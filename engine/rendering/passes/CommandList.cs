using System.Numerics;

namespace Engine.Rendering;

/// <summary>
/// Drawing outside of the cameras, with a view and projection of its own: gathered anywhere, done by <see cref="Run"/>,
/// as often as wanted.
/// </summary>
public sealed class CommandList
{
    delegate void Deed(CommandRunner run, in Step step);

    /// <summary>What is to be done, and with what. A list that is gathered anew takes no memory for it.</summary>
    readonly record struct Step(Deed Do)
    {
        public object? What { get; init; }
        public Material? Material { get; init; }
        public ValueTable? Values { get; init; }
        public Color? Color { get; init; }
        public int Slot { get; init; }
        public Matrix4x4 Place { get; init; }
        public Matrix4x4 Projection { get; init; }
    }

    readonly List<Step> steps = [];

    /// <summary>Draws into this texture from here on.</summary>
    public void SetTarget(RenderTexture target)
        => steps.Add(new Step(static (run, in step) => run.SetTarget((RenderTexture)step.What!)) { What = target });

    /// <summary>Clears the target's depth, and its colour unless that is null.</summary>
    public void Clear(Color? color)
        => steps.Add(new Step(static (run, in step) => run.Device.Clear(step.Color)) { Color = color });

    public void SetView(Matrix4x4 view, Matrix4x4 projection)
        => steps.Add(new Step(static (run, in step) => run.SetView(step.Place, step.Projection)) { Place = view, Projection = projection });

    /// <summary>Switches a keyword for all that is drawn from here on, also after this list.</summary>
    public void SetKeyword(string name, bool on)
        => steps.Add(new Step(on
            ? static (_, in step) => Keywords.Enable((string)step.What!)
            : static (_, in step) => Keywords.Disable((string)step.What!)) { What = name });

    /// <summary>Draws one slot of a mesh.</summary>
    public void Draw(Mesh mesh, Matrix4x4 place, Material material, int slot = 0, ValueTable? values = null)
        => steps.Add(new Step(
            static (run, in step) => run.Draw((Mesh)step.What!, step.Place, step.Material!, step.Slot, step.Values))
            {
                What = mesh, Place = place, Material = material, Slot = slot, Values = values,
            });

    /// <summary>Draws what these renderers show when the list runs, each with its own materials or all with one.</summary>
    public void Draw(IReadOnlyList<Renderer> renderers, Material? instead = null)
        => steps.Add(new Step(
            static (run, in step) => run.Draw((IReadOnlyList<Renderer>)step.What!, step.Material))
            {
                What = renderers, Material = instead,
            });

    /// <summary>Draws a material over the whole target.</summary>
    public void Fill(Material material)
        => steps.Add(new Step(static (run, in step) => run.Fill(step.Material!)) { Material = material });

    public void Reset() => steps.Clear();

    public void Run()
    {
        var runner = CommandRunner.Current ?? throw new InvalidOperationException("there is no window to draw with");
        runner.Begin();
        foreach (var step in steps)
            step.Do(runner, step);
    }
}
