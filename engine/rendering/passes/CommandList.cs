using System.Numerics;

namespace Engine.Rendering;

/// <summary>
/// Drawing outside of the cameras, with a view and projection of its own: gathered anywhere, done by <see cref="Run"/>,
/// as often as wanted.
/// </summary>
public sealed class CommandList
{
    readonly List<Action<CommandRunner>> steps = [];

    /// <summary>Draws into this texture from here on.</summary>
    public void SetTarget(RenderTexture target) => steps.Add(run => run.SetTarget(target));

    /// <summary>Clears the target's depth, and its colour unless that is null.</summary>
    public void Clear(Color? color) => steps.Add(run => run.Device.Clear(color));

    public void SetView(Matrix4x4 view, Matrix4x4 projection) => steps.Add(run => run.SetView(view, projection));

    /// <summary>Switches a keyword for all that is drawn from here on, also after this list.</summary>
    public void SetKeyword(string name, bool on) => steps.Add(on ? _ => Keywords.Enable(name) : _ => Keywords.Disable(name));

    /// <summary>Draws one slot of a mesh.</summary>
    public void Draw(Mesh mesh, Matrix4x4 place, Material material, int slot = 0, ValueTable? values = null)
        => steps.Add(run => run.Draw(mesh, place, material, slot, values));

    /// <summary>Draws what these renderers show when the list runs, each with its own materials or all with one.</summary>
    public void Draw(IReadOnlyList<Renderer> renderers, Material? instead = null)
        => steps.Add(run => run.Draw(renderers, instead));

    /// <summary>Draws a material over the whole target.</summary>
    public void Fill(Material material) => steps.Add(run => run.Fill(material));

    public void Reset() => steps.Clear();

    public void Run()
    {
        var runner = CommandRunner.Current ?? throw new InvalidOperationException("there is no window to draw with");
        runner.Begin();
        foreach (var step in steps)
            step(runner);
    }
}
